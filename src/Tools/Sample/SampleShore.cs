using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// Examples for the depth texture and for changing meshes: a pool whose water foams around stones, a lantern with a lens flare, a balloon on a
/// spring, and a view that is drawn with lines.
/// </summary>
internal static class SampleShore
{
    public static void Build(SceneObject world)
    {
        AddPool(world);
        AddLantern(world);
        AddBalloon(world);
        AddSketch(world);
    }

    private static void AddPool(SceneObject world)
    {
        var water = new Material(Shaders.Water) { Color = new(0.25f, 0.5f, 0.75f, 0.8f) };
        water.SetColor("_FoamColor", SampleLook.Pale);
        water.SetFloat("_EdgeDepth", 0.25f);
        var pool = SampleWorld.Solid(world, "Pool", "Grid 20", new(17, -0.55f, -4), new(12, 1, 14), water);
        pool.Add<SampleWaves>();
        for (var i = 0; i < 5; i++)
            SampleWorld.Solid(world, "Stone", "Sphere 8", new(13 + i * 2, -1, -7 + i * i % 7 * 1.3f),
                new(1.4f + i * 0.3f, 1.6f, 1.5f), SampleWorld.Matte(SampleLook.Stone));
    }

    private static void AddLantern(SceneObject world)
    {
        // The lantern hangs behind the columns, so that jumping columns can hide its lens flare.
        var lantern = new SceneObject("Lantern", world);
        lantern.Transform.LocalPosition = new(-2.6f, 1.5f, 17);
        lantern.Add<LensFlare>(flare =>
        {
            flare.Picture = Resources.Load<Sprite>("pictures/glow")!;
            flare.Color = SampleLook.Accent;
            flare.Size = 0.2f;
            flare.Spots = [new(0, 1, Color.White), new(0, 0.25f, Color.White),
                new(0.7f, 0.15f, SampleLook.Pale * 0.4f), new(1.6f, 0.4f, SampleLook.Accent * 0.2f)];
        });
    }

    // Shows the middle of the view as a line drawing in a corner of the screen.
    private static void AddSketch(SceneObject world)
    {
        var pencil = new SceneObject("Sketch", world.Find<Camera>(includeInactive: true)!.SceneObject);
        pencil.Add<Camera>(lens =>
        {
            lens.Order = 1;
            lens.Viewport = new(0.03f, 0.72f, 0.25f, 0.17f);
            lens.FieldOfView = 30;
        });
        pencil.Add<EdgeDetection>(edges => (edges.EdgesOnly, edges.Background) = (0.8f, SampleLook.Pale));
    }

    private static void AddBalloon(SceneObject world)
    {
        var balloon = SampleWorld.Solid(world, "Balloon", "Sphere", new(0, 4, 0), new(0.9f), new(Shaders.Glowing) { Color = SampleLook.Accent });
        balloon.Add<Body>(body => body.UsesGravity = false);
        balloon.Add<SpringJoint>(joint =>
        {
            joint.ConnectedTo = world.Child("Runner")!.Transform;
            joint.ConnectedAnchor = new(0, 3, 0);
            joint.Strength = 30;
            joint.Damping = 1.5f;
        });
        balloon.Add<LineRenderer>(thread => thread.Color = SampleLook.Pale);
        balloon.Add<SampleThread>(thread => thread.End = world.Child("Runner")!.Transform);
    }
}

/// <summary>Moves circular waves over a mesh.</summary>
internal sealed class SampleWaves : Component
{
    private const float Height = 0.08f;

    private Mesh mesh = null!;
    private Vector3[] corners = [];

    protected override void Start()
    {
        // The original mesh is shared, so this component changes a copy. `Split` gives each triangle its own vertices, so that all edges are sharp.
        var renderer = SceneObject.Get<MeshRenderer>()!;
        renderer.Mesh = mesh = renderer.Mesh.Copy();
        mesh.Split();
        corners = [.. mesh.Vertices];
        Shaders.SetKeyword(Shaders.SoftShores, true);
    }

    protected override void Update()
    {
        foreach (ref var corner in corners.AsSpan()) corner.Y = Height * MathF.Sin(new Vector2(corner.X, corner.Z).Length() * 30 - (float)Clock.Time * 2);
        mesh.Reshape(corners);
    }
}

/// <summary>Draws the thread from a balloon to the object that holds it.</summary>
internal sealed class SampleThread : Component
{
    [Authored] public Transform End { get; set; } = null!;

    private LineRenderer line = null!;

    protected override void Awake()
    {
        line = SceneObject.Get<LineRenderer>()!;
        (line.Width, line.Points) = (0.05f, [default, default]);
    }

    protected override void LateUpdate() => (line.Points[0], line.Points[1]) = (Transform.Position, End.Position);
}
