namespace Segno.Tools;

/// <summary>What the face of the knight shows.</summary>
internal enum KnightMood
{
    Stern,
    Hopeful,
    Hurt,
    Sad,
    Blissful,
}
