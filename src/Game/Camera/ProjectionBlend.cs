namespace Segno.Game;

/// <summary>Leads the main camera from one way of looking to the other: a picture with depth, or a flat one.</summary>
internal sealed class ProjectionBlend
{
    private float progress;

    public bool IsChanging { get; private set; }

    /// <summary>A change under way goes on to its end.</summary>
    public void Begin()
    {
        if (IsChanging) return;
        (IsChanging, progress) = (true, 0);
    }

    /// <summary>One frame on. Each begins where the last one left the picture, so that it comes closer ever faster.</summary>
    /// <param name="curve">What share of the rest to go at a progress, told whether the way leads out of the flat picture.</param>
    public void Step(Camera camera, float seconds, Func<float, bool, float> curve)
    {
        if (!IsChanging) return;
        var (wasFlat, present) = (camera.IsOrthographic, camera.Projection);
        camera.IsOrthographic = !wasFlat;
        camera.ResetProjection();
        progress += Maths.SafeRatio(Clock.FrameTime, seconds);
        if (!(progress < 1))
        {
            IsChanging = false;
            return;
        }

        var target = camera.Projection;
        camera.IsOrthographic = wasFlat;
        camera.Projection = Matrix4x4.Lerp(present, target, curve(progress, wasFlat));
    }
}
