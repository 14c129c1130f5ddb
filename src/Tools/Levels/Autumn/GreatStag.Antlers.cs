using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The antlers and the maple leaves on them.
internal sealed partial class GreatStag
{
    // The hulls of the branches. The long tine and the short one grow out of the beam.
    private const string Beam = "0,-0.1,0.195,0.195 -0.225,0.65,0.17,0.17 -0.3,1.5,0.14,0.14 -0.15,2.4,0.105,0.105 0.2,3.25,0.05,0.05";
    private const string Long = "0,0,0.113,0.113 0.4,0.225,0.095,0.095 0.8,0.7,0.075,0.075 0.95,1.3,0.035,0.035";
    private const string Short = "0,0,0.1,0.1 0.3,0.225,0.08,0.08 0.55,0.65,0.035,0.035";

    // The distance between two overlapping leaves in world units.
    private const float Layer = 0.16f;

    // The position of each tine along the beam, its direction in degrees, and its hull.
    private static readonly (float Along, float Turn, string Shape)[] Tines =
        [(0.5f, 20, Short), (1.3f, -80, Long), (2, 30, Long), (2.2f, 190, Long), (2.9f, -90, Long), (3.1f, 80, Short)];

    // The places of the tufts on the right antler, and half the width of a leaf in each.
    private static readonly (Vector3 Place, float Size)[] Crown =
    [
        (new(0.2f, 14.4f, 0.8f), 2.4f), (new(-4.6f, 9.4f, -0.6f), 2.4f), (new(-4.2f, 15, 0.4f), 2.4f), (new(2.6f, 8.6f, 2.6f), 2.1f),
        (new(-0.6f, 11.2f, -5), 2.2f), (new(4, 12.6f, -0.6f), 2.1f),
    ];

    private void AddAntler(int side)
    {
        const float spread = -44;
        var antler = Head.Part("Antler", new(0.85f * side, 1.9f, -0.3f), new(0, 0, spread * side));
        Antlers.Add(antler);
        AddSkin(antler, Beam, coat.Horn);
        foreach (var (along, turn, tine) in Tines)
            AddSkin(antler.Part("Tine", HullScale * MeshShapes.OnHull(Beam, along, 0, 0), new(0, turn * side, 0)), tine, coat.Horn);
        foreach (var (i, (place, size)) in Crown.Index()) AddTuft(antler, new(side * place.X, place.Y, place.Z), size, 20 + 10 * side + i);
    }

    // Adds a tuft of overlapping leaves, which always faces the player.
    private void AddTuft(SceneObject antler, Vector3 place, float size, int number)
    {
        const int outer = 4;
        Tufts.Add(antler.Part("Tuft", place));
        var tuft = Tufts[^1].Part("Faces the player", default);
        tuft.Add<LookAtHero>(static look => look.camera = true);
        if (!hasLooseLeaves) tuft.Add<StaticObjectsContainer>();
        for (var i = 0; i < outer; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / outer + number);
            var away = new Vector3(0.95f * size * cos, 0.95f * size * sin, Layer * i);
            AddLeaf(tuft, away, MathF.Atan2(-cos, sin) * Maths.Degrees + 50 * Any(number, i) - 25, size, 1 + (number + i) % 2);
        }

        AddLeaf(tuft, new(0, 0, Layer * outer), 50 * Any(number, outer), size, 0);
    }

    // Adds a leaf with a bright half and a darker one.
    private void AddLeaf(SceneObject tuft, Vector3 place, float turn, float size, int shade)
    {
        var leaf = tuft.Part("Place", place, new(0, 0, turn + 180)).Part("Leaf", default);
        Leaves.Add(leaf);
        // Only loose leaves show their backs.
        var shape = (hasLooseLeaves ? "Card " : "Sheet ") + GreatLeaf.Half;
        foreach (var half in new[] { -1, 1 })
            leaf.Solid(shape, default, new Vector3(half, 1, 1) * size, coat.Leaves[half < 0 ? shade : shade + 1], new(90, 0, 0));
    }
}
