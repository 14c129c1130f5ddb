/*
 * Reads the rules of each level from a row of ten columns; the base row takes the first as the
 * key, and the other nine are read here.
 */
namespace Segno.Game;

/// <summary>A level: how it is opened and what counts as perfect.</summary>
public sealed class LevelConfig_Level : KeyedBean
{
    public string Name { get; private set; } = "";
    public int IsOpen { get; private set; }
    public int WatchVideo { get; private set; }
    public int WatchPlaque { get; private set; }
    public int LevelsPrice { get; private set; }
    public int IsSpecialLevel { get; private set; }
    public int IsOnlyIPA { get; private set; }
    public int IsOnlyCNIPA { get; private set; }
    public int PerfectScore { get; private set; }

    /// <summary>
    /// Runs after the base class has read Id, so Name is the second column and PerfectScore the
    /// tenth. Seven integers lie between them, where a swapped pair would go unnoticed.
    /// </summary>
    protected override void ReadColumns()
    {
        Name = readLocalString();
        IsOpen = readInt();
        WatchVideo = readInt();
        WatchPlaque = readInt();
        LevelsPrice = readInt();
        IsSpecialLevel = readInt();
        IsOnlyIPA = readInt();
        IsOnlyCNIPA = readInt();
        PerfectScore = readInt();
    }
}

/// <summary>The table of <see cref="LevelConfig_Level"/>.</summary>
public sealed class LevelConfig_LevelModel : KeyedModel<LevelConfig_Level>;
