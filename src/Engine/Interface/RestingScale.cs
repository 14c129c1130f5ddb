using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// The scale for which graphics redraw their textures, so that they are sharp even if a parent is scaled. The value stays the same while the scale changes
/// by 0.001 or more a frame.
/// </summary>
internal struct RestingScale()
{
    // The number of frames for which the scale must stay the same. Each new scale costs time and memory for textures.
    private const int RestingFrames = 6;

    private float last = 1;
    private int frames;

    public float Value { get; private set; } = 1;

    /// <summary>Updates the value; to be called in each frame.</summary>
    public void Follow(Transform transform)
    {
        ref readonly var matrix = ref transform.LocalToWorld;
        var scale = new Vector3(matrix.M11, matrix.M12, matrix.M13).Length() * Canvas.UnitsPerWorldUnit;
        frames = MathF.Abs(scale - last) < 0.001f ? frames + 1 : 0;
        last = scale;
        // The scale is rounded, so that graphics with almost the same scale share their textures.
        if (frames >= RestingFrames && scale > 0.1f) Value = MathF.Round(scale * 1024) / 1024;
    }
}
