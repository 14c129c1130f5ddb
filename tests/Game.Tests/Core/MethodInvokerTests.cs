/*
 * Queues calls in the one shared MethodInvoker and moves the frames on with Host.Step. The queued
 * methods write to a list, which shows what ran and in which order.
 */
namespace Segno.Game.Tests;

/// <summary>Tests calls that are delayed by a number of frames.</summary>
public class MethodInvokerTests : GameTest
{
    private readonly List<string> calls = [];

    [Fact]
    public void CallsWaitTheirFramesAndTheNewestGoesFirst()
    {
        // A delay of 0 means the next frame, not at once, and a delay of 1 the frame after that.
        Invoker.CallAfterFrames(Note, 0, "first");
        Invoker.CallAfterFrames(Note, 0, "second");
        Invoker.CallAfterFrames(Note, 1, "late");
        Assert.Empty(calls);
        Host.Step();
        Assert.Equal(["second", "first"], calls);
        Host.Step();
        Assert.Equal("late", calls[^1]);
    }

    [Fact]
    public void OneCancelTakesTheNewestOfEqualCalls()
    {
        Invoker.CallAfterFrames(Note, 0, "kept");
        Invoker.CallAfterFrames(Note, 0, "cancelled");
        // Names only the method, without arguments, so both queued calls match and just the newer
        // one goes.
        Invoker.RemoveInvokedMethod(Note);
        Host.Step();
        Assert.Equal(["kept"], calls);
    }

    [Fact]
    public void CallsMayChangeTheQueueThatRunsThem()
    {
        Invoker.CallAfterFrames(Note, 1, "untouched");
        Invoker.CallAfterFrames(Other, 0);
        // Queued last, this call runs first and can remove Other before its turn. What it queues
        // with a delay of 0 waits for the next frame, where it runs before the older "untouched".
        Invoker.CallAfterFrames(_ =>
        {
            Invoker.RemoveInvokedMethod(Other);
            Invoker.CallAfterFrames(Note, 0, "queued inside");
        }, 0);
        Host.Step();
        Assert.Empty(calls);
        Host.Step();
        Assert.Equal(["queued inside", "untouched"], calls);
    }

    private static MethodInvoker Invoker => MethodInvoker.Instance;

    private void Note(object[] args) => calls.Add((string)args[0]);

    private void Other(object[] args) => calls.Add("other");
}
