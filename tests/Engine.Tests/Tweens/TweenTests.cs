/*
 * Checks the life of single tweens: when they read their start value, write, call back, loop,
 * pause, jump and end, and how special kinds such as rotations, shakes and typed text behave. Most
 * tests animate the field value or the owner's transform, step the host at 60 frames a second and
 * compare the result with the recorded callbacks. A new tween spends its first frame at elapsed
 * time 0, which is why step counts often read as 1 plus the frames of the duration.
 */
namespace Segno.Engine.Tests;

public class TweenTests : EngineTest
{
    private readonly List<string> heard = [];
    private readonly Probe owner;
    private float value;

    public TweenTests() => owner = World.Add(new SceneObject("owner")).Add<Probe>();

    private Transform Place => owner.Transform;

    [Fact]
    public void TheStartValueIsReadAfterTheDelay()
    {
        To(10, 0.5f).SetEase(Ease.Linear);
        // Reading the start value at creation would give 0 and no movement. In the frame at 0.5
        // seconds the first tween writes its 10 before this one reads, so a quarter of a second
        // later the value is 5.
        To(0, 0.5f).SetEase(Ease.Linear).SetDelay(0.5f).OnStart(() => heard.Add($"starts at {value:0}"));
        Host.Step(1 + 30 + 15);
        Assert.Equal(5, value, 0.01);
        Assert.Equal(["starts at 10"], heard);
    }

    [Fact]
    public void ItBeginsAtZeroInTheNextPassAndEndsOnItsTarget()
    {
        var tween = Tell("a", To(10, 0.5f)).SetFrom(4);
        // Creating a tween calls nothing back. Its start and play callbacks wait for the next
        // frame.
        Assert.Empty(heard);
        Host.Step();
        Assert.Equal(4, value);
        Assert.Equal(["a start", "a play"], heard);
        // The elapsed time is now 29/60 of a second, one frame short of the end.
        Host.Step(29);
        Assert.True(tween.IsPlaying);
        Host.Step();
        Assert.Equal(10, value);
        Assert.Equal(["a start", "a play", "a step", "a complete"], heard);
        Assert.True(tween is { IsComplete: true, IsPlaying: false, LoopsDone: 1, Elapsed: 0.5f });
    }

    [Fact]
    public void OneThatItsNeighboursCompletionKillsHasReachedItsEnd()
    {
        // The callback reads this variable when it runs, so it has to exist before the tweens are
        // created and sees the filled array later.
        Tween[] all = [];
        all =
        [
            To(1, 0.25f).OnComplete(() =>
            {
                foreach (var tween in all) tween.Kill();
                heard.Add("all killed");
            }),
            Tell("scale", Tween.Scale(owner, Place, 3, 0.25f)),
            Tell("move", Tween.Position(owner, Place, new(0, 7, 0), 0.25f)),
        ];
        Host.Step(40);
        // All three end in the same frame. The first completion kills the others before their step
        // and complete callbacks, yet both have their end values, so values are written before
        // completions are reported.
        Assert.Equal((3f, 7f), (Place.LocalScale.X, Place.Position.Y));
        Assert.Equal(["scale start", "scale play", "move start", "move play", "scale kill", "move kill", "all killed"], heard);
    }

    [Fact]
    public void ItCanBeReplayedFromInsideItsCompletion()
    {
        var tween = To(10, 0.1f).SetEase(Ease.Linear).OnRewind(() => heard.Add($"back at {value}"));
        // Each completion sets the callback for the next one, which replaces the one that is
        // running: first Rewind and Play, then Restart, then PlayBackwards. Each pass takes 6
        // frames.
        tween.OnComplete(() =>
        {
            Assert.True(tween.IsComplete && !tween.IsPlaying);
            tween.OnComplete(() =>
            {
                tween.OnComplete(() => tween.PlayBackwards());
                tween.Restart();
                Assert.Equal(0, value);
            });
            tween.Rewind();
            tween.Play();
        });
        Host.Step(1 + 6 + 6 + 6);
        Assert.Equal(10, value);
        Assert.True(tween is { IsPlaying: true, IsBackwards: true });
        Host.Step(3);
        Assert.Equal(5, value, 0.01);
        Host.Step(10);
        // The tween returns to its start three times, by Rewind, by Restart and by playing
        // backwards, but the rewind callback is heard twice.
        Assert.Equal(["back at 0", "back at 0"], heard);
        Assert.False(tween.IsPlaying);
    }

    [Fact]
    public void NothingIsWrittenWhileTimeStandsStill()
    {
        To(10, 1);
        var real = 0f;
        Tween.Value(owner, () => real, v => real = v, 10, 0.5f).SetRealTime();
        Host.Step(10);
        Clock.TimeScale = 0;
        // A value that no tween would produce shows up any write. Even the tween of length 0 has
        // to wait until time moves again, while the one in real time reaches its 10.
        value = -1;
        To(20, 0);
        Host.Step(60);
        Assert.Equal((-1f, 10f), (value, real));
    }

    [Fact]
    public void GoToWritesAtOnceAlsoBeforeTheFirstRun()
    {
        value = 2;
        var tween = Tell("a", To(10, 2)).SetEase(Ease.Linear).SetDelay(5);
        // A quarter of the way from 2 to 10 is 4. Elapsed leaves out the delay of 5 seconds, and
        // the jump itself makes no callback.
        tween.GoTo(0.5f);
        Assert.Equal((4f, 0.5f), (value, tween.Elapsed));
        Host.Step(10);
        Assert.Equal(4, value);
        Assert.Empty(heard);
        // Playing on from 1 skips the delay. The tween has already begun, so exactly 60 frames
        // cover the remaining second.
        tween.GoTo(1, play: true);
        Host.Step(60);
        Assert.Equal((10f, "a complete"), (value, heard[^1]));

        To(7, 0).GoTo(0, play: true);
        Assert.Equal(7, value);
    }

    [Fact]
    public void CompleteJumpsToTheEndAlsoDuringTheDelayButLeavesAnEndlessOne()
    {
        // Even an early completion reports all its stages in order, as if the tween had run.
        Tell("a", To(10, 1)).SetDelay(1).Complete();
        Assert.Equal(10, value);
        Assert.Equal(["a start", "a play", "a step", "a complete"], heard);
        var endless = Tell("b", To(20, 1)).SetLoops(-1);
        // Without a last loop there is no end value to jump to. Complete changes nothing, and Kill
        // ends the tween without writing.
        endless.Complete();
        endless.Kill(complete: true);
        Assert.Equal((10f, "b kill", false), (value, heard[^1], endless.IsAlive));
    }

    [Theory]
    [InlineData(LoopKind.Restart, 3, 10, 5)]
    [InlineData(LoopKind.Yoyo, 3, 10, 5)]
    [InlineData(LoopKind.Yoyo, 2, 0, 5)]
    [InlineData(LoopKind.Incremental, 3, 30, 15)]
    [InlineData(LoopKind.Restart, 0, 10, 10)]
    public void LoopsEndWhereTheyShould(LoopKind kind, int loops, float end, float inTheSecond)
    {
        var steps = 0;
        var tween = To(10, 0.5f).SetEase(Ease.Linear).SetLoops(loops, kind).OnStep(() => steps++);
        // This is the middle of the second loop: Yoyo passes 5 on its way down, and Incremental
        // adds 5 to the 10 of the first loop. With 0 loops the tween counts as a single loop and
        // has already ended.
        Host.Step(1 + 45);
        Assert.Equal(inTheSecond, value, 0.01);
        Host.Step(60);
        Assert.Equal((end, Math.Max(loops, 1), true), (value, steps, tween.IsComplete));
    }

    [Fact]
    public void PausingAfterEachLoopStillCompletesAfterTheLast()
    {
        Tween tween = null!;
        // This step callback replaces the one from Tell, so no "a step" is heard. After the last
        // loop the pause does not hold back the completion, and the later Play of the completed
        // tween is not reported.
        tween = Tell("a", To(10, 0.1f)).SetLoops(2).OnStep(() =>
        {
            tween.Pause();
            owner.After(0.5f, tween.Play);
        });
        Host.Step(30);
        Assert.Equal(["a start", "a play"], heard);
        Host.Step(60);
        Assert.Equal(["a start", "a play", "a play", "a complete"], heard);
    }

    [Fact]
    public void WholeNumbersEndExactly()
    {
        var coins = 0;
        // A float cannot hold this number. Near two billion its values are 128 apart, and the
        // nearest is 2,000,000,000, so the end has to be written as a whole number.
        Tween.Value(owner, () => coins, v => coins = v, 2_000_000_011, 0.5f);
        Host.Step(31);
        Assert.Equal(2_000_000_011, coins);
    }

    [Fact]
    public void AllTweensOfATargetCanBeKilled()
    {
        Tween.Position(owner, Place, Vector3.One, 1);
        var paused = Tween.Scale(owner, Place, 4, 1);
        paused.Pause();
        // The rotation belongs to Place although it sits inside a sequence, and KillAll reaches it
        // there. The second piece has another target and still runs to 3.
        Tween.Sequence(owner).Append(Tween.LocalRotation(owner, Place, new Vector3(0, 90, 0), 1)).Append(To(3, 0.1f));
        Host.Step(10);
        Assert.True(Tween.IsAnyOn(Place));
        Tween.KillAll(Place);
        var (position, turn) = (Place.Position, Place.EulerAngles);
        Assert.False(Tween.IsAnyOn(Place));
        // Play cannot revive a killed tween, so the scale stays at one.
        paused.Play();
        Host.Step(60);
        Assert.Equal((position, turn, Vector3.One), (Place.Position, Place.EulerAngles, Place.LocalScale));
        Host.Step(10);
        Assert.Equal(3, value);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ItEndsSilentlyWithItsOwnerOrItsTarget(bool owned)
    {
        var other = World.Add(new SceneObject("other"));
        // The object that is destroyed is the owner in one case and the target in the other.
        var tween = Tell("a", owned ? Tween.Position(other.Add<Probe>(), Place, Vector3.One, 1) : Tween.Position(owner, other.Transform, Vector3.One, 1));
        Host.Step();
        heard.Clear();
        other.Destroy();
        Assert.False(tween.IsAlive);
        // The tween is already dead, so this neither writes the end value nor calls the kill
        // callback.
        tween.Kill(complete: true);
        Host.Step(90);
        Assert.Empty(heard);
    }

    [Fact]
    public void AFailingCallbackStopsNothingElse()
    {
        ExpectsFaults = true;
        To(10, 0.1f).OnUpdate(() => throw new InvalidOperationException("update")).OnComplete(() => heard.Add("complete"));
        Tween.Value(owner, () => 0f, _ => throw new InvalidOperationException("write"), 1, 0.1f);
        Host.Step(10);
        Assert.Equal((10f, "complete"), (value, Assert.Single(heard)));
        // The write fails in the first frame and is reported once, although the tween would last
        // several frames.
        Assert.Single(Host.Faults, fault => fault.Contains("write"));
    }

    [Theory]
    [InlineData(RotateMode.Fast, 350, 10, 0)]
    [InlineData(RotateMode.FastBeyond360, 0, 720, 0)]
    [InlineData(RotateMode.LocalAxisAdd, 20, 100, 70)]
    [InlineData(RotateMode.WorldAxisAdd, 20, 100, 70)]
    public void RotationsGoTheirWay(RotateMode mode, float from, float to, float half)
    {
        Place.EulerAngles = new(0, from, 0);
        Tween.Rotation(owner, Place, new Vector3(0, to, 0), 1, mode).SetEase(Ease.Linear);
        // At half time, Fast has taken the short way from 350 through 0, and FastBeyond360 has
        // made one full turn of its two. The two adding modes are at 20 plus half of 100.
        Host.Step(31);
        // The difference of angles is compared because 0 and 360 are the same direction.
        Assert.Equal(0, Maths.DeltaAngle(half, Place.EulerAngles.Y), 0.01);
    }

    [Fact]
    public void AShakeComesToRestWhereItBegan()
    {
        Place.LocalPosition = new(1, 2, 3);
        Tween.ShakePosition(owner, Place, 1, new(2, 2, 0));
        var farthest = 0f;
        for (var i = 0; i < 60; i++)
        {
            Host.Step();
            farthest = Math.Max(farthest, Vector3.Distance(Place.LocalPosition, new(1, 2, 3)));
        }

        Host.Step();
        // With a strength of 2 on two axes, the farthest corner is about 2.83 away. The lower
        // limit proves that the object moved at all.
        Assert.InRange(farthest, 0.5f, 3);
        Assert.Equal(new(1, 2, 3), Place.LocalPosition);
    }

    [Fact]
    public void TypedTextNeverShowsHalfAMark()
    {
        var text = World.Add(SceneObject.Rect("text")).Add<Text>();
        // Only the three letters count towards the length, so one appears each second. A tag comes
        // whole together with a letter.
        var tween = Tween.Typed(owner, text, "a<b>bc</b>", 3).SetEase(Ease.Linear);
        List<string> seen = [];
        foreach (var time in new[] { 0, 1, 2, 3 })
        {
            tween.GoTo(time);
            seen.Add(text.Content);
        }

        Assert.Equal(["", "a", "a<b>b", "a<b>bc</b>"], seen);
    }

    [Fact]
    public void RunningTweensAllocateNothing()
    {
        // The probe's own updates are disabled, because recording them allocates memory.
        owner.IsEnabled = false;
        // The long durations and endless loops keep every tween running, so that no ending falls
        // into the measured frames.
        for (var i = 0; i < 100; i++)
        {
            Tween.Position(owner, Place, Vector3.One, 100);
            Tween.Sequence(owner).Append(Tween.Scale(owner, Place, 2, 100)).SetLoops(-1, LoopKind.Yoyo);
            Tween.LocalRotation(owner, Place, new Vector3(0, 90, 0), 100).OnUpdate(() => value++);
        }

        // The first frames start the tweens and may allocate, so they run before the measurement.
        Host.Step(5);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.Step(50);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// Uses the default ease. Tests that check a value on the way set a linear one.
    /// </summary>
    private Tween To(float end, float seconds) => Tween.Value(owner, () => value, v => value = v, end, seconds);

    /// <summary>
    /// Records the callbacks under a name, so that a test can compare their order. Setting one of
    /// them again afterwards replaces the recording.
    /// </summary>
    private Tween Tell(string name, Tween tween) => tween
        .OnStart(() => heard.Add(name + " start"))
        .OnPlay(() => heard.Add(name + " play"))
        .OnStep(() => heard.Add(name + " step"))
        .OnComplete(() => heard.Add(name + " complete"))
        .OnRewind(() => heard.Add(name + " rewind"))
        .OnKill(() => heard.Add(name + " kill"));
}
