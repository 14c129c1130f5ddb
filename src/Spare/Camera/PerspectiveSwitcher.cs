/*
 * Start builds both projection matrices once and applies the orthographic one, so later changes to
 * the fields or the window size do not affect them. Each press of space flips `orthoOn` and hands
 * the matching matrix to the blender on the same object. The blender then moves the main camera's
 * projection towards it, frame by frame, in a routine.
 */
namespace Segno.Game;

/// <summary>For developers: the space key switches the main camera between an orthographic and a perspective view.</summary>
[ForLevels]
public sealed class PerspectiveSwitcher : Component
{
    private const float Duration = 3;

    private Matrix4x4 ortho, perspective;
    private ProjectionBlender blender = null!;
    private bool orthoOn;

    [Authored] public float fov = 60;
    [Authored] public float near = 0.3f;
    [Authored] public float far = 1000;
    [Authored] public float orthographicSize = 50;

    protected override void Start()
    {
        var aspect = (float)Screen.Width / Screen.Height;
        // `orthographicSize` is half the visible height: 50 with an aspect of 2 gives a view 200
        // wide and 100 high.
        ortho = Matrix4x4.CreateOrthographicLeftHanded(2 * orthographicSize * aspect, 2 * orthographicSize, near, far);
        perspective = Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(fov * Maths.Radians, aspect, near, far);
        blender = SceneObject.Get<ProjectionBlender>()!;
        Camera.Main?.Projection = ortho;
        orthoOn = true;
    }

    protected override void Update()
    {
        if (!Input.KeyDown(Key.Space)) return;
        orthoOn = !orthoOn;
        blender.BlendTo(orthoOn ? ortho : perspective, Duration);
    }
}

/// <summary>Blends the projection of the main camera to another one. A new blend starts from the current state.</summary>
[ForLevels]
public sealed class ProjectionBlender : Component
{
    public void BlendTo(Matrix4x4 target, float duration)
    {
        // Two blends at once would both write the projection in every frame.
        Routine.StopAll(this);
        if (Camera.Main is { } camera) Run(Blend(camera, target, duration));
    }

    private static IEnumerator Blend(Camera camera, Matrix4x4 target, float duration)
    {
        var (from, start) = (camera.Projection, Clock.Time);
        yield return null;
        while (Clock.Time - start < duration)
        {
            camera.Projection = Matrix4x4.Lerp(from, target, (float)(Clock.Time - start) / duration);
            yield return null;
        }

        // The last step in the loop stays below the full weight, for example 2.97 / 3 = 0.99, so
        // the target is set exactly here. A duration of zero skips the loop and its division.
        camera.Projection = target;
    }
}
