namespace Segno.Game;

/// <summary>A button of an anniversary stage: starts a song, or gives a reward. A check mark shows completed songs and taken rewards.</summary>
public sealed class Ann3rdButton : Component
{
    private const float Height = 120;
    private const int TextSize = 32;

    private Button button = null!;
    private Image picture = null!;
    private Text label = null!;

    public AnniversaryRewardSlot Slot { get; private set; }
    public Icon Icon { get; private set; }
    public string Text { get; private set; } = "";

    public void Show(bool isReceived, bool isNext, bool canPress)
    {
        button.IsInteractable = canPress;
        button.TargetGraphic!.Color = isNext ? Style.Accent : canPress ? Style.Surface : Style.Ink.WithAlpha(0.3f);
        picture.Sprite = UiKit.Picture(isReceived ? Icon.Check : Icon);
        picture.Color = label.Color = isNext ? Style.Ink : canPress || isReceived ? Style.Text : Style.QuietText;
    }

    internal static Ann3rdButton Make(SceneObject row, AnniversaryRewardSlot slot, Icon icon, string text, float width, Action clicked)
    {
        var face = row.AddPill($"{slot.reward}", width, Height);
        return face.SceneObject.Add<Ann3rdButton>(made =>
        {
            made.Slot = slot;
            made.Icon = icon;
            made.Text = text;
            made.button = face.MakeButton(clicked);
            var content = face.SceneObject.AddRow(12).SceneObject;
            made.picture = content.AddIcon(icon, 48);
            made.label = content.AddParagraph(text, width - 90, TextSize, bold: true);
        });
    }
}
