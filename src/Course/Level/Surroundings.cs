namespace Segno.Game;

/// <summary>
/// The questions that a level asks the game around it. The game answers them with its own subclass. Everything that needs no answer is an event instead.
/// </summary>
public abstract class Surroundings
{
    /// <summary>The answers of the game. The game sets this property before the first scene.</summary>
    public static Surroundings Instance { get; set; } = null!;

    /// <summary>Raised with the name of a level, in lower case, when its download is complete.</summary>
    public abstract Signal<string> Downloaded { get; }

    /// <summary>Whether the current level is the one that guides a new player.</summary>
    public abstract bool IsGuided { get; }

    /// <summary>Whether the player is past the last point of the guided level at which the run waits for a tap.</summary>
    public abstract bool IsPastGuidePoints { get; }

    /// <summary>Whether the courses contain the gems of a season.</summary>
    public abstract bool HasSeasonGems { get; }

    public abstract bool IsEvent(SpecialEventType type);

    public abstract bool IsDownloaded(LevelInAppName level);

    /// <summary>Whether the player may play the level, permanently or for a limited time.</summary>
    public abstract bool IsUnlocked(LevelInAppName level);

    public abstract bool IsUnlockedPermanently(LevelInAppName level);

    public abstract BundleLoadProgress LoadScene(LevelInAppName level, string sceneName);

    /// <summary>Loads the song of a level. If the song is missing or damaged, calls `failed` instead of `loaded`.</summary>
    public abstract void LoadSong(LevelInAppName level, Action<SoundClip> loaded, Action failed);

    /// <summary>Called in each frame of a run, with the level time in seconds.</summary>
    public abstract void Watch(float levelTime);

    /// <summary>Returns whether a tap turns the line. The guide for new players uses some taps itself.</summary>
    public abstract bool LetsTap();
}
