/*
 * Checks the ways to set scenery going: a tap passed on by the level, a moment that is told on
 * which side of it a run continues, and a direct call for the flash. The tap tests build animators
 * and a LevelPlayActionByInput, which reacts to taps only between Activate and the next reset.
 * They raise the level's events by hand, so no line has to run, and often check at once, without a
 * frame in between.
 */
namespace Segno.Game.Tests;

/// <summary>Tests how scenery is started: by taps, by moments of the song, and by the position where a run continues.</summary>
public class StarterTests : RunTest
{
    /// <summary>
    /// Each block in the expected text is one tap and lists the groups it started. PlayInOrder has
    /// nothing left for the fourth tap, which leaves the text ending in a space, while PlayCycle
    /// begins again at 0.
    /// </summary>
    [Theory]
    [InlineData(isPayingOne.PlayTheSame, "012 012 012 012")]
    [InlineData(isPayingOne.PlayInOrder, "0 1 2 ")]
    [InlineData(isPayingOne.PlayCycle, "0 1 2 0")]
    public void TapsPlayTheirGroupsWhileTheyMay(isPayingOne order, string expected)
    {
        Show(new TestCourse(9, 2));
        var animators = Enumerable.Range(0, 3).Select(_ => World.Add(new SceneObject("Lever")).Add<Animator>()).ToArray();
        foreach (var animator in animators) animator.States = new() { Default = "Rest", States = { new("Rest", new()), new("Beat", new() { Length = 1 }) } };
        var player = World.Add(new SceneObject("Player")).Add<LevelPlayActionByInput>();
        player.playOrder = order;
        // The second, empty entry has no animator and must be passed over without an error.
        player.animationGroup = [.. animators.Select(static animator =>
            new PlayAnimationGroup { animation = [new() { animator = animator, needPlayName = "Beat" }, new()] })];
        Host.Step();
        player.OnNewLevelInit();

        Assert.Equal("", Tap());
        player.Activate();
        Assert.Equal(expected, string.Join(" ", Enumerable.Range(0, 4).Select(_ => Tap())));
        Level.OnReseted.Raise();
        // A reset takes the permission away again, so taps do nothing until the next Activate.
        Assert.Equal("", Tap());

        string Tap()
        {
            // Everything is switched off first, so an animator that is enabled afterwards was
            // started by this very tap.
            foreach (var animator in animators) animator.IsEnabled = false;
            Level.OnInputRecived.Raise(1);
            return string.Concat(animators.Index().Where(static entry => entry.Item.IsEnabled).Select(static entry => entry.Index));
        }
    }

    [Fact]
    public void SceneryRestsInItsFirstPoseUntilATapAndAgainAfterAReset()
    {
        Show(new TestCourse(9, 2));
        var lever = World.Add(new SceneObject("Lever")).Add<Animator>();
        var clip = new AnimationClip { Length = 1, Tracks = { new("", "LocalPosition.X", new(new(0, 3), new(1, 5))) } };
        lever.States = new() { States = { new("Beat", clip) } };
        var player = World.Add(new SceneObject("Player"))
            .Add<LevelPlayActionByInput>(made => made.animationGroup = [new() { animation = [new() { animator = lever, needPlayName = "Beat" }] }]);
        Host.Step();
        // No tap has come yet, but the lever already stands at the clip's first key and not at its
        // own position of 0.
        Assert.Equal(3, lever.Transform.LocalPosition.X);
        player.Activate();
        Level.OnInputRecived.Raise(1);
        Host.RunFor(1.1);
        Assert.Equal(5, lever.Transform.LocalPosition.X);
        Level.OnReseted.Raise();
        Assert.Equal(3, lever.Transform.LocalPosition.X);
    }

    [Fact]
    public void ATapBeginsAtTheFirstFrameAndTheLastGroupIsTheOneThatRests()
    {
        Show(new TestCourse(9, 2));
        var lever = World.Add(new SceneObject("Lever")).Add<Animator>();
        lever.States = new() { States = { Swing("Up", 3, 5), Swing("Down", 8, 10) } };
        var player = World.Add(new SceneObject("Player")).Add<LevelPlayActionByInput>(made => (made.playOrder, made.animationGroup) = (isPayingOne.PlayCycle,
            [.. new[] { "Up", "Down" }.Select(state => new PlayAnimationGroup { animation = [new() { animator = lever, needPlayName = state }] })]));
        Host.Step();
        // Both groups move the same lever. Each puts it in its first pose, 3 and then 8, and the
        // last one stays.
        Assert.Equal(8, lever.Transform.LocalPosition.X);
        player.Activate();
        foreach (var first in new[] { 3, 8 })
        {
            Level.OnInputRecived.Raise(1);
            Assert.Equal(first, lever.Transform.LocalPosition.X);
            // Half of the clip's length, so the next tap comes in the middle of a swing and must
            // still begin at its first frame.
            Host.RunFor(0.5);
        }

        static AnimatorStates.State Swing(string name, float from, float to) =>
            new(name, new() { Length = 1, Tracks = { new("", "LocalPosition.X", new(new(0, from), new(1, to))) } });
    }

    [Fact]
    public void AMomentKnowsWhetherTheRunGoesOnBehindIt()
    {
        Show(new TestCourse(9, 2, 4).AddCrown(3));
        var seen = new List<string>();
        foreach (var time in new[] { 1, 6 })
        {
            var moment = World.Add(new SceneObject("Moment")).Add<PlayActionTimeAnimatior>(made => made.TriggerTime = time);
            moment.OnResetedByTimeInit.Add(() => seen.Add($"{time} to come"));
            moment.OnResetedByTimeContinue.Add(() => seen.Add($"{time} gone"));
            // The moment is hooked to the level's reset here by the test itself.
            Level.OnReseted += moment.ResetAnimation;
        }

        Play();
        Assert.True(Host.RunUntil(() => Level.SavePoints!.rescuePoint != null, 9));
        Level.SavePoints!.StartFromLastCheckpoint(0.1f);
        Host.RunFor(0.5);
        // The run continues from the crown, after 1 and before 6, so the first moment is behind it
        // and the second still ahead. Distinct allows for more than one reset.
        Assert.Equal(["1 gone", "6 to come"], seen.Distinct());
    }

    [Fact]
    public void AFlashLeavesTheMainLightAsItWas()
    {
        var sun = World.Add(new SceneObject("Sun") { Tag = "MainLight" }).Add<Light>(static light => light.Intensity = 0.7f);
        var flash = World.Add(new SceneObject("Flash")).Add<Lightining>(static made => (made.ambientIntensity, made.duration) = (3, 0.4f));
        flash.Play();
        Host.RunFor(0.2);
        // Halfway through its 0.4 seconds the flash is near its peak of 3.
        Assert.True(sun.Intensity > 2.5f);
        // If a second flash starts during the first, it must not use the brighter light as the normal value.
        flash.Play();
        Host.RunFor(0.1);
        // Switching the flash off in the middle must put the light back at once, with no further
        // frame.
        flash.SceneObject.IsActive = false;
        Assert.Equal(0.7f, sun.Intensity);
    }
}
