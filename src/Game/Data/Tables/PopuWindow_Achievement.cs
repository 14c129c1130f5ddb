namespace Segno.Game;

/// <summary>How many popups may greet the player.</summary>
public sealed class PopuWindow_Achievement : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int IsOpen { get; private set; }
    public int NumberOfPop { get; private set; }

    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        IsOpen = readInt();
        NumberOfPop = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="PopuWindow_Achievement"/>.</summary>
public sealed class PopuWindow_AchievementModel : LocalModel<PopuWindow_Achievement, int>
{
    public override string Filename => nameof(PopuWindow_Achievement);

    public override int GetBeanKey(PopuWindow_Achievement row) => row.Id;
}
