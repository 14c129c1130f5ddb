namespace Segno.Game;

/// <summary>A button of an anniversary stage: starts a song, or gives a reward. A check mark shows completed songs and taken rewards.</summary>
public sealed class Ann3rdButton : Component
{
    internal const float Height = 264;

    private const int TextSize = 30;
    private const float PicturePlace = 52;

    private Button button = null!;
    private Text label = null!;
    private SceneObject mark = null!;
    private CanvasGroup? picture;

    public AnniversaryRewardSlot Slot { get; private set; }
    public Icon Icon { get; private set; }
    public string Text { get; private set; } = "";

    public void Show(bool isReceived, bool isNext, bool canPress)
    {
        button.IsInteractable = canPress;
        button.TargetGraphic!.Color = isNext ? Style.Accent : canPress ? Style.Surface : Color.Lerp(Palette.Current.Card, Palette.Current.Ground, 0.4f);
        label.Color = isNext ? Style.Ink : canPress || isReceived ? Style.Text : Style.QuietText;
        mark.IsActive = isReceived;
        if (picture != null) picture.Alpha = canPress || isReceived ? 1 : 0.9f;
    }

    /// <summary>Adds the button. Its picture still has to be added, with `AddPicture` or `AddSong`.</summary>
    internal static Ann3rdButton Make(SceneObject row, AnniversaryRewardSlot slot, Icon icon, string text, float width, Action clicked)
    {
        var face = row.AddBlock($"{slot.reward}", width, Height);
        return face.SceneObject.Add<Ann3rdButton>(made =>
        {
            made.Slot = slot;
            made.Icon = icon;
            made.Text = text;
            made.button = face.MakeButton(clicked);
            made.label = face.SceneObject.AddParagraph(text, width - 12, TextSize, bold: true).At(UiKit.Bottom, 0, 22);
            var corner = face.SceneObject.AddPill("Mark", 48, 48, Style.Accent).AtCorner(12);
            corner.SceneObject.AddIcon(Icon.Check, 28, Style.Ink);
            made.mark = corner.SceneObject;
        });
    }

    /// <summary>Shows the model of the song's level.</summary>
    internal void AddSong(LevelBase level)
    {
        var stage = AddPlace();
        stage.RectTransform.Size = new(Height * 0.58f);
        stage.ShowModel(level, "LuckyBoxPrefabs/Levels");
    }

    /// <summary>Shows the picture or model at `path`; if it is empty, the icon.</summary>
    internal void AddPicture(string path, bool isLook)
    {
        const float size = 1.05f, lookSize = 0.46f, hatSize = 0.8f;
        var scale = Slot.reward == AnniReward.Ornament ? hatSize : isLook ? lookSize : size;
        if (path.Length > 0) RewardSlot.Load(RewardSlot.Add(AddPlace(), scale), RewardIcons.ModelFor(path));
        else AddPlace().AddIcon(Icon, 96, Style.Accent);
    }

    private SceneObject AddPlace()
    {
        var place = SceneObject.AddNode("Picture");
        picture = place.Add<CanvasGroup>();
        place.RectTransform.AnchoredPosition = new(0, PicturePlace);
        // The check mark stays in front of the picture.
        place.SiblingIndex = 0;
        return place;
    }
}
