using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>An offer of the shop for notes.</summary>
public sealed class MusicItem : Component
{
    private const int Skin = 4;
    private const int Notes = 8;

    private int location;
    private MusicShopItem? item;
    private SceneObject loader = null!;
    private Text titleText = null!;
    private Text notePrice = null!;
    private Text coinPrice = null!;
    private SceneObject buttonBuy = null!;
    private SceneObject OKBuy = null!;

    private static MusicNoteActivityManager Activity => MusicNoteActivityManager.Instance;

    // What the player has for good is not sold again.
    private bool IsSold => item is null || location < 4 && Activity.IsLocationBought(location)
        || item.Type == Skin && LineCustomizationController.Instance?.IsPermanentUnlocked((LineCustomizationNames)item.Number) == true;

    public void init(int location, int index)
    {
        (this.location, item) = (location, Activity.GetShopItem(location, index));
        SceneObject.IsActive = item is not null;
        if (item is null) return;
        GetIconPath(item.Type, item.Number, out var path, out var title);
        // Looks are larger than pictures.
        loader.Transform.LocalScale = new(item.Type == Skin ? 0.36f : 0.8f);
        RewardSlot.Load(loader, path);
        titleText.Content = title;
        (notePrice.Content, coinPrice.Content) = ($"{item.Price}", $"{item.Price}");
        Listen(MusicNoteActivityManager.NotesChanged, RefreshSold);
        RefreshSold();
    }

    [SceneCallable]
    public void OnButtonClick()
    {
        if (item is null || IsSold) return;
        if (item.Type == Notes && !CoinsController.Instance.TryBuy(item.Price, ConsumeSources.Unknown)) return;
        if (item.Type != Notes && !Activity.SpendNotes(item.Price))
        {
            SceneObject.FindAbove<MusicialNotePanel>()?.PointAtBalance();
            return;
        }

        if (location < 4) Activity.SetLocationBought(location, true);
        AddRewardOne(item.Type, item.Number);
        RefreshSold();
        GetIconPath(item.Type, item.Number, out var path, out var title);
        SceneObject.FindAbove<MusicialNotePanel>()?.showRewardWindow(path, title, item.Type == Skin);
    }

    public static void GetIconPath(int type, int number, out string iconPath, out string title)
    {
        (iconPath, var name) = type switch
        {
            1 => ("LuckyBoxPrefabs/InfiniteHeart", "Infinite Hearts"),
            2 => ("LuckyBoxPrefabs/InfiniteCubes", "INFINITE CUBES"),
            3 => ("Prefab/Musicial/HappyPlay", "Free Play text"),
            5 => ("LuckyBoxPrefabs/Coins", "Gems"),
            6 => ("LuckyBoxPrefabs/HeartCubes", "Heart"),
            7 => ("LuckyBoxPrefabs/Cubes", "Cubes"),
            Notes => ("Prefab/Musicial/MusicNote", "Notes"),
            _ => ("", ""),
        };
        title = name.Length == 0 ? "" : type <= 3 ? $"{Translator.GetString(name)} {RewardParams.MinutesOf(number)}" : $"{Translator.GetString(name)} X{number}";
        if (type != Skin || LineCustomizationController.Instance?.GetLineParams((LineCustomizationNames)number).OrNone() is not { } skin) return;
        (iconPath, title) = (skin.ThumbnailPath, Translator.GetString(skin.Type.ToString()));
    }

    public void AddRewardOne(int type, int number)
    {
        switch (type)
        {
            case 1: Rewards.Give(ItemName.InfiniteHeart, number); break;
            case 2: Rewards.Give(ItemName.InfiniteCube, number); break;
            case 3:
                Rewards.Give(ItemName.InfiniteCube, number);
                Rewards.Give(ItemName.InfiniteHeart, number);
                Rewards.Give(ItemName.Ad, number);
                break;
            case Skin: LineCustomizationController.Instance?.Unlock((LineCustomizationNames)number, UnlockLineSource.ChestCollect); break;
            case 5: Rewards.Give(ItemName.Coin, number); break;
            case 6: Rewards.Give(ItemName.Heart, number); break;
            case 7: Rewards.Give(ItemName.Cube, number); break;
            case Notes: Activity.AddNotes(number); break;
        }
    }

    internal static MusicItem Add(SceneObject list, string? detail)
    {
        var row = list.AddPill("Offer", 880, Style.ButtonHeight);
        return row.SceneObject.Add<MusicItem>(made =>
        {
            var picture = row.SceneObject.AddNode("Picture").RectTransform.Sized(96, 96).AtStart(40).SceneObject;
            made.loader = RewardSlot.Add(picture, 0.8f);
            made.titleText = row.SceneObject.AddLabel("", bold: true).Within(430).AtStart(170, detail is null ? 0 : 26);
            if (detail is not null) row.SceneObject.AddLabel(detail, Style.Small, color: Style.QuietText).Within(430).AtStart(170, -32);
            var end = row.SceneObject.AddRow().AtEnd(30).SceneObject;
            made.buttonBuy = end.AddNode("Price");
            made.buttonBuy.Add<RowLayout>(static layout => layout.FitsContent = true);
            made.notePrice = made.buttonBuy.AddAmount(Icon.Music);
            made.coinPrice = made.buttonBuy.AddAmount(Icon.Coin);
            made.OKBuy = end.AddIcon(Icon.Check, 64, Style.Accent).SceneObject;
            row.MakeButton(made.OnButtonClick);
        });
    }

    private void RefreshSold()
    {
        (buttonBuy.IsActive, OKBuy.IsActive) = (!IsSold, IsSold);
        var isForCoins = item!.Type == Notes;
        PillOf(notePrice).IsActive = !isForCoins;
        PillOf(coinPrice).IsActive = isForCoins;
        notePrice.Color = Activity.GetNotes() < item.Price ? Style.QuietText : Style.Text;

        SceneObject PillOf(Text amount)
        {
            var pill = amount.SceneObject;
            while (pill.Parent != buttonBuy) pill = pill.Parent!;
            return pill;
        }
    }
}
