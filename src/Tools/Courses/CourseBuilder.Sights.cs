using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

// Positions for large figures that the player sees for some seconds.
public sealed partial class CourseBuilder
{
    /// <summary>
    /// Looks for the free position at which an upright window shows a figure as large as possible, and shows all of it from the time `from` to the time `to`.
    /// The figure hides neither the line nor its next turns. Reserves the position. Returns null if there is none.
    /// </summary>
    /// <param name="radius">The radius of the ground that the figure needs.</param>
    public Spot? FindSight(double from, double to, float radius, float width, float height)
    {
        const float side = 9f / 16 - 0.03f, top = 0.9f, bottom = -0.92f;
        var (views, middle) = (Enumerable.Range(0, 7).Select(i => ViewWithPath(double.Lerp(from, to, i / 6.0))).ToList(), (from + to) / 2);
        (Spot Spot, float Size)? best = null;
        for (var ahead = Math.Max(-20, -On(middle).Place.Z); ahead <= 40; ahead += 1.5f)
            for (var right = -30f; right <= 30; right += 1.5f)
            {
                var spot = OnGround(middle, right, ahead);
                if (!Beds.IsFree(spot.Place, radius, 0, middle)) continue;
                float[] sizes = [.. views.Select(view => SizeIn(view, spot.Place)).TakeWhile(static size => size > 0)];
                if (sizes.Length == views.Count && sizes.Sum() > (best?.Size ?? 0)) best = (spot, sizes.Sum());
            }

        if (best is not var (place, _)) return null;
        Beds.Take(place.Place, radius, middle);
        return place;

        // Returns the height of the figure in the image, or 0 if the figure is cut off, too far away or in the way.
        float SizeIn((Vector3 Eye, Quaternion Turn, List<Vector3> Path) view, Vector3 place)
        {
            const float nearest = 10, farthest = SceneLook.WholeWithin + 10;
            var (foot, head) = (Project(place, view.Eye, view.Turn), Project(place + new Vector3(0, height, 0), view.Eye, view.Turn));
            var half = width / 2 / (MathF.Tan(30 * Maths.Radians) * foot.Z);
            var isWhole = Math.Max(MathF.Abs(foot.X), MathF.Abs(head.X)) + half < side && head.Y < top && foot.Y > bottom;
            if (!isWhole || foot.Z < nearest || Vector3.Distance(place, view.Eye) > farthest) return 0;
            var hidesPath = view.Path.Exists(point => point.Z > foot.Z && MathF.Abs(point.X - foot.X) < 0.6f * half && point.Y < head.Y);
            return hidesPath ? 0 : head.Y - foot.Y;
        }
    }

    // Returns the camera at a time, and where it shows the line and the path up to the next turns.
    private (Vector3 Eye, Quaternion Turn, List<Vector3> Path) ViewWithPath(double now)
    {
        const double behind = 0.2, ahead = 1.4, step = 0.08;
        var (eye, turn) = ViewOf(now);
        var path = new List<Vector3>();
        for (var there = Math.Max(now - behind, 0); there < now + ahead; there += step) path.Add(Seen(now, there));
        return (eye, turn, path);
    }

    // Returns where a camera shows a point. See `Seen` for the units.
    private static Vector3 Project(Vector3 place, Vector3 eye, Quaternion turn)
    {
        var seen = Vector3.Transform(place - eye, Quaternion.Inverse(turn));
        var slope = MathF.Tan(30 * Maths.Radians) * Math.Max(seen.Z, 0.1f);
        return new(seen.X / slope, seen.Y / slope, seen.Z);
    }
}
