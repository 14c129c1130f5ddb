/*
 * Checks which enter and leave messages a trigger volume and a body exchange when either of them
 * is switched, moved or resized, and what a body meets on its way. The messages are gathered by
 * Ear components as "+name" and "-name". Changes take effect in the physics step that follows, so
 * a frame has to run before Take is read.
 */
namespace Segno.Engine.Tests;

public class VolumeTests : PhysicsTest
{
    [Fact]
    public void ABodyThatStandsStillEntersWhatIsSwitchedOnAroundIt()
    {
        var rider = Rider(default, isKinematic: true);
        var zone = Box("zone", default, new(3, 3, 3), isTrigger: true);
        var ear = zone.SceneObject.Add<Ear>();
        var riderEar = Ear(rider);
        // The zone's ear is still expected to hear "+rider": disabling a component does not cut it
        // off from these messages, while an inactive object hears nothing.
        ear.IsEnabled = false;
        Expect("+rider", "+zone");
        zone.IsEnabled = false;
        Expect("-rider", "-zone");
        zone.IsEnabled = true;
        Expect("+rider", "+zone");
        // A zone that is disabled and enabled again between two steps reports an end and a new beginning.
        zone.IsEnabled = false;
        zone.IsEnabled = true;
        Expect("-rider +rider", "-zone +zone");
        zone.SceneObject.IsActive = false;
        Expect("", "-zone");
        zone.SceneObject.IsActive = true;
        Expect("+rider", "+zone");
        rider.SceneObject.IsActive = false;
        Expect("-rider", "");
        rider.SceneObject.IsActive = true;
        Expect("+rider", "+zone");
        rider.SceneObject.Destroy();
        Host.Step();
        Expect("-rider", "");

        // Runs one step and compares only its news, which relies on Take emptying the ear.
        void Expect(string zoneHears, string riderHears)
        {
            Host.Frame(0.02);
            Assert.Equal(zoneHears, ear.Take());
            Assert.Equal(riderHears, riderEar.Take());
        }
    }

    [Fact]
    public void AVolumeThatComesToTheBodyIsEnteredToo()
    {
        var rider = Rider(default, isKinematic: true);
        var zone = Box("zone", new(0, 0, 100), new(3, 3, 3), isTrigger: true);
        Host.Frame(0.02);
        zone.Transform.Position = default;
        Host.Frame(0.02);
        zone.Size = new(0.1f);
        // The zone now spans 1.95 to 2.05 in height, above the rider's top at 0.5, so it is left
        // without having moved.
        zone.Center = new(0, 2, 0);
        Host.Frame(0.02);
        Assert.Equal("+zone -zone", Ear(rider).Take());
    }

    [Fact]
    public void WhatAListenerSwitchesOffOnTheWayIsNotMet()
    {
        var door = Box("door", new(0, 0, 4), new(4, 4, 0.5f));
        Box("key", new(0, 0, 2), new(1, 1, 0.1f), isTrigger: true);
        var rider = Rider(default);
        rider.UsesGravity = false;
        // Only "+key" makes the right side false, and with &= the door then stays off.
        Ear(rider).Does = what => door.SceneObject.IsActive &= what != "+key";
        // One step covers the whole way through key and door, so the message has to arrive during
        // the move, before the door is reached.
        Lead(rider, new(0, 0, 6));
        Assert.Equal("+key -key", Ear(rider).Take());
    }

    [Fact]
    public void SeparatedLayersPassEachOther()
    {
        var ghosts = Layers.Define("ghosts");
        // The rider stays on the default layer, so this pair covers the wall as well as the
        // trigger.
        Physics.Separate(ghosts, Layers.Default);
        Box("wall", new(0, 0, 2), Vector3.One).SceneObject.Layer = ghosts;
        Box("zone", new(0, 0, 4), Vector3.One, isTrigger: true).SceneObject.Layer = ghosts;
        var rider = Rider(default);
        Lead(rider, new(0, 0, 6));
        Assert.Equal("", Ear(rider).Take());
    }
}
