namespace Segno.Game;

/// <summary>A level: how it is opened and what counts as perfect.</summary>
public sealed class LevelConfig_Level : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int IsOpen { get; private set; }
    public int WatchVideo { get; private set; }
    public int WatchPlaque { get; private set; }
    public int LevelsPrice { get; private set; }
    public int IsSpecialLevel { get; private set; }
    public int IsOnlyIPA { get; private set; }
    public int IsOnlyCNIPA { get; private set; }
    public int PerfectScore { get; private set; }

    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        IsOpen = readInt();
        WatchVideo = readInt();
        WatchPlaque = readInt();
        LevelsPrice = readInt();
        IsSpecialLevel = readInt();
        IsOnlyIPA = readInt();
        IsOnlyCNIPA = readInt();
        PerfectScore = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="LevelConfig_Level"/>.</summary>
public sealed class LevelConfig_LevelModel : LocalModel<LevelConfig_Level, int>
{
    public override string Filename => nameof(LevelConfig_Level);

    public override int GetBeanKey(LevelConfig_Level row) => row.Id;
}
