namespace Segno.Game;

/// <summary>The head of a skin. It receives the events of the line and raises signals for the parts of the head.</summary>
public partial class CustomizedHead : Component
{
    private bool isSingular = true;

    /// <summary>Materials that differ in some levels.</summary>
    [Authored] public MatParams[] matParams = [];

    /// <summary>Whether <see cref="HeroStarted"/> also raises the signals for the line's start direction, left or right.</summary>
    [Authored] public bool isInitLeftOrRight_HideOrShow;

    /// <summary>The component that receives the colour of the line.</summary>
    [Authored] public ColorComponent? colorComponent;

    /// <summary>Other objects that are destroyed together with the head.</summary>
    [Authored] public SceneObject[] destroyWithComponent = [];

    /// <summary>The preview line that wears the head; null for the head on the course. Set when this component starts.</summary>
    public LinePreviewCharacter? linePreviewCharacter { get; private set; }

    /// <summary>Called before a run, when the game enters the state `LEVEL_PICK` or `TAP_TO_PLAY`.</summary>
    public virtual void Init() => OnLevelInit.Raise();

    /// <summary>Removes the particles and other traces that the head has left behind.</summary>
    public virtual void Clear() => OnClear.Raise();

    public virtual void LevelPaused(LevelBase level) => OnGamePaused.Raise();

    public virtual void LevelResumed(LevelBase level) => OnGameResumed.Raise();

    /// <summary>Called when the component starts, and when the menu focuses another level.</summary>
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

    /// <summary>Called in each physics step while the line is in the air.</summary>
    public virtual void BackgroundLeaved(SceneObject? ground) => OnBackgroundLeaved.Raise();

    /// <summary>Called when the line starts. Can be called again during a run, for example after a ride.</summary>
    public virtual void HeroStarted()
    {
        OnHeroStarted.Raise();
        isSingular = true;
        if (!isInitLeftOrRight_HideOrShow || LevelsController.INSTANCE.CurrentLevel.OrNull() is not { } level) return;
        var direction = level.SavePoints.OrNull()?.rescuePoint.OrNull()?.Direction ?? level.StartPosition.OrNull()?.Direction;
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
        if (linePreviewCharacter.OrNull() is { } preview)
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
        Listen(LevelsController.FocusShown, LevelChangedFadeCompleted);
        LevelChangedFadeCompleted(LevelsController.Focus);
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
