using System.Globalization;
using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

// The note shop: three offers change daily, the others are permanent.
public sealed partial class MusicNoteActivityManager
{
    private const int DailyOffers = 3;

    private readonly List<MusicShopItem>[] shopItems = [[], [], [], []];

    public bool IsLocationBought(int location) => Store.GetBool(BoughtKey(location), false);

    public void SetLocationBought(int location, bool bought) => Store.SetBool(BoughtKey(location), bought);

    /// <summary>Returns the indices of the three daily offers for <see cref="GetShopItem"/>; -1 if none are stored.</summary>
    public void GetTodayPicks(out int top, out int middle, out int bottom) =>
        (top, middle, bottom) = TextList.Numbers<int>(Store.GetString(TodayHappen, ""), "-") is [{ } first, { } second, { } third]
            ? (first, second, third)
            : (-1, -1, -1);

    /// <summary>Returns an offer, or null. The locations 1 to 3 are for daily offers, location 4 is for permanent offers.</summary>
    public MusicShopItem? GetShopItem(int location, int index) => shopItems.ElementAtOrDefault(location - 1)?.ElementAtOrDefault(index);

    /// <summary>Whether an offer is sold out. A daily offer can be bought once a day. A skin that the player owns permanently is not sold.</summary>
    internal bool IsSold(MusicShopItem item) => item.Location <= DailyOffers && IsLocationBought(item.Location) || IsOwnedSkin(item);

    /// <summary>Gives the goods, then takes the price. Returns false, and does neither, if the offer is sold out or the player cannot pay.</summary>
    internal bool Buy(MusicShopItem item)
    {
        if (IsSold(item)) return false;
        if (item.IsForCoins) return CoinsController.Instance.TryBuy(item.Price, ConsumeSources.Unknown, () => Give(item));
        return GetNotes() >= item.Price && Give(item) && SpendNotes(item.Price);
    }

    private static string BoughtKey(int location) => string.Create(CultureInfo.InvariantCulture, $"Musicial_Buy_Location_{location}");

    private static bool IsOwnedSkin(MusicShopItem item) =>
        item.Type == MusicShopItem.Skin && LineCustomizationController.Instance?.IsPermanentUnlocked((LineCustomizationNames)item.Number) != false;

    internal static void AddRewardOne(int type, int number)
    {
        switch (type)
        {
            case 1: Rewards.Give(ItemName.InfiniteHeart, number); break;
            case 2: Rewards.Give(ItemName.InfiniteCube, number); break;
            case MusicShopItem.FreePlay:
                Rewards.Give(ItemName.InfiniteCube, number);
                Rewards.Give(ItemName.InfiniteHeart, number);
                Rewards.Give(ItemName.Ad, number);
                break;
            case MusicShopItem.Skin: LineCustomizationController.Instance?.Unlock((LineCustomizationNames)number, UnlockLineSource.ChestCollect); break;
            case 5: Rewards.Give(ItemName.Coin, number); break;
            case 6: Rewards.Give(ItemName.Heart, number); break;
            case 7: Rewards.Give(ItemName.Cube, number); break;
            case MusicShopItem.Notes: Rewards.Give(ItemName.Music, number); break;
        }
    }

    private bool Give(MusicShopItem item)
    {
        if (item.Location <= DailyOffers) SetLocationBought(item.Location, true);
        AddRewardOne(item.Type, item.Number);
        return true;
    }

    private void FillShop()
    {
        foreach (var row in LocalModelManager.Instance.MusicialNote_MusicStore.GetSortedBeans())
            if (row is { Location: >= 1, Type: >= 1 and <= MusicShopItem.Notes } && row.Location <= shopItems.Length)
                shopItems[row.Location - 1].Add(new(row.Id, row.Location, row.Type, row.Number, row.Price));
    }

    // Chooses the three daily offers. If `isNewDay` is false, keeps the stored offers that the shop still has.
    private void ChooseOffers(bool isNewDay)
    {
        GetTodayPicks(out var top, out var middle, out var bottom);
        if (isNewDay || GetShopItem(1, top) is null) top = PickTopIndex();
        if (isNewDay || GetShopItem(2, middle) is null) middle = Pick(2);
        if (isNewDay || GetShopItem(3, bottom) is null) bottom = Pick(3);
        Store.SetString(TodayHappen, $"{top}-{middle}-{bottom}");
    }

    private int Pick(int location) => Chance.Range(0, Math.Max(shopItems[location - 1].Count, 1));

    // Chooses today's first offer. Skips skins that the player already owns, unless there is no other offer.
    private int PickTopIndex()
    {
        var offers = shopItems[0];
        int[] fitting = [.. Enumerable.Range(0, offers.Count).Where(index => !IsOwnedSkin(offers[index]))];
        return fitting.Length == 0 ? Pick(1) : fitting[Chance.Range(0, fitting.Length)];
    }
}
