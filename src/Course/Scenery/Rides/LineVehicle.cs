namespace Segno.Game;

/// <summary>Base of vehicles that carry the line's head for a part of the song.</summary>
[ForLevels]
public abstract class LineVehicle : Component
{
    private Quaternion startRotation;

    /// <summary>The seat of the line's head.</summary>
    [Authored] public Transform HeroPosition = null!;

    /// <summary>How quickly the vehicle turns to its target: the rate per second at which the remaining rotation shrinks.</summary>
    [Authored] public float lookAtRotSpeed;

    /// <summary>A point in the world. The vehicle's up direction points away from it.</summary>
    [Authored] public Vector3 SledgeLookAtPos;

    public bool playMode { get; protected set; }

    protected LevelBase? lvl { get; private set; }
    protected Vector3 startPosition { get; private set; }
    protected Vector3 lookAtPos { get; set; }
    protected bool inited { get; private set; }
    protected bool catched { get; private set; }
    protected bool heroDied { get; private set; }
    protected bool inputEnabled { get; set; }

    /// <summary>The object that moves.</summary>
    protected abstract Transform Vehicle { get; }

    protected bool IsRiding => playMode && !gamePaused && lvl != null;

    private bool gamePaused { get; set; }

    public virtual void Init()
    {
        if (inited || LevelsController.FocusedOrCurrentLevel.OrNull() is not { } level) return;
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

    /// <summary>Stops the vehicle. The line stays seated.</summary>
    [SceneCallable] public virtual void Stop() => playMode = inputEnabled = false;

    /// <summary>Ends the ride. The line continues alone from the current position in the song.</summary>
    [SceneCallable]
    public virtual void Finish()
    {
        if (!catched) return;
        Stop();
        ReleaseHero();
        GameCharacter.Instance?.GoOn(lvl.OrNull()?.CurrentTime ?? 0);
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
        hero.SetParent(HeroPosition.SceneObject);
        (hero.Transform.LocalPosition, hero.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    /// <summary>Releases the line without starting it, so that another vehicle can take it.</summary>
    [SceneCallable]
    public virtual void ReleaseHero()
    {
        if (!catched) return;
        catched = false;
        // Do nothing if the head was destroyed with the vehicle, as when the game closes, or if another vehicle has taken it.
        if (GameCharacter.Instance is not { } line || line.HeroObject == null || line.HeroObject.SceneObject.Parent != HeroPosition.SceneObject) return;
        line.BringHeadHome();
        // Set the head upright, whatever the slope was, so that its edge does not touch the ground.
        line.HeroObject.Rotate(line.direction, line.GetOffsetVecRot());
        line.UseGravity(true);
    }

    public virtual void InputReceived(float time) { }

    /// <summary>
    /// Called when an instant revival has saved the line. Puts the vehicle back on the line's path, near `place`. Vehicles that only follow their own
    /// path ignore this call.
    /// </summary>
    internal virtual void ReturnTo(Vector3 place, Vector3 heading) => Follow(place, heading);

    /// <summary>
    /// Called in each frame in which the line steers itself after an instant revival. Steers the vehicle towards a position and direction on the line's
    /// path. Vehicles that only follow their own path ignore this call.
    /// </summary>
    internal virtual void Follow(Vector3 place, Vector3 heading) { }

    public virtual void HeroDied()
    {
        if (heroDied) return;
        heroDied = true;
        Stop();
        ReleaseHero();
        // A line that has hit an obstacle stays where it is.
        if (GameCharacter.Instance is { } line && line.HeroObject.KilledBy != null) line.ResetHeroRigidBody();
    }

    protected override void Awake()
    {
        Listen(LevelBase.LevelPausedEvent, _ => gamePaused = true);
        Listen(LevelBase.LevelResumedEvent, _ => gamePaused = false);
        // Release the line before the level takes its head back. Afterwards, `ReleaseHero` would not restore the head's gravity.
        Listen(LevelBase.LevelUnloadedEvent, _ => Reset());
    }

    protected override void OnDisable() => Reset();

    /// <summary>Returns the next position between `from` and `to`. `speed` is the rate per second at which the distance shrinks.</summary>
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
