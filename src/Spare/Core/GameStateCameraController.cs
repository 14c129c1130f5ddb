namespace Segno.Game;

/// <summary>
/// Changes the view size of the camera when the game enters `state`. Can also move, rotate and scale the camera rig to match this object.
/// </summary>
public sealed class GameStateCameraController : Component
{
    [Authored] public bool AnimatePosition { get; set; }
    [Authored] public bool AnimateRotation { get; set; }
    [Authored] public bool AnimateScale { get; set; }
    [Authored] public Camera targetCamera { get; set; } = null!;
    [Authored] public GameState state { get; set; }

    /// <summary>The easing of the position. Rotation and scale always use <see cref="Ease.InOutSine"/>.</summary>
    [Authored] public Ease tweenEase { get; set; }
    [Authored] public float duration { get; set; }
    [Authored] public float orthographicSize { get; set; }

    /// <summary>Changes the view if the game is in `state`.</summary>
    public void Refresh() => OnGameStateChanged(GameController.Instance.CurrentState, []);

    public void Refresh(CameraStateParam param) => OnGameStateChanged(GameController.Instance.CurrentState, [param]);

    public static void KillStateTweens() => Running.Instance.SizeTween?.Kill();

    protected override void OnEnable() => Listen(GameController.Instance.StateChanged, OnGameStateChanged);

    private void OnGameStateChanged(GameState entered, object[] args)
    {
        if (entered != state) return;
        var time = duration * (args.OfType<CameraStateParam>().FirstOrDefault()?.GetValue() ?? 1);
        if (CameraHolder.INSTANCE is { } rig)
        {
            if (AnimatePosition) rig.AnimateLocalPos(Transform.Position, time, tweenEase, false, null);
            if (AnimateRotation) rig.AnimateRotation(Transform.EulerAngles, time, RotateMode.Fast, Ease.InOutSine);
            if (AnimateScale) rig.AnimateScale(Transform.LocalScale, time, Ease.InOutSine);
        }

        KillStateTweens();
        var tween = Tween.Value(this, () => targetCamera.OrthographicSize, size => targetCamera.OrthographicSize = size, orthographicSize, time);
        Running.Instance.SizeTween = tween;
        if (time <= 0) tween.Complete();
    }

    // Holds the running tween of the camera's view size, so that another component can stop this tween before it starts its own.
    private sealed class Running : Singleton<Running>
    {
        public Tween? SizeTween;
    }
}
