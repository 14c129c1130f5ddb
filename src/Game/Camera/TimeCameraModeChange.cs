namespace Segno.Game;

/// <summary>The same at a moment of the song; it also keeps the size of both pictures.</summary>
public sealed class TimeCameraModeChange : TimeAnimator
{
    private readonly ProjectionBlend blend = new();
    private Camera? mainCamera;

    [Authored] public float ProjectionChangeTime = 0.5f;

    /// <summary>Half the height of the flat picture, and the angle of the deep one.</summary>
    [Authored] public float ortoSize = 22;
    [Authored] public float PerspSize = 45;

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
