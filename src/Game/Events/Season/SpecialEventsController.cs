namespace Segno.Game;

/// <summary>
/// The calendar of seasonal events. It contains no events, so a season runs only after a developer has started it with <see cref="Rehearse"/>.
/// </summary>
public sealed class SpecialEventsController : Singleton<SpecialEventsController>
{
    private const int RehearsedDays = 7;

    private SpecialEventType rehearsed;
    private int rehearsedPrice;
    private DateTime rehearsedDay;

    /// <summary>Raised when a season starts.</summary>
    public Signal<SpecialEventType> SpecialEventsInitEvent = new();

    /// <summary>The background colour of the menu during a season; black keeps the menu's own colour.</summary>
    public Color MenuBackgorundColor => Color.Black;

    /// <summary>The levels that the current event promotes; null for none.</summary>
    public IReadOnlyList<SpecialLevelUnlockParams>? SpecialLevelsToUnlock => null;

    public bool IsEvent() => rehearsed != SpecialEventType.NONE;
    public bool IsEvent(SpecialEventType eventType) => IsEvent() && eventType == rehearsed;
    public SpecialEventPhase EventPhase() => EventPhase(rehearsed);
    public SpecialEventPhase EventPhase(SpecialEventType eventType) => IsEvent(eventType) ? SpecialEventPhase.IN : SpecialEventPhase.UNKNOWN;
    public string EventDate() => EventDate(rehearsed);
    public string EventDate(SpecialEventType eventType) => IsEvent(eventType) ? $"{rehearsedDay:d}" : "";
    public string EventLongDate() => EventLongDate(rehearsed);
    public string EventLongDate(SpecialEventType eventType) => IsEvent(eventType) ? $"{rehearsedDay:d}–{rehearsedDay.AddDays(RehearsedDays):d}" : "";

    /// <summary>Returns the price of the Halloween offer in coins. Ignores `variant`.</summary>
    public int GetHalloweenSpecialOfferPrice(int variant) => rehearsedPrice;

    public void Init() { }

    public void RegisterHelper(SpecialSpriteHelper helper)
    {
        if (IsEvent()) helper.Wear(rehearsed);
    }

    public void RegisterHelper(SpecialPrefabHelper helper)
    {
        if (IsEvent()) helper.Wear(rehearsed);
    }

    /// <summary>Starts a season, so that a developer can test it.</summary>
    internal void Rehearse(SpecialEventType eventType, int offerPrice = 0)
    {
        (rehearsed, rehearsedPrice, rehearsedDay) = (eventType, offerPrice, Clock.Now);
        foreach (var helper in World.FindAll<SpecialPrefabHelper>(includeInactive: true)) helper.Wear(eventType);
        foreach (var helper in World.FindAll<SpecialSpriteHelper>(includeInactive: true)) helper.Wear(eventType);
        SpecialEventsInitEvent.Raise(eventType);
    }
}

public enum SpecialEventPhase { UNKNOWN = 0, BEFORE = 1, IN = 2, AFTER = 3 }

/// <summary>A level that an event promotes in the menu.</summary>
public sealed record SpecialLevelUnlockParams
{
    public LevelInAppName level;
    public bool showPopupOnMenu;
    public string customTitleKey = "";
}
