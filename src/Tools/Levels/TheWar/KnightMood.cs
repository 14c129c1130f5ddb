namespace Segno.Tools;

/// <summary>What the face of the knight shows.</summary>
internal enum KnightMood
{
    Stern,
    Hopeful,
    Frightened,

    /// <summary>He looks up at something heavy on his head.</summary>
    Loaded,

    /// <summary>He has expected nothing else.</summary>
    Weary,
    Sad,
    Blissful,
}
