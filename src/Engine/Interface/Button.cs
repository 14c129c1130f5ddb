using System.Numerics;

namespace Segno.Engine;

/// <summary>Common part of what reacts to touches and can be greyed out.</summary>
public abstract class Control : Component
{
    [Authored] public bool IsInteractable { get; set; } = true;

    /// <summary>Takes the tint of press and of greying.</summary>
    [Authored] public Graphic? TargetGraphic { get; set; }

    /// <summary>Whether it and all groups above it take touches now.</summary>
    public bool CanReact => throw new NotImplementedException();
}

/// <summary>A thing to press.</summary>
public sealed class Button : Control, IPointerClick, IPointerDown, IPointerUp
{
    [Authored] public Signal Clicked { get; set; } = new();

    /// <summary>Runs the listeners, also when called from code on a greyed one.</summary>
    public void Click() => Clicked.Raise();

    void IPointerClick.PointerClick(PointerEvent e) => throw new NotImplementedException();
    void IPointerDown.PointerDown(PointerEvent e) => throw new NotImplementedException();
    void IPointerUp.PointerUp(PointerEvent e) => throw new NotImplementedException();
}

/// <summary>A value picked along a line.</summary>
public sealed class Slider : Control, IDrag, IPointerDown
{
    [Authored] public float Min { get; set; }
    [Authored] public float Max { get; set; } = 1;
    [Authored] public RectTransform? FillArea { get; set; }
    [Authored] public RectTransform? Handle { get; set; }

    /// <summary>Writing it raises <see cref="ValueChanged"/> at once.</summary>
    [Authored] public float Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Signal<float> ValueChanged { get; set; } = new();

    void IDrag.Drag(PointerEvent e) => throw new NotImplementedException();
    void IPointerDown.PointerDown(PointerEvent e) => throw new NotImplementedException();
}

/// <summary>Typed text.</summary>
public sealed class InputField : Control, IPointerClick
{
    [Authored] public Text Label { get; set; } = null!;
    [Authored] public Text? Placeholder { get; set; }
    public string Content { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Signal<string> Changed { get; set; } = new();
    public Signal<string> Submitted { get; set; } = new();
    void IPointerClick.PointerClick(PointerEvent e) => throw new NotImplementedException();
}

/// <summary>One choice out of a list that unfolds.</summary>
public sealed class DropDown : Control, IPointerClick
{
    [Authored] public List<string> Options { get; set; } = [];
    [Authored] public Text Label { get; set; } = null!;
    public int Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Signal<int> ValueChanged { get; set; } = new();
    void IPointerClick.PointerClick(PointerEvent e) => throw new NotImplementedException();
}
