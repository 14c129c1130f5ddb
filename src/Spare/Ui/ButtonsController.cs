namespace Segno.Game;

/// <summary>Stacks its child buttons from the bottom up, without gaps for inactive buttons.</summary>
public sealed class ButtonsController : Component
{
    private List<ButtonBase> buttons = [];

    /// <summary>The distance between neighbouring buttons, in units.</summary>
    [Authored] public float ButtonGap = 200;

    /// <summary>Whether the stack stays centred on the anchor of the object.</summary>
    [Authored] public bool adjustTransformPosition = true;

    /// <summary>Finds the child buttons that are active now.</summary>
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
