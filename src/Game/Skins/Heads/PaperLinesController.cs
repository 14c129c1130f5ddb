/*
 * Turns the reel by the distance travelled since the last corner and plays the paper effects while
 * the line is on the ground. `StartPaper` begins the rolling at the start of a run or in the head
 * store; `StopPaper` ends it on death or in the menu. `Start` must have stored the start pose
 * before, because both methods restore parts of it. Stopping the reel does not stop the effects:
 * `BackgroundLeaved` and `Clear` do that.
 */
namespace Segno.Game;

/// <summary>Rolls a reel over the ground. Paper flies off the reel.</summary>
public sealed class PaperLinesController : CustomizedHead
{
    // Rotation for each unit of distance, for a wheel with a radius of half a unit.
    private const float DegreesPerUnit = 2 * Maths.Degrees;

    private GameState currentGamestate = GameState.LAUNCH;
    private Vector3 headStartRot;
    private Vector3 headStartPos;
    private Vector3 headLastPos;
    private bool isRolling;

    /// <summary>The reel of paper, which rolls over the ground.</summary>
    [Authored] public Transform head = null!;
    [Authored] public ParticleSystem[] paperEffects = [];

    public override void HeroStarted()
    {
        StartPaper();
        base.HeroStarted();
    }

    public override void Died()
    {
        StopPaper();
        base.Died();
    }

    public override void GameStateChanged(GameState state, object[] args)
    {
        if (state == GameState.MENU && isRolling) StopPaper();
        currentGamestate = state;
        base.GameStateChanged(state, args);
    }

    public override void BackgroundTouched(Contact? contact)
    {
        // A landing outside a run, such as in the menu, throws no paper.
        if (currentGamestate == GameState.GAMEPLAY) PlayEffects();
        base.BackgroundTouched(contact);
    }

    public override void BackgroundLeaved(SceneObject? ground)
    {
        foreach (var effect in paperEffects) effect.Stop();
        base.BackgroundLeaved(ground);
    }

    public override void ChangedDirection(GameCharacter.DIRECTION dir)
    {
        // Measure from the corner, because `Update` uses the straight distance. After 3 units, a
        // right turn and 4 more units, it would otherwise get 5 instead of 4 for the new stretch.
        headLastPos = Transform.Position;
        base.ChangedDirection(dir);
    }

    public override void Clear()
    {
        foreach (var effect in paperEffects) effect.Stop(clear: true);
        base.Clear();
    }

    protected override void Start()
    {
        (headStartPos, headStartRot) = (Transform.LocalPosition, head.LocalEulerAngles);
        base.Start();
        if (GameController.Instance.CurrentState == GameState.HEAD_STORE) StartPaper();
    }

    protected override void Update()
    {
        if (!isRolling) return;
        // The angle is computed afresh from the distance and not added up, so it does not depend
        // on the frame rate. Two units turn the reel by about 229 degrees from its start rotation.
        head.LocalEulerAngles = headStartRot + new Vector3(Vector3.Distance(headLastPos, Transform.Position) * DegreesPerUnit, 0, 0);
        base.Update();
    }

    protected override void OnDestroy()
    {
        foreach (var effect in paperEffects)
            if (effect != null) effect.SceneObject.Destroy();
        base.OnDestroy();
    }

    private void StartPaper()
    {
        isRolling = true;
        Transform.LocalPosition = headStartPos;
        // Read the position after the reset above; otherwise the jump back to the start would
        // count as distance.
        headLastPos = Transform.Position;
        PlayEffects();
    }

    private void StopPaper()
    {
        isRolling = false;
        head.LocalEulerAngles = headStartRot;
    }

    private void PlayEffects()
    {
        foreach (var effect in paperEffects) effect.Play();
    }
}
