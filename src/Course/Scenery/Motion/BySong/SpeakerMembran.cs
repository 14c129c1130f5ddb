namespace Segno.Game;

/// <summary>Scales its object to `endScaleValue` and back at each of its times, like the cone of a loudspeaker.</summary>
[ForLevels]
public sealed class SpeakerMembran : Component
{
    private LevelBase? level;
    private Tween? tweener;
    private int timingsIndex;

    /// <summary>Level times in seconds, in ascending order.</summary>
    [Authored] public float[] timings = [];

    /// <summary>Seconds of the movement outwards. The movement back takes the same time.</summary>
    [Authored] public float duration;
    [Authored] public Vector3 endScaleValue;

    public void Animate()
    {
        StopAnimation();
        tweener = Tween.Scale(this, Transform, endScaleValue, duration).SetLoops(2, LoopKind.Yoyo);
    }

    public void StopAnimation()
    {
        tweener?.Rewind();
        tweener?.Kill();
        tweener = null;
    }

    protected override void OnEnable()
    {
        level = LevelsController.FocusedOrCurrentLevel;
        if (level != null) Listen(level.OnReseted, LevelReseted);
    }

    protected override void OnDisable() => StopAnimation();

    protected override void Update()
    {
        if (timingsIndex >= timings.Length || level.OrNull() is not { IsPlaying: true } song || song.CurrentTime <= timings[timingsIndex]) return;
        Animate();
        timingsIndex++;
    }

    private void LevelReseted() => timingsIndex = 0;
}
