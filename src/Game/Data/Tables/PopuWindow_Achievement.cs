namespace Segno.Game;

/// <summary>How many popups may greet the player.</summary>
public sealed class PopuWindow_Achievement : KeyedBean
{
    public string Name { get; private set; } = "";
    public int IsOpen { get; private set; }
    public int NumberOfPop { get; private set; }

    protected override void ReadColumns()
    {
        Name = readLocalString();
        IsOpen = readInt();
        NumberOfPop = readInt();
    }
}

/// <summary>The table of <see cref="PopuWindow_Achievement"/>.</summary>
public sealed class PopuWindow_AchievementModel : KeyedModel<PopuWindow_Achievement>;
