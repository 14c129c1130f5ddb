namespace Segno.Game;

/// <summary>
/// The line: its head stands where the song says, a tap turns it, and it leaves a tail of straight pieces behind. How far it has come
/// follows from the clock of the run, not from a speed that adds up.
/// </summary>
[UpdateOrder(-10)]
public sealed partial class GameCharacter : Component
{
    // A diagonal way of this length goes one unit deep.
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

    // Far from everything that the menu shows.
    private static readonly Vector3 Shelter = new(0, -1000, 0);

    public enum DIRECTION { RIGHT = 0, LEFT = 1, STRAIGHT = 2 }

    [Authored] public Hero HeroObject = null!;

    public Signal<DIRECTION> OnDirectionChanged = new();

    public static GameCharacter? Instance => SceneSingleton<GameCharacter>.Instance;

    /// <summary>Writing it always begins a new piece of the tail.</summary>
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

    /// <summary>Depth a second.</summary>
    public float HeroSpeed => heroSpeed;

    /// <summary>Depth that the song has brought the line to.</summary>
    public float HeroDistance => heroDistance;
    public float CurrentTime => time - CurrentLatency * Clock.TimeScale;

    /// <summary>Seconds by which the line stays behind its clock, since sound is heard later than it is played.</summary>
    public float CurrentLatency => latency.Seconds;

    /// <summary>A vehicle has taken the head along; until it lets go the line does not run by itself.</summary>
    public bool IsCarried => HeroObject.SceneObject.Parent != SceneObject;

    private CustomizedHead? HeadBehaviour => SceneObject.Find<CustomizedHead>();

    /// <summary>A tap turns the line only on the ground; by force it also turns in the air.</summary>
    public void ChangeDirection(bool force)
    {
        if (!force && (!inputEnabled || !StickedToBackground)) return;
        if (_direction == DIRECTION.STRAIGHT) return;
        direction = _direction == DIRECTION.RIGHT ? DIRECTION.LEFT : DIRECTION.RIGHT;
    }

    /// <summary>The end of a course: taps do nothing any more.</summary>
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

    /// <summary>Out of sight until a level places it.</summary>
    public void PutAway()
    {
        if (IsCarried) BringHeadHome();
        SetPosition(Shelter, 0);
    }

    /// <summary>From whatever has taken it along.</summary>
    internal void BringHeadHome() => HeroObject.SceneObject.SetParent(SceneObject);

    /// <summary>The song time from which the next start goes on.</summary>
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
        HeadBehaviour.OrNone()?.HeroStarted();
        paused = false;
        started = true;
    }

    /// <summary>Sets off from where the head is, at the moment of the song that is heard now; sound is as late as before.</summary>
    public void GoOn(float heardTime)
    {
        var late = latency.Seconds;
        SetTime(heardTime);
        StartHaracter();
        latency.Set(late);
        time += late * Clock.TimeScale;
    }

    /// <summary>The song has moved, and the line has not: its clock follows the song.</summary>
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

    /// <summary>The song is about to go on from where the line stands, also after a gap in the sound.</summary>
    public void EndGap() => latency.EndGap();

    /// <summary>Goes on from where the line stands; the song is ahead of it by the same latency as before.</summary>
    public void ResumeHaracter()
    {
        if (!paused || !started) return;
        time = usedTime + CurrentLatency * Clock.TimeScale;
        startTime = usedTime;
        inputEnabled = true;
        currentLine.OrNone()?.Resume();
        HeroObject.ResumeHero();
        paused = false;
    }

    public void StopHaracter(bool withPhysics)
    {
        inputEnabled = false;
        currentLine.OrNone()?.StopLine();
        currentLine = null;
        HeroObject.StopHero();
        HeadBehaviour.OrNone()?.HeroStopped(false);
        started = false;
        if (withPhysics) HeroObject.ResetRigidBody();
    }

    /// <summary>A line that fell off the course flies on.</summary>
    public void Killed()
    {
        StopHaracter(false);
        moveAfterKill = HeroObject.KilledBy == null;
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
        currentLine.OrNone()?.UpdateLine();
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
        // The frame in which the run began had passed before.
        if (Clock.FrameCount > startFrame) time += Clock.FrameTime;
        latency.Follow(currentLevel);

        // The line never goes back: it waits until the song has caught up.
        usedTime = Math.Max(time - CurrentLatency * Clock.TimeScale, Math.Max(startTime, prevTime));
        prevTime = usedTime;

        var way = Math.Max(usedTime * heroSpeed - heroDistance, 0);
        HeroObject.rigid.Move(moveVector * way);
        heroDistance += way / DiagonalLength;
        if (IsJumping) UpdateJump();
    }
}
