namespace Segno.Engine;

/// <summary>Shape of a tween's way; the numbers stand in level data.</summary>
public enum Ease
{
    Unset, Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
    Flash, InFlash, OutFlash, InOutFlash,
}

/// <summary>What happens at the end of a loop; the numbers stand in level data.</summary>
public enum LoopKind { Restart, Yoyo, Incremental }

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

/// <summary>The axes that a tween changes; the others stay free.</summary>
[Flags]
public enum Axes { X = 1, Y = 2, Z = 4, All = 7 }
