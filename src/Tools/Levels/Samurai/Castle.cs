using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A Japanese castle tower on its stone base. Its storeys appear one after another.</summary>
internal static class Castle
{
    private const float Sheet = 0.01f, Layer = 0.12f;

    public static SceneObject Build(IReadOnlyList<double> times, float size, SamuraiPaints paints)
    {
        var piece = new SceneObject("Castle");
        Storey(times[0]).Board("-4.6,-2 4.6,-2 3.5,0.6 -3.5,0.6", default, size, size, Sheet, paints.Masonry);
        // A hill covers the lower edge of the base and melts into the paper.
        Add(Storey(times[0]), Ink.Shape(Ink.Round(new(-10, -4, 0), new(-8, -0.7f, 0), new(-6.6f, -0.3f, 0), new(-5.6f, 0.35f, 0), new(-4.4f, 0.2f, 0), new(-3.2f, 0.5f, 0),
            new(-2, 0, 0), new(-0.6f, 0.1f, 0), new(0.8f, -0.05f, 0), new(2.2f, 0.3f, 0), new(3.4f, 0.15f, 0), new(4.8f, 0.6f, 0), new(6, 0, 0), new(7.6f, -0.4f, 0), new(10, -4, 0))),
            5, paints.Ridges[2]);
        var foot = 0.6f;
        foreach (var (i, (width, height, roof)) in new[] { (6.2f, 1.1f, 0.9f), (5, 1, 0.85f), (3.8f, 0.95f, 0.8f), (2.7f, 0.9f, 0.9f) }.Index())
        {
            var storey = Storey(times[i + 1], foot * size);
            Add(storey, Invariant($"{-0.5f * width},0 {0.5f * width},0 {0.47f * width},{height} {-0.47f * width},{height}"), 1, paints.Steel);
            var windows = (int)(width / 0.9f);
            for (var n = 0; n < windows; n++)
                storey.Board("-0.09,0.3 0.09,0.3 0.09,0.75 -0.09,0.75", new((0.84f * n / (windows - 1) - 0.42f) * width * size, 0, -2 * Layer), size,
                    height * size,
                    Sheet, paints.Hilt);
            var eaves = 0.5f * width + 0.8f;
            var top = height + roof;
            Add(storey, Invariant($"{-eaves - 0.25f},{height + 0.28f} {-eaves + 0.2f},{height - 0.05f} 0,{height - 0.18f} {eaves - 0.2f},{height - 0.05f} ")
                + Invariant($"{eaves + 0.25f},{height + 0.28f} {eaves - 0.7f},{height + 0.42f} {0.36f * width},{top} {-0.36f * width},{top} ")
                + Invariant($"{0.7f - eaves},{height + 0.42f}"), 3, paints.Hilt);
            Add(storey, Invariant($"{-0.2f * width},{height + 0.1f} {0.2f * width},{height + 0.1f} 0,{height + 1.15f * roof}"), 4, paints.Masonry);
            foot += top;
            if (i < 3) continue;
            foreach (var side in new[] { -1, 1 })
                Add(storey, Ink.Stroke(new(0.9f * side, top - 0.1f, 0.2f), new(1.15f * side, top + 0.4f, 0.16f), new(side, top + 0.85f, 0.02f)), 4,
                    paints.Cord);
        }

        return piece;

        SceneObject Storey(double time, float height = 0) => piece.Part("Storey", new(0, height, 0)).Flows(time, 0.4f, isUpwards: true, Ease.OutBack);

        void Add(SceneObject part, string outline, int layer, Material paint) => part.Board(outline, new(0, 0, -Layer * layer), size, size, Sheet, paint);
    }

    private static string Invariant(FormattableString text) => FormattableString.Invariant(text);
}
