namespace Segno.Game;

/// <summary>Plays films over the whole screen. The game has no decoder for them, so it says which one is not shown.</summary>
public static class MoviePlayer
{
    public static void PlayFullScreen(string path, Color background, MovieControls controls) => Log.Warning($"There is no player for the film {path}");
}

/// <summary>Controls of a film.</summary>
public enum MovieControls { All, PauseOnly, TouchEnds, None }
