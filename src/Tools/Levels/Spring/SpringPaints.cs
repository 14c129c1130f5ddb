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
        Light = Own("Light", static look => Color.Lerp(look.Accent, Color.White, 0.1f), Shaders.Far);
        Shade = Own("Shade", static look => Color.Lerp(look.Accent, Color.White, 0.42f), Shaders.Far);
        Tone = Own("Tone", static look => Color.Lerp(look.Accent, Palette.Read("#1B2036"), 0.26f), Shaders.Far);
        Field = Own("Field", static look => look.Ground, Shaders.Far);
    }

    /// <summary>The colours of the page (`Sky`), of the brush strokes on it (`Light`), and of the ground (`Field`).</summary>
    public Material Sky { get; }
    public Material Light { get; }
    public Material Field { get; }

    /// <summary>The brush strokes on snow, in a tint of the page.</summary>
    public Material Shade { get; }

    /// <summary>The colour of distant things, a darker tone of the page.</summary>
    public Material Tone { get; }

    public Material Snow { get; } = Fixed("Snow", "FFFFFF");

    /// <summary>The pieces of ice, and the inside of the fridge.</summary>
    public Material Ice { get; } = Fixed("Ice", "A6D3F7");

    public Material Carrot { get; } = Fixed("Carrot", "FF6A13");
    public Material CarrotRing { get; } = Fixed("Carrot ring", "C9430A");
    public Material Coal { get; } = Fixed("Coal", "171B30");

    /// <summary>The back (`Feather`) and the wings (`Wing`) of a cuckoo.</summary>
    public Material Feather { get; } = Fixed("Feather", "66749C");
    public Material Wing { get; } = Fixed("Wing", "36416B");

    /// <summary>The eyes and beaks of cuckoos, and every second tulip.</summary>
    public Material Yellow { get; } = Fixed("Yellow", "FFD02E");
    public Material Pink { get; } = Fixed("Pink", "F2497C");
    public Material Green { get; } = Fixed("Green", "3FA648");
    public Material DarkGreen { get; } = Fixed("Dark green", "14633C");

    /// <summary>The nest, and the bulbs of tulips.</summary>
    public Material Straw { get; } = Fixed("Straw", "EDB54C");

    /// <summary>The cool shade in the sun, and drops of water.</summary>
    public Material Water { get; } = Fixed("Water", "3E74DE");

    /// <summary>Returns a look from the colours of the page and of the ground.</summary>
    public ColorSet Write(string sky, string field) => Look($"{field} {PathColor} {field} {sky}");
}
