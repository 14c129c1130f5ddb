namespace Segno.Engine;

/// <summary>How a tween rotates an object. The names are stored in level data.</summary>
public enum RotateMode
{
    /// <summary>Changes each angle in the shorter direction.</summary>
    Fast,

    /// <summary>Changes each angle by the full difference, even if that is more than 360 degrees.</summary>
    FastBeyond360,

    /// <summary>Rotates by the given angles about the world's axes.</summary>
    WorldAxisAdd,

    /// <summary>Rotates by the given angles about the object's own axes.</summary>
    LocalAxisAdd,
}
