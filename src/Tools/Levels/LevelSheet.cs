using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A level on one page: what it is made of, and all that the tables of the game say of it. Each class derived from this one is a level that the
/// tools know; the game has those that "content/levels/order.txt" names. <c>songs</c> and <c>courses</c> write its files.
/// </summary>
public abstract class LevelSheet(LevelInAppName id)
{
    public LevelInAppName Id => id;
    public string Name => id.ToString();

    public Func<Song>? Song { get; protected init; }
    public Action<CourseBuilder>? Course { get; protected init; }

    /// <summary>The small model that stands for the level in the menu.</summary>
    public Action<MenuModel>? Model { get; protected init; }

    /// <summary>Where the fog of the start begins and ends.</summary>
    public (float From, float To) Fog { get; protected init; } = (32, 100);

    /// <summary>How far beyond the end of the fog things are still drawn.</summary>
    public float Sight { get; protected init; } = 1;

    /// <summary>Colours of the screens for the level: those of high, sky, horizon, ground and accent.</summary>
    public string MenuColors { get; protected init; } = "";

    /// <summary>Colour of the light that falls onto the sides of the menu model; a pale horizon, unless given.</summary>
    public Color? ModelShade { get; protected init; }

    /// <summary>Colour of the fade into the level; the menu's sky, unless given.</summary>
    public Color? Fade { get; protected init; }

    /// <summary>Seconds of the song that the menu plays.</summary>
    public (float From, float To) Preview { get; protected init; } = (4, 20);

    /// <summary>Seconds in which the song fades behind the finish.</summary>
    public float FadeOut { get; protected init; } = 2;

    /// <summary>From 1 for a first level to 5.</summary>
    public int Difficulty { get; protected init; }

    /// <summary>Coins that open the level; 0 stands for the usual price.</summary>
    public int Price { get; protected init; }

    /// <summary>Coins for the first run to the end.</summary>
    public int Reward { get; protected init; } = 50;

    public LevelKind Kind { get; protected init; }

    internal Palette? Screens => MenuColors.Split(' ').Select(static color => "#" + color).ToArray() is [var high, var sky, var horizon, var ground, var accent]
        ? new(Name, high, sky, horizon, ground, accent)
        : null;
}
