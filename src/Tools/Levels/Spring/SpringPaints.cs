using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The flat colours of the spring level. Only the caterpillar is yellow, only boots are pink, and only the lace is white.</summary>
internal sealed class SpringPaints : Paints
{
    public SpringPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Field = Own("Field", static look => look.Accent, Shaders.Far);
    }

    /// <summary>The colour of the page (`Page`), and of a large shape on it (`Field`). Shapes in the colour of the page look like gaps.</summary>
    public Material Page { get; }
    public Material Field { get; }

    public Material Skin { get; } = Fixed("Skin", "#FFC914");
    public Material Boot { get; } = Fixed("Boot", "#FF4F86");
    public Material Lace { get; } = Fixed("Lace", "#FFFFFF");
    public Material Ink { get; } = Fixed("Ink", "#08302C");

    /// <summary>Returns a look. The air has the colour of the page, so that no horizon is visible.</summary>
    public ColorSet Write(string page, string path, string land) => Look($"{page} {path} {page} {land}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };
}
