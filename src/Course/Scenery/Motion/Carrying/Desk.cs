namespace Segno.Game;

/// <summary>A board that carries the floating line and rotates with it.</summary>
public sealed class Desk : FallowPlayerPos
{
    private const string Go = "Go";

    // Angle in degrees that is too small to be visible.
    private const float Nearness = 0.1f;

    private static readonly Vector3 Rest = new(0, 215, 0);

    private Animator? anim;
    private bool triggered;

    /// <summary>Angle of the board in degrees when the line runs to the right. <see cref="rot2"/> is the angle for all other directions.</summary>
    [Authored] public float rot1;
    [Authored] public float rot2;

    /// <summary>Rotation speed in degrees a second.</summary>
    [Authored] public float rotationSpeed;
    [Authored] public bool rotate;

    /// <summary>Height in units at which the line floats.</summary>
    [Authored] public float PlayerHeight;

    public void TurnBoard(GameCharacter.DIRECTION dir)
    {
        if (!fallowing || GameCharacter.Instance is not { HeroObject.Started: true }) return;
        Routine.StopAll(this);
        Run(Turn(dir == GameCharacter.DIRECTION.RIGHT ? rot1 : rot2));
    }

    public void DeskOnHeroDied()
    {
        if (!triggered || !fallowing) return;
        Flip();
        GameCharacter.Instance?.HeroStopedFloating();
        triggered = false;
        Run(Settle());
    }

    public void OnLevelReseted()
    {
        if (anim == null) return;
        anim.SetTrigger("Reset");
        Transform.LocalEulerAngles = Rest;
    }

    protected override void Start()
    {
        if (GameCharacter.Instance is not { } line) return;
        anim = SceneObject.Find<Animator>();
        if (line.HeroObject == null) return;
        Listen(line.HeroObject.OnHeroDied, DeskOnHeroDied);
        if (LevelsController.FocusedOrCurrentLevel.OrNull() is { } level) Listen(level.OnReseted, OnLevelReseted);
    }

    protected override void Update()
    {
        if (fallowing == triggered || GameCharacter.Instance is not { HeroObject.Started: true } line) return;
        triggered = fallowing;
        if (triggered)
        {
            Listen(line.OnDirectionChanged, TurnBoard);
            line.HeroStartedFloating(PlayerHeight);
            Flip();
            return;
        }

        line.OnDirectionChanged.Remove(TurnBoard);
        line.HeroStopedFloating();
        LieDown();
    }

    private void Flip()
    {
        if (anim != null) anim.SetBool(Go, !anim.GetBool(Go));
    }

    private void LieDown()
    {
        Routine.StopAll(this);
        Transform.LocalEulerAngles = Rest;
        if (anim != null) anim.Rebind();
    }

    private IEnumerator Turn(float yaw)
    {
        while (MathF.Abs(Maths.DeltaAngle(Transform.LocalEulerAngles.Y, yaw)) > Nearness)
        {
            var angles = Transform.LocalEulerAngles;
            var to = angles.Y + Maths.DeltaAngle(angles.Y, yaw);
            Transform.LocalEulerAngles = angles with { Y = Maths.MoveTowards(angles.Y, to, rotationSpeed * Clock.FrameTime) };
            yield return Wait.NextFrame;
        }

        Transform.LocalEulerAngles = Transform.LocalEulerAngles with { Y = yaw };
    }

    // Waits until the board's animation has ended. Then returns the board to rest.
    private IEnumerator Settle()
    {
        yield return Wait.NextFrame;
        if (anim != null) yield return Wait.Seconds(anim.LengthOf(anim.CurrentState));
        LieDown();
    }
}
