namespace Segno.Game;

/// <summary>Writes the path of a film to the log instead of playing the film, because the game has no video decoder.</summary>
public static class MoviePlayer
{
    public static void PlayFullScreen(string path, Color background, MovieControls controls) => Log.Warning($"There is no player for the film {path}");
}

/// <summary>The controls that the player has during a film.</summary>
public enum MovieControls { All, PauseOnly, TouchEnds, None }
