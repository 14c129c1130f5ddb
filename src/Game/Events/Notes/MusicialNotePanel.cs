namespace Segno.Game;

/// <summary>The note shop: three daily offers, and the permanent ones below them.</summary>
public sealed class MusicialNotePanel : UiAnimation
{
    private const int DailyOffers = 3;
    private const float Width = 1000;
    private const float Gap = 24;
    internal const float WideOffer = 600;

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
        var balance = page.Body.AddRow().At(UiKit.Top, 0, -64).SceneObject;
        MusicialNote.AddTo(balance);
        if (VideoAdManager.Instance.RewardVideoReadyAtStart)
            page.List.AddButton("Watch a video", static () => { }, Icon.Video, main: true, width: 640).MakeVideo(WatchVideoRewardType.RECHARGE_NOTES, Icon.Music);
        var today = AddOffers(page.List, DailyOffers, 470);
        for (var i = 0; i < DailyOffers; i++) panel.items.Add(MusicItem.Add(today, "Only today"));
        var always = AddOffers(page.List, 2, 350);
        for (var i = 0; MusicNoteActivityManager.Instance.GetShopItem(4, i) is not null; i++) panel.items.Add(MusicItem.Add(always, null));
        foreach (var item in panel.items) item.SceneObject.Add<LastChoice>();
        panel.scrollRect = page.List.FindAbove<ScrollView>()!;
        panel.balance = balance.Add<Shake>(static swell =>
        {
            swell.strength = new(0.3f, 0.3f, 0);
            swell.duration = 0.4f;
            swell.vibrato = 4;
        });
        panel.rewardWindow = new(panel.SceneObject, "Shop for notes");
        return panel.SceneObject;
    }

    // Adds a grid of offers. In a wide window, the offers are larger, and more of them can stand side by side.
    private static SceneObject AddOffers(SceneObject list, int columns, float height)
    {
        var size = new Vector2((Width - (columns - 1) * Gap) / columns, height);
        return list.AddGrid(columns, size.X, size.Y, Gap).FillWindow().GrowCells(new(WideOffer, size.Y + 70));
    }
}
