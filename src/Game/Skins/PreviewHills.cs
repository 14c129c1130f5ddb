namespace Segno.Game;

/// <summary>
/// Low hills below the path in the preview of a skin. The hills follow the line in jumps that the player does not see, because their pattern repeats.
/// </summary>
public sealed class PreviewHills : Component
{
    private const float Cell = 3.6f;
    private const float Height = 3;

    // The number of cells after which the pattern of the hills repeats, and the number of repetitions along each side.
    private const int Period = 7;
    private const int Repetitions = 3;

    private Transform target = null!;
    private float depth;

    private static Mesh Shape => field ??= Build();

    /// <param name="course">The parent.</param>
    /// <param name="target">The head of the line, which the hills follow.</param>
    /// <param name="depth">The average distance from the head down to the hills.</param>
    /// <param name="ground">The material of the hills.</param>
    internal static void Add(SceneObject course, Transform target, float depth, Material ground) =>
        new SceneObject("Hills", course).Dress(Shape, ground).Add<PreviewHills>(hills => (hills.target, hills.depth) = (target, depth));

    protected override void LateUpdate()
    {
        const float Step = Period * Cell;
        var place = target.Position;
        Transform.Position = new(MathF.Round(place.X / Step) * Step, SceneObject.Parent!.Parent!.Transform.Position.Y - depth, MathF.Round(place.Z / Step) * Step);
    }

    private static Mesh Build()
    {
        const int Cells = Period * Repetitions;
        var corners = new Vector3[(Cells + 1) * (Cells + 1)];
        var triangles = new List<int>();
        for (var i = 0; i < corners.Length; i++)
        {
            var (z, x) = Math.DivRem(i, Cells + 1);
            corners[i] = new((x - Cells / 2f + Noise(x, z, 1) * 0.6f) * Cell, Noise(x, z, 2) * Height, (z - Cells / 2f + Noise(x, z, 3) * 0.6f) * Cell);
            if (x < Cells && z < Cells) triangles.AddRange([i, i + Cells + 1, i + 1, i + 1, i + Cells + 1, i + Cells + 2]);
        }

        return new(corners, [.. triangles]);
    }

    // Returns a random-looking value from -0.5 to 0.5 for a corner of the hills. The values repeat every `Period` corners.
    private static float Noise(int x, int z, int kind)
    {
        var value = MathF.Sin((x % Period) * 12.9898f + (z % Period) * 78.233f + kind * 37.719f) * 43758.547f;
        return value - MathF.Floor(value) - 0.5f;
    }
}
