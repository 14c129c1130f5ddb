/*
 * Builds the domino skin, where the leading tile is a rocking model and the falling row behind it
 * consists of mesh particles. The constant Fall sets both how long such a particle lives and how
 * fast it turns, so each tile ends its life at the same angle. The model and the particle mesh are
 * both placed so that they tip about an end and not about their middle.
 */
namespace Segno.Game;

/// <summary>A row of dominoes that topple one after another behind the leading one.</summary>
internal static class DominoLook
{
    private const string Black = "20222E";
    private const string Red = "E8304A";
    private const float Fall = 0.9f;

    public static SkinTail Tail() => new SkinTail(Black, Red).Rail(0, 0, 0.8f, 0.2f).Rail(1, 0.47f, 0.14f, 0.24f)
        .Knot(1, "Cylinder 14", new(0, -0.38f, 0), new(1.3f, 0.26f, 1.3f)).Knot(2, "Cylinder 14", new(0, -0.3f, 0), new(0.8f, 0.2f, 0.8f));

    [Template("Heads/Domino")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/DominoThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Domino");
        var (white, black) = (HeadPaint.Matte("FFFFFF"), HeadPaint.Matte(Black));
        // The tile's centre is raised by 0.85, half its height of 1.7, so the part's origin lies
        // at its foot and the rocking pivots there.
        var tile = head.Body.Part("Tile", new(0, -0.5f, 0), new(16, 0, 0));
        tile.Solid("Cube", new(0, 0.85f, 0), new(1, 1.7f, 0.42f), black);
        tile.Solid("Cube", new(0, 0.85f, 0), new(0.86f, 0.06f, 0.5f), HeadPaint.Matte(Red));
        // The pips are scaled to 0.48 against the body's depth of 0.42, so they stand out on both
        // faces.
        foreach (var (x, y) in ((float, float)[])[(-0.24f, 1.46f), (0.24f, 1.46f), (0, 1.24f),
            (-0.24f, 1.04f), (0.24f, 1.04f), (-0.24f, 0.24f), (0, 0.44f), (0.24f, 0.64f)])
            tile.Solid("Cylinder 8", new(x, y, 0), new(0.2f, 0.48f, 0.2f), white, new(90, 0, 0));
        head.Moves(Clips.Of("idle", 0.5f, ("Tile", "LocalEulerAngles.X", [(0, 12), (0.25f, 22), (0.5f, 12)])));

        // Solid particles with `StartAngles` rotate around their own y axis. These tiles lie on their side, so that the rotation makes them topple.
        var tiles = head.Strew(0.85f, Fall, 1).From(new(0, -0.26f, -1)).Shows(Tile(), "FFFDF4").Standing(new(0, 0, 90));
        // Equal bounds replace the random spread that Strew sets. With its shortest life of 0.675
        // seconds, a tile would vanish after 61.5 of its 82 degrees.
        tiles.StartLifetime = new(Fall, Fall);
        tiles.StartSize = new(1, 1);
        tiles.RotationSpeed = -82 / Fall;
        tiles.SizeOverLife = new([new(0, 0.2f, 9, 9), new(0.12f, 1, 0, 0), new(0.86f, 1, 0, 0), new(1, 0, -8, 0)]);
        head.Root.Add<ModuleCharacter>(row => (row.pss, row.resultTransform) = ([tiles], tiles.Transform));
        return head;
    }

    /// <summary>
    /// The shift of 0.55 is half the length of 1.1, which puts one end at the origin as the hinge.
    /// </summary>
    private static Mesh Tile() => Mesh.Join([(Mesh.Shape("Cube"), Matrix4x4.CreateScale(1.1f, 0.8f, 0.26f) * Matrix4x4.CreateTranslation(0.55f, 0, 0))]);
}
