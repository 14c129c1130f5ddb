/*
 * Checks when routines and delayed calls run, wait and end, depending on their owner, the clock
 * and each other. Each test starts them on the shared owner, steps the host and compares the order
 * of entries in "heard". The helper Steps supplies most of these entries: one before each wait and
 * one after the last.
 */
using System.Collections;

namespace Segno.Engine.Tests;

public class RoutineTests : EngineTest
{
    private readonly List<string> heard = [];
    private readonly Probe owner;

    public RoutineTests() => owner = World.Add(new SceneObject("owner")).Add<Probe>();

    [Fact]
    public void RoutinesRunAtOnceAndDelayedCallsNever()
    {
        owner.Run(Steps(null, 1));
        owner.After(0, () => heard.Add("call"));
        // Run executes the routine up to its first yield before it returns, while even a delay of
        // 0 waits for the next frame.
        Assert.Equal(["step 0"], heard);
        Host.Step();
        Assert.Equal(["step 0", "step 1", "call"], heard);
    }

    [Fact]
    public void SwitchingOffEndsRoutinesButNotDelayedCalls()
    {
        var routine = owner.Run(Steps(Wait.Seconds(0.1f), 1));
        owner.After(0.1f, () => heard.Add("call"));
        owner.SceneObject.IsActive = false;
        // On an inactive object, Run returns a routine that has already ended and has not taken
        // its first step, so "step 0" appears only once below.
        Assert.False(owner.Run(Steps(null, 1)).IsRunning);
        Host.RunFor(0.2);
        Assert.False(routine.IsRunning);
        Assert.Equal(["step 0", "call"], heard);
        owner.SceneObject.IsActive = true;
        Host.RunFor(0.2);
        // Switching the object on again does not revive the ended routine.
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void ADestroyedOwnerEndsBoth()
    {
        owner.Run(Steps(null, 5));
        owner.Every(0.05f, () => heard.Add("call"));
        owner.SceneObject.Destroy();
        Host.RunFor(0.5);
        Assert.Equal(["step 0"], heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatAStoppedRoutineHoldsIsLetGo(bool fromInside)
    {
        var routine = owner.Run(Locked());
        Assert.True(InterfaceInput.IsLocked);
        if (!fromInside) owner.SceneObject.Destroy();
        Host.Step(2);
        Assert.False(routine.IsRunning || InterfaceInput.IsLocked);

        IEnumerator Locked()
        {
            // The lock is released only when the iterator leaves this scope or is disposed, so
            // stopping a routine must dispose its iterator.
            using var held = InterfaceInput.Lock();
            yield return Wait.NextFrame;
            // The iterator is executing at this moment, so its code goes on to the next yield
            // before it can be disposed.
            if (fromInside) Routine.StopAll(owner);
            yield return Wait.Seconds(10);
        }
    }

    [Fact]
    public void ADisabledOwnerKeepsBothAndCallsEndOneByOneByMethodOrAllTogether()
    {
        var others = World.Add(new SceneObject("others")).Add<Probe>();
        // A disabled component still runs its routines and calls, unlike one whose object is
        // inactive.
        owner.IsEnabled = false;
        owner.Run(Steps(null, 1));
        owner.After(0.1f, First);
        owner.After(0.1f, First);
        owner.After(0.1f, Second);
        owner.After(0.1f, () => heard.Add("cancelled")).Cancel();
        others.After(0.1f, First);
        others.Every(0.1f, Second);
        // This ends both waiting calls of First for this owner, but leaves Second alone.
        DelayedCall.Cancel(owner, First);
        DelayedCall.CancelAll(others);
        Assert.False(DelayedCall.IsWaiting(owner, First));
        Assert.True(DelayedCall.IsWaiting(owner, Second));
        Host.RunFor(0.5);
        // A single "second" also shows that the repeating call of the other owner is gone.
        Assert.Equal(["step 0", "step 1", "second"], heard);

        void First() => heard.Add("first");
        void Second() => heard.Add("second");
    }

    [Fact]
    public void TheClockThatStandsStillHoldsScaledWaitsOnly()
    {
        Clock.TimeScale = 0;
        Host.Step();
        owner.Run(Steps(Wait.Seconds(0.1f), 1));
        owner.Run(Steps(Wait.Seconds(0), 1));
        owner.Run(Steps(Wait.RealSeconds(0.1f), 1));
        owner.After(0.1f, () => heard.Add("call"));
        owner.Every(0, () => heard.Add("call"));
        Host.RunFor(1);
        // All three routines take their first step at once. Only the waits of zero and of real
        // time end. The scaled wait and both calls stand still, even the one that repeats every 0
        // seconds.
        Assert.Equal(["step 0", "step 0", "step 0", "step 1", "step 1"], heard);
    }

    [Fact]
    public void OneRoutineWaitsForAnotherAndCanStopItselfInside()
    {
        Routine? inner = null;
        owner.Run(Outer());
        Host.Step(10);
        Assert.Equal(["step 0", "step 1", "outer"], heard);

        IEnumerator Outer()
        {
            yield return inner = owner.Run(Steps(null, 1));
            heard.Add("outer");
            // Stopping from inside lets the code run to the next yield, and what follows that
            // yield is not reached.
            Routine.StopAll(owner);
            yield return null;
            heard.Add("never");
        }
    }

    [Fact]
    public void StepsHandedOnEndWithTheirRoutine()
    {
        var outer = owner.Run(Outer());
        // "step 0" is heard within Run, and two frames add two more steps. The steps handed on
        // must end when the outer routine is stopped.
        Host.Step(2);
        outer.Stop();
        Host.Step(5);
        Assert.Equal(["step 0", "step 1", "step 2"], heard);

        IEnumerator Outer()
        {
            yield return Steps(null, 5);
        }
    }

    [Fact]
    public void AFailingConditionEndsItsRoutineOnly()
    {
        // The exception is intended, and without this the base class would fail the test on
        // disposal.
        ExpectsFaults = true;
        var broken = owner.Run(Steps(Wait.Until(() => throw new InvalidOperationException("broken")), 1));
        owner.Run(Steps(null, 1));
        Host.Step(3);
        Assert.Equal(["step 0", "step 0", "step 1"], heard);
        Assert.False(broken.IsRunning);
        Assert.Contains("broken", Assert.Single(Host.Faults));
    }

    [Fact]
    public void TwoEndsOfFrameAreTwoFrames()
    {
        long first = 0, second = 0;
        owner.Run(Ends());
        Host.Step(3);
        // A wait that begins at the end of a frame must last until the end of the next one, or
        // both numbers would be equal.
        Assert.Equal(first + 1, second);

        IEnumerator Ends()
        {
            yield return Wait.EndOfFrame;
            first = Clock.FrameCount;
            yield return Wait.EndOfFrame;
            second = Clock.FrameCount;
        }
    }

    /// <summary>
    /// Adds count + 1 entries: with a count of 1 these are "step 0", the wait, then "step 1".
    /// </summary>
    private IEnumerator Steps(object? wait, int count)
    {
        for (var i = 0; i < count; i++)
        {
            heard.Add($"step {i}");
            yield return wait;
        }

        heard.Add($"step {count}");
    }
}
