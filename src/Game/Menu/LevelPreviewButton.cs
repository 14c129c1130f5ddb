/*
 * Ties one level to an entry and takes the entry from setup to display. Init stores the level and
 * must run before LoadLevelModel, which needs it to find the model. The call to initFinish then
 * lets RefreshView work and makes later calls of Init return at once. After that, ShowUI and
 * HideUI switch the labels, animations and model as the entry gains or loses focus. The fields
 * here are shared with the code that builds the entry, writes its texts and handles taps.
 */
namespace Segno.Game;

/// <summary>An entry of the carousel in the menu: the model, the name and the best results of a level.</summary>
public sealed partial class LevelPreviewButton : Component
{
    private const string ModelFolder = "LevelThumbs";
    private const string StarsPanelName = nameof(LevelStarsPanel);

    /// <summary>
    /// Null until ButtonState is first set. The buttons found then are kept, so a button added
    /// later is not switched.
    /// </summary>
    private Button[]? childButtons;
    /// <summary>
    /// Has the same order as childButtons, with null for a button that has no image of its own.
    /// </summary>
    private Image?[] childButtonImages = [];
    private LevelPreviewObject? previewObject;
    private LevelStarsPanel? starsPanel;
    private bool buttonState = true;
    /// <summary>
    /// While false, RefreshView does nothing. Once true, Init does nothing.
    /// </summary>
    private bool isInitFinished;

    /// <summary>
    /// Raised at the end of a tap with the level of this entry, but not if the tap opened the page
    /// of an event.
    /// </summary>
    [Authored] public Signal<LevelBase> ClickedEvent { get; set; } = new();

    /// <summary>The level to which <see cref="OnClickTryPlay"/> applies.</summary>
    [Authored] public LevelInAppName currentLevelInAppName;
    [Authored] public WatchVideoBtn? watchVideoBtn;
    [Authored] public SceneObject? previewParent;
    [Authored] public Text? txt_title;
    [Authored] public Text? txt_percents;
    [Authored] public Text? txt_diamonds;
    [Authored] public SceneObject? diamondsContent;
    [Authored] public SceneObject lockContent = null!;
    [Authored] public SceneObject ButtonContent = null!;
    [Authored] public SceneObject ActivitySongBtn = null!;
    [Authored] private SceneObject freeBadge = null!;
    [Authored] public SceneObject JoinActivityBtn = null!;
    [Authored] public SceneObject UnlockLevelBtn = null!;
    [Authored] public SceneObject WatchVedioBtn = null!;
    [Authored] public SceneObject? unlockContent;
    [Authored] public Animator? LockAnimation;

    /// <summary>The labels and buttons that are visible only while the entry is focused.</summary>
    [Authored] public UiAnimation?[] uiContents = [];
    [Authored] public CanvasGroup? canvasGroupUI_Elements;
    [Authored] public AnimContainer?[] uiAnims = [];
    [Authored] public EnableObjectOnLevel?[] enableObjectsOnLevel = [];
    [Authored] public WorldPositionHelper? worldPositionHelper;
    [Authored] public SceneObject? worldPositionHelperContent;
    [Authored] public SceneObject TaskBG = null!;
    [Authored] public Text openScoreText = null!;

    /// <summary>The button for score mode. Visible only after the level was completed.</summary>
    [Authored] private Button scoreButton = null!;
    [Authored] private Text bestScore = null!;

    /// <summary>
    /// Null until Init has run.
    /// </summary>
    public LevelBase? Level { get; private set; }

    /// <summary>Whether the entry's buttons are enabled and receive touches.</summary>
    public bool ButtonState
    {
        get => buttonState;
        set
        {
            buttonState = value;
            if (childButtons is null)
            {
                childButtons = [.. SceneObject.FindAll<Button>(includeInactive: true)];
                childButtonImages = [.. childButtons.Select(static button => button.SceneObject.Get<Image>())];
            }

            for (var i = 0; i < childButtons.Length; i++)
            {
                childButtons[i].IsEnabled = value;
                // The image must stop taking touches too, because disabling the button alone does
                // not stop its image from catching them.
                if (childButtonImages[i].OrNull() is { } image) image.TakesTouches = value;
            }
        }
    }

    /// <summary>Returns whether the level is unlocked and downloaded.</summary>
    public static bool IsReady(LevelBase level) => !IsLocked(level) && VZ_AssetBundleController.IsLevelDownloaded(level.LevelInAppName);

    /// <summary>
    /// Binds the entry to its level. If removeMarker is true, it also removes the marker over the
    /// model.
    /// </summary>
    public void Init(LevelBase level, bool removeMarker)
    {
        if (isInitFinished) return;
        Level = level;
        SceneObject.Name = level.Name.ToUpperInvariant();
        foreach (var decoration in enableObjectsOnLevel)
        {
            if (decoration == null) continue;
            // Decorations that have no settings for this level are removed from the entry.
            if (decoration.HasParamsFor(level)) decoration.RefreshObjects(level);
            else decoration.Remove();
        }

        SceneObject.IsActive = true;
        FollowVisibility();
        WearColors(level);
        if (!removeMarker || worldPositionHelper == null) return;
        // If the marker has separate content, only that is destroyed, and worldPositionHelper
        // stays for LoadLevelModel to start. Otherwise the helper is hidden and stopped before its
        // whole object goes.
        if (worldPositionHelperContent != null)
        {
            worldPositionHelperContent.Destroy();
            return;
        }

        worldPositionHelper.SceneObject.Get<UiAnimation>()?.HideNow();
        worldPositionHelper.StopAnim();
        worldPositionHelper.SceneObject.Destroy();
    }

    /// <summary>
    /// Loads the model by the name of the level, so a level named Abc is looked up at
    /// LevelThumbs/Abc. Returns early if Init has not run or if previewObject is already set.
    /// </summary>
    public void LoadLevelModel()
    {
        if (previewObject != null || Level == null || previewParent == null) return;
        var path = $"{ModelFolder}/{Level.Name}";
        // A missing model is only logged, and the entry keeps working without it.
        if (Resources.Load<SceneObject>(path) is { } model) AddModel(model);
        else Log.Error($"There is no preview of {Level.Name} at {path}");

        // The marker follows the child PARENT of the first object under previewParent. Without
        // that child, it is not started.
        if (worldPositionHelper == null || previewParent.Children.FirstOrDefault().OrNull()?.Child("PARENT") is not { } point) return;
        worldPositionHelper.SceneObject.IsActive = true;
        worldPositionHelper.Init(point.Transform);
        worldPositionHelper.StartAnim();
    }

    public void initFinish()
    {
        // Must be set before the call below, which would otherwise return at once.
        isInitFinished = true;
        RefreshView();
    }

    /// <summary>Shows the labels and buttons of the entry, and starts its animations.</summary>
    public void ShowUI(bool immediate)
    {
        // Updates the texts before the labels appear.
        RefreshView();
        foreach (var content in uiContents)
            if (content != null) content.Show(immediate);
        if (canvasGroupUI_Elements != null) canvasGroupUI_Elements.IsInteractable = true;
        foreach (var animation in uiAnims)
            if (animation != null) animation.StartAnim(immediate);
        // The model learns whether its level can start right away, which needs it to be both
        // unlocked and downloaded.
        if (previewObject != null && Level != null) previewObject.OnShow(IsReady(Level));
        RefreshButtonView();
    }

    /// <summary>Hides the labels and buttons of the entry, and stops its animations.</summary>
    public void HideUI(bool immediate)
    {
        foreach (var content in uiContents)
            if (content != null) content.Hide(immediate ? 0 : 0.25f);
        // Stops the buttons from reacting at once, even while the labels are still fading out.
        if (canvasGroupUI_Elements != null) canvasGroupUI_Elements.IsInteractable = false;
        foreach (var animation in uiAnims)
            if (animation != null) animation.StopAnim(immediate);
        if (previewObject != null) previewObject.OnHide();
    }

    /// <summary>Shows or hides the model.</summary>
    public void SetState(bool visible)
    {
        // Switches the parent and not the model, so this also works before the model is loaded.
        if (previewParent != null) previewParent.IsActive = visible;
    }

    /// <summary>
    /// Lets the parts for unlocking update themselves first. RefreshView comes last, so that its
    /// choice of which of them are visible wins.
    /// </summary>
    public void RefreshButtonView()
    {
        WatchVedioBtn.Get<UnLockLevelButon>()?.RefreshView();
        UnlockLevelBtn.Get<UnlockLevelBtn>()?.RefreshView();
        ButtonContent.Get<SpecialLevelCloseObj>()?.Layout();
        RefreshView();
    }

    /// <summary>
    /// Has no effect before the model is loaded. RefreshView sets the grey state again each time it
    /// runs.
    /// </summary>
    public void SetGray(bool gray)
    {
        if (previewObject != null) previewObject.SetGray(gray);
    }

    protected override void Awake()
    {
        // Listen here, because entries are copies, and copies do not inherit what `Listen` has added.
        if (SceneObject.Get<Button>() is { } button) Listen(button.Clicked, Clicked);
        // This path checks only the energy and not the lock, because ShowScore hides the button
        // while the level is locked.
        Listen(scoreButton.Clicked, () => StartOrOfferEnergy(GameMode.GameMode_Score));
    }

    protected override void OnEnable()
    {
        // When the entry is enabled again, the stars are set without animation, unlike in
        // RefreshView.
        if (isInitFinished) RefreshStars(animated: false);
    }

    /// <summary>
    /// Asks the controller on each call and stores nothing, so a newly unlocked level shows at the
    /// next refresh.
    /// </summary>
    private static bool IsLocked(LevelBase level) => !LevelUnlockController.Instance.IsUnlocked(level);

    private void AddModel(SceneObject model)
    {
        model.SetParent(previewParent, keepWorldPose: false);
        TurnInPassing(model);
        previewObject = model.Get<LevelPreviewObject>();
        // A model without this component is still shown, but it gets no stars, no grey state and
        // no calls to OnShow or OnHide.
        if (previewObject == null) return;
        // The panel of stars is created only if the model has a holder for it. Without one,
        // starsPanel stays null and RefreshStars does nothing.
        if (previewObject.levelStarsHolder is var holder && holder != null)
            starsPanel = World.Create($"{ModelFolder}/{StarsPanelName}", holder)?.Get<LevelStarsPanel>();
        previewObject.Init();
    }

    private void RefreshStars(bool animated)
    {
        if (starsPanel == null || Level == null) return;
        // Must be set before RefreshView, which draws the stars.
        starsPanel.animateIncreasedStars = animated;
        starsPanel.RefreshView(Level);
    }

    // If the entry has a `RendererVisibleHelper`, its visibility switches the scroll effects of the entry on and off.
    private void FollowVisibility()
    {
        if (SceneObject.Find<RendererVisibleHelper>(includeInactive: true) is not { } helper) return;
        foreach (var effect in SceneObject.FindAll<ScrollRotationItemHelper>(includeInactive: true)) helper.OnVisibleChangedEvent += effect.SetStatus;
        foreach (var effect in SceneObject.FindAll<ScrollScaleItemHelper>(includeInactive: true)) helper.OnVisibleChangedEvent += effect.SetStatus;
    }
}
