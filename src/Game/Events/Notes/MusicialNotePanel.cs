namespace Segno.Game;

/// <summary>The note shop: three daily offers, followed by the permanent ones.</summary>
public sealed class MusicialNotePanel : UiAnimation
{
    private const int DailyOffers = 3;
    private const float Gap = 24;
    private static readonly Vector2 Offer = new(317, 470);

    // In a wide window, all offers are visible at once, in two rows of lower tiles.
    private const int WideColumns = 4;
    private const float WideSize = 1.32f;

    // A wide window has no heading above the list, so the list begins this number of units higher.
    private const float WideRaise = 150;
    private static readonly Vector2 WideOffer = new(400, 396);

    // The number of frames until the offers appear. The loading page closes after `LoadingFrames` frames.
    private const int HiddenFrames = 30;
    private const int LoadingFrames = 60;

    private readonly List<MusicItem> items = [];
    private ScrollView scrollRect = null!;
    private RewardWindow rewardWindow = null!;
    private Shake balance = null!;
    private bool isLoading;

    public void OnButtonClosed() => GameController.Instance.Back();

    public void showRewardWindow(string path, string title, bool isLook) => rewardWindow.Show(path, title, isLook);

    /// <summary>Shakes the balance to show that the player has too few notes.</summary>
    internal void PointAtBalance() => balance.StartShake();

    protected override void OnCreated()
    {
        base.OnCreated();
        isLoading = true;
        LoadingPage.Instance?.Show();
        MusicNoteActivityManager.Instance.RefreshDay();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        PluginManager.WhenReady(FillItems);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        PluginManager.PluginManagerIsReadyEvent -= FillItems;
        HideLoading();
    }

    private void FillItems()
    {
        var notes = MusicNoteActivityManager.Instance;
        notes.GetTodayPicks(out var top, out var middle, out var bottom);
        int[] picks = [top, middle, bottom];
        for (var i = 0; i < items.Count; i++)
        {
            if (i < DailyOffers) items[i].init(i + 1, picks[i]);
            else items[i].init(4, i - DailyOffers);
        }

        scrollRect.SceneObject.IsActive = false;
        MethodInvoker.Instance.CallAfterFrames(_ => ShowScroll(), HiddenFrames);
        MethodInvoker.Instance.CallAfterFrames(_ => HideLoading(), LoadingFrames);
    }

    private void ShowScroll()
    {
        if (this == null) return;
        scrollRect.SceneObject.IsActive = true;
        scrollRect.NormalizedPosition = Vector2.One;
    }

    // Hides the loading page only once: later it may belong to a level that is loading.
    private void HideLoading()
    {
        if (isLoading) LoadingPage.Instance?.Hide();
        isLoading = false;
    }

    [Template("Prefab/Musicial/MusicialNotePanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<MusicialNotePanel>("MusicialNotePanel", GameState.MusicialNotePanel);
        var page = new Page(panel, "Shop for notes");
        var balance = page.Body.AddRow().At(UiKit.Top, 0, -64).SceneObject.Aside(0, 34, WideSize);
        MusicialNote.AddTo(balance);
        if (VideoAdManager.Instance.RewardVideoReadyAtStart)
            page.List.AddButton("Watch a video", static () => { }, Icon.Video, main: true, width: 640).MakeVideo(WatchVideoRewardType.RECHARGE_NOTES, Icon.Music);
        // An empty row, so that the button keeps the same distance from the offers as they have from each other.
        page.List.AddNode("Gap").RectTransform.Size = new(1, 8);
        var offers = page.List.AddGrid(DailyOffers, Offer.X, Offer.Y, Gap).GrowCells(WideOffer);
        offers.Get<GridLayout>()!.CentersLastRow = true;
        for (var i = 0; i < DailyOffers; i++) panel.items.Add(MusicItem.Add(offers, "Only today"));
        for (var i = 0; MusicNoteActivityManager.Instance.GetShopItem(4, i) is not null; i++) panel.items.Add(MusicItem.Add(offers, null));
        foreach (var item in panel.items) item.SceneObject.Add<LastChoice>();
        panel.scrollRect = page.List.FindAbove<ScrollView>()!;
        panel.scrollRect.Magnify(WideSize, -WideRaise);
        var window = panel.scrollRect.SceneObject.RectTransform;
        offers.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            offers.Get<GridLayout>()!.Columns = isWide ? WideColumns : DailyOffers;
            foreach (var item in panel.items) item.FitTitle(isWide ? WideOffer.X : Offer.X);
            window.Size = window.Size with { X = isWide ? WideColumns * (WideOffer.X + Gap) : Canvas.Reference.X };
        });
        panel.balance = balance.Add<Shake>(static swell =>
        {
            swell.strength = new(0.3f, 0.3f, 0);
            swell.duration = 0.4f;
            swell.vibrato = 4;
        });
        panel.rewardWindow = new(panel.SceneObject, "Shop for notes");
        return panel.SceneObject;
    }
}
