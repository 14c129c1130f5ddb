using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The note that steals the moustache. It is flat, and wears a mask. Its head is 20 units wide, and the origin is the middle of the head.</summary>
internal sealed class Thief(ChaosPaints paints)
{
    private static readonly Vector2[] eyes = [new(-4, 1.7f), new(4.4f, 3.5f)];

    /// <summary>Adds the note. Its stem reaches up to the height `top`.</summary>
    public void Add(SceneObject place, float top = 16)
    {
        AddNote(place, top);
        AddMask(place, paints.Note);
    }

    /// <summary>Adds the note without its mask.</summary>
    public void AddBare(SceneObject place, float top = 16)
    {
        AddNote(place, top);
        foreach (var eye in eyes) place.Draw(1, paints.Ink, Tilted(1.3f, 1.6f, eye));
    }

    /// <summary>Adds a tear below an eye of the note without its mask.</summary>
    public void AddTear(SceneObject place) =>
        place.Draw(2, paints.Glass, Outlines.Blob(1, (-4, 0.2f), (-2.8f, -2.6f), (-2.9f, -4.4f), (-4, -5.2f), (-5.1f, -4.4f), (-5.2f, -2.6f)));

    /// <summary>Adds the mask.</summary>
    /// <param name="behind">The material that is visible through its holes.</param>
    public void AddMask(SceneObject place, Material behind)
    {
        place.Draw(1, paints.Ink, Outlines.Blob(1, (-9.3f, 0.6f), (-6, 4), (-2, 4.6f), (0, 4.4f), (2.4f, 5.6f), (6, 6), (9.6f, 4.4f), (6.4f, 1.4f), (3, 1),
            (0.4f, 2.2f), (-2.4f, -0.2f), (-6, -0.8f)));
        foreach (var eye in eyes) place.Draw(2, behind, Tilted(1.6f, 1.1f, eye));
    }

    /// <summary>Adds closed eyes to the holes of the mask.</summary>
    public void AddLids(SceneObject mask)
    {
        foreach (var eye in eyes)
            mask.Part("Lid", new(eye, -0.2f), new(0, 0, 12)).Draw(0, paints.Ink, Ink.Stroke(new(-1.4f, 0.2f, 0.2f), new(-0.7f, -0.3f, 0.5f),
                new(0, -0.45f, 0.6f), new(0.7f, -0.3f, 0.5f), new(1.4f, 0.2f, 0.2f)));
    }

    /// <summary>Adds two legs, which run if `every` is the duration of a step.</summary>
    public void AddLegs(SceneObject place, float every = 0)
    {
        foreach (var side in Pages.Sides)
        {
            var leg = place.Part("Leg", new(0, -5, 0.05f), new(0, 0, every > 0 ? 0 : 16 * side));
            if (every > 0) leg.Sways(0, every, -1, new(0, 0, 38 * side));
            leg.Draw(0, paints.Ink, Outlines.Box(-0.8f, 0.8f, -8, 0));
            leg.Draw(0, paints.Ink, Outlines.Oval(1, -8, 4.4f, 2.2f));
        }
    }

    /// <summary>Adds an arm from the head to a place.</summary>
    public void AddArm(SceneObject place, Vector2 from, Vector2 hand)
    {
        place.Draw(3, paints.Ink, Ink.Stroke(new(from, 1.5f), new(hand, 1.5f)));
        place.Draw(3, paints.Ink, Outlines.Oval(hand.X, hand.Y, 3.4f, 3.4f));
    }

    private void AddNote(SceneObject place, float top)
    {
        place.Draw(0, paints.Note, Ink.Stroke(new Vector3(9.2f, 1, 1.8f), new Vector3(9.2f, top, 1.8f)));
        Vector2[] outside = [new(10.1f, 0), new(10.6f, -2.6f), new(12.2f, -5.2f), new(13.9f, -8), new(14.3f, -11.4f), new(13, -15)];
        Vector2[] inside = [new(12.9f, -14.9f), new(12.8f, -11.6f), new(11.8f, -9), new(10.1f, -7.2f)];
        Vector2[] flag = [.. Outlines.Soft(outside), .. Outlines.Soft(inside), new(8.6f, -7.2f), new(8.6f, 0)];
        place.DrawCurved(0, paints.Note, Ink.Shape(flag.Select(corner => corner + new Vector2(0, top))));
        place.Draw(0, paints.Note, Tilted(10, 7.6f, default));
    }

    // Returns an oval that leans like the head of a note.
    private static string Tilted(float width, float height, Vector2 middle) => Ink.Shape(Enumerable.Range(0, 64)
        .Select(static i => MathF.SinCos(MathF.Tau * i / 64))
        .Select(at => middle + new Vector2(width * (at.Cos - 0.2f * at.Sin), height * at.Sin + 0.3f * width * at.Cos)));
}
