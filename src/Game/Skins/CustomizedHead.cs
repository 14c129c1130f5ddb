namespace Segno.Game;

/// <summary>
/// The head of a skin: it hears what happens to the line and tells the parts of the head, which content wires to its signals. Heads that
/// need more than that derive from it.
/// </summary>
public partial class CustomizedHead : Component
{
    private bool isSingular = true;

    /// <summary>Materials that look another way in some levels.</summary>
    [Authored] public MatParams[] matParams = [];

    /// <summary>A start also tells on which side the first way leads.</summary>
    [Authored] public bool isInitLeftOrRight_HideOrShow;

    /// <summary>Takes the colour of the line.</summary>
    [Authored] public ColorComponent? colorComponent;

    /// <summary>Things that the head has left elsewhere in the world go with it.</summary>
    [Authored] public SceneObject[] destroyWithComponent = [];

    /// <summary>The line of the shop that the head sits on; none in a run.</summary>
    public LinePreviewCharacter? linePreviewCharacter { get; private set; }

    /// <summary>A level is shown and can start.</summary>
    public virtual void Init() => OnLevelInit.Raise();

    /// <summary>Takes back all that a run has left.</summary>
    public virtual void Clear() => OnClear.Raise();

    public virtual void LevelPaused(LevelBase level) => OnGamePaused.Raise();

    public virtual void LevelResumed(LevelBase level) => OnGameResumed.Raise();

    /// <summary>Another level has the focus.</summary>
    public virtual void LevelChangedFadeCompleted(LevelBase? level)
    {
        if (level == null) return;
        foreach (var look in matParams) look.Apply(level.LevelInAppName);
    }

    public virtual void GameStateChanged(GameState state, object[] args)
    {
        if (state is GameState.LEVEL_PICK or GameState.TAP_TO_PLAY)
        {
            Init();
            Clear();
        }

        if (state is not (GameState.MENU or GameState.SCORE_PANEL))
        {
            OnValidGameState.Raise();
            return;
        }

        OnInValidGameState.Raise();
        Clear();
    }

    public virtual void BackgroundTouched(Contact? contact) => OnBackgroundTouched.Raise();

    /// <summary>Comes again and again while the line is in the air.</summary>
    public virtual void BackgroundLeaved(SceneObject? ground) => OnBackgroundLeaved.Raise();

    /// <summary>May come twice at one start.</summary>
    public virtual void HeroStarted()
    {
        OnHeroStarted.Raise();
        isSingular = true;
        if (!isInitLeftOrRight_HideOrShow || LevelsController.INSTANCE.CurrentLevel.OrNone() is not { } level) return;
        var direction = level.SavePoints.OrNone()?.rescuePoint.OrNone()?.Direction ?? level.StartPosition.OrNone()?.Direction;
        if (direction == GameCharacter.DIRECTION.LEFT)
        {
            OnStartLeftShow.Raise();
            OnStartRightHide.Raise();
        }
        else if (direction == GameCharacter.DIRECTION.RIGHT)
        {
            OnStartLeftHide.Raise();
            OnStartRightShow.Raise();
        }
    }

    public virtual void HeroStopped(bool clear)
    {
        if (clear) Clear();
        OnHeroStopped.Raise();
    }

    public virtual void ChangedDirection(GameCharacter.DIRECTION dir)
    {
        OnDirectionChanged.Raise();
        (isSingular ? OnTurnEvenChanged : OnTurnSingularChanged).Raise();
        isSingular = !isSingular;
        if (dir == GameCharacter.DIRECTION.RIGHT) OnTurnRightChanged.Raise();
        else if (dir == GameCharacter.DIRECTION.LEFT) OnTurnLeftChanged.Raise();
    }

    public virtual void Died() => OnKilled.Raise();

    protected override void Start()
    {
        linePreviewCharacter = SceneObject.FindAbove<LinePreviewCharacter>();
        if (linePreviewCharacter.OrNone() is { } preview)
        {
            Listen(preview.OnDirectionChanged, ChangedDirection);
            Listen(preview.HeroObject.OnHeroStarted, HeroStarted);
        }
        else if (GameCharacter.Instance is { } line)
        {
            var hero = line.HeroObject;
            Listen(hero.OnHeroStarted, HeroStarted);
            Listen(line.OnDirectionChanged, ChangedDirection);
            Listen(hero.OnHeroDied, Died);
            Listen(hero.onBackgroundTouch, BackgroundTouched);
            Listen(hero.onBackgroundTouchExit, BackgroundLeaved);
            Listen(hero.onBackgroundLeavedState, JumpUp);
        }

        Listen(GameController.Instance.StateChanged, GameStateChanged);
        Listen(LevelBase.LevelPausedEvent, LevelPaused);
        Listen(LevelBase.LevelResumedEvent, LevelResumed);
        if (LevelsButtonsController.Instance is { } menu) Listen(menu.OnLevelChangedFadeCompletedEvent, LevelChangedFadeCompleted);
        LevelChangedFadeCompleted(LevelsButtonsController.FocusedLevel);
    }

    protected override void Update()
    {
        if (colorComponent != null && GameCharacter.Instance?.HeroObject.HeroMaterial is { } material) colorComponent.Color = material.Color;
    }

    protected override void OnDestroy()
    {
        foreach (var thing in destroyWithComponent)
            if (thing != null) thing.Destroy();
    }

    private void JumpUp(bool isUp)
    {
        if (GameCharacter.Instance is { Started: true }) (isUp ? OnBackgroundLeavedUp : OnBackgroundLeavedDown).Raise();
    }
}
