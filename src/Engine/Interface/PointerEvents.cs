using System.Numerics;

namespace Segno.Engine;

/// <summary>What the pointer did; every component on the object that takes the event hears of it.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    /// <summary>Pixels since the last frame.</summary>
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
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

/// <summary>The interface's share of the input.</summary>
public static class InterfaceInput
{
    /// <summary>Stops all interface input until the answer is disposed; locks add up.</summary>
    public static IDisposable Lock() => throw new NotImplementedException();
    public static bool IsLocked => throw new NotImplementedException();

    /// <summary>Pixels that part a click from a drag.</summary>
    public static float DragThreshold { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Whether the pointer is over something that takes touches.</summary>
    public static bool IsPointerOver => throw new NotImplementedException();

    /// <summary>The control that keys and gamepad act on.</summary>
    public static SceneObject? Selected { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
}
