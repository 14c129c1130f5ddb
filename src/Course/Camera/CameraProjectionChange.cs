namespace Segno.Game;

/// <summary>Changes between a perspective and an orthographic view on request.</summary>
[ForLevels]
public sealed class CameraProjectionChange : Component
{
    private readonly ProjectionBlend blend = new();
    private Camera? mainCamera;

    [Authored] public float ProjectionChangeTime = 0.5f;

    /// <summary>Whether a change is requested; ignored while a change is running.</summary>
    [Authored] public bool ChangeProjection;

    [SceneCallable] public void Change() => ChangeProjection = true;

    protected override void Start() => mainCamera = Camera.Main;

    protected override void Update()
    {
        if (!ChangeProjection) return;
        ChangeProjection = false;
        blend.Begin();
    }

    protected override void LateUpdate()
    {
        if (mainCamera != null)
            blend.Step(mainCamera, ProjectionChangeTime, static (progress, wasFlat) => wasFlat ? progress * progress : MathF.Sqrt(progress));
    }
}
