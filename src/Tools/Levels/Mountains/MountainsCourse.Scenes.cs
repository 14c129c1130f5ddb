using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sky, and scenery along the course.
internal sealed partial class MountainsCourse
{
    private void AddSky()
    {
        var backdrop = new SceneObject("Sky", course.Root);
        backdrop.Add<Backdrop>();
        // The sky is cut off at its corners, which would be too far away to be drawn.
        const float wall = Distance + 8, cut = 1.28f;
        foreach (var (angle, away, width) in new[] { (-90, 1, 2.04f), (-45, cut, 0.32f), (0, 1, 2.04f), (45, cut, 0.32f), (90, 1, 2.04f) })
            backdrop.Part("Side", default, new(0, angle, 0)).Solid("Quad", new(0, 12, away * wall), new(width * wall, 160, 1), paints.Sky);
        var sky = KeepTheHorizon(backdrop);
        foreach (var angle in new[] { -45, 45 })
        {
            AddPeak(FollowTheKeys(sky.Part("Corner", default, new(0, angle, 0))), new(0, 1.34f * At(0, -9).Y, 1.34f * Distance + 1), 32, 16, angle);
            foreach (var (i, hills) in paints.Hills.Index())
                Row(sky.Part("Corner", default, new(0, angle, 0)), i).AddHillCorner(-13 - 5 * i, 3.4f + 0.5f * i, i, hills);
        }

        foreach (var angle in new[] { -90, 0, 90 })
        {
            var side = sky.Part("Side", default, new(0, angle, 0));
            var peaks = FollowTheKeys(side);
            AddPeaks(peaks, -9, 23, angle + 1);
            AddPeaks(peaks, -13, 15, angle + 30);
            foreach (var (i, hills) in paints.Hills.Index()) Row(side, i).AddHills(-13 - 5 * i, 3.4f + 0.5f * i, i, hills);
        }

        LayHaze(sky);
        AddStars(sky);
        LightTheNorth(sky);
        var change = new SceneObject("Day and night", course.Root);
        var layers = change.Add<GamePlayLayerSwitcher>(static layers => (layers.ShowLayerMask, layers.HideLayerMask) = ("NIGHT", "DAY"));
        change.Calls(course.Bar(32) - 0.4, layers, nameof(layers.Play), nameof(layers.Reset));

        // The lowest row of hills appears for the view from high above the slope.
        SceneObject Row(SceneObject side, int row) => row < paints.Hills.Length - 1 ? side : RisesAboveTheSlope(side, "Low hills");
    }

    // Returns a part that is only visible while the camera looks from high above the slope.
    private SceneObject RisesAboveTheSlope(SceneObject parent, string name) => parent.Part(name, default).Leaves(course.Bar(31.5), new(0, -12, 0))
        .Part("Rise", default).Comes(course.Bar(27), new(0, -12, 0), 1, Ease.OutSine);

    private void AddStars(SceneObject sky)
    {
        for (var i = 0; i < 80; i++)
        {
            var (aside, up) = (170 * Any(i, 31) - 85, 4 + 50 * Any(i, 32));
            sky.Solid("Quad", At(aside, 0) + new Vector3(0, up, 4), new(0.25f + 0.5f * MathF.Pow(Any(i, 33), 4)),
                paints.Star, new(0, 0, 45)).Layer = Layers.Define("NIGHT");
        }
    }

    // Returns a parent for mountains. The mountains step down each time the band slips into a lower key, and up again with the
    // semitones of the broad melody.
    private SceneObject FollowTheKeys(SceneObject side)
    {
        foreach (var (bar, up) in new[] { (19, -2), (22, -2), (24, -2), (34.75, 2), (38.75, 2), (39.75, 2) })
            side = side.Part("Step", default).Floats(course.Bar(bar), 0.2f, 1, new(0, up, 0), Ease.OutBack);
        return side;
    }

    // A band of haze hides the far edge of the snow while the camera looks from high above the slope.
    private void LayHaze(SceneObject sky)
    {
        const float apart = 5, elevation = -24, corner = 32, flat = 0.4f;
        var haze = RisesAboveTheSlope(sky, "Haze");
        for (var i = -14; i <= 14; i++)
        {
            // Beyond the corners of the sky, the far edge of the snow is nearer and so lower on the screen.
            var lower = 0.7f * Math.Max(apart * Math.Abs(i) - corner, 0);
            var cloud = haze.Part("Side", default, new(0, apart * i, 0)).Part("Cloud", At(0, elevation - lower) - new Vector3(0, 0, 3));
            cloud.Transform.LocalScale = new(1, flat, 1);
            cloud.Glow(default, 40, paints.Haze, tilt: 0).Layer = Layers.Define("DAY");
        }
    }

    // Northern lights shine above the village. They stretch with the notes of the glockenspiel.
    private void LightTheNorth(SceneObject sky)
    {
        const int count = 15, groups = 4;
        const float apart = 4.6f;
        PlayedNote[] bells = [.. course.Song.Played("glockenspiel").Where(note => note.Time > course.Bar(32))];
        for (var i = 0; i < count; i++)
        {
            // The rays are darker towards the left and right ends of the northern lights.
            var angle = apart * (i - (count - 1) / 2f);
            var ray = sky.Part("Ray", At(Distance * MathF.Tan(angle * Maths.Radians), 3 + 5 * MathF.Sin(0.15f * angle + 1)) + new Vector3(0, 0, 5));
            ray.Answers(bells.Where((_, note) => note % groups == i % groups),
                static ray => (ray.stretch, ray.attack, ray.release) = (new(1, 1.5f, 1), 0.12f, 1.2f));
            var color = Color.Lerp(new(0.1f, 0.9f, 0.6f), new(0.6f, 0.3f, 0.9f), Any(i, 46));
            color = (color * MathF.Cos(MathF.PI * angle / (apart * (count + 1)))).WithAlpha(1);
            var light = ray.Glow(default, 32 + 10 * Any(i, 45), paints.North, color, tilt: 0);
            light.Transform.LocalScale *= new Vector3(0.4f, 1, 1);
            light.Layer = Layers.Define("NIGHT");
        }
    }

    // Adds far mountain peaks, each with a lit and a shaded side.
    private void AddPeaks(SceneObject side, float foot, float height, int number)
    {
        for (var i = 0; i < 7; i++)
        {
            var tall = height * (0.55f + 0.55f * Any(number + i, 41));
            var wide = tall * (1.9f + 0.7f * Any(number + i, 42));
            var place = At(-Distance + 24 * (i + 0.5f * Any(number + i, 44)), foot) + new Vector3(0, 0, 3 - 0.1f * i + 0.07f * foot);
            AddPeak(side, place, wide, tall, number + i);
        }
    }

    // Adds a mountain out of felt, with a cap of snow that is sewn on.
    private void AddPeak(SceneObject side, Vector3 place, float wide, float tall, int number)
    {
        const float inside = 0.6f, step = 2.4f;
        var (peak, lean) = (side.Part("Peak", place), 0.16f * Any(number, 43) - 0.08f);
        var top = new Vector2(lean * wide, tall);
        Vector2[] slope = [new(wide / 2, 0), new(0.3f * wide, 0.36f * tall), top, new(-0.28f * wide, 0.4f * tall), new(-wide / 2, 0)];
        peak.Board(Ink.Shape(slope), default, 1, 1, 0.01f, paints.PeakShade);
        Vector2[] cap = [top, At(3, 0.5f), new(top.X - 0.06f * wide, 0.6f * tall), new(top.X, 0.74f * tall),
            new(top.X + 0.07f * wide, 0.56f * tall), At(1, 0.44f)];
        peak.Board(Ink.Shape(cap), new(0, 0, -0.1f), 1, 1, 0.01f, paints.Peaks);
        Vector3[] hem = [.. Outlines.Widened(slope, -inside).Select(static corner => new Vector3(corner, -0.2f))];
        peak.Sew(Sewing.Running(step, hem), 0.14f, paints.Peaks);

        // Returns a point on the edge between the top and another corner.
        Vector2 At(int corner, float share) => Vector2.Lerp(top, slope[corner], share);
    }

    // Some houses have landed beside the path.
    private void BuildVillage()
    {
        var begins = course.Bar(38);
        foreach (var (i, time) in course.Beats(begins, course.Song.End + 3, every: 7.5).Index())
        {
            if (time > skates - 4 && time < lands + 3) continue;
            var size = 2.1f + 0.6f * Any(i, 51);
            course.PutFree(AddHut(new("Hut"), 1.2f * size), time + 1, i % 2 == 0, size * 0.85f, size * 1.5f, 6, 18);
        }

        foreach (var (i, time) in course.Beats(begins, course.Song.End + 6, every: 9).Where(time => time < skates - 3 || time > lands + 3).Index())
            course.PutFree(AddHut(new("Hut"), 3 + Any(i, 52)), time + 2, i % 2 == 1, 2.8f, 4.5f, 13, 34);
        LightTrees();
    }

    // Adds firs that light up when the line passes them.
    private void LightTrees()
    {
        foreach (var (i, time) in course.Beats(course.Bar(32) + 2, skates - 1, every: 4).Index())
        {
            var height = 5.4f + Any(i, 61);
            // While the camera looks from the left, the firs on this side stand farther from the path, so that they do not hide the line.
            var near = i % 2 == 0 && time < course.Bar(36) ? 7 : 0.6f;
            if (course.FindRoom(time, i % 2 == 0, height * 0.26f, height, near, near + 8.4f) is not { } spot) continue;
            var tree = paints.Fir.Build(i + 200, height);
            var lights = tree.Part("Lights", new(0, height * 0.42f, 0))
                .Add<ParticleSystem>(glow => Shine(glow, 26, new(height * 0.34f, height * 0.5f, height * 0.34f), new(0.24f, 0.4f)));
            var ground = tree.Part("Ground light", new(0, 0.15f, 0))
                .Add<ParticleSystem>(glow => Shine(glow, 12, new(height * 0.6f, 0.1f, height * 0.6f), new(0.12f, 0.3f)));
            tree.Add<BoxCollider>(box => box.SetTrigger(center: new(0, 1, 0), size: new(40, 6, 1)));
            tree.Add<TreeLights>(made => (made.treeLights, made.ground) = (lights, ground));
            course.Put(tree, spot);
        }
    }

    private void Shine(ParticleSystem glow, int count, Vector3 room, FloatRange size)
    {
        glow.SetLook(Mesh.Shape("Crystal 4"), paints.Glow);
        glow.Shape = EmitterShape.Box;
        glow.ShapeSize = room;
        (glow.PlaysOnAwake, glow.IsLooping) = (false, false);
        glow.RateOverTime = 0;
        glow.Bursts = [new(0, count)];
        glow.SetStart(lifetime: new(30, 30), speed: new(0, 0), size);
        glow.StartColor = new(1, 0.78f, 0.4f);
    }

    private void LetItSnow()
    {
        // Light snow that falls around the line during the whole song.
        var around = new SceneObject("Snow", course.Root);
        around.Add<LineCompanion>(static goes => (goes.StayConst, goes.offset) = (true, new(0, 20.5f, 18)));
        var flakes = around.Part("Fall", default).Add<ParticleSystem>(fall => MakeFlakes(fall, 14, new(34, 2, 34)));
        new SceneObject("Snow cues", course.Root).Calls(0, flakes, nameof(flakes.Play));

        // Additional snow on two stretches of the course.
        var near = new SceneObject("Snow of the woods", course.Root);
        near.Part("Fall", new(0, 7, 5)).Add<ParticleSystem>(fall => MakeFlakes(fall, 16, new(18, 1, 22)));
        near.Add<SnowParticlesHelper>();
        foreach (var (from, to) in new[] { (course.Bar(8), course.Bar(11)), (course.Bar(14), course.Bar(19)) })
        {
            var zone = new SceneObject("Snowy woods", course.Root);
            zone.Transform.LocalPosition = new(0, -4, CourseWay.Ahead((from + to) / 2));
            zone.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(200, 20, CourseWay.Ahead(to - from)), true));
            zone.Add<SnowParticlesController>();
        }

        // A snowfall over the village, in three stages.
        var storm = new SceneObject("Staged snow", course.Root).Part("Flakes", new(0, 9, 8));
        storm.Add<ParticleSystem>(fall => MakeFlakes(fall, 20, new(26, 2, 30)));
        var stages = storm.Add<SnowFlakes>(static made => made.maxParticlesPerQuality = [0, 40, 90, 160]);
        var cues = new SceneObject("Storm cues", course.Root);
        cues.Calls(course.Bar(32), stages, nameof(stages.Start1Stage), nameof(stages.StopAndClear));
        cues.Calls(course.Bar(32) + 0.5, stages, nameof(stages.Start2Stage));
        cues.Calls(course.Bar(38), stages, nameof(stages.Start3Stage));
    }
}
