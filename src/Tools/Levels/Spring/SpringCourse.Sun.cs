using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sun lies on the lawn, and the line runs out of its mouth and over its nose until it sneezes.
internal sealed partial class SpringCourse
{
    // The radius of the face and the length of the outer petals, measured from the middle of the face, in world units.
    private const float FaceSize = 17.5f;
    private const float CrownSize = 33;

    // How high the nose lifts the path, in world units.
    private const float NoseHeight = 3;

    // The vertical distance between parts of the flat sun that overlap, in world units.
    private const float SunLayer = 0.022f;

    private double Tickles => course.Bar(46.4);
    private double Sneezes => course.Bar(47);

    private void LaySun()
    {
        var middle = new Vector3(MiddleAt(Tickles), course.FloorAt(Tickles).Height - course.Depth, CourseWay.Ahead(Tickles));
        course.KeepFree(middle, 0.9f * CrownSize, Tickles);
        var opens = course.Bar(45) - 2 * beat;
        var sun = new SceneObject("Sun on the lawn");
        // Before a sneeze, the whole flower draws breath.
        var flower = sun.Part("Breathes", new(0, FlowerLayer, 0)).Swells(Sneezes - 3 * beat, 2.6f * beat, 1, new(1.05f, 1, 1.05f), Ease.InOutSine)
            .Part("Sneezes", default).Swells(Sneezes, 0.12f, 2, new(0.9f, 1, 0.9f), Ease.OutQuad);
        OpenCrown(flower, opens);
        var towards = course.Way.At(Sneezes) - course.Way.At(course.Bar(45.25));
        var face = flower.Part("Face", new(0, 4 * SunLayer, 0), new(0, YawOf(towards), 0)).Part("Opens", default).Grows(opens - beat, 0.8f);
        face.Solid("Cylinder 48", default, new(2 * FaceSize, 0.004f, 2 * FaceSize), colors.SunFace);
        ShadePath(flower, middle);
        foreach (var side in new[] { -1, 1 }) AddEye(face, side, opens + beat);
        AddMouth(face);
        course.Put(sun, new(Tickles, middle, 0));
        BlowPetals(middle);
    }

    private void OpenCrown(SceneObject flower, double opens)
    {
        const int petals = 14;
        for (var i = 0; i < petals; i++)
        {
            var turn = (i + 0.5f) * 360 / petals;
            AddPetal(flower, turn, opens + 0.05 * i, CrownSize, 7, i % 2 * SunLayer, colors.SunPetal, colors.DimSunPetal);
            AddPetal(flower, turn + 180f / petals, opens + beat + 0.05 * i, 0.8f * CrownSize, 5, (2 + i % 2) * SunLayer, colors.Row, colors.OtherRow);
        }
    }

    // Adds an eye that follows the line over the nose, and shuts at the sneeze.
    private void AddEye(SceneObject face, int side, double opens)
    {
        const float aside = 9, ahead = 5.5f, wide = 8.4f, high = 10.5f;
        var place = new Vector3(side * aside, SunLayer, ahead);
        var eye = face.Part("Eye", place).Grows(opens, 0.4f)
            .Part("Shuts", default).Swells(Sneezes - 0.18, 0.14f, 1, new(1.1f, 1, 0.06f), Ease.InQuad)
            .Part("Opens again", default).Swells(Sneezes + 0.9, 0.2f, 1, new(1, 1, 1 / 0.06f), Ease.OutBack);
        eye.Solid("Cylinder 28", default, new(wide, 0.004f, high), colors.White);
        // While the eye is shut, a curved line marks the lid.
        face.Part("Lid", place + new Vector3(0, 4 * SunLayer, 0)).Leaves(Sneezes + 0.85, default, 0.05f).Part("Appears", default).Grows(Sneezes - 0.08, 0.06f)
            .Sheet(side < 0 ? "-4,2.6 -3.4,3.2 4,0.5 4,-0.5 -3.4,-3.2 -4,-2.6 1.6,0" : "4,2.6 3.4,3.2 -4,0.5 -4,-0.5 3.4,-3.2 4,-2.6 -1.6,0", default, 1, 0.004f, colors.Ink);
        var passes = course.Bar(45.5);
        var pupil = eye.Part("Looks", new(-side * 1.5f, SunLayer, -2.4f)).Floats(passes, (float)(Sneezes - passes), 1, new(0, 0, 4.4f), Ease.Linear);
        pupil.Solid("Cylinder 24", default, new(4.2f, 0.004f, 5.4f), colors.Ink);
        pupil.Solid("Cylinder 16", new(-0.8f, SunLayer, 1.2f), new(1.3f, 0.004f, 1.6f), colors.White);
        face.Solid("Cylinder 24", new(side * 13, SunLayer, -4.5f), new(6, 0.004f, 4.6f), colors.SunCheek);
        face.Part("Brow", new(side * aside, SunLayer, ahead + 6.8f), new(0, side * 8, 0)).Floats(Sneezes - 2 * beat, 2 * beat, 2, new(0, 0, 1.6f))
            .Sheet("-3.4,-0.5 -1.8,0.5 0,0.9 1.8,0.5 3.4,-0.5 1.8,-0.2 0,0.1 -1.8,-0.2", default, 1, 0.004f, colors.Ink);
    }

    // Adds the mouth, which laughs with each tap. The path leads over the tongue and the teeth, which are brighter than the path.
    private void AddMouth(SceneObject face)
    {
        var taps = course.Song.Taps.Where(tap => tap > course.Bar(45) && tap < course.Bar(49)).Select(static tap => new PlayedNote(tap, 60, 1));
        var mouth = face.Part("Mouth", new(0, SunLayer, -3)).Answers(taps, static laugh =>
        {
            laugh.stretch = new(1.05f, 1, 1.12f);
            laugh.release = 0.3f;
        });
        const string lips = "-10,0 -5,-1.2 0,-1.5 5,-1.2 10,0 9.2,-4 6.6,-8 3,-10.4 -3,-10.4 -6.6,-8 -9.2,-4";
        const string teeth = "-9,-0.6 -5,-1.5 0,-1.8 5,-1.5 9,-0.6 8,-3.2 4,-4 0,-4.2 -4,-4 -8,-3.2";
        const string tongue = "-6,-7.6 -4.6,-5.6 -1.4,-5 0,-5.4 1.4,-5 4.6,-5.6 6,-7.6 2.8,-10 -2.8,-10";
        mouth.Sheet(lips, default, 1, 0.004f, colors.Ink);
        mouth.Sheet(teeth, new(0, SunLayer, 0), 1, 0.004f, colors.White);
        mouth.Sheet(tongue, new(0, SunLayer, 0), 1, 0.004f, colors.SunTongue);
    }

    // Lays the shadow of the path on the petals and on the face, one strip for each straight part.
    private void ShadePath(SceneObject flower, Vector3 middle)
    {
        const double step = 0.02;
        foreach (var (i, from) in course.Way.Corners.Index().SkipLast(1))
        {
            var places = Enumerable.Range(0, (int)((course.Way.Corners[i + 1] - from) / step) + 1).Select(n => ShadeAt(from + n * step)).ToList();
            Lay(from, places.FindAll(static place => place.Length() < FaceSize), 4.5f, colors.SunShade);
            Lay(from, places.FindAll(static place => place.Length() is > FaceSize and < 0.75f * CrownSize), 3.5f, colors.PetalShade);
        }

        void Lay(double time, List<Vector3> shaded, float layer, Material paint)
        {
            if (shaded.Count < 6) return;
            var way = shaded[^1] - shaded[0];
            flower.Part("Shadow", ((shaded[0] + shaded[^1]) / 2) with { Y = layer * SunLayer }, new(0, YawOf(way), 0)).Grows(course.Bar(45) + beat, 0.3f)
                .Solid("Plane", default, new(course.FloorAt(time).Width, 0.001f, way.Length() + 1), paint);
        }

        // Returns where the middle of the path casts its shadow at a time, relative to the middle of the flower.
        Vector3 ShadeAt(double time) =>
            (course.Way.At(time) - middle + new Vector3(-0.48f, 0, 0.69f) * (course.Depth + course.RaisedAt(time))) with { Y = 0 };
    }

    // Petals fly off in all directions when the sun sneezes. They stay below the path.
    private void BlowPetals(Vector3 middle)
    {
        const int petals = 26;
        for (var i = 0; i < petals; i++)
        {
            var (aside, ahead) = MathF.SinCos((i + 0.6f * Any(i, 91)) * MathF.Tau / petals);
            var way = new Vector3(aside, 0, ahead);
            var size = 4.5f + 3 * Any(i, 92);
            var petal = new SceneObject("Blown petal");
            petal.Part("Flies", new(0, 0.5f + 0.7f * Any(i, 93), 0)).Leaves(Sneezes, way * (16 + 14 * Any(i, 94)), 1.5f, Ease.OutCubic)
                .Part("Appears", default).Grows(Sneezes, 0.1f).Part("Turns", default, new(12, 360 * Any(i, 95), 0)).Ticks(Sneezes, 0.5f, 3, new(0, 70, 0), Ease.Linear)
                .Solid("Flake", default, new(size, 1, 1.5f * size), i % 2 == 0 ? colors.SunPetal : colors.Row);
            course.Put(petal, new(Sneezes, middle + 0.85f * FaceSize * way, 0));
        }
    }
}
