namespace Segno.Game;

// The layout of a step: its part of the track, on which the player's points rise, and a card beside it.
public sealed partial class TaskItem
{
    internal const float Height = 300;

    private const float Width = 1000;
    private const float CardWidth = 830;
    private const float CardHeight = 264;
    private const float IconSize = 130;
    private const float ButtonWidth = 280;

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
    private SceneObject boxObj = null!;
    private Text boxScoreText = null!;

    internal static TaskItem Make(SceneObject parent)
    {
        var root = parent.AddNode("Step");
        root.RectTransform.Size = new(Width, Height);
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
            itemObj[i].Label.Within(Card.Inner / shown).Anchor = TextAnchor.MiddleCenter;
            itemObj[i].Label.At(UiKit.Bottom);
        }
    }

    // Models get the size that they have on other screens.
    private static float SizeOf(TaskReward type) => type switch
    {
        TaskReward.Line => 0.62f,
        TaskReward.LevelCoin or TaskReward.LevelInApp => 0.16f,
        _ => IconSize / 96,
    };

    private static float Aside(float place) => Translator.rightToLeft ? place : -place;

    private void AddCard()
    {
        bgSprite = UiKit.Picture("cardfine");
        if (bgSprite is not null) bgSprite.Border = new(60);
        bgImage = SceneObject.AddSheet("Card", CardWidth, CardHeight);
        bgImage.SceneObject.RectTransform.AnchoredPosition = new(-Aside(CardPlace), 0);
        var card = bgImage.SceneObject;
        itemObj = [AddSlot(card, 0), AddSlot(card, 1)];

        var points = card.AddRow(10).AtCorner(28).SceneObject;
        points.AddIcon(Icon.Star, 34, Style.Accent);
        scoreText = points.AddLabel("", Style.Small, bold: true, Style.QuietText);

        var cover = card.AddSheet("Cover", CardWidth, CardHeight, Palette.Current.Ground.WithAlpha(0.3f));
        cover.TakesTouches = false;
        GrayImage = cover.SceneObject;
        GetButton = card.AddButton("Collect", OnButtonGetReward, main: true, width: ButtonWidth).AtEnd(32, -32);
        GetButton.SceneObject.AddRedDot(14).IsActive = true;
        var taken = card.AddPill("Taken", 84, 84, Style.Accent).AtEnd(48, -32);
        taken.SceneObject.AddIcon(Icon.Check, 48, Style.Ink);
        okImage = taken.SceneObject;
    }

    private static (SceneObject, SceneObject, Text) AddSlot(SceneObject card, int index)
    {
        var root = card.AddNode("Reward");
        root.RectTransform.Size = new(CardWidth - ButtonWidth - 80, CardHeight);
        var slot = root.RectTransform.AtStart(40 + index * 240).SceneObject;
        var icon = RewardSlot.Add(slot);
        icon.RectTransform.Sized(0, 0).AtStart(IconSize / 2);
        return (slot, icon, slot.AddParagraph("", 280, Style.Body, bold: true).AtStart(IconSize + 32));
    }

    private void AddWay()
    {
        way = SceneObject.AddNode("Way");
        way.RectTransform.AnchoredPosition = new(Aside(WayPlace), 0);
        way.AddBox("Track", Style.Surface).Sized(14, Height).TakesTouches = false;
        progressImage = way.AddBox("Fill", Style.Accent).Sized(14, Height);
        (progressImage.Kind, progressImage.TakesTouches) = (ImageKind.FilledUp, false);
        boxObj = way.AddPill("Points", 124, 68, Style.Accent).SceneObject;
        boxScoreText = boxObj.AddLabel("", Style.Small, bold: true, Style.Ink).Within(108);
    }
}
