using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// A cassette walks along beside the path. Then the path crosses a huge cassette.
internal sealed partial class AllAboutUsCourse
{
    // The direction of the cassette, in degrees to the right of straight ahead.
    private const float TapeSide = 34;

    // The size of the cassette relative to its drawing, and the height of its middle while it walks, in units of the drawing.
    private const float TapeSize = 0.44f, TapeHeight = 24.6f;

    // The time at which the cassette lands on its back.
    private double TapeLands => course.Bar(17.5) + 2 * course.Beat;

    private void PlayTheCassette(SceneObject wall)
    {
        var (from, lands) = (course.Phrase(3), TapeLands);
        // A wall in the corner of the room, because the real corner is too far away to be drawn.
        wall.Part("Corner", default, new(0, 45, 0)).Solid("Quad", new(0, -10, Distance + 17), new(60, 80, 1), paints.BackWall);
        var beside = new SceneObject("Beside the line", course.Root);
        beside.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(2, 0, 60), new(0, -Depth - 0.5f, 0)));
        // The cassette moves aside together with the camera's view.
        var place = beside.Part("Place", new(18, 0, 25)).Rises(from - 0.1, new(-12, 0, 6), 1.5f, Ease.InOutSine).Part("Comes near", default).Floats(from + 2 * course.Song.BarLength, 4 * course.Beat, 1, new(-3, 0, -7));
        var stands = place.Part("Goes", default).Leaves(lands - 1.5 * course.Beat, new(0, 70, 0), course.Beat)
            .Part("Comes", default, new(0, TapeSide, 0)).Rises(from - 0.6, new(0, -40, 0), 0.9f);
        // The shadow stays on the ground and sinks into it when the cassette leaps away.
        place.Part("Shadow sinks", default, new(0, TapeSide, 0)).Floats(lands - 1.5 * course.Beat, course.Beat / 2, 1, new(0, -2, 0))
            .Part("Shadow", new(0, 0.09f, 1)).Rises(from + 0.2, new(0, -2, 0), 0.5f, Ease.OutCubic)
            .Solid("Cylinder 24", default, new(19, 0.02f, 7), paints.Deep);
        var cassette = stands.Part("Nods", new(0, TapeHeight * TapeSize, 0), new(0, 0, -2))
            .Sways(from + 4 * course.Beat, 2 * course.Beat, 14, new(0, 0, 2.4f))
            .Part("Steps", default).Floats(from, course.Beat / 2, 64, new(0, 0.8f, 0), Ease.OutQuad)
            .Part("Size", default);
        cassette.Transform.LocalScale = new(TapeSize);
        AddLegs(cassette, from);
        AddCassette(TurnOver(cassette, from), from, lands, new(paints.Shell, paints.Label, paints.Stripe));
    }

    // A huge cassette slides in below the path, which crosses it between the spools.
    private void SlideInTheCassette()
    {
        const float size = 1.35f, flat = 0.11f, height = 0.42f;
        var time = course.Bar(18.85);
        var middle = new Vector3(course.Way.MeanX(time, 12, 0.1), -Depth, CourseWay.Ahead(time));
        for (var x = -28; x <= 28; x += 7)
            for (var z = -18; z <= 18; z += 6) course.KeepFree(middle + new Vector3(x, 0, z), 4, time);
        var comes = course.Bar(16.75);
        var lies = moving.Part("Cassette", middle + new Vector3(0, height, 0)).Comes(comes, new(95, 0, 0), 1.6f, Ease.OutCubic).Part("Lies", default, new(90, 0, 0));
        lies.Transform.LocalScale = new(size, size, flat);
        AddCassette(lies, comes, comes + 8, new(paints.Shell, paints.Rise, paints.Brick), isFlat: true);
        Unwind(middle - new Vector3(12 * size, 0, 15 * size));
    }

    // Lays the tape on the ground, from shortly before phrase 3 to the cassette. It crosses below the path several times.
    private void Unwind(Vector3 end)
    {
        const double step = 0.9;
        var (places, time) = (new List<Vector3>(), course.Phrase(3) - 1.5);
        for (var i = 0; CourseWay.Ahead(time) < end.Z - 6; time += step, i++)
            places.Add(new(course.Way.MeanX(time, 12, 0.1) + 5 + 11 * MathF.Sin(1.25f * i), CourseWay.Ahead(time), 2.3f));
        places.Add(new(end.X, end.Z, 2.3f));
        var spine = Ink.Round([.. places]);
        chassis.Sheet(Ink.Stroke(spine), new(0, 0.052f - Depth, 0), 1, 0.02f, paints.Shell);
        // The waveform on the tape runs towards the cassette.
        const int stride = 2;
        const float pace = 0.5f, seconds = 14;
        var starts = course.Phrase(3) - 1.5;
        for (var i = 0; i + stride < spine.Length; i += stride)
        {
            var (from, to) = (spine[i], spine[i + stride]);
            var way = new Vector2(to.X - from.X, to.Y - from.Y);
            moving.Print(new((from.X + to.X) / 2, 0.09f - Depth, (from.Y + to.Y) / 2), way.Length(), 1.7f, paints.Print, -MathF.Atan2(way.Y, way.X) * Maths.Degrees)
                .Add<LocalUVAnimator>(run =>
                {
                    run.TriggerTime = (float)starts;
                    run.duration = seconds;
                    run.EndOffset = new(-pace * seconds, 0);
                    run.isUseStartFromPosTime = true;
                });
        }
    }

    private void AddCassette(SceneObject cassette, double from, double to, CassettePaints colors, bool isFlat = false)
    {
        const float thick = 4;
        var body = cassette.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        body.Board("-23,-12.5 -20.5,-15 20.5,-15 23,-12.5 23,12.5 20.5,15 -20.5,15 -23,12.5", default, 1, 1, thick - 0.6f, colors.Label);
        // Nobody sees the back of a cassette that lies on the ground.
        foreach (var back in isFlat ? [false] : new[] { false, true })
        {
            Lay("-22,-12 -20,-14 20,-14 22,-12 22,12 20,14 -20,14 -22,12", 0, colors.Shell);
            Lay("-19.5,-6.5 19.5,-6.5 19.5,11.5 -19.5,11.5", 1, colors.Label);
            Lay("-14,-5 14,-5 16,-3 16,3 14,5 -14,5 -16,3 -16,-3", 2, colors.Shell);
            Lay("-19.5,6.8 19.5,6.8 19.5,9 -19.5,9", 2, colors.Stripe);
            Lay("-14,-14 -12.4,-8.6 12.4,-8.6 14,-14", 1, colors.Stripe);

            void Lay(string outline, int layer, Material paint) =>
                body.Board(outline, new(0, 0, (back ? 1 : -1) * (thick / 2 + 0.3f * layer)), 1, 1, 0.3f, paint);
        }

        // The backs of the spools.
        foreach (var x in isFlat ? [] : new[] { -9.2f, 9.2f })
            foreach (var (layer, width, paint) in new[] { (1, 7.4f, colors.Stripe), (2, 5, colors.Label), (3, 3.4f, colors.Shell) })
                body.Solid("Cylinder 24", new(x, 0, thick / 2 + 0.6f + 0.15f * layer), new(width, 0.1f, width), paint, new(90, 0, 0));

        // One spool shrinks and the other one grows, as if the tape were wound from one to the other.
        foreach (var side in new[] { -1, 1 })
        {
            var spool = cassette.Part("Spool", new(9.2f * side, 0, -thick / 2 - 0.9f));
            spool.Part("Tape", default, new(-90, 0, 0))
                .Swells(from + 1, (float)(to - from) - 2, 1, side < 0 ? new(0.62f, 1, 0.62f) : new(1.6f, 1, 1.6f), Ease.Linear)
                .Solid("Cylinder 32", default, side < 0 ? new(9.6f, 0.1f, 9.6f) : new(6, 0.1f, 6), colors.Stripe);
            var hub = spool.Part("Hub", new(0, 0, -0.3f)).Ticks(from, course.Beat, 34, new(0, 0, -60));
            hub.Add<StaticObjectsContainer>();
            hub.Solid("Cylinder 24", default, new(5, 0.1f, 5), colors.Label, new(-90, 0, 0));
            hub.Solid("Cylinder 24", new(0, 0, -0.3f), new(3.4f, 0.1f, 3.4f), colors.Shell, new(-90, 0, 0));
            for (var tooth = 0; tooth < 3; tooth++) hub.Solid("Cube", new(0, 0, -0.5f), new(0.6f, 3.8f, 0.1f), colors.Label, new(0, 0, 60 * tooth));
        }
    }

    // Adds legs that walk in time with the song.
    private void AddLegs(SceneObject cassette, double from)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var leg = cassette.Part("Leg", new(10 * side, -13, 0.4f)).Sways(from, course.Beat, 34, new(0, 0, 17 * side));
            leg.Solid("Quad", new(0, -5, 0), new(2.2f, 10, 1), paints.Label);
            leg.Board("-2,0 -2,2.6 1.4,2.6 4,1.4 4.6,0", new(-0.4f, -11.4f, -0.1f), 1.2f, 1, 0.05f, paints.Stripe);
        }
    }

    // Makes the cassette leap twice, each time with a full turn around its vertical axis.
    private SceneObject TurnOver(SceneObject cassette, double from)
    {
        foreach (var time in new[] { from + 4 * course.Song.BarLength, from + 6 * course.Song.BarLength })
            cassette = cassette.Part("Leaps", default).Floats(time - course.Beat, course.Beat, 2, new(0, 2.5f, 0), Ease.OutQuad)
                .Part("Turns over", default).Ticks(time - course.Beat, 2 * course.Beat, 1, new(0, -360, 0), Ease.InOutSine);
        return cassette;
    }
}
