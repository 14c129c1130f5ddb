namespace Segno.Game;

/// <summary>How players come by a level, beside its price; the table of levels holds the number.</summary>
public enum LevelKind
{
    Usual = 0,

    /// <summary>An event gives it away, so the lucky box does not.</summary>
    Event = 1,

    /// <summary>The same, and a part of it can be played before.</summary>
    EventWithTrial = 2,
}
