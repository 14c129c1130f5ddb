/*
 * Tests the Animator on a figure with one child, the arm, whose position, angles and activity the
 * clips change. The constructor builds the states and transitions, and each test then adds the
 * figure to the world, except the last, which adds a copy read from a scene file. Host.Step
 * advances the frames, 60 to a second, and the clips made by Move last one second, so 30 steps are
 * half a clip. The Handler on the figure records the events of the clips.
 */
namespace Segno.Engine.Tests;

public class AnimatorTests : EngineTest
{
    private readonly SceneObject figure = new("figure");
    private readonly SceneObject arm;
    private readonly Animator animator;
    private readonly Handler handler;

    public AnimatorTests()
    {
        arm = new("arm", figure);
        arm.Transform.LocalPosition = new(0, 5, 0);
        // Idle has no tracks, so in this state the arm shows its rest values and can be moved
        // freely.
        var idle = new AnimationClip { Name = "idle", Length = 1, IsLooping = true };
        var go = Move("go", "LocalPosition.X", 0, 10);
        // The events are added out of order on purpose: they must still be heard by their time.
        go.Events.AddRange([new(1, "Note", "end"), new(0, "Note", "start"), new(0.5f, "Note", "middle")]);
        var beat = Move("beat", "LocalPosition.X", 0, 1);
        beat.IsLooping = true;
        beat.Events.Add(new(0, "Note", "beat"));
        var states = new AnimatorStates { Default = "Idle" };
        states.States.AddRange([new("Idle", idle), new("Go", go), new("Beat", beat),
            new("Turn", Move("turn", "LocalEulerAngles.Y", 350, 370)), new("Hide", Move("hide", "IsActive", 0, 0))]);
        // Idle leads to Go while Mode is 2. A transition from null can start in any state, here on
        // the trigger Hit with a fade of half a second. Turn returns to Idle without a parameter.
        states.Transitions.AddRange([new("Idle", "Go", "Mode", 2, 0), new("Go", "Idle", "Mode", 1, 0),
            new(null, "Turn", "Hit", Seconds: 0.5f), new("Turn", "Idle")]);
        animator = figure.Add<Animator>();
        animator.States = states;
        handler = figure.Add<Handler>();
    }

    [Fact]
    public void PlayShowsThePoseAtOnceAndLeavesOtherAxesFree()
    {
        World.Add(figure);
        animator.Play("Go", 0.5f);
        // X is halfway from 0 to 10 before any step has run. Y keeps its 5, as the clip has no
        // track for it.
        Assert.Equal(new(5, 5, 0), arm.Transform.LocalPosition);
        arm.Transform.LocalPosition = new(0, 7, 0);
        Host.Step(15);
        // 15 steps are a quarter of a second: X goes from 5 to 7.5, while the Y set by hand stays.
        Assert.Equal(7.5f, arm.Transform.LocalPosition.X, 0.01);
        Assert.Equal(7, arm.Transform.LocalPosition.Y);
        animator.Play("Idle");
        // Leaving Go puts X back to its rest value once; after that, Idle must not overwrite what
        // others set.
        Assert.Equal(0, arm.Transform.LocalPosition.X);
        arm.Transform.LocalPosition = Vector3.One;
        Host.Step(5);
        Assert.Equal(Vector3.One, arm.Transform.LocalPosition);
        animator.Play("Hide");
        Assert.False(arm.IsActiveInTree);
    }

    [Fact]
    public void ACrossFadeBlendsFromTheOldStateOverTheShorterWay()
    {
        World.Add(figure);
        animator.Play("Go", 1);
        arm.Transform.LocalEulerAngles = new(0, 20, 0);
        animator.CrossFade("Turn", 0.5f);
        Assert.Equal(10, arm.Transform.LocalPosition.X);
        Host.Step(15);
        // After a quarter of a second the fade is half done, so X is between 10 and its rest value
        // 0.
        Assert.Equal(5, arm.Transform.LocalPosition.X, 0.01);
        // Turn has reached 355 degrees by now. From 20 the shorter way there is 25 degrees down,
        // and half of it gives 7.5; the longer way would give 187.5.
        Assert.Equal(7.5f, arm.Transform.LocalEulerAngles.Y, 0.01);
        Host.Step(30);
        // The fade is over, and Turn is at 365 degrees, which is read as 5.
        Assert.Equal(0, arm.Transform.LocalPosition.X);
        Assert.Equal(5, arm.Transform.LocalEulerAngles.Y, 0.01);
    }

    [Fact]
    public void EventsComeOnceAfterThePose()
    {
        World.Add(figure);
        animator.Play("Go");
        Assert.Empty(handler.Heard);
        Host.Step(100);
        Assert.Equal(["start", "middle", "end"], handler.Heard);
        Assert.Equal(1, animator.NormalizedTime);

        handler.Heard.Clear();
        // The handler switches the animator off and moves the arm. If the pose were written after
        // the event, the -3 would be lost.
        handler.OnNote = () =>
        {
            animator.IsEnabled = false;
            arm.Transform.LocalPosition = new(-3, 0, 0);
        };
        animator.Play("Go", 0.9f);
        Host.Step(30);
        Assert.Equal(("end", -3f), (Assert.Single(handler.Heard), arm.Transform.LocalPosition.X));

        handler.Heard.Clear();
        handler.OnNote = null;
        animator.IsEnabled = true;
        animator.Play("Beat");
        // 150 steps are two and a half rounds. The event at 0 comes at the start of each, so three
        // times, and NormalizedTime also counts the full rounds.
        Host.Step(150);
        Assert.Equal(3, handler.Heard.Count);
        Assert.Equal(2.5f, animator.NormalizedTime, 0.01);
    }

    [Fact]
    public void DisabledItWritesNothingAlsoWhenItsObjectIsShownAgain()
    {
        World.Add(figure);
        animator.Play("Go");
        Host.Step(30);
        animator.IsEnabled = false;
        Assert.Equal(5, arm.Transform.LocalPosition.X, 0.01);
        arm.Transform.LocalPosition = new(-3, 0, 0);
        figure.IsActive = false;
        figure.IsActive = true;
        // Calls on a disabled animator change its state but not the arm. Rebind comes last, so
        // Idle is shown once the animator is enabled.
        animator.Play("Go", 1);
        animator.Rebind();
        Host.Step(5);
        Assert.Equal(-3, arm.Transform.LocalPosition.X);
        animator.IsEnabled = true;
        Assert.Equal(("Idle", 0f), (animator.CurrentState, arm.Transform.LocalPosition.X));
    }

    [Fact]
    public void ItBeginsAnewWithItsObjectUnlessAStateWasAsked()
    {
        animator.States!.Default = "Go";
        World.Add(figure);
        Host.Step(31);
        figure.IsActive = false;
        Host.Step();
        figure.IsActive = true;
        Assert.Equal(("Go", 0f), (animator.CurrentState, arm.Transform.LocalPosition.X));
        figure.IsActive = false;
        // A state asked for while the object is inactive must win over the default state when the
        // object is shown again.
        animator.Play("Turn");
        figure.IsActive = true;
        Assert.Equal("Turn", animator.CurrentState);
        animator.Speed = 0;
        Host.Step(30);
        Assert.Equal(0, animator.NormalizedTime);
    }

    [Fact]
    public void ParametersLeadFromStateToState()
    {
        World.Add(figure);
        animator.SetInt("Mode", 2);
        Host.Step(2);
        Assert.Equal("Go", animator.CurrentState);
        animator.SetTrigger("Hit");
        Host.Step(2);
        Assert.Equal("Turn", animator.CurrentState);
        // This overwrites the 2 in Mode. Otherwise Idle would lead on to Go at once and the test
        // would not find it.
        animator.SetBool("Mode", false);
        Host.Step(70);
        Assert.Equal("Idle", animator.CurrentState);
        animator.SetInt("Mode", 2);
        // Rebind clears the parameters too, so the 2 set just before does not lead to Go.
        animator.Rebind();
        Host.Step(2);
        Assert.Equal(("Idle", 0), (animator.CurrentState, animator.GetInt("Mode")));
    }

    [Fact]
    public void ItTravelsInSceneFilesAndClones()
    {
        var read = World.Add(SceneFile.Read(SceneFile.Write(figure), "test"));
        // The clone is made before either copy plays, so it starts with an empty list of events.
        foreach (var copy in new[] { read, read.Clone() })
        {
            copy.Get<Animator>()!.Play("Go", 0.5f);
            Host.Step(30);
            // Starting at 0.5 includes the event at exactly that time but not the earlier "start".
            Assert.Equal((10f, "middle end"), (copy.Child("arm")!.Transform.LocalPosition.X, string.Join(' ', copy.Get<Handler>()!.Heard)));
        }
    }

    /// <summary>
    /// Both keys have the slope to - from, which makes a straight line only because the clip lasts
    /// one second.
    /// </summary>
    private static AnimationClip Move(string name, string member, float from, float to)
    {
        var clip = new AnimationClip { Name = name, Length = 1 };
        clip.Tracks.Add(new("arm", member, new(new(0, from, 0, to - from), new(1, to, to - from))));
        return clip;
    }

    /// <summary>
    /// Clip events call Note by its name and pass their text. OnNote lets a test act in the middle
    /// of such a call.
    /// </summary>
    [ForLevels]
    public sealed class Handler : Component
    {
        public List<string> Heard { get; } = [];
        public Action? OnNote { get; set; }

        [SceneCallable]
        public void Note(string what)
        {
            Heard.Add(what);
            OnNote?.Invoke();
        }
    }
}
