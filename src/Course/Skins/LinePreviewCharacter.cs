namespace Segno.Game;

/// <summary>
/// A small line that shows a skin in motion outside of levels. It usually turns at the taps of the level in focus, in time with the menu music.
/// </summary>
public sealed partial class LinePreviewCharacter : Component
{
    // The share of the remaining distance that the head covers in a frame, at most `MaxStep` units.
    private const float CatchUp = 1.5f * MaxStep;
    private const float MaxStep = 0.66f;

    // The speed above which a landing throws up dust.
    private const float HardLanding = 1;

    private LineContainer? currentLine;
    private SceneObject? currentBackground;
    private CustomizedHead? cmHead;
    private GameCharacter.DIRECTION mDirection;
    private Vector3 moveVector;
    private float heroSpeed;
    private float time;
    private bool paused;
    private bool canChangeDirection;

    /// <summary>The parent of the unused tail pieces. <see cref="LiveLines"/> is the parent of the visible ones.</summary>
    [Authored] public SceneObject LinePool = null!;
    [Authored] public SceneObject LiveLines = null!;

    /// <summary>The head of the line; the head of the skin is attached to it.</summary>
    [Authored] public Hero HeroObject = null!;

    /// <summary>The start position of each run.</summary>
    [Authored] public Vector3 startPos;
    [Authored] public GameCharacter.DIRECTION startDirection;

    /// <summary>The name of the layer for the head of the line.</summary>
    [Authored] public string LayerMaskName = "";

    public Signal<GameCharacter.DIRECTION> OnDirectionChanged = new();

    /// <summary>Raised just before the line turns.</summary>
    [Authored] public Signal ChangedDirection { get; set; } = new();

    /// <summary>The direction of the line. Setting it always begins a new piece of the tail.</summary>
    public GameCharacter.DIRECTION direction
    {
        get => mDirection;
        set
        {
            mDirection = value;
            currentLine.OrNull()?.UpdateLine();
            CreateNewLine();
            moveVector = LineTail.WayOf(value);
            currentLine.OrNull()?.Rotate(LineTail.TurnOf(value));
            HeroObject.Rotate(value);
            OnDirectionChanged.Raise(value);
        }
    }

    public bool Started { get; private set; }
    public float HeroStartPozZ { get; private set; }
    public LinePool LinePoolScript => LinePool.Get<LinePool>()!;

    public void ChangeDirection()
    {
        if (!canChangeDirection) return;
        ChangedDirection.Raise();
        if (mDirection != GameCharacter.DIRECTION.STRAIGHT)
            direction = mDirection == GameCharacter.DIRECTION.RIGHT ? GameCharacter.DIRECTION.LEFT : GameCharacter.DIRECTION.RIGHT;
    }

    /// <summary>Prevents turns until the next preview.</summary>
    public void DoNotTurn() => canChangeDirection = false;

    public void Init()
    {
        HeroObject.RestartHero();
        ClearHaracter();
        currentLine = null;
    }

    public void Init(GameCharacter.DIRECTION startDirection)
    {
        Init();
        direction = startDirection;
    }

    public void StartHaracter()
    {
        time = 0;
        heroSpeed = Hero.SPEED / GameCharacter.DiagonalLength;
        HeroStartPozZ = HeroObject.Transform.LocalPosition.Z;
        if (currentLine == null) currentLine = LineTail.FindNext(LinePool, LiveLines);
        LayCurrentLine();
        HeroObject.StartHero();
        Started = true;
    }

    public void StopHaracter()
    {
        currentLine.OrNull()?.StopLine();
        currentLine = null;
        HeroObject.StopHero();
        Started = false;
    }

    public void PauseHaracter()
    {
        paused = true;
        HeroObject.PauseHero();
    }

    public void ResumeHaracter()
    {
        if (!paused) return;
        paused = false;
        currentLine.OrNull()?.Resume();
        HeroObject.ResumeHero();
    }

    /// <summary>Returns all pieces of the tail to the pool.</summary>
    public void ClearHaracter() => LineTail.TakeBack(LinePool, LiveLines);

    protected override void Start()
    {
        Listen(GameController.Instance.Paused, GamePaused);
        Listen(HeroObject.onBackgroundTouch, HeroTouchedBackground);
        Listen(HeroObject.onBackgroundTouchExit, HeroExitBackground);
    }

    protected override void Update()
    {
        currentLine.OrNull()?.UpdateLine();
        if (Started && !paused) UpdateHero();
    }

    protected override void OnDestroy() => StopPreviewAnim(true);

    private void UpdateHero()
    {
        time += Clock.FrameTime;
        var head = HeroObject.Transform;
        var behind = HeroStartPozZ + time * heroSpeed - head.LocalPosition.Z;
        head.LocalPosition += moveVector * Math.Clamp(behind * GameCharacter.DiagonalLength * CatchUp, 0, MaxStep);
    }

    private void CreateNewLine()
    {
        currentLine.OrNull()?.StopLine();
        currentLine = LineTail.FindNext(LinePool, LiveLines);
        LayCurrentLine();
    }

    private void LayCurrentLine()
    {
        if (currentLine == null) return;
        currentLine.Transform.Position = HeroObject.Transform.Position;
        LineTail.Lay(currentLine, LiveLines);
        currentLine.Rotate(LineTail.TurnOf(mDirection));
        currentLine.StartLine(HeroObject.Transform, mDirection);
    }

    private void HeroTouchedBackground(Contact? contact)
    {
        if (contact is null) return;
        if (Started && currentBackground == null)
        {
            CreateNewLine();
            if (contact.Points.Count > 0 && Math.Abs(contact.RelativeVelocity.Y) > HardLanding) DustEffects.INSTANCE?.ShowGroundHit(contact.Points[0].Position);
        }

        currentBackground = contact.Other.SceneObject;
    }

    private void HeroExitBackground(SceneObject? ground)
    {
        currentLine.OrNull()?.StopLine();
        currentBackground = null;
    }

    private void GamePaused(bool isPaused)
    {
        if (!IsPlaying) return;
        if (isPaused) PauseHaracter();
        else ResumeHaracter();
    }
}
