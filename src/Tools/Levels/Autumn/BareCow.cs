using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The cow under the wool: bony and pink, with dark patches of hair. One patch surrounds an eye.</summary>
internal sealed partial class BareCow(AutumnPaints paints)
{
    /// <summary>Adds the trunk from the side. Its origin is its middle, and it is 10 units long. The neck is on the left.</summary>
    public void AddTrunk(SceneObject part, int layer)
    {
        AddUdder(part.Part("Udder", new(1.9f, -1.5f, 0)).Sized(0.9f), layer);
        var trunk = Bony.Outline(0.5f, (-5.3f, 0.4f), (-4.9f, 2.2f), (-3.3f, 2.8f), (-1.6f, 1.5f), (1.6f, 1.3f), (2.8f, 2.7f), (3.9f, 2), (5.1f, 2.1f),
            (5.2f, 0.2f), (4.5f, -1.6f), (2.6f, -1), (0.6f, -2.3f), (-1.8f, -2.9f), (-4, -2.4f));
        part.Draw(layer + 2, paints.Skin, Ink.Shape(trunk));
        part.DrawAll(layer + 3, paints.Hair,
        [
            Bony.Patch(trunk, 2, 4, (1.2f, 0), (0.2f, -0.9f), (-1.2f, -0.5f), (-2.4f, -1), (-3.4f, 0.4f)),
            Bony.Patch(trunk, 6, 9, (3.6f, -0.6f), (3.7f, 0.8f)),
        ]);
        AddRibs(part, layer + 4, (-2.9f, -1.5f), (-1.9f, -1.5f), (-0.9f, -1.5f));
        part.Draw(layer + 4, paints.SkinShade, Ink.Stroke(new(2.9f, 2.1f, 0.1f), new(2.5f, 0.8f, 0.22f), new(2.7f, -0.6f, 0.08f)));
    }

    // Adds short strokes for the ribs. They start at the given points.
    private void AddRibs(SceneObject part, int layer, params (float X, float Y)[] ribs) =>
        part.DrawAll(layer, paints.SkinShade, ribs.Select(static rib =>
            Ink.Stroke(Ink.Round(new(rib.X + 0.1f, rib.Y + 0.5f, 0.06f), new(rib.X + 0.15f, rib.Y, 0.2f), new(rib.X - 0.1f, rib.Y - 0.7f, 0.06f)))));

    /// <summary>Adds the trunk of an upright cow from the front. Its origin is its middle. It is 5 units wide and 6 units high.</summary>
    public void AddChest(SceneObject part, int layer)
    {
        var trunk = Bony.Twofold(0.5f, (0, 3.2f), (1.5f, 3.2f), (2.5f, 2.5f), (2.3f, 0.8f), (1.6f, -0.6f), (2.5f, -1.4f), (2.4f, -2.5f), (1, -3.1f), (0, -3));
        part.Draw(layer + 2, paints.Skin, Ink.Shape(trunk));
        part.DrawAll(layer + 3, paints.Hair,
        [
            Bony.Patch(trunk, 1, 4, (1, -0.1f), (0.9f, 1.2f), (0.2f, 2)),
            Bony.Patch(trunk, 10, 12, (-1.2f, -0.9f), (-0.9f, -1.7f), (-1.3f, -2.4f)),
        ]);
        foreach (var side in Pages.Sides)
            part.DrawAll(layer + 4, paints.SkinShade, new[] { 0, 0.65f, 1.3f }.Select(low => Ink.Stroke(Ink.Round(new(0.35f * side, 1.3f - low, 0.06f),
                new(0.9f * side, 1.2f - low, 0.18f), new((1.6f - 0.15f * low) * side, 0.8f - low, 0.06f)))));
        AddUdder(part.Part("Udder", new(0, -1.7f, 0)), layer + 5);
    }

    /// <summary>Adds the trunk from behind. Its origin is its middle. It is 8 units wide and 6 units high.</summary>
    public void AddRump(SceneObject part, int layer)
    {
        AddUdder(part.Part("Udder", new(0, -1.3f, 0)).Sized(1.2f), layer);
        var rump = Bony.Twofold(0.6f, (0, 2.5f), (1.6f, 2.3f), (2.7f, 3), (3.9f, 1.8f), (4, -0.6f), (3.3f, -2.9f), (1.6f, -2.9f), (1.1f, -1.4f), (0, -0.8f));
        part.Draw(layer + 2, paints.Skin, Ink.Shape(rump));
        part.Draw(layer + 3, paints.Hair, Bony.Patch(rump, 1, 5, (2.2f, -1.6f), (1.4f, -0.4f), (1.9f, 0.8f)));
        part.Draw(layer + 4, paints.SkinShade, Ink.Stroke(new(0, 2.2f, 0.06f), new(0.05f, 0.8f, 0.26f), new(0, -0.7f, 0.1f)));
    }

    // Adds an udder that hangs from the origin.
    private void AddUdder(SceneObject part, int layer)
    {
        part.DrawAll(layer, paints.SkinShade, new[] { -0.8f, 0, 0.8f }.Select(static x => Ink.Stroke(new(x, -0.8f, 0.5f), new(1.15f * x, -1.7f, 0.36f))));
        part.Draw(layer + 1, paints.Udder, Bony.Twofold(0.5f, (0, 0.3f), (1.1f, 0.2f), (1.3f, -0.7f), (0.7f, -1.2f), (0, -1.1f)));
    }

    /// <summary>Adds a leg with thick joints, which hangs from the origin.</summary>
    /// <param name="isFar">Whether the leg is on the far side, and darker.</param>
    /// <param name="thigh">The width of the leg at the top.</param>
    /// <param name="bend">The distance by which the knee lies to the right. A negative one lies to the left.</param>
    public void AddLeg(SceneObject part, int layer, float length, bool isFar, float thigh, float bend)
    {
        var (knee, ankle) = (new Vector2(bend, -0.52f * length), new Vector2(0.3f * bend, -length + 1));
        part.DrawAll(layer, isFar ? paints.SkinShade : paints.Skin,
        [
            Ink.Stroke(new(0, 0.9f, 0.5f * thigh), new(0, 0.3f, thigh), new(-0.2f * bend, -0.2f * length, 0.62f * thigh),
                new(0.8f * bend, -0.44f * length, 0.6f), new(knee, 0.5f)),
            Ink.Stroke(new(knee, 0.56f), new(ankle, 0.44f), new(0.3f * bend, -length + 0.5f, 0.5f)),
            Oval(knee.X, knee.Y, 1.1f, 1), Oval(ankle.X, ankle.Y, 0.74f, 0.66f),
        ]);
        AddHoof(part, layer + 2, new(ankle.X, -length + 0.8f), -Vector2.UnitY);
    }

    /// <summary>Adds a leg that is used like an arm.</summary>
    public void AddArm(SceneObject part, int layer, Vector2 shoulder, Vector2 elbow, Vector2 wrist)
    {
        part.DrawAll(layer, paints.SkinShade,
        [
            Ink.Stroke(new(shoulder, 1.2f), new(elbow, 0.7f)), Ink.Stroke(new(elbow, 0.66f), new(wrist, 0.5f)),
            Oval(shoulder.X, shoulder.Y, 1.2f, 1.2f), Oval(elbow.X, elbow.Y, 1, 1), Oval(wrist.X, wrist.Y, 0.7f, 0.7f),
        ]);
        AddHoof(part, layer + 1, wrist, Vector2.Normalize(wrist - elbow));
    }

    /// <summary>Adds a cloven hoof. It starts at `ankle` and points in the direction `way`.</summary>
    public void AddHoof(SceneObject part, int layer, Vector2 ankle, Vector2 way)
    {
        part.Draw(layer, paints.Ink, At(-0.34f, 0), At(-0.64f, 0.8f), At(-0.08f, 0.8f), At(0, 0.5f), At(0.08f, 0.8f), At(0.64f, 0.8f), At(0.34f, 0));

        Vector2 At(float aside, float ahead) => ankle + aside * new Vector2(-way.Y, way.X) + ahead * way;
    }
}
