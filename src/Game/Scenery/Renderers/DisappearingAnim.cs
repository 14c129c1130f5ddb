namespace Segno.Game;

/// <summary>Lets the tail that the line has laid by then blink and go out. A reset gives its pieces back to the line.</summary>
public sealed class DisappearingAnim : TimeAnimator
{
    private readonly List<LineContainer> tails = [];
    private List<Renderer> renderers = [];
    private Routine? blinking;

    /// <summary>Holds the tail; that of the line, unless another is set.</summary>
    [Authored] public SceneObject? LineTails;

    /// <summary>Seconds for which it is hidden and shown, a pair for each blink.</summary>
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

    // On the ground the line goes on drawing its last piece.
    private void AdoptTails()
    {
        var laid = LineTails.OrNone()?.FindAll<LineContainer>() ?? [];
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
