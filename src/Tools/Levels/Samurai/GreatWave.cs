using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A flat wave about to break, with claws of foam on its crest. At a `size` of 1 it is 24 units wide.</summary>
internal static class GreatWave
{
    private const int Claws = 11;
    private const float Sheet = 0.01f, Layer = 0.12f;

    public static SceneObject Build(float size, SamuraiPaints paints)
    {
        var back = Ink.Round(new(-12, 0, 0), new(-9, 0.9f, 0), new(-6.4f, 2.6f, 0), new(-4.4f, 4.9f, 0), new(-2.2f, 7.2f, 0), new(0.4f, 8.5f, 0),
            new(3, 8.3f, 0), new(5, 6.9f, 0), new(5.9f, 5.2f, 0));
        var hollow = Ink.Round(new(5.9f, 5.2f, 0), new(4.6f, 6.2f, 0), new(3, 6.5f, 0), new(1.5f, 5.9f, 0), new(0.6f, 4.6f, 0), new(0.5f, 3.1f, 0),
            new(1.4f, 1.7f, 0), new(3.2f, 0.9f, 0), new(5.6f, 0.7f, 0), new(8.4f, 1.2f, 0), new(10.5f, 0.8f, 0), new(12, 0, 0));
        var lip = back.Where(static place => place.X > -3.4f).ToArray();

        var piece = new SceneObject("Great wave");
        Add(Ink.Shape([new(12, -6, 0), .. hollow.Reverse(), .. back.Reverse().Skip(1), new(-12, -6, 0)]), 0, paints.Sea);
        Streak(paints.Water, new(-8.6f, 0, 0.02f), new(-5.6f, 2.2f, 0.3f), new(-3.2f, 4.8f, 0.42f), new(-0.8f, 6.9f, 0.36f), new(1.8f, 7.6f, 0.05f));
        Streak(paints.Shallow, new(-6.6f, -0.4f, 0.02f), new(-4, 2.2f, 0.4f), new(-2, 4.6f, 0.5f), new(0, 6.2f, 0.4f), new(2, 7, 0.05f));
        Streak(paints.Water, new(-4.4f, -0.6f, 0.02f), new(-2.4f, 1.6f, 0.36f), new(-1.1f, 3.8f, 0.46f), new(0.2f, 5.6f, 0.3f), new(1.5f, 6.5f, 0.03f));
        Streak(paints.Shallow, new(-2.2f, -0.8f, 0.02f), new(-1, 1, 0.34f), new(-0.4f, 2.6f, 0.4f), new(0, 4.2f, 0.24f), new(0.6f, 5.2f, 0.02f));

        Add(Ink.Stroke(Crest(0.3f)), 2, paints.Hilt);
        for (var i = 0; i < Claws; i++)
        {
            var place = lip[(lip.Length - 1) * i / (Claws - 1)];
            var (turn, length) = (Matrix3x2.CreateRotation(-0.35f + 0.06f * i - 0.5f * i / Claws), 1 + 0.5f * MathF.Pow(MathF.Sin(i * 2.1f), 2));
            Vector3[] claw = [new(0, 0, 0.5f), new(0.35f, -0.25f, 0.42f), new(0.55f, -0.7f, 0.28f), new(0.45f, -1.15f, 0.04f)];
            Add(Ink.Stroke(Ink.Round([.. claw.Select(point => Bent(point) * length + place with { Z = 0 })])), 3, paints.Steel);

            Vector3 Bent(Vector3 point) => new(Vector2.Transform(new(point.X, point.Y), turn), point.Z);
        }

        Add(Ink.Stroke(Crest(0)), 3, paints.Steel);
        return piece;

        Vector3[] Crest(float rim) => [.. lip.Select((place, i) => place with { Z = rim + 0.34f + 0.3f * MathF.Pow(MathF.Sin(i * 0.7f), 2) })];

        void Streak(Material water, params ReadOnlySpan<Vector3> spine) => Add(Ink.Stroke(Ink.Round(spine)), 1, water);

        void Add(string outline, int layer, Material paint) => piece.Board(outline, new(0, 0, -Layer * layer), size, size, Sheet, paint);
    }
}
