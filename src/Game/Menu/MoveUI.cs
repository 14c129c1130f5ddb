namespace Segno.Game;

/// <summary>Lets one thing jump to the place of another, a little faster than the eye, and tells when it is there.</summary>
public sealed class MoveUI : Component
{
    private Tween? tweener;

    [Authored] public Transform StartPosition = null!;
    [Authored] public Transform EndPosition = null!;

    /// <summary>In frames as long as the present one.</summary>
    [Authored] public float speed = 5;

    /// <summary>Seconds before <see cref="OnMoveUI"/> moves.</summary>
    [Authored] public float deltayPlay;
    [Authored] public Signal OnComplete { get; set; } = new();

    [SceneCallable] public void DoMoveUI() =>
        tweener = Tween.Position(this, StartPosition, EndPosition.Position, speed * Clock.FrameTime).OnComplete(DoMoveCallBack);

    [SceneCallable] public void OnMoveUI() => After(deltayPlay, DoMoveUI);

    [SceneCallable] public void StartAnim() => OnMoveUI();

    public void DoMoveCallBack()
    {
        tweener?.Kill();
        OnComplete.Raise();
        InitAnim();
    }

    [SceneCallable] public void InitAnim() => Transform.LocalPosition = default;

    protected override void OnEnable() => tweener?.Kill();
}
