namespace Segno.Game;

// The settings of a level.
public partial class LevelBase
{
    [Authored] public bool isSupportScoreMode;
    [Authored] public bool isRemix;

    /// <summary>Whether time animators on inactive objects are skipped, so that they do not delay later animators.</summary>
    [Authored] public bool NotUpdateOnDisable;
    [Authored] public bool changeSoundrackPitch;

    /// <summary>Whether the level has its own post-processing effect.</summary>
    [Authored] public bool isUseProcessing;

    /// <summary>An offset of the song in seconds; normally 0. Another value can shift the song when a paused run continues.</summary>
    [Authored] public float SoundtrackPlayDelay;

    /// <summary>The time scale of the game during a run; 1 is normal speed.</summary>
    [Authored] public float LevelSpeed = 1;
    [Authored] public float HeroSpeed = Hero.SPEED;
    [Authored] public float TimeOffset;
    [Authored] public bool AvailableFromLuckyBox;
    [Authored] public bool HaveTutorial;
    [Authored] public bool HideWhenIsLocked;
    [Authored] public bool PermanentHide;
    [Authored] public bool HaveTrial;
    [Authored] public string Name = "";

    /// <summary>The key of the title until `Start`, afterwards the title in the player's language.</summary>
    [Authored] public string Title = "";
    [Authored] public LevelInAppName UnlockINAPPName = LevelInAppName.LENGTH;

    /// <summary>The object with the loader of the level's content. Its descendants can have further loaders.</summary>
    [Authored] public SceneObject? ContentContainer;

    /// <summary>The name of the level in the storage keys for its results. `DataRemixSuffix` is the end of these keys.</summary>
    [Authored] public string DataName = "";
    [Authored] public string DataRemixSuffix = "";
    [Authored] public LevelSoundtrack? LevelSoundtrackObject;

    /// <summary>An object that appears when this level is loaded, and disappears when another level is loaded.</summary>
    [Authored] public SceneObject? additionalContent;

    /// <summary>
    /// Whether obstacles and triggers are started again when the level is initialised. The finish trigger needs this to react in a second run.
    /// </summary>
    [Authored] public bool StartObstaclesOnInit;
    [Authored] public bool ManageDisabledObstacles;

    /// <summary>The seconds between the end of the course and the result screen.</summary>
    [Authored] public float DelayMenuOnCompleted = 3;
}
