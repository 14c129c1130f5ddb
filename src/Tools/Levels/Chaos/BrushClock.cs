using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The hero of the chaos level: a clock whose eyes are its keyholes. Its dial has a radius of 10 units, and the origin is the nose.</summary>
internal sealed class BrushClock(ChaosPaints paints)
{
    /// <summary>Adds the dial and the face, without the moustache.</summary>
    /// <param name="sleeps">The time at which the eyes close.</param>
    /// <param name="wakes">The time at which the eyes open. With 0, they never close.</param>
    public void Add(SceneObject place, double sleeps = 0, double wakes = 0)
    {
        AddDial(place);
        foreach (var side in Pages.Sides)
        {
            var eye = place.Part("Eye", new(3.1f * side, 3, 0));
            if (wakes > 0) AddLid(eye.Shown(sleeps, wakes));
            if (sleeps > 0) AddKeyhole(eye.Shown(0, sleeps));
            AddKeyhole(eye.Shown(wakes));
        }

        var nose = place.Part("Nose", new(0, 0, -0.5f));
        nose.Draw(0, paints.Ink, Blot(default, 2, 1));
        nose.Draw(1, paints.Page, Blot(new(0.14f, 0.12f), 1.4f, 3));
    }

    /// <summary>Adds the clock without its moustache. It has a small mouth.</summary>
    public void AddBare(SceneObject place)
    {
        Add(place);
        AddMouth(place);
    }

    /// <summary>Adds the small mouth that the moustache hides.</summary>
    public void AddMouth(SceneObject place) => place.Draw(3, paints.Ink, Blot(new(0, -4.4f), 1, 2));

    /// <summary>Adds one eye, which is a keyhole.</summary>
    public void AddKeyhole(SceneObject eye)
    {
        eye.Draw(3, paints.Ink, Outlines.Circle(new(0, 0.5f), 1.1f));
        eye.Draw(3, paints.Ink, new(-0.4f, 0.4f), new(0.4f, 0.4f), new(1.05f, -2), new(-1.05f, -2));
    }

    /// <summary>Adds a hand of the clock, with a round hole below its tip. It points upwards from the origin.</summary>
    public void AddHand(SceneObject place, Material paint, float length)
    {
        var hand = place.Sized(length / 10);
        hand.Draw(1, paint, new(0, 10), new(0.5f, 7), new(0.32f, 0), new(-0.32f, 0), new(-0.5f, 7));
        hand.Draw(1, paint, Outlines.Circle(new(0, 7.2f), 1.1f));
        hand.Draw(2, paints.Page, Outlines.Circle(new(0, 7.2f), 0.6f));
    }

    /// <summary>Returns the outline of a disc that a brush has painted.</summary>
    public static string Blot(Vector2 middle, float radius, int number) => Ink.Shape(Enumerable.Range(0, 72).Select(i =>
    {
        var angle = MathF.Tau * i / 72;
        var (sin, cos) = MathF.SinCos(angle);
        return middle + radius * (1 + 0.012f * MathF.Sin(2 * angle + number) + 0.008f * MathF.Sin(5 * angle + 2 * number)) * new Vector2(cos, sin);
    }));

    // Each third mark is longer.
    private void AddDial(SceneObject place)
    {
        place.Draw(1, paints.Paper, Blot(default, 10, 2));
        for (var hour = 0; hour < 12; hour++)
        {
            var (end, half) = hour % 3 == 0 ? (7.2f, 0.55f) : (8, 0.34f);
            place.Part("Hour", default, new(0, 0, -30 * hour)).Draw(2, paints.Ink, new(-half, 9.2f), new(half, 9.2f), new(0.7f * half, end),
                new(-0.7f * half, end));
        }
    }

    private void AddLid(SceneObject eye) =>
        eye.DrawCurved(3, paints.Ink, Ink.Stroke(Outlines.Curve(new(-1.8f, 0.3f, 0.2f), new(0, -0.6f, 0.8f), new(1.8f, 0.3f, 0.2f))));
}
