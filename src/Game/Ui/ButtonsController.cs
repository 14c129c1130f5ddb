namespace Segno.Game;

/// <summary>Stacks the buttons below it from the bottom up, without gaps for those that are absent.</summary>
public sealed class ButtonsController : Component
{
    private List<ButtonBase> buttons = [];

    /// <summary>From one button to the next.</summary>
    [Authored] public float ButtonGap = 200;

    /// <summary>Keeps the middle of the column where the object is anchored.</summary>
    [Authored] public bool adjustTransformPosition = true;

    /// <summary>Takes the buttons that are on now.</summary>
    [SceneCallable] public void Refresh() => buttons = SceneObject.FindAll<ButtonBase>();

    protected override void Start() => Refresh();

    protected override void Update()
    {
        var y = 0f;
        foreach (var button in buttons)
        {
            if (button == null || !button.IsActive) continue;
            var place = button.SceneObject.RectTransform;
            place.AnchoredPosition = place.AnchoredPosition with { Y = y };
            y += ButtonGap;
        }

        if (adjustTransformPosition) SceneObject.RectTransform.AnchoredPosition = new(0, (ButtonGap - y) / 2);
    }
}
