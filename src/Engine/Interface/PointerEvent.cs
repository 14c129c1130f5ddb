using System.Numerics;

namespace Segno.Engine;

/// <summary>A click, press or drag of the pointer; every enabled component on the object that takes the event hears of it.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    /// <summary>Pixels since the last frame.</summary>
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>Steps of the wheel, up and right positive.</summary>
    public Vector2 Scroll { get; internal set; }
    public SceneObject? Pressed { get; internal set; }
}

public interface IPointerDown { void PointerDown(PointerEvent e); }
public interface IPointerUp { void PointerUp(PointerEvent e); }

/// <summary>Pressed and released on the same object without a drag.</summary>
public interface IPointerClick { void PointerClick(PointerEvent e); }
public interface IPointerEnter { void PointerEnter(PointerEvent e); }
public interface IPointerExit { void PointerExit(PointerEvent e); }
public interface IBeginDrag { void BeginDrag(PointerEvent e); }
public interface IDrag { void Drag(PointerEvent e); }
public interface IEndDrag { void EndDrag(PointerEvent e); }
public interface IScrollWheel { void Scroll(PointerEvent e); }

/// <summary>A press that may become a drag, while it still can be a click on something inside.</summary>
internal interface IDragAhead { void DragAhead(); }
