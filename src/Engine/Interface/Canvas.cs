using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// Root of an interface: 1080 x 1920 units upright, scaled by the smaller ratio and centred, its rectangle covering the whole window.
/// 192 units are one world unit.
/// </summary>
public sealed class Canvas : Component
{
    public const float UnitsPerWorldUnit = 192;
    public static readonly Vector2 Reference = new(1080, 1920);

    /// <summary>Lower numbers lie below.</summary>
    [Authored] public int Order { get; set; }

    /// <summary>Pixels of one unit.</summary>
    public float ScaleFactor => throw new NotImplementedException();

    /// <summary>The orthographic camera that shows the canvas.</summary>
    public Camera Camera => throw new NotImplementedException();

    /// <summary>A place of the interface for a point that another camera sees.</summary>
    public Vector3 PlaceFor(Camera camera, Vector3 worldPoint) => throw new NotImplementedException();
}

/// <summary>Alpha and touchability of everything below it.</summary>
public sealed class CanvasGroup : Component
{
    [Authored] public float Alpha { get; set; } = 1;
    [Authored] public bool IsInteractable { get; set; } = true;
    [Authored] public bool BlocksTouches { get; set; } = true;
}

/// <summary>Clips what lies below it to its rectangle.</summary>
public sealed class Mask : Component;
