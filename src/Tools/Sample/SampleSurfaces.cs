/*
 * Places four balls on plinths in a slanting row, each with its own shader, and a ball of lines
 * after them. `Build` expects the world to hold the runner already, because one ball's component
 * needs it as a target. The two components write shader values into the material of their own
 * ball.
 */
using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A row of balls with less common shaders.</summary>
internal static class SampleSurfaces
{
    public static void Build(SceneObject world)
    {
        var place = new Vector3(-10.5f, 0.9f, 9);
        foreach (var shader in new[] { Shaders.Scanning, Shaders.ColorPoint, Shaders.Caustic, Shaders.Hologram })
        {
            SampleWorld.Solid(world, "Plinth", "Cylinder", place with { Y = -0.6f }, new(2.4f, 0.8f, 2.4f), SampleWorld.Matte(SampleLook.Stone));
            var ball = SampleWorld.Solid(world, shader, "Sphere", place, new(2), new(shader) { Color = SampleLook.Accent });
            // The steps add up: four of them lead from (-10.5, 0.9, 9) to (-12.9, 0.9, -3.8),
            // where the wire goes.
            place += new Vector3(-0.6f, 0, -3.2f);
            if (shader == Shaders.Scanning) ball.Add<SampleScan>();
            if (shader == Shaders.ColorPoint) ball.Add<SamplePoint>(point => point.Target = world.Child("Runner")!.Transform);
        }

        AddWire(world, place);
    }

    private static void AddWire(SceneObject world, Vector3 place)
    {
        var solid = Mesh.Shape("Sphere 8");
        var ends = new List<Vector3>();
        // Three indices form a triangle, and each corner is paired with the next. The last one
        // wraps round: positions 3, 4 and 5 give the edges 3-4, 4-5 and 5-3.
        for (var i = 0; i < solid.Triangles.Count; i++)
            ends.AddRange([solid.Vertices[solid.Triangles[i]], solid.Vertices[solid.Triangles[i % 3 == 2 ? i - 2 : i + 1]]]);

        var wire = SampleWorld.Solid(world, "Wire", "Sphere 8", place, new(2), new(Shaders.Wire) { Color = SampleLook.Pale });
        wire.Get<MeshRenderer>()!.Mesh = Mesh.Lines(ends);
        wire.Add<SampleSpin>();
    }
}

/// <summary>Moves a band of light across an object.</summary>
internal sealed class SampleScan : Component
{
    private Material material = null!;

    protected override void Start()
    {
        material = SceneObject.Get<MeshRenderer>()!.Material;
        material.SetMatrix("targetLocalPosM4", Transform.WorldToLocal);
        material.SetFloat("blendSpacing", 0.3f);
        Tween.Number(this, material, "maxForwardTargetPos", 0.7f, 2).SetFrom(-0.7f).SetLoops(-1);
    }
}

/// <summary>Darkens the parts of an object that are far from a target.</summary>
internal sealed class SamplePoint : Component
{
    private const float Reach = 3.7f;

    [Authored] public Transform Target { get; set; } = null!;

    private Material material = null!;

    protected override void Start() => material = SceneObject.Get<MeshRenderer>()!.Material;

    /// <summary>
    /// W carries the reach beside the position in XYZ. The position is sent again on each call,
    /// because the target can move.
    /// </summary>
    protected override void LateUpdate() => material.SetVector("_PointPos", new(Target.Position, Reach));
}
