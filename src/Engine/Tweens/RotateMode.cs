namespace Segno.Engine;

/// <summary>How a rotation gets to its angles; the numbers stand in level data.</summary>
public enum RotateMode
{
    /// <summary>The shortest way to the angles.</summary>
    Fast,

    /// <summary>The whole angle, also beyond a full turn.</summary>
    FastBeyond360,

    /// <summary>Adds the angles about the world's axes.</summary>
    WorldAxisAdd,

    /// <summary>Adds the angles about the object's own axes.</summary>
    LocalAxisAdd,
}
