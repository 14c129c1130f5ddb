namespace Segno.Game;

/// <summary>A ring that closes around the first corner of a run. When it is closed, the player must tap. Beginners also see an explanation.</summary>
public sealed class FirstTurnRing : Component
{
    private const float MaxNotice = 1.3f;
    private const float OpenSize = 6;
    private const float ShutSize = 1.5f;
    private const float Faded = 0.15f;

    // With the hint path, the explanation disappears after this number of corners. By then, a beginner has understood the hint or has failed.
    private const int CornersWithWords = 4;

    // The offset from the centre of the head to just above the floor, where the ring lies.
    private static readonly Vector3 Foot = new(0, -0.45f, 0);

    private SpriteRenderer ring = null!;
    private LevelBase? level;
    private DelayedCall? enoughWords;
    private float from;
    private float to;

    [Authored] public SceneObject Words = null!;

    protected override void Awake()
    {
        ring = new SceneObject("Ring", SceneObject).Add<SpriteRenderer>(static ring => ring.Sprite = Resources.Load<Sprite>("pictures/ring"));
        ring.Transform.LocalEulerAngles = new(90, 0, 0);
        ring.SceneObject.IsActive = false;
        Listen(LevelBase.LevelStarted, Begin);
        Listen(LevelBase.LevelPausedEvent, _ => HideWords());
        Listen(LevelBase.LevelHeroKilled, End);
        Listen(LevelBase.LevelExit, End);
    }

    protected override void Update()
    {
        if (level == null) return;
        var share = (level.CurrentTime - from) / (to - from);
        if (share > 1 + Faded)
        {
            CloseRing();
            return;
        }

        ring.Transform.LocalScale = new(Maths.Lerp(OpenSize, ShutSize, Math.Clamp(share, 0, 1)) / ring.Sprite!.Size.X * 100);
        ring.Color = Color.White.WithAlpha(share < 1 ? Math.Clamp(3 * share, 0, 1) : 1 - (share - 1) / Faded);
    }

    private void Begin(LevelBase started)
    {
        var now = started.CurrentTime;
        var turns = World.FindAll<AutoPlayController>().SelectMany(static way => way.TriggerMoments).Where(turn => turn.time > now).ToArray();
        if (turns.Length == 0) return;
        var next = turns.MinBy(static turn => turn.time);
        level = started;
        from = Math.Max(now, next.time - MaxNotice);
        to = next.time;
        ring.Transform.Position = next.position + Foot;
        ring.Color = Color.Clear;
        ring.SceneObject.IsActive = true;
        if (!LevelsController.INSTANCE.IsInTutorialMode) return;
        Words.IsActive = true;
        // Without the hint path, only the first corner has a mark, so the explanation ends there.
        var corners = HintPathSettingController.Instance is { UseHintsPaths: true } ? CornersWithWords : 1;
        enoughWords = After(turns.Select(static turn => turn.time).Order().Take(corners).Last() - now, HideWords);
    }

    private void End(LevelBase ended)
    {
        CloseRing();
        HideWords();
    }

    private void CloseRing()
    {
        level = null;
        ring.SceneObject.IsActive = false;
    }

    private void HideWords()
    {
        enoughWords?.Cancel();
        Words.IsActive = false;
    }
}
