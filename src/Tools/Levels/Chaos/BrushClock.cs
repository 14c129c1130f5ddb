using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The hero of the chaos level: a clock whose eyes are its keyholes. Its dial has a radius of 10 units, and the origin is the nose.</summary>
/// <param name="isNight">Whether the dial is black, with white strokes.</param>
internal sealed class BrushClock(ChaosPaints paints, bool isNight = false)
{
    // The materials of the strokes and of the dial.
    private readonly Material stroke = isNight ? paints.Paper : paints.Ink, dial = isNight ? paints.Ink : paints.Paper;

    /// <summary>Adds the dial and the face, without the moustache.</summary>
    /// <param name="brows">The times at which the eyebrows move, and by how many units they are then raised. The first one counts from the start.</param>
    /// <param name="wakes">The time at which the eyes open. With 0, they are always open.</param>
    public void Add(SceneObject place, (double Time, float Height)[] brows, double wakes = 0)
    {
        var still = place.Part("Dial", default);
        still.Add<StaticObjectsContainer>();
        AddDial(still);
        AddMarks(still, stroke);
        AddFace(place, brows, wakes);
    }

    /// <summary>Adds the dial without marks. Its edge is a stroke that is thicker on one side.</summary>
    public void AddDial(SceneObject place)
    {
        place.Draw(0, stroke, Blot(default, 10.3f, 0));
        place.Draw(1, dial, Blot(new(0.36f, 0.32f), 9.3f, 2));
        // The bristles of the brush leave gaps in the thick part.
        foreach (var (i, (from, to)) in new[] { (196, 262), (186, 238), (206, 250), (214, 274) }.Index())
            place.Draw(1, paints.Page, Ink.Stroke([.. Enumerable.Range(0, 17).Select(step =>
            {
                var (sin, cos) = MathF.SinCos((from + (to - from) * step / 16f) * Maths.Radians);
                return new Vector3((9.98f - 0.24f * i) * cos, (9.98f - 0.24f * i) * sin, 0.09f * MathF.Sin(MathF.PI * (step + 0.5f) / 17));
            })]));
    }

    /// <summary>Adds the twelve marks of the hours.</summary>
    public static void AddMarks(SceneObject place, Material paint)
    {
        for (var hour = 0; hour < 12; hour++) AddMark(place, hour, paint);
    }

    /// <summary>Adds the mark of one hour. 0 is at the top.</summary>
    public static void AddMark(SceneObject place, int hour, Material paint)
    {
        // Each third mark is longer.
        var (end, half) = hour % 3 == 0 ? (7.35f, 0.46f) : (7.9f, 0.3f);
        place.Part("Hour", new(0.2f, 0.2f, 0), new(0, 0, 3 * Parts.Any(hour, 3) - 1.5f - 30 * hour)).Draw(2, paint,
            Outlines.Closed(new(-0.5f * half, 8.85f), new(0.6f * half, 8.9f), new(half, 8.5f), new(0.8f * half, end + 0.4f), new(0, end),
                new(-0.7f * half, end + 0.5f), new(-half, 8.4f)));
    }

    /// <summary>Adds the eyes, the eyebrows and the nose.</summary>
    /// <param name="closes">The time at which the eyes close; 0 for never.</param>
    public void AddFace(SceneObject place, (double Time, float Height)[] brows, double wakes = 0, double closes = 0)
    {
        foreach (var side in Pages.Sides)
        {
            var eye = place.Part("Eye", new(3.1f * side, 2.6f, 0));
            if (wakes > 0) AddLid(eye.Shown(0, wakes));
            if (closes > 0) AddLid(eye.Shown(closes));
            var open = eye.Shown(wakes, closes > 0 ? closes : double.MaxValue);
            open.Draw(3, stroke, Outlines.Circle(new(0, 0.5f), 0.95f));
            open.Draw(3, stroke, new(-0.35f, 0.4f), new(0.35f, 0.4f), new(0.9f, -1.7f), new(-0.9f, -1.7f));
            var brow = place.Part("Brow", new(3.3f * side, 4.7f + brows[0].Height, 0));
            for (var i = 1; i < brows.Length; i++) brow = brow.Steps(new(0, brows[i].Height - brows[i - 1].Height, 0), brows[i].Time);
            brow.DrawCurved(3, stroke, Ink.Stroke(Outlines.Curve(new(-2.1f * side, -0.5f, 0.1f), new(-1.8f * side, -0.36f, 0.8f),
                new(-0.7f * side, 0.1f, 1.5f), new(0.9f * side, 0.1f, 1.2f), new(2.6f * side, -0.8f, 0.1f))));
        }

        // The nose is in front of the moustache.
        var nose = place.Part("Nose", new(0, 0, -0.5f));
        nose.Draw(0, stroke, Blot(default, 2, 1));
        nose.Draw(1, paints.Page, Blot(new(0.14f, 0.12f), 1.5f, 3));

        void AddLid(SceneObject eye) => eye.DrawCurved(3, stroke, Ink.Stroke(Outlines.Curve(new(-1.6f, 0.5f, 0.1f), new(-0.8f, -0.3f, 0.5f), new(0, -0.55f, 0.62f),
            new(0.8f, -0.3f, 0.5f), new(1.6f, 0.5f, 0.1f))));
    }

    /// <summary>Returns the outline of a disc that a brush has painted.</summary>
    public static string Blot(Vector2 middle, float radius, int number) => Ink.Shape(Enumerable.Range(0, 72).Select(i =>
    {
        var angle = MathF.Tau * i / 72;
        var (sin, cos) = MathF.SinCos(angle);
        return middle + radius * (1 + 0.012f * MathF.Sin(2 * angle + number) + 0.008f * MathF.Sin(5 * angle + 2 * number)) * new Vector2(cos, sin);
    }));
}
