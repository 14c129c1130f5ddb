namespace Segno.Tools;

/// <summary>How the eyes and the eyebrows of the greedy clock look.</summary>
internal enum ClockMood
{
    Greedy,
    Glad,
    Shocked,
    Sad,
}
