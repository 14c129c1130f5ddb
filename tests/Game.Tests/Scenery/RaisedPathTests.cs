/*
 * Runs the line over a bridge and over a jump with a rise, and compares its height with the
 * expected one at chosen points of the course. `ShowBridge` builds the bridge for two of the
 * tests, and progress is measured as Z in multiples of `TestCourse.Depth`, which is one second of
 * the song.
 */
namespace Segno.Game.Tests;

/// <summary>Tests paths in the air, and jumps onto higher ground.</summary>
public class RaisedPathTests : RunTest
{
    private const float Begin = 1.2f, End = 3.4f, Top = 3;

    private static readonly float[] taps = [1, 2, 2.6f, 4, 5.5f, 7];

    [Fact]
    public void TheLineFollowsTheHeightAndTurns()
    {
        ShowBridge();
        // The second run shows that stopping and showing the level again leaves nothing of the
        // first flight behind.
        for (var run = 0; run < 2; run++)
        {
            Play();
            Assert.True(Host.RunUntil(() => Line.GetPosition.Z > 2.4f * TestCourse.Depth, 10));
            Assert.Equal(Top + 0.5f, Line.GetPosition.Y, 0.05f);
            Assert.True(Line.IsFloating);
            Assert.All(Line.LiveLines.Children.Select(static piece => piece.Get<LineContainer>()!).Where(static piece => piece.Length > 1),
                static piece => Assert.True(piece.Box.IsActive));
            Assert.True(Host.RunUntil(() => Line.GetPosition.Z > 3.8f * TestCourse.Depth, 10));
            Assert.Equal(0.5f, Line.GetPosition.Y, 0.05f);
            Assert.False(Line.IsFloating);
            Assert.True(Host.RunUntil(() => Level.IsRunCompleted, 10));
            Level.StopLevel();
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
        }
    }

    [Fact]
    public void ALineThatMissesATurnFalls()
    {
        ShowBridge();
        Play();
        // At 1.9 s the line is on the bridge, just before the turn at 2 s. Without the player it
        // runs straight on over the edge.
        Assert.True(Host.RunUntil(() => Line.GetPosition.Z > 1.9f * TestCourse.Depth, 10));
        Player.IsEnabled = false;
        Assert.True(Host.RunUntil(() => !Line.IsFloating, 1));
        Assert.True(Host.RunUntil(() => !Level.IsPlaying, 5));
    }

    [Fact]
    public void AJumpEndsHigher()
    {
        const float rise = 2;
        Show(new TestCourse(8, 1, 2, 4, 5.5f, 7).Add(2.3f, static thing =>
        {
            thing.Add<JumpRise>(static jump => jump.height = rise);
            thing.Add<PlayerJumpAnimator>(static jump =>
            {
                jump.Direction = GameCharacter.DIRECTION.RIGHT;
                // Length 12 and steepness 0.1 give 0.1 * 12 * 12 / 4 = 3.6 at the middle of the
                // jump, which starts at 2.3 s and is checked at 2.8 s.
                jump.jumpLenght = 12;
                jump.jumpHeight = 0.1f;
            });
        }));
        Play();
        Assert.True(Host.RunUntil(() => Line.GetPosition.Z > 2.8f * TestCourse.Depth, 10));
        // Halfway, the line is a quarter of the square of the length times the steepness above the middle of the rise.
        Assert.Equal(0.5f + 3.6f + rise / 2, Line.GetPosition.Y, 0.15f);
    }

    private void ShowBridge()
    {
        var course = new TestCourse(8, taps);
        course.Add(0, thing => thing.Add<RaisedPath>(path =>
        {
            // The times become 1.2, 1.8, 2, 2.6, 2.9 and 3.4. The path climbs until 1.8, stays at
            // `Top` through both turns and is down again at 3.4. It needs a point at each turn, or
            // it would cut the corner.
            path.points = [.. taps.Where(static tap => tap is > Begin and < End).Append(Begin).Append(End).Append(1.8f).Append(2.9f).Order()
                .Select(time => course.PlaceAt(time) with { Y = time is Begin or End ? 0 : Top })];
            path.width = 3;
        }));
        Show(course);
    }
}
