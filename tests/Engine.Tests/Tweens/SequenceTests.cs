/*
 * Checks how a sequence places its pieces in time and what values they start from when it plays,
 * jumps, loops, completes or is killed. The tests build sequences from the helpers at the end,
 * advance the host frame by frame at 60 frames a second, and then compare the shared value and the
 * list of heard events. The first frame runs at time 0, so a test steps one frame more than the
 * seconds it wants to pass.
 */
namespace Segno.Engine.Tests;

public class SequenceTests : EngineTest
{
    private readonly List<string> heard = [];
    private readonly Probe owner;
    private float value;

    public SequenceTests() => owner = World.Add(new SceneObject("owner")).Add<Probe>();

    [Fact]
    public void PiecesRunAtTheirTimesWithTheirDelays()
    {
        var inner = Tween.Sequence(owner).Append(Piece("d", 0.5f)).AppendPause(0.25f).Append(() => Note("call"));
        // Before the pause is prepended, a and b run from 0.25, c from 0.5 and inner from 1.25 to
        // 2. Join therefore lines b up with the end of a's delay. The prepended pause makes the
        // duration 2.25.
        var all = Tween.Sequence(owner)
            .Append(Piece("a", 0.5f).SetDelay(0.25f))
            .Join(Piece("b", 1))
            .Append(inner)
            .Insert(0.5f, Piece("c", 0.25f))
            .PrependPause(0.25f);
        // The sequence's own delay moves the events by another 0.25 but is not part of Duration.
        all.SetDelay(0.25f).OnComplete(() => Note("end"));
        Assert.Equal(2.25f, all.Duration);
        Host.Step(1 + 160);
        // Events of the same frame may come in either order, so the list is sorted. The fixed
        // width of the times keeps text order equal to time order.
        Assert.Equal(
            ["0.75 a on", "0.75 b on", "1.00 c on", "1.25 a off", "1.25 c off", "1.75 b off", "1.75 d on", "2.25 d off", "2.50 call", "2.50 end"],
            heard.Order());
    }

    [Fact]
    public void EachPieceStartsFromWhatTheOneBeforeLeft()
    {
        // The piece without length sets the value to 0, so the last piece runs from 0 to 6 and has
        // 3 at its middle. Starting from 10 it would have 8.
        var sequence = Tween.Sequence(owner).Append(To(10, 1)).Append(To(0, 0)).Append(To(6, 1));
        sequence.GoTo(1.5f);
        Assert.Equal(3, value);
        sequence.GoTo(0.5f);
        Assert.Equal(5, value);
        sequence.Rewind();
        Assert.Equal(0, value);
        Assert.False(sequence.IsPlaying);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 2)]
    [InlineData(LoopKind.Yoyo, 6)]
    public void LoopsBeginAgainWithTheFirstStartValues(LoopKind kind, float inTheSecond)
    {
        value = 0;
        var sequence = Tween.Sequence(owner).Append(To(4, 0.5f)).Append(() => Note("call")).Append(To(8, 0.5f));
        sequence.SetLoops(-1, kind);
        // After 1.25 seconds the second loop is at its first quarter. Restart is halfway from 0 to
        // 4, while Yoyo is on its way back, halfway from 8 to 4.
        Host.Step(1 + 75);
        Assert.Equal(inTheSecond, value, 0.05);
        Host.Step(30);
        Assert.Equal(2, heard.Count);
        // Going back passes the callback of both loops again, so the count rises from 2 to 4, and
        // even an endless sequence stops at its start.
        sequence.PlayBackwards();
        Host.Step(200);
        Assert.Equal((0f, false, 4), (value, sequence.IsPlaying, heard.Count));
    }

    [Fact]
    public void AnEmptyOneWaitsForItsPieces()
    {
        var sequence = Tween.Sequence(owner);
        sequence.OnComplete(() => heard.Add("end"));
        Host.Step(10);
        Assert.True(sequence.IsPlaying);
        sequence.Append(To(5, 0.1f));
        Host.Step(10);
        Assert.Equal((5f, "end"), (value, Assert.Single(heard)));
        value = 9;
        sequence.Restart();
        // Restart uses the start value 0 from the first run and does not read the 9 again.
        Assert.Equal(0, value);
        Host.Step(10);
        Assert.Equal((5f, 2), (value, heard.Count));
    }

    [Fact]
    public void CompletingAndKillingReachEveryPiece()
    {
        Tween.Sequence(owner).Append(To(5, 1).OnStart(() => heard.Add("start")).OnComplete(() => heard.Add("done"))).Append(() => heard.Add("call")).Complete();
        Assert.Equal((5f, "start done call"), (value, string.Join(' ', heard)));

        heard.Clear();
        var piece = To(9, 1).OnKill(() => heard.Add("piece"));
        var sequence = Tween.Sequence(owner).Append(piece);
        // A piece inside a sequence cannot be completed on its own, so the value stays at 5.
        piece.Kill(complete: true);
        Assert.Equal(5, value);
        sequence.OnKill(() => heard.Add("all")).Kill();
        Host.Step(10);
        Assert.Equal((5f, "piece all"), (value, string.Join(' ', heard)));
    }

    /// <summary>
    /// Linear, so that the values expected in the middle of a piece can be worked out by hand.
    /// </summary>
    private Tween To(float end, float seconds) => Tween.Value(owner, () => value, v => value = v, end, seconds).SetEase(Ease.Linear);

    private Tween Piece(string name, float seconds) =>
        Tween.Value(null, () => 0f, _ => { }, 1, seconds).OnStart(() => Note(name + " on")).OnComplete(() => Note(name + " off"));

    // Records an event with its time. The first frame is at time 0.
    private void Note(string what) => heard.Add(FormattableString.Invariant($"{(Clock.FrameCount - 1) / 60.0:0.00} {what}"));
}
