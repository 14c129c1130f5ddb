namespace Segno.Game;

/// <summary>The priority of a kind of popup and how often it may open.</summary>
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

public sealed class PopuWindow_AchievementTaskModel : KeyedModel<PopuWindow_AchievementTask>;
