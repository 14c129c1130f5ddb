using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The great dragon, which appears several times near the line and finally coils around the pearl at the finish.
internal sealed partial class ChinaCourse
{
    private void RaiseTheGreatOne()
    {
        var (river, town, feast, end) = (course.Phrase(4), course.Phrase(6), course.Phrase(7), course.Song.End);
        var beside = BesideTheLine();
        // The fog begins farther away than before, so that the great dragon keeps her colours.
        course.Put(Moods.Fog(river - 1, 76, 108), course.On(river - 1));
        course.Put(Moods.Fog(course.Phrase(5), 50, 130), course.On(course.Phrase(5)));

        // At the start, the great dragon's neck towers out of the water. Then she dives.
        var greets = Way(beside, (-9, 4.6f), (1.8, 4.9f), (3.9, 5.2f), (6.8, 10));
        greets.places =
        [
            new(46, -12, 60), new(30, -9, 50), new(19, -5, 43), new(15, 4, 40), new(12.5f, 11, 38.5f), new(7, 13, 36), new(-1, 12, 34), new(-8, 5, 34),
            new(-12, -6, 35), new(-16, -20, 38), new(-20, -90, 40),
        ];
        Plunge(beside, 4.9, new(-10.5f, 0, 34.5f));
        // The great dragon winds through the open water beside the street, and her head towers over the line when the slow tune begins.
        var slow = course.Bar(9);
        var looks = Way(beside, (slow - 3, 2), (slow - 0.4, 7.6f), (slow + 4, 8.1f), (slow + 5.8, 12));
        (looks.swell, looks.swellLength, looks.swellTime) = (1.2f, 16, 4 * beat);
        looks.places =
        [
            new(90, -60, 90), new(66, -14, 74), new(50, -7, 64), new(38, 3.6f, 58), new(28, -4, 53), new(19, 4.5f, 48), new(13, 7, 42), new(8.5f, 12.5f, 36),
            new(6, 12, 31), new(9, 6, 26), new(15, -7, 22), new(20, -30, 19), new(22, -90, 18),
        ];
        Plunge(beside, slow + 4.9, new(13, 0, 23));
        // The great dragon rises out of the river and dives again.
        var swims = Way(beside, (river - 0.4, 0), (river + 1.8, 5.2f), (river + 6.7, 5.5f), (river + 8, 10));
        (swims.swell, swims.swellLength, swims.swellTime) = (3.4f, 15, 4 * beat);
        swims.places =
        [
            new(-90, -14, 62), new(-40, -4, 50), new(-20, -0.5f, 43), new(-6, -0.5f, 40), new(3, 3, 39), new(6.5f, 10, 38.5f), new(13, 11.5f, 38),
            new(17, 5, 39), new(18, -6, 41), new(19, -20, 44), new(20, -90, 50),
        ];
        Plunge(beside, river + 7.3, new(17.5f, 0, 40));
        // The great dragon flies up and over the line.
        var soars = Way(beside, (river + 8, 0), (river + 9.2, 3.6f), (river + 10.8, 4.1f), (river + 12, 10));
        soars.places =
        [
            new(-12, -40, 56), new(-9, -6, 46), new(-1, 7, 43), new(6, 15, 39), new(5, 12.5f, 28), new(1.5f, 14.5f, 9), new(-0.8f, 18.5f, -6), new(-1, 26, -21),
            new(-2, 30, -46), new(-8, 30, -80), new(-12, 30, -120),
        ];
        // The great dragon's body forms an arch over the path.
        var stands = Way(beside, (town + 0.3, 0), (town + 2.3, 6), (course.Bar(36), 6.2f), (course.Bar(37) + 2 * beat, 11));
        (stands.swell, stands.swellLength, stands.swellTime) = (1.4f, 20, 4 * beat);
        stands.places =
        [
            new(-60, -14, 44), new(-26, -10, 38), new(-13, -3, 34), new(-12, 5, 33), new(-8, 12, 32), new(0, 14.8f, 32), new(7.5f, 12.2f, 31.5f), new(12.5f, 8.4f, 31),
            new(15, 1, 32), new(16, -8, 33), new(17, -24, 35), new(18, -90, 38),
        ];
        Plunge(beside, course.Bar(36) + beat, new(15.5f, 0, 32));
        var crosses = CrossThePath(beside, course.Bar(37) + 3 * beat, feast + 1.2);
        // While two players are left in the song, the great dragon bends over the small one. The great dragon dives when everybody bursts in.
        var burst = course.Bar(45);
        var leaps = Way(beside.Part("Turned", default, new(0, FeastView, 0)), (feast + 1.4, 0), (feast + 3.2, 4.2f), (burst - 0.8, 4.8f), (burst + 0.2, 9));
        (leaps.swell, leaps.swellLength, leaps.swellTime) = (3.8f, 25, 6 * beat);
        leaps.places =
        [
            new(80, -16, 44), new(38, -4, 34), new(18, -1, 29), new(5, 2, 27), new(-5, 9, 26), new(-12, 9, 26), new(-18, -2, 27), new(-21, -20, 30), new(-24, -50, 34),
            new(-24, -90, 34),
        ];
        GreatDragon.Build([greets, looks, swims, soars, stands, crosses, leaps, LieRound(end)], [river + 9.6, course.Bar(38) + 2 * beat], paints.Golden, paints, course.Song.Played("dulcimer"), [.. course.Beats(1, end, every: 7)]).SetParent(course.Root);
    }

    // A flat dragon surfaces behind the line, swims below the path and between the drums, overtakes the line and dives.
    private void SwimBelowThePath()
    {
        var (drums, town) = (course.Phrase(5), course.Phrase(6));
        var (from, to) = (drums - 4, town + 5);
        const float behind = 23, ahead = 40, turn = 42, aside = 10;
        const int places = 50;
        var (start, end) = (CourseWay.Ahead(from) - behind, CourseWay.Ahead(to) + ahead);
        // The plates near the head lie higher, so the head surfaces first and dives last.
        var depth = new SceneObject("Depth", course.Root).Part("Dives", default).Leaves(town - 0.2, new(0, -0.8f, 0), 1.2f, Ease.Linear)
            .Part("Surfaces", default).Rises(drums + 0.6, new(0, -0.8f, 0), 0.8f, Ease.Linear);
        var way = Way(depth, (from, 0), (to, places));
        way.places = [.. Enumerable.Range(0, places + 1).Select(i =>
        {
            var away = float.Lerp(start, end, (float)i / places);
            return new Vector3(MiddleAt(away / CourseWay.Ahead(1)) + aside * MathF.Sin(MathF.Tau * away / turn), 0.08f - Depth, away);
        })];
        foreach (var place in way.places)
            if (place.Z > CourseWay.Ahead(drums) && place.Z < CourseWay.Ahead(town + 3)) course.KeepFree(place, 2.6f, drums);
        WaterDragon.Build(way, [.. course.Beats(drums, town, every: 1)], paints).SetParent(course.Root);
    }

    // The great dragon flies across the path, and her shadow glides over path and water.
    private SerpentWay CrossThePath(SceneObject beside, double from, double to)
    {
        var shade = new SceneObject("Shadow of the great dragon", course.Root);
        const float apart = 4.6f;
        var (over, under) = (Cross(height: 1), Cross(height: 0));
        for (var i = 0; i < 10; i++)
            shade.Part("Shade", default).Solid(i == 0 ? "Cylinder 16" : "Cube", default, i == 0 ? new(8, 0.01f, 7.4f) : new(4.6f - 0.36f * i, 0.01f, apart), paints.Shadow);
        shade.Add<Serpent>(body => (body.ways, body.apart) = ([under], apart));
        return over;

        SerpentWay Cross(float height)
        {
            // The moon stands ahead, so the shadow falls towards the player.
            const float above = 1.58f, nearer = 13;
            var way = Way(beside, (from, 0.6f), (from + 1.4, 3), (from + 3.4, 5), (to, 9));
            way.places =
            [
                new(-90, 16, 66), new(-44, 15, 50), new(-18, 13, 36), new(-6, 10.5f, 24), new(3, 8.5f, 15), new(11, 9, 8), new(19, 13, 2), new(30, 20, -8),
                new(46, 30, -24), new(70, 40, -50),
            ];
            if (height == 0) way.places = [.. way.places.Select(static place => new Vector3(place.X, above, place.Z - nearer))];
            else (way.swell, way.swellLength, way.swellTime) = (0.9f, 18, 4 * beat);
            return way;
        }
    }

    // The great dragon leaps out of the water, coils around the burning pearl and looks at the line.
    private SerpentWay LieRound(double end)
    {
        const float radius = 8.6f, water = -PearlHeight - Depth;
        var leaps = end - 5;
        var pearl = new SceneObject("Round the pearl", course.Root);
        pearl.Transform.LocalPosition = PearlPlace;
        var lies = Way(pearl, (leaps, 1), (leaps + 3.6, 8.7f), (end + 1, 9), (end + 40, 9.05f));
        (lies.swell, lies.swellLength, lies.swellTime) = (0.4f, 14, 4 * beat);
        lies.places =
        [
            new(-40, -60, 8), new(-18, -24, 5), new(-11.2f, -9.5f, 3), .. Enumerable.Range(0, 4).Select(static i => OnRing(34 * i - 110)),
            // At the top, the neck bends towards the player, so that the dragon's face is upright.
            new(2.6f, 9.2f, 0.6f), new(4.8f, 9, -2.6f), new(4.6f, 8.4f, -6.4f), new(3.4f, 7.6f, -10), new(2, 6.6f, -14),
        ];
        Plunge(pearl, leaps + 0.7, new(-10, water, 2));
        pearl.Part("Ring", new(-9.2f, water + 0.2f, 2)).Grows(leaps + 2.6, 1).Solid("Torus 32", default, new(5, 0.1f, 5), paints.Wave);
        return lies;

        // Returns a point on the circle around the pearl. The angle is in degrees, clockwise from the top.
        static Vector3 OnRing(float angle)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            return new(radius * sin, radius * cos, 1.6f);
        }
    }

    // Adds a splash, and rings that spread over the water.
    private void Plunge(SceneObject from, double time, Vector3 place)
    {
        var splash = from.Part("Splash", place);
        var drops = splash.Part("Drops", default, new(-90, 0, 0)).Add<ParticleSystem>(drops =>
        {
            drops.SetLook(Mesh.Shape("Crystal 4"), paints.Wave);
            drops.SetEmitter(EmitterShape.Cone, new(2.4f));
            (drops.PlaysOnAwake, drops.IsLooping, drops.Duration) = (false, false, 0.6f);
            drops.SetFlow(rate: 90, max: 60);
            drops.SetStart(lifetime: new(0.7f, 1.3f), speed: new(7, 16), size: new(0.4f, 1.1f));
            drops.Gravity = 20;
            drops.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -1.6f, 0)]);
        });
        splash.CallsOnce(time, drops, nameof(drops.Play));
        for (var i = 0; i < 3; i++)
            splash.Part("Sinks", new(0, 0.05f, 0)).Leaves(time + 1.9 + 0.3 * i, new(0, -1, 0), 0.5f)
                .Part("Ring", default).Grows(time + 0.3 * i, 2.2f, Ease.OutCubic)
                .Solid("Torus 32", default, new(16 - 4 * i, 0.1f, 16 - 4 * i), paints.Wave);
    }

    private SceneObject BesideTheLine()
    {
        var beside = new SceneObject("Beside the line", course.Root);
        beside.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(2, 60, 60), new(0, -Depth - 0.5f, 0)));
        return beside;
    }

    private static SerpentWay Way(SceneObject from, params (double Time, float Head)[] marks) => from.Part("Way", default).Add<SerpentWay>(way =>
    {
        way.times = [.. marks.Select(static mark => (float)mark.Time)];
        way.heads = [.. marks.Select(static mark => mark.Head)];
    });
}
