/*
 * Turns a level's unlock settings into a row that the model finds by id. After the variable-length
 * name come eight numbers of four bytes, so 32 bytes follow the text.
 */
namespace Segno.Game;

/// <summary>How a level is unlocked, and the points of a perfect run in score mode.</summary>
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

    protected override void ReadColumns()
    {
        Name = readLocalString();
        // The `Is...` columns are stored as four-byte numbers. `readBool` would take only two
        // bytes and shift the columns after it.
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

public sealed class LevelConfig_LevelModel : KeyedModel<LevelConfig_Level>;
