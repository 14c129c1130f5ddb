namespace Segno.Game;

/// <summary>The gifts of a season: how many of them the player has opened with gems, and the progress towards the next one.</summary>
public sealed class SpecialGiftController : Singleton<SpecialGiftController>
{
    private const string OpenedKey = "OpenedSpecialGiftsCount";
    private const string ProgressKey = "ProgressToNextSpecialGift";
    private const string LastRewardKey = "LastSpecialGiftRewardType";

    /// <summary>The price in gems of every gift after the end of the price list.</summary>
    private const int _specialGiftPrice = 3;

    private float _lastPercentToNextGift = -1;
    private int _openedGiftsCount = -1;

    /// <summary>Possible contents of a gift.</summary>
    public enum GiftType { NONE = 0, LEVEL = 1, GEM_SKIN = 2, PREMIUM_SKIN = 3, GEMS = 4, CUBES = 5, HEARTS = 6 }

    /// <summary>Never raised, because no gifts are loaded.</summary>
    public Signal SpecialGiftInitEvent = new();

    /// <summary>The skin planned as the reward for opening all gifts.</summary>
    public LineCustomizationNames lineToUnlockAtEnd => LineCustomizationNames.Robot;

    public int maxGiftCount => 6;

    /// <summary>The prices of the gifts in gems.</summary>
    public IReadOnlyList<int> SpecialGiftPrices { get; } = [20, 20, 60, 40, 60, 40, 60];

    /// <summary>The positions of the gifts along the progress bar, from 0 to 1.</summary>
    public float[] giftPercentages { get; set; } = [];
    public bool isFirstTimeShowed { get; set; }

    public int openedGiftsCount
    {
        get => _openedGiftsCount == -1 ? _openedGiftsCount = Store.GetInt(OpenedKey, 0) : _openedGiftsCount;
        set => Store.SetInt(OpenedKey, _openedGiftsCount = value);
    }

    public int specialGiftPrice => openedGiftsCount < SpecialGiftPrices.Count ? SpecialGiftPrices[openedGiftsCount] : _specialGiftPrice;
    public int maxMeasureValue => maxGiftCount * specialGiftPrice;

    /// <summary>The distance on the progress bar from the last opened gift to the next one. The whole bar has the length 1.</summary>
    public float percentageToNextGift => openedGiftsCount < giftPercentages.Length ? giftPercentages[openedGiftsCount] - lastOpenedGiftPercentage : 0;
    public float lastOpenedGiftPercentage => openedGiftsCount == 0 ? 0 : giftPercentages.ElementAtOrDefault(openedGiftsCount - 1);

    /// <summary>The progress that the progress bar showed last, from 0 to 1. A full bar starts again at 0.</summary>
    public float lastPercentToNextGift
    {
        get => _lastPercentToNextGift < 0 ? _lastPercentToNextGift = Store.GetFloat(ProgressKey, 0) : _lastPercentToNextGift;
        set => Store.SetFloat(ProgressKey, _lastPercentToNextGift = value >= 1 ? 0 : value);
    }

    public float currentPercentToNextGift => Math.Clamp((float)Gems / specialGiftPrice, 0, 1);
    public int spendGemsForActualGifts => SpecialGiftPrices.Take(_openedGiftsCount).Sum();

    /// <summary>How many of the next gifts in the price list the player can afford now.</summary>
    public int GiftsToOpen
    {
        get
        {
            var (left, next) = (Gems, openedGiftsCount);
            while (next < SpecialGiftPrices.Count && left >= SpecialGiftPrices[next]) left -= SpecialGiftPrices[next++];
            return next - openedGiftsCount;
        }
    }

    public bool isReachedMaxGifts => openedGiftsCount >= maxGiftCount;
    public bool canOpenGift => Gems >= specialGiftPrice;
    public bool isEventAvailable => !isReachedMaxGifts && SpecialEventsController.Instance.IsEvent();

    public GiftType lastReward { get => (GiftType)Store.GetInt(LastRewardKey, 0); set => Store.SetInt(LastRewardKey, (int)value); }

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    private static int Gems => SpecialGemsController.Instance.SpecialGems();

    public void Inits() { }
    public void Init() { }
    public void ReadData() { }
    public void OpenGift() { }
    public void OnDestroyCall() { }
}
