using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the race: asphalt, road paint, the red of the racing car, and the yellow of the cart. Neither light nor haze changes them.</summary>
internal sealed class RacePaints : Paints
{
    private const string Tar = "161D2B";

    public RacePaints()
    {
        Asphalt = Own("Asphalt", static look => look.Air, Shaders.Far);
        Patch = Own("Patch", static look => Color.Lerp(look.Air, Palette.Read("#" + Tar), 0.2f), Shaders.Far);
        Grit = Own("Grit", static look => Color.Lerp(look.Air, Color.White, 0.2f), Shaders.Far);
        Marking = Own("Marking", static look => Color.Lerp(look.Air, Palette.Read("#F3F6F7"), 0.72f), Shaders.Far);
    }

    /// <summary>The surface of the road, its shadows and repaired places, and its light grains.</summary>
    public Material Asphalt { get; }
    public Material Patch { get; }
    public Material Grit { get; }

    /// <summary>Old road paint, which is duller than the white line.</summary>
    public Material Marking { get; }

    public Material White { get; } = Flat("White", "#FFFFFF");
    public Material Black { get; } = Flat("Black", "#" + Tar);

    /// <summary>The colours of the racing car. Nothing else is red.</summary>
    public Material Red { get; } = Flat("Red", "#EE2A2E");
    public Material Shade { get; } = Flat("Red shade", "#B5152A");

    /// <summary>The colours of the other racing cars.</summary>
    public (Material Body, Material Shade) Blue { get; } = (Flat("Blue", "#33548A"), Flat("Blue shade", "#253E6B"));
    public (Material Body, Material Shade) Silver { get; } = (Flat("Pale", "#DDE4E8"), Flat("Pale shade", "#AEBBC6"));

    /// <summary>The colours of trees.</summary>
    public Material Leaves { get; } = Flat("Leaves", "#5E9A6C");
    public Material Shadow { get; } = Flat("Shadow", "#3F7A62");

    /// <summary>The colours of the cart. Nothing else is yellow.</summary>
    public Material Yellow { get; } = Flat("Yellow", "#FFCF1F");
    public Material Amber { get; } = Flat("Amber", "#E09A00");
    public Material Straw { get; } = Flat("Straw", "#FFF0B8");

    /// <summary>The ground at several times of the day and in several landscapes.</summary>
    public ColorSet Morning => Road("6E9DB8");
    public ColorSet Noon => Road("94C2BC");
    public ColorSet Evening => Road("8F80B8");
    public ColorSet Dusk => Road("E09C74");
    public ColorSet Night => Road("3F5590");
    public ColorSet Dawn => Road("2F6673");
    public ColorSet Meadow => Road("72AC7C");
    public ColorSet Sand => Road("DDB77C");

    // The path is fresh tar.
    private ColorSet Road(string asphalt) => Look($"{asphalt} {Tar} {asphalt} EE2A2E");

    private static Material Flat(string name, string color) => new(Shaders.Far, name) { Color = Palette.Read(color) };
}
