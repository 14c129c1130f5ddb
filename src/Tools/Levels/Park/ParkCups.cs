using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A huge roundabout. Its teacups pass below the path, and a lollipop turns in its middle.</summary>
internal sealed class ParkCups(CourseBuilder course, ParkPaints paints)
{
    /// <summary>The radius of the whole roundabout.</summary>
    public const float Radius = 24;

    // The radius of the swirl on the lollipop (`Sweet`), and the distance of the cups from the middle of the roundabout (`Away`).
    private const float Sweet = 11.5f, Away = 17.8f;
    private const int Count = 12;

    // A hollow bowl. The outline is the right half of its cross-section.
    private const string Bowl = "Turned 0,0 1.5,0 2.3,0.4 2.9,1.3 2.6,1.3 2.1,0.6 0,0.6";

    // A stripe of the floor, from the lollipop to the edge, and a piece of the edge.
    private static readonly string Stripe = Sector(Sweet, Radius - 0.8f), Edge = Sector(Radius - 0.8f, Radius);

    /// <param name="time">The time at which the line passes the middle of the roundabout.</param>
    public void Build(SceneObject piece, double time)
    {
        const double seen = 9;
        var beat = course.Beat;
        var ring = piece.Part("Ring", default).Ticks(time - seen, beat, 24, new(0, 180f / Count, 0));
        for (var i = 0; i < Count; i++)
        {
            // The stripes lie side by side, because surfaces over each other would flicker.
            foreach (var half in new[] { 0, 1 })
            {
                var stripe = ring.Part("Stripe", default, new(0, 360f * (i + 0.5f * half) / Count, 0));
                stripe.Sheet(Stripe, new(0, ParkSugar.Height(1), 0), 1, 0.001f, paints.Icing[half == 0 ? 2 : 0]);
                stripe.Sheet(Edge, new(0, ParkSugar.Height(1), 0), 1, 0.001f, paints.Brass);
            }

            AddCup(ring.Part("Place", default, new(0, 360f * i / Count, 0)).Part("Cup", new(0, 0, Away), new(0, 70 * i, 0)), i);
        }

        ring.Add<StaticObjectsContainer>();
        AddLollipop(piece, time - seen);
        AddParasols(piece, time);
    }

    // Returns the outline of a piece of a ring. 2 * `Count` pieces make the whole ring.
    private static string Sector(float inner, float outer) => Ink.Shape(Enumerable.Range(0, 8).Select(i =>
    {
        var isOuter = i < 4;
        var (sin, cos) = MathF.SinCos((isOuter ? 1.5f - i : i - 5.5f) / 3 * MathF.PI / Count);
        return new Vector2(sin, cos) * (isOuter ? outer : inner);
    }));

    // Parasols stand in a circle around the roundabout.
    private void AddParasols(SceneObject piece, double time)
    {
        const float size = 6.4f;
        const int places = 21;
        var circle = piece.Part("Circle", default);
        for (var i = 0; i < places; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / places);
            var place = new Vector3(sin, 0, cos) * (Radius + 0.8f * size);
            if (!course.TryTake(piece.Transform.Position + place, 0.5f * size, 0.8f * size, time)) continue;
            circle.Part("Place", place).Take(Fair.Parasol(size, paints.Wood, paints.Canvas, paints.Roads[i % paints.Roads.Length])
                .Casts(0.8f * size, 0.5f * size, paints.Shadow));
        }

        circle.Add<StaticObjectsContainer>();
    }

    private void AddCup(SceneObject cup, int number)
    {
        var paint = paints.Roads[number % paints.Roads.Length];
        cup.Solid("Cylinder 20", new(0, 0.1f, 0), new(7.4f, 0.1f, 7.4f), paints.Canvas);
        cup.Solid(Bowl, new(0, 0.15f, 0), Vector3.One, paint);
        cup.Solid("Torus 16", new(3, 0.8f, 0), new(1.9f, 1.2f, 1.3f), paint, new(90, 0, 0));
        cup.Solid("Cylinder 12", new(0, 0.85f, 0), new(4.5f, 0.1f, 4.5f), paints.Wood);
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3);
            cup.Solid("Sphere 8", new(1.15f * sin, 0.95f, 1.15f * cos), new(1.5f, 0.7f, 1.5f), paints.Roads[(number + 2 + i) % paints.Roads.Length]);
            cup.Solid("Sphere 8", new(1.15f * sin, 1.25f, 1.15f * cos), new(0.85f), paints.Canvas);
        }
    }

    // The swirl turns with the beat, in the opposite direction to the cups.
    private void AddLollipop(SceneObject piece, double from)
    {
        const int arms = 8, steps = 11;
        var swirl = piece.Part("Swirl", default).Ticks(from, course.Beat, 24, new(0, -360f / arms, 0));
        for (var arm = 0; arm < arms; arm++)
        {
            var (there, back) = (Enumerable.Range(0, steps + 1).Select(step => At(step, arm)), Enumerable.Range(0, steps + 1).Reverse().Select(step => At(step, arm + 0.5f)));
            var outline = Ink.Shape(there.Concat(back));
            swirl.Sheet(outline, new(0, ParkSugar.Height(1), 0), 1, 0.001f, paints.Roads[arm % paints.Roads.Length]);
            swirl.Part("White", default, new(0, 180f / arms, 0)).Sheet(outline, new(0, ParkSugar.Height(1), 0), 1, 0.001f, paints.Canvas);
        }

        static Vector2 At(int step, float arm)
        {
            var (sin, cos) = MathF.SinCos((arm + 2.2f * step / steps) * MathF.Tau / arms);
            return new Vector2(sin, cos) * Sweet * MathF.Max(step, 0.05f) / steps;
        }
    }
}
