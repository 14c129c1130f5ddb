namespace Segno.Game;

// The layout of a step: its part of the track, on which the player's points rise, and a card beside it.
public sealed partial class TaskItem
{
    /// <summary>The length of the track between two steps, in units of the track, which is drawn shorter.</summary>
    internal const float Height = 300;

    /// <summary>The height of a step in the list.</summary>
    internal const float StepHeight = 160;

    private const float Width = 1000;
    private const float CardWidth = 830;
    private const float CardHeight = 140;
    private const float IconSize = 92;
    private const float IconPlace = 214;
    private const float LabelPlace = IconSize + 20;
    private const float ButtonWidth = 208;

    // The distance from the middle to the track, in units, towards the side where a line of text begins.
    private const float WayPlace = 425;
    private const float CardPlace = 75;

    private Sprite? bgSprite;
    private Image bgImage = null!;
    private SceneObject GrayImage = null!;
    private SceneObject okImage = null!;
    private SceneObject way = null!;
    private Image progressImage = null!;
    private Text scoreText = null!;
    private (SceneObject Root, SceneObject Icon, Text Label)[] itemObj = [];
    private Button GetButton = null!;
    private SceneObject startObj = null!;
    private Image goalDisc = null!;
    private SceneObject boxObj = null!;
    private Text boxScoreText = null!;

    internal static TaskItem Make(SceneObject parent)
    {
        var root = parent.AddNode("Step");
        root.RectTransform.Size = new(Width, StepHeight);
        return root.Add<TaskItem>(static item =>
        {
            item.AddCard();
            item.AddWay();
        });
    }

    /// <summary>Hides everything except the rewards, which are shown large and centred.</summary>
    public void changeUIReward()
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[GetButton.SceneObject, way, okImage, GrayImage, scoreText.SceneObject.Parent!]) part.IsActive = false;
        bgImage.Color = Color.Clear;
        bgImage.SceneObject.RectTransform.AnchoredPosition = default;
        var shown = scoreData.one.Count;
        for (var i = 0; i < shown; i++)
        {
            itemObj[i].Root.RectTransform.Place(UiKit.Middle, new((i - (shown - 1) / 2f) * 360, 0), new(360, Height));
            itemObj[i].Icon.RectTransform.Place(UiKit.Middle, new(0, 50), default);
            itemObj[i].Icon.Transform.LocalScale *= 1.7f;
            itemObj[i].Label.Sized(Card.Inner / shown, 110).Anchor = TextAnchor.MiddleCenter;
            itemObj[i].Label.At(UiKit.Bottom);
        }
    }

    /// <summary>
    /// Moves the marker of the player's points to `front`, because the step below would cover half of the marker. `y` is the middle of this step,
    /// measured from the upper edge of `front`.
    /// </summary>
    internal void RaiseMarker(SceneObject front, float y)
    {
        var place = front.AddNode("Marker");
        place.RectTransform.Place(UiKit.Top, new(Aside(WayPlace), y), default);
        place.Transform.LocalScale = way.Transform.LocalScale;
        boxObj.SetParent(place, keepWorldPose: false);
    }

    // Models get the size that they have on other screens.
    private static float SizeOf(TaskReward type) => type switch
    {
        TaskReward.Line => 0.62f,
        TaskReward.LevelCoin or TaskReward.LevelInApp => 0.16f,
        _ => IconSize / 96,
    };

    private static Color TrackColor => Color.Lerp(Palette.Current.Card, Color.White, 0.2f);

    private static float Aside(float place) => Translator.rightToLeft ? place : -place;

    private void AddCard()
    {
        bgSprite = UiKit.Picture("cardfine");
        if (bgSprite is not null) bgSprite.Border = new(60);
        bgImage = SceneObject.AddSheet("Card", CardWidth, CardHeight);
        bgImage.SceneObject.RectTransform.AnchoredPosition = new(-Aside(CardPlace), 0);
        var card = bgImage.SceneObject;
        itemObj = [AddSlot(card, 0), AddSlot(card, 1)];

        var points = card.AddRow(12).AtStart(40).SceneObject;
        points.AddIcon(Icon.Star, 40, Style.Accent);
        scoreText = points.AddLabel("", bold: true);

        var cover = card.AddSheet("Cover", CardWidth, CardHeight, Palette.Current.Ground.WithAlpha(0.08f));
        cover.TakesTouches = false;
        GrayImage = cover.SceneObject;
        GetButton = card.AddButton("Collect", OnButtonGetReward, main: true, width: ButtonWidth).Sized(ButtonWidth, 108).AtEnd(24);
        GetButton.SceneObject.AddRedDot(8).IsActive = true;
        var taken = card.AddIcon(Icon.Check, 56, Style.Accent).AtEnd(56);
        okImage = taken.SceneObject;
    }

    private static (SceneObject, SceneObject, Text) AddSlot(SceneObject card, int index)
    {
        var root = card.AddNode("Reward");
        root.RectTransform.Size = new(CardWidth - IconPlace - ButtonWidth - 32, CardHeight);
        var slot = root.RectTransform.AtStart(IconPlace + index * 220).SceneObject;
        var icon = RewardSlot.Add(slot);
        icon.RectTransform.Sized(0, 0).AtStart(IconSize / 2);
        return (slot, icon, slot.AddLabel("", 40, bold: true).Sized(root.RectTransform.Size.X - LabelPlace, CardHeight - 24).AtStart(LabelPlace));
    }

    private void AddWay()
    {
        way = SceneObject.AddNode("Way");
        way.RectTransform.AnchoredPosition = new(Aside(WayPlace), 0);
        way.Transform.LocalScale = new(1, StepHeight / Height, 1);
        way.AddBox("Track", TrackColor).Sized(14, Height).TakesTouches = false;
        progressImage = way.AddBox("Fill", Style.Accent).Sized(14, Height);
        (progressImage.Kind, progressImage.TakesTouches) = (ImageKind.FilledUp, false);
        // Discs mark the beginning of the track and the points at which each step is reached.
        startObj = AddDisc(-Height / 2 + 34).SceneObject;
        startObj.Get<Image>()!.Color = Style.Accent;
        goalDisc = AddDisc(Height / 2);
        boxObj = way.AddPill("Points", 124, 68, Style.Accent).SceneObject;
        boxObj.Transform.LocalScale = new(1, Height / StepHeight, 1);
        boxScoreText = boxObj.AddLabel("", Style.Small, bold: true, Style.Ink).Within(108);
    }

    private Image AddDisc(float place)
    {
        var disc = way.AddPill("Disc", 36, 36);
        disc.TakesTouches = false;
        disc.SceneObject.RectTransform.AnchoredPosition = new(0, place);
        disc.Transform.LocalScale = new(1, Height / StepHeight, 1);
        return disc;
    }
}
