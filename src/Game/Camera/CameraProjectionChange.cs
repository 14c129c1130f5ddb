namespace Segno.Game;

/// <summary>Turns a picture with depth into a flat one, or back, whenever it is asked to.</summary>
[ForLevels]
public sealed class CameraProjectionChange : Component
{
    private readonly ProjectionBlend blend = new();
    private Camera? mainCamera;

    [Authored] public float ProjectionChangeTime = 0.5f;

    /// <summary>Asks for a change; while one is under way there is no other.</summary>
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
