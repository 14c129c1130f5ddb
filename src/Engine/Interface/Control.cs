namespace Segno.Engine;

/// <summary>The base of all controls. A control reacts to touches and can be disabled.</summary>
public abstract class Control : Component
{
    // How fast the tint of a control fades to a new colour. Larger values are faster.
    private const float TintRate = 20;

    private static readonly Color PressedTint = new(0.75f, 0.75f, 0.75f);
    private static readonly Color GreyTint = new(0.7f, 0.7f, 0.7f, 0.5f);

    private Color tint = Color.White;
    private long shownFrame = -1;

    [Authored] public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the control is only an area that takes presses, such as the space around a window. Arrow keys skip it.</summary>
    [Authored] public bool IsBackdrop { get; set; }

    /// <summary>The graphic that changes its colour while the control is pressed or disabled; null for the graphic on the same object.</summary>
    [Authored] public Graphic? TargetGraphic { get; set; }

    /// <summary>Whether the control reacts to touches. It does not if it is disabled, or if it belongs to a canvas group that is not interactable.</summary>
    public bool CanReact
    {
        get
        {
            if (!IsInteractable || !IsRunning || IsGone) return false;
            for (var here = SceneObject; here is not null; here = here.Parent)
                foreach (var component in here.ComponentList)
                    if (component is CanvasGroup { IsInteractable: false, IsRunning: true }) return false;
            return true;
        }
    }

    /// <summary>Whether a touch on the middle of the control would hit another object. Child objects of the control do not count.</summary>
    public bool IsCovered =>
        InterfaceInput.HitAt(SceneObject.RectTransform.ScreenCenter) is { } hit && !ReferenceEquals(hit, SceneObject) && !hit.IsBelow(SceneObject);

    /// <summary>Whether a finger or the mouse holds the control down. Always false for input fields and drop-down lists.</summary>
    public bool IsPressed { get; private protected set; }

    private float Light => tint.R * tint.A;

    /// <summary>Handles a key while the control is selected. Returns true if nothing else may react to the key.</summary>
    internal virtual bool TakeKey(InputEvent news) => false;

    internal virtual void EndSelection() { }

    /// <summary>Fades the tint of the control to the colour for its state, such as pressed or disabled.</summary>
    internal void ShowState(bool groupsReact)
    {
        var wanted = !groupsReact || !IsInteractable ? GreyTint : IsPressed ? PressedTint : Color.White;
        if (shownFrame != Clock.FrameCount)
            tint = shownFrame == Clock.FrameCount - 1 ? Color.Lerp(tint, wanted, Clock.RealFrameTime * TintRate) : wanted;
        shownFrame = Clock.FrameCount;
        if ((TargetGraphic.OrNull() ?? SceneObject.Get<Graphic>()) is not { } graphic) return;
        // If several controls share a graphic, the darkest tint is used.
        if (graphic.TintedBy is { } other && !ReferenceEquals(other, this) && other.shownFrame >= Clock.FrameCount - 1 && other.Light < Light) return;
        (graphic.StateTint, graphic.TintedBy) = (tint, this);
    }
}
