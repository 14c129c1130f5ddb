/*
 * Shows a changing row of banners on the result screen. Awake collects the animations of the
 * banner objects and has LoadRotation read a cloud setting once the plugins are ready; Parse turns
 * that text into a list of entries. Each call of RefreshButtons hides the old banners, asks IsDue
 * about each banner of the current entry, shows the available ones and moves to the next entry,
 * starting over after the last. Until the setting is loaded, a refresh only hides.
 */
using System.Collections.Frozen;
using System.Globalization;
using static Segno.Game.BannerContentType;

namespace Segno.Game;

/// <summary>The banners of a result screen. The value is the index of the banner's object.</summary>
public enum BannerContentType
{
    /// <summary>
    /// The numbers must match the order of buttonContents in the scene. No banner has the value 2,
    /// so a refresh never selects the object at that index.
    /// </summary>
    LuckyBoxContent = 0,
    CrossPromoContent = 1,
    SpecialGiftContent = 3,
    EventContent = 4,
    FragmentByVideoContent = 5,
    PlayFreelyContent = 6,
    SpecialActivityContent = 7,
    EmptyContent = 8,
}

/// <summary>
/// Selects the banners of <see cref="EndingPanel"/> from a list of entries. Each refresh uses the next entry, and shows those of its banners that are
/// available.
/// </summary>
public sealed class EndingPanelBannerButtonsController : Component
{
    /// <summary>
    /// Six entries that alternate the order of the lucky box and the event.
    /// </summary>
    private const string DefaultBannerRotation = "LB,EG;EG,LB;LB,EG;EG,LB;EG,LB;LB,EG";

    // The largest number of repeats of an entry. A higher number in the setting must be a mistake.
    private const int MaxRepeats = 100;

    private static readonly FrozenDictionary<string, BannerContentType> bannerCodeTable = new Dictionary<string, BannerContentType>
    {
        ["LB"] = LuckyBoxContent,
        ["LUCKYBOX"] = LuckyBoxContent,
        ["CP"] = CrossPromoContent,
        ["CROSSPROMO"] = CrossPromoContent,
        ["SG"] = SpecialGiftContent,
        ["SPECIALGIFT"] = SpecialGiftContent,
        ["EG"] = EventContent,
        ["FR"] = FragmentByVideoContent,
        ["PF"] = PlayFreelyContent,
        ["SW"] = SpecialActivityContent,
    }.ToFrozenDictionary();

    private readonly List<BannerContentStruct> rotationEntries = [];
    private UiAnimation?[] buttonAnimations = [];
    private WatchVideoBtn? luckyBoxVideoButton;
    private int rotationIndex;

    [Authored] public float startAnimTime = 0.2f;
    [Authored] public float animIntervalTime = 0.15f;
    [Authored] public SceneObject[] buttonContents = [];

    public static EndingPanelBannerButtonsController? Instance => SceneSingleton<EndingPanelBannerButtonsController>.Instance;

    /// <summary>Shows the next banners one after another, except those that are not available.</summary>
    public void RefreshButtons(float delay)
    {
        HideButtons();
        if (rotationEntries.Count == 0) return;
        // The place counts skipped banners too. It sets the order in the row and the delay: with
        // the default times and a delay of 0, place 0 starts after 0.2 seconds and place 1 after
        // 0.35, even if place 0 is not shown.
        foreach (var (place, kind) in rotationEntries[rotationIndex].banners.Index())
        {
            if (!IsDue(kind) || (int)kind >= buttonContents.Length) continue;
            var banner = buttonContents[(int)kind];
            banner.SiblingIndex = place;
            banner.IsActive = true;
            // A banner without an animation is already visible at this point and needs no more.
            if (buttonAnimations[(int)kind].OrNull() is not { } animation) continue;
            animation.Delay = startAnimTime + delay + place * animIntervalTime;
            animation.Show();
        }

        // Moves on even if no banner of the entry was available. With six entries, index 5 is
        // followed by 0.
        rotationIndex = (rotationIndex + 1) % rotationEntries.Count;
    }

    public void HideButtons()
    {
        for (var i = 0; i < buttonContents.Length; i++) HideButtons(i);
    }

    public void HideButtons(int index)
    {
        // An index outside the array is ignored. The animations share the index of their banner,
        // which holds only after Awake has filled them.
        if (index < 0 || index >= buttonContents.Length) return;
        buttonAnimations[index].OrNull()?.HideNow();
        buttonContents[index].IsActive = false;
    }

    /// <summary>Reads a banner code. An unknown code becomes an empty position.</summary>
    public static BannerContentType ParseBannerCode(string? code) => bannerCodeTable.GetValueOrDefault(code?.ToUpperInvariant() ?? "", EmptyContent);

    /// <summary>Reads entries separated by ";". In "3-LB,EG" the entry is used three times and has two banners.</summary>
    internal static IEnumerable<BannerContentStruct> Parse(string rotation)
    {
        foreach (var entry in rotation.Trim().Split(';'))
        {
            var parts = entry.Trim().Split('-');
            // A count is valid only with exactly one "-". "LB,EG" has none and is used once;
            // "0-LB" gives no entry at all; "500-LB" is limited to 100.
            var hasCount = int.TryParse(parts[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var count) && parts.Length == 2;
            var repeats = hasCount ? Math.Min(count, MaxRepeats) : 1;
            var codes = (parts.Length == 2 ? parts[1] : parts[0]).Split(',');
            // An empty piece, as after a final ";", still becomes an entry with one empty
            // position, so its turn shows no banner.
            for (var i = 0; i < repeats; i++) yield return new([.. codes.Select(static code => ParseBannerCode(code.Trim()))]);
        }
    }

    protected override void Awake()
    {
        SceneSingleton<EndingPanelBannerButtonsController>.Register(this);
        // The banners may be switched off at this point, so inactive objects are searched too.
        buttonAnimations = [.. buttonContents.Select(static banner => banner.Find<UiAnimation>(includeInactive: true))];
        // The first object is the lucky box, whose value is 0.
        luckyBoxVideoButton = buttonContents.FirstOrDefault().OrNull()?.Find<WatchVideoBtn>(includeInactive: true);
        Listen(DropsWaterGameController.OnEndingBannerChanage, RefreshButtons);
        PluginManager.WhenReady(LoadRotation);
    }

    /// <summary>
    /// The plugins may become ready only after this object is gone, so the callback has to be
    /// removed.
    /// </summary>
    protected override void OnDestroy() => PluginManager.PluginManagerIsReadyEvent -= LoadRotation;

    private void LoadRotation()
    {
        var rotation = QVXSDKBindings.getCloudStringValue(CloudStringKey.activitySession, CloudStringKey.endPanelArticle, DefaultBannerRotation);
        // Appends to the list without clearing it, so it must run once for each component.
        rotationEntries.AddRange(Parse(rotation));
    }

    private bool IsDue(BannerContentType kind)
    {
        // Call this only for a banner that is about to be shown, since the event and special
        // activity cases also report that it appeared.
        switch (kind)
        {
            case LuckyBoxContent:
                return NewGameController.Instance.CanShowRewardVideoLuckyBox && luckyBoxVideoButton.OrNull() is { VideoButtonIsAvailable: true };
            case SpecialGiftContent: return SpecialGiftController.Instance.isEventAvailable;
            case PlayFreelyContent: return true;
            case EventContent when SongEventOffer.TakeTurn():
                SongEventOffer.Report(EventsDataNames.Actions.UIShow, EventsDataNames.Scenes.DespactioEndPageActivityShow);
                return true;
            case SpecialActivityContent when DropsWaterGameController.Instance.IsOpenSpecialActivity():
                DropsWaterGameController.Instance.DropWaterEndActivityShowEvents();
                return true;
            // Covers cross promotion, the song piece and empty positions, as well as events whose
            // condition failed. They keep their place in the entry but show nothing.
            default: return false;
        }
    }

    /// <summary>The banners that are shown together.</summary>
    internal readonly record struct BannerContentStruct(List<BannerContentType> banners);
}
