using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// A huge cassette walks along in the distance.
internal sealed partial class AllAboutUsCourse
{
    // The direction of the cassette, in degrees to the right of straight ahead.
    private const float TapeSide = 34;

    private void PlayTheCassette(SceneObject wall)
    {
        var (from, to) = (course.Phrase(3), course.Phrase(4));
        // A wall in the corner of the room, because the real corner is too far away to be drawn.
        wall.Part("Corner", default, new(0, 45, 0)).Solid("Quad", new(0, -10, Distance + 17), new(60, 80, 1), paints.BackWall);
        var cassette = wall.ComesAlong([(from, TapeSide + 2.5f)], 2.5f).Part("Place", At(0, -3.4f) + new Vector3(0, 3.4f, 0))
            .Leaves(to - 0.6, new(0, -180, 0), 2)
            .Part("Comes", default).Rises(from - 0.2, new(0, -40, 0), 1.2f).Part("Nods", default, new(0, 0, -2)).Sways(from + 4 * course.Beat, 2 * course.Beat, 14, new(0, 0, 2.4f))
            .Part("Steps", default).Floats(from, course.Beat / 2, 64, new(0, 1.5f, 0), Ease.OutQuad)
            .Part("Size", default);
        cassette.Transform.LocalScale = new(0.64f, 0.64f, 1);
        AddLegs(cassette, from);
        cassette = TurnOver(cassette, from);
        var body = cassette.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        Lay("-23,-12.5 -20.5,-15 20.5,-15 23,-12.5 23,12.5 20.5,15 -20.5,15 -23,12.5", -1, paints.Label);
        Lay("-22,-12 -20,-14 20,-14 22,-12 22,12 20,14 -20,14 -22,12", -2, paints.Shell);
        // The back of the cassette, which is visible while the cassette turns over.
        Lay("-19.5,-6.5 19.5,-6.5 19.5,11.5 -19.5,11.5", -3, paints.Stripe);
        Lay("-14,-5 14,-5 16,-3 16,3 14,5 -14,5 -16,3 -16,-3", -4, paints.Label);
        Lay("-22,-12 -20,-14 20,-14 22,-12 22,12 20,14 -20,14 -22,12", 0, paints.Shell);
        Lay("-19.5,-6.5 19.5,-6.5 19.5,11.5 -19.5,11.5", 1, paints.Label);
        Lay("-19.5,6.8 19.5,6.8 19.5,9 -19.5,9", 2, paints.Stripe);
        Lay("-14,-5 14,-5 16,-3 16,3 14,5 -14,5 -16,3 -16,-3", 2, paints.Shell);
        Lay("-14,-14 -12.4,-8.6 12.4,-8.6 14,-14", 1, paints.Stripe);
        foreach (var x in new[] { -8, 8 }) body.Solid("Cylinder 12", new(x, -11.4f, -0.7f), new(1.8f, 0.1f, 1.8f), paints.Shell, new(-90, 0, 0));

        // The tape leaves the cassette and runs down to the horizon.
        cassette.Board(Ink.Stroke(Ink.Round(new(-17, -6, 3), new(-24, -3.5f, 3), new(-28, -6.5f, 2.8f), new(-28, -10.5f, 2.5f), new(-33, -15, 2))),
                new(0, 0, 1), 1, 1, 0.01f, paints.Ribbon);

        // One spool shrinks and the other one grows, as if the tape were wound from one to the other.
        foreach (var side in new[] { -1, 1 })
        {
            var spool = cassette.Part("Spool", new(9.2f * side, 0, -0.9f));
            spool.Part("Tape", default, new(-90, 0, 0)).Swells(from + 1, (float)(to - from) - 2, 1, side < 0 ? new(0.62f, 1, 0.62f) : new(1.6f, 1, 1.6f), Ease.Linear)
                .Solid("Cylinder 32", default, side < 0 ? new(9.6f, 0.02f, 9.6f) : new(6, 0.02f, 6), paints.Stripe);
            var hub = spool.Part("Hub", new(0, 0, -0.2f)).Ticks(from, course.Beat, 34, new(0, 0, -60));
            hub.Add<StaticObjectsContainer>();
            hub.Solid("Cylinder 24", default, new(5, 0.02f, 5), paints.Label, new(-90, 0, 0));
            hub.Solid("Cylinder 24", new(0, 0, -0.1f), new(3.4f, 0.02f, 3.4f), paints.Shell, new(-90, 0, 0));
            for (var tooth = 0; tooth < 3; tooth++) hub.Solid("Cube", new(0, 0, -0.2f), new(0.6f, 3.8f, 0.02f), paints.Label, new(0, 0, 60 * tooth));
        }

        void Lay(string outline, int layer, Material paint) => body.Board(outline, new(0, 0, -0.25f * layer), 1, 1, 0.05f, paint);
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

    // Makes the cassette leap and turn over.
    private SceneObject TurnOver(SceneObject cassette, double from)
    {
        foreach (var time in new[] { from + 4 * course.Song.BarLength, from + 6 * course.Song.BarLength })
            cassette = cassette.Part("Leaps", default).Floats(time - course.Beat, course.Beat, 2, new(0, 2.5f, 0), Ease.OutQuad)
                .Part("Turns over", default).Ticks(time - course.Beat, 2 * course.Beat, 1, new(0, -360, 0), Ease.InOutSine);
        return cassette;
    }
}
