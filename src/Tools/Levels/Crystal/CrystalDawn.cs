using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The first daylight throws the shadow of the great cat over the whole ground. The shadow is alive: it opens its eyes and watches the line, which
/// runs up its back and between its ears.
/// </summary>
internal sealed class CrystalDawn(CourseBuilder course, CrystalPaints paints)
{
    private const float Size = 12;

    private static readonly string Back = Ink.Shape(Ink.Mirror(new(0, -3.1f, 0), new(0.8f, -3, 0), new(1.16f, -2.5f, 0), new(1, -1.6f, 0), new(0.7f, -0.8f, 0),
        new(0.5f, -0.3f, 0), new(0, -0.2f, 0)));

    private static readonly (string Inside, string Around) Tail = CrystalCat.Limb(new(0.5f, -2.8f, 0.4f), new(1.1f, -2.7f, 0.42f), new(1.44f, -2.2f, 0.4f),
        new(1.3f, -1.6f, 0.34f), new(1.5f, -1.1f, 0.12f));

    private readonly double opens = course.Bar(30) + 3 * course.Beat;

    /// <summary>Casts the shadow, whose head lies where the line is at `time`.</summary>
    public void Fall(double time)
    {
        var spot = course.On(time).Straight.Up(0.02f - course.Depth);
        spot = spot with { Place = spot.Place with { X = course.Way.MeanX(course.Beats(time - 3, time + 1)) } };
        var shadow = new SceneObject("Shadow");
        // The shadow appears after the camera has started to look down, and disappears together with the cave.
        var body = shadow.Part("Goes", default).Leaves(course.Phrase(7) - 0.5, new(0, -1, 0), 0.6f)
            .Part("Falls", default).Flows(course.Bar(30) + 0.9, 0.7f, ease: Ease.OutCubic);
        Draw(body, Back, 0);
        body.Sheet(Tail.Around, default, Size, 0.01f, paints.Cream);
        body.Sheet(Tail.Inside, default, Size, 0.03f, paints.Dark);
        var head = body.Part("Head", default).Sways(course.Bar(30), 2 * course.Beat, 12, new(0, 3, 0));
        Draw(head, CrystalCat.Head, 0.04f);
        foreach (var side in new[] { -1, 1 })
        {
            head.Sheet(CrystalCat.Ear, new Vector3(0.76f * side, 0, 0.72f) * Size + new Vector3(0, 0.08f, 0), 0.4f * Size, 0.01f, paints.Rose);
            foreach (var i in new[] { -1, 0, 1 })
                head.Solid("Cube", new(1.1f * side * Size, 0.1f, (-0.24f + 0.12f * i) * Size), new(0.5f * Size, 0.02f, 0.2f), paints.Cream, new(0, -10 * i * side, 0));
            AddEye(head.Part("Eye", new(0.66f * side * Size, 0.1f, 0.06f * Size)));
        }

        course.Put(shadow, spot);
    }

    private void Draw(SceneObject part, string outline, float height)
    {
        part.Sheet(outline, new(0, height, -0.02f * Size), 1.05f * Size, 0.01f, paints.Cream);
        part.Sheet(outline, new(0, height, 0), Size, 0.03f, paints.Dark);
    }

    private void AddEye(SceneObject place)
    {
        var eye = place.Grows(opens, 0.5f);
        AddDisc(eye, default, 0.56f, 0.01f, paints.Eye);
        var pupil = eye;
        foreach (var way in new[] { -1, 1 })
            pupil = pupil.Part("Look", default).Answers(course.Song.Taps.Where(tap => tap > opens && course.Way.Heading(course.Way.LegAt(tap)).X * way > 0)
                .Select(static tap => new PlayedNote(tap, 60, 1)), look => (look.move, look.release) = (new(0.08f * way * Size, 0, 0), 1.2f));
        AddDisc(pupil, default, 0.3f, 0.03f, paints.Pupil);
        AddDisc(pupil, new(0.06f, 0, 0.07f), 0.1f, 0.05f, paints.Gleam);
    }

    private static void AddDisc(SceneObject part, Vector3 place, float width, float height, Material paint) =>
        part.Solid("Cylinder 28", place * Size + new Vector3(0, height / 2, 0), new(width * Size, height, width * Size), paint);
}
