namespace Segno.Game;

/// <summary>
/// An authoring tool that collects boxes around the chunks of merged meshes and around their content. In the game, it destroys its object.
/// </summary>
[ForLevels]
public sealed class MeshMergerVisualization : Component
{
    private static List<ChunkRect> chunks = [];
    private static List<ChunkRect> chunkItems = [];
    private static Vector3 colourWeights = Vector3.UnitX;
    private static int labelShade = 1;

    /// <summary>The colour of the labels beside the boxes.</summary>
    public static Color LabelColor => new(labelShade, labelShade, labelShade);

    /// <summary>The boxes to draw, in drawing order.</summary>
    public static IEnumerable<(Bounds Box, Color Color)> Boxes =>
        chunks.Select(static chunk => (chunk.Box, new Color(MathF.Abs(colourWeights.X - chunk.Share), 0, MathF.Abs(colourWeights.Y - chunk.Share))))
            .Concat(chunkItems.Select(static item =>
                (item.Box, new Color(MathF.Abs(colourWeights.Y - item.Share), 0.5f, MathF.Abs(colourWeights.X - item.Share)))));

    public static void AddChunk(float x0, float x1, float z0, float z1, int chunkIndex) => chunks.Add(new(x0, x1, z0, z1, chunkIndex));

    public static void AddChunk(Vector4 rect, int chunkIndex) => AddChunk(rect.X, rect.Y, rect.Z, rect.W, chunkIndex);

    public static void AddItemToChank(float x0, float x1, float z0, float z1, int chunkIndex) => chunkItems.Add(new(x0, x1, z0, z1, chunkIndex));

    /// <summary>Removes all boxes. The highest chunk index, on which the colours depend, is kept.</summary>
    public static void DeleteChunks() => (chunks, chunkItems) = ([], []);

    /// <summary>Swaps the colours, to suit a light or a dark background.</summary>
    public static void SwapColour()
    {
        colourWeights = new(colourWeights.Y, colourWeights.X, 0);
        labelShade = labelShade == 1 ? 0 : 1;
    }

    protected override void Awake() => SceneObject.Destroy();

    /// <summary>A rectangle on the ground, coloured by its chunk index.</summary>
    public readonly record struct ChunkRect
    {
        private static int maxChunkIndex;

        private readonly float x0, x1, z0, z1;
        private readonly int chunkIndex;

        public ChunkRect(float x0, float x1, float z0, float z1, int chunkIndex)
        {
            this.x0 = x0;
            this.x1 = x1;
            this.z0 = z0;
            this.z1 = z1;
            this.chunkIndex = chunkIndex;
            maxChunkIndex = Math.Max(maxChunkIndex, chunkIndex);
        }

        internal float Share => Maths.SafeRatio(chunkIndex, maxChunkIndex);

        internal Bounds Box => new(new((x0 + x1) / 2, 0, (z0 + z1) / 2), new(MathF.Abs(x0 - x1), 1, MathF.Abs(z0 - z1)));
    }
}
