using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Draws the cable of the loudspeaker. It has the colour of the path: <see cref="DespacitoPaints.Ink"/>, or coral on dark pages.</summary>
internal static class Cable
{
    private const float Width = 0.5f;

    // The outline of a plug without its pins.
    private const string Body = "-0.35,-0.2 0.35,-0.2 0.75,0.3 0.75,1 -0.75,1 -0.75,0.3";

    /// <summary>Adds a cable that ends in a loose plug. The plug points on in the direction of the cable, and is 1.7 units long. It needs 2 layers.</summary>
    public static void AddCable(this SceneObject part, DespacitoPaints paints, int layer, Material paint, params ReadOnlySpan<Vector2> way) =>
        part.AddWay(layer, paint, way).AddPlug(paints, layer, paint);

    /// <summary>Adds a cable whose plug is in the edge of a loudspeaker. `angle` is the plug's position on the edge, in degrees.</summary>
    public static void AddCableInto(this SceneObject part, Material paint, Vector3 middle, float radius, float angle, params ReadOnlySpan<Vector2> way)
    {
        part.AddWay(0, paint, [.. way, Away(1.8f), Away(0.8f)]).Draw(0, paint, Body);

        Vector2 Away(float distance) => (middle + Outlines.Around(angle, radius + distance)).AsVector2();
    }

    /// <summary>Adds a cable that hangs from above the screen to a closed beak.</summary>
    public static void AddCableToBeak(this SceneObject part, int layer, Material paint, Vector2 beak) =>
        part.Draw(layer, paint, Outlines.Box(beak.X - Width / 2, beak.X + Width / 2, beak.Y, 14));

    /// <summary>Adds a plug that points upwards. It needs 2 layers.</summary>
    public static void AddPlug(this SceneObject plug, DespacitoPaints paints, int layer, Material paint)
    {
        foreach (var side in Pages.Sides) plug.Draw(layer, paints.Cream, Outlines.Box(0.32f * side - 0.12f, 0.32f * side + 0.12f, 0.8f, 1.7f));
        plug.Draw(layer + 1, paint, Body);
    }

    // Adds a cable without its plug, and returns an empty part for the plug.
    private static SceneObject AddWay(this SceneObject part, int layer, Material paint, ReadOnlySpan<Vector2> way)
    {
        var curve = Outlines.Curve([.. way.ToArray().Select(static place => new Vector3(place, Width))]);
        part.DrawCurved(layer, paint, Ink.Stroke(curve));
        var end = way[^1] - way[^2];
        return part.Part("Plug", new(way[^1], -0.02f), new(0, 0, MathF.Atan2(end.Y, end.X) / Maths.Radians - 90));
    }
}
