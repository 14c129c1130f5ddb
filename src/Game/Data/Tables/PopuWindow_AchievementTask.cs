namespace Segno.Game;

/// <summary>A kind of popup: how urgent it is and how often it may come.</summary>
public sealed class PopuWindow_AchievementTask : KeyedBean
{
    public string Name { get; private set; } = "";
    public int Priority { get; private set; }
    public int Ceiling { get; private set; }
    public int FirstTimePopu { get; private set; }

    protected override void ReadColumns()
    {
        Name = readLocalString();
        Priority = readInt();
        Ceiling = readInt();
        FirstTimePopu = readInt();
    }
}

/// <summary>The table of <see cref="PopuWindow_AchievementTask"/>.</summary>
public sealed class PopuWindow_AchievementTaskModel : KeyedModel<PopuWindow_AchievementTask>;
