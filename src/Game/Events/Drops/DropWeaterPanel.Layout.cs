/*
 * Builds the panel of the drops event and its menu icon, for both upright and wide windows. `Make`
 * creates an image for each window shape but only one progress bar holder, which a callback moves
 * between the two places when the width changes. What depends on the stage is left empty there;
 * `ShowStage` fills the bar, the awards and both images, and does so again only when the stage's
 * id changes. It writes into the fields that `Make` sets, so the panel must be built first.
 */
namespace Segno.Game;

public sealed partial class DropWeaterPanel
{
    private const float BarWidth = 658;
    private const float StepSize = 44;
    private const float AwardWidth = 342;
    private const float AwardHeight = 214;
    private const float ModelHeight = 180;
    private const float PicturePlace = 28;
    private const float NamePlace = 18;
    private const float ViewHeight = 390;
    private const float FountainUnit = 70;

    // The width of the stage's image in an upright window. `WideViewWidth` is its width in a wide window.
    private const float ViewWidth = 920;
    private const float WideViewWidth = 1020;
    private const float SideWidth = 800;
    /// <summary>
    /// Height divided by width of the stage's image. A width of 920 gives a height of about 1272,
    /// far more than the 390 of the upright window, so the mask there shows only a band of it.
    /// </summary>
    private const float Proportion = 1300f / 940;
    private const float ViewFade = 90;
    private const float BarHeight = 116;
    /// <summary>
    /// The plate behind the bar is 44 higher than the bar and starts 30 lower, which leaves 30 free
    /// below the bar and 14 above it. Change these numbers together.
    /// </summary>
    private const float WideBarPlace = 64;

    // The height of the light upper edge of the card in units. The dark lower edge has the same height.
    private const float Rim = 4;

    // The soft edge of the image extends beyond the image by this length in units, so that no line remains visible.
    private const float Soft = 2;
    private const float GiftSize = 84;

    // The size of the model on the button that leads to a song.
    private const float SongSize = 130;
    private const float WideFountainPlace = -18;

    /// <summary>
    /// The `ActivityId` for which the content was last built. It starts at 0, so the first call of
    /// `ShowStage` builds the content for any other id.
    /// </summary>
    private int shownStage;
    /// <summary>
    /// The image of the upright window, then that of the wide one. Both get the same sprite, so a
    /// change of the window's shape needs no loading.
    /// </summary>
    private Image[] viewPictures = [];
    private SceneObject side = null!;
    /// <summary>
    /// Holds the progress bar and is moved between the side part and the column. `ShowStage`
    /// replaces only its children, so the holder keeps its current place.
    /// </summary>
    private SceneObject way = null!;
    private ProgressBar progressBar = null!;
    private Text progressText = null!;
    private SceneObject time = null!;
    private WatchVideoBtn VedioButton = null!;
    private Button coinButton = null!;
    private SceneObject awards = null!;

    [Template("Panel/DropWeaterPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<DropWeaterPanel>("DropWeaterPanel", GameState.DROP_WETER);
        var card = new Card(panel, "Drops");
        var view = card.AddSubject(ViewHeight);
        var strip = view.AddNode("Strip");
        strip.RectTransform.Size = new(ViewWidth, ViewHeight);
        var side = panel.side = AddSide(card);
        var wideView = side.AddNode("View");
        wideView.RectTransform.Stretch();
        panel.viewPictures = [AddView(strip, ViewWidth), AddView(wideView, WideViewWidth)];
        // Added after the image's node, so that it is drawn over the image and can soften its
        // border.
        var edge = side.AddNode("Edge");
        edge.RectTransform.Stretch(-Soft, Rim, -Soft, Rim);
        edge.Add<Mask>();
        CardSky.Soften(edge);
        // A dark plate separates the progress bar from the image behind it.
        side.AddTray("Plate", BarWidth + 70, BarHeight + 44).At(UiKit.Bottom, 0, WideBarPlace - 30).Color = Palette.Current.Ground.WithAlpha(0.75f);
        // A child of `view` and not of `strip`, so the fountain, the amount and the time remain
        // visible when a wide window hides the strip.
        var front = view.AddNode("Front");
        front.RectTransform.Size = new(ViewWidth, ViewHeight);
        front.Aside(0, WideFountainPlace);
        AddFountain(front);
        var barPlace = card.AddSpace(BarHeight);
        card.AddText("Drops lie on every course. Fill the bar in time, and all of this is yours:", Style.Small);
        panel.awards = card.Column.AddRow(16).SceneObject;
        panel.way = barPlace.AddNode("Bar");
        panel.way.RectTransform.Size = new(Card.Inner, BarHeight);
        card.Sheet.FollowWindow(width =>
        {
            // The image at the side is active exactly when the strip and the bar's space in the
            // column are not. Switching off the space too keeps the column from showing a gap
            // where the bar was.
            var isWide = WindowShape.HasTwoColumns(width);
            (side.IsActive, strip.IsActive, barPlace.IsActive) = (isWide, !isWide, !isWide);
            // The old world position would be wrong under the new parent, so it is dropped, and
            // the lines below anchor the bar anew: near the bottom of the side part, or in the
            // middle of its space in the column.
            panel.way.SetParent(isWide ? side : barPlace, keepWorldPose: false);
            if (isWide) panel.way.RectTransform.At(UiKit.Bottom, 0, WideBarPlace);
            else panel.way.RectTransform.At(UiKit.Middle);
        });
        var foot = front.AddRow(56).At(UiKit.Bottom, 0, -16).SceneObject.Aside(0, size: 0.75f);
        panel.progressText = foot.AddAmount(Icon.Drop);
        panel.time = foot.AddRow(16).SceneObject;
        panel.time.AddIcon(Icon.Clock, 44, Style.QuietText);
        panel.time.Add<DropWaterTime>().DataTime = panel.time.AddLabel("", color: Style.QuietText);
        // The click action is empty because the drops are not given for the press, but when
        // `OnVideoWatchSucces` reports a watched video.
        panel.VedioButton = card.AddMain("Watch a video", static () => { }, Icon.Video).MakeVideo(WatchVideoRewardType.DROP_WEATER, Icon.Drop);
        panel.VedioButton.OnVideoWatchSucces += panel.VedioSucessEvent;
        // The numbers are plain text. If `OnCHButtonClick` changes its price or amount, this label
        // must change too.
        panel.coinButton = card.AddQuiet("Two drops for 30 coins", panel.OnCHButtonClick, Icon.Coin);
        // Without a level for the event, the card has no song button. The play or lock icon is
        // chosen once, when the panel is built.
        if (EventLevel.OrNull() is { } level)
        {
            var button = card.AddQuiet(level.Title, panel.OnClickEnterLevel, LevelsButtonsController.CanPlay(level.LevelInAppName) ? Icon.Play : Icon.Lock);
            var model = button.SceneObject.AddNode("Model");
            model.RectTransform.Size = new(SongSize);
            model.RectTransform.AtStart(40);
            model.ShowModel(level, "LuckyBoxPrefabs/Levels");
        }

        card.AddClose(panel.HidePanel);
        return panel.SceneObject;
    }

    // Draws the large image of a wide card directly in front of the sky, and behind the texts and buttons.
    protected override void LateUpdate()
    {
        base.LateUpdate();
        // Index 0 is left to the sky. Setting the index in every `LateUpdate` also corrects it
        // after other children of the sheet were added or moved.
        side.SiblingIndex = 1;
    }

    // Adds the part of a wide card that contains the image and the progress bar.
    private static SceneObject AddSide(Card card)
    {
        var side = card.Sheet.AddNode("Side");
        // Without this, the card's layout would place the node like a row of the column and
        // override the anchors set below.
        side.Add<LayoutElement>(static element => element.IsIgnored = true);
        var place = side.RectTransform;
        place.Place(Translator.rightToLeft ? UiKit.Right : UiKit.Left, default, default);
        (place.AnchorMin, place.AnchorMax) = (place.AnchorMin with { Y = 0 }, place.AnchorMax with { Y = 1 });
        // The vertical anchors span the whole sheet, so a height of 0 here means no difference
        // from the sheet's height. The width is absolute, because the horizontal anchors coincide.
        place.SizeDelta = new(SideWidth, 0);
        return side;
    }

    private static Image AddView(SceneObject window, float width)
    {
        // The window crops the image, which is larger than it, and fades the upper and lower 90
        // units. The wide image has a width of 1020 in a side part of 800, so 220 units of its
        // width are cut off.
        window.Add<Mask>(static mask => mask.UpperFade = mask.LowerFade = ViewFade);
        return window.AddPicture("card", width, width * Proportion);
    }

    // Adds a large drop over a basin, in front of the image.
    private static void AddFountain(SceneObject view)
    {
        var model = view.AddDiorama(FountainUnit, 500);
        model.Parent!.Transform.LocalPosition += new Vector3(0, -70, 0);
        // The turn of 22.5 degrees is half of 360 / 8, so a flat side of the basin faces the front
        // instead of a corner. The water has the same turn and is 0.6 narrower, which leaves an
        // even rim of 0.3.
        model.Add("Cylinder 8", "#FFFFFF", new(0, -0.2f, 0), new(3.8f, 0.5f, 3.8f), new(0, 22.5f, 0));
        model.Add("Cylinder 8", "#3AA7EE", new(0, 0.03f, 0), new(3.2f, 0.06f, 3.2f), new(0, 22.5f, 0));
        model.Add("Torus 32", "#9BE1FF", new(0, 0.06f, 0), new(1.5f, 0.2f, 1.5f));
        model.Add("Torus 32", "#9BE1FF", new(0, 0.05f, 0), new(2.5f, 0.14f, 2.5f));
        model.AddDrop(new(0, 0.8f, 0), 1.5f).Float(0.14f, 2.4f);
        // The small drops get other values for `Float` than the large one, so that the three do
        // not move in step.
        model.AddDrop(new(-2, 0.7f, 0.7f), 0.5f).Float(0.1f, 2, 0.3f);
        model.AddDrop(new(1.3f, 1.3f, 1.6f), 0.4f).Float(0.1f, 1.8f, 0.6f);
    }

    private void ShowStage()
    {
        // Rebuilding is skipped for the same stage, and with it the update of the bar's share
        // below. New drops within a stage must therefore reach the bar in another way than through
        // this method.
        if (shownStage == Drops.ActivityId) return;
        shownStage = Drops.ActivityId;
        // The list is copied first, because destroying a node changes the children that are being
        // enumerated.
        foreach (var old in awards.Children.Concat(way.Children).ToArray()) old.Destroy();
        // Shifts the bar, because the gift at its end is wider than its start.
        progressBar = way.AddProgress(BarWidth).At(UiKit.Middle, (Translator.rightToLeft ? GiftSize : -GiftSize) / 4, 20);
        // With a maximum of 50, a step at 30 percent is placed at 0.3 and labeled 15. The label
        // multiplies before it divides, because 30 / 100 in whole numbers would be 0.
        foreach (var percent in Drops.SpecialGiftsPosPercent)
            progressBar.AddMark(percent / 100f, Icon.Drop, $"{Drops.MaxSpecialGemsCount * percent / 100}", StepSize);
        progressBar.AddMark(1, Icon.Box, $"{Drops.MaxSpecialGemsCount}", GiftSize);
        progressBar.Share = Drops.CurrentSpecialGemsPercentage;
        foreach (var (kind, value) in Drops.Awards) AddAward(kind, value);
        var view = Drops.LoadPicture(Drops.ViewPicture);
        // If the picture cannot be loaded, both images are switched off instead of being shown
        // without a sprite.
        foreach (var picture in viewPictures) (picture.Sprite, picture.IsEnabled) = (view, view is not null);
    }

    private void AddAward(LuckyBoxController.Reward kind, int value)
    {
        var place = awards.AddTray("Award", AwardWidth, AwardHeight).SceneObject;
        // Some models are dark, so the background is bright.
        place.AddPicture("glow", 330, AwardHeight, Color.Lerp(Palette.Current.Horizon, Color.White, 0.3f)).At(UiKit.Middle, 0, PicturePlace);
        // For a song, `value` is its `LevelInAppName`, not an amount. If there is no such level,
        // the award is shown below by the general picture of its kind.
        if (kind == LuckyBoxController.Reward.NEW_LEVEL && LevelsController.INSTANCE.Level((LevelInAppName)value).OrNull() is { } level)
        {
            var stage = place.AddNode("Model");
            stage.RectTransform.Place(UiKit.Middle, new(0, PicturePlace), new(AwardWidth, ModelHeight));
            stage.ShowModel(level, "LuckyBoxPrefabs/Levels");
            place.AddLabel(level.Title, Style.Small, bold: true).Within(AwardWidth - 40).At(UiKit.Bottom, 0, NamePlace);
            return;
        }

        var isSkin = kind == LuckyBoxController.Reward.LINE_SKIN;
        // The event's own picture of the skin comes first. Without it, the slot below loads the
        // skin's thumbnail, or gets an empty path if the skin is unknown.
        if (isSkin && Drops.LoadPicture(DropsWaterGameController.SkinPicture) is { } skin)
        {
            var image = place.AddPicture("glow", 170, 170).At(UiKit.Middle, 0, PicturePlace);
            image.Sprite = skin;
        }
        else
        {
            var picture = RewardSlot.Add(place, isSkin ? 0.7f : 1.3f);
            picture.RectTransform.AnchoredPosition = new(0, PicturePlace);
            RewardSlot.Load(picture, isSkin
                ? LineCustomizationController.Instance?.GetLineParams((LineCustomizationNames)value).OrNull()?.ThumbnailPath ?? ""
                : RewardIcons.ModelFor(Rewards.PictureOf(kind)));
        }

        // The meaning of `value` depends on the kind: it selects the name of a skin, is a number
        // of minutes for `InfiniteCUBES`, and is otherwise shown as it is.
        place.AddLabel(isSkin ? LineCustomizationController.Instance?.GetName((LineCustomizationNames)value, true) ?? ""
            : kind == LuckyBoxController.Reward.InfiniteCUBES ? RewardParams.MinutesOf(value) : $"{value}", Style.Small, bold: true)
            .Within(AwardWidth - 40)
            .At(UiKit.Bottom, 0, NamePlace);
    }

    internal static SceneObject MakeIcon()
    {
        // The click action needs this component before it exists, so the variable is captured
        // first and set in the callback that configures the icon. It must be set before the first
        // press.
        SpecialLoadImage way = null!;
        return EdgeIcon.Make("Drops", Icon.Drop, () => way.OnClick(), icon =>
        {
            way = icon.SceneObject.Add<SpecialLoadImage>(loaded => (loaded.Image, loaded.key) = (icon.Picture, DropsWaterGameController.IconPicture));
            // Handed over as a method, so the icon can follow the opening and closing of the event
            // without being rebuilt.
            icon.IsDue = Drops.IsOpenSpecialActivity;
            icon.HasNews = static () => Drops.CurrentSpecialGemsCount >= Drops.MaxSpecialGemsCount;
        });
    }
}
