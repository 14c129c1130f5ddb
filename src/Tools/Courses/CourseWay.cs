using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The path of the line over a course. Its positions depend on the time of the song. The line changes its direction at every tap and runs straight
/// ahead after the end.
/// </summary>
public sealed class CourseWay
{
    private readonly double[] times;
    private readonly Vector3[] places;
    private readonly List<(double Time, float Aside)> jumps = [];
    private readonly List<double> returns = [];

    public CourseWay(IEnumerable<double> turns, double end)
    {
        times = [0, .. turns, end];
        var piece = new SceneObject("Piece").Add<CustomPath>(path => path.tile = new SceneObject("Tile", path.SceneObject).Transform);
        var generator = new SceneObject("Way").Add<PathGenerator>();
        places = [Vector3.Zero, .. generator.Initialize([.. times.Skip(1).Select(time => (float)time)], piece, Hero.SPEED, 1)];
    }

    /// <summary>The times of the start, of all turns and of the end.</summary>
    public IReadOnlyList<double> Corners => times;

    /// <summary>
    /// The jumps to the side. From the time of a jump on, all positions are shifted by its distance in world units. Positive distances go to the
    /// right.
    /// </summary>
    public IReadOnlyList<(double Time, float Aside)> Jumps => jumps;

    /// <summary>If set, all positions are returned as the player sees them at this time: as if the path continued without a jump.</summary>
    public double? Eye { get; set; }

    /// <summary>The times of the corners at which the line reverses.</summary>
    public IReadOnlyList<double> Returns => returns;

    public void Jump(double time, float aside) => jumps.Add((time, aside));

    /// <summary>Rotates the path after a corner by 180 degrees around this corner.</summary>
    public void Return(double corner)
    {
        var leg = LegAt(corner);
        if (!IsCorner(corner)) throw new ArgumentException($"There is no corner at {corner:0.00} s.");
        returns.Add(times[leg]);
        for (var i = leg + 1; i < places.Length; i++) places[i] = 2 * places[leg] - places[i];
    }

    /// <summary>Whether the line runs back towards the start.</summary>
    public bool IsBack(double time) => returns.Count(turn => turn <= time + 1e-6) % 2 == 1;

    /// <summary>
    /// Returns the value for <see cref="Eye"/> that shows the course at `time` as the player sees it from the other side of a jump. Returns null if
    /// `time` is too far from the jump.
    /// </summary>
    public static double? EyeAcross(double jump, double time) => (time - jump) switch
    {
        >= -3 and < -1e-6 => jump,
        > -1e-6 and < 8 => jump - 0.01,
        _ => null,
    };

    /// <summary>
    /// Returns the parts of the song in which the line is between `near` and `far` units ahead of the start. A part that ends before it begins is
    /// empty.
    /// </summary>
    public IEnumerable<(double From, double To)> Between(float near, float far)
    {
        double[] ends = [times[0], .. returns, times[^1]];
        for (var i = 1; i < ends.Length; i++)
        {
            var (from, to) = (TimeAt(near), TimeAt(far));
            yield return (Math.Max(Math.Min(from, to), ends[i - 1]), Math.Min(Math.Max(from, to), ends[i]));

            double TimeAt(float depth) => ends[i - 1] + (depth - At(ends[i - 1]).Z) / Ahead(IsBack(ends[i - 1]) ? -1 : 1);
        }
    }

    /// <summary>Returns the index of the straight part at a time. At a corner, that is the part that begins there.</summary>
    public int LegAt(double time)
    {
        // A binary search, because the checks call this method very often.
        var (low, high) = (0, times.Length);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (times[middle] > time + 1e-6) high = middle;
            else low = middle + 1;
        }

        return low - 1;
    }

    public bool IsCorner(double time) => Math.Abs(times[LegAt(time)] - time) < 1e-6;

    /// <summary>Returns the position of the line on flat ground, without the height of the floor.</summary>
    public Vector3 At(double time)
    {
        var leg = LegAt(time);
        return places[leg] + Heading(leg) * (float)((time - times[leg]) * Hero.SPEED) + new Vector3(AsideAt(Eye ?? time), 0, 0);
    }

    /// <summary>Returns the mean x coordinate of the path at several times. Times before the start count as 0.</summary>
    public float MeanX(IEnumerable<double> times) => times.Average(time => At(Math.Max(time, 0)).X);

    /// <summary>
    /// Returns the mean x coordinate of the path around a time: at this time, and at `count` times before and after it, `step` seconds apart.
    /// </summary>
    public float MeanX(double time, int count, double step) => MeanX(Enumerable.Range(-count, 2 * count + 1).Select(i => time + step * i));

    /// <summary>Returns how far the diagonal line gets straight ahead in `seconds`, in world units.</summary>
    public static float Ahead(double seconds) => (float)seconds * Hero.SPEED / MathF.Sqrt(2);

    /// <summary>Returns the angle between a straight part of the path and straight ahead, in degrees.</summary>
    public float Yaw(int leg) => leg == times.Length - 1 ? 0 : (leg % 2 == 0 ? 45 : -45) * (IsBack(times[leg]) ? -3 : 1);

    public Vector3 Heading(int leg) => new(MathF.Sin(Yaw(leg) * Maths.Radians), 0, MathF.Cos(Yaw(leg) * Maths.Radians));

    private float AsideAt(double time)
    {
        var aside = 0f;
        foreach (var jump in jumps)
            if (jump.Time <= time + 1e-6) aside += jump.Aside;
        return aside;
    }
}
