/*
 * Builds the object tree of one level in code. Build hangs the content, whose floor is loaded by
 * path, beside the notes, which hold the sounds, markers and bursts, and then wires them into the
 * level component. BuildFloor is the template behind that path, so it runs apart from Build and
 * shares only the constants with it.
 */
namespace Segno.Game;

/// <summary>Creates the practice level, in which notes approach on an endless floor. The menu hides the level until it is unlocked.</summary>
internal static class PracticeObjects
{
    private const string Name = "Practice";
    private const int Channels = 9;
    private const int Markers = 10;

    private const float FloorSize = 240;
    private const float FieldWidth = 110;
    private const float FieldAhead = 60;

    public static void Build(SceneObject levels, SceneObject canvas)
    {
        var root = new SceneObject(Name, levels);
        var content = new SceneObject("Content", root);
        content.Add<PrefabLoader>(static loader => loader.SceneName = Name);
        // The path must match the Template attribute of BuildFloor, or the loader does not find
        // the floor.
        new SceneObject("Floor", content)
            .Add<PrefabLoader>(static loader => (loader.type, loader.OriginPrefabPath) = (PrefabLoader.LoaderType.Prefab, "Practice/Floor"));

        var notes = new SceneObject("Notes", root);
        var soundtrack = root.Add<LevelSoundtrack>();
        root.Add<PractiveLevel>(level =>
        {
            level.Name = Name;
            level.Title = Name;
            level.DataName = Name;
            level.UnlockINAPPName = LevelInAppName.Intro;
            level.ContentContainer = content;
            level.LevelSoundtrackObject = soundtrack;
            // This also keeps NewGameController from picking the level as a new player's first one
            // when the tutorial is off.
            level.HideWhenIsLocked = true;
            level.practiceUi = PracticeUI.Make(canvas);
            level.Tempo = 60;
            level.Sounds = BuildSounds(notes);
            // The stripe is very wide, because the line's sideways position at the time of the note is not known yet.
            var stripe = new Mesh([.. Mesh.Shape("Cube").Vertices.Select(static corner => corner * new Vector3(FieldWidth, 0.04f, 0.4f))],
                [.. Mesh.Shape("Cube").Triangles]);
            // All ten markers share the one stripe mesh, so a change to it shows in each of them.
            level.soundPS = [.. Enumerable.Range(1, Markers).Select(channel => RunMarks.BuildMarks($"Marker {channel}", stripe, 1, notes))];
            level.perfectTap = [.. Enumerable.Range(1, Markers).Select(channel => BuildBurst($"Burst {channel}", notes))];
            level.tapPS = RunMarks.BuildRings("Tap", 3.4f, notes);
            level.passedSoundsColor = Color.White.WithAlpha(0.7f);
            level.nextSoundsColor = Style.Crown;
        });
    }

    /// <summary>Creates a floor that moves with the line. Marks on the floor stay in place, so that the player can see the movement.</summary>
    [Template("Practice/Floor")]
    internal static SceneObject BuildFloor()
    {
        var root = new SceneObject("Floor") { Layer = Layers.Define("BACKGROUND") };
        root.Transform.LocalPosition = new(0, -0.5f, 0);
        root.Transform.LocalScale = new(FloorSize, 1, FloorSize);
        root.Add<BoxCollider>();
        root.Dress("Cube", Resources.Load<Material>("materials/Ground")!);

        var marks = new SceneObject("Marks", root).Add<ParticleSystem>();
        // Cancels the floor's scale: 240 * 1/240 = 1, so the marks are not stretched with it.
        marks.Transform.LocalScale = new(1 / FloorSize, 1, 1 / FloorSize);
        // Local values are multiplied by the floor's scale: 60 / 240 = 0.25 lies 60 units ahead.
        // The height of 0.52 less the floor's 0.5 leaves the marks 0.02 above the level's zero.
        marks.Transform.LocalPosition = new(0, 0.52f, FieldAhead / FloorSize);
        marks.SetFlow(rate: 0, max: 300);
        // With no rate over time, marks appear only while the floor moves. At 1.5 a unit and 12
        // seconds of life, the limit of 300 is reached above about 16.7 units a second.
        marks.RateOverDistance = 1.5f;
        marks.SetEmitter(EmitterShape.Box, new(FieldWidth * FloorSize, 0, 0));
        marks.StartAngles = new(90, 0, 0);
        marks.SetStart(lifetime: new(12, 12), speed: default, size: new(0.3f, 0.9f));
        marks.StartColor = Color.White.WithAlpha(0.35f);
        return root;
    }

    // Creates one sound source for each channel.
    private static SceneObject BuildSounds(SceneObject parent)
    {
        var sounds = new SceneObject("Sounds", parent);
        for (var channel = 1; channel <= Channels; channel++)
            new SceneObject($"tap{channel}", sounds).Add<SoundSource>(static player => player.Clip = Resources.Load<SoundClip>("sounds/Countdown"));
        return sounds;
    }

    private static ParticleSystem BuildBurst(string name, SceneObject parent)
    {
        var burst = new SceneObject(name, parent).Add<ParticleSystem>();
        // Together with the zero rate this keeps the burst silent until other code triggers it.
        burst.PlaysOnAwake = false;
        burst.RateOverTime = 0;
        burst.Shape = EmitterShape.Point;
        burst.ParticleMesh = Mesh.Shape("Crystal 6");
        burst.SetStart(lifetime: new(0.9f, 0.9f), speed: default, size: new(1.4f, 1.4f));
        // Over its 0.9 seconds a crystal rises 5 * 0.9 = 4.5 units.
        burst.Velocity = new(0, 5, 0);
        burst.RotationSpeed = 240;
        burst.StartColor = Style.Diamond;
        // Shrinks slowly at first and fastest at the end, where the slope is -2: halfway through
        // its life the crystal still has 0.75 of its size, about 1.05 of 1.4.
        burst.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -2, 0)]);
        return burst;
    }
}
