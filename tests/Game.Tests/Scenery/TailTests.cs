/*
 * Lets the tail blink out in the middle of a run, twice in a row, and checks the same pieces at
 * each stage. The pieces are picked while they are hidden, and the list is kept beyond the end of
 * the run. This shows that the next run gets those very pieces back, without extra ones.
 */
namespace Segno.Game.Tests;

/// <summary>Tests a tail that disappears and returns.</summary>
public class TailTests : RunTest
{
    [Fact]
    public void ATailBlinksOutAndIsWholeInTheNextRun()
    {
        Show(new TestCourse(9, 1, 1.5f, 2, 2.5f)
            .Add(2.2f, static thing => thing.Add<DisappearingAnim>(static tail => (tail.TriggerTime, tail.OffOnBlinkDurations) = (2.2f, [new(0.2f, 0.2f)]))));
        var pieces = Pieces();
        for (var run = 0; run < 2; run++)
        {
            Play();
            // The tail goes at 2.2 and the blink is 0.2 off and 0.2 on. Time 2.25 is therefore in
            // the first dark phase, the next check near 2.5 is in the bright phase, and the last
            // one near 2.8 is after the blink, when the tail stays hidden.
            Assert.True(Host.RunUntil(() => Level.CurrentTime > 2.25f, 5));
            var gone = World.Find<DisappearingAnim>()!.SceneObject.FindAll<LineContainer>().ConvertAll(static piece => piece.Box.Get<MeshRenderer>()!);
            Assert.InRange(gone.Count, 3, 5);
            Assert.All(gone, static piece => Assert.False(piece.IsEnabled));
            // Only the piece that is being drawn remains.
            Assert.Single(Line.LiveLines.Children);
            Host.RunFor(0.25);
            Assert.All(gone, static piece => Assert.True(piece.IsEnabled));
            Host.RunFor(0.3);
            Assert.All(gone, static piece => Assert.False(piece.IsEnabled));

            Level.ExitLevel();
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Host.Step(2);
            Assert.All(gone, static piece => Assert.True(piece.IsEnabled));
            // Inactive pieces count as well, so a run that left spare pieces behind would show
            // here.
            Assert.Equal(pieces, Pieces());
        }

        int Pieces() => Line.SceneObject.FindAll<LineContainer>(includeInactive: true).Count;
    }
}
