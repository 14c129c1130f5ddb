namespace Segno.Game;

/// <summary>
/// The line. Its head moves in time with the song, a tap turns it, and it leaves a tail of straight pieces. The distance that it covers is computed
/// from the time of the run, so that the line does not drift away from the song.
/// </summary>
[UpdateOrder(-10)]
public sealed partial class GameCharacter : Component
{
    // The length of a diagonal path that advances one unit in depth.
    internal const float DiagonalLength = 1.4142135f;

    private readonly HeardLatency latency = new();
    private float heroSpeed;
    private float heroDistance;
    private float time;
    private float usedTime;
    private float prevTime;
    private float startTime;
    private long startFrame;
    private float setPositionTime;
    private Vector3 moveVector;
    private LevelBase? currentLevel;
    private bool started;
    private bool paused;
    private bool inputEnabled;
    private bool allowFloat;
    private bool moveAfterKill;
    private DIRECTION _direction;

    // A position outside of everything that the menu shows.
    private static readonly Vector3 Shelter = new(0, -1000, 0);

    public enum DIRECTION { RIGHT = 0, LEFT = 1, STRAIGHT = 2 }

    [Authored] public Hero HeroObject = null!;

    public Signal<DIRECTION> OnDirectionChanged = new();

    public static GameCharacter? Instance => SceneSingleton<GameCharacter>.Instance;

    /// <summary>The direction of the line. Each time it is set, a new tail piece starts, unless the line floats.</summary>
    public DIRECTION direction
    {
        get => _direction;
        set
        {
            _direction = value;
            TurnTail();
            OnDirectionChanged.Raise(value);
        }
    }

    public bool Started => started;
    public Vector3 GetPosition => HeroObject.Transform.Position;

    /// <summary>The speed in depth while the line runs diagonally, in world units per second.</summary>
    public float HeroSpeed => heroSpeed;

    /// <summary>The approximate distance in depth from the start of the level to the line, in world units. Assumes that the line always runs diagonally.</summary>
    public float HeroDistance => heroDistance;
    public float CurrentTime => time - CurrentLatency * Clock.TimeScale;

    /// <summary>The delay of the line in seconds. It compensates for sound being heard later than it is played.</summary>
    public float CurrentLatency => latency.Seconds;

    /// <summary>Whether another object, such as a vehicle, carries the head.</summary>
    public bool IsCarried => HeroObject.SceneObject.Parent != SceneObject;

    private CustomizedHead? HeadBehaviour => SceneObject.Find<CustomizedHead>();

    /// <summary>Turns the line, unless it runs straight ahead. Without `force`, taps must be enabled, and the line must be on the ground or floating.</summary>
    public void ChangeDirection(bool force)
    {
        if (!force && (!inputEnabled || !StickedToBackground)) return;
        if (_direction == DIRECTION.STRAIGHT) return;
        direction = _direction == DIRECTION.RIGHT ? DIRECTION.LEFT : DIRECTION.RIGHT;
    }

    /// <summary>Turns the line straight ahead and disables taps. Does nothing if the line already runs straight ahead.</summary>
    public void GoStraight()
    {
        if (_direction == DIRECTION.STRAIGHT) return;
        var shift = new Vector3(_direction == DIRECTION.RIGHT ? -0.15f : 0.15f, 0, 0.15f);
        direction = DIRECTION.STRAIGHT;
        if (currentLine != null) currentLine.Transform.Position += shift;
        HeroObject.rigid.Move(shift);
        inputEnabled = false;
    }

    public void GoStraightNow()
    {
        direction = DIRECTION.STRAIGHT;
        inputEnabled = false;
    }

    public void Init()
    {
        HeroObject.RestartHero();
        ClearHaracter();
        IsJumping = false;
        moveAfterKill = false;
        currentLine = null;
        OffsetVecRot = Quaternion.Identity;
    }

    public void Init(DIRECTION startDirection)
    {
        Init();
        direction = startDirection;
    }

    public void SetPosition(Vector3 position, float time)
    {
        Transform.Position = position;
        HeroObject.SetPosition(position);
        setPositionTime = time;
    }

    /// <summary>Moves the line out of sight until a level places it.</summary>
    public void PutAway()
    {
        if (IsCarried) BringHeadHome();
        SetPosition(Shelter, 0);
    }

    /// <summary>Takes the head back from a vehicle that carries it.</summary>
    internal void BringHeadHome()
    {
        HeroObject.SceneObject.SetParent(SceneObject);
        // The vehicle may have grown or shrunk during the ride, and the head with it.
        HeroObject.Transform.LocalScale = Vector3.One;
    }

    /// <summary>Sets the level time in seconds at which the next call of `StartHaracter` starts the line.</summary>
    public void SetTime(float time) => setPositionTime = time;

    public void StartHaracter()
    {
        latency.Set(0);
        time = usedTime = prevTime = startTime = setPositionTime;
        startFrame = Clock.FrameCount;
        heroSpeed = Hero.SPEED / DiagonalLength;
        heroDistance = heroSpeed * time;
        currentLevel = LevelsController.INSTANCE.CurrentLevel;
        if (currentLine == null && !allowFloat) TakeNextLine();
        if (currentLine != null)
        {
            currentLine.Transform.Position = GetPosition;
            StartCurrentLine();
        }

        inputEnabled = true;
        HeroObject.StartHero();
        HeadBehaviour.OrNull()?.HeroStarted();
        paused = false;
        started = true;
    }

    /// <summary>Starts from the current position of the head, at the level time `heardTime` in seconds. The sound latency is kept.</summary>
    public void GoOn(float heardTime)
    {
        var late = latency.Seconds;
        SetTime(heardTime);
        StartHaracter();
        latency.Set(late);
        time += late * Clock.TimeScale;
    }

    /// <summary>Sets the time of the line after a jump within the song. The line stays where it is.</summary>
    public void SetHeardTime(float heardTime)
    {
        var shift = heardTime - usedTime;
        time += shift;
        heroDistance += heroSpeed * shift;
        startTime = prevTime = usedTime = heardTime;
    }

    public void PauseHaracter()
    {
        if (!started) return;
        paused = true;
        inputEnabled = false;
        HeroObject.PauseHero();
    }

    /// <inheritdoc cref="HeardLatency.EndGap"/>
    public void EndGap() => latency.EndGap();

    /// <summary>Continues after a pause from the current position. The sound latency is kept.</summary>
    public void ResumeHaracter()
    {
        if (!paused || !started) return;
        time = usedTime + CurrentLatency * Clock.TimeScale;
        startTime = usedTime;
        inputEnabled = true;
        currentLine.OrNull()?.Resume();
        HeroObject.ResumeHero();
        paused = false;
    }

    public void StopHaracter(bool withPhysics)
    {
        inputEnabled = false;
        currentLine.OrNull()?.StopLine();
        currentLine = null;
        HeroObject.StopHero();
        HeadBehaviour.OrNull()?.HeroStopped(false);
        started = false;
        if (withPhysics) HeroObject.ResetRigidBody();
    }

    /// <summary>Ends the run of the line. After a fall, the head keeps moving.</summary>
    public void Killed()
    {
        StopHaracter(false);
        moveAfterKill = HeroObject.HasFallen && HeroObject.KilledBy == null;
    }

    public void Restart()
    {
        if (allowFloat) HeroStopedFloating();
        moveAfterKill = false;
        ClearHaracter();
        HeroObject.Transform.Rotation = Quaternion.Identity;
        Transform.LocalRotation = Quaternion.Identity;
    }

    public void ChangeSpeed(float speed)
    {
        heroSpeed = speed / DiagonalLength;
        heroDistance = heroSpeed * CurrentTime;
    }

    public void EnableInput() => inputEnabled = true;

    public void DisableInput() => inputEnabled = false;

    protected override void Awake() => PutAway();

    protected override void Start()
    {
        Listen(HeroObject.onBackgroundTouch, BackgroundTouched);
        Listen(HeroObject.onBackgroundTouchExit, BackgroundLeft);
    }

    protected override void OnDisable() => Restart();

    protected override void Update()
    {
        if (paused) return;
        currentLine.OrNull()?.UpdateLine();
        if (started)
        {
            UpdateHero();
        }
        else if (moveAfterKill)
        {
            UpdateHero();
            if (!HeroObject.IsTouchingBackground || currentLine != null) return;
            CreateNewLine();
            UpdateMoveVector();
        }
    }

    private void UpdateHero()
    {
        // In the frame in which the run starts, the frame's time must not count.
        if (Clock.FrameCount > startFrame) time += Clock.FrameTime;
        latency.Follow(currentLevel);

        // The line never moves backwards. If the latency grows, it waits until the song has caught up.
        usedTime = Math.Max(time - CurrentLatency * Clock.TimeScale, Math.Max(startTime, prevTime));
        prevTime = usedTime;

        var way = Math.Max(usedTime * heroSpeed - heroDistance, 0);
        HeroObject.rigid.Move(moveVector * way);
        heroDistance += way / DiagonalLength;
        if (IsJumping) UpdateJump();
    }
}
