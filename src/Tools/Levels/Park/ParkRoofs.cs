using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The town of tents below the path, and the trestle that carries the path like the track of a roller coaster.</summary>
internal sealed class ParkRoofs(CourseBuilder course, ParkPaints paints)
{
    // The distance between the middles of two neighbouring tents.
    private const float Apart = 14.5f;

    /// <summary>Pitches tents on the whole ground, wherever no other object stands.</summary>
    public void Pitch()
    {
        const float farthest = 64, before = -30, behind = 110;
        var row = 0;
        for (var ahead = before; ahead < CourseWay.Ahead(course.Song.End) + behind; ahead += 0.87f * Apart, row++)
        {
            var time = Math.Clamp(ahead / CourseWay.Ahead(1), 0, course.Song.End);
            var middle = course.Way.MeanX(time, 10, 0.3);
            var first = MathF.Round((middle - farthest) / Apart) * Apart + (row % 2 == 0 ? 0 : Apart / 2);
            for (var (right, i) = (first, 0); right < middle + farthest; right += Apart, i++)
            {
                var number = 97 * row + i;
                var radius = Apart * (0.45f + 0.07f * Any(number, 1));
                var place = new Vector3(right + 1.6f * Any(number, 2) - 0.8f, course.FloorAt(time).Height - course.Depth, ahead + 1.6f * Any(number, 3) - 0.8f);
                if (course.IsTaken(place, radius, time)) continue;
                // Tents below the path are lower than the path.
                var height = course.Depth - 1.6f - 1.6f * Any(number, 4);
                var isLast = ahead > CourseWay.Ahead(course.Song.End) - 24 && MathF.Abs(right - middle) < 45;
                var tent = Tent(radius, height, number % 4 == 0 && !isLast && !IsBelowPath(place, radius, time));
                if (isLast) BlowOff(tent, radius, number, right - middle);
                course.Put(tent, new(time, place, 0));
            }
        }
    }

    // Returns whether a tent at this place is below the path. Such tents have pale colours, because the path would be hard to see above strong colours.
    private bool IsBelowPath(Vector3 place, float radius, double time) => Enumerable.Range(-20, 41)
        .Select(step => course.Way.At(Math.Clamp(time + 0.1 * step, 0, course.Song.End)) - place)
        .Any(way => new Vector2(way.X, way.Z).Length() < radius + 4);

    // Builds a tent with a striped roof. The stripes are the edges of a cone with six sides, which stick out of a round cone.
    private SceneObject Tent(float radius, float height, bool isBright)
    {
        const float side = 0.48f;
        var (light, dark) = isBright ? (paints.Canvas, paints.Cherry) : (paints.RoofLight, paints.RoofDark);
        var piece = new SceneObject("Tent");
        piece.Solid("Cylinder 16", new(0, side * height / 2, 0), new(1.8f * radius, side * height, 1.8f * radius), paints.Wall);
        var roof = piece.Part("Roof", default, new(0, 60 * Any((int)(100 * radius), 5), 0));
        var (middle, size) = (height * (1 + side) / 2, new Vector3(2 * radius, height * (1 - side), 2 * radius));
        roof.Solid("Cone 24", new(0, middle, 0), size, light);
        roof.Solid("Cone 6", new(0, middle, 0), size * new Vector3(1.115f, 1, 1.115f), dark);
        roof.Solid("Sphere 8", new(0, height, 0), new(0.12f * radius), paints.Brass);
        return piece;
    }

    // The last note blows the roof away. Below it, visitors raise their arms.
    private void BlowOff(SceneObject tent, float radius, int number, float outwards)
    {
        var (end, roof) = (course.Song.End, tent.Child("Roof")!);
        tent.Part("Flies", default).Leaves(end + 0.1 + 0.4 * Any(number, 11), new(1.4f * outwards, 60, 10), 1.1f)
            .Part("Tilts", default).Ticks(end + 0.1, 1.5f, 1, new(0, 0, MathF.Sign(outwards) * -50)).Take(roof);
        var wall = tent.Children.First().Transform.LocalScale;
        tent.Solid("Cylinder 16", new(0, wall.Y / 2 + 0.1f, 0), wall with { X = 0.86f * wall.X, Z = 0.86f * wall.Z }, paints.Cherry);
        var crowd = ParkFolk.Crowd([.. course.Beats(end, end + 6)], 6, paints.Skin, [paints.Canvas, paints.Glaze]);
        crowd.Transform.LocalScale = new(0.24f * radius);
        tent.Part("Visitors", new(0, wall.Y + 0.1f, -0.3f * radius)).Grows(end + 0.1, 0.3f).Take(crowd);
    }

    /// <summary>Adds sleepers and posts below the path.</summary>
    public void LayTrack()
    {
        const float apart = 2.1f;
        var corners = course.Way.Corners;
        for (var i = 1; i < corners.Count; i++)
        {
            var (from, to) = (corners[i - 1], corners[i]);
            var style = course.FloorAt((from + to) / 2);
            var length = (float)(to - from) * Hero.SPEED;
            var count = Math.Max((int)(length / apart), 1);
            for (var step = 0; step < count; step++)
            {
                var spot = course.On(from + (to - from) * (step + 0.5) / count);
                course.Solid("Cube", spot.Up(-style.Thickness - 0.3f), new(style.Width + 1.5f, 0.35f, 0.6f), paints.Canvas);
            }

            // The posts stand below the corners.
            var post = new SceneObject("Post");
            var height = course.Depth - style.Thickness;
            foreach (var side in new[] { -1, 1 })
            {
                post.Solid("Cube", new(side * style.Width * 0.42f, height / 2, 0), new(0.4f, height, 0.4f), paints.Canvas);
                post.Solid("Cube", new(0, height / 2, 0), new(0.3f, 0.96f * height, 0.3f), paints.Canvas, new(0, 0, side * 18));
            }

            course.Put(post, course.On(from).Up(-course.Depth));
        }
    }
}
