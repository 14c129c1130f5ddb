/*
 * Triggers position, scale, rotation and colour tweens at second 10 of a song and compares their
 * values with the time that has passed. Add creates each animator, logs its events and binds it to
 * the level with Init. UpdateTime then hands it the song time: with false it plays right away,
 * with true it only notes that it was caught up and goes on once the level raises OnStart.
 * ResetAnimation puts the start values back, and Init has to follow before the next run.
 */
using static Segno.Game.AnimationEndValueType;

namespace Segno.Game.Tests;

/// <summary>Tests tweens that start at a time of the song, on time or late.</summary>
public class AnimatorTests : GameTest
{
    private readonly LevelBase level = new SceneObject("level").Add<LevelBase>();
    private readonly List<string> events = [];

    /// <summary>
    /// The tween covers 2 units in 2 seconds, so its place equals the seconds after the delay. With
    /// delay 1 and lateness 0.4 it still waits 0.6, which leaves 2.6 seconds. With delay 0.5 and
    /// lateness 1.5 it is at 1 with 1 second left.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false, 0, 2)]
    [InlineData(0, 0.4f, false, 0.4f, 1.6f)]
    [InlineData(1, 0.4f, false, 0, 2.6f)]
    [InlineData(0.5f, 1.5f, true, 1, 1)]
    [InlineData(0.5f, 3, true, 2, 0)]
    public void ALateOneGoesOnFromWhereItWouldBe(float delay, float late, bool isCaughtUp, float place, float remains)
    {
        var mover = Add<LocalPosAnimator>(made =>
        {
            made.duration = 2;
            made.delay = delay;
            made.End = new(2, 0, 0);
            made.ease = Ease.Linear;
        });
        mover.UpdateTime(10 + late, isCaughtUp);
        if (isCaughtUp)
        {
            // The tween waits until the run starts.
            Host.RunFor(1);
            Assert.Equal(["caught up"], events);
            level.OnStart.Raise();
        }

        Host.Step();
        Assert.Equal(place, mover.Transform.LocalPosition.X, 0.02f);
        var start = Clock.Time;
        Assert.True(Host.RunUntil(() => events.Contains("complete"), 5));
        Assert.Equal(remains, Clock.Time - start, 0.02);
        Assert.Equal(2, mover.Transform.LocalPosition.X);
        // A caught up tween logs "caught up" first, which moves "triggered" to the second place.
        Assert.Equal("triggered", events[isCaughtUp ? 1 : 0]);
    }

    [Fact]
    public void WhatIsLongOverIsCompleteAtOnce()
    {
        var mover = Add<LocalPosAnimator>(made =>
        {
            made.duration = 2;
            made.delay = 0.5f;
            made.End = new(2, 0, 0);
        });
        // The lateness of 3.5 is well beyond the delay of 0.5 plus the duration of 2. The end
        // value is set inside the Raise call without a host step, and "triggered" is not raised.
        mover.UpdateTime(13.5f, true);
        level.OnStart.Raise();
        Assert.Equal(2, mover.Transform.LocalPosition.X);
        Assert.Equal(["caught up", "complete"], events);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.01f)]
    public void AFinishedAnimationPlaysAgainHoweverLateItWas(float late)
    {
        var mover = Add<LocalPosAnimator>(made => (made.duration, made.End, made.ease) = (0.5f, new(2, 0, 0), Ease.Linear));
        mover.UpdateTime(10 + late, false);
        Host.RunFor(0.6f);
        Assert.Equal(2, mover.Transform.LocalPosition.X);
        mover.ForceTrigger();
        Host.RunFor(0.25f);
        // Half of the 0.5 seconds has passed, so x is near 1. This shows that the second play
        // starts again from 0 and not from the end value.
        Assert.InRange(mover.Transform.LocalPosition.X, 0.5f, 1.5f);
        Host.RunFor(0.4f);
        Assert.Equal(["triggered", "complete", "triggered", "complete"], events);
    }

    [Fact]
    public void EachRunBeginsWhereTheFirstDid()
    {
        var mover = Add<LocalPosAnimator>(made =>
        {
            made.duration = 0.5f;
            made.End = new(2, 0, 0);
            made.loops = 2;
            made.delayOnLoop = 0.5f;
            made.loopsType = LoopKind.Yoyo;
        });
        // The first pass ends at 0.5 and the pause lasts until 1.0, so at 0.8 the object rests at
        // 2. After the reset a further second must not move it, or the old tween would still be
        // running.
        for (var run = 0; run < 2; run++)
        {
            mover.UpdateTime(10, false);
            Host.RunFor(0.8f);
            Assert.Equal(2, mover.Transform.LocalPosition.X, 0.1f);
            mover.ResetAnimation();
            Host.RunFor(1);
            Assert.Equal(0, mover.Transform.LocalPosition.X);
            mover.Init(level);
        }

        mover.UpdateTime(10, false);
        // Two passes of 0.5 and the pause between them take 1.5 seconds, and the second pass leads
        // back to 0. Only this run gets far enough to log "complete".
        Host.RunFor(1.6f);
        Assert.Equal(["triggered", "triggered", "triggered", "complete"], events);
        Assert.Equal(0, mover.Transform.LocalPosition.X, 0.1f);
    }

    [Fact]
    public void EndsCountFromTheStartOrByThemselves()
    {
        var things = new AnimatorBase[]
        {
            Add<LocalScaleAnimator>(made => made.End = new(0.5f)),
            Add<LocalScaleAnimator>(made =>
            {
                made.End = new(3);
                made.EndValueType = NEW;
                made.ovverideStartValue = true;
                made.StartScale = new(2);
            }),
            Add<LocalRotAnimator>(made => (made.End, made.Local) = (new(0, 450, 0), true)),
            Add<LocalRotAnimator>(made =>
            {
                made.End = new(0, 30, 0);
                made.EndValueType = NEW;
                made.ovverideStartValue = true;
            }),
        };
        // An overridden start value is visible after Init, before the trigger time is reached.
        Assert.Equal(2, things[1].Transform.LocalScale.X);
        foreach (var thing in things) thing.UpdateTime(10, false);
        Host.RunFor(0.1f);
        // Without NEW the end is added to the start: 1 + 0.5 = 1.5 for the scale, and 450 degrees
        // read back as 90. With NEW the end is the value itself, 3 and 30.
        Assert.Equal([1.5f, 3f, 90f, 30f], [things[0].Transform.LocalScale.X, things[1].Transform.LocalScale.X,
            MathF.Round(things[2].Transform.EulerAngles.Y), MathF.Round(things[3].Transform.EulerAngles.Y)]);
    }

    [Fact]
    public void ColoursOnOneMaterialAddUp()
    {
        var material = new Material(Shaders.Diffuse);
        var start = new Color(0.2f, 0.2f, 0.2f);
        var things = new[] { new Color(0.6f, 0.2f, 0.2f), new Color(0.2f, 0.8f, 0.2f) }.Select(end => Add<MaterialAnimator>(made =>
        {
            made.material = material;
            made.StartColor = start;
            made.EndColor = end;
            made.duration = 1;
        })).ToArray();
        foreach (var thing in things) thing.UpdateTime(10, false);
        Host.RunFor(1.1f);
        // Each tween adds its own difference to the shared start of 0.2: 0.4 in red and 0.6 in
        // green. The sum is 0.6, 0.8, 0.2, which is 99, CC, 33 in hexadecimal.
        Assert.Equal("99CC33FF", material.Color.ToHex());
        foreach (var thing in things) thing.ResetAnimation();
        Assert.Equal(start, material.Color);
    }

    private T Add<T>(Action<T> fill) where T : AnimatorBase, new()
    {
        var thing = new SceneObject("thing");
        var animator = thing.Add<T>(made =>
        {
            // Set before fill runs, so a test can replace it. The times passed to UpdateTime in
            // these tests count from this 10.
            made.TriggerTime = 10;
            fill(made);
        });
        animator.OnInitTriggered += () => events.Add("caught up");
        animator.OnTriggered += () => events.Add("triggered");
        animator.OnComplete += () => events.Add("complete");
        World.Add(thing);
        World.RunPendingStarts();
        animator.Init(level);
        return animator;
    }
}
