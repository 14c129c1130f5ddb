namespace Segno.Engine;

/// <summary>How a rotation reaches its angles. The names are stored in level data.</summary>
public enum RotateMode
{
    /// <summary>Rotates each angle in the shorter direction.</summary>
    Fast,

    /// <summary>Rotates by the whole angle, even if it exceeds a full turn.</summary>
    FastBeyond360,

    /// <summary>Adds the angles about the world's axes.</summary>
    WorldAxisAdd,

    /// <summary>Adds the angles about the object's own axes.</summary>
    LocalAxisAdd,
}
