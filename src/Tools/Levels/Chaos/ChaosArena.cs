using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Rows of cubes around a clock face on the ground. Each block of cubes rises for a moment when its hour strikes.</summary>
internal sealed class ChaosArena(CourseBuilder course, ChaosPaints paints, Vector3 middle, float radius)
{
    private const float Size = 9;
    private const float Gap = 0.5f;
    private const int Rows = 6, Hours = 12;

    /// <param name="dial">The clock face, with its middle on the ground.</param>
    /// <param name="time">A time at which the line is on the storey of this clock face.</param>
    /// <param name="disorder">The disorder of the cubes, 0 to 1.</param>
    /// <param name="strikes">Returns the times at which an hour, 0 to 11, strikes.</param>
    public void Build(SceneObject dial, double time, float disorder, Func<int, IEnumerable<double>> strikes)
    {
        dial.Solid("Cylinder 64", new(0, course.Depth - 19, 0), new(2 * (radius + Rows * Size), 0.1f, 2 * (radius + Rows * Size)), paints.Deep);
        var storey = course.StoreyAt(time);
        Vector3[] path = [.. Enumerable.Range(0, (int)(course.Song.End / 0.2)).Select(static i => 0.2 * i).Where(passed => course.StoreyAt(passed) == storey)
            .SelectMany(passed => new[] { course.Way.At(passed), course.GemWay.At(passed) })];
        for (var hour = 0; hour < Hours; hour++)
        {
            var block = dial.Part("Block", default);
            foreach (var strike in strikes(hour))
                block = block.Part("Rises", default).Floats(strike, 0.5f * course.Beat, 2, new(0, 2.4f, 0), Ease.OutQuad);
            block.Add<StaticObjectsContainer>();
            for (var row = 0; row < Rows; row++) AddRow(block, hour, row);
        }

        void AddRow(SceneObject block, int hour, int row)
        {
            var away = radius + (row + 0.5f) * Size;
            var count = (int)MathF.Round(MathF.Tau / Hours * away / Size);
            for (var i = 0; i < count; i++)
            {
                var (key, yaw) = (hour * 64 + row * 8 + i, 360f / Hours * (hour - 0.5f + (i + 0.5f) / count));
                var (sin, cos) = MathF.SinCos(yaw * Maths.Radians);
                var place = new Vector3(sin, 0, cos) * away;
                // Cubes close to the path belong to `ChaosRoom`.
                if (path.Min(point => ((point - middle - place) with { Y = 0 }).Length()) < ChaosRoom.Reach + 0.4f * Size) continue;
                // Neighbouring blocks overlap, and would flicker at the same height.
                var top = -1.2f + 1.4f * row + 0.02f * (hour % 2) + disorder * (4 * Any(key, 81) - 2);
                var turn = new Vector3(Any(key, 82) - 0.5f, Any(key, 83) - 0.5f, Any(key, 84) - 0.5f) * (disorder * 40);
                block.Solid("Cube", place + new Vector3(0, top - Size / 2, 0), new(Size - Gap - disorder * 2 * Any(key, 85)),
                    (row + hour) % 2 == 0 ? paints.Ground : paints.Rise, turn + new Vector3(0, yaw, 0));
            }
        }
    }
}
