namespace Segno.Game;

/// <summary>One look of the path to tap along.</summary>
[Authored]
public sealed class HintPathSetting
{
    /// <summary>Stored as the player's choice.</summary>
    public string name = "";

    /// <summary>The mark on a corner, and what it becomes when the player has tapped there in time.</summary>
    public Sprite? TapSprite;
    public Sprite? GoodTapSprite;

    /// <summary>The dashes between the corners.</summary>
    public Sprite? GuideLine;
    public Material? material;
    public Sprite[] lengthPatternSprites = [];

    /// <summary>Seconds by which dashes go later than the head passes them.</summary>
    public float linePartTimeOffset;

    /// <summary>Lengths of dashes and gaps in turn, again and again.</summary>
    public float[] lengthPattern = [];
}

/// <summary>When the marks of a level come into view.</summary>
[Authored]
public sealed class HintPathInAdvanceTime
{
    public LevelInAppName levelInAppName;

    /// <summary>Seconds before their moment.</summary>
    public float inAdvanceTime;

    /// <summary>Marks up to here are seen from the start.</summary>
    public float onStartShowHintTime = 3;
}

/// <summary>How well-timed a tap has to be for the marks of a level.</summary>
[Authored]
public sealed class HintPathLightTimeDev
{
    public LevelInAppName levelInAppName;

    /// <summary>Seconds before and after its moment.</summary>
    public float fdevtime;
}
