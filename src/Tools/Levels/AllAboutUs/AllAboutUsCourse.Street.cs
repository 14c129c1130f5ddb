using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Rows of tall valves beside the path, which light up one after another.
internal sealed partial class AllAboutUsCourse
{
    private const float BulbFoot = 2.6f, BulbHeight = 12;

    private void RaiseTheStreet()
    {
        const float aside = 14.4f, radius = 4;
        var (from, to) = (course.Phrase(2), course.Phrase(3));
        foreach (var (i, time) in course.Beats(from + 3 * course.Beat, to + course.Beat, every: 4).Index())
            foreach (var side in new[] { -1, 1 })
            {
                var place = InView(time, aside - radius - 5) + new Vector3(side * aside, 0, 0);
                if (!course.TryTake(place, radius, 0)) continue;
                var number = 2 * i + (side + 1) / 2;
                RaiseValve(place, Math.Max(time - (side < 0 ? 14 : 12) * course.Beat, from + number * course.Beat), time);
            }
    }

    // Adds a tall valve, whose glass consists of flat layers that face the player.
    private void RaiseValve(Vector3 place, double time, double passed)
    {
        var cold = new SceneObject("Cold valve");
        foreach (var (height, tall, width, paint) in new[] { (0, 1.8f, 9.2f, paints.Parts.Case), (1.8f, 0.8f, 7.8f, paints.Parts.Metal) })
            cold.Solid("Cylinder 20", new(0, height + tall / 2, 0), new(width, tall, width), paint);
        Glass(cold, 3.7f, 0, paints.Can);
        Glass(cold, 3.45f, 1, paints.Parts.Glass);
        Grid(cold, 2, paints.Parts.Ink);

        var fire = moving.Part("Tall valve", place);
        // The valve sinks shortly before the line arrives beside it, because it would fill the side of a wide window. The last valves sink when the camera
        // begins to turn, because their flat layers would be visible from the side.
        var sinks = Math.Min(passed - course.Beat, course.Phrase(3) - 0.2);
        fire.Part("Pool", default).Grows(time, 0.5f).Part("Fades", default).Swells(sinks, 0.4f, 1, new(0.01f))
            .Glow(new(0, 0.1f, -2), 16, paints.Parts.Light, paints.Parts.Glow with { A = 0.5f }, tilt: 90);
        fire.Part("Sinks", default).Leaves(sinks, new(0, -26, 0), 0.3f).Part("Comes up", default).Rises(time - 0.7, new(0, -26, 0), 0.6f).Take(cold);
        cold.Add<StaticObjectsContainer>();
        fire = fire.Part("Sinks", default).Leaves(sinks, new(0, -26, 0), 0.3f);

        fire.Part("Halo", default).Grows(time, 0.25f).Glow(new(0, BulbFoot + 6.6f, -1.6f), 16, paints.Parts.Light, paints.Parts.Glow with { A = 0.5f }, tilt: 0);
        var lit = fire.Part("Lights", new(0, BulbFoot, 0)).Flows(time, 0.3f, isUpwards: true, Ease.OutBack).Part("Heat", new(0, -BulbFoot, 0));
        lit.Add<StaticObjectsContainer>();
        Glass(lit, 3.8f, 0.5f, paints.Parts.Fire);
        Glass(lit, 3.5f, 3, paints.Embers[0]);
        Glass(lit, 2.85f, 4, paints.Embers[1]);
        Glass(lit, 2.1f, 5, paints.Embers[2]);
        Glass(lit, 1.4f, 6, paints.Parts.Fire);
        Grid(lit, 7, paints.Embers[0]);
        lit.Neon("-0.75,0.6 -0.75,6.6 0,8 0.75,6.6 0.75,0.6", new(0, BulbFoot + 0.6f, -0.8f), 0.34f, paints.Parts.Heart);
        // A reflection on the edge of the glass.
        lit.Solid("Quad", new(-2.75f, BulbFoot + 6, -0.82f), new(0.3f, 5, 1), paints.Parts.Heart);
    }

    // Adds the frame that holds the filament.
    private static void Grid(SceneObject part, int layer, Material paint)
    {
        foreach (var y in new[] { 1.2f, 8.8f }) part.Solid("Quad", new(0, BulbFoot + y, -0.1f * layer), new(4.4f, 0.5f, 1), paint);
        foreach (var x in new[] { -1.8f, 1.8f }) part.Solid("Quad", new(x, BulbFoot + 5, -0.1f * layer), new(0.36f, 8, 1), paint);
    }

    private static void Glass(SceneObject part, float radius, float layer, Material paint)
    {
        const int steps = 10;
        var inset = 3.7f - radius;
        var top = BulbHeight - 3.7f;
        IEnumerable<Vector2> corners =
        [
            new(0.78f * radius, inset), new(radius, 1.6f + inset),
            .. Enumerable.Range(0, steps + 1).Select(step => MathF.PI * step / steps).Select(angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius + new Vector2(0, top)),
            new(-radius, 1.6f + inset), new(-0.78f * radius, inset)
        ];
        part.Board(Ink.Shape(corners), new(0, BulbFoot, -0.1f * layer), 1, 1, 0.01f, paint);
    }
}
