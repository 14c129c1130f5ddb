/*
 * Builds two foxes out of flat plates for a view from above: the second coordinate of an outline
 * becomes z, and the height of a plate decides what it covers. `Asleep` and `Running` nest their
 * parts, so that an outer movement carries the inner ones, and both leave the head to `AddHead`.
 * Outlines are in units of the size, which the scale of the plates applies. Movements are timed in
 * beats, and their number is rounded so that they last beyond the end time.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A huge fox for the view from above. It sleeps in a field, and later it chases geese.</summary>
internal sealed class Fox(Material fur, Material light, Material shade, Material dark, Material pale, Material shadow)
{
    private const string Face = "0,-1 0.2,-0.5 0.62,-0.05 0.5,0.4 0.2,0.55 -0.2,0.55 -0.5,0.4 -0.62,-0.05 -0.2,-0.5";
    /// <summary>
    /// The cheek and the ear are drawn for positive x only. `AddHead` mirrors them with a negative
    /// width for the other side.
    /// </summary>
    private const string Cheek = "0.06,-0.8 0.2,-0.5 0.62,-0.05 0.36,-0.04 0.16,-0.2";
    private const string Ear = "0.12,0.4 0.56,0.26 0.6,0.98";

    /// <summary>Builds the curled fox, `size` units in radius. Its head is on the left. It jumps up and disappears at `wakes`.</summary>
    public SceneObject Asleep(double from, double wakes, float beat, float size)
    {
        var piece = new SceneObject("Sleeping fox");
        // A breath takes two beats. With a beat of 0.5 and 10 seconds of sleep, this gives 10 + 1
        // = 11 breaths, so the last one runs past `wakes`.
        var times = (int)((wakes - from) / beat / 2) + 1;
        var fox = piece.Part("Goes", default).Bursts(wakes, 0.1f, 0.3f).Part("Breathes", default).Swells(from, 2 * beat, times, new(1.04f, 1, 1.04f));
        fox.Solid("Cylinder 24", new(-0.04f * size, 0.02f, 0.06f * size), new(1.96f * size, 0.01f, 1.96f * size), shadow);
        // This low disc fills the hole that the curled body leaves in the middle.
        fox.Solid("Cylinder 16", new(0, 0.2f, 0), new(size, 0.4f, size), shade);
        Add(fox, Ink.Stroke(Curl(150, 0.55f, 0.4f), Curl(115, 0.6f, 0.56f), Curl(75, 0.62f, 0.62f), Curl(35, 0.61f, 0.66f), Curl(-5, 0.6f, 0.7f),
            Curl(-45, 0.6f, 0.7f), Curl(-80, 0.62f, 0.5f)), 0.9f, fur);
        var tail = fox.Part("Tail", default).Sways(from, beat, 2 * times, new(0, 3, 0));
        // The tail is stacked from wide to narrow: the shaded base keeps a visible rim around the
        // light plate, and the pale tip lies on both. The head starts at a height of 1.5 and so
        // rests on top.
        Add(tail, Ink.Stroke(Curl(-38, 0.66f, 0.16f), Curl(-85, 0.68f, 0.54f), Curl(-115, 0.7f, 0.66f), Curl(-140, 0.7f, 0.68f), Curl(-162, 0.68f, 0.62f),
            Curl(-185, 0.66f, 0.4f)), 1.1f, shade);
        Add(tail, Ink.Stroke(Curl(-44, 0.68f, 0.08f), Curl(-85, 0.7f, 0.42f), Curl(-115, 0.72f, 0.54f), Curl(-140, 0.72f, 0.56f), Curl(-160, 0.7f, 0.5f)), 1.2f, light);
        Add(tail, Ink.Stroke(Curl(-159, 0.7f, 0.5f), Curl(-175, 0.68f, 0.36f), Curl(-195, 0.66f, 0.03f)), 1.3f, pale);
        AddHead(fox.Part("Head", new Vector3(-0.62f, 0, 0.28f) * size, new(0, 24, 0)), 0.46f * size, 1.5f, from, wakes, beat);
        return piece;

        // Returns a point of a stroke, with its width as the third value. The angle is in degrees
        // from +x towards +z: 150 at a distance of 0.55 gives about (-0.48, 0.28), next to the
        // head. Angles run on below -180 so that the tail can continue its curve.
        static Vector3 Curl(float angle, float away, float width)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            return new(away * cos, away * sin, width);
        }

        void Add(SceneObject part, string outline, float height, Material paint) =>
            part.Solid("Plate " + outline, new(0, height / 2, 0), new(size, height, size), paint);
    }

    /// <summary>Builds a fox that runs ahead between the times `from` and `to`. `size` is half its length.</summary>
    public SceneObject Running(double from, double to, float beat, float size)
    {
        var (piece, times) = (new SceneObject("Running fox"), 2 * (int)((to - from) / beat) + 2);
        piece.Solid("Cylinder 16", new(-0.1f * size, 0.02f, 0.1f * size), new(0.8f * size, 0.01f, 2.4f * size), shadow);
        var body = piece.Part("Body", default).Sways(from, beat / 2, times, new(0, 5, 0));
        for (var i = 0; i < 4; i++)
        {
            var (side, isFront) = (i % 2 == 0 ? -1 : 1, i < 2);
            // The right front leg and the left hind leg start first, and the other two a quarter
            // of a beat after `from`, so diagonal pairs alternate. Front legs reach forwards and
            // hind legs backwards.
            body.Part("Leg", new(side * 0.27f * size, 0.25f, (isFront ? 0.42f : -0.34f) * size))
                .Floats(from + (isFront == side > 0 ? 0.01 : beat / 4), beat / 4, 2 * times, new(0, 0, (isFront ? 0.3f : -0.3f) * size))
                .Solid("Plate " + Ink.Stroke(new(0, isFront ? -0.3f : 0.3f, 0.16f), new(side * 0.06f, isFront ? 0.22f : -0.22f, 0.12f)), default,
                    new(size, 0.5f, size), dark);
        }

        body.Solid("Plate " + Ink.Stroke(new(0, -0.66f, 0.24f), new(0, -0.4f, 0.58f), new(0, 0, 0.48f), new(0, 0.4f, 0.56f), new(0, 0.72f, 0.34f)),
            new(0, 0.9f, 0), new(size, 0.9f, size), fur);
        var tail = body.Part("Tail", new(0, 1, -0.55f * size)).Sways(from, beat / 2, times, new(0, 16, 0));
        tail.Solid("Plate " + Ink.Stroke(new(0, 0.05f, 0.12f), new(0.02f, -0.3f, 0.44f), new(0, -0.62f, 0.42f)), default, new(size, 0.7f, size), fur);
        tail.Solid("Plate " + Ink.Stroke(new(0, -0.61f, 0.42f), new(0, -0.78f, 0.3f), new(0, -1.05f, 0.02f)), default, new(size, 0.8f, size), pale);
        // `AddHead` points the nose to -z, but this fox runs towards +z, hence the half turn. As
        // `wakes` equals `from` here, the ears sway just twice.
        AddHead(body.Part("Head", new(0, 1.1f, 0.86f * size), new(0, 180, 0)), 0.44f * size, 0.6f, from, from, beat);
        return piece;
    }

    // Adds a head that points to -z. Its eyes are closed until `wakes`, and one ear twitches.
    private void AddHead(SceneObject head, float size, float height, double from, double wakes, float beat)
    {
        Add(head, Face, 1, height, fur);
        foreach (var side in new[] { -1, 1 })
        {
            Add(head, Cheek, side, height + 0.1f, pale);
            // The ear on side -1 turns by 7 degrees and the other one by just 2, so the twitch
            // shows on one side.
            var ear = head.Part("Ear", default).Sways(from, beat / 2, 2 * (int)((wakes - from) / beat) + 2, new(0, side < 0 ? 7 : 2, 0));
            Add(ear, Ear, side, height + 0.2f, dark);
            Add(head, Ink.Stroke(new(0.14f, 0.06f, 0.03f), new(0.26f, -0.02f, 0.09f), new(0.4f, 0.08f, 0.03f)), side, height + 0.25f, dark);
        }

        Add(head, "0,-1.06 0.12,-0.86 0,-0.74 -0.12,-0.86", 1, height + 0.3f, dark);

        // Half the height as the middle puts the underside at the level of the head's origin and
        // the top at `high`.
        void Add(SceneObject part, string outline, int side, float high, Material paint) =>
            part.Solid("Plate " + outline, new(0, high / 2, 0), new(side * size, high, size), paint);
    }
}
