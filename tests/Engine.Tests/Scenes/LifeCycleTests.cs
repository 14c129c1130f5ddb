/*
 * Pins down when components wake, start, update, go off and end, and how trees are copied, moved,
 * searched and destroyed. Each Probe writes its object's name and the message into the shared list
 * Probe.Heard, and an action in Does runs when the message of that key arrives. Make builds probes
 * outside the world, so they are silent until World.Add. Expect compares the whole list in order
 * and empties it, so each call covers only what happened since the one before.
 */
namespace Segno.Engine.Tests;

public class LifeCycleTests : EngineTest
{
    /// <summary>
    /// The list is static and may still hold messages of an earlier test.
    /// </summary>
    public LifeCycleTests() => Probe.Heard.Clear();

    [Fact]
    public void AwakesComeBeforeEnablesAndStartsWaitForTheFrame()
    {
        var parent = Make("a");
        Make("b", parent.SceneObject);
        World.Add(parent.SceneObject);
        Expect("a awake", "b awake", "a on", "b on");
        Host.Step();
        Expect("a start", "b start", "a update", "b update");
        parent.SceneObject.Destroy();
        // Destroy only marks the tree; off and end follow in the next step.
        Expect();
        Host.Step();
        Expect("a off", "b off", "a end", "b end");
    }

    [Fact]
    public void SwitchingOffInsideOnEnableWins()
    {
        var probe = Make("a");
        probe.Does["on"] = self => self.SceneObject.IsActive = false;
        World.Add(probe.SceneObject);
        Host.Step();
        Expect("a awake", "a on", "a off");
        Assert.False(probe.SceneObject.IsActiveInTree);
        // Without this the action would switch the object off again. The second time there is no
        // awake, but the start that was missed comes now.
        probe.Does.Clear();
        probe.SceneObject.IsActive = true;
        Host.Step();
        Expect("a on", "a start", "a update");
    }

    [Fact]
    public void OffFromItsOwnOnEnableItHearsNothing()
    {
        var signal = new Signal();
        var probe = Make("a");
        probe.Does["on"] = self =>
        {
            self.SceneObject.IsActive = false;
            // The object is already inactive when Listen is called, so no subscription may remain
            // for Raise to reach.
            self.Listen(signal, () => Probe.Heard.Add("heard"));
        };
        World.Add(probe.SceneObject);
        signal.Raise();
        Expect("a awake", "a on", "a off");
    }

    [Fact]
    public void NoStartIsLostWhenAStartRunsThemItself()
    {
        var first = Make("a");
        first.Does["start"] = _ =>
        {
            World.Add(Make("b").SceneObject);
            // Runs the pending starts from inside such a run. The inner run starts b, and the
            // outer one still has to pick up c, which is added afterwards, before any update.
            World.RunPendingStarts();
            World.Add(Make("c").SceneObject);
        };
        World.Add(first.SceneObject);
        Host.Step();
        Expect("a awake", "a on", "a start", "b awake", "b on", "b start", "c awake", "c on", "c start", "a update", "b update", "c update");
    }

    [Fact]
    public void ATreeThatLeavesTheWorldAndComesBackIsThereOnce()
    {
        var probe = Make("a");
        World.Add(probe.SceneObject);
        Host.Step();
        Probe.Heard.Clear();
        var frame = new SceneObject("frame");
        // The new parent is not in the world, so the probe leaves it. On return it hears on and
        // update, but no second awake or start.
        probe.SceneObject.SetParent(frame);
        Host.Step();
        Assert.Null(World.Find<Probe>(includeInactive: true));
        World.Add(frame);
        Host.Step();
        Expect("a off", "a on", "a update");
        Assert.Single(World.FindAll<Probe>());
    }

    [Fact]
    public void WhatIsTakenOutOfADyingTreeDiesWithIt()
    {
        var child = Make("b", World.Add(new SceneObject("a")));
        child.SceneObject.Root.Destroy();
        // The mark to die was set on the whole tree, so leaving it in the same frame does not save
        // the child, nor may it remain as a root.
        child.SceneObject.SetParent(null);
        Host.Step();
        Expect("b awake", "b on", "b off", "b end");
        Assert.DoesNotContain(child.SceneObject, World.PermanentScene.Roots);
    }

    [Fact]
    public void AParentThatSwitchesItsChildOffInAwakeKeepsItAsleep()
    {
        var parent = Make("a");
        var child = Make("b", parent.SceneObject);
        // Waking goes from parent to child, so the child is switched off before its turn and hears
        // nothing at all, not even awake.
        parent.Does["awake"] = _ => child.SceneObject.IsActive = false;
        World.Add(parent.SceneObject);
        Expect("a awake", "a on");
    }

    [Fact]
    public void DestroyingItsOwnPanelFromStartLetsTheCodeGoOn()
    {
        var panel = Make("panel");
        var button = Make("button", panel.SceneObject);
        var name = "";
        panel.Does["start"] = self =>
        {
            self.SceneObject.Destroy();
            // Comparing with null is true for a destroyed component although the reference still
            // points to it, which is why the name can be read below.
            Assert.True(self == null);
            Assert.Null(World.Find<Probe>());
            name = self!.SceneObject.Name;
        };
        World.Add(panel.SceneObject);
        Host.Step();
        Assert.Equal("panel", name);
        Assert.True(button == null);
        // The button was due to start in the same step, but the panel's destruction comes first,
        // so it goes from on to off without a start.
        Expect("panel awake", "button awake", "panel on", "button on", "panel start", "panel off", "button off", "panel end", "button end");
    }

    [Fact]
    public void TheEndPausesThenEndsTheObjectsThenSaves()
    {
        var probe = Make("a");
        World.Add(probe.SceneObject);
        Host.Step();
        Probe.Heard.Clear();
        probe.Listen(App.Paused, isPaused => Probe.Heard.Add($"paused {isPaused}"));
        // The value is set in the last message the probe gets. It can only be read back from the
        // folder if saving comes after the end of the objects.
        probe.Does["end"] = _ => Preferences.SetInt("coins", 5);
        Host.Close();
        Expect("paused True", "a off", "a end");
        Preferences.Load(Folder);
        Assert.Equal(5, Preferences.GetInt("coins"));
    }

    [Fact]
    public void ComponentsAddedInALivingWorldWakeInsideTheCallAndStartLater()
    {
        var place = World.Add(new SceneObject("a"));
        var probe = place.Add<Probe>(filled => filled.Number = 4);
        Expect("a awake", "a on");
        probe.Does["update"] = _ => place.Add<Probe>();
        // Switched off before its first step, the probe keeps its start pending until it is
        // enabled again.
        probe.IsEnabled = false;
        Host.Step();
        Expect("a off");
        probe.IsEnabled = true;
        Host.Step();
        // The last three entries come from the probe that the update adds: it starts within the
        // same step but has no update in it.
        Expect("a on", "a start", "a update", "a awake", "a on", "a start");
    }

    [Fact]
    public void ACopyOfARunningTreeStartsFreshWithPresentValues()
    {
        var tree = Make("a");
        var inner = Make("b", tree.SceneObject);
        tree.Friend = inner.SceneObject;
        World.Add(tree.SceneObject);
        Host.Step();
        tree.Number = 7;
        tree.Numbers.Add(3);
        tree.Untouched = 9;
        var presses = 0;
        tree.Pressed += () => presses++;
        Probe.Heard.Clear();

        var copy = tree.Clone(fill: probe => probe.Number++);
        // Only the root of the copy gets the suffix, and the copy wakes inside the call.
        Expect("a(Clone) awake", "b awake", "a(Clone) on", "b on");
        copy.Pressed.Raise();
        copy.Numbers.Add(4);
        // The copy takes the present 7, and fill raises it to 8. Untouched is not carried over,
        // and the original's listener does not hear the copy's signal.
        Assert.Equal((8, 7, 0, 0), (copy.Number, tree.Number, copy.Untouched, presses));
        Assert.Equal([3], tree.Numbers);
        // A reference into the copied tree is turned to the matching object of the copy, not left
        // on the original.
        Assert.Same(copy.SceneObject.Children[0], copy.Friend);
    }

    [Fact]
    public void AComponentCopiedIntoTheLivingWorldWakesWithItsValues()
    {
        var still = new SceneObject("still").Add<ParticleSystem>(made => made.PlaysOnAwake = false);
        // CopyTo wakes the copy in the living world, so PlaysOnAwake has to be there first; set
        // afterwards, it would come too late to prevent the emission.
        Assert.False(still.CopyTo(World.Add(new SceneObject("other"))).IsEmitting);
    }

    [Fact]
    public void AMissingReferenceIsReportedWhenItsTreeEntersTheWorld()
    {
        ExpectsFaults = true;
        var tree = new SceneObject("tree");
        new SceneObject("branch", tree).Add<MeshRenderer>();
        Assert.Empty(Host.Faults);
        // The first fault arises as the tree enters the world, the second as a component is added
        // to the living tree without its mesh.
        World.Add(tree).Add<MeshCollider>(static _ => { });
        Assert.Equal(["fault: MeshRenderer.Mesh is not set on tree/branch", "fault: MeshCollider.Mesh is not set on tree"], Host.Faults.Take(2));
    }

    [Fact]
    public void SearchesGoInTreeOrderWhateverTheAge()
    {
        var late = Make("late");
        var early = Make("early");
        World.Add(early.SceneObject);
        // "late" was made first but entered the world second, so the search cannot be going by
        // age.
        World.Add(late.SceneObject);
        Assert.Same(early, World.Find<Probe>());
        early.SceneObject.MoveToLast();
        Assert.Same(late, World.Find<Probe>());
        late.SceneObject.IsActive = false;
        Assert.Same(early, World.Find<Probe>());
        Assert.Equal([late, early], World.FindAll<Probe>(includeInactive: true));
    }

    [Fact]
    public void ReparentingKeepsTheWorldPoseWhenAsked()
    {
        var parent = World.Add(new SceneObject("parent"));
        parent.Transform.Position = new(1, 2, 3);
        parent.Transform.EulerAngles = new(0, 90, 0);
        parent.Transform.LocalScale = new(2);
        var child = World.Add(new SceneObject("child"));
        child.Transform.Position = new(5, 5, 5);
        child.SetParent(parent);
        AssertClose(new(5, 5, 5), child.Transform.Position);
        // The offset (4, 3, 2) is turned back by 90° to (-2, 3, 4) and halved by the parent's
        // scale.
        AssertClose(new(-1, 1.5f, 2), child.Transform.LocalPosition);
        parent.Transform.Translate(new(0, 0, 1));
        // The parent moves along its own Z axis, which points along world X after the turn, and
        // its scale does not stretch the step.
        AssertClose(new(6, 5, 5), child.Transform.Position);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(100, 20, 350)]
    [InlineData(-30, 725, 10)]
    public void AnglesReadBackAsTheyWereSet(float x, float y, float z)
    {
        var place = World.Add(new SceneObject("a")).Transform;
        place.EulerAngles = new(x, y, z);
        // Angles come back within one turn: -30 reads as 330 and 725 as 5.
        AssertClose(new(Maths.Repeat(x, 360), Maths.Repeat(y, 360), Maths.Repeat(z, 360)), place.EulerAngles);
        var turn = Maths.FromEuler(Maths.ToEuler(place.Rotation));
        // A quaternion and its negative are the same rotation, so the sign of the product is
        // ignored.
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(turn, place.Rotation)), 4);
    }

    private static void AssertClose(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"{actual} instead of {expected}");

    private static Probe Make(string name, SceneObject? parent = null) => new SceneObject(name, parent).Add<Probe>();

    private static void Expect(params string[] heard)
    {
        Assert.Equal(heard, Probe.Heard);
        Probe.Heard.Clear();
    }
}
