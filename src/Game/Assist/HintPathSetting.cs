namespace Segno.Game;

/// <summary>One appearance of the hint path: its images and the lengths of its dashes.</summary>
[Authored]
public sealed class HintPathSetting
{
    /// <summary>The name that the game stores when this appearance is chosen.</summary>
    public string name = "";

    /// <summary>The mark at a corner. After a well-timed tap, `GoodTapSprite` replaces the mark, except in score mode.</summary>
    public Sprite? TapSprite;
    public Sprite? GoodTapSprite;

    /// <summary>The dashes between the corners.</summary>
    public Sprite? GuideLine;
    public Material? material;
    public Sprite[] lengthPatternSprites = [];

    /// <summary>The seconds between the moment when the head passes a dash and the moment when the dash disappears.</summary>
    public float linePartTimeOffset;

    /// <summary>The alternating lengths of dashes and gaps, repeated along the path.</summary>
    public float[] lengthPattern = [];
}

/// <summary>When the marks of a level become visible.</summary>
[Authored]
public sealed class HintPathInAdvanceTime
{
    public LevelInAppName levelInAppName;

    /// <summary>How many seconds before its tap a mark becomes visible. If 0, the level uses the default times.</summary>
    public float inAdvanceTime;

    /// <summary>Marks up to this time of the level, in seconds, are visible from the start.</summary>
    public float onStartShowHintTime = 3;
}

/// <summary>How exact a tap must be for the marks of a level.</summary>
[Authored]
public sealed class HintPathLightTimeDev
{
    public LevelInAppName levelInAppName;

    /// <summary>The tolerance in seconds before and after the time of the mark.</summary>
    public float fdevtime;
}
