namespace Segno.Game;

/// <summary>A kind of popup: how urgent it is and how often it may come.</summary>
public sealed class PopuWindow_AchievementTask : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int Priority { get; private set; }
    public int Ceiling { get; private set; }
    public int FirstTimePopu { get; private set; }

    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        Priority = readInt();
        Ceiling = readInt();
        FirstTimePopu = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="PopuWindow_AchievementTask"/>.</summary>
public sealed class PopuWindow_AchievementTaskModel : LocalModel<PopuWindow_AchievementTask, int>
{
    public override string Filename => nameof(PopuWindow_AchievementTask);

    public override int GetBeanKey(PopuWindow_AchievementTask row) => row.Id;
}
