using System.Collections.Frozen;
using System.Globalization;
using static Segno.Game.BannerContentType;

namespace Segno.Game;

/// <summary>The banners that a result can show; the value is the place of the banner's object.</summary>
public enum BannerContentType
{
    LuckyBoxContent = 0,
    CrossPromoContent = 1,
    SpecialGiftContent = 3,
    EventContent = 4,
    FragmentByVideoContent = 5,
    PlayFreelyContent = 6,
    SpecialActivityContent = 7,
    EmptyContent = 8,
}

/// <summary>Chooses the banners under <see cref="EndingPanel"/>: a list of entries takes turns, and of each those show that have something to offer.</summary>
public sealed class EndingPanelBannerButtonsController : Component
{
    private const string DefaultBannerRotation = "LB,EG;EG,LB;LB,EG;EG,LB;EG,LB;LB,EG";

    // More copies of one entry are a mistake.
    private const int MostRepeats = 100;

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

    /// <summary>Shows the banners of the entry whose turn it is, one after the other. Those that stay away leave their place empty.</summary>
    public void RefreshButtons(float delay)
    {
        HideButtons();
        if (rotationEntries.Count == 0) return;
        foreach (var (place, kind) in rotationEntries[rotationIndex].banners.Index())
        {
            if (!IsDue(kind) || (int)kind >= buttonContents.Length) continue;
            var banner = buttonContents[(int)kind];
            banner.SiblingIndex = place;
            banner.IsActive = true;
            if (buttonAnimations[(int)kind].OrNone() is not { } animation) continue;
            animation.Delay = startAnimTime + delay + place * animIntervalTime;
            animation.Show();
        }

        rotationIndex = (rotationIndex + 1) % rotationEntries.Count;
    }

    public void HideButtons()
    {
        for (var i = 0; i < buttonContents.Length; i++) HideButtons(i);
    }

    public void HideButtons(int index)
    {
        if (index < 0 || index >= buttonContents.Length) return;
        buttonAnimations[index].OrNone()?.HideNow();
        buttonContents[index].IsActive = false;
    }

    /// <summary>What is no code is an empty place.</summary>
    public static BannerContentType ParseBannerCode(string? code) => bannerCodeTable.GetValueOrDefault(code?.ToUpperInvariant() ?? "", EmptyContent);

    /// <summary>Entries between ";", each as "3-LB,EG": how often, and its banners.</summary>
    internal static IEnumerable<BannerContentStruct> Parse(string rotation)
    {
        foreach (var entry in rotation.Trim().Split(';'))
        {
            var parts = entry.Trim().Split('-');
            var hasCount = int.TryParse(parts[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var count) && parts.Length == 2;
            var repeats = hasCount ? Math.Min(count, MostRepeats) : 1;
            var codes = (parts.Length == 2 ? parts[1] : parts[0]).Split(',');
            for (var i = 0; i < repeats; i++) yield return new([.. codes.Select(static code => ParseBannerCode(code.Trim()))]);
        }
    }

    protected override void Awake()
    {
        SceneSingleton<EndingPanelBannerButtonsController>.Register(this);
        buttonAnimations = [.. buttonContents.Select(static banner => banner.Find<UiAnimation>(includeInactive: true))];
        luckyBoxVideoButton = buttonContents.FirstOrDefault().OrNone()?.Find<WatchVideoBtn>(includeInactive: true);
        Listen(DropsWaterGameController.OnEndingBannerChanage, RefreshButtons);
        PluginManager.WhenReady(LoadRotation);
    }

    protected override void OnDestroy() => PluginManager.PluginManagerIsReadyEvent -= LoadRotation;

    private void LoadRotation()
    {
        var rotation = QVXSDKBindings.getCloudStringValue(CloudStringKey.activitySession, CloudStringKey.endPanelArticle, DefaultBannerRotation);
        rotationEntries.AddRange(Parse(rotation));
    }

    private bool IsDue(BannerContentType kind)
    {
        switch (kind)
        {
            case LuckyBoxContent:
                return NewGameController.Instance.CanShowRewardVideoLuckyBox && luckyBoxVideoButton.OrNone() is { VideoButtonIsAvailable: true };
            case SpecialGiftContent: return SpecialGiftController.Instance.isEventAvailable;
            case PlayFreelyContent: return true;
            case EventContent when SongEventOffer.TakeTurn():
                SongEventOffer.Report(EventsDataNames.Actions.UIShow, EventsDataNames.Scenes.DespactioEndPageActivityShow);
                return true;
            case SpecialActivityContent when DropsWaterGameController.Instance.IsOpenSpecialActivity():
                DropsWaterGameController.Instance.DropWaterEndActivityShowEvents();
                return true;
            default: return false;
        }
    }

    /// <summary>One turn.</summary>
    internal readonly record struct BannerContentStruct(List<BannerContentType> banners);
}
