/*
 * Builds a world object and fills it step by step: camera, light, ground, a square path with
 * gates, exhibits, the runner, a title and columns. Most visible shapes come from `Solid`, which
 * `SampleSurfaces` uses too. That class looks up the runner by name, so `AddRunner` must come
 * before it. The columns are handed to the song through its `Columns`. Heights share one scale:
 * the ground's top is at -1 and the path's top at 0.
 */
using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Builds the 3D scene of the sample.</summary>
public static class SampleWorld
{
    /// <summary>The distance from the middle of the square path to each of its sides.</summary>
    private const float Side = 5;

    private const float PathWidth = 2;

    /// <summary>
    /// Falls from 1 to 0 over a particle's life. The gates use it for size, the runner's embers for
    /// opacity.
    /// </summary>
    private static readonly Curve Fading = new(new(0, 1), new(1, 0));

    /// <summary>
    /// Each call makes a new material, so loops that build many solids keep one in a variable.
    /// </summary>
    internal static Material Matte(Color color) => new(Shaders.Diffuse) { Color = color };

    public static void Build(SceneObject root, SampleSong song)
    {
        var world = new SceneObject("World", root);
        world.Add<SampleLook>();
        AddCamera(world);
        AddLight(world);
        AddGround(world);
        AddPath(world);
        AddExhibits(world);
        AddRunner(world);
        AddTitle(world);
        AddColumns(world, song);
        SampleShore.Build(world);
        SampleSurfaces.Build(world);
    }

    private static void AddCamera(SceneObject world)
    {
        // The arm rotates in the middle, and the camera at its end swings around the scene.
        var arm = new SceneObject("CameraArm", world);
        arm.Add<SampleSway>();
        var camera = new SceneObject("Camera", arm) { Tag = "MainCamera" };
        camera.Transform.LocalPosition = new(0, 15, -25);
        // From 15 up and 25 back, a pitch of 26 degrees aims about 2.8 above the middle: 15 - 25 *
        // tan(26°).
        camera.Transform.LocalEulerAngles = new(26, 0, 0);
        camera.Add<Camera>(lens => (lens.Clear, lens.FieldOfView) = (CameraClear.Sky, 54));
    }

    private static void AddLight(SceneObject world)
    {
        var sun = new SceneObject("Sun", world) { Tag = "MainLight" };
        sun.Transform.LocalEulerAngles = new(48, 35, 0);
        sun.Add<Light>(light => (light.Color, light.Intensity) = (new(1, 0.92f, 0.85f), 0.6f));
    }

    private static void AddGround(SceneObject world)
    {
        var ground = Solid(world, "Ground", "Cube", new(0, -1.5f, 0), new(240, 1, 240), Matte(SampleLook.Stone));
        ground.Add<BoxCollider>();

        var stone = Matte(SampleLook.Stone);
        for (var i = 0; i < 260; i++)
        {
            var place = new Vector3(Chance.Range(-50f, 50), 0, Chance.Range(-14f, 75));
            // Blocks that would land around the path or between it and the camera are skipped, so
            // fewer than 260 may appear.
            if (MathF.Abs(place.X) < 12 && place.Z < 20) continue;
            // Blocks grow with their distance from the middle: 50 units away adds 3 to the height.
            var height = Chance.Range(0.5f, 2) + place.Length() * 0.06f;
            // Half the height minus 1 stands the block on the ground: a height of 4 puts its
            // centre at 1 and its foot at -1.
            Solid(world, "Block", "Cube", place with { Y = height / 2 - 1 }, new(Chance.Range(1f, 3), height, Chance.Range(1f, 3)), stone);
        }
    }

    private static void AddPath(SceneObject world)
    {
        var pale = Matte(SampleLook.Pale);
        var stone = Matte(SampleLook.Stone);
        for (var i = 0; i < 4; i++)
        {
            // All sides are built at the same position. The rotation of this parent moves them to their places.
            var side = new SceneObject("Side", world);
            side.Transform.LocalEulerAngles = new(0, 90 * i, 0);
            // The length is 2 * 5 + 2 = 12, so a side reaches from -6 to 6 and covers the corners
            // at both ends, where it overlaps its neighbours.
            Solid(side, "Path", "Cube", new(0, -0.5f, -Side), new(2 * Side + PathWidth, 1, PathWidth), pale).Add<BoxCollider>();

            // The wall spans -6.1 to -5.5 and closes the end of the side at -6. Its foot at -0.1
            // sinks into the path.
            var wall = Solid(side, "Wall", "Cube", new(-Side - 0.8f, 0.55f, -Side), new(0.6f, 1.3f, PathWidth + 0.1f), stone);
            wall.Tag = SampleRunner.WallTag;
            wall.Add<BoxCollider>();
            AddGate(side, i);
        }
    }

    private static void AddGate(SceneObject side, int number)
    {
        var gate = new SceneObject("Gate", side);
        gate.Transform.LocalPosition = new(0, 0, -Side);
        var posts = new List<Renderer>();
        // Posts at 1.2 stand just outside the path, whose half width is 1. Each has its own
        // material, so one can change its look without the others.
        foreach (var end in new[] { -1, 1 })
            posts.Add(Solid(gate, "Post", "Cylinder 12", new(0, 1.1f, end * 1.2f), new(0.3f, 2.2f, 0.3f), new(Shaders.Glowing) { Color = SampleLook.Stone })
                .Get<MeshRenderer>()!);

        // The trigger is as deep as the path is wide and reaches from the path's top to a height
        // of 2.
        gate.Add<BoxCollider>(volume => volume.SetTrigger(center: new(0, 1, 0), size: new(0.4f, 2, 2)));
        gate.Add<SoundSource>(source =>
        {
            source.Clip = Resources.Load<SoundClip>("sounds/Diamond");
            source.Volume = 0.4f;
            // Gates 0 to 3 get the pitches 1, 1.25, 1.5 and 1.75. Dividing by an integer 4 would
            // give 1 for all of them.
            source.Pitch = 1 + number / 4f;
        });
        gate.Add<ParticleSystem>(sparks =>
        {
            sparks.PlaysOnAwake = false;
            sparks.SetEmitter(EmitterShape.Hemisphere, new(1.5f));
            sparks.SetStart(lifetime: new(0.5f, 1.2f), speed: new(2, 6), size: new(0.08f, 0.28f));
            sparks.Gravity = 9;
            sparks.RotationSpeed = 240;
            sparks.SizeOverLife = Fading;
            sparks.SetLook(Mesh.Shape("Cube"), Matte(SampleLook.Accent));
        });
        gate.Add<SampleGate>(component => component.Posts = posts);
    }

    private static void AddExhibits(SceneObject world)
    {
        var shapes = new[] { "Sphere", "Cone 4", "Torus", "Prism 6" };
        var pale = new Material(Shaders.Glowing) { Color = SampleLook.Pale };
        for (var i = 0; i < shapes.Length; i++)
        {
            // Quarter turns put one exhibit in each corner, 3.39 from the middle. The plinth's
            // radius of 1 and the hill's radius of 2 leave a gap between them.
            var turned = Vector3.Transform(new(-2.4f, 0, -2.4f), Maths.FromEuler(new(0, 90 * i, 0)));
            Solid(world, "Plinth", "Cylinder", turned with { Y = -0.6f }, new(2, 0.8f, 2), Matte(SampleLook.Stone)).Add<BoxCollider>();
            Solid(world, shapes[i], shapes[i], turned with { Y = 0.7f }, new(1.3f), pale).Add<SampleSpin>();
        }

        // A cone needs a mesh collider. Loose cubes fall on it and roll away.
        var hill = Solid(world, "Hill", "Cone 8", new(0, -0.25f, 0), new(4, 1.5f, 4), Matte(SampleLook.Pale));
        hill.Add<MeshCollider>(collider => collider.Mesh = Mesh.Shape("Cone 8"));
        var spring = new SceneObject("Spring", world);
        spring.Transform.LocalPosition = new(0, 7, 0);
        spring.Add<SampleSpring>(component => component.Material = Matte(SampleLook.Accent));
    }

    private static void AddRunner(SceneObject world)
    {
        var bright = new Material(Shaders.Glowing) { Color = SampleLook.Pale };
        bright.SetColor("_EmissionColor", SampleLook.Accent * 0.25f);
        var runner = new SceneObject("Runner", world);
        runner.Transform.LocalPosition = new(0, 0.5f, -Side);
        runner.Add<BoxCollider>();
        runner.Add<Body>();

        // The visible cube is a child, so that shaking it does not affect the collider.
        var cube = Solid(runner, "Cube", "Cube", Vector3.Zero, Vector3.One, bright);
        runner.Add<SampleRunner>(component => component.Look = cube.Transform);
        runner.Add<TrailRenderer>(trail =>
        {
            trail.Lifetime = 1.4f;
            trail.StartWidth = 0.7f;
            trail.StartColor = SampleLook.Accent;
            trail.EndColor = SampleLook.Accent.WithAlpha(0);
        });
        runner.Add<Light>(lamp =>
        {
            lamp.Kind = LightKind.Point;
            lamp.Color = SampleLook.Accent;
            lamp.Range = 7;
            lamp.Intensity = 1.3f;
        });

        var glow = new SceneObject("Glow", runner);
        glow.Add<ParticleSystem>(embers =>
        {
            // Embers come from movement alone: 3 for each unit travelled, none while the runner
            // stands still.
            embers.RateOverTime = 0;
            embers.RateOverDistance = 3;
            embers.SetEmitter(EmitterShape.Box, new(0.8f));
            embers.SetStart(lifetime: new(0.6f, 1.6f), speed: new(0.3f, 1.2f), size: new(0.1f, 0.4f));
            embers.StartColor = SampleLook.Accent;
            embers.AlphaOverLife = Fading;
            embers.SharedMaterial = new(Shaders.ParticleAdditive) { Texture = Resources.Load<Sprite>("pictures/glow")?.TextureFor(64) };
        });
    }

    private static void AddTitle(SceneObject world)
    {
        var title = new SceneObject("Title", world);
        title.Transform.LocalPosition = new(0, 8.5f, 19);
        title.Add<TextMesh>(text => (text.Text, text.CharacterSize) = ("Segno", 5));
    }

    private static void AddColumns(SceneObject world, SampleSong song)
    {
        var pale = Matte(SampleLook.Pale);
        // Subtracting half of the last index centres the row: 5 bands would give -2.6, -1.3, 0,
        // 1.3 and 2.6. Columns are added in the order of the bands, from left to right.
        for (var i = 0; i < SampleSong.Bands; i++)
            song.Columns.Add(Solid(world, "Column", "Cube", new((i - (SampleSong.Bands - 1) / 2f) * 1.3f, 0, 15), Vector3.One, pale).Transform);
    }

    /// <summary>
    /// Place and size are local to the parent, so a turned parent, such as a side of the path,
    /// carries its solids along.
    /// </summary>
    internal static SceneObject Solid(SceneObject parent, string name, string shape, Vector3 place, Vector3 size, Material material)
    {
        var solid = new SceneObject(name, parent);
        (solid.Transform.LocalPosition, solid.Transform.LocalScale) = (place, size);
        solid.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (Mesh.Shape(shape), material));
        return solid;
    }
}
