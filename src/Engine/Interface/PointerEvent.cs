using System.Numerics;

namespace Segno.Engine;

/// <summary>The data of a mouse, touch or key event. Components receive it through interfaces such as <see cref="IPointerClick"/>.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    /// <summary>During a drag, the latest movement of the pointer in pixels.</summary>
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The steps of the mouse wheel. Up and right are positive.</summary>
    public Vector2 Scroll { get; internal set; }
    public SceneObject? Pressed { get; internal set; }
}

public interface IPointerDown { void PointerDown(PointerEvent e); }
public interface IPointerUp { void PointerUp(PointerEvent e); }

/// <summary>Receives clicks with the mouse, a finger or a key such as Enter.</summary>
public interface IPointerClick { void PointerClick(PointerEvent e); }
public interface IPointerEnter { void PointerEnter(PointerEvent e); }
public interface IPointerExit { void PointerExit(PointerEvent e); }
public interface IBeginDrag { void BeginDrag(PointerEvent e); }
public interface IDrag { void Drag(PointerEvent e); }
public interface IEndDrag { void EndDrag(PointerEvent e); }
public interface IScrollWheel { void Scroll(PointerEvent e); }

/// <summary>Is called when a press begins that can become a drag of this object.</summary>
internal interface IDragAhead { void DragAhead(); }
