namespace Segno.Game;

/// <summary>Moves the pillars at the start of the course. The pillars carry a preview of the line's head.</summary>
[ForLevels]
public sealed class StartAnimation : Component
{
    // The longest duration of a movement in seconds. It is limited, because no run can start while the pillars move.
    private const float MaxMove = 5;

    /// <summary>Raised when the pillars have moved up or down.</summary>
    internal static Signal Moved = new();

    private readonly List<Tween> tweens = [];
    private LevelBase? level;
    private SceneObject? loadedHead;
    private Vector3 initPos;
    private bool isPlayingAnimation;

    /// <summary>The duration of each movement in seconds, at most `MaxMove`.</summary>
    [Authored] public float duration;
    [Authored] public float startDelay = 0.25f;

    /// <summary>The position of the pillars during a run.</summary>
    [Authored] public Vector3 EndVec;

    /// <summary>The parent of the preview head. It rotates while the pillars move.</summary>
    [Authored] public Transform? HeadContainer;
    [Authored] public Transform? PuffEffectPos;
    [Authored] public Vector3 menuRot = new(0, 180, 0);
    [Authored] public Vector3 levelPickRot = new(0, 90, 0);

    public static StartAnimation? Instance => SceneSingleton<StartAnimation>.Instance;

    /// <summary>Whether the pillars at the start of the course are down or moving down.</summary>
    public bool isShowed { get; set; }

    /// <summary>Whether the pillars are down, so that a run can start.</summary>
    public bool canStartLevel { get; set; }

    public void PlayAnimationDown()
    {
        if (isPlayingAnimation) return;
        isPlayingAnimation = isShowed = true;
        if (PuffEffectPos != null) DustEffects.INSTANCE?.ShowGroundHit(PuffEffectPos.Position);
        if (canStartLevel)
        {
            AnimationDownCompleted();
            return;
        }

        EnableHeroHead(false);
        Move(EndVec, startDelay, levelPickRot, AnimationDownCompleted);
        level.OrNull()?.LevelSoundtrackObject.OrNull()?.StopMenuMusic(false, true);
        GameStateInfoController.Instance.Raise(GameStateInfo.OnGamePlayPillarsReadyStartDown);
    }

    public void PlayAnimationUp()
    {
        if (isPlayingAnimation) return;
        Move(initPos, 0, menuRot, AnimationUpCompleted);
        isShowed = false;
        EnablePreviewHead(true);
        EnableHeroHead(false);
        AllowStart(false);
        isPlayingAnimation = true;
        level.OrNull()?.LevelSoundtrackObject.OrNull()?.ResetMenuMusic();
        GameStateInfoController.Instance.Raise(GameStateInfo.OnGamePlayPillarsStartUp);
    }

    public void AnimationDownCompleted()
    {
        Moved.Raise();
        EnableHeroHead(true);
        isShowed = true;
        EnablePreviewHead(false);
        AllowStart(true);
        isPlayingAnimation = false;
        stopTweens();
        GameStateInfoController.Instance.Raise(GameStateInfo.OnGamePlayPillarsDownCompleted);
    }

    public void AnimationUpCompleted()
    {
        Moved.Raise();
        isPlayingAnimation = isShowed = false;
        stopTweens();
        GameStateInfoController.Instance.Raise(GameStateInfo.OnGamePlayPillarsUpCompleted);
    }

    /// <summary>Shows or hides the line.</summary>
    public void EnableHeroHead(bool enable)
    {
        if (GameCharacter.Instance is { } line) Enable(line.SceneObject, enable, includeInactive: true);
    }

    public void EnablePreviewHead(bool enable)
    {
        if (loadedHead != null && loadedHead.Children.Count > 0) loadedHead.Children[0].Get<HatLoader>()?.setHatShowORHide(enable);
        if (HeadContainer != null) Enable(HeadContainer.SceneObject, enable, includeInactive: false);
    }

    /// <summary>Puts a copy of the current skin's head on the pillars.</summary>
    public void PrepareLoadedHead()
    {
        loadedHead.OrNull()?.Destroy();
        loadedHead = null;
        var skin = LineCustomizationController.Instance?.CurrentSettings;
        if (HeadContainer == null || skin == null) return;
        loadedHead = skin.Head.SceneObject.Clone(HeadContainer.SceneObject);
        foreach (var part in loadedHead.FindAll<LevelExclusiveLineElement>(includeInactive: true)) part.SceneObject.IsActive = true;
        if (loadedHead.Find<CustomizedHead>() is { } behaviour)
        {
            // The copy must not react to events of the line.
            behaviour.Clear();
            behaviour.Remove();
        }

        loadedHead.Transform.LocalPosition = Vector3.Zero;
        loadedHead.Transform.LocalEulerAngles = new(0, 45, 0);
    }

    /// <summary>Updates the preview after the player has changed the skin.</summary>
    public void SettingsChanged()
    {
        if (LineCustomizationController.Instance?.CurrentSettings.OrNull()?.Head.Loaded != true) return;
        PrepareLoadedHead();
        EnablePreviewHead(!isShowed);
        EnableHeroHead(isShowed);
    }

    public void stopTweens()
    {
        foreach (var tween in tweens) tween.Kill();
        tweens.Clear();
    }

    protected override void Awake() => SceneSingleton<StartAnimation>.Register(this);

    protected override void Start()
    {
        level = LevelsController.FocusedOrCurrentLevel;
        if (level == null) return;
        initPos = Transform.Position;
        if (HeadContainer != null)
        {
            HeadContainer.LocalEulerAngles = menuRot;
            HeadContainer.SceneObject.IsActive = true;
        }

        level.CanStart = false;
        if (LineCustomizationController.Instance is { } skins) Listen(skins.OnSettingsChanged, SettingsChanged);
        SettingsChanged();
    }

    protected override void OnDestroy() => stopTweens();

    private static void Enable(SceneObject tree, bool enable, bool includeInactive)
    {
        foreach (var renderer in tree.FindAll<Renderer>(includeInactive))
            if (renderer is not ParticleSystem) renderer.IsEnabled = enable;
        foreach (var particles in tree.FindAll<ParticleSystem>())
        {
            if (enable) particles.Play();
            else particles.Stop();
        }
    }

    private void Move(Vector3 position, float delay, Vector3 headAngles, Action completed)
    {
        stopTweens();
        var seconds = Math.Min(duration, MaxMove);
        tweens.Add(Tween.Position(this, Transform, position, seconds).SetDelay(Math.Min(delay, MaxMove)).OnComplete(completed));
        if (HeadContainer != null) tweens.Add(Tween.LocalRotation(this, HeadContainer, headAngles, seconds));
    }

    private void AllowStart(bool allow)
    {
        if (level != null) level.CanStart = allow;
        canStartLevel = allow;
    }
}
