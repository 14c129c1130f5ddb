namespace Segno.Game;

/// <summary>How players can get a level without buying it. The level table stores these numbers.</summary>
public enum LevelKind
{
    Usual = 0,

    /// <summary>An event gives the level as a reward, so the lucky box does not contain it.</summary>
    Event = 1,

    /// <summary>An event gives the level as a reward, and a part of it can be tried before.</summary>
    EventWithTrial = 2,
}
