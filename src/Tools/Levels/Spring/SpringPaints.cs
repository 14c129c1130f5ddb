using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The flat colours of the spring level. Only snow is white, only the nose is orange, and only the path is brown.</summary>
internal sealed class SpringPaints : Paints
{
    // The colour of wet earth.
    private const string PathColor = "4A2C20";

    public SpringPaints()
    {
        Sky = Own("Sky", static look => look.Accent, Shaders.Far);
        Light = Own("Light", static look => Color.Lerp(look.Accent, Color.White, 0.18f), Shaders.Far);
        Field = Own("Field", static look => look.Ground, Shaders.Far);
    }

    /// <summary>The colours of the page (`Sky`), of the brush strokes on it (`Light`), and of the ground (`Field`).</summary>
    public Material Sky { get; }
    public Material Light { get; }
    public Material Field { get; }

    public Material Snow { get; } = Fixed("Snow", "#FFFFFF");

    /// <summary>The petals behind a white one.</summary>
    public Material Frost { get; } = Fixed("Frost", "#D3E6F8");

    /// <summary>The brush strokes on snow.</summary>
    public Material Shade { get; } = Fixed("Shade", "#9CC4EE");

    /// <summary>The walls of a hollow in the snow.</summary>
    public Material Hollow { get; } = Fixed("Hollow", "#3F74B5");

    public Material Carrot { get; } = Fixed("Carrot", "#FF7417");
    public Material CarrotRing { get; } = Fixed("Carrot ring", "#D9540A");
    public Material Coal { get; } = Fixed("Coal", "#1B2036");

    /// <summary>The brush strokes on coal, on the hat and on twigs.</summary>
    public Material CoalLight { get; } = Fixed("Light coal", "#46527A");

    /// <summary>The back (`Feather`) and the wings (`Wing`) of a cuckoo.</summary>
    public Material Feather { get; } = Fixed("Feather", "#66799F");
    public Material Wing { get; } = Fixed("Wing", "#3F4E76");

    /// <summary>The sun, and the eyes and beaks of cuckoos.</summary>
    public Material Yellow { get; } = Fixed("Yellow", "#FFD02E");
    public Material Green { get; } = Fixed("Green", "#4FB548");
    public Material DarkGreen { get; } = Fixed("Dark green", "#1E7F45");
    public Material Pink { get; } = Fixed("Pink", "#FF86AE");

    /// <summary>The brush strokes on pink blossoms.</summary>
    public Material Rose { get; } = Fixed("Rose", "#E85C8E");

    /// <summary>The first grass, painted on the snow.</summary>
    public Material Grass { get; } = Fixed("Grass", "#9BD96F");

    /// <summary>The bulbs of tulips, and the brush strokes on them.</summary>
    public Material Bulb { get; } = Fixed("Bulb", "#F0CB94");
    public Material Rind { get; } = Fixed("Rind", "#B97F49");
    public Material Water { get; } = Fixed("Water", "#5FA4E6");

    /// <summary>The materials of the snowman, and of his reflection in water.</summary>
    public SnowmanPaint Man => new(Snow, Shade, Carrot, CarrotRing, Coal, CoalLight);
    public SnowmanPaint Reflection { get; } = new(Fixed("Reflected snow", "#CDE4FB"), Fixed("Reflected shade", "#9AC6F2"),
        Fixed("Reflected carrot", "#E7A27C"),
        Fixed("Reflected ring", "#C98468"), Fixed("Reflected coal", "#2C5C9C"), Fixed("Reflected light coal", "#4A7DBD"));

    /// <summary>Returns a look from the colours of the page and of the ground.</summary>
    public ColorSet Write(string sky, string field) => Look($"{field} {PathColor} {field} {sky}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };
}
