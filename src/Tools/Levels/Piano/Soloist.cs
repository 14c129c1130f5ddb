/*
 * Builds a standing conductor with a double bass, a violin or a harp, for the caller to place and
 * scale. Each public method hangs an instrument and two arms on the figure that `Stands` returns,
 * and passes on the same start and beat, so that body, arms and bow keep time together. Bass and
 * violin share `Fiddle` and `AddBow` and follow the beat alone, while the harp's strings answer
 * the notes it is given.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the conductor as a musician with different instruments.</summary>
internal sealed record Soloist(Conductor Conductor)
{
    /// <summary>Builds the conductor with a double bass. The bow makes a stroke with each beat.</summary>
    public SceneObject PlaysBass(double from, float beat, int beats)
    {
        var piece = Conductor.Stands(from, beat, beats, tilt: -5);
        piece.Part("Bass", new(3, 0.4f, -3.4f), new(0, 0, -9)).Take(Fiddle(1.25f));
        // This hand takes two beats for each move, so half as many moves fill the same time: 16
        // beats give 8 moves. The division drops a remainder, so an odd count would end this arm a
        // beat early.
        Conductor.AddArm(piece, 1, new(6.4f, 13), new(5.4f, 9.6f), from, beat * 2, beats / 2, nearer: 2.2f);
        // The arm and the bow get the same two points and the same timing, which keeps the bow in
        // the hand.
        Vector2 hand = new(-6.6f, 0.6f), there = new(-2.6f, 0.6f);
        Conductor.AddArm(piece, -1, hand, there, from, beat, beats, nearer: 3.6f);
        AddBow(piece, hand, there, from, beat, beats, 0, nearer: 5);
        return piece;
    }

    /// <summary>Builds the conductor with a violin under his chin. The bow makes a stroke with each beat.</summary>
    public SceneObject PlaysViolin(double from, float beat, int beats)
    {
        var piece = Conductor.Stands(from, beat, beats, tilt: -12);
        piece.Part("Violin", new(4.4f, 9.6f, -2.6f), new(0, 0, -84)).Take(Fiddle(0.66f));
        Conductor.AddArm(piece, 1, new(9.8f, 9), new(9, 9.1f), from, beat, beats, nearer: 1);
        Vector2 hand = new(-4, 3.8f), there = new(-0.4f, 6.6f);
        Conductor.AddArm(piece, -1, hand, there, from, beat, beats, nearer: 2.6f);
        // The angle follows the way of the hand, 3.6 across and 2.8 up, which is a slope of about
        // 38 degrees. So the bow slides along its own length. If either point changes, the angle
        // must too.
        AddBow(piece, hand, there, from, beat, beats, 38, nearer: 3.6f);
        return piece;
    }

    /// <summary>Builds the conductor with a harp. Each string vibrates with its own notes.</summary>
    public SceneObject PlaysHarp(IReadOnlyList<PlayedNote> played, double from, float beat, int beats)
    {
        const int strings = 9;
        const string chest = "Hull -0.6,13 0.5,0.5 4.4,7.4 0.9,0.8 9.6,-0.2 1.3,1.1";
        const string neck = "Hull -0.6,13 0.5,0.6 2.4,13.2 0.5,0.6 5.2,13 0.5,0.6 7.6,17.2 0.5,0.7 9.8,19.8 0.6,0.8";
        var piece = Conductor.Stands(from, beat, beats, tilt: 8);
        var harp = piece.Part("Harp", new(3.2f, 0.6f, -2.6f));
        harp.Transform.LocalScale = new(0.8f);
        for (var i = 0; i < strings; i++)
        {
            var x = 1.5f + 0.85f * i;
            // The foot sinks along the slanting chest. The top stays level up to x = 4.8 and then
            // climbs with the neck, so the strings grow from 2.1 to about 16.9 in length.
            var foot = 12.6f - 1.4f * x;
            var top = 12.6f + MathF.Max(x - 4.8f, 0) * 1.5f;
            // The remainder spreads the pitches over nine strings: 60 and 69 both move string 6,
            // and 61 moves string 7. Moving strings stay outside the static frame.
            harp.Solid("Cube", new(x, (foot + top) / 2, 0), new(0.18f, top - foot, 0.1f), Conductor.Linen)
                .Answers(played.Where(note => note.Pitch % strings == i), stretch: new(4, 1, 1), release: 0.7f);
        }

        var frame = harp.Part("Frame", default);
        frame.Add<StaticObjectsContainer>();
        foreach (var body in new[] { chest, neck }) frame.Solid(body, default, Vector3.One, Conductor.Varnish, new(0, 90, 0));
        frame.Solid("Cylinder 12", new(9.8f, 9, 0), new(1.3f, 20, 1.3f), Conductor.Varnish);
        foreach (var (height, width) in new[] { (17.6f, 2), (19.6f, 2.4f) })
            frame.Solid("Cylinder 12", new(9.8f, height, 0), new(width, 0.6f, width), Conductor.Linen);
        Conductor.AddArm(piece, 1, new(8.4f, 9), new(9.6f, 7), from, beat / 2, beats * 2, nearer: 1.4f);
        // Starts a quarter of a beat after the other hand, which is half a move, so the hands
        // alternate.
        Conductor.AddArm(piece, -1, new(5.2f, 7), new(6.4f, 5), from + beat / 4, beat / 2, beats * 2, nearer: 2.8f);
        return piece;
    }

    // Builds an instrument of the violin family, upright, with its origin in the middle of the body.
    private SceneObject Fiddle(float size)
    {
        // The body is 1.9 deep, so its front lies at -0.95, and parts centred here stand out from
        // it. The strings lie another 0.35 forward, just clear of the fingerboard's front at -1.3.
        const float top = -1.05f;
        var piece = new SceneObject("Fiddle");
        piece.Add<StaticObjectsContainer>();
        // The two wide spheres barely overlap, between heights 0.1 and 0.3. The narrow one joins
        // them and leaves a waist.
        foreach (var (height, width, length) in new[] { (-2.5f, 7.6f, 5.6f), (2.5f, 6.2f, 4.8f), (0, 4.9f, 6) })
            Add("Sphere 16", new(0, height, 0), new(width, length, 1.9f), Conductor.Varnish);
        Add("Cube", new(0, 6.6f, top), new(0.9f, 9.2f, 0.5f), Conductor.Ink);
        Add("Cube", new(0, -3.4f, top), new(1, 2.4f, 0.4f), Conductor.Ink);
        Add("Cube", new(0, -1.2f, top - 0.1f), new(2.2f, 0.4f, 0.5f), Conductor.Linen);
        foreach (var side in new[] { -1, 1 })
        {
            Add("Cube", new(side * 0.25f, 4.2f, top - 0.35f), new(0.12f, 12.6f, 0.1f), Conductor.Linen);
            Add("Cube", new(side * 1.7f, -0.9f, top + 0.1f), new(0.34f, 2.2f, 0.2f), Conductor.Ink, side * 8);
            Add("Cube", new(side * 0.9f, 11.4f, top), new(1, 0.45f, 0.4f), Conductor.Ink);
        }

        Add("Sphere 12", new(0, 12.2f, top), new(1.9f, 2, 1.4f), Conductor.Varnish);
        return piece;

        void Add(string shape, Vector3 place, Vector3 scale, Material paint, float turn = 0) =>
            piece.Solid(shape, place * size, scale * size, paint, new(0, 0, turn));
    }

    // Adds a bow that moves along with the hand that holds it.
    private void AddBow(SceneObject piece, Vector2 hand, Vector2 there, double from, float beat, int beats, float angle, float nearer)
    {
        var way = there - hand;
        // The origin is the grip, so the bow turns about the hand, and its stick reaches from 0.5
        // behind it to 14.5 ahead.
        var bow = piece.Part("Bow", new(hand, -nearer), new(0, 0, angle)).Floats(from, beat, beats, new(way, 0));
        bow.Solid("Cube", new(7, 0.35f, 0), new(15, 0.4f, 0.3f), Conductor.Varnish);
        bow.Solid("Cube", new(7.3f, -0.1f, 0), new(14, 0.25f, 0.2f), Conductor.Linen);
    }
}
