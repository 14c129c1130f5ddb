using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The pictures of the level, one after the other. The ground hides what lies below the origin of a picture.
internal sealed partial class SamuraiCourse
{
    // Tilt of the camera while it looks at the horizon, and while it looks at the paper from above, in degrees.
    private const float Low = -27, Above = 9;

    // Adds a picture behind the path, and turns the camera to it. Returns a part whose origin lies on the ground, in the middle of the page.
    private SceneObject Picture(double from, double to, float tilt = Low, float distance = 1.5f)
    {
        View(from, tilt, distance);
        return course.AddPage(from, to, paints.Page).Part("Ground", new(0, Foot(tilt, distance), 0));
    }

    private void View(double time, float tilt, float distance)
    {
        time = Math.Max(time - ViewTurn / 2, course.Song.Taps[0]);
        course.Turn(time, new(tilt, 0, 0), ViewTurn);
        course.StepBack(time, distance, ViewTurn);
    }

    // Returns the height on a page at which the page meets the ground.
    private static float Foot(float tilt, float distance)
    {
        const float head = 0.5f, unit = Pages.Distance / 17.32f;
        var place = StageObjects.CameraPlace;
        var (sin, cos) = MathF.SinCos((StageObjects.CameraAngles.X + tilt) * Maths.Radians);
        var height = distance * new Vector2(place.Y, place.Z).Length() * sin + head + Depth;
        return (Pages.Distance * sin - height) / cos / unit;
    }

    // A huge wave rises before the sun and a tiny man.
    private void RaiseTheWave()
    {
        var to = course.Phrase(2);
        var page = Picture(0, to);
        Disc(page, new(2.4f, 3.4f), 1.9f);
        page.Part("Wave", new(-1.8f, -0.3f, -0.2f)).Rises(0.2, new(2.4f, -1.6f, 0), 5, Ease.InOutSine).Take(GreatWave.Build(0.72f, paints));
        page.Part("Swell", new(0, 0, -1)).Floats(0, 2 * beat, 6, new(1.2f, 0, 0)).Board(Swell(), default, 1, 1, 0.01f, paints.Water);
        page.Part("Man", new(4.2f, 0.3f, -1.1f)).Take(Swordsman.Build(0, [], 0.9f, paints.Edge, paints.Edge, paints.Edge));
        PaintWater(-3, to - 0.5);
    }

    private static string Swell()
    {
        const int half = 30;
        var crests = Enumerable.Range(0, 2 * half + 1).Select(static i => new Vector3(i - half, 0.3f + 0.14f * MathF.Sin(0.9f * i) + 0.1f * MathF.Sin(0.37f * i), 0));
        return Ink.Shape([new(-half, -2, 0), .. Ink.Round([.. crests]), new(half, -2, 0)]);
    }

    // A mountain shakes off its snow and lifts: it is the hat of the swordsman.
    private void LiftTheHat()
    {
        const float size = 0.88f;
        double[] blows = [.. new[] { 6.625, 6.75, 6.875 }.Select(course.Bar)];
        var page = Picture(course.Phrase(2), course.Phrase(3));
        Disc(page, new(-1.9f, 2.7f), 2.6f);
        AddMountains(page);
        page.Part("Swordsman", new(0.5f, 0, -0.3f)).Steps(new(0, 1.12f, 0), blows).Sized(size).Take(Portrait.Build(blows[0], paints));
    }

    // Adds far mountains, which only wide windows show.
    private void AddMountains(SceneObject page)
    {
        foreach (var (x, size) in new[] { (-13.4f, 1.1f), (12.4f, 0.56f) }) page.Board(Portrait.Hat, new(x, 0, -0.1f), size, size, 0.01f, paints.Wash);
    }

    // The first blow cuts the page into day and night.
    private void CutThePage()
    {
        var (from, to) = (course.Phrase(4), course.Phrase(5));
        var page = Picture(from, to);
        AddMountains(page);
        page.Board("0,-24 60,-24 60,24 0,24", new(0, 0, -0.4f), 1, 1, 0.01f, paints.Edge);
        double[] steps = [.. new[] { 12.375, 13.375, 14.375 }.Select(course.Bar)];
        var stage = page.Part("Stage", new(2.9f, 0, -0.5f)).Scales(new(1.05f, 1.05f, 1), steps);
        Disc(stage, new(0, 3.1f), 2.5f);
        stage.Part("Stands", new(-0.2f, 0, -0.2f)).Take(Swordsman.Build(from, [course.Bar(14.625)], 4.6f, paints.Edge, paints.Sun, paints.Steel));
        Split(from, to);
        Flash(from, 90);
        Flash(to, 90);
    }

    // The line runs along a sword, as long as the road, to the sun and the swordsman.
    private void LayTheSword()
    {
        var (from, to) = (course.Phrase(5), course.Bar(19));
        var page = Picture(from, to, distance: 1.6f);
        Disc(page, new(0, 1.2f), 3.4f);
        page.Part("Swordsman", new(0, 0, -0.2f)).Take(Swordsman.Build(from, [], 2.2f, paints.Edge, paints.Sun, paints.Edge));
        LongSword.Lay(course, from - 1, to - 0.6, Depth, paints);
    }

    // A phoenix is painted below the path, stroke by stroke, and flies off ahead.
    private void PaintTheFireBird()
    {
        var (from, to) = (course.Bar(19), course.Bar(21));
        View(from, Above, 1.7f);
        course.Wear(paints.Paper, from, Change);
        var flight = course.Root.Part("Flight", new(0, -5, 0));
        flight.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(2, 0, 60), new(0, 0.16f - Depth - 0.5f, 3.5f)));
        flight.Part("Leaves", default).Leaves(to, default, 0.01f).Take(FireBird.Build(from - beat, 0.4f * beat, paints.Flat, paints.Shade, paints, isFanned: true));
    }

    // Each tap cuts the paper: the blade goes straight on where the line turns. The cuts become longer.
    private void StrikeFaster(double from, double to)
    {
        const float shortest = 44, longest = 70;
        View(from, Above, 1.7f);
        var taps = course.Song.Taps.Where(tap => tap > from - 0.01 && tap < to - 0.01).ToArray();
        foreach (var (i, tap) in taps.Index()) Cut(tap, to, float.Lerp(shortest, longest, (float)i / taps.Length));
    }

    private void Cut(double tap, double to, float length)
    {
        var (broad, piece) = (0.034f * length, new SceneObject("Cut in the paper"));
        piece.Part("Heals", default).Leaves(to, default, 0.01f).Part("Stroke", default).Flows(tap - 0.02, 0.12f, ease: Ease.OutCubic)
            .Sheet(Ink.Stroke(Ink.Round(new(0, 0, 0.02f), new(0, 0.2f * length, 0.8f * broad), new(0, 0.45f * length, broad), new(0, length, 0.01f))), default, 1, 0.001f, paints.Flat);
        course.Put(piece, course.On(tap - 0.02).Up(0.02f - Depth));
    }

    // The swordsman leaps to the left and to the right, until the tune breaks off. A blade alone thrusts across the empty page.
    private void LeapOverThePage()
    {
        var from = course.Phrase(6);
        var page = Picture(from, course.Bar(26.375));
        AddMountains(page);
        Disc(page, new(0, 3), 2.8f);
        var (there, back) = (course.Bar(24.5), course.Bar(25.5));
        page.Part("Swordsman", new(1.4f, 0, -0.3f))
            .Part("Leaps", default).Floats(there, beat, 2, new(0, 1.4f, 0), Ease.OutQuad).Part("Leaps back", default).Floats(back, beat, 2, new(0, 1.4f, 0), Ease.OutQuad)
            .Part("To the left", default).Floats(there, 2 * beat, 1, new(-2.8f, 0, 0), Ease.Linear).Part("To the right", default).Floats(back, 2 * beat, 1, new(2.8f, 0, 0), Ease.Linear)
            .Take(Swordsman.Build(from, [there + 2 * beat, back + 2 * beat], 4.4f, paints.Edge, paints.Sun, paints.Edge));
        ThrustTheSword(course.Bar(26.75));
    }

    // The page is red, and the swordsman comes nearer with the highest notes, until a cut goes through the page.
    private void ComeNearer()
    {
        const float top = 5.4f;
        var (from, to) = (course.Phrase(7), course.Phrase(8));
        var page = Picture(from, to);
        AddMountains(page);
        double[] steps = [.. new[] { 27.375, 28.375, 29.375, 30.5 }.Select(course.Bar)];
        Disc(page.Part("Sun", default).Scales(new(1.05f, 1.05f, 1), steps), new(0, 3), 2.7f);
        // His hat stays at its height, and his feet sink below the horizon.
        page.Part("Near", new(-0.2f, top, -0.3f)).Scales(new(1.18f, 1.18f, 1), steps).Part("Stands", new(0, -top, 0))
            .Take(Swordsman.Build(from, [course.Bar(29.625), course.Bar(31)], top, paints.Edge, paints.Cover, paints.Edge));
        foreach (var tap in course.Song.Taps.Where(tap => tap > course.Bar(29.6) && tap < course.Bar(30))) Cut(tap, to, 40);
        Flash(from, 24);
        Flash(course.Bar(31), 0, height: 1.6f);
    }

    private void Disc(SceneObject page, Vector2 place, float radius) =>
        page.Part("Disc", new(place, -0.05f)).Board(Outlines.Oval(0, 0, 2 * radius, 2 * radius), default, 1, 1, 0.01f, paints.Sun);
}
