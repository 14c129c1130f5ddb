using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Most pieces of scenery beside a path, as a player sees them, in an endless loop: <c>drive --scene Scenery</c>. The head runs without a song or a
/// game around it.
/// </summary>
public sealed partial class SceneryShow
{
    private const string Level = "Piano";

    // Seconds from the time for which a piece is built until the head passes the piece.
    private const float Lead = 1.4f;

    private const float SkyFor = 7;

    /// <summary>Name of the head's object, by which other components find it.</summary>
    private const string Runner = "Runner";

    private readonly CourseBuilder course = new(Level);
    private readonly float beat;
    private double time = 3;
    private int count;
    private float skyFrom;

    private SceneryShow() => beat = course.Beat;

    [Template("Scenery")]
    public static SceneObject Build() => new SceneryShow().BuildScene();

    private SceneObject BuildScene()
    {
        ShowStones();
        ShowGarden();
        ShowFlora();
        ShowFauna();
        ShowLights();
        ShowWhirls();
        ShowGlows();
        ShowConcert();
        ShowRocks();
        ShowWoods();
        ShowWaters();
        ShowBeach();
        ShowTown();
        ShowFair();
        ShowRides();
        ShowWorks();
        ShowAmplifier();
        ShowFarm();
        ShowWinter();
        ShowFestival();
        ShowSketch();
        ShowToys();
        ShowBlocks();
        ShowGadgets();
        ShowWayside();
        ShowMotorway();
        ShowFacings();
        ShowInk();
        ShowSky();
        LayFloor();
        LayLand();

        var sun = new SceneObject("MainLight", course.Root) { Tag = "MainLight" };
        sun.Transform.LocalEulerAngles = new(50, -35, 0);
        sun.Add<Light>(light => (light.Intensity, light.ShadowStrength) = (0.92f, 0.85f));
        var head = course.Root.Part(Runner, new(0, 0.5f, 0));
        head.Dress("Cube", Matte("Head", 1, 1, 1));
        // The line's layer, so that triggers for the line react to the head as well.
        head.Layer = Layers.Define("HARACTER");
        head.Add<BoxCollider>();
        head.Add<Body>(static body => body.IsKinematic = true);
        var rig = course.Root.Part("Rig", default);
        var camera = rig.Part("Camera", new Vector3(0, 17, -17) * course.Zoom + new Vector3(0, 0, 4), new(45, 0, 0));
        camera.Tag = "MainCamera";
        camera.Add<Camera>();
        camera.Add<LookCamera>();
        course.Root.Add<SceneryClock>(clock =>
        {
            clock.Length = (float)time;
            clock.Head = head.Transform;
            clock.Rig = rig.Transform;
            clock.SkyFrom = skyFrom;
            clock.SkyFor = SkyFor;
        }).Way = course.Way;
        return course.Root;
    }

    private void LayFloor()
    {
        var floor = new CourseFloor(course.Way, new(0, 2.6f, 0, 1, Matte("Ground", 0.55f, 0.58f, 0.67f)));
        FloorMotion[] motions =
        [
            static (piece, comes, _) => piece.Comes(comes, new(0, -7, 0)),
            static (piece, comes, _) => piece.Lands(comes, 12),
            static (piece, comes, goes) => piece.Comes(comes, piece.Transform.Right * 12).Leaves(goes, new(0, -12, 0)),
            static (piece, comes, _) => piece.Unfolds(comes, new(0, 0, 160)).Grows(comes),
        ];
        foreach (var (i, motion) in motions.Index()) floor.Change(floor.Styles[0] with { From = 6 + 10 * i, Motion = motion });
        floor.Lay(_ => course.Root);
        // If the scenery takes longer than the song, the head runs straight ahead after the song.
        if (time > course.Song.End) CourseFloor.LaySlab(course.Root, course.Way.At(course.Song.End), course.Way.At(time + SkyFor), floor.Styles[0]);
    }

    private void LayLand()
    {
        var land = Matte("Land", 0.27f, 0.38f, 0.46f);
        course.Land(land);
        var (from, to) = (course.Things[^1].Get<MeshRenderer>()!.Bounds.Max.Z, course.Way.At(time + SkyFor).Z);
        if (to > from)
            course.Solid("Plane", course.OnGround(time, true, 0) with { Place = new(0, -course.Depth, (from + to) / 2) }, new(400, 0.001f, to - from), land);
    }

    private void Add(bool isLeft, float away, Func<double, SceneObject> make, double length = 2)
    {
        course.Put(make(time), course.Side(time + Lead, isLeft, away).Straight);
        time += length;
    }

    // Puts pieces of scenery on the ground, alternately on the left and on the right of the path.
    private void Stand(float away, params ReadOnlySpan<Func<double, SceneObject>> things)
    {
        foreach (var thing in things)
        {
            count++;
            course.Put(thing(time), course.OnGround(time + Lead, count % 2 == 0, away));
            time += 0.5;
        }
    }

    // Puts `count` similar pieces beside the path, alternately on the left and on the right.
    private void Row(int count, float away, double length, Func<double, int, SceneObject> make)
    {
        for (var i = 0; i < count; i++) Add(i % 2 == 0, away, t => make(t, i), length);
    }

    // Puts a long piece beside the path. The piece points straight ahead and does not follow the turns.
    private void Along(bool isLeft, Func<double, SceneObject> make, float away = 5, double length = 1.4)
    {
        course.Put(make(time), course.Side(time + Lead, isLeft, away).Straight);
        time += length;
    }

    private static Material Matte(string name, float red, float green, float blue) => new(Shaders.Diffuse, name) { Color = new(red, green, blue) };
}
