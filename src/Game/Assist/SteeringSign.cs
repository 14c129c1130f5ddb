namespace Segno.Game;

/// <summary>
/// Shows at the line that it steers itself after a shield has saved it: a ring that runs out, and the seconds left. Then calls on the player to tap again.
/// </summary>
public sealed class SteeringSign : Component
{
    private const float RingSize = 240;
    private const float SignPlace = 200;
    private const float CallSeconds = 1.4f;

    private Image ring = null!;
    private Text seconds = null!;
    private SceneObject steering = null!;
    private SceneObject call = null!;
    private Image burst = null!;
    private float secondsLeft;
    private bool isSteering;

    public static void Add(SceneObject canvas)
    {
        var root = canvas.AddNode("SteeringSign");
        var steering = root.AddNode("Steering");
        var call = root.AddNode("Call");
        var words = AddSign(call, 480, Style.Crown);
        words.AddLabel("Tap to turn", Style.Body, bold: true, Style.Ink).Within(420);
        var sign = AddSign(steering, 200, Style.Glass);
        sign.AddIcon(Icon.Shield, 56, Style.Crown).At(UiKit.Middle, -40);
        root.Add<SteeringSign>(made =>
        {
            (made.steering, made.call) = (steering, call);
            made.ring = steering.AddRing(RingSize, Style.Crown);
            made.seconds = sign.AddLabel("", Style.Heading, bold: true).At(UiKit.Middle, 44);
            made.burst = call.AddPicture("ring", RingSize, RingSize, Style.Crown);
        });
        steering.IsActive = call.IsActive = false;
    }

    // Nobody can turn a dead line.
    protected override void Awake() => Listen(LevelBase.LevelHeroKilled, _ => isSteering = steering.IsActive = call.IsActive = false);

    protected override void LateUpdate()
    {
        if (InstantRevivalController.IsSteering != isSteering) Change();
        if (!steering.IsActive && !call.IsActive) return;
        if (Camera.Main is not { } camera || GameCharacter.Instance is not { } line) return;
        SceneObject.RectTransform.AnchoredPosition = WorldPositionHelper.WorldToCanvasPosition(SceneObject.Parent!.RectTransform, camera, line.GetPosition);
        if (!isSteering) return;
        secondsLeft -= Clock.FrameTime;
        ring.FillAmount = secondsLeft / InstantRevivalController.Instance.InstantRevivalAutoPlayDuration;
        // The line steers itself a little longer if a tap is due, so the last number stays.
        seconds.Content = $"{Math.Max((int)MathF.Ceiling(secondsLeft), 1)}";
    }

    private static SceneObject AddSign(SceneObject parent, float width, Color color)
    {
        var sign = parent.AddPill("Sign", width, 100, color).At(UiKit.Middle, 0, SignPlace);
        sign.TakesTouches = false;
        return sign.SceneObject;
    }

    private void Change()
    {
        isSteering = steering.IsActive = InstantRevivalController.IsSteering;
        secondsLeft = InstantRevivalController.Instance.InstantRevivalAutoPlayDuration;
        // The player gets no control back if the run has ended meanwhile.
        call.IsActive = !isSteering && LevelsController.INSTANCE.CurrentLevel.OrNull() is { IsPlaying: true, IsRunCompleted: false };
        if (!call.IsActive) return;
        UiSounds.Play(UiSound.Countdown, pitch: 1.5f);
        burst.Transform.LocalScale = new(1);
        Tween.Scale(this, burst.Transform, 2, Style.Slow).SetEase(Style.Landing);
        Tween.Alpha(this, burst, 0, Style.Slow).SetFrom(1);
        After(CallSeconds, () => call.IsActive = false);
    }
}
