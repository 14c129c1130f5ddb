namespace Segno.Game;

/// <summary>For whoever tries out views: Space leads the main camera from a flat picture to one with depth, and back.</summary>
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

/// <summary>Leads the main camera's projection to another one; a new way begins where the last one has come to.</summary>
[ForLevels]
public sealed class ProjectionBlender : Component
{
    public void BlendTo(Matrix4x4 target, float duration)
    {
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

        camera.Projection = target;
    }
}
