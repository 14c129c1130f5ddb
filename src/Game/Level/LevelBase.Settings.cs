namespace Segno.Game;

// Settings of a level, stored with its scene.
public partial class LevelBase
{
    [Authored] public bool isSupportScoreMode;
    [Authored] public bool isRemix;

    /// <summary>Time animators on objects that are switched off wait, and hold nobody back.</summary>
    [Authored] public bool NotUpdateOnDisable;
    [Authored] public bool changeSoundrackPitch;

    /// <summary>The level has passes over the picture of its own.</summary>
    [Authored] public bool isUseProcessing;

    /// <summary>Pausing takes it off, starting does not: other than 0 it shifts line and song against each other.</summary>
    [Authored] public float SoundtrackPlayDelay;

    /// <summary>Pace of the game in a run.</summary>
    [Authored] public float LevelSpeed = 1;
    [Authored] public float HeroSpeed = Hero.SPEED;
    [Authored] public float TimeOffset;
    [Authored] public bool AvailableFromLuckyBox;
    [Authored] public bool HaveTutorial;
    [Authored] public bool HideWhenIsLocked;
    [Authored] public bool PermanentHide;
    [Authored] public bool HaveTrial;
    [Authored] public string Name = "";

    /// <summary>At first the key of the title, then the title in the player's language.</summary>
    [Authored] public string Title = "";
    [Authored] public LevelInAppName UnlockINAPPName = LevelInAppName.LENGTH;

    /// <summary>Parent of the loaders of the level's pieces.</summary>
    [Authored] public SceneObject? ContentContainer;

    /// <summary>Begins the keys under which the level's results are stored; the suffix ends them.</summary>
    [Authored] public string DataName = "";
    [Authored] public string DataRemixSuffix = "";
    [Authored] public LevelSoundtrack? LevelSoundtrackObject;

    /// <summary>Shown only while this level is the loaded one.</summary>
    [Authored] public SceneObject? additionalContent;

    /// <summary>Finish triggers need it: they disarm themselves, and a second run could not be won.</summary>
    [Authored] public bool StartObstaclesOnInit;
    [Authored] public bool ManageDisabledObstacles;

    /// <summary>Seconds from the end of the course to the result.</summary>
    [Authored] public float DelayMenuOnCompleted = 3;
}
