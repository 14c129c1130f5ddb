namespace Segno.Game;

/// <summary>Blends a camera between a perspective and an orthographic view.</summary>
internal sealed class ProjectionBlend
{
    private float progress;

    public bool IsChanging { get; private set; }

    /// <summary>Starts a blend. Does nothing while a blend is running.</summary>
    public void Begin()
    {
        if (IsChanging) return;
        (IsChanging, progress) = (true, 0);
    }

    /// <summary>Stops a running blend. The camera keeps its present view.</summary>
    public void Cancel() => IsChanging = false;

    /// <summary>Advances the blend by one frame.</summary>
    /// <param name="curve">
    /// Returns the share of the remaining difference to cover in this frame, from 0 to 1. The first argument is the progress of the blend. The second
    /// argument is true if the blend starts from the orthographic view.
    /// </param>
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
