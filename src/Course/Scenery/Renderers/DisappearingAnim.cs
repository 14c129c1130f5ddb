namespace Segno.Game;

/// <summary>Makes the tail of the line blink and then disappear. A reset returns the pieces of the tail to the line for reuse.</summary>
public sealed class DisappearingAnim : TimeAnimator
{
    private readonly List<LineContainer> tails = [];
    private List<Renderer> renderers = [];
    private Routine? blinking;

    /// <summary>Parent of the tail's pieces. If it is null, the line's own tail is used.</summary>
    [Authored] public SceneObject? LineTails;

    /// <summary>Seconds of each blink: X is the time hidden, Y the time visible.</summary>
    [Authored] public Vector2[] OffOnBlinkDurations = [];

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        GiveBack();
    }

    protected override void Start()
    {
        base.Start();
        if (LineTails == null) LineTails = World.FindObject("LiveHaracters", includeInactive: true);
        Listen(LevelBase.LevelUnloadedEvent, _ => GiveBack());
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(false);
        blinking?.Stop();
        AdoptTails();
        blinking = Run(Blink());
    }

    // Takes the pieces of the tail from the line. The last piece stays while the line is on the ground, because the line still extends this piece.
    private void AdoptTails()
    {
        var laid = LineTails.OrNull()?.FindAll<LineContainer>() ?? [];
        if (laid.Count > 0 && GameCharacter.Instance is { HeroObject.IsTouchingBackground: true }) laid.RemoveAt(laid.Count - 1);
        foreach (var piece in laid) piece.SceneObject.SetParent(SceneObject);
        tails.AddRange(laid);
        renderers = SceneObject.FindAll<Renderer>();
    }

    private IEnumerator Blink()
    {
        foreach (var blink in OffOnBlinkDurations)
        {
            SetRenderersEnabled(false);
            yield return Wait.Seconds(blink.X);
            SetRenderersEnabled(true);
            yield return Wait.Seconds(blink.Y);
        }

        SetRenderersEnabled(false);
    }

    private void SetRenderersEnabled(bool enabled) => renderers.SwitchAll(enabled);

    private void GiveBack()
    {
        blinking?.Stop();
        SetRenderersEnabled(true);
        renderers.Clear();
        if (GameCharacter.Instance is { } line)
            foreach (var piece in tails) LineTail.TakeBackPiece(line.LinePool, piece.SceneObject);
        tails.Clear();
    }
}
