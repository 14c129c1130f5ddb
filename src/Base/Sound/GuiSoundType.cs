namespace Segno.Game;

/// <summary>The sounds of the interface. Each name is also the name of the clip.</summary>
public enum GuiSoundType
{
    CoinsCollected = 0,
    CoinsCollecting = 1,
    CrownCollected1 = 2,
    CrownCollected2 = 3,
    CrownCollected3 = 4,
    DiamondClick = 5,
    GiftDrop = 6,
    GiftOpening = 7,
    GiftPopUp = 8,
    GiftStartOpen = 9,
    LuckyBoxLoterry = 10,
    LuckyBoxShowPrice = 11,
    LuckyBoxOpenChest = 12,
    Pumpkin1 = 13,
    Pumpkin2 = 14,
    ChestScale = 15,
    ChestScaleCartoon = 16,
    BubbleDrop = 17,
    BubbleFill = 18,
    SoccerKick = 19,
    LENGTH = 20,
}
