namespace Segno.Game;

/// <summary>
/// Takes the head of the line along for a part of the song and hands it back to its own way. The level says when; each reset, and the end of the
/// level, puts line and vehicle back.
/// </summary>
[ForLevels]
public abstract class LineVehicle : Component
{
    private Quaternion startRotation;

    /// <summary>The head's seat.</summary>
    [Authored] public Transform HeroPosition = null!;

    /// <summary>The share by which it turns in a second to where it is going.</summary>
    [Authored] public float lookAtRotSpeed;

    /// <summary>A place in the world; up is away from it.</summary>
    [Authored] public Vector3 SledgeLookAtPos;

    public bool playMode { get; protected set; }

    protected LevelBase? lvl { get; private set; }
    protected Vector3 startPosition { get; private set; }
    protected Vector3 lookAtPos { get; set; }
    protected bool inited { get; private set; }
    protected bool catched { get; private set; }
    protected bool heroDied { get; private set; }
    protected bool inputEnabled { get; set; }

    /// <summary>The moving object.</summary>
    protected abstract Transform Vehicle { get; }

    protected bool IsRiding => playMode && !gamePaused && lvl != null;

    private bool gamePaused { get; set; }

    public virtual void Init()
    {
        if (inited || LevelsController.FocusedOrCurrentLevel.OrNone() is not { } level) return;
        (lvl, inited) = (level, true);
        (startPosition, startRotation) = (Vehicle.Position, Vehicle.Rotation);
    }

    [SceneCallable]
    public virtual void Play()
    {
        Init();
        heroDied = false;
        inputEnabled = playMode = true;
        CatchHero();
        InitListeners();
    }

    /// <summary>The vehicle stands still, and the line stays seated.</summary>
    [SceneCallable] public virtual void Stop() => playMode = inputEnabled = false;

    /// <summary>The line goes on by itself, where the song is by now; also from a vehicle that stands.</summary>
    [SceneCallable]
    public virtual void Finish()
    {
        if (!catched) return;
        Stop();
        ReleaseHero();
        GameCharacter.Instance?.GoOn(lvl.OrNone()?.CurrentTime ?? 0);
    }

    [SceneCallable]
    public virtual void Reset()
    {
        Stop();
        ReleaseHero();
        if (inited) Vehicle.SetPose(startPosition, startRotation);
        ReleaseListeners();
    }

    public virtual void CatchHero()
    {
        if (catched || GameCharacter.Instance is not { } line) return;
        catched = true;
        line.StopHaracter(true);
        line.UseGravity(false);
        var hero = line.HeroObject.SceneObject;
        hero.SetParent(HeroPosition.SceneObject, keepWorldPose: false);
        (hero.Transform.LocalPosition, hero.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    /// <summary>It goes nowhere by itself: another vehicle takes it.</summary>
    [SceneCallable]
    public virtual void ReleaseHero()
    {
        if (!catched) return;
        catched = false;
        // When the game closes, the head goes with the vehicle; and another vehicle may have taken it from this one.
        if (GameCharacter.Instance is not { } line || line.HeroObject == null || line.HeroObject.SceneObject.Parent != HeroPosition.SceneObject) return;
        line.BringHeadHome();
        // Upright, whatever the slope was like: its edge must not touch the ground.
        line.HeroObject.Rotate(line.direction, line.GetOffsetVecRot());
        line.UseGravity(true);
    }

    public virtual void InputReceived(float time) { }

    /// <summary>The line was saved from a fall: the vehicle is on its path again, where it belongs now.</summary>
    internal virtual void ReturnTo(Vector3 place, Vector3 heading) => Follow(place, heading);

    /// <summary>Nobody steers: the vehicle keeps to the place and heading of the line's path. One that only follows a path of its own needs neither.</summary>
    internal virtual void Follow(Vector3 place, Vector3 heading) { }

    public virtual void HeroDied()
    {
        if (heroDied) return;
        heroDied = true;
        Stop();
        ReleaseHero();
        // What is left of it lies where it was hit.
        if (GameCharacter.Instance is { } line && line.HeroObject.KilledBy != null) line.ResetHeroRigidBody();
    }

    protected override void Awake()
    {
        Listen(LevelBase.LevelPausedEvent, _ => gamePaused = true);
        Listen(LevelBase.LevelResumedEvent, _ => gamePaused = false);
        // Before the content goes, and the head with it.
        Listen(LevelBase.LevelUnloadedEvent, _ => Reset());
    }

    protected override void OnDisable() => Reset();

    /// <summary>Goes a part of the way to a place, as fast as it says for a second.</summary>
    protected static Vector3 Approach(Vector3 from, Vector3 to, float speed) => Maths.Lerp(from, to, Clock.FrameTime * speed);

    protected void Turn(float speed)
    {
        var before = Vehicle.Rotation;
        Vehicle.LookAt(lookAtPos, Vehicle.Position - SledgeLookAtPos);
        Vehicle.Rotation = Maths.Lerp(before, Vehicle.Rotation, Clock.FrameTime * speed);
    }

    protected virtual void InitListeners()
    {
        if (lvl == null) return;
        Listen(lvl.OnReseted, Reset);
        Listen(lvl.OnInputRecived, InputReceived);
        if (GameCharacter.Instance is { } line) Listen(line.HeroObject.OnHeroDied, HeroDied);
    }

    protected virtual void ReleaseListeners()
    {
        if (lvl == null) return;
        lvl.OnReseted.Remove(Reset);
        lvl.OnInputRecived.Remove(InputReceived);
        GameCharacter.Instance?.HeroObject.OnHeroDied.Remove(HeroDied);
    }
}
