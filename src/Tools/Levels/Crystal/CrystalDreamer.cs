using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A huge cat that sleeps on its back in the lake. The path crosses it.</summary>
internal sealed class CrystalDreamer(CourseBuilder course, CrystalPaints paints, double from, double to)
{
    // The length of the cat, in multiples of half the width of its belly.
    private const float Length = 5.9f;

    // The thickness of the pale outlines, which lie below the thicker parts of the body.
    private const float Edge = 0.05f;

    private static readonly string Belly = Ink.Shape(Ink.Mirror(new(0, -2.1f, 0), new(0.62f, -2.05f, 0), new(1, -1.5f, 0), new(0.98f, -0.8f, 0), new(0.84f, 0, 0),
        new(0.8f, 0.7f, 0), new(0.5f, 1.15f, 0), new(0, 1.25f, 0)));

    private static readonly string Skull = Ink.Shape(Ink.Mirror(new(0, -0.62f, 0), new(0.6f, -0.56f, 0), new(1.06f, -0.28f, 0),
        new(1.12f, 0.14f, 0), new(0.8f, 0.6f, 0),
        new(0, 0.74f, 0)));

    private static readonly string Ear = Ink.Shape(Ink.Round(new(-0.32f, -0.2f, 0), new(-0.3f, 0.3f, 0), new(0.02f, 0.9f, 0), new(0.14f, 0.86f, 0),
        new(0.34f, 0.2f, 0), new(0.3f, -0.2f, 0)));

    private static readonly (string Inside, string Around) Leg = CrystalCat.Limb(new(0, 0, 0.52f), new(0.34f, 0.16f, 0.48f), new(0.62f, 0.42f, 0.44f),
        new(0.7f, 0.62f, 0.4f));

    private static readonly (string Inside, string Around) Tail = CrystalCat.Limb(new(0, 0, 0.36f), new(-0.5f, -0.34f, 0.34f), new(-1.1f, -0.2f, 0.32f),
        new(-1.34f, 0.4f, 0.28f), new(-1.2f, 0.9f, 0.1f));

    private static readonly string Wrap = Ink.Stroke(Ink.Round(new(-0.7f, 0.3f, 0.1f), new(-0.8f, -0.3f, 0.24f), new(-0.2f, -0.72f, 0.28f), new(0.5f, -0.5f, 0.24f),
        new(0.7f, -0.1f, 0.1f)));

    private static readonly string Lid = Ink.Stroke(Ink.Round(new(-0.24f, 0.06f, 0.03f), new(-0.12f, -0.05f, 0.07f), new(0, -0.09f, 0.08f),
        new(0.12f, -0.05f, 0.07f), new(0.24f, 0.06f, 0.03f)));

    private readonly PlayedNote[] taps = [.. course.Song.Taps.Where(tap => tap > from - 3 && tap < to + 1).Select(static tap => new PlayedNote(tap, 60, 1))];

    public void Lie()
    {
        var unit = CourseWay.Ahead(to - from) / Length;
        var middle = course.On(from).Straight.Up(-course.Depth);
        middle = middle with { Place = middle.Place with { X = course.Way.MeanX(course.Beats(from, to)) } };
        var piece = new SceneObject("Dreamer");
        piece.Transform.LocalScale = new(unit, 1, unit);
        // The piece begins at the tail of the cat, so the middle of the body lies farther ahead.
        Build(piece.Part("Surfaces", default).Comes(from - 0.8, new(0, -0.8f, 0), 0.8f, Ease.OutCubic).Part("Body", new(0, 0, 2.3f)));
        course.Put(piece, middle);
    }

    private void Build(SceneObject body)
    {
        var tail = Twitch(body.Part("Tail", new(-0.3f, 0, -1.6f)), 16);
        tail.Sheet(Tail.Inside, default, 1, 0.08f, paints.Ginger);
        tail.Sheet(Tail.Around, default, 1, Edge, paints.Cream);
        foreach (var side in new[] { -1, 1 })
            foreach (var (ahead, size) in new[] { (-1.55f, 1.1f), (0.5f, 0.95f) })
            {
                var leg = Twitch(body.Part("Leg", new(0.62f * side, 0, ahead)), (ahead > 0 ? 14 : -12) * side);
                var flat = leg.Part("Side", default);
                flat.Transform.LocalScale = new(side, 1, 1);
                flat.Sheet(Leg.Inside, default, size, 0.1f, paints.Ginger);
                flat.Sheet(Leg.Around, default, size, Edge, paints.Cream);
                var paw = new Vector3(0.7f, 0, 0.66f) * size;
                AddDisc(flat, paw, 0.5f, 0.12f, paints.Ginger);
                AddDisc(flat, paw, 0.6f, Edge, paints.Cream);
                AddDisc(flat, paw + new Vector3(0, 0, -0.06f), 0.2f, 0.16f, paints.Rose);
                foreach (var toe in new[] { -1, 0, 1 })
                    AddDisc(flat, paw + new Vector3(0.14f * toe, 0, 0.12f - 0.04f * Math.Abs(toe)), 0.1f, 0.16f, paints.Rose);
            }

        var breath = body.Part("Breath", default).Swells(from - 3, (float)course.Song.BarLength / 2, 10, new(1.05f, 1, 1.02f));
        breath.Sheet(Belly, default, 1, 0.2f, paints.Ginger);
        breath.Sheet(Belly, new(0, 0, -0.02f), 1.05f, Edge, paints.Cream);
        breath.Sheet(Belly, new(0, 0, -0.1f), 0.74f, 0.24f, paints.Peach);
        foreach (var (x, ahead, turn) in new[] { (0.6f, -1.5f, 20), (-0.62f, -0.7f, -30), (0.56f, 0.4f, 10) })
            AddGuest(breath.Part("Guest", new(x, 0.24f, ahead), new(0, turn, 0)));
        AddFace(body.Part("Head", new(0, 0, 1.78f)));
    }

    // A kitten that sleeps curled up on the belly.
    private void AddGuest(SceneObject guest)
    {
        const float size = 0.21f;
        AddDisc(guest, default, 2 * size, 0.1f, paints.Bib);
        guest.Sheet(Wrap, default, size, 0.16f, paints.Young);
        foreach (var side in new[] { -1, 1 })
        {
            guest.Solid("Prism 3", new Vector3(0.2f + 0.42f * side, 0, 0.78f) * size + new Vector3(0, 0.1f, 0), new(0.8f * size, 0.2f, 0.7f * size), paints.Young,
                new(0, -90, 0));
            guest.Solid("Cube", new Vector3(0.2f + 0.24f * side, 0, 0.24f) * size + new Vector3(0, 0.16f, 0), new(0.26f * size, 0.2f, 0.07f * size), paints.Pupil);
        }

        AddDisc(guest, new Vector3(0.2f, 0, 0.26f) * size, 1.1f * size, 0.22f, paints.Bib);
    }

    private void AddFace(SceneObject head)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var ear = Twitch(head.Part("Ear", new(0.7f * side, 0, 0.42f), new(0, 24 * side, 0)), 16 * side);
            ear.Sheet(Ear, default, 1, 0.26f, paints.Ginger);
            ear.Sheet(Ear, new(0, 0, -0.02f), 1.12f, Edge, paints.Cream);
            ear.Sheet(Ear, new(0, 0, 0.03f), 0.6f, 0.3f, paints.Rose);
        }

        head.Sheet(Skull, default, 1, 0.34f, paints.Ginger);
        head.Sheet(Skull, default, 1.05f, 0.22f, paints.Cream);
        head.Sheet(Skull, new(0, 0, -0.24f), 0.46f, 0.38f, paints.Peach);
        head.Sheet("-0.13,0.06 0.13,0.06 0,-0.08", new(0, 0, -0.1f), 1, 0.42f, paints.Rose);
        // Stripes on the forehead.
        foreach (var i in new[] { -1, 0, 1 })
            head.Solid("Cube", new(0.2f * i, 0.2f, 0.52f - 0.03f * Math.Abs(i)), new(0.08f, 0.4f, 0.3f - 0.06f * Math.Abs(i)), paints.Russet);
        foreach (var side in new[] { -1, 1 })
        {
            var eye = head.Part("Eye", new(0.6f * side, 0, 0.08f));
            eye.Sheet(Lid, default, 1, 0.4f, paints.Pupil);
            // The cat opens its eyes while the line is still on its head.
            var open = eye.Part("Open", default).Grows(to - 4 * course.Beat, 0.3f);
            AddDisc(open, default, 0.52f, 0.44f, paints.Pupil);
            AddDisc(open, default, 0.46f, 0.48f, paints.Eye);
            AddDisc(open, new(0, 0, -0.04f), 0.26f, 0.52f, paints.Pupil);
            AddDisc(open, new(0.06f, 0, 0.04f), 0.08f, 0.56f, paints.Gleam);
            foreach (var i in new[] { -1, 0, 1 })
                head.Solid("Cube", new(0.98f * side, 0.2f, -0.2f + 0.12f * i), new(0.5f, 0.42f, 0.025f), paints.Peach, new(0, -10 * i * side, 0));
        }
    }

    private SceneObject Twitch(SceneObject part, float degrees) =>
        part.Answers(taps, twitch => (twitch.turn, twitch.release) = (new(0, degrees, 0), 0.5f));

    private static void AddDisc(SceneObject part, Vector3 place, float width, float height, Material paint) =>
        part.Solid("Cylinder 24", place + new Vector3(0, height / 2, 0), new(width, height, width), paint);
}
