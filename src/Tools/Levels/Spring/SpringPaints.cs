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
        Field = Own("Field", static look => look.Ground, Shaders.Far);
    }

    /// <summary>The colours of the page (`Sky`) and of the ground on it (`Field`).</summary>
    public Material Sky { get; }
    public Material Field { get; }

    public Material Snow { get; } = Fixed("Snow", "#FFFFFF");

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
    public Material Water { get; } = Fixed("Water", "#5FA4E6");

    /// <summary>The materials of the snowman, and of his reflection in water.</summary>
    public SnowmanPaint Man => new(Snow, Shade, Carrot, CarrotRing, Coal, CoalLight);
    public SnowmanPaint Reflection { get; } = new(Fixed("Reflected snow", "#B4D6F7"), Fixed("Reflected shade", "#8DBDEE"), Fixed("Reflected carrot", "#C89A86"),
        Fixed("Reflected ring", "#A87C74"), Fixed("Reflected coal", "#2C5C9C"), Fixed("Reflected light coal", "#4A7DBD"));

    /// <summary>Returns a look from the colours of the page and of the ground.</summary>
    public ColorSet Write(string sky, string field) => Look($"{field} {PathColor} {field} {sky}");

    private static Material Fixed(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };
}
