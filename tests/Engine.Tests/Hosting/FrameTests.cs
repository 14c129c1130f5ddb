/*
 * Checks the order of events within a frame and how the Host deals with time, pauses and a failing
 * log. Small components write a word into the shared list Heard from their callbacks, and the
 * tests compare the list after calling Host.Frame with a chosen length. That length decides what
 * happens: a very short frame has no physics step, and a very long one counts as a stall.
 */
using System.Collections;

namespace Segno.Engine.Tests;

public class FrameTests : EngineTest
{
    /// <summary>
    /// Static so that the nested components can reach it. The constructor clears it, because xUnit
    /// makes a new instance for each test while the list stays.
    /// </summary>
    private static readonly List<string> Heard = [];

    public FrameTests() => Heard.Clear();

    [Fact]
    public void AFrameGoesItsWay()
    {
        var walker = World.Add(new SceneObject("walker")).Add<Walker>();
        var eye = walker.SceneObject.Add<Camera>();
        // Gets the first frame of the walker and the camera out of the way, so that the list below
        // holds one ordinary frame.
        Host.Frame(0.02);
        Heard.Clear();

        eye.BeforeDrawing += () => Heard.Add("draw");
        Tween.Position(walker, walker.Transform, Vector3.One, 1).OnUpdate(() => Heard.Add("tween"));
        walker.After(0, () => Heard.Add("call"));
        walker.Run(Steps());
        World.Add(new SceneObject("guest")).Add<Guest>();
        Host.Frame(0.02);
        Assert.Equal(["physics", "start", "update", "tween", "routine", "call", "late update", "draw", "end of frame", "gone"], Heard);

        static IEnumerator Steps()
        {
            // Puts "routine" off until the routines have their turn in the next frame; without it
            // the word could be heard as soon as Run is called.
            yield return null;
            Heard.Add("routine");
            yield return Wait.EndOfFrame;
            Heard.Add("end of frame");
        }
    }

    [Fact]
    public void ALogThatCannotBeWrittenDisturbsNoCaller()
    {
        var listener = Log.Listener;
        // The test has no assertion: it passes if neither call lets the IOException through. The
        // listener is shared by the whole process and is therefore put back.
        Log.Listener = static (_, _) => throw new IOException("No space left on device");
        Log.Info("a line");
        Log.Caught(new InvalidOperationException("a fault"), "somewhere");
        Log.Listener = listener;
    }

    [Fact]
    public void LowerOrdersUpdateFirstThenTheOlder()
    {
        var place = World.Add(new SceneObject("place"));
        place.Add<Walker>();
        place.Add<Leader>();
        // Disabled, so only one "update" is heard. The leaders come first although a walker was
        // added before them. At 0.001 s the frame is too short for a physics step, and "physics"
        // is missing from the list.
        place.Add<Walker>().IsEnabled = false;
        place.Add<Leader>();
        Host.Frame(0.001);
        Assert.Equal(["leader", "leader", "update", "late update"], Heard);
    }

    [Fact]
    public void AStallIsToldAndItsTimeDropped()
    {
        var stalls = 0;
        App.Stalled += () => stalls++;
        // A frame of 0.4 s still counts in full. The one of 3 s is told as a stall and adds only
        // 1/60 s, so the clock shows about 0.417.
        Host.Frame(0.4);
        Host.Frame(3);
        Assert.Equal((1, 0.4 + 1 / 60.0), (stalls, Clock.RealTime));
    }

    [Fact]
    public void PausesAreToldOnceEach()
    {
        var heard = new List<bool>();
        App.Paused += heard.Add;
        // The first false changes nothing, as the app is not paused at the start. Repeated values
        // are silent too, which leaves one report for each real change.
        foreach (var isAway in new[] { false, true, true, false, false }) Host.SetPaused(isAway);
        Assert.Equal([true, false], heard);
    }

    private sealed class Walker : Component
    {
        protected override void PhysicsStep() => Heard.Add("physics");
        protected override void Update() => Heard.Add("update");
        protected override void LateUpdate() => Heard.Add("late update");
    }

    [UpdateOrder(-1)]
    private sealed class Leader : Component
    {
        protected override void Update() => Heard.Add("leader");
    }

    private sealed class Guest : Component
    {
        protected override void Start()
        {
            Heard.Add("start");
            // Destroying the object in Start still leaves OnDestroy for the very end: "gone" comes
            // after "end of frame".
            SceneObject.Destroy();
        }

        protected override void OnDestroy() => Heard.Add("gone");
    }
}
