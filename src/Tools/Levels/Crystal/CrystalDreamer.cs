/*
 * Builds the cat from simple solids and times its movements to the song. `Lie` finds size and
 * place from the stretch between `from` and `to`, then hands a nested part to `Build`, which adds
 * tail, legs, belly, kittens and head. Outer parts carry the movements and shapes hang below them,
 * so a shape follows whatever moves its parent. Tail, legs and ears share `taps`, so they twitch
 * together.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A huge cat that sleeps on its back in the lake. The path crosses it.</summary>
internal sealed class CrystalDreamer(CourseBuilder course, CrystalPaints paints, double from, double to)
{
    // The length of the cat in the units of its model.
    private const float Length = 5.9f;

    // The height of the rim of bright water around the cat, in world units.
    private const float Edge = 0.05f;

    /// <summary>
    /// The curve sags from 0.06 at both ends to -0.09 in the middle, where the stroke is widest. It
    /// is symmetric, so one outline serves both eyes.
    /// </summary>
    private static readonly string Lid = Ink.Stroke(Ink.Round(new(-0.24f, 0.06f, 0.03f), new(-0.12f, -0.05f, 0.07f), new(0, -0.09f, 0.08f),
        new(0.12f, -0.05f, 0.07f), new(0.24f, 0.06f, 0.03f)));

    /// <summary>
    /// The window is wider than the crossing, so the cat also twitches shortly before `from` and
    /// after `to`. The notes differ only in time.
    /// </summary>
    private readonly PlayedNote[] taps = [.. course.Song.Taps.Where(tap => tap > from - 3 && tap < to + 1).Select(static tap => new PlayedNote(tap, 60, 1))];

    public void Lie()
    {
        // World units per unit of the model: a way of 59 would give 10. Only width and length are
        // scaled by it, so all heights below are world units already.
        var unit = CourseWay.Ahead(to - from) / Length;
        var middle = course.On(from).Straight.Up(-course.Depth);
        // The path winds, so its X at `from` alone could put the cat off to one side. The mean
        // over the whole crossing keeps the body under the path.
        middle = middle with { Place = middle.Place with { X = course.Way.MeanX(course.Beats(from, to)) } };
        var piece = new SceneObject("Dreamer");
        piece.Add<Landmark>();
        piece.Transform.LocalScale = new(unit, 1, unit);
        // The piece begins at the tail of the cat, so the middle of the body lies farther ahead.
        Build(piece.Part("Surfaces", default).Comes(from - 0.55, new(0, -3, 0), 0.3f, Ease.OutCubic)
            .Part("Dives", default).Leaves(CrystalCourse.Shore(course) - 0.5, new(0, -3, 0), 0.45f).Part("Body", new(0, 0, 2.3f)));
        course.Put(piece, middle);
    }

    private void Build(SceneObject body)
    {
        var tail = Twitch(body.Part("Tail", new(-0.3f, 0, -1.8f)), 16);
        // Each oval has its own turn, from 60 to 190 degrees, so that the five overlap into a
        // curve.
        foreach (var (x, ahead, turn) in new[]
            { (-0.2f, -0.16f, 60), (-0.66f, -0.3f, 88), (-1.1f, -0.16f, 128), (-1.3f, 0.2f, 170), (-1.26f, 0.56f, 190) })
            AddFloating(tail.Part("Joint", new(x, 0, ahead), new(0, turn, 0)), default, new(0.36f, 0.7f, 0.66f), paints.Ginger);
        AddRound(tail, new(-1.2f, 0, 0.84f), new(0.32f, 0.72f, 0.34f), paints.Peach);
        foreach (var side in new[] { -1, 1 })
            foreach (var (ahead, size) in new[] { (-1.55f, 1.1f), (0.5f, 0.95f) })
            {
                // The swing is mirrored here by its sign, 14 degrees for the right front leg and
                // -14 for the left one, because this part lies outside the mirrored `Side`.
                var leg = Twitch(body.Part("Leg", new(0.62f * side, 0, ahead)), (ahead > 0 ? 14 : -12) * side);
                var flat = leg.Part("Side", default);
                // A negative width mirrors the leg, so the places below are written for the right
                // side only. For the left hind leg it is -1.1, which moves the paw from 0.72 to
                // -0.79.
                flat.Transform.LocalScale = new(side * size, 1, size);
                AddFloating(flat.Part("Arm", new(0.34f, 0, 0.26f), new(0, 52, 0)), default, new(0.58f, 0.76f, 1.1f), paints.Ginger);
                var paw = new Vector3(0.72f, 0, 0.62f);
                AddFloating(flat, paw, new(0.62f, 0.86f, 0.62f), paints.Ginger);
                AddRound(flat, paw + new Vector3(0, 0, -0.08f), new(0.28f, 1, 0.22f), paints.Rose);
                foreach (var toe in new[] { -1, 0, 1 })
                    AddRound(flat, paw + new Vector3(0.16f * toe, 0, 0.14f - 0.05f * Math.Abs(toe)), new(0.13f, 1, 0.14f), paints.Rose);
            }

        // Belly and kittens are children of this part, so the kittens ride on the breath. The
        // height factor is 1, which keeps the rims level with the water.
        var breath = body.Part("Breath", default).Swells(from - 3, (float)course.Song.BarLength / 2, 10, new(1.05f, 1, 1.02f));
        AddFloating(breath, new(0, 0, -1.1f), new(2.1f, 0.9f, 2), paints.Ginger);
        AddFloating(breath, new(0, 0, 0.1f), new(1.76f, 0.9f, 2.7f), paints.Ginger);
        AddRound(breath, new(0, 0, -0.5f), new(1.3f, 1.1f, 2.7f), paints.Peach);
        foreach (var (x, ahead, turn) in new[] { (0.6f, -1.5f, 20), (-0.62f, -0.7f, -30), (0.56f, 0.4f, 10) })
            AddGuest(breath.Part("Guest", new(x, 0.36f, ahead), new(0, turn, 0)));
        AddFace(body.Part("Head", new(0, 0, 1.78f)));
    }

    // A kitten that sleeps curled up on the belly.
    private void AddGuest(SceneObject guest)
    {
        AddRound(guest, default, new(0.46f, 0.5f, 0.42f), paints.Young);
        // Only the last of the three has a negative X, so the tip alone gets the paint `Bib`.
        foreach (var (x, ahead) in new[] { (0.19f, -0.08f), (0.1f, -0.17f), (-0.01f, -0.2f) })
            AddRound(guest, new(x, 0.1f, ahead), new(0.14f, 0.34f, 0.12f), x > 0 ? paints.Young : paints.Bib);
        var head = guest.Part("Head", new(-0.1f, 0.1f, -0.06f), new(0, 14, 0));
        AddRound(head, default, new(0.26f, 0.5f, 0.2f), paints.Young);
        AddRound(head, new(0, 0.03f, -0.05f), new(0.11f, 0.5f, 0.08f), paints.Bib);
        foreach (var side in new[] { -1, 1 })
        {
            AddEar(head, new(0.08f * side, 0.1f, 0.1f), new(0.1f, 0.12f, 0.2f), paints.Young);
            head.Solid("Cube", new(0.07f * side, 0.2f, 0), new(0.06f, 0.16f, 0.014f), paints.Pupil);
        }
    }

    private void AddFace(SceneObject head)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var ear = Twitch(head.Part("Ear", new(0.72f * side, 0, 0.5f), new(0, 24 * side, 0)), 16 * side);
            AddEar(ear, new(0, 0.1f, 0.3f), new(0.86f, 1.1f, 0.5f), paints.Ginger);
            AddEar(ear, new(0, 0.2f, 0.24f), new(0.5f, 0.8f, 0.5f), paints.Rose);
        }

        // The shapes of the face share a centre at height 0, so the taller one shows where they
        // overlap: fur reaches 0.5, cheeks 0.51, muzzle 0.65 and nose 0.75. Keep this order of
        // heights when changing one.
        AddFloating(head, new(0, 0, 0.08f), new(2.3f, 1, 1.5f), paints.Ginger);
        foreach (var side in new[] { -1, 1 }) AddFloating(head, new(0.52f * side, 0, -0.14f), new(1.26f, 1.02f, 1), paints.Ginger);
        foreach (var side in new[] { -1, 1 }) AddRound(head, new(0.19f * side, 0, -0.3f), new(0.5f, 1.3f, 0.42f), paints.Peach);
        AddRound(head, new(0, 0, -0.14f), new(0.25f, 1.5f, 0.17f), paints.Rose);
        // Stripes on the forehead.
        foreach (var i in new[] { -1, 0, 1 })
            AddRound(head, new(0.22f * i, 0, 0.5f - 0.03f * Math.Abs(i)), new(0.1f, 1.08f, 0.42f - 0.08f * Math.Abs(i)), paints.Russet);
        foreach (var side in new[] { -1, 1 })
        {
            var eye = head.Part("Eye", new(0.6f * side, 0, 0.08f));
            eye.Sheet(Lid, default, 1, 0.6f, paints.Pupil);
            // The cat opens its eyes when the song turns to major.
            var open = eye.Part("Open", default).Grows(course.Phrase(6), 0.3f);
            // Each further disc is narrower and reaches 0.04 higher, so it shows on top of the one
            // before without flickering.
            AddDisc(open, default, 0.52f, 0.64f, paints.Pupil);
            AddDisc(open, default, 0.46f, 0.68f, paints.Eye);
            AddDisc(open, new(0, 0, -0.04f), 0.26f, 0.72f, paints.Pupil);
            AddDisc(open, new(0.06f, 0, 0.04f), 0.08f, 0.76f, paints.Gleam);
            foreach (var i in new[] { -1, 0, 1 })
                head.Solid("Cube", new(0.98f * side, 0.3f, -0.2f + 0.12f * i), new(0.5f, 0.5f, 0.025f), paints.Peach, new(0, -10 * i * side, 0));
        }
    }

    /// <summary>
    /// The part turns about its own origin, so the place given to it is the joint. Shapes must be
    /// added to the returned part to swing along.
    /// </summary>
    private SceneObject Twitch(SceneObject part, float degrees) =>
        part.Answers(taps, twitch => (twitch.turn, twitch.release) = (new(0, degrees, 0), 0.5f));

    // Adds a round part around `place`. The surface of the water is at height 0.
    private static void AddRound(SceneObject part, Vector3 place, Vector3 width, Material paint) =>
        part.Solid($"Sphere {(width.X > 0.6f ? 28 : 14)}", place, width, paint);

    // Adds a round part with a rim of bright water around it.
    private void AddFloating(SceneObject part, Vector3 place, Vector3 width, Material paint)
    {
        // The rim ignores the height of `place` and spans 0.02 to 0.07 above the water. It is 0.1
        // wider than the shape, which leaves a ring of 0.05 on each side.
        AddRound(part, place, width, paint);
        part.Solid("Cylinder 28", place with { Y = 0.02f + Edge / 2 }, new(width.X + 0.1f, Edge, width.Z + 0.1f), paints.Shallow);
    }

    // Adds an ear that lies flat. `width` has its width, length and height.
    private static void AddEar(SceneObject part, Vector3 place, Vector3 width, Material paint) =>
        part.Solid("Cone 20", place, width, paint, new(90, 0, 0));

    private static void AddDisc(SceneObject part, Vector3 place, float width, float height, Material paint) =>
        part.Solid("Cylinder 24", place + new Vector3(0, height / 2, 0), new(width, height, width), paint);
}
