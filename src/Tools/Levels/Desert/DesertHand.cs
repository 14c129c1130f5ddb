using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Builds the king's bare hands. They are as pale as his face, and dark lines separate their fingers.</summary>
internal sealed class DesertHand(DesertPaints paints)
{
    // The fingers of the open hand, from the little finger to the thumb.
    private static readonly string[] Fingers =
    [
        "-2.3,3,1.5 -3.9,5,1.4 -4.3,6.8,1.2 -3.7,8,0.9", "-1,3.4,1.6 -1.9,6,1.5 -1.9,8,1.3 -1.3,9.2,0.9", "0.5,3.4,1.6 0.5,6.4,1.5 0.7,8.4,1.3 1.1,9.5,0.9",
        "1.8,3,1.6 2.8,5.6,1.5 3.2,7.4,1.3 3,8.7,0.9", "1.2,-0.6,2.4 3.4,0.9,1.9 4.9,2.7,1.5 4.8,4.4,1",
    ];

    private static readonly string Palm = DesertKing.Curves("-1.5,-4 -1.5,-2 -2.5,0 -3.1,2.2 -2.9,3.6 | 2.5,3.6 2.8,2 2.4,0 1.6,-2 1.6,-4");

    /// <summary>Builds an open hand that reaches up. Its palm is 6 units wide, and its wrist is below the origin.</summary>
    public SceneObject Open()
    {
        var hand = new SceneObject("Hand");
        hand.Draw(0, paints.Skin, Palm);
        foreach (var finger in Fingers) hand.AddLimb(1, paints.Skin, [.. Tuft.Read(finger)]);
        hand.Draw(2, paints.Ink, Line(new(2.6f, 2.1f, 0.05f), new(1.4f, 1.5f, 0.18f), new(0.9f, 0, 0.18f), new(1, -1.6f, 0.05f)));
        hand.Draw(2, paints.Ink, Line(new(-2.7f, 2.2f, 0.05f), new(-1.4f, 1.7f, 0.18f), new(0, 2.2f, 0.18f), new(1, 3, 0.05f)));
        return hand;
    }

    /// <summary>Builds a fist around the origin. It is 4.6 units wide, and its thumb is at the right.</summary>
    public SceneObject Fist()
    {
        var fist = new SceneObject("Fist");
        fist.Draw(0, paints.Skin, Outlines.Box(-1.9f, 1.9f, -1.3f, 1.1f));
        for (var i = 0; i < 4; i++)
        {
            var (x, top) = (1.08f * (i - 1.5f), i is 1 or 2 ? 1.35f : 1.1f);
            fist.AddLimb(1, paints.Skin, new(x, top, 1.2f), new(x, 0, 1.15f), new(x, -1.2f, 1));
            if (i > 0) fist.Draw(2, paints.Ink, Line(new(x - 0.54f, top + 0.1f, 0.05f), new(x - 0.54f, 0, 0.16f), new(x - 0.54f, -1.5f, 0.14f)));
        }

        Vector3[] thumb = [new(2.1f, 0.1f, 1.3f), new(1.7f, -1, 1.3f), new(0.4f, -1.5f, 1.1f)];
        fist.AddLimb(3, paints.Ink, [.. thumb.Select(static joint => joint with { Z = joint.Z + 0.28f })]);
        fist.AddLimb(4, paints.Skin, thumb);
        return fist;
    }

    private static string Line(params Vector3[] places) => Outlines.Thin(Ink.Stroke(Outlines.Curve(places)));
}
