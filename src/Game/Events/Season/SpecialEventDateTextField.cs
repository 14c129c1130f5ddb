namespace Segno.Game;

/// <summary>Shows the first day of the current season, and also its end if `useLongDate` is true.</summary>
public sealed class SpecialEventDateTextField : Component
{
    private Text? textComponent;

    [Authored] public bool useLongDate = true;

    public Text? TextComponent
    {
        get
        {
            if (textComponent == null) textComponent = SceneObject.Get<Text>();
            return textComponent;
        }
    }

    protected override void OnEnable()
    {
        var events = SpecialEventsController.Instance;
        if (TextComponent.OrNull() is { } text) text.Content = useLongDate ? events.EventLongDate() : events.EventDate();
    }
}
