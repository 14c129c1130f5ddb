namespace Segno.Game;

/// <summary>The popups that can open in the menu; the names are part of stored keys.</summary>
public enum PopupWindowType
{
    None = 0,
    ActivityPage = 2,
    LuckBox = 3,
    GetLevel = 4,
    ShowOpenScreen = 5,
    ActivityDropsWaterPage = 6,
    ChestCollectAni = 9,
    TryPlayLevel = 10,
    GoldSalesPromotion = 11,
    Other = 12,
}
