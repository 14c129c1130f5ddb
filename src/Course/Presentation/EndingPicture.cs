namespace Segno.Game;

/// <summary>An image that can change its colour and follow the camera, for example at the end of a level.</summary>
[ForLevels]
public sealed class EndingPicture : Component
{
    // The initial position; null until the object has started.
    private Vector3? startPos;
    private Tween? tween;
    private Vector3 camPos;
    private bool isPlaying;

    [Authored] public Material? imageMat;
    [Authored] public Color startColor;
    [Authored] public Color endColor;
    [Authored] public float duration;

    private static Transform? Eye => CameraHolder.INSTANCE?.MainCamera.Transform;

    [SceneCallable]
    public void Play()
    {
        tween?.Kill();
        if (imageMat is not null) tween = Tween.Tint(this, imageMat, endColor, duration);
        if (Eye.OrNull() is not { } eye) return;
        camPos = eye.ToLocal(Transform.Position);
        isPlaying = true;
    }

    [SceneCallable]
    public void Stop()
    {
        isPlaying = false;
        if (startPos is { } position) Transform.Position = position;
        GiveBack();
    }

    protected override void Start() => startPos = Transform.Position;

    protected override void Update()
    {
        if (isPlaying && Eye.OrNull() is { } eye) Transform.Position = eye.ToWorld(camPos);
    }

    protected override void OnDestroy() => GiveBack();

    private void GiveBack()
    {
        tween?.Kill();
        tween = null;
        if (imageMat is not null) imageMat.Color = startColor;
    }
}
