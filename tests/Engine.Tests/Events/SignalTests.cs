/*
 * Checks how signals treat their listeners: joining and leaving during a call, subscriptions bound
 * to a component's life, listeners that throw, and wired calls that run in a circle. Most tests
 * collect letters or numbers in the listeners and compare the result after several raises. Errors
 * do not reach the caller of Raise but are gathered in Host.Faults.
 */
namespace Segno.Engine.Tests;

public class SignalTests : EngineTest
{
    /// <summary>
    /// Static, so it outlives the test instances, of which xUnit makes a new one for each test. The
    /// tests that use it destroy their listening objects before they end, so that no listener
    /// reaches the next test.
    /// </summary>
    private static Signal global = new();

    [Fact]
    public void ListenersMayLeaveAndJoinWhileItIsRaised()
    {
        var signal = new Signal();
        var heard = "";
        void Once()
        {
            heard += "a";
            signal -= Once;
            signal += () => heard += "c";
        }

        // The first raise gives "ab": Once removes itself without costing the next listener its
        // turn, and the listener it adds has to wait. The second raise gives "bc".
        signal += Once;
        signal += () => heard += "b";
        signal.Raise();
        signal.Raise();
        Assert.Equal("abbc", heard);
    }

    [Fact]
    public void SubscriptionsEndWithTheirMoment()
    {
        var heard = "";
        var probe = new SceneObject("a").Add<Probe>();
        // A subscription made in "on" ends when the object is deactivated, one made in "awake"
        // only when it is destroyed. The raises give "ae", then "a", then "a" again because
        // Destroy takes effect with the next step, and then nothing.
        probe.Does["on"] = self => self.Listen(global, () => heard += "e");
        probe.Does["awake"] = self => self.Listen(global, () => heard += "a");
        World.Add(probe.SceneObject);
        global.Raise();
        probe.SceneObject.IsActive = false;
        global.Raise();
        probe.SceneObject.Destroy();
        global.Raise();
        Host.Step();
        global.Raise();
        Assert.Equal("aeaa", heard);
    }

    /// <summary>Some levels have thousands of components that listen to the same signal.</summary>
    [Fact]
    public void ManyMayListenAndLeaveTogether()
    {
        var crowd = World.Add(new SceneObject("crowd"));
        var heard = 0;
        for (var i = 0; i < 30_000; i++) new SceneObject("one", crowd).Add<Probe>().Listen(global, () => heard++);
        global.Raise();
        Assert.Equal(30_000, heard);
        // All listeners leave in one step. If each had to be searched for in the whole list, this
        // could take about 30,000 × 30,000 / 2 = 450 million comparisons.
        crowd.Destroy();
        Host.Step();
        Assert.False(global.HasListeners);
    }

    [Fact]
    public void AFailingListenerLeavesTheOthersTheirTurn()
    {
        ExpectsFaults = true;
        var signal = new Signal<int>();
        var sum = 0;
        // The failing listener is added first, so a sum of 3 proves that the raise went on after
        // the exception.
        signal += _ => throw new InvalidOperationException("broken");
        signal += value => sum += value;
        signal.Raise(3);
        Assert.Equal(3, sum);
        Assert.Contains("broken", Assert.Single(Host.Faults));
    }
    [Fact]
    public void CallsThatContentLeadsInACircleEnd()
    {
        ExpectsFaults = true;
        var gate = World.Add(new SceneObject("gate")).Add<Gate>();
        // The same call is wired three times. Three faults in the end mean that each connection is
        // stopped and reported once, although every round through the circle could branch three
        // ways again.
        for (var i = 0; i < 3; i++) gate.Opened.Wire(gate, nameof(gate.Knock));
        gate.Opened.Raise();
        // Each of the signal's three connections has caused an error.
        Assert.Equal(3, Host.Faults.Count);
        Assert.All(Host.Faults, static fault => Assert.Contains("Calls lead to themselves: gate.Knock", fault));

        // After the endless calls were stopped, signals work as before.
        gate.Passed.Wire(gate, nameof(gate.Open), 1);
        gate.Passed.Raise(1);
        Assert.Equal([1], gate.Heard);
    }
}
