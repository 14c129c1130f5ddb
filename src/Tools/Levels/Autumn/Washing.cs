using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Clothes that hang from a cord. Their upper edge is at the origin.</summary>
internal static class Washing
{
    private const string Shirt = "-1.1,0 -0.45,-0.35 0.45,-0.35 1.1,0 2.5,-1.3 1.8,-2.1 1.15,-1.6 1.25,-4 -1.25,-4 -1.15,-1.6 -1.8,-2.1 -2.5,-1.3";
    private const string ShirtShade = "0.2,-0.35 0.45,-0.35 1.1,0 2.5,-1.3 1.8,-2.1 1.15,-1.6 1.25,-4 0.35,-4";
    private const string Trousers = "-1,0 1,0 1.35,-4 0.35,-4 0,-1.3 -0.35,-4 -1.35,-4";
    private const string TrousersShade = "0.3,0 1,0 1.35,-4 0.35,-4 0,-1.3";
    private const string Sock = "-0.45,0 0.45,0 0.45,-1.6 1.3,-2.1 1.2,-2.7 -0.1,-2.7 -0.45,-2.2";

    /// <summary>Hangs washing on a cord between two points at the same height. The middle of the cord is at the origin.</summary>
    /// <param name="half">Half the length of the cord.</param>
    /// <param name="turn">The angle in degrees by which the wind lifts the clothes.</param>
    /// <param name="gust">The time at which the wind lifts the clothes farther.</param>
    public static void HangWashing(this SceneObject part, AutumnPaints paints, int layer, float half, float beat, float turn = 0,
        double gust = double.MaxValue)
    {
        const float sag = 1;
        var falls = MathF.Abs(turn) > 90 ? -sag : sag;
        part.Draw(layer, paints.Ink, Ink.Stroke(Outlines.Curve(
            [.. new[] { -1, -0.5f, 0, 0.5f, 1 }.Select(share => new Vector3(share * half, falls * share * share, 0.16f))])));
        Hang(-0.5f, Shirt, ShirtShade, paints.Linen, paints.LinenShade, 0);
        Hang(0.12f, Trousers, TrousersShade, paints.String, paints.StringShade, 1);
        Hang(0.46f, Sock, null, paints.Linen, null, 2);
        Hang(0.68f, Sock, null, paints.Linen, null, 3);

        void Hang(float share, string outline, string? shade, Material paint, Material? dark, int number)
        {
            var cloth = part.Part("Cloth", new(share * half, falls * share * share, 0), new(0, 0, turn))
                .Ticks(gust + 0.1 * number, beat, 1, new(0, 0, 64)).Part("Sways", default).Sways(0.12 * number, beat, -1, new(0, 0, 5 + 0.04f * MathF.Abs(turn)));
            cloth.Draw(layer + 1, paint, outline);
            if (shade is not null) cloth.Draw(layer + 2, dark!, shade);
        }
    }

    /// <summary>Draws a shirt that the wind fills from below. It is 16 units wide, and its lower edge is 9 units wide.</summary>
    public static void AddParachute(this SceneObject part, AutumnPaints paints, int layer)
    {
        Vector3[] left = [new(-1.4f, 5.6f, 0), new(-4, 5, 0), new(-6.6f, 3.4f, 0), new(-8.2f, 0.9f, 0)];
        Vector3[] side = [new(-6.3f, -0.2f, 0), new(-5.2f, 1.5f, 0), new(-5.4f, 0, 0), new(-4.6f, -1.8f, 0)];
        Vector3[] half = [.. Outlines.Curve(left), .. Outlines.Curve(side)];
        part.Draw(layer, paints.Linen, Ink.Shape([.. half, .. half.Reverse().Select(static corner => corner with { X = -corner.X })]));
        part.Draw(layer + 1, paints.LinenShade, Ink.Shape([.. Outlines.Curve(new(1.4f, 5.6f, 0), new(4, 5, 0), new(6.6f, 3.4f, 0), new(8.2f, 0.9f, 0)),
            .. Outlines.Curve(new(6.3f, -0.2f, 0), new(5.2f, 1.5f, 0), new(5.4f, 0, 0), new(4.6f, -1.8f, 0)),
            .. Outlines.Curve(new(2.6f, -1.8f, 0), new(3.4f, 1.4f, 0), new(2.8f, 4, 0), new(1.4f, 5.6f, 0))]));
        part.Draw(layer + 2, paints.StringShade, Outlines.Oval(0, -1.8f, 9.2f, 2.2f));
        part.Draw(layer + 2, paints.String, Outlines.Oval(0, 5.5f, 2.9f, 0.9f));
        for (var i = 0; i < 3; i++) part.Draw(layer + 2, paints.String, Outlines.Oval(0, 3.8f - 1.7f * i, 0.5f, 0.5f));
    }

    /// <summary>Draws trousers that the wind fills from below. They are 9 units wide, and their waist is 5 units wide.</summary>
    public static void AddTrousersParachute(this SceneObject part, AutumnPaints paints, int layer)
    {
        Vector3[] half = Outlines.Curve(new(0, 2, 0), new(1.4f, 3.2f, 0), new(3.2f, 5.4f, 0), new(4.6f, 4.4f, 0), new(3.8f, 1.6f, 0), new(2.5f, 0, 0));
        part.Draw(layer, paints.String, Ink.Shape([.. half.Reverse().Select(static corner => corner with { X = -corner.X }), .. half]));
        part.Draw(layer + 1, paints.StringShade, Ink.Shape([.. half, new Vector3(0.8f, 0, 0)]));
        part.Draw(layer + 2, paints.Ink, Outlines.Oval(0, 0, 5, 1));
    }
}
