using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A pencil or crayon, for example the one that draws the path.</summary>
internal static class Pencil
{
    /// <summary>Builds a pencil that stands on its tip at an angle and always moves a little.</summary>
    public static SceneObject Build(float beat, float length, Material paint, Material wood, Material lead, Material rubber)
    {
        var piece = new SceneObject("Pencil");
        var lean = piece.Part("Lean", default, new(34, 0, -38)).Sways(0, beat / 3, -1, new(3, 0, 5));
        var width = length * 0.13f;
        lean.Solid("Cone 6", new(0, length * 0.035f, 0), new(width * 0.36f, length * 0.07f, width * 0.36f), lead, new(180, 0, 0));
        lean.Solid("Cone 6", new(0, length * 0.1f, 0), new(width, length * 0.2f, width), wood, new(180, 0, 0));
        lean.Solid("Prism 6", new(0, length * 0.54f, 0), new(width, length * 0.68f, width), paint);
        lean.Solid("Prism 6", new(0, length * 0.9f, 0), new(width * 1.06f, length * 0.05f, width * 1.06f), wood);
        lean.Solid("Cylinder 12", new(0, length * 0.96f, 0), new(width, length * 0.08f, width), rubber);
        return piece;
    }

    /// <summary>Lets a part follow a path in time with the song.</summary>
    /// <param name="ahead">The time in seconds by which the part is ahead of the song.</param>
    /// <param name="speed">The speed in units per second with which the part moves onto the path.</param>
    public static void DrawsAlong(this SceneObject part, BezierPath path, double ahead, float speed)
    {
        var hand = part.Add<BezierLookAtPath>(hand =>
        {
            hand.path = path;
            hand.playMode = true;
            hand.timeOffset = (float)ahead;
            hand.goToPathSpeed = speed;
        });
        var reset = path.SceneObject.Add<TimeAnimator>();
        reset.OnReseted.Wire(hand, nameof(hand.Reset));
        reset.OnReseted.Wire(hand, nameof(hand.Play));
    }
}
