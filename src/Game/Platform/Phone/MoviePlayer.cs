namespace Segno.Game;

/// <summary>Would play films in full screen. The game has no video decoder, so it writes the path of the film to the log.</summary>
public static class MoviePlayer
{
    public static void PlayFullScreen(string path, Color background, MovieControls controls) => Log.Warning($"There is no player for the film {path}");
}

/// <summary>The controls that the player has during a film.</summary>
public enum MovieControls { All, PauseOnly, TouchEnds, None }
