namespace Segno.Game;

/// <summary>Opens events that are closed to players, so that a developer can test them.</summary>
internal static class Rehearsal
{
    private const int OfferPrice = 900;
    private const int Gems = 15;

    /// <summary>
    /// Opens an event by name: "Sale", "Revives", or a member of <see cref="SpecialEventType"/>. Returns false for an unknown name.
    /// </summary>
    public static bool Open(string name)
    {
        if (name == "Sale") GoldSalesPromotionController.Instance.Rehearse(Clock.Now.AddDays(1));
        else if (name == "Revives") InfiniteResurreController.Instance.Rehearse();
        else if (TextList.Member<SpecialEventType>(name) is { } special) OpenSpecial(special);
        else return false;
        // Some events open one frame later, so the icons must be refreshed after that.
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
        var menu = MainPanel.Instance.OrNull()?.SceneObject;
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
