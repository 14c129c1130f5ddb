using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A sky with a rising sun. Its heights are relative to the camera, so a height of 0 is the true horizon.</summary>
public static class Daybreak
{
    // The distance from the camera, straight ahead, at which `At` returns positions. In world units.
    public const float Distance = 84;
    private const float MistHeight = -0.3f;
    private const float SunSize = 27;
    private const float Dawn = -34;

    /// <summary>The outline of a crescent moon with a radius of about 1.</summary>
    public static string Crescent
    {
        get
        {
            const int steps = 24;
            return string.Join(' ', Enumerable.Range(0, steps + 1).Select(static i => Place(i, 1))
                .Concat(Enumerable.Range(1, steps - 1).Reverse().Select(static i => Place(i, 0.42f))));

            static string Place(int step, float bulge)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * step / steps);
                var (x, y) = (bulge * sin, cos);
                return FormattableString.Invariant($"{0.9f * x + 0.44f * y:0.###},{0.9f * y - 0.44f * x:0.###}");
            }
        }
    }

    public static Material Sky(string name, float high) => Melting(name, MistHeight, high);

    /// <summary>Returns a material whose colour fades into the mist towards its lower end.</summary>
    public static Material Melting(string name, float low, float high)
    {
        var material = new Material(Shaders.Sky, name);
        material.SetColor("_TopColor", Color.White);
        material.SetFloat("_Low", low);
        material.SetFloat("_High", high);
        return material;
    }

    /// <summary>
    /// Builds the sky, the sun and far mountains. The sun rises in steps, and each step begins at its time. Each mountain pops up at its time. The
    /// rays begin to spread at the time `rays`.
    /// </summary>
    public static SceneObject Build(Material sky, Material sun, Material ray, Material mountain,
        IReadOnlyList<(double Time, float Seconds, float Degrees)> steps, IReadOnlyList<double> mountains, double rays)
    {
        var piece = new SceneObject("Sky");
        piece.Add<Backdrop>();
        piece.Surround(sky, Distance + 8);

        var (disc, elevation) = (piece.Part("Sun", At(0, Dawn)), Dawn);
        foreach (var (time, seconds, degrees) in steps)
        {
            disc = disc.Part("Sun", default).Floats(time, seconds, 1, At(0, elevation + degrees) - At(0, elevation));
            elevation += degrees;
        }

        disc.Solid("Cylinder 48", default, new(SunSize, 0.1f, SunSize), sun, new(-90, 0, 0));
        const int count = 16;
        for (var i = 0; i < count; i++)
        {
            var angle = 360f * (i + 0.5f) / count - 180;
            disc.Part("Ray", new(0, 0, 4), new(0, 0, -angle)).Grows(rays + Math.Abs(i - count / 2 + 0.5) * 0.075, 0.6f).Wedge(96, 16, ray);
        }

        foreach (var (i, time) in mountains.Index())
        {
            var angle = (i % 2 == 0 ? 1 : -1) * ((i + 1) / 2) * 7.1f + 2.7f;
            var height = 6 + 8 * MathF.Abs(MathF.Sin(i * 2.1f + 1));
            piece.Part("Side", default, new(0, angle, 0)).Part("Mountain", At(0, -21) - new Vector3(0, 0, 3 + i % 3)).Pops(time, 0.8f)
                .Wedge(height + 4, height * 2.6f, mountain, isTipOut: true);
        }

        return piece;
    }

    /// <summary>Adds walls of sky to a backdrop, ahead and on both sides, at the given distance from the camera.</summary>
    public static void Surround(this SceneObject backdrop, Material sky, float distance)
    {
        foreach (var angle in new[] { -90, 0, 90 }) Add(angle, distance, 2.04f);
        // Slanting walls cut off the corners between these walls, because the corners can be too far away to be drawn.
        foreach (var angle in new[] { -45, 45 }) Add(angle, distance * 1.28f, 0.32f);

        void Add(int angle, float away, float width) =>
            backdrop.Part("Side", default, new(0, angle, 0)).Solid("Quad", new(0, -10, away), new(width * distance, 80, 1), sky);
    }

    /// <summary>
    /// Adds a row of hills along one wall of a backdrop. Rows of neighbouring walls meet at the corners. `foot` is the elevation of the row in
    /// degrees.
    /// </summary>
    public static void AddHills(this SceneObject side, float foot, float height, int row, Material paint)
    {
        const int pieces = 28;
        var corners = new List<string> { "-1,-20" };
        for (var i = 0; i <= pieces; i++)
        {
            var share = 2f * i / pieces - 1;
            corners.Add(FormattableString.Invariant($"{share:0.###},{height * Crest(share, row):0.##}"));
        }

        corners.Add("1,-20");
        side.Board(string.Join(' ', corners), At(0, foot) - new Vector3(0, 0, 0.5f * row), Distance - 0.5f * row, 1, 0.01f, paint);
    }

    /// <summary>
    /// Adds the part of a row of hills that cuts off the corner between two walls of a backdrop. Seen from the camera, its outline continues the
    /// outlines of both neighbouring rows of <see cref="AddHills"/>. The z axis of `corner` points at the corner.
    /// </summary>
    public static void AddHillCorner(this SceneObject corner, float foot, float height, int row, Material paint)
    {
        const int pieces = 20;
        const float half = 12;
        var (wall, away) = (Distance - 0.5f * row, 1.34f * Distance - 0.5f * row);
        var outline = new List<string> { $"{-half},-60" };
        for (var i = 0; i <= pieces; i++)
        {
            var x = half * (2f * i / pieces - 1);
            // The position on the neighbouring wall that lies in the same direction from the camera, as a share of half the wall's width.
            var angle = MathF.PI / 4 - MathF.Atan(MathF.Abs(x) / away);
            var share = x < 0 ? MathF.Tan(angle) : -MathF.Tan(angle);
            var nearer = MathF.Sqrt(away * away + x * x) * MathF.Cos(angle) / wall;
            outline.Add(FormattableString.Invariant($"{x:0.##},{nearer * (At(0, foot).Y + height * Crest(share, row)):0.##}"));
        }

        outline.Add($"{half},-60");
        corner.Board(string.Join(' ', outline), new(0, 0, away), 1, 1, 0.01f, paint);
    }

    // Returns the height of a row of hills as a share of its usual height. `share` is the position on the wall, from -1 to 1. The outline repeats
    // itself, so that rows of neighbouring walls meet.
    private static float Crest(float share, int row)
    {
        var round = MathF.PI * (share + 1);
        return 0.7f + 0.3f * MathF.Sin(2 * round + 2 * row) + 0.2f * MathF.Sin(5 * round + row) + 0.08f * MathF.Sin(9 * round);
    }

    /// <summary>Returns a part of the backdrop that follows when the camera turns aside, so that the sun or moon stays in view.</summary>
    /// <param name="turns">The angles of the camera in degrees, and the time at which each turn begins.</param>
    public static SceneObject ComesAlong(this SceneObject backdrop, IEnumerable<(double Time, float Angle)> turns, float seconds)
    {
        var (part, angle) = (backdrop.Part("Coming along", default), 0f);
        foreach (var (time, next) in turns)
        {
            if (next != angle) part = part.Part("Turn", default).Ticks(time, seconds, 1, new(0, next - angle, 0), Ease.InOutSine);
            angle = next;
        }

        return part;
    }

    /// <summary>
    /// Returns a position on the backdrop. `right` is the distance from the middle in world units, and `elevation` the height as an angle in degrees;
    /// 0 is the true horizon.
    /// </summary>
    public static Vector3 At(float right, float elevation) => new(right, Distance * MathF.Tan(elevation * Maths.Radians), Distance);
}
