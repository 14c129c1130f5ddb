namespace Segno.Game;

/// <summary>Changes the projection of the camera at the trigger time. Also sets the size of the view in every frame.</summary>
public sealed class TimeCameraModeChange : TimeAnimator
{
    private readonly ProjectionBlend blend = new();
    private Camera? mainCamera;

    [Authored] public float ProjectionChangeTime = 0.5f;

    /// <summary>Half the height of the orthographic view in world units. `PerspSize` is the angle of the perspective view in degrees.</summary>
    [Authored] public float ortoSize = 22;
    [Authored] public float PerspSize = 45;

    /// <summary>Stops a running change of the projection. The camera keeps its present view.</summary>
    internal void CancelBlend() => blend.Cancel();

    protected override void OnEnable()
    {
        mainCamera = Camera.Main;
        base.OnEnable();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        blend.Begin();
    }

    protected override void LateUpdate()
    {
        if (mainCamera == null) return;
        (mainCamera.OrthographicSize, mainCamera.FieldOfView) = (ortoSize, PerspSize);
        blend.Step(mainCamera, ProjectionChangeTime, static (progress, _) => progress);
    }
}
