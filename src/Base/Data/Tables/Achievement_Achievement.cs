/*
 * Holds one achievement row, which `ReadColumns` fills, and declares the keyed model type for such
 * rows.
 */
namespace Segno.Game;

/// <summary>The achievements of a level, as a list of tasks.</summary>
public sealed class Achievement_Achievement : KeyedBean
{
    public string Name { get; private set; } = "";
    public int IsOpen { get; private set; }
    public string TaskArray { get; private set; } = "";
    public int LevelEnum { get; private set; }

    /// <summary>
    /// The reads name no column, so their order alone decides which property gets which value.
    /// </summary>
    protected override void ReadColumns()
    {
        Name = readLocalString();
        IsOpen = readInt();
        TaskArray = readLocalString();
        LevelEnum = readInt();
    }
}

public sealed class Achievement_AchievementModel : KeyedModel<Achievement_Achievement>;
