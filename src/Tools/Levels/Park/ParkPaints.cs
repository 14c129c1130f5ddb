using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The lacquers of the carousel. The ground changes its colour; the pig, the gold and the mud keep theirs.</summary>
internal sealed class ParkPaints : Paints
{
    private const string GoldColor = "D8922A", WhiteColor = "FBF4E6";

    public ParkPaints()
    {
        Page = Own("Page", static look => look.Ground, Shaders.Far);
        Scroll = Own("Scroll", static look => look.Accent, Shaders.Far);
        var shade = Own("Shade", static look => Color.Lerp(Palette.Read("#" + WhiteColor), look.Accent, 0.3f), Shaders.Far);
        White = Fixed("White lacquer", WhiteColor);
        Pig = new(White, shade, Fixed("Snout", "F3A38A"), Flower, Leaf, Fixed("Ink", "22142E"), Foam, Gleam, Page);
        Muddy = Pig with { White = MudLight, Shade = Mud, Leaf = Mud };
        var (dark, bright) = (Fixed("Dark reflection", "54290F"), Fixed("Bright reflection", "D39A5E"));
        Reflection = new(MudLight, MudLight, bright, Mud, Mud, dark, bright, bright, Mud);
        Shadow = new(dark, dark, dark, dark, dark, dark, dark, dark, dark);
    }

    /// <summary>The colours of the page and of the ornaments on it (`Scroll`).</summary>
    public Material Page { get; }
    public Material Scroll { get; }

    /// <summary>The colours of the pig, of the pig after its bath (`Muddy`), and of its reflection and its shadow in the mud.</summary>
    public PigPaint Pig { get; }
    public PigPaint Muddy { get; }
    public PigPaint Reflection { get; }
    public PigPaint Shadow { get; }

    public Material White { get; }
    public Material Flower { get; } = Fixed("Flower", "DB3A2A");
    public Material Leaf { get; } = Fixed("Leaf", "1E8480");

    /// <summary>The colours of the pole, which are those of the path (`Gold`) and of its gleams (`Gleam`).</summary>
    public Material Gold { get; } = Fixed("Gold", GoldColor);
    public Material Gleam { get; } = Fixed("Gleam", "F6CE68");

    /// <summary>The colours of the mud and of the light on it.</summary>
    public Material Mud { get; } = Fixed("Mud", "7A4420");
    public Material MudLight { get; } = Fixed("Light on the mud", "B0703A");

    /// <summary>The colours of the soap, which is also that of the line, and of the water.</summary>
    public Material Foam { get; } = Fixed("Foam", "FFFFFF");
    public Material Water { get; } = Fixed("Water", "9AD6DC");

    public ColorSet Green => Lacquer("0F4A3C", "1B624F");
    public ColorSet Petrol => Lacquer("0D4259", "185873");
    public ColorSet Plum => Lacquer("4C1C46", "642C5C");
    public ColorSet Night => Lacquer("161B3D", "272E5C");

    // The air has the colour of the page, so that no horizon is visible. The light is warm on each page, so that the path stays golden.
    private ColorSet Lacquer(string ground, string scroll)
    {
        var look = Look($"{ground} {GoldColor} {ground} {scroll}");
        look.gameCameraColors = look.menuCameraColors = Moods.Air(Palette.Read("#" + ground), Palette.Read("#C7A884"));
        return look;
    }
}
