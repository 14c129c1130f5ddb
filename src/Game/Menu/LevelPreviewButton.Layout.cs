namespace Segno.Game;

// Creates the parts of an entry, and sets their sizes and colours.
public sealed partial class LevelPreviewButton
{
    private const float PlaySize = 190;
    private const float RingSize = 244;

    // The size of the bright rim of the lock.
    private const float RimSize = 206;
    private const float BesidePlay = PlaySize / 2 + 160;
    private const float ScoreButtonPlace = RingSize / 2 + 32 + HelpButton.Size / 2;

    // The size of the button beside the lock that lends the level, and its distance from the price above it.
    private const float OfferWidth = 270;
    private const float OfferHeight = 112;
    private const float OfferGap = 16;

    // The space that a focused model takes on each side of its centre, in interface units.
    private const float ModelReach = 448;
    private const float WayHeight = 604;
    private const float MinWay = 40;

    // Added to the length of the lines to the neighbours, so that the lines reach the models. In interface units.
    private const float WayToModels = 134;

    // The length by which the lines continue behind the focused model, because some models are narrow.
    private const float HiddenWay = 90;

    /// <summary>The rotation of a model at <see cref="TurnStart"/> in degrees. At <see cref="TurnEnd"/>, the rotation is the opposite.</summary>
    private const float PassingTurn = 90;

    /// <summary>Images in the colour of the entry's own level, even while another level is focused.</summary>
    [Authored] private List<Image> accents = [];

    /// <summary>The backgrounds of the lock, and of the buttons and labels beside it. They have the surface colour of the entry's level.</summary>
    [Authored] private List<Image> surfaces = [];

    /// <summary>Two positions beside the centre of the list. The model rotates while it moves from one position to the other.</summary>
    [Authored] internal Transform? TurnStart;
    [Authored] internal Transform? TurnEnd;

    [Authored] private RectTransform wayToNext = null!;
    [Authored] private RectTransform wayBack = null!;

    /// <summary>The ring around the play button that shows the best result in percent.</summary>
    [Authored] private Image? percentRing;

    /// <summary>The interface colours of the level.</summary>
    public Palette Colors { get; private set; } = Palette.Of(null);

    // Creates the template of an entry, with space for the model in the centre, and labels and buttons below.
    internal static SceneObject MakeTemplate(SceneObject parent)
    {
        var root = parent.AddNode("Entry");
        root.RectTransform.Size = new(CarouselRoom.Least, 900);
        root.AddBox("Face", Color.Clear).Sized(CarouselRoom.Least, 1380).At(UiKit.Middle, 0, -240);
        var entry = root.Add<LevelPreviewButton>();
        entry.previewParent = AddPreview(root);

        var title = AddLabels(root, "Title", -482);
        entry.txt_title = title.SceneObject.AddLabel("", Style.Title, bold: true).Sized(1000, 130).InMenuColor(MenuColorSet.MenuItem.LevelTitle);
        (entry.txt_title.Wraps, entry.txt_title.BestFit) = (false, true);

        var results = AddLabels(root, "Results", -658);
        AddResults(entry, results.SceneObject);
        entry.wayToNext = AddWay(results.SceneObject, "Line");
        entry.wayBack = AddWay(results.SceneObject, "LineBack");
        // The lines are drawn behind the model.
        results.SceneObject.SiblingIndex = entry.previewParent.SiblingIndex;

        var actions = AddLabels(root, "Actions", -846);
        var play = AddPlay(entry, actions.SceneObject);
        entry.unlockContent = play.SceneObject.Parent;
        entry.scoreButton = actions.SceneObject.AddHelp(Icon.Target, "Points", static () => { }).At(UiKit.Middle, ScoreButtonPlace);
        entry.lockContent = AddLock(entry, actions.SceneObject);
        AddWaysToUnlock(entry, actions.SceneObject);
        entry.canvasGroupUI_Elements = actions.SceneObject.Add<CanvasGroup>();
        entry.uiContents = [title, results, actions];

        // The whole entry is one button, but only its play symbol reacts visibly to a press.
        root.Add<Button>(button => button.TargetGraphic = play);
        return root;
    }

    /// <summary>Sets the width of the entry, the scale of its model while another level is focused, and the lines to the neighbours.</summary>
    internal void Spread(float width, float neighbourSize)
    {
        SceneObject.RectTransform.Size = SceneObject.RectTransform.Size with { X = width };
        var middle = (width + ModelReach * (1 - neighbourSize) - HiddenWay) / 2;
        var free = width - ModelReach * (1 + neighbourSize);
        Lay(wayToNext, middle);
        Lay(wayBack, -middle);
        if (previewParent.OrNull()?.Get<ScrollScaleItemHelper>() is not { } effect) return;
        effect.startValue = effect.endValue * neighbourSize;
        effect.distanceToEndValue = width / Canvas.UnitsPerWorldUnit;

        void Lay(RectTransform way, float place) =>
            (way.AnchoredPosition, way.Size) = (way.AnchoredPosition with { X = place },
                way.Size with { X = free > MinWay ? free + WayToModels + HiddenWay : 0 });
    }

    private void WearColors(LevelBase level)
    {
        Colors = Palette.Of(level.MenuColorUI?.name);
        foreach (var image in accents) image.Color = Colors.Accent;
        foreach (var image in surfaces) image.Color = Colors.Surface;
    }

    private static SceneObject AddPreview(SceneObject root)
    {
        var preview = root.AddNode("Preview");
        preview.RectTransform.Size = new(CarouselRoom.Least, 760);
        preview.Add<ScrollScaleItemHelper>();
        return preview;
    }

    // Lets the model rotate while it moves through the list.
    private void TurnInPassing(SceneObject model)
    {
        if (TurnStart == null || TurnEnd == null || model.Child("PARENT")?.Child("Passing") is not { } turned) return;
        turned.Add<ScrollRotationItemHelper>(effect =>
        {
            effect.starPosition = TurnStart;
            effect.endPosition = TurnEnd;
            effect.startValue = new(0, PassingTurn, 0);
            effect.endValue = new(0, -PassingTurn, 0);
        });
    }

    private static UiAnimation AddLabels(SceneObject root, string name, float y)
    {
        var labels = root.AddNode(name).Add<UiAnimation>().At(UiKit.Middle, 0, y);
        labels.SetFade(from: new(0, -40), Style.Normal);
        return labels;
    }

    // Adds the line between a model and its neighbour. `Spread` sets its length, which is 0 if there is too little space.
    private static RectTransform AddWay(SceneObject parent, string name)
    {
        var way = parent.AddBox(name, Color.White).Sized(0, 4).At(UiKit.Middle, 0, WayHeight).InMenuColor(MenuColorSet.MenuItem.LevelChangeArrows, 0.4f);
        way.TakesTouches = false;
        return way.SceneObject.RectTransform;
    }

    private static void AddResults(LevelPreviewButton entry, SceneObject parent)
    {
        var row = parent.AddRow(56).SceneObject;
        entry.diamondsContent = row;
        entry.txt_percents = row.AddLabel("", Style.Body, bold: true).InMenuColor(MenuColorSet.MenuItem.Text);
        var diamonds = row.AddRow(16).SceneObject;
        diamonds.AddIcon(Icon.Diamond, 44, Style.Diamond);
        entry.txt_diamonds = diamonds.AddLabel("", Style.Body, bold: true).InMenuColor(MenuColorSet.MenuItem.Text);
        var points = row.AddRow(16).SceneObject;
        points.AddIcon(Icon.Target, 44, Style.Accent);
        entry.bestScore = points.AddLabel("", Style.Body, bold: true).InMenuColor(MenuColorSet.MenuItem.Text);
        LevelAchievementIcon.Add(row, entry);
    }

    private static Image AddPlay(LevelPreviewButton entry, SceneObject parent)
    {
        var place = parent.AddNode("PlayPlace");
        entry.percentRing = place.AddRing(RingSize, Style.Text);
        // The empty part of the ring is a transparent white, which fits the menu colours of all levels.
        entry.percentRing.SceneObject.Parent!.Get<Image>()!.Color = Color.White.WithAlpha(0.14f);
        entry.accents.Add(entry.percentRing);
        return AddPlayDisc(entry, place);
    }

    private static Image AddPlayDisc(LevelPreviewButton entry, SceneObject place)
    {
        var disc = place.AddPill("Play", PlaySize, PlaySize);
        disc.TakesTouches = false;
        disc.SceneObject.AddIcon(Icon.Play, 100, Style.Ink);
        entry.accents.Add(disc);
        return disc;
    }

    // Adds the play button that replaces the lock of the free song of the day.
    private static SceneObject AddFreeSong(LevelPreviewButton entry, SceneObject parent)
    {
        var place = parent.AddNode("FreeSong");
        AddPlayDisc(entry, place);
        // A press on the badge explains how the player can keep the song.
        var badge = AddBadge(entry, place, "Free today");
        badge.TakesTouches = true;
        badge.MakeButton(static () => { })
            .Clicked.Wire(badge.SceneObject.Add<ChangeStateButton>(static way => way.stateToChange = GameState.FREELEVE), nameof(ChangeStateButton.Clicked));
        entry.freeBadge = badge.SceneObject;
        return place;
    }

    // Adds a label beside the play button, such as "Free today".
    private static Image AddBadge(LevelPreviewButton entry, SceneObject place, string text)
    {
        var badge = place.AddPill("Badge", 290, 84).At(UiKit.Middle, BesidePlay + 20);
        entry.surfaces.Add(badge);
        badge.TakesTouches = false;
        badge.SceneObject.AddLabel(text, Style.Small, bold: true).Within(240);
        return badge;
    }

    private static SceneObject AddLock(LevelPreviewButton entry, SceneObject parent)
    {
        var disc = parent.AddPill("Lock", PlaySize, PlaySize);
        disc.TakesTouches = false;
        disc.SceneObject.AddPicture("ring", RimSize, RimSize, Color.White.WithAlpha(0.4f));
        disc.SceneObject.AddIcon(Icon.Lock, 96);
        entry.surfaces.Add(disc);
        return disc.SceneObject;
    }

    // Adds the button that lends the level for a video. After the video, a play button replaces it.
    private static SceneObject AddVideo(LevelPreviewButton entry, SceneObject parent)
    {
        var place = parent.AddNode("Video");
        place.RectTransform.Size = new(OfferWidth, OfferHeight);
        var (offer, offerRow) = AddWay("WatchVideo", Icon.Video);
        var (play, _) = AddWay("TryPlay", Icon.Play);
        var wait = offer.SceneObject.AddCountdown(default);
        var video = offer.SceneObject.Add<WatchVideoBtn>(made =>
        {
            made.RewardType = WatchVideoRewardType.UNLOCK_LEVEL;
            made.AvailablePanel = offerRow.Add<CanvasGroup>();
            made.NotAvailablePanel = wait.SceneObject.Add<CanvasGroup>();
            made.NextVideo = wait;
        });
        entry.watchVideoBtn = video;
        var ways = place.Add<UnLockLevelButon>(made => (made.WatchVideo, made.TryPlay) = (offer.SceneObject, play.SceneObject));
        // The menu copies the entry, and copies keep only calls that were added with `Wire`.
        offer.Clicked.Wire(video, nameof(video.WatchVideo));
        video.OnVideoWatchSucces.Wire(ways, nameof(ways.VideoWatchSuccess));
        play.Clicked.Wire(entry, nameof(entry.OnPlayLevel));
        return place;

        (Button Button, SceneObject Row) AddWay(string name, Icon icon)
        {
            var face = place.AddBlock(name, OfferWidth, OfferHeight);
            entry.surfaces.Add(face);
            var row = face.SceneObject.AddRow(12).SceneObject;
            row.AddIcon(icon, 44);
            row.AddLabel("Try it", Style.Small, bold: true).Within(OfferWidth - 86);
            return (face.MakeButton(static () => { }), row);
        }
    }

    // Adds the parts for a locked level, such as its price and the required points.
    private static void AddWaysToUnlock(LevelPreviewButton entry, SceneObject parent)
    {
        entry.ButtonContent = parent.AddNode("Unlock");
        var ways = entry.ButtonContent.AddColumn(OfferGap).At(UiKit.Middle, BesidePlay).SceneObject;
        entry.UnlockLevelBtn = Game.UnlockLevelBtn.Make(ways);
        entry.surfaces.Add(entry.UnlockLevelBtn.Get<Image>()!);
        entry.WatchVedioBtn = AddVideo(entry, ways);
        entry.JoinActivityBtn = AddBadge(entry, parent, "Tower of songs").SceneObject;
        entry.ActivitySongBtn = AddFreeSong(entry, parent);
        entry.TaskBG = parent.AddNode("Task");
        entry.openScoreText = entry.TaskBG.AddLabel("", Style.Small).At(UiKit.Middle, 0, -140);
    }
}
