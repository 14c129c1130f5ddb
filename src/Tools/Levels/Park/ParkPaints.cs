using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the fair, and their colours in each phrase of the song.</summary>
internal sealed class ParkPaints : Paints
{
    // The colours of each phrase: air, path, ground and cloth; top of the sky, hills, lamps, and the two stripes of the roofs and the walls of the tents.
    private static readonly (string Look, string Top, string Hills, string Lamp, string Roofs)[] Hours =
    [
        ("FFEFC8 C2334C 9ADBB8 F2913C", "FFF8E6", "BEE2BE", "FFF2D6", "C4EFCB 7FD0AE 5FB08E"),
        ("D8F4F0 BE2E4A F6CF86 1B8C9E", "6CCFDC", "9ADCCB", "FFF2D6", "FFE6A6 F7BE5E D89C48"),
        ("FFE9CC B4245A 7FCDBE FF7FA6", "FFC9B4", "8CCBC0", "FFF2D6", "BDEBE0 74C8BC 54A69C"),
        ("FFC08C 4E2276 F59C84 6A2474", "E85C80", "C8607C", "FFE9A8", "FFB49A F0846E C8605C"),
        ("9C6CE0 B4245A B69CF0 E0589A", "6C48B4", "A05CA8", "8C4C80", "CDB8FF A584EE 8060CC"),
        ("5E2C8C F2506A 241860 8C2A8E", "140A3C", "3E2478", "FFE08A", "4A3494 33226F 1C1048"),
        ("A8488C F2506A 24165A 8C2A8E", "1C0E4A", "4A2880", "FFE08A", "5638BC 38249A FFC45C"),
    ];

    public ParkPaints()
    {
        Canvas = Own("Canvas", static look => Cloth("#FFF6E4", look));
        Cherry = Own("Cherry", static look => look.Accent);
        Brass = Own("Brass", static look => Cloth("#F0B03C", look));
        Dough = Own("Dough", static look => Cloth("#E8A85C", look));
        Glaze = Own("Glaze", static look => Cloth("#FF8CB4", look));
        Water = Own("Water", static look => Cloth("#3FB4D8", look));
        Skin = Own("Skin", static look => Palette.Read(IsDark(look) ? "#F8C4A0" : "#FFE6CC"), Shaders.Unlit);
        Shadow = Own("Shadow", static look => look.Ground * 0.8f);
        Roads = [.. RoadColors.Select((color, i) => Own($"Road {i + 1}", _ => Palette.Read(color)))];
        Surfaces = [.. new[] { "#E23E57", "#EA7A26", "#DDA014", "#34A868", "#2696BC", "#4C6FD8", "#A05CCB" }
            .Select((color, i) => Own($"Surface {i + 1}", _ => Palette.Read(color)))];
        Near = new(Own("Hide", static look => Cloth("#4F86DC", look)), Own("Ear", static look => Cloth("#F2A0B4", look)),
            Own("Tuba", static look => Cloth("#FFBE2E", look)), Own("Throat", static look => Cloth("#B8651C", look)),
            Own("Ivory", static look => Cloth("#FFFAEC", look)), Own("Pupil", static _ => Palette.Read("#2A1030")),
            Own("Hat", static look => Cloth("#E2334C", look)));
    }

    public static string[] RoadColors { get; } = ["#E23E57", "#F2873A", "#F6C83C", "#4FBF7C", "#35A8C8", "#4C6FD8", "#A05CCB"];

    /// <summary>The cloth of tents and rides: a light cloth (`Canvas`), and a cloth whose colour changes with the phrase (`Cherry`).</summary>
    public Material Canvas { get; }
    public Material Cherry { get; }

    /// <summary>The stripes of the roofs below the path, in colours close to that of the ground.</summary>
    public Material RoofLight { get; } = new(Shaders.Diffuse, "Light roof");
    public Material RoofDark { get; } = new(Shaders.Diffuse, "Dark roof");

    /// <summary>The walls of the tents below the path. They shine at night.</summary>
    public Material Wall { get; } = new(Shaders.Unlit, "Wall");

    public Material Brass { get; }

    /// <summary>Shadows on the ground. They are so light that the player does not take them for a path.</summary>
    public Material Shadow { get; }

    /// <summary>For each road in order: its colour (`Roads`), and the surface of its path, on which a white line stands out (`Surfaces`).</summary>
    public Material[] Roads { get; }
    public Material[] Surfaces { get; }

    public Material Sky { get; } = Daybreak.Sky("Sky", 0.12f);

    /// <summary>The hills on the horizon. Their colour fades into the mist towards the lower end.</summary>
    public Material Hills { get; } = Daybreak.Melting("Hills", -0.29f, -0.12f);

    /// <summary>The heads of the visitors.</summary>
    public Material Skin { get; }

    /// <summary>The dough of the doughnut (`Dough`), and its glaze (`Glaze`).</summary>
    public Material Dough { get; }
    public Material Glaze { get; }

    /// <summary>The water of the pool.</summary>
    public Material Water { get; }

    public Material Lamp { get; } = new(Shaders.Unlit, "Lamp");

    /// <summary>The elephant beside the path (`Near`) and on the horizon (`Far`).</summary>
    public ParkElephant Near { get; }
    public ParkElephant Far { get; } = new(Solid("Far hide", "#2C55A8", "#7DB2FF"), Solid("Far ear", "#C86C90", "#FFC0CC"),
        Solid("Far tuba", "#D8801C", "#FFDC5C"), Solid("Far throat", "#8A4414", "#B8651C"), Solid("Far ivory", "#D8CCD8", "#FFFFFF"),
        Solid("Far pupil", "#2A1030", "#2A1030"), Solid("Far hat", "#A81E40", "#F2506A"));

    /// <summary>The cloth of rides on the horizon, in two colours.</summary>
    public Material FarCanvas { get; } = new(Shaders.FarSolid, "Far canvas");
    public Material FarCloth { get; } = new(Shaders.FarSolid, "Far cloth");

    public IReadOnlyList<ColorSet> Phrases => [.. Hours.Select(Dress)];

    /// <summary>The colours of the night after the lights in the tents have gone on.</summary>
    public ColorSet Lit => Dress(Hours[5] with { Roofs = Hours[6].Roofs });

    private ColorSet Dress((string Look, string Top, string Hills, string Lamp, string Roofs) hour)
    {
        var (look, colors) = (Look(hour.Look), FourColors.Read(hour.Look));
        var air = colors.Air;
        var canvas = Color.Lerp(Read("FFF8EA"), air, IsDark(colors) ? 0.3f : 0);
        look.matColors =
        [
            .. look.matColors, Moods.Paint(Sky, air, Read(hour.Top)), Moods.Paint(Hills, air, Read(hour.Hills)), Moods.Paint(Lamp, Read(hour.Lamp)),
            Moods.Paint(RoofLight, Read(hour.Roofs[..6])), Moods.Paint(RoofDark, Read(hour.Roofs[7..13])), Moods.Paint(Wall, Read(hour.Roofs[14..])),
            Moods.Paint(FarCloth, colors.Accent * 0.6f, colors.Accent), Moods.Paint(FarCanvas, Color.Lerp(canvas * 0.8f, air, 0.3f), canvas),
        ];
        return look;

        static Color Read(string color) => Palette.Read("#" + color);
    }

    // Returns a material for modelled objects on the horizon.
    private static Material Solid(string name, string dark, string bright)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = Palette.Read(dark) };
        material.SetColor("_TopColor", Palette.Read(bright));
        return material;
    }

    private static bool IsDark(FourColors look) => Contrast.Brightness(look.Ground) < 0.1f;

    // At night, cloth takes on more of the air's colour.
    private static Color Cloth(string color, FourColors look) => Color.Lerp(Palette.Read(color), look.Air, IsDark(look) ? 0.1f : 0.04f);
}
