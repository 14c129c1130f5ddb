namespace Segno.Game;

/// <summary>The tile of one skin, in the shop or in the bar before a run. Shows the skin, and whether the player has it or wears it.</summary>
public sealed partial class LineSettingsButton : PreviewTile
{
    private LineUnlockTimer[] timers = [];

    /// <summary>Whether the tile belongs to the bar before a run. <see cref="ClickedBuy"/> then opens the shop.</summary>
    [Authored] public bool isMenuPreview;
    [Authored] public Text? txt_name;
    [Authored] public Text? txt_description;
    [Authored] public Text[] txt_prices = [];

    // `ownContent` marks a skin that the player has but does not wear, and `selectContent` the worn skin. `buyContent` is always hidden.
    // `gemsContent` shows the price, and `videoContent` shows that a video lends the skin.
    [Authored] public SceneObject ownContent = null!;
    [Authored] public SceneObject selectContent = null!;
    [Authored] public SceneObject? buyContent;
    [Authored] public SceneObject? gemsContent;
    [Authored] public SceneObject? videoContent;
    [Authored] public SpecialEventContentParams[] specialEventsContents = [];

    public Signal<LineCustomizationNames> UnlockLineViaVideoEvent = new();

    /// <summary>
    /// Raised before <see cref="ClickedBuy"/> opens the shop. The first value is the index of the tile, and the second one is always true.
    /// </summary>
    public Signal<int, bool> SetSliderPosEvent = new();
    public Signal<int> SelectSkinEvent = new();
    public event Func<LineCustomizationNames, bool>? BuyHeadEvent;
    public event Func<LineCustomizationNames, bool>? SelectHeadEvent;

    private bool IsOfActivity => type == ActivityController.Instance.needUnlockLine || type == DropsWaterGameController.RewardLineNeme;

    public void Init(LineCustomizationNames type, int id, bool isMenuPreview, string thumbnailPath)
    {
        this.isMenuPreview = isMenuPreview;
        Init(type, id, thumbnailPath);
    }

    public void Clicked() => CharactersBar.Instance?.Selected(type, false);

    public void ClickedSelect() => SelectHeadEvent?.Invoke(type);

    public void ClickedVideo() => UnlockLineViaVideoEvent.Raise(type);

    public void SelectSkin() => SelectSkinEvent.Raise(id);

    public void ClickedBuy()
    {
        if (isMenuPreview)
        {
            SetSliderPosEvent.Raise(id, true);
            SkinShopController.Instance.Wanted = type;
            GameController.Instance.ChangeState(GameState.HEAD_STORE);
        }
        else if (Entry.OrNull() is { IsSpecial: true } entry)
        {
            GoToEvent(entry);
        }
        else if (BuyHeadEvent is { } buy)
        {
            if (buy(type))
            {
                RefreshView();
                SelectSkin();
            }
            else
            {
                GameController.Instance.ChangeState(GameState.COINS_STORE);
            }
        }
    }

    /// <summary>Changes the skin that this tile describes.</summary>
    internal void Show(LineCustomizationNames skin)
    {
        if (type != skin) FadeAnim();
        type = skin;
        RefreshView();
    }

    public override void RefreshView()
    {
        if (LineCustomizationController.Instance is not { } skins || Entry.OrNull() is not { } entry) return;
        var isUnlocked = skins.IsUnlocked(type);
        var isWorn = isUnlocked && skins.CurrentSettings.OrNull()?.Type == type;
        if (txt_name != null) txt_name.Content = skins.GetName(type, true);
        if (txt_description != null) txt_description.Content = skins.GetDescription(type);
        ShowPrice(skins.GetPriceTitle(type));
        if (newBadge != null) newBadge.IsActive = entry.IsNew;
        foreach (var timer in timers) timer.Refresh(entry);
        if (ShallShow(entry, isUnlocked) is { } shown) SceneObject.IsActive = shown;

        foreach (var decoration in specialEventsContents) decoration.Show(entry, isUnlocked);
        if (buyContent != null) buyContent.IsActive = false;
        ownContent.IsActive = isUnlocked && !isWorn;
        selectContent.IsActive = isWorn;
        if (gemsContent != null) gemsContent.IsActive = !entry.IsPremium && !entry.IsSpecial && entry.Price >= 0;
        if (videoContent != null) videoContent.IsActive = !isUnlocked && !entry.IsSpecial && entry.AvailableViaVideo;
        if (premiumFrame != null) premiumFrame.IsActive = entry.IsPremium;
        PlaySelectAnim(isWorn);
    }

    protected override void Awake()
    {
        timers = [.. SceneObject.FindAll<LineUnlockTimer>(includeInactive: true)];
        foreach (var timer in timers) Listen(timer.endOfTimeEvent, RefreshView);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (type == LineCustomizationNames.Football) EventsSender.EventNewActivityReport(EventsDataNames.Actions.UIShow, "WorldCup shop skin icon");
    }

    // Returns whether to show the tile; null leaves its visibility unchanged.
    private bool? ShallShow(LineCustomizationSettings entry, bool isUnlocked)
    {
        if (isUnlocked) return true;
        if (entry.isTaskSwitching && ActivityController.IsBeginner) return false;
        if (!entry.IsSpecial) return null;
        if (!(entry.isTaskSwitching ? IsOfActivity : SpecialEventsController.Instance.IsEvent(entry.forEvent))) return false;
        ShowPrice(Translator.GetValidatedString("UNLOCK"));
        return entry.isTaskSwitching ? true : null;
    }

    private void ShowPrice(string price)
    {
        foreach (var label in txt_prices) label.Content = price;
    }

    private void GoToEvent(LineCustomizationSettings entry)
    {
        if (type == DropsWaterGameController.RewardLineNeme)
        {
            if (entry.forEvent == SpecialEventType.SPECIAL_ACTIVITY) DropsWaterGameController.Instance.Clicked();
        }
        else if (ActivityController.Instance.getActivityType() == SpecialEventType.NEWDESPACTIO_ACTIVITY)
        {
            GameController.Instance.ChangeState(GameState.NEW_DESPACITO);
            EventsSender.EventNewActivityReport(EventsDataNames.Actions.ButtonClicked, "WorldCup shop skin icon");
        }
    }
}
