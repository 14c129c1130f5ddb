namespace Segno.Game;

/// <summary>The tile that shows an offer of the note shop.</summary>
public sealed class MusicItem : Component
{
    // The distance in units by which the title is narrower than the offer.
    private const float Inset = 32;

    private const float PictureSize = 1.4f;
    private const float SkinSize = 0.6f;
    private const int TitleSize = 32;

    // The usual centre of the offer's image, as shares of the tile's width and height.
    private static readonly Vector2 PicturePlace = new(0.5f, 0.62f);

    private MusicShopItem? item;
    private SceneObject loader = null!;
    private Text titleText = null!;
    private Text notePrice = null!;
    private Text coinPrice = null!;
    private SceneObject buttonBuy = null!;
    private SceneObject OKBuy = null!;

    private static MusicNoteActivityManager Activity => MusicNoteActivityManager.Instance;

    public void init(int location, int index)
    {
        item = Activity.GetShopItem(location, index);
        SceneObject.IsActive = item is not null;
        if (item is null) return;
        GetIconPath(item.Type, item.Number, out var path, out var title);
        // Previews of skins are larger than those of other offers, so they get a smaller scale.
        loader.Transform.LocalScale = new(item.Type == MusicShopItem.Skin ? SkinSize : PictureSize);
        RewardSlot.Load(loader, RewardIcons.ModelFor(path));
        titleText.Content = title;
        (notePrice.Content, coinPrice.Content) = ($"{item.Price}", $"{item.Price}");
        Listen(MusicNoteActivityManager.NotesChanged, RefreshSold);
        RefreshSold();
    }

    [SceneCallable]
    public void OnButtonClick()
    {
        if (item is null || Activity.IsSold(item)) return;
        var page = SceneObject.FindAbove<MusicialNotePanel>()!;
        if (!Activity.Buy(item))
        {
            if (!item.IsForCoins) page.PointAtBalance();
            return;
        }

        RefreshSold();
        GetIconPath(item.Type, item.Number, out var path, out var title);
        page.showRewardWindow(path, title, item.Type == MusicShopItem.Skin);
    }

    public static void GetIconPath(int type, int number, out string iconPath, out string title)
    {
        (iconPath, var name) = type switch
        {
            1 => ("LuckyBoxPrefabs/InfiniteHeart", "Infinite Hearts"),
            2 => ("LuckyBoxPrefabs/InfiniteCubes", "INFINITE CUBES"),
            MusicShopItem.FreePlay => ("Prefab/Musicial/HappyPlay", "Free Play text"),
            5 => ("LuckyBoxPrefabs/Coins", "Gems"),
            6 => ("LuckyBoxPrefabs/HeartCubes", "Heart"),
            7 => ("LuckyBoxPrefabs/Cubes", "Cubes"),
            MusicShopItem.Notes => ("Prefab/Musicial/MusicNote", "Notes"),
            _ => ("", ""),
        };
        title = name.Length == 0
            ? ""
            : type == MusicShopItem.FreePlay ? Translator.GetCounted(name, number)
            // Unlimited hearts and free runs are sold by the minute.
            : $"{Translator.GetString(name)} X{(type is 1 or 2 ? Translator.GetCounted("minute1", number) : number)}";
        if (type != MusicShopItem.Skin || LineCustomizationController.Instance?.GetLineParams((LineCustomizationNames)number).OrNull() is not { } skin) return;
        (iconPath, title) = (skin.ThumbnailPath, Translator.GetString(skin.Type.ToString()));
    }

    /// <summary>Gives the player the item that an offer of this type sells.</summary>
    public static void AddRewardOne(int type, int number) => MusicNoteActivityManager.AddRewardOne(type, number);

    /// <summary>Adds a tile to the grid with an image, a title and a price. `detail` is a short text at its top; null for none.</summary>
    internal static MusicItem Add(SceneObject grid, string? detail)
    {
        var size = grid.Get<GridLayout>()!.CellSize;
        var face = grid.AddSheet("Offer", size.X, size.Y);
        return face.SceneObject.Add<MusicItem>(made =>
        {
            var picture = face.SceneObject.AddNode("Picture").RectTransform.Sized(0, 0).At(PicturePlace).SceneObject;
            made.loader = RewardSlot.Add(picture, PictureSize);
            if (detail is not null)
                face.SceneObject.AddPill("Ribbon", size.X - 40, 56, Style.Accent).At(UiKit.Top, 0, 14)
                    .SceneObject.AddLabel(detail, Style.Small, bold: true, Style.Ink).Within(size.X - 80);
            made.titleText = face.SceneObject.AddParagraph("", size.X - Inset, TitleSize, bold: true).At(UiKit.Bottom, 0, 120);
            var end = face.SceneObject.AddRow().At(UiKit.Bottom, 0, 20).SceneObject;
            made.buttonBuy = end.AddNode("Price");
            made.buttonBuy.Add<RowLayout>(static layout => layout.FitsContent = true);
            made.notePrice = made.buttonBuy.AddAmount(Icon.Music);
            made.coinPrice = made.buttonBuy.AddAmount(Icon.Coin);
            made.OKBuy = end.AddIcon(Icon.Check, 64, Style.Accent).SceneObject;
            face.MakeButton(made.OnButtonClick);
        });
    }

    /// <summary>Gives the title the width of an offer that is `width` units wide.</summary>
    internal void FitTitle(float width)
    {
        var place = titleText.Within(width - Inset).SceneObject.RectTransform;
        place.Size = place.Size with { X = width - Inset };
    }

    private void RefreshSold()
    {
        OKBuy.IsActive = Activity.IsSold(item!);
        buttonBuy.IsActive = !OKBuy.IsActive;
        PillOf(notePrice).IsActive = !item!.IsForCoins;
        PillOf(coinPrice).IsActive = item.IsForCoins;
        notePrice.Color = Activity.GetNotes() < item.Price ? Style.QuietText : Style.Text;

        SceneObject PillOf(Text amount)
        {
            var pill = amount.SceneObject;
            while (pill.Parent != buttonBuy) pill = pill.Parent!;
            return pill;
        }
    }
}
