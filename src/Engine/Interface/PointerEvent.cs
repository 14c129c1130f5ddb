using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// The data of an event of the mouse, a finger or a key. All enabled components on the target object with the matching interface receive this data.
/// </summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    /// <summary>The last movement of the pointer in pixels.</summary>
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The steps of the mouse wheel. Up and right are positive.</summary>
    public Vector2 Scroll { get; internal set; }
    public SceneObject? Pressed { get; internal set; }
}

public interface IPointerDown { void PointerDown(PointerEvent e); }
public interface IPointerUp { void PointerUp(PointerEvent e); }

/// <summary>Receives clicks: a press and a release on the same object without a drag, or a key such as Enter on the selected control.</summary>
public interface IPointerClick { void PointerClick(PointerEvent e); }
public interface IPointerEnter { void PointerEnter(PointerEvent e); }
public interface IPointerExit { void PointerExit(PointerEvent e); }
public interface IBeginDrag { void BeginDrag(PointerEvent e); }
public interface IDrag { void Drag(PointerEvent e); }
public interface IEndDrag { void EndDrag(PointerEvent e); }
public interface IScrollWheel { void Scroll(PointerEvent e); }

/// <summary>Is informed of a press that can become a drag of this object. The press can still become a click on an object inside.</summary>
internal interface IDragAhead { void DragAhead(); }
