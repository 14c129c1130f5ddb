namespace Segno.Game;

/// <summary>
/// A small line that runs where there is no level, so that a skin can be seen in motion. It turns at the taps of the level in focus, in time with
/// the music of the menu, and begins anew with it.
/// </summary>
public sealed partial class LinePreviewCharacter : Component
{
    // Share of the way that the head catches up with in a frame, and the longest step.
    private const float CatchUp = 1.5f * LongestStep;
    private const float LongestStep = 0.66f;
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

    /// <summary>Hold the free pieces of the tail and those that are laid.</summary>
    [Authored] public SceneObject LinePool = null!;
    [Authored] public SceneObject LiveLines = null!;

    /// <summary>A skin's head hangs below its head.</summary>
    [Authored] public Hero HeroObject = null!;

    /// <summary>Where each run begins.</summary>
    [Authored] public Vector3 startPos;
    [Authored] public GameCharacter.DIRECTION startDirection;

    /// <summary>Of the head with all that it wears.</summary>
    [Authored] public string LayerMaskName = "";

    public Signal<GameCharacter.DIRECTION> OnDirectionChanged = new();

    /// <summary>A turn begins.</summary>
    [Authored] public Signal ChangedDirection { get; set; } = new();

    /// <summary>Always begins a new piece of the tail.</summary>
    public GameCharacter.DIRECTION direction
    {
        get => mDirection;
        set
        {
            mDirection = value;
            currentLine.OrNone()?.UpdateLine();
            CreateNewLine();
            moveVector = LineTail.WayOf(value);
            currentLine.OrNone()?.Rotate(LineTail.TurnOf(value));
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

    /// <summary>Until the next preview.</summary>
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
        currentLine.OrNone()?.StopLine();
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
        currentLine.OrNone()?.Resume();
        HeroObject.ResumeHero();
    }

    /// <summary>Takes the whole tail back into the pool.</summary>
    public void ClearHaracter() => LineTail.TakeBack(LinePool, LiveLines);

    protected override void Start()
    {
        Listen(GameController.Instance.Paused, GamePaused);
        Listen(HeroObject.onBackgroundTouch, HeroTouchedBackground);
        Listen(HeroObject.onBackgroundTouchExit, HeroExitBackground);
    }

    protected override void Update()
    {
        currentLine.OrNone()?.UpdateLine();
        if (Started && !paused) UpdateHero();
    }

    protected override void OnDestroy() => StopPreviewAnim(true);

    private void UpdateHero()
    {
        time += Clock.FrameTime;
        var head = HeroObject.Transform;
        var behind = HeroStartPozZ + time * heroSpeed - head.LocalPosition.Z;
        head.LocalPosition += moveVector * Math.Clamp(behind * GameCharacter.DiagonalLength * CatchUp, 0, LongestStep);
    }

    private void CreateNewLine()
    {
        currentLine.OrNone()?.StopLine();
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
        currentLine.OrNone()?.StopLine();
        currentBackground = null;
    }

    private void GamePaused(bool isPaused)
    {
        if (!IsPlaying) return;
        if (isPaused) PauseHaracter();
        else ResumeHaracter();
    }
}
