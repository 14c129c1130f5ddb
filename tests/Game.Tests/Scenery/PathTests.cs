/*
 * Checks how tap times become path pieces. The generator lays them from a list of times, or from a
 * MIDI song once it enters the world, and a controller works out from a piece's place when it has
 * to move. The generator tests share the bare template from `MakePiece`.
 */
namespace Segno.Game.Tests;

public class PathTests : GameTest
{
    private static readonly float Slant = 1 / MathF.Sqrt(2);

    [Fact]
    public void PiecesRunFromTapToTapToEitherSide()
    {
        var generator = World.Add(new SceneObject("Generator")).Add<PathGenerator>();
        var piece = MakePiece();
        Assert.Empty(generator.Initialize([], piece, 12, 1));
        Assert.Empty(generator.mainParent!.SceneObject.Children);

        AssertNear([new(24 * Slant, 0, 24 * Slant)], generator.Initialize([2], piece, 12, 1));
        // At speed 12, the first piece is 12 units long and the second, which lasts 0.5 s, is 6.
        // The second runs to the other side, so X falls back to 6 shares while Z grows to 18.
        AssertNear([new(12 * Slant, 0, 12 * Slant), new(6 * Slant, 0, 18 * Slant)], generator.Initialize([1, 1.5f], piece, 12, 1));

        // Only the last course is left, because each call replaces the previous one.
        Assert.Single(generator.SceneObject.Children);
        var laid = generator.SceneObject.FindAll<CustomPath>();
        Assert.Equal([0, 1], laid.Select(static path => path.TapTime));
        Assert.Equal([45, 315], laid.Select(static path => MathF.Round(path.Transform.EulerAngles.Y)));
        Assert.Equal([12.5f, 6.5f], laid.Select(static path => path.tile.LocalScale.X));
    }

    [Fact]
    public void ACourseIsLaidFromTheSecondTrackOfItsSong()
    {
        // With 480 ticks to a beat and 60 beats a minute, the notes fall at 1 s and 2 s, so the
        // two pieces start at 0 and 1. The first track has no notes to lay a course from.
        var song = "MFile 1 3 480\nMTrk\n0 Meta TrkName \"bass\"\nTrkEnd\nMTrk\n0 Meta TrkName \"taps\"\n"
            + "480 On ch=1 n=60 v=99\n960 On ch=1 n=60 v=99\n960 Meta TrkEnd\nTrkEnd\n";
        var piece = World.Add(MakePiece().SceneObject);
        var root = new SceneObject("Generator");
        root.Add<PathGenerator>(generator =>
        {
            generator.MidiFile = new("song", System.Text.Encoding.UTF8.GetBytes(song));
            generator.Tempo = 60;
            generator.customPathPrefab = piece;
        });
        World.Add(root);
        Assert.False(piece.IsActive);
        Assert.Equal([0, 1], root.FindAll<CustomPath>().Select(static path => path.TapTime));
        Assert.Same(root.Get<PathGenerator>(), PathGenerator.Instance);
    }

    [Fact]
    public void PiecesMoveWhenTheLineComes()
    {
        var root = new SceneObject("Pieces");
        root.Add<PathController>().triggerOffset = 0.5f;
        _ = new SceneObject("Still", root);
        var piece = new SceneObject("Piece", root).Add<LocalPosAnimator>();
        // Z alone decides: 120 / 12 gives 10 s, and the offset makes it 10.5. The X of 3 must not
        // matter.
        piece.Transform.LocalPosition = new(3, 0, 120 * Slant);
        World.Add(root);
        Host.Step();
        Assert.Equal(10.5f, piece.TriggerTime, 3);
    }

    private static CustomPath MakePiece() =>
        new SceneObject("Piece").Add<CustomPath>(static path => path.tile = new SceneObject("Tile", path.SceneObject).Transform);

    private static void AssertNear(Vector3[] expected, List<Vector3> places)
    {
        // `Zip` stops at the shorter list, so a missing place would go unnoticed without this
        // check.
        Assert.Equal(expected.Length, places.Count);
        Assert.All(expected.Zip(places), static pair => Assert.True(Vector3.Distance(pair.First, pair.Second) < 1e-4f, pair.Second.ToString()));
    }
}
