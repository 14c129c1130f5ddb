using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The fights between the piano and the horn. Each part of the song has its own fight.
internal sealed partial class AllAboutUsCourse
{
    // Adds the singers of the phrases 2, 4 and 6.
    private void Fight(SceneObject stage)
    {
        Seesaw(stage, course.Phrase(2) - 0.3, course.Bar(9) - 0.4);
        SpitKeys(stage, course.Bar(9) - 0.45, course.Bar(11) - 0.3);
        BlowAway(stage, course.Bar(11) - 0.3, course.Phrase(3) - 0.5);
        DanceAroundTheFire(stage, course.Bar(43) - 0.1, course.Bar(45.8));
        ShoutAtEachOther(stage, course.Phrase(4) - 2.1, course.Bar(25) - 0.3);
        HoldApart(stage, course.Bar(25) - 0.3, course.Phrase(5) + 0.1);
    }

    // Adds a part that comes up from the ground at `from` and sinks at `to`.
    private SceneObject Scene(SceneObject stage, double from, double to, Vector3 place) =>
        stage.Part("Scene", place).Comes(from, new(0, -34, 0), 0.5f).Part("Leaves", default).Leaves(to, new(0, -34, 0), 0.35f);

    // The singers sit on a seesaw, which tilts with each turn of the song.
    private void Seesaw(SceneObject stage, double from, double to)
    {
        const float pivot = 7, half = 13.4f, tilt = 21;
        var scene = Scene(stage, from, to, new(0, 0, -15));
        scene.Solid("Cylinder 32", new(0, pivot / 2 - 0.6f, 0), new(pivot + 1.6f, 6, pivot + 1.6f), paints.Parts.Case, new(90, 0, 0));
        scene.Solid("Cylinder 32", new(0, pivot / 2 - 0.6f, -3.1f), new(pivot - 0.6f, 0.2f, pivot - 0.6f), paints.Parts.Alarm, new(90, 0, 0));
        scene.Solid("Cylinder 24", new(0, pivot / 2 - 0.6f, -3.3f), new(2.4f, 0.2f, 2.4f), paints.Parts.Heart, new(90, 0, 0));
        var plank = scene.Part("Plank", new(0, pivot + 0.9f, 0), new(0, 0, -tilt));
        foreach (var (i, bar) in new[] { 6, 6.5, 7, 8, 8.5 }.Index())
            plank = plank.Part("Tilts", default).Ticks(course.Bar(bar) - 0.12, 0.3f, 1, new(0, 0, i % 2 == 0 ? 2 * tilt : -2 * tilt));
        // Each time an end hits the ground, a ring of light spreads.
        foreach (var bar in new[] { 5, 6, 7, 8 }) SendWave(course.Bar(bar) + 0.1);
        plank.Solid("Cube", default, new(2 * half, 1.4f, 7), paints.Ribbon);
        plank.Solid("Cube", new(0, 0, -3.6f), new(2 * half + 0.4f, 0.5f, 0.3f), paints.Parts.Heart);
        var singers = AddSingers(plank.Part("Seats", new(0, 0.7f, 0)), from, to, 16.4f, 0.8f);
        // The singer on the rising end is thrown into the air.
        foreach (var (singer, bar) in new[] { (1, 6), (0, 6.5), (1, 7), (0, 8), (1, 8.5) })
            singers[singer].Floats(course.Bar(bar) + 0.04, course.Beat / 2, 2, new(0, 4, 0), Ease.OutQuad);
    }

    // The piano spits out its keys.
    private void SpitKeys(SceneObject stage, double from, double to)
    {
        var scene = Scene(stage, from, to, new(0, -1, -16));
        var notes = Heard("piano", from, to);
        var piano = scene.Part("Giant", default, new(0, -14, 0));
        piano.Transform.LocalScale = new(1.56f);
        piano.Take(Piano(notes, isGlad: false));
        // Each note throws a key to the ground beside the path.
        foreach (var (i, note) in notes.Index())
        {
            var lands = note.Time + 0.55;
            if (course.FindRoom(lands + 1.3 + 0.5 * (i % 3), i % 2 == 0, 1.2f, 4, 0.7f, 13) is not { } spot) continue;
            var way = InView(lands + 3, 2) - spot.Place;
            moving.Part("Key", spot.Place).Comes(note.Time, new(way.X, 9, way.Z), 0.55f, Ease.Linear)
                .Part("Arc", default).Floats(note.Time, 0.27f, 2, new(0, 7, 0), Ease.OutQuad)
                .Part("Stuck", new(0, 1.6f, 0), new(14 - 9 * (i % 3), 24 * (i % 4) - 30, i % 2 == 0 ? 16 : -18))
                .Unfolds(note.Time, new(170, 0, 0), 0.55f, Ease.Linear)
                .Part("Goes", default).Leaves(spot.Time - 0.5, new(0, -9, 0), 0.3f)
                .Solid("Cube", default, new(1.8f, 6, 1.2f), i % 3 == 2 ? paints.Throat : paints.Ivory);
        }
    }

    // The horn blows the piano away.
    private void BlowAway(SceneObject stage, double from, double to)
    {
        var scene = Scene(stage, from, to, new(0, 0, -16));
        var horn = scene.Part("Giant", new(6.4f, -1, 0), new(0, 52, 0));
        horn.Transform.LocalScale = new(1.5f);
        horn.Take(Horn(Heard("brass", from, to), isGlad: false));
        var piano = scene.Part("Blown", new(-7.4f, 15, 2)).Floats(from + 0.5, (float)(to - from), 1, new(-1, 3, 3), Ease.Linear)
            .Part("Tumbles", default, new(0, -30, 34)).Sways(from, course.Beat, 9, new(0, 0, 24));
        piano.Part("Size", new(0, -5, 0)).Scaled(0.75f).Take(Piano(Heard("piano", from, to), isGlad: false));
        // Rings of air fly from the horn's mouth to the piano and become wider.
        Vector3 mouth = new(0, 6, -5), end = new(-4.6f, 11, -3);
        for (var i = 0; i < 3; i++)
            scene.Part("Air", end).Rains(from + 0.5 + i * course.Beat * 2 / 3, 2 * course.Beat, 3, mouth - end)
                .Part("Widens", default, new(-42, 0, 45)).Beats(from + 0.5 + i * course.Beat * 2 / 3, 2 * course.Beat, 3, new(0.25f), Ease.Linear)
                .Solid("Torus 32", default, new(6.6f, 4, 6.6f), paints.HornVoice);
    }

    // In phrase 3, each singer holds one end of a cassette's tape. The singer that plays pulls the other singer into the air.
    private void PullTheTape(SceneObject place, double from, double to)
    {
        const float apart = 21, height = 4.6f, pull = 1.6f, lift = 7;
        var scene = place.Part("Tug of war", default);
        AddTowers(scene, from, to, aside: 37);
        // Each pull moves everything to the side of the singer that plays.
        foreach (var (bar, by) in new[] { (13.4, pull), (15, -2 * pull), (17, 2 * pull) })
            scene = scene.Part("Pulled", default).Floats(course.Bar(bar) - 0.1, 0.45f, 1, new(by, 0, 0), Ease.OutBack);
        var singers = AddSingers(scene, from, to, apart, 1, turn: 58);
        for (var i = 0; i < 2; i++)
            foreach (var (bar, by) in i == 0 ? new[] { (13.4, 1), (15, 0), (17, 1) } : [(15, 1), (17, 0)])
                singers[i].Floats(course.Bar(bar) - 0.1, 0.45f, 1, new(0, lift * by, 0), Ease.OutBack);
        // The tape slopes from the singer in the air down to the other singer.
        var tape = scene.Part("Tape", new(0, height, -4)).Floats(course.Bar(13.4) - 0.1, 0.45f, 1, new(0, lift / 2, 0), Ease.OutBack);
        var slope = MathF.Atan2(lift, apart - 6) / Maths.Radians;
        foreach (var (bar, by) in new[] { (13.4, -1), (15, 2), (17, -2) })
            tape = tape.Part("Slopes", default).Ticks(course.Bar(bar) - 0.1, 0.45f, 1, new(0, 0, slope * by));
        tape.Solid("Cube", default, new(apart - 5, 1.3f, 0.2f), paints.Stripe);
        var cassette = tape.Part("Hangs", new(0, 0, -0.4f)).Sways(from, course.Beat, 24, new(0, 0, 12)).Part("Cassette", new(0, -0.5f, 0)).Scaled(0.25f);
        AddCassette(cassette, from, to);
        AddLegs(cassette, from);
    }

    // In phrase 4, the voices are two beams that push against each other above the path.
    private void ShoutAtEachOther(SceneObject stage, double from, double to)
    {
        const float apart = 23.5f, mouth = 4.6f, reach = 8, push = 4;
        var scene = Scene(stage, from, to, new(0, 0, -16));
        AddSingers(scene, from, to, apart, 0.9f, turn: 66);
        AddTowers(scene, from, to);
        (double Bar, float Place)[] pushes = [(21, -push), (21.5, push), (22, -push), (22.5, push), (23.25, -push), (23.5, push), (23.75, -push), (24, 0)];
        foreach (var side in new[] { -1, 1 })
        {
            var beam = scene.Part("Voice", new(reach * side, mouth, -4.5f));
            foreach (var (bar, at) in pushes) beam.Swells(course.Bar(bar) - 0.08, 0.25f, 1, new(1 - at * side / reach, 1, 1), Ease.OutQuad);
            beam.Solid("Cone 32", new(-reach / 2 * side, 0, 0), new(9, reach, 9), side < 0 ? paints.PianoVoice : paints.HornVoice, new(0, 0, -90 * side));
        }

        foreach (var bar in new[] { 21, 22, 23, 24 }) SendWave(course.Bar(bar));
        var clash = scene.Part("Clash", new(0, mouth, -10));
        foreach (var (bar, at) in pushes) clash.Floats(course.Bar(bar) - 0.08, 0.25f, 1, new(at, 0, 0), Ease.OutQuad);

        var star = clash.Part("Star", default).Swells(course.Bar(24), 0.3f, 1, new(1.5f)).Part("Beats", default).Beats(from, course.Beat / 2, 32, new(1.35f));
        star.Board(Star(4, 2), default, 1, 1, 0.1f, paints.Parts.Fire);
        star.Board(Star(2.4f, 1.3f), new(0, 0, -0.2f), 1, 1, 0.1f, paints.Parts.Heart);
    }

    // When the bass plays alone, the robot lifts both singers off the ground, one in each hand.
    private void HoldApart(SceneObject stage, double from, double to)
    {
        const float shoulder = 9.5f, length = 11.5f, outwards = 27, knock = 13;
        var knocks = course.Bar(27) - course.Beat;
        var scene = Scene(stage, from, to, new(0, 0, -16));
        AddTowers(scene, from, to);
        foreach (var (side, build) in new[] { (-1, (Func<PlayedNote[], bool, SceneObject>)Piano), (1, Horn) })
        {
            // The first knock is in bar 27. The robot knocks their heads together in time with the song.
            var arm = scene.Part("Arm", new(4.2f * side, shoulder, 0), new(0, 0, -outwards * side)).Ticks(knocks, 0.1f, 1, new(0, 0, knock * side), Ease.Linear)
                .Part("Knocks", default).Sways(knocks, course.Beat, 16, new(0, 0, knock * side));
            arm.Solid("Cylinder 12", new(0, length / 2, 1), new(1.6f, length, 1.6f), paints.Robot.Metal);
            arm.Solid("Sphere 16", new(0, length, 0), new(4), paints.Parts.Alarm);
            var hangs = arm.Part("Hangs", new(0, length, 0), new(0, 0, outwards * side / 2)).Part("Turned", new(0, -10, 0), new(0, 24 * side, 0)).Scaled(0.8f);
            hangs.Take(build(Heard(side < 0 ? "piano" : "brass", from, to), false));
        }

        for (var time = knocks + course.Beat; time < to; time += 2 * course.Beat)
            scene.Part("Spark", new(0, 16, -6)).Grows(time - 0.06, 0.1f).Part("Goes", default).Shrinks(time + 0.16, new(0.01f), 0.14f)
                .Board(Star(5, 2.4f), default, 1, 1, 0.1f, paints.Parts.Fire);
    }

    // Adds a tower of loudspeakers for each singer. Only wide windows show them.
    private void AddTowers(SceneObject scene, double from, double to, float aside = 30)
    {
        const float width = 15, height = 12;
        foreach (var (side, voice, paint, edge) in new[] { (-1, "piano", paints.Piano, paints.PianoEdge), (1, "brass", paints.Horn, paints.HornEdge) })
        {
            var tower = scene.Part("Tower", new(aside * side, 0, -2), new(0, 20 * side, 0));
            var box = tower.Part("Boxes", default);
            box.Add<StaticObjectsContainer>();
            for (var i = 0; i < 2; i++)
            {
                var (size, middle) = (1 - 0.2f * i, i == 0 ? height / 2 : 1.4f * height);
                box.Solid("Cube", new(0, middle, 0), new Vector3(width, height, 9) * size, paint);
                box.Solid("Cube", new(0, middle, -4.5f * size), new Vector3(width - 2, height - 2, 0.4f) * size, edge);
                var cone = tower.Part("Cone", new(0, middle, -4.8f * size))
                    .Answers(Heard(voice, from, to), static cone => (cone.stretch, cone.attack, cone.release) = (new(1.22f, 1.22f, 1.5f), 0.06f, 0.4f));
                Round(cone, default, 8.6f * size, 0.6f, paint);
                Round(cone, new(0, 0, -0.3f), 7 * size, 0.6f, paints.Throat);
                Round(cone, new(0, 0, -0.6f), 2.8f * size, 0.8f, paint);
            }
        }
    }

    private static string Star(float outer, float inner) => Ink.Shape(Enumerable.Range(0, 20)
        .Select(i => (i % 2 == 0 ? outer : inner) * new Vector2(MathF.Sin(i * MathF.Tau / 20), MathF.Cos(i * MathF.Tau / 20))));

    private PlayedNote[] Heard(string voice, double from, double to) => [.. course.Song.Played(voice).Where(note => note.Time > from && note.Time < to)];
}
