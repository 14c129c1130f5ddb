using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// All pieces of scenery beside a path, as a player sees them, again and again: <c>drive --scene Scenery</c>. The head runs without a song or a
/// game around it.
/// </summary>
public static class SceneryShow
{
    private const string Level = "Piano";

    [Template("Scenery")]
    public static SceneObject Build()
    {
        var course = new CourseBuilder(Level);
        var length = Fill(course);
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

        var sun = new SceneObject("MainLight", course.Root) { Tag = "MainLight" };
        sun.Transform.LocalEulerAngles = new(50, -35, 0);
        sun.Add<Light>(light => (light.Intensity, light.ShadowStrength) = (0.55f, 0.4f));
        var head = course.Root.Solid("Cube", new(0, 0.5f, 0), Vector3.One, Matte("Head", 1, 1, 1));
        var rig = course.Root.Part("Rig", default);
        var camera = rig.Part("Camera", new Vector3(0, 17, -17) * course.Zoom + new Vector3(0, 0, 4), new(45, 0, 0));
        camera.Tag = "MainCamera";
        camera.Add<Camera>();
        course.Root.Add<SceneryClock>(clock => (clock.Length, clock.Head, clock.Rig) = (length, head.Transform, rig.Transform)).Way = course.Way;
        return course.Root;
    }

    // Each two seconds another one, about a second before the head gets there.
    private static float Fill(CourseBuilder course)
    {
        var stone = Matte("Stone", 0.42f, 0.46f, 0.58f);
        var pale = Matte("Pale", 0.86f, 0.88f, 0.93f);
        var dark = Matte("Dark", 0.24f, 0.27f, 0.36f);
        var blue = Matte("Blue", 0.56f, 0.83f, 1);
        var rose = Matte("Rose", 1, 0.62f, 0.66f);
        var leaf = Matte("Leaf", 0.45f, 0.72f, 0.62f);
        var moss = Matte("Moss", 0.33f, 0.5f, 0.5f);
        var warm = new Color(1, 0.82f, 0.45f);
        var beat = 60f / course.Song.Tempo;
        const float lead = 1.4f;

        var time = 3.0;
        for (var i = 0; i < 6; i++) Add(i % 2 == 0, 2.5f, t => Stones.Pillar(t, 1 + i % 3 * 1.2f, stone, i % 3 == 0 ? blue : pale), 0.4);
        Along(true, t => Stones.Tiles(t, 8, pale));
        Along(false, t => Stones.Tiles(t, 8, blue));
        course.Put(Stones.Gate(time + 0.9, 2.6f, stone, rose), course.On(time + lead));
        time += 2;
        Along(true, t => Stones.Bridge(t, 7, pale));
        course.Put(Stones.Arch(time, 9, stone, blue), course.On(time + lead));
        time += 2;
        for (var i = 0; i < 4; i++) Add(i % 2 == 0, 3, t => Stones.Tower(t, 4, stone, pale), 0.6);
        Add(false, 4, t => Stones.Wheel(t - 3, beat, 20, 3, blue, stone));
        for (var i = 0; i < 6; i++) Add(i % 2 == 0, 3, t => OnIsland(2.2f, Garden.Fir(t, beat / 2, 4 + i % 3, dark, leaf)), 0.6);
        for (var i = 0; i < 4; i++) Add(i % 2 == 0, 3, t => OnIsland(2, Garden.Blossom(t, beat / 2, 4.5f, dark, rose)), 0.7);
        for (var i = 0; i < 6; i++) Add(i % 2 == 0, 1.6f, t => Garden.Flower(t, 1.1f + i % 3 * 0.3f, i % 2 == 0 ? rose : pale, dark), 0.4);
        Along(true, t => Garden.Reeds(t - 2, beat, 16, 24, leaf));
        course.Put(Garden.Birds(time - 1, 5, pale), course.On(time) with { Yaw = 0 });
        time += 2;
        for (var i = 0; i < 8; i++) Add(i % 2 == 0, 1.5f, t => Lights.Lantern(t, dark, stone, warm), 0.4);
        for (var i = 0; i < 4; i++) Add(i % 2 == 0, 3, t => Lights.Ripple(t, 2.5f, blue), 0.5);
        Along(true, t => Lights.Meter(t - 2, beat, 16, 12, stone, blue));
        Along(false, t => Lights.Keys(Enumerable.Range(0, 24).Select(i => t - 1 + i * beat / 2), 14, pale, dark, warm));
        for (var i = 0; i < 4; i++) Add(i % 2 == 0, 2.5f, t => Lights.Crystals(t, 1.8f, stone, blue), 0.5);
        return (float)time + 1;

        void Add(bool isLeft, float away, Func<double, SceneObject> make, double length = 2)
        {
            course.Put(make(time), course.Side(time + lead, isLeft, away));
            time += length;
        }

        // Long things run straight ahead, past the turns.
        void Along(bool isLeft, Func<double, SceneObject> make)
        {
            course.Put(make(time), course.Side(time + lead, isLeft, 5) with { Yaw = 0 });
            time += 2;
        }

        SceneObject OnIsland(float radius, SceneObject thing)
        {
            var island = Garden.Island(radius, moss, dark);
            thing.SetParent(island);
            return island;
        }
    }

    private static Material Matte(string name, float red, float green, float blue) => new(Shaders.Diffuse, name) { Color = new(red, green, blue) };
}
