using System.Numerics;

namespace Segno.Engine;

/// <summary>Written text with <c>&lt;b&gt;</c>, <c>&lt;size&gt;</c> and <c>&lt;color&gt;</c> marks, in any script and direction.</summary>
public sealed class Text : Graphic
{
    [Authored] public string Content { get; set; } = "";
    [Authored] public Font? Font { get; set; }
    [Authored] public int FontSize { get; set; } = 48;
    [Authored] public bool IsBold { get; set; }
    [Authored] public TextAnchor Anchor { get; set; } = TextAnchor.MiddleCenter;
    [Authored] public bool Wraps { get; set; } = true;

    /// <summary>Lets text run over the rectangle's lower edge instead of dropping lines.</summary>
    [Authored] public bool Overflows { get; set; } = true;

    /// <summary>Shrinks the text until it fits, down to <see cref="MinSize"/>.</summary>
    [Authored] public bool BestFit { get; set; }
    [Authored] public int MinSize { get; set; } = 20;
    [Authored] public float LineSpacing { get; set; } = 1;
    [Authored] public bool IsRich { get; set; } = true;

    /// <summary>Size that the present content wants, known at once.</summary>
    public float PreferredWidth => throw new NotImplementedException();
    public float PreferredHeight => throw new NotImplementedException();

    /// <summary>The font size in use, after shrinking.</summary>
    public int FittedSize => throw new NotImplementedException();
    protected override void Fill(DrawList list, Color tint) => throw new NotImplementedException();
}

/// <summary>Where text stands in its rectangle.</summary>
public enum TextAnchor
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>A typeface; characters that it lacks come from the fallback "Arial.ttf".</summary>
public sealed class Font
{
    public string Name { get; internal set; } = "";

    /// <summary>Whether the face itself has every character of the text.</summary>
    public bool HasAll(string text) => throw new NotImplementedException();

    /// <summary>Reads a TrueType or OpenType file; null when it is neither.</summary>
    internal static Font? Decode(byte[] file) => throw new NotImplementedException();

    /// <summary>Used where no font is set.</summary>
    public static Font Default { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
}
