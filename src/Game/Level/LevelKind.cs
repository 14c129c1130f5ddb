namespace Segno.Game;

/// <summary>The kind of a level. The level table stores the kind as a number.</summary>
public enum LevelKind
{
    Usual = 0,

    /// <summary>The lucky box does not contain the level.</summary>
    Event = 1,

    /// <summary>The lucky box does not contain the level, but players can try the first part during an event.</summary>
    EventWithTrial = 2,
}
