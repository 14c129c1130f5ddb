using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A plum tree on a rock in the water. It grows branch by branch, and each branch blooms. Some petals lie on the water.</summary>
internal static class PlumTree
{
    private const string Trunk = "Hull 0,0 0.4,0.4 0.2,0.9 0.28,0.28 -0.1,1.9 0.22,0.22 0.2,2.8 0.14,0.14 0.1,3.4 0.06,0.06";
    private const string Twig = "Hull 0,0 0.16,0.16 0.7,0.2 0.13,0.13 1.3,0.7 0.1,0.1 2,0.9 0.04,0.04";

    // Clusters of blossoms in two sizes.
    private static readonly string[] Clusters =
        ["Turned 0,0.56 0.34,0.48 0.56,0.2 0.58,-0.1 0.4,-0.34 0,-0.42", "Turned 0,0.4 0.26,0.32 0.42,0.1 0.4,-0.14 0.24,-0.3 0,-0.34"];

    // For each branch: its height on the trunk, and its direction around the trunk in degrees.
    private static readonly (float Height, float Around)[] Branches = [(1.2f, 100), (1.6f, 250), (2.1f, 170), (2.4f, 20), (2.8f, 290), (3, 80)];

    /// <param name="time">The time at which the tree begins to grow.</param>
    public static SceneObject Build(double time, float size, ChinaPaints paints)
    {
        var piece = new SceneObject("Plum tree");
        piece.Solid("Facets 9", default, new Vector3(3, 1.1f, 2.4f) * size, paints.Rock);
        // The component `Tree` scales every growing part to 1, so the size is set on a parent.
        var frame = piece.Part("Frame", new(0, 0.3f * size, 0));
        frame.Transform.LocalScale = new(size);
        var trunk = frame.Part("Trunk", default);
        trunk.Solid(Trunk, default, Vector3.One, paints.Wood);
        trunk.Solid(Clusters[0], new(0, 3.4f, 0.1f), Vector3.One, paints.Blossom);
        foreach (var (i, (height, around)) in Branches.Index()) AddBranch(trunk.Part("Branch", new(0, height, 0), new(0, around, 0)), i, paints);
        foreach (var part in trunk.FindAll<Transform>()) part.SceneObject.Add<ScaleAnimator>(growth => growth.TriggerTime = (float)time);
        piece.Add<Tree>(tree =>
        {
            tree.TreeObject = trunk;
            tree.BranchDuration = 0.7f;
            tree.NextBranchStart = 0.6f;
            tree.EaseType = Ease.OutBack;
        });
        DropPetals(piece, size, paints);
        return piece;
    }

    private static void AddBranch(SceneObject branch, int number, ChinaPaints paints)
    {
        branch.Solid(Twig, default, Vector3.One, paints.Wood);
        foreach (var (i, place) in new Vector3[] { new(0.2f, 0.6f, 0.8f), new(-0.2f, 1, 1.4f), new(0.1f, 1.1f, 2) }.Index())
            branch.Solid(Clusters[(number + i) % 2], place, Vector3.One, (number + i) % 3 == 0 ? paints.Petals : paints.Blossom);
    }

    // The petals on the water are particles that stop after one frame.
    private static void DropPetals(SceneObject piece, float size, ChinaPaints paints)
    {
        var fallen = piece.Part("Fallen petals", new(0, 0.1f, 0));
        fallen.Add<ParticleSystem>(petals =>
        {
            petals.SetLook(Mesh.Shape("Flake"), paints.Petals);
            petals.SetEmitter(EmitterShape.Box, new(9 * size, 0.02f, 7 * size));
            petals.RateOverTime = 0;
            petals.Bursts = [new(0, 30)];
            petals.SetStart(lifetime: new(9, 9), speed: default, size: new(0.5f, 0.9f));
            petals.StartRotation = new(0, 360);
        });
        fallen.Add<ChinaTreeLeaves>();
    }
}
