/*
 * Builds an event's card and keeps its look in step with the event. Make creates the parts and
 * fills the fields, which Awake needs in order to tie the button to OnClickItem. Each enabling
 * then calls Refresh, where a subclass reads its event and tells ShowLook whether a reward waits.
 */
namespace Segno.Game;

/// <summary>An event's card on the result screen. It can show the progress and whether a reward can be collected.</summary>
public abstract class EndPanelEventItem : Component
{
    private const float Width = 440;

    [Authored] public Button itemButton = null!;
    [Authored] public Color noramlTextColor = Style.Text;
    [Authored] public Color receiveTextColor = Style.Ink;
    [Authored] public string goToButton = "Go Button";
    [Authored] public string getButton = "Get Button";
    [Authored] public Image buttonImage = null!;
    [Authored] public Text buttonText = null!;
    [Authored] public Text progressText = null!;

    protected override void Awake() => Listen(itemButton.Clicked, OnClickItem);

    protected override void OnEnable() => Refresh();

    protected abstract void Refresh();

    protected abstract void OnClickItem();

    /// <summary>
    /// Leaves progressText alone, so a subclass that has a count or name to show must write it
    /// itself.
    /// </summary>
    protected void ShowLook(bool isRewardWaiting)
    {
        buttonImage.Color = isRewardWaiting ? Style.Accent : Style.Surface;
        buttonText.Color = isRewardWaiting ? receiveTextColor : noramlTextColor;
        buttonText.Content = Translator.GetString(isRewardWaiting ? getButton : goToButton);
    }

    protected static T Make<T>(SceneObject parent, Icon icon) where T : EndPanelEventItem, new()
    {
        var face = parent.AddSheet(typeof(T).Name, Width, 190);
        var card = face.SceneObject;
        card.AddIcon(icon, 90, Style.Accent).At(UiKit.Left, 36);
        return card.Add<T>(item =>
        {
            // The action is empty because Awake attaches OnClickItem to the button's Clicked
            // signal.
            item.itemButton = face.MakeButton(static () => { });
            item.progressText = card.AddLabel("", Style.Body, bold: true).At(UiKit.Middle, 50, 38);
            item.buttonImage = card.AddPill("Button", 240, 68).At(UiKit.Middle, 50, -38);
            // The whole card is the button, so the pill drawn on it must let touches through.
            item.buttonImage.TakesTouches = false;
            item.buttonText = item.buttonImage.SceneObject.AddLabel("", Style.Small, bold: true).Within(200);
        });
    }
}
