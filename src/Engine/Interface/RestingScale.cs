using System.Numerics;

namespace Segno.Engine;

/// <summary>The scale at which a graphic is shown, for sharp textures. The value changes only after the scale has been almost constant for some frames.</summary>
internal struct RestingScale()
{
    // The number of frames for which the scale must be almost constant. Each new value costs time and memory for textures.
    private const int RestingFrames = 6;

    private float last = 1;
    private int frames;

    public float Value { get; private set; } = 1;

    /// <summary>Updates the value. Call this in each frame.</summary>
    public void Follow(Transform transform)
    {
        ref readonly var matrix = ref transform.LocalToWorld;
        var scale = new Vector3(matrix.M11, matrix.M12, matrix.M13).Length() * Canvas.UnitsPerWorldUnit;
        frames = MathF.Abs(scale - last) < 0.001f ? frames + 1 : 0;
        last = scale;
        // Round the scale, so that graphics with almost the same scale share their textures.
        if (frames >= RestingFrames && scale > 0.1f) Value = MathF.Round(scale * 1024) / 1024;
    }
}
