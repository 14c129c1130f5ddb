/*
 * Builds the front of a house from flat boards and cubes, and schedules its lights and door on the
 * song's clock. `Build` sets up walls and roof, then hands the same piece to the helpers for
 * beams, door and windows. Smaller z is nearer to the viewer, so each layer of detail sits at a
 * slightly lower z than the one it covers.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The half-timbered house at the end of the path. Its windows light up in time with the song.</summary>
internal sealed class HomeHouse(AutumnPaints paints, float depth)
{
    /// <summary>
    /// Heights count from the path, not from the ground, which lies `depth` below it.
    /// </summary>
    private const float Half = 6.6f, Eaves = 7.4f, Ridge = 13.6f, Deep = 11;

    // Half the width of the door (`Door`), and its full height (`Lintel`).
    private const float Door = 1.9f, Lintel = 4.9f;

    private readonly Material night = new(Shaders.Unlit, "Night pane") { Color = Palette.Read("#39425E") };
    private readonly Material plaster = new(Shaders.Unlit, "Plaster") { Color = Palette.Read("#E9D3B4") };
    private readonly Material timber = new(Shaders.Unlit, "Timber") { Color = Palette.Read("#5A2C28") };
    private readonly Material tiles = new(Shaders.Unlit, "Tiles") { Color = Palette.Read("#B8452A") };
    private readonly Material hall = new(Shaders.Unlit, "Hall") { Color = Palette.Read("#F08A2C") };

    /// <summary>Builds the house. Its origin is the middle of the door's lower edge, at the height of the path.</summary>
    public SceneObject Build(IReadOnlyList<double> taps, double end, float beat)
    {
        var piece = new SceneObject("Home");
        // The walls reach 0.5 below the ground so that no gap shows. Invariant formatting keeps
        // decimal points, because commas separate the coordinates.
        piece.Board(FormattableString.Invariant($"{-Half},{-depth - 0.5f} {Half},{-depth - 0.5f} {Half},{Eaves} 0,{Ridge} {-Half},{Eaves}"),
            new(0, 0, Deep / 2), 1, 1, Deep, plaster);
        piece.Board("-8.4,5.4 0,13.3 8.4,5.4 8.4,7 0,15 -8.4,7", new(0, 0, Deep / 2 - 0.2f), 1, 1, Deep + 1.6f, tiles);
        piece.Solid("Cube", new(-4, 13, 5), new(1.5f, 5, 1.5f), timber);
        AddTimber(piece);
        // The door starts to open six beats before `end` and takes two, so it stands open for the
        // last four.
        AddDoor(piece, end - 6 * beat, beat);
        (float X, float Y, float Width, float Height)[] windows = [(-4.3f, 3, 2, 2.3f), (4.3f, 3, 2, 2.3f), (-2, 8.4f, 1.6f, 1.9f), (2, 8.4f, 1.6f, 1.9f)];
        // Windows take the taps in order, lower pair first. With two taps, the last three windows
        // share the second. `taps` must not be empty, or the index becomes -1.
        foreach (var (i, (x, y, width, height)) in windows.Index())
            AddWindow(piece.Part("Window", new(x, y, -0.12f)), width, height, taps[Math.Min(i, taps.Count - 1)]);
        return piece;
    }

    private void AddTimber(SceneObject piece)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // The corner post runs from 0.3 below the ground to 0.3 above the eaves.
            Beam(new(side * (Half - 0.3f), (Eaves - depth) / 2), 0.6f, Eaves + depth + 0.6f, 0);
            Beam(new(side * 2.35f, 3), 0.5f, 6, 0);
            Beam(new(side * 4.5f, 8.2f), 0.4f, 3.2f, side * 38);
        }

        Beam(new(0, 6.3f), 2 * Half, 0.6f, 0);
        Beam(new(0, 10.4f), 6, 0.5f, 0);
        Beam(new(0, 9), 0.45f, 5.4f, 0);

        void Beam(Vector2 middle, float width, float height, float turn) =>
            piece.Solid("Cube", new(middle, -0.04f), new(width, height, 0.16f), timber, new(0, 0, turn));
    }

    // Adds the door, whose leaves swing open at `opens`, and the light that falls out of it.
    private void AddDoor(SceneObject piece, double opens, float beat)
    {
        piece.Solid("Cube", new(0, Lintel / 2, -0.06f), new(2 * Door, Lintel, 0.1f), hall);
        piece.Solid("Cube", new(0, Lintel + 0.2f, -0.12f), new(2 * Door + 1, 0.5f, 0.3f), timber);
        // The hinge sits at the door's edge, so the leaf is shifted half its width inwards. The
        // leaves are built open; the opposite turn of 112 degrees holds them shut until `opens`.
        foreach (var side in new[] { -1, 1 })
            piece.Part("Hinge", new(side * Door, Lintel / 2, -0.2f), new(0, side * -112, 0)).Unfolds(opens, new(0, side * 112, 0), 2 * beat)
                .Solid("Cube", new(-side * Door / 2, 0, 0), new(Door, Lintel, 0.16f), tiles);
        var light = piece.Part("Light", default).Grows(opens, 2 * beat);
        // Tilted by 90 degrees, this glow lies flat, 0.1 above the ground.
        light.Glow(new(0, 0.1f - depth, -3), 26, paints.Glow, AutumnPaints.Flame.WithAlpha(0.7f), tilt: 90);
        light.Glow(new(0, 2.6f, -0.6f), 9, paints.Glow, AutumnPaints.Flame.WithAlpha(0.4f), tilt: 0);
    }

    private void AddWindow(SceneObject place, float width, float height, double lights)
    {
        place.Solid("Cube", default, new(width + 0.4f, height + 0.4f, 0.12f), timber);
        // The pane's front at z -0.13 lies between those of the frame (-0.06) and the bars
        // (-0.19).
        place.Solid("Cube", new(0, 0, -0.08f), new(width, height, 0.1f), night).Lights(lights, Palette.Read("#FFD878"));
        place.Solid("Cube", new(0, 0, -0.14f), new(0.16f, height, 0.1f), timber);
        place.Solid("Cube", new(0, 0.1f * height, -0.14f), new(width, 0.16f, 0.1f), timber);
    }
}
