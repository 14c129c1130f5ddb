namespace Segno.Engine;

/// <summary>Common part of what reacts to touches and can be greyed out.</summary>
public abstract class Control : Component
{
    // Share of the way to a new tint, a second.
    private const float TintRate = 20;

    private static readonly Color PressedTint = new(0.75f, 0.75f, 0.75f);
    private static readonly Color GreyTint = new(0.7f, 0.7f, 0.7f, 0.5f);

    private Color tint = Color.White;
    private long shownFrame = -1;

    [Authored] public bool IsInteractable { get; set; } = true;

    /// <summary>Takes the presses that miss everything else; arrow keys never stop there.</summary>
    [Authored] public bool IsBackdrop { get; set; }

    /// <summary>Takes the tint of press and of greying; without one, what is drawn on the object itself.</summary>
    [Authored] public Graphic? TargetGraphic { get; set; }

    /// <summary>Whether it and all groups above it take touches now.</summary>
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

    /// <summary>Whether something that does not belong to it lies over its middle and takes the touches there.</summary>
    public bool IsCovered =>
        InterfaceInput.HitAt(SceneObject.RectTransform.ScreenCenter) is { } hit && !ReferenceEquals(hit, SceneObject) && !hit.IsBelow(SceneObject);

    /// <summary>Held down now.</summary>
    public bool IsPressed { get; private protected set; }

    private float Light => tint.R * tint.A;

    /// <summary>Uses a key while it is selected; false when it has no use for it.</summary>
    internal virtual bool TakeKey(InputEvent news) => false;

    internal virtual void EndSelection() { }

    /// <summary>Shows its state on the way to being drawn; a control that was not shown before has no way to go.</summary>
    internal void ShowState(bool groupsReact)
    {
        var wanted = !groupsReact || !IsInteractable ? GreyTint : IsPressed ? PressedTint : Color.White;
        if (shownFrame != Clock.FrameCount)
            tint = shownFrame == Clock.FrameCount - 1 ? Color.Lerp(tint, wanted, Clock.RealFrameTime * TintRate) : wanted;
        shownFrame = Clock.FrameCount;
        if ((TargetGraphic.OrNone() ?? SceneObject.Get<Graphic>()) is not { } graphic) return;
        // Of several controls with one graphic the darkest is seen.
        if (graphic.TintedBy is { } other && !ReferenceEquals(other, this) && other.shownFrame >= Clock.FrameCount - 1 && other.Light < Light) return;
        (graphic.StateTint, graphic.TintedBy) = (tint, this);
    }
}
