using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A huge clock face on the ground, which the line crosses.</summary>
internal sealed class ChaosDial(CourseBuilder course, ChaosPaints paints, double from, double to)
{
    public const float Radius = 43;

    private const int Hours = 12;

    // The radius of the opening above the clockwork, relative to the radius of the clock face.
    private const float Opening = ChaosWorks.Opening / Radius;

    public Vector3 Middle { get; } = (course.Way.At((from + to) / 2) with { Y = -course.Depth, X = course.Way.MeanX(course.Beats(from, to)) });

    public void Build()
    {
        // The clock face disappears together with its storey.
        var dial = course.PartOfStorey(from).Part("Dial", Middle);
        new ChaosArena(course, paints, Middle, Radius).Build(dial, from, 0, Strikes);
        var face = dial.Part("Face", default);
        face.Add<StaticObjectsContainer>();
        AddRing(face, 0.945f, 1, 2, 0, paints.Brass);
        AddRing(face, Opening + 0.02f, 0.95f, 0.5f, -0.35f, paints.Face);
        AddRing(face, Opening, Opening + 0.045f, 1.6f, 0, paints.Gold);
        AddRing(face, 0.835f, 0.85f, 0.4f, 0, paints.Brass);
        var (begin, beats) = (from - course.Beat, (int)Math.Round((to - from) / course.Beat) + 4);
        new ChaosWorks(paints, begin, course.Beat, beats).Build(dial, Opening * Radius, (from - 0.4, to - 0.5));
        for (var i = 0; i < 60; i++)
            face.Part("Minute", default, new(0, 6 * i, 0))
                .Solid("Cube", new(0, 0, 0.9f * Radius), new(i % 5 == 0 ? 1.4f : 0.5f, 0.1f, i % 5 == 0 ? 4 : 2.4f), paints.Deep);
        for (var i = 0; i < Hours; i++)
        {
            // A golden frame surrounds each number.
            AddArc(face, 30 * i, 0.645f, 0.825f, 13.6f, 0.3f, -0.15f, paints.Gold);
            AddArc(face, 30 * i, 0.655f, 0.815f, 12.8f, 0.3f, 0.02f, paints.Face);
            AddHour(dial, i);
        }

        new ChaosGaze(course, paints, paints.Deep, 5.6f).Build(dial, (from + to) / 2 + 1.2);
        ChaosFurniture.Move(dial);
        ShadeTheWay();
    }

    /// <summary>Adds a flat ring whose top is at the height `top`. The radii `inner` and `outer` are multiples of `Radius`.</summary>
    public static void AddRing(SceneObject dial, float inner, float outer, float thickness, float top, Material paint)
    {
        for (var hour = 0; hour < Hours; hour++) AddArc(dial, 30 * hour, inner, outer, 15, thickness, top, paint);
    }

    // Adds an arc of a flat ring. The arc extends by the angle `half` to both sides of the angle `yaw`.
    private static void AddArc(SceneObject dial, float yaw, float inner, float outer, float half, float thickness, float top, Material paint)
    {
        float[] angles = [-half, -2 * half / 3, -half / 3, 0, half / 3, 2 * half / 3, half];
        var outline = string.Join(' ', [.. angles.Select(angle => Point(outer, angle)), .. angles.Reverse().Select(angle => Point(inner, angle))]);
        dial.Part("Arc", default, new(0, yaw, 0)).Sheet(outline, new(0, top - thickness, 0), Radius, thickness, paint);

        static string Point(float away, float angle)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            return FormattableString.Invariant($"{away * sin:0.####},{away * cos:0.####}");
        }
    }

    // Returns the times at which an hour strikes.
    private IEnumerable<double> Strikes(int hour) => course.Beats(from + hour * course.Beat, to, every: Hours);

    // Adds the number of an hour, which swells whenever the hour strikes.
    private void AddHour(SceneObject dial, int hour)
    {
        var number = dial.Part("Hour", default, new(0, 30 * hour, 0)).Part("Number", new(0, 0.1f, 0.735f * Radius));
        foreach (var time in Strikes(hour))
            number = number.Part("Leaps", default).Swells(time, 0.5f * course.Beat, 2, new(1.5f, 1, 1.5f), Ease.OutQuad);
        ChaosNumeral.AddTo(number, hour, 0.8f, paints.Deep);
    }

    private void ShadeTheWay()
    {
        var corners = course.Way.Corners;
        for (var i = 1; i < corners.Count; i++)
            if (Vector3.Distance(course.Way.At((corners[i - 1] + corners[i]) / 2), Middle with { Y = 0 }) < 0.94f * Radius)
                PathShadow.Lay(course, i, new(1.4f, 0.06f - course.Depth, -2), paints.Shadow).SetParent(course.PartOfStorey(from));
    }
}
