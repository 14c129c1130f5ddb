using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Plants, floating islands and flying objects. Times are seconds of the song.</summary>
public static class Garden
{
    /// <summary>Builds a floating rock for trees and flowers to stand on.</summary>
    public static SceneObject Island(float radius, Material ground, Material rock)
    {
        var piece = new SceneObject("Island");
        piece.Solid("Prism 7", new(0, -0.25f, 0), new(radius * 2, 0.5f, radius * 2), ground);
        piece.Solid("Cone 7", new(0, -0.5f - radius * 0.75f, 0), new(radius * 1.9f, radius * 1.5f, radius * 1.9f), rock, new(180, 0, 0));
        return piece;
    }

    /// <summary>Builds a fir whose layers of branches grow from the bottom to the top, one every `beat` seconds.</summary>
    public static SceneObject Fir(double time, float beat, float height, Material trunk, Material leaves, int layers = 3)
    {
        var piece = new SceneObject("Fir");
        piece.Solid("Prism 6", new(0, height * 0.14f, 0), new(height * 0.1f, height * 0.3f, height * 0.1f), trunk);
        for (var i = 0; i < layers; i++)
        {
            var size = height * (0.56f - 0.34f * i / (layers - 1));
            piece.Part("Branches", new(0, height * (0.2f + 0.7f * i / layers), 0), new(0, i * 25, 0)).Grows(time + i * beat, 0.5f)
                .Solid("Cone 7", new(0, height * 0.17f, 0), new(size, height * 0.34f, size), leaves);
        }

        return piece;
    }

    /// <summary>Builds a tree that blossoms: one ball of flowers bursts open every `beat` seconds.</summary>
    public static SceneObject Blossom(double time, float beat, float height, Material trunk, Material flowers)
    {
        var piece = new SceneObject("Blossom");
        piece.Solid("Prism 5", new(0, height * 0.25f, 0), new(height * 0.1f, height * 0.5f, height * 0.1f), trunk);
        Vector4[] balls = [new(0, 0.72f, 0, 0.52f), new(-0.24f, 0.52f, 0.08f, 0.36f),
            new(0.25f, 0.56f, -0.06f, 0.38f), new(0.04f, 0.5f, -0.26f, 0.3f), new(0.06f, 0.95f, 0.05f, 0.3f)];
        foreach (var (i, ball) in balls.Index())
            piece.Solid("Sphere 8", ball.AsVector3() * height, new(ball.W * height), flowers, new(0, i * 40, 0)).Grows(time + i * beat, 0.45f, Ease.OutElastic);
        return piece;
    }

    /// <summary>Builds a flower whose petals open from a bud.</summary>
    public static SceneObject Flower(double time, float size, Material petals, Material middle, int count = 7)
    {
        var piece = new SceneObject("Flower");
        piece.Solid("Prism 5", new(0, -1, 0), new(size * 0.1f, 2 + size, size * 0.1f), middle);
        var head = piece.Part("Head", new(0, size * 0.5f, 0), new(-18, 0, 0));
        for (var i = 0; i < count; i++)
        {
            var around = head.Part("Around", default, new(0, 360f * i / count, 0));
            around.Part("Petal", default, new(-14, 0, 0)).Unfolds(time + i * 0.03, new(-66, 0, 0), 0.7f)
                .Solid("Sphere 8", new(0, 0, size * 0.55f), new(size * 0.5f, size * 0.1f, size), petals);
        }

        head.Solid("Sphere 8", new(0, size * 0.08f, 0), new(size * 0.42f, size * 0.3f, size * 0.42f), middle);
        return piece;
    }

    /// <summary>Builds a row of grass blades that sway.</summary>
    public static SceneObject Reeds(double time, float beat, int times, int count, Material material, float height = 2.4f)
    {
        var piece = new SceneObject("Reeds");
        for (var i = 0; i < count; i++)
        {
            var tall = height * (0.75f + 0.25f * MathF.Sin(i * 2.4f));
            piece.Part("Root", new(0.5f * MathF.Sin(i * 1.7f), -0.6f, i * 0.55f)).Sways(time + i * beat / 6, beat, times, new(0, 0, 16))
                .Solid("Cone 4", new(0, tall / 2, 0), new(0.5f, tall, 0.5f), material);
        }

        return piece;
    }

    /// <summary>
    /// Builds paper birds that appear at `time` and fly ahead in a wide curve. Place them with a yaw of 0, because the tangents of the curve do not
    /// rotate with the object.
    /// </summary>
    public static SceneObject Birds(double time, int count, Material paper, float side = 1, float seconds = 7) =>
        Flight("Birds", time, seconds, side,
            [(new(-9, -6, -6), new(3, 4, 6)), (new(0, 5, 16), new(5, 1, 8)), (new(9, 5, 40), new(4, 1, 9)), (new(48, 16, 66), new(14, 4, 6))], flock =>
        {
            for (var i = 0; i < count; i++)
            {
                var bird = flock.Part("Bird", InWedge(i, 2.2f));
                bird.Solid("Cone 4", default, new(0.4f, 1.9f, 0.4f), paper, new(90, 0, 0));
                foreach (var wing in new[] { -1, 1 })
                    bird.Part("Wing", default).Sways(time + i * 0.07, 0.24f, (int)(seconds / 0.24f), new(0, 0, wing * 32))
                        .Solid("Prism 3", new(wing * 0.75f, 0, 0), new(1.2f, 0.07f, 1.6f), paper, new(0, wing * 90, 0));
            }
        });

    /// <summary>
    /// Builds an object that flies along a curve from `time` on. The curve is given by its points and their tangents. A `side` of -1 swaps left and right.
    /// </summary>
    public static SceneObject Flight(string name, double time, float seconds, float side, (Vector3 Place, Vector3 Pull)[] way, Action<SceneObject> fill)
    {
        var piece = new SceneObject(name);
        var flock = piece.Part("Flock", default);
        var path = piece.Add<BezierPath>(curve =>
        {
            curve.PointsSpace = BezierPath.CoordinateSpace.Self;
            curve.points = [.. way.Select((point, i) => new PathPoint
            {
                PointSpace = BezierPath.CoordinateSpace.Self,
                p1 = point.Place * new Vector3(side, 1, 1),
                h1 = point.Pull * new Vector3(side, 1, 1),
                pointTime = seconds * i / (way.Length - 1),
            })];
        });
        var flight = piece.Add<BezierObjectMovement>(movement => (movement.path, movement.target) = (path, flock.Transform));
        var start = flock.Add<TimeAnimator>(animator =>
        {
            animator.TriggerTime = (float)time;
            animator.DisableRendB4Anim = true;
        });
        start.OnTriggered.Wire(flight, nameof(BezierObjectMovement.InitSpirit));
        fill(flock);
        return piece;
    }

    /// <summary>Returns the position of a bird in a wedge-shaped flock, relative to the leader. The leader has the number 0.</summary>
    public static Vector3 InWedge(int number, float apart)
    {
        var row = (number + 1) / 2;
        return new((number % 2 == 0 ? 1 : -1) * row * apart, 0.5f * MathF.Sin(number * 2), row * apart * -0.86f);
    }
}
