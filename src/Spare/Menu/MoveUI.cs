namespace Segno.Game;

/// <summary>Moves an object to the position of another object, and reports the arrival.</summary>
public sealed class MoveUI : Component
{
    private Tween? tweener;

    [Authored] public Transform StartPosition = null!;
    [Authored] public Transform EndPosition = null!;

    /// <summary>The duration of the movement in frames, at the frame rate at which the movement starts.</summary>
    [Authored] public float speed = 5;

    /// <summary>Delay in seconds before <see cref="OnMoveUI"/> starts the movement.</summary>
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
