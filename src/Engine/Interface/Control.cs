namespace Segno.Engine;

/// <summary>The base of all controls: reacts to touches and can be disabled.</summary>
public abstract class Control : Component
{
    // The rate at which the tint approaches its target, per second: the speed is 20 times the remaining difference.
    private const float TintRate = 20;

    private static readonly Color PressedTint = new(0.75f, 0.75f, 0.75f);
    private static readonly Color GreyTint = new(0.7f, 0.7f, 0.7f, 0.5f);

    private Color tint = Color.White;
    private long shownFrame = -1;

    [Authored] public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the control takes the presses that miss all other controls. Arrow keys skip it.</summary>
    [Authored] public bool IsBackdrop { get; set; }

    /// <summary>The graphic that changes its colour when the control is pressed or disabled; null for the one on the same object.</summary>
    [Authored] public Graphic? TargetGraphic { get; set; }

    /// <summary>Whether the control and all groups above it react to touches.</summary>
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

    /// <summary>Whether another object covers the middle of the control and takes the touches there.</summary>
    public bool IsCovered =>
        InterfaceInput.HitAt(SceneObject.RectTransform.ScreenCenter) is { } hit && !ReferenceEquals(hit, SceneObject) && !hit.IsBelow(SceneObject);

    /// <summary>Whether the control is held down.</summary>
    public bool IsPressed { get; private protected set; }

    private float Light => tint.R * tint.A;

    /// <summary>Handles a key while the control is selected. Returns false if the control does not use the key.</summary>
    internal virtual bool TakeKey(InputEvent news) => false;

    internal virtual void EndSelection() { }

    /// <summary>Moves the tint towards the colour of the present state. A control that was not visible before takes the colour at once.</summary>
    internal void ShowState(bool groupsReact)
    {
        var wanted = !groupsReact || !IsInteractable ? GreyTint : IsPressed ? PressedTint : Color.White;
        if (shownFrame != Clock.FrameCount)
            tint = shownFrame == Clock.FrameCount - 1 ? Color.Lerp(tint, wanted, Clock.RealFrameTime * TintRate) : wanted;
        shownFrame = Clock.FrameCount;
        if ((TargetGraphic.OrNull() ?? SceneObject.Get<Graphic>()) is not { } graphic) return;
        // If several controls share a graphic, the darkest tint wins.
        if (graphic.TintedBy is { } other && !ReferenceEquals(other, this) && other.shownFrame >= Clock.FrameCount - 1 && other.Light < Light) return;
        (graphic.StateTint, graphic.TintedBy) = (tint, this);
    }
}
