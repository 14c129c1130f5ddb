namespace Segno.Game;

/// <summary>Opens what is closed to players, so that a developer can look at it. It lasts until the program ends.</summary>
internal static class Rehearsal
{
    private const int OfferPrice = 900;
    private const int Gems = 15;

    /// <summary>By the name of a season or an old event, "Sale" or "Revives".</summary>
    public static bool Open(string name)
    {
        if (name == "Sale") GoldSalesPromotionController.Instance.Rehearse(Clock.Now.AddDays(1));
        else if (name == "Revives") InfiniteResurreController.Instance.Rehearse();
        else if (TextList.Member<SpecialEventType>(name) is { } special) OpenSpecial(special);
        else return false;
        // Some events open a frame later.
        MethodInvoker.Instance.CallAfterFrames(static _ => EdgeColumn.Refresh(), 2);
        return true;
    }

    private static void OpenSpecial(SpecialEventType special)
    {
        if (special == SpecialEventType.FOOTBALL_ACTIVITY) ActivityController.Instance.getFootballActivity().Initialize();
        else if (special == SpecialEventType.NEWFADED_ACTIVITY) OpenFaded();
        else OpenSeason(special);
    }

    private static void OpenFaded()
    {
        ActivityController.Instance.RehearseFaded();
        var menu = MainPanel.Instance.OrNone()?.SceneObject;
        if (menu != null && menu.Find<ActivityTest>(includeInactive: true) == null)
            menu.AddNode("ActivityTest").Add<ActivityTest>(static test => test.isDebug = true).SceneObject.RectTransform.Stretch();
    }

    private static void OpenSeason(SpecialEventType season)
    {
        SpecialEventsController.Instance.Rehearse(season, OfferPrice);
        SpecialGemsController.Instance.Rehearsal = (Gems, Gems);
        var gifts = SpecialGiftController.Instance;
        gifts.isFirstTimeShowed = true;
        gifts.giftPercentages = [.. Enumerable.Range(1, gifts.maxGiftCount).Select(gift => (float)gift / gifts.maxGiftCount)];
    }
}
