using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Describes a level: its song, its course and its values in the game's tables. The tools find all classes derived from this class.
/// </summary>
public abstract class LevelSheet(LevelInAppName id)
{
    public LevelInAppName Id => id;
    public string Name => id.ToString();

    /// <summary>Writes the song. Quiet notes are added for taps on the way to a diamond for which the script has no note.</summary>
    public Func<Song>? Song { get; protected init => field = value is null ? null : () => DetourNotes.Add(value()); }
    public Action<CourseBuilder>? Course { get; protected init; }

    /// <summary>Builds the small model that represents the level in the menu; null for none.</summary>
    public Action<MenuModel>? Model { get; protected init; }

    /// <summary>Distances in world units at which the fog begins and ends at the start of the level.</summary>
    public (float From, float To) Fog { get; protected init; } = (32, 100);

    /// <summary>View distance of the camera, as a multiple of the distance at which the fog ends.</summary>
    public float Sight { get; protected init; } = 1;

    /// <summary>Colours of the level's screens: top of the sky, sky, horizon, ground and accent.</summary>
    public string MenuColors { get; protected init; } = "";

    /// <summary>Colour of the light on the sides of the menu model; null for a pale horizon colour.</summary>
    public Color? ModelShade { get; protected init; }

    /// <summary>Colour of the fades into the level and out of it; null for a mix of the colours of the menu's sky.</summary>
    public Color? Fade { get; protected init; }

    /// <summary>Seconds in which the song fades out when a run ends.</summary>
    public float FadeOut { get; protected init; } = 2;

    /// <summary>Difficulty from 1 (a first level) to 5.</summary>
    public int Difficulty { get; protected init; }

    /// <summary>Price in coins that opens the level; 0 for the default price.</summary>
    public int Price { get; protected init; }

    /// <summary>Coins for the first completed run.</summary>
    public int Reward { get; protected init; } = 50;

    public LevelKind Kind { get; protected init; }

    internal Palette? Screens => MenuColors.Split(' ').Select(static color => "#" + color).ToArray() is [var high, var sky, var horizon, var ground, var accent]
        ? new(Name, high, sky, horizon, ground, accent)
        : null;
}
