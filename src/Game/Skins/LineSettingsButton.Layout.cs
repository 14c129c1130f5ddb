namespace Segno.Game;

public sealed partial class LineSettingsButton
{
    /// <summary>The width of a tile in the shop, in interface units.</summary>
    internal const float Width = 464;
    internal const float Height = 456;

    /// <summary>The width and height of a tile in the bar before a run, in interface units.</summary>
    internal const float SmallSize = 200;

    private const float SmallPictureScale = 0.68f;
    private const float PictureScale = 1.35f;
    private const float Foot = 124;
    private const float NameHeight = 70;
    private const float PriceHeight = 18;

    /// <summary>Creates a tile of the shop.</summary>
    internal static LineSettingsButton Make(SceneObject grid)
    {
        var face = grid.AddSheet("Tile", Width, Height);
        var root = face.SceneObject;
        return root.Add<LineSettingsButton>(tile =>
        {
            tile.AddPictures(root, Foot, PictureScale);
            tile.txt_name = root.AddLabel("", bold: true).Within(Width - 60).At(UiKit.Bottom, 0, NameHeight);
            tile.AddPrice(root.AddRow(16).At(UiKit.Bottom, 0, PriceHeight).SceneObject);
            tile.AddMarks(root);
            face.MakeButton(() =>
            {
                tile.SelectSkin();
                tile.ClickedSelect();
            });
        });
    }

    /// <summary>Creates a tile of the bar before a run, which shows an image and marks, but neither name nor price.</summary>
    internal static LineSettingsButton MakeSmall(SceneObject row)
    {
        var face = row.AddSheet("Tile", SmallSize, SmallSize);
        return face.SceneObject.Add<LineSettingsButton>(tile =>
        {
            tile.AddPictures(face.SceneObject, 0, SmallPictureScale);
            tile.AddMarks(face.SceneObject);
            face.MakeButton(tile.Clicked);
        });
    }

    /// <summary>Creates the description of the selected skin, which stands above the tiles in the bar before a run.</summary>
    internal static LineSettingsButton MakeInfo(SceneObject bar)
    {
        const float height = 220, width = 920, text = width - height - 40;
        var root = bar.AddNode("Info");
        root.RectTransform.Size = new(width, height);
        root.Add<UiAnimation>(static animation => animation.SetFade(from: new(0, -40), Style.Quick));
        return root.Add<LineSettingsButton>(info =>
        {
            info.previewIcon = AddRunning(root, height, height).AtStart(0);
            info.headParent = root.AddNode("Still").Transform;
            info.txt_name = root.AddLabel("", bold: true).Within(text).AtStart(height + 40, 50);
            info.txt_description = root.AddLabel("", Style.Small, color: Style.QuietText).Within(text).AtStart(height + 40, -10);
            info.AddPrice(root.AddRow(16).AtStart(height + 40, -66).SceneObject);
            info.AddMarks(root);
        });
    }

    /// <summary>Adds a round button that lends a skin after the player has watched a video.</summary>
    internal static Button AddLendButton(SceneObject parent, Action clicked)
    {
        var button = parent.AddPill("Lend", Style.ButtonHeight, Style.ButtonHeight).MakeButton(clicked);
        button.SceneObject.AddIcon(Icon.Video, 60).At(UiKit.Middle, 0, 18);
        button.SceneObject.AddLabel("", 28, bold: true).Within(110).At(UiKit.Bottom, 0, 26);
        button.SceneObject.Add<WatchVideoBtn>(static video => video.RewardType = WatchVideoRewardType.UNLOCK_LINE);
        return button;
    }

    /// <summary>Shows the offer to lend the skin, with the number of minutes. Hides the offer if the skin cannot be lent now.</summary>
    internal static void ShowLendButton(SceneObject button, LineCustomizationSettings skin)
    {
        button.IsActive = skin.OrNull() is { Price: > 0, IsUnlocked: false, IsUnlockedTemporairly: false, AvailableViaVideo: true, IsSpecial: false };
        var minutes = LineCustomizationController.Instance?.LineUnlockMinutesFromVideo ?? 0;
        button.Find<Text>(includeInactive: true)!.Content = Translator.GetCounted("minute1", (int)MathF.Round(minutes));
    }

    // Adds the price, the mark for the offer of a video, and the remaining time of a lent skin.
    private void AddPrice(SceneObject line)
    {
        gemsContent = line.AddRow(12).SceneObject;
        gemsContent.AddIcon(Icon.Coin, 40, Style.Coin);
        txt_prices = [gemsContent.AddLabel("", Style.Small, bold: true)];
        videoContent = line.AddIcon(Icon.Video, 40, Style.QuietText).SceneObject;
        var time = line.AddRow(12).SceneObject;
        time.AddIcon(Icon.Clock, 36, Style.QuietText);
        var text = time.AddLabel("", Style.Small, color: Style.QuietText);
        time.Add<LineUnlockTimer>(timer => timer.timeText = text);
    }

    private void AddMarks(SceneObject root)
    {
        (ownContent, selectContent) = (AddMark(root, isStrong: false), AddMark(root, isStrong: true));
        AddNewBadge(root);
    }
}
