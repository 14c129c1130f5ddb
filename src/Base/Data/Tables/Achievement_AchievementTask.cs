/*
 * Holds one row of achievement task data as plain text. `ReadColumns` fills the properties in a
 * fixed sequence, and the model class at the end binds this row type to `KeyedModel`.
 */
namespace Segno.Game;

/// <summary>The texts, images and conditions of an achievement.</summary>
public sealed class Achievement_AchievementTask : KeyedBean
{
    public string Name { get; private set; } = "";
    public string Info { get; private set; } = "";
    public string LockIcon { get; private set; } = "";
    public string UnLockIcon { get; private set; } = "";
    /// <summary>
    /// This property and those after it stay text, even where the name suggests a number; this
    /// class neither converts nor checks them.
    /// </summary>
    public string PlayTime { get; private set; } = "";
    public string LevelNum { get; private set; } = "";
    public string HaveLevel { get; private set; } = "";
    public string UseLine { get; private set; } = "";
    public string LevelProcess { get; private set; } = "";
    public string LevelDiamond { get; private set; } = "";
    public string LevelCrownNum { get; private set; } = "";
    public string HurtConsumption { get; private set; } = "";
    public string LevelStartFromResurrection { get; private set; } = "";

    /// <summary>
    /// All reads here are of the same type, so two swapped lines would still compile but put the
    /// texts into the wrong properties.
    /// </summary>
    protected override void ReadColumns()
    {
        Name = readLocalString();
        Info = readLocalString();
        LockIcon = readLocalString();
        UnLockIcon = readLocalString();
        PlayTime = readLocalString();
        LevelNum = readLocalString();
        HaveLevel = readLocalString();
        UseLine = readLocalString();
        LevelProcess = readLocalString();
        LevelDiamond = readLocalString();
        LevelCrownNum = readLocalString();
        HurtConsumption = readLocalString();
        LevelStartFromResurrection = readLocalString();
    }
}

public sealed class Achievement_AchievementTaskModel : KeyedModel<Achievement_AchievementTask>;
