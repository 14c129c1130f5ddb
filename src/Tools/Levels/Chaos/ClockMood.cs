namespace Segno.Tools;

/// <summary>How the eyes and the eyebrows of the greedy clock look.</summary>
internal enum ClockMood
{
    Greedy,
    Glad,
    Shocked,
    Sad,

    /// <summary>The eyes are closed and lower than usual, so that a raised moustache does not hide them.</summary>
    Sleepy,
}
