using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the conductor as a musician with different instruments.</summary>
internal sealed record Soloist(Conductor Conductor)
{
    // One half of a violin's outline, from its foot to its neck.
    private static readonly Vector2[] Half = [new(1.6f, -5), new(3, -4.5f), new(3.7f, -3.2f), new(3.5f, -1.8f), new(2.5f, -0.9f), new(2.2f, 0),
        new(2.4f, 0.9f), new(3, 1.6f), new(3.1f, 2.7f), new(2.4f, 3.9f), new(1.2f, 4.5f), new(0.5f, 4.8f)];

    private Material Varnish => Conductor.Varnish;

    /// <summary>Builds the conductor with a double bass. The bow makes a stroke with each beat.</summary>
    public SceneObject PlaysBass(double from, float beat, int beats)
    {
        var piece = Conductor.Stands(from, beat, beats, tilt: 7);
        piece.Part("Bass", new(0.8f, 1.2f, -0.5f), new(0, 0, -13)).Take(Fiddle(1.25f));
        Conductor.AddArm(piece, 1, new(4.4f, 12.4f), new(3.6f, 9.4f), from, beat * 2, beats / 2, nearer: 1);
        Vector2 hand = new(-8.5f, 0.4f), there = new(-4.5f, 0.4f);
        Conductor.AddArm(piece, -1, hand, there, from, beat, beats, nearer: 1);
        AddBow(piece, hand, there, from, beat, beats, 0);
        return piece;
    }

    /// <summary>Builds the conductor with a violin under his chin. The bow makes a stroke with each beat.</summary>
    public SceneObject PlaysViolin(double from, float beat, int beats)
    {
        var piece = Conductor.Stands(from, beat, beats, tilt: -12);
        piece.Part("Violin", new(4.2f, 9.9f, -0.5f), new(0, 0, -84)).Take(Fiddle(0.6f));
        Conductor.AddArm(piece, 1, new(9, 9.2f), new(8.2f, 9.3f), from, beat, beats, nearer: 0.8f);
        Vector2 hand = new(-4, 3.8f), there = new(-0.4f, 6.6f);
        Conductor.AddArm(piece, -1, hand, there, from, beat, beats, nearer: 1);
        AddBow(piece, hand, there, from, beat, beats, 38);
        return piece;
    }

    /// <summary>Builds the conductor with a harp. Each string vibrates with its own notes.</summary>
    public SceneObject PlaysHarp(IReadOnlyList<PlayedNote> played, double from, float beat, int beats)
    {
        const int strings = 9;
        var piece = Conductor.Stands(from, beat, beats, tilt: 8);
        var harp = piece.Part("Harp", new(3.4f, -4, -0.9f));
        for (var i = 0; i < strings; i++)
        {
            var x = 1.5f + 0.85f * i;
            var (foot, top) = (12.6f - 1.4f * x, 12.2f + MathF.Max(x - 4.4f, 0) * 1.5f);
            harp.Solid("Cube", new(x, (foot + top) / 2, 0), new(0.18f, top - foot, 0.1f), Conductor.Linen)
                .Answers(played.Where(note => note.Pitch % strings == i), static cord => (cord.stretch, cord.release) = (new(4, 1, 1), 0.7f));
        }

        harp.Board("-1.2,12.4 0.6,13 9.8,0.6 9.8,-1 7.8,-1", new(0, 0, -0.1f), 1, 1, 0.1f, Varnish);
        harp.Board("-0.8,13.4 1.4,14.4 3.4,13.4 5,13.8 6.8,16.4 8.2,19.8 9.6,20.8 10.6,19.6 9.6,17.8 8,16.2 6.4,13 4.8,11.6 3.2,11.4 1.4,12.2 0,11.8",
            new(0, 0, -0.2f), 1, 1, 0.1f, Varnish);
        harp.Solid("Cube", new(9.6f, 9, -0.3f), new(1.1f, 20, 0.1f), Varnish);
        harp.Solid("Cube", new(8.6f, -1.2f, -0.3f), new(4.4f, 1, 0.1f), Conductor.Linen);
        Conductor.AddArm(piece, 1, new(8.6f, 8.4f), new(10.2f, 5.6f), from, beat / 2, beats * 2);
        Conductor.AddArm(piece, -1, new(5.4f, 5.6f), new(6.8f, 3.4f), from + beat / 4, beat / 2, beats * 2, nearer: 0.2f);
        return piece;
    }

    private SceneObject Fiddle(float size)
    {
        var piece = new SceneObject("Fiddle");
        piece.Add<StaticObjectsContainer>();
        var outline = Half.Concat(Half.Reverse().Select(static corner => corner with { X = -corner.X }));
        piece.Board(Ink.Shape(outline), default, size, size, 0.1f, Varnish);
        Add("Cube", new(0, 6.2f, -0.1f), new(0.9f, 9.6f, 0.1f), Conductor.Coat);
        Add("Cube", new(0, -3.2f, -0.1f), new(1, 2.4f, 0.1f), Conductor.Coat);
        Add("Cube", new(0, -1.2f, -0.15f), new(2, 0.35f, 0.1f), Conductor.Linen);
        foreach (var side in new[] { -1, 1 })
        {
            Add("Cube", new(side * 0.25f, 4.2f, -0.2f), new(0.12f, 12.6f, 0.1f), Conductor.Linen);
            Add("Cube", new(side * 1.6f, -0.9f, -0.1f), new(0.3f, 2, 0.1f), Conductor.Coat, side * 8);
            Add("Cube", new(side * 0.8f, 11.2f, 0), new(0.9f, 0.4f, 0.1f), Conductor.Coat);
        }

        Add("Cylinder 16", new(0, 12, 0), new(1.8f, 0.1f, 1.8f), Varnish, -90);
        return piece;

        void Add(string shape, Vector3 place, Vector3 scale, Material paint, float turn = 0) =>
            piece.Solid(shape, place * size, scale * size, paint, shape == "Cube" ? new(0, 0, turn) : new(turn, 0, 0));
    }

    // Adds a bow that moves along with the hand that holds it.
    private void AddBow(SceneObject piece, Vector2 hand, Vector2 there, double from, float beat, int beats, float angle)
    {
        var way = there - hand;
        var bow = piece.Part("Bow", new(hand, -1.4f), new(0, 0, angle)).Floats(from, beat, beats, new(way, 0));
        bow.Solid("Cube", new(7, 0, 0), new(15, 0.42f, 0.1f), Conductor.Linen);
    }
}
