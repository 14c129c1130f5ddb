namespace Segno.Game;

/// <summary>The calendar of seasons. It holds none, so whoever asks hears that there is no event.</summary>
public sealed class SpecialEventsController : Singleton<SpecialEventsController>
{
    private const int RehearsedDays = 7;

    private SpecialEventType rehearsed;
    private int rehearsedPrice;
    private DateTime rehearsedDay;

    /// <summary>A season begins.</summary>
    public Signal<SpecialEventType> SpecialEventsInitEvent = new();

    /// <summary>Black leaves the menu its own colour.</summary>
    public Color MenuBackgorundColor => Color.Black;

    /// <summary>Null: no event puts levels forward.</summary>
    public IReadOnlyList<SpecialLevelUnlockParams>? SpecialLevelsToUnlock => null;

    public bool IsEvent() => rehearsed != SpecialEventType.NONE;
    public bool IsEvent(SpecialEventType eventType) => IsEvent() && eventType == rehearsed;
    public SpecialEventPhase EventPhase() => EventPhase(rehearsed);
    public SpecialEventPhase EventPhase(SpecialEventType eventType) => IsEvent(eventType) ? SpecialEventPhase.IN : SpecialEventPhase.UNKNOWN;
    public string EventDate() => EventDate(rehearsed);
    public string EventDate(SpecialEventType eventType) => IsEvent(eventType) ? $"{rehearsedDay:d}" : "";
    public string EventLongDate() => EventLongDate(rehearsed);
    public string EventLongDate(SpecialEventType eventType) => IsEvent(eventType) ? $"{rehearsedDay:d}–{rehearsedDay.AddDays(RehearsedDays):d}" : "";

    /// <summary>In coins, by what the player has already; -1 for no offer.</summary>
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

    /// <summary>Shows a developer what a season changes, until the program ends; nothing in the game comes here.</summary>
    internal void Rehearse(SpecialEventType eventType, int offerPrice = 0)
    {
        (rehearsed, rehearsedPrice, rehearsedDay) = (eventType, offerPrice, Clock.Now);
        foreach (var helper in World.FindAll<SpecialPrefabHelper>(includeInactive: true)) helper.Wear(eventType);
        foreach (var helper in World.FindAll<SpecialSpriteHelper>(includeInactive: true)) helper.Wear(eventType);
        SpecialEventsInitEvent.Raise(eventType);
    }
}

/// <summary>Where a season stands.</summary>
public enum SpecialEventPhase { UNKNOWN = 0, BEFORE = 1, IN = 2, AFTER = 3 }

/// <summary>A level that an event puts forward in the menu.</summary>
public sealed record SpecialLevelUnlockParams
{
    public LevelInAppName level;
    public bool showPopupOnMenu;
    public string customTitleKey = "";
}
