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

    private static readonly string[] Numerals = ["XII", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X", "XI"];

    public Vector3 Middle { get; } = (course.Way.At((from + to) / 2) with { Y = -course.Depth, X = 18 });

    public void Build()
    {
        // The clock face disappears with its storey, because the line runs back below it later.
        var dial = course.PartOfStorey(from).Part("Dial", Middle);
        new ChaosArena(course, paints, Middle, Radius).Build(dial, from, 0, Strikes);
        dial.Solid("Cylinder 64", new(0, -0.8f, 0), new(2 * Radius, 1, 2 * Radius), paints.Brass);
        dial.Solid("Cylinder 64", new(0, -0.2f, 0), new(1.9f * Radius, 0.3f, 1.9f * Radius), paints.Face);
        dial.Solid("Ripple 64", new(0, 0, 0), new(1.24f * Radius, 0.1f, 1.24f * Radius), paints.Brass);
        for (var i = 0; i < 60; i++)
            dial.Part("Minute", default, new(0, 6 * i, 0))
                .Solid("Cube", new(0, 0, 0.9f * Radius), new(i % 5 == 0 ? 1.4f : 0.5f, 0.1f, i % 5 == 0 ? 4 : 2.4f), paints.Deep);
        for (var i = 0; i < Hours; i++) AddHour(dial, i);
        Run(AddHand(dial, 0.5f * Radius, 3.4f, 0.5f, -62, paints.Deep), 1);
        Run(AddHand(dial, 0.78f * Radius, 2.4f, 0.9f, 24, paints.Deep), 6);
        Run(AddHand(dial, 0.92f * Radius, 0.9f, 1.3f, 0, paints.Accent), 360 / Hours);
        dial.Solid("Cylinder 32", new(0, 0.9f, 0), new(6, 1, 6), paints.Brass);
        ChaosFurniture.Move(dial);
        ShadeTheWay();

        void Run(SceneObject hand, float step) =>
            hand.Ticks(from - course.Beat, course.Beat, (int)Math.Round((to - from) / course.Beat) + 4, new(0, step, 0));
    }

    /// <summary>Adds a Roman numeral that lies on the ground; hour 0 is twelve.</summary>
    public static void AddNumeral(SceneObject place, int hour, float size, Material ink)
    {
        const float height = 8, stroke = 1.2f, apart = 2.5f;
        var text = Numerals[hour];
        float[] widths = [.. text.Select(static letter => letter == 'I' ? apart : 2.1f * apart)];
        var left = -widths.Sum() / 2;
        foreach (var (letter, width) in text.Zip(widths))
        {
            var middle = left + width / 2;
            left += width;
            (float Place, float Lean)[] strokes = letter switch
            {
                'I' => [(0, 0)], 'V' => [(-0.9f, -13), (0.9f, 13)], _ => [(0, -26), (0, 26)],
            };
            foreach (var (aside, lean) in strokes)
                place.Solid("Cube", new(size * (middle + aside), 0, 0), new(size * stroke, 0.1f, size * height), ink, new(0, lean, 0));
        }
    }

    /// <summary>Adds a clock hand that lies on the ground. Returns the part to rotate.</summary>
    public static SceneObject AddHand(SceneObject dial, float length, float width, float height, float start, Material paint)
    {
        var hand = dial.Part("Hand", new(0, height, 0), new(0, start, 0)).Part("Ticks", default);
        hand.Solid("Plate -0.5,-0.2 0.5,-0.2 0.8,0.7 0,1 -0.8,0.7", default, new(width, 0.3f, length), paint);
        return hand;
    }

    // Returns the times at which the fast hand reaches an hour.
    private IEnumerable<double> Strikes(int hour) => course.Beats(from + hour * course.Beat, to, every: Hours);

    // Adds the number of an hour, which swells on the beat when the fast hand reaches it.
    private void AddHour(SceneObject dial, int hour)
    {
        var number = dial.Part("Hour", default, new(0, 30 * hour, 0)).Part("Number", new(0, 0.05f, 0.7f * Radius));
        foreach (var time in Strikes(hour))
            number = number.Part("Leaps", default).Swells(time, 0.5f * course.Beat, 2, new(1.5f, 1, 1.5f), Ease.OutQuad);
        AddNumeral(number, hour, 1, paints.Deep);
    }

    private void ShadeTheWay()
    {
        var corners = course.Way.Corners;
        for (var i = 1; i < corners.Count; i++)
            if (Vector3.Distance(course.Way.At((corners[i - 1] + corners[i]) / 2), Middle with { Y = 0 }) < 0.94f * Radius)
                PathShadow.Lay(course, i, new(1.4f, 0.06f - course.Depth, -2), paints.Shadow).SetParent(course.PartOfStorey(from));
    }
}
