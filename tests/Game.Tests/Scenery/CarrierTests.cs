/*
 * Checks ParentChanger, which hands an object over to a carrier, and ParentToEmpty, which puts a
 * new parent in between. The constructor prepares a rider at (3, 0, 0) in the world, inside a home
 * at (1, 0, 0), and each test sets its options before adding the home to the world. A carrier is
 * either announced by number or given directly as a transform.
 */
namespace Segno.Game.Tests;

/// <summary>Tests objects that ride on other objects and return to their original parent.</summary>
public class CarrierTests : GameTest
{
    private readonly SceneObject home = new("Home");
    private readonly ParentChanger rider;

    public CarrierTests()
    {
        home.Transform.Position = new(1, 0, 0);
        rider = new SceneObject("Rider", home).Add<ParentChanger>();
        rider.Transform.LocalPosition = new(2, 0, 0);
        rider.Transform.EulerAngles = new(0, 30, 0);
    }

    [Fact]
    public void RidersOfAnAnnouncedCarrierComeHomeFromEachRide()
    {
        (rider.useRegisteredParentChanger, rider.parentChangerID) = (true, 7);
        World.Add(home);
        var wagon = Announce(7);
        // The rider finds its carrier by the number 7 and keeps its place in the world when it
        // changes parents, so a wagon that rises by 5 takes it to (3, 5, 0).
        Assert.Same(wagon, rider.SceneObject.Parent);
        wagon.Transform.Position += new Vector3(0, 5, 0);
        Assert.Equal(new(3, 5, 0), rider.Transform.Position);
        // A carrier with another number must not take the rider.
        Announce(8);
        Assert.Same(wagon, rider.SceneObject.Parent);

        // A second carrier takes the rider, but the rider still returns to its original parent.
        Announce(7);
        // Leaving the level restores the parent as well as the place. The height of 5 gained on
        // the first ride is gone.
        LevelBase.LevelExit.Raise(null!);
        Assert.Equal((home, new Vector3(3, 0, 0)), (rider.SceneObject.Parent, rider.Transform.Position));
        Assert.Equal(30, rider.Transform.EulerAngles.Y, 0.01f);

        SceneObject Announce(int id)
        {
            var carrier = World.Add(new SceneObject($"Wagon {id}"));
            carrier.Add<RegisterParentChanger>(made => made.ID = id);
            Host.Step(2);
            return carrier;
        }
    }

    [Fact]
    public void AGondolaHangsUprightOnItsWheel()
    {
        var wheel = new SceneObject("Wheel", home);
        (rider.OnStartTransformParent, rider.TrackParentPosition) = (wheel.Transform, true);
        World.Add(home);
        Host.Step(2);
        wheel.Transform.LocalEulerAngles = new(0, 0, 90);
        Host.Step();
        // The rider sits 2 units beside the axle at (1, 0, 0). A quarter turn carries it to 2
        // units above, at (1, 2, 0).
        Assert.Equal(0, Vector3.Distance(new(1, 2, 0), rider.Transform.Position), 0.001f);
        // When only the position is tracked, the rider stays a child of its home and keeps its own
        // angle of 30 degrees.
        Assert.Equal((home, 30), (rider.SceneObject.Parent, (int)MathF.Round(rider.Transform.EulerAngles.Y)));
    }

    [Fact]
    public void WithoutACarrierItStays()
    {
        World.Add(home);
        Host.Step(2);
        // With nothing to ride on, the component switches itself off.
        Assert.False(rider.IsEnabled);
        Assert.Same(home, rider.SceneObject.Parent);
    }

    [Fact]
    public void AFreshParentMovesAThingAsAGroup()
    {
        var group = rider.SceneObject.Add<ParentToEmpty>();
        World.Add(home);
        group.ParentObjToEmpty();
        var empty = rider.SceneObject.Parent!;
        // The new parent sits between home and rider at the local origin, and the rider does not
        // move in the world.
        Assert.Equal((home, Vector3.Zero, new Vector3(3, 0, 0)), (empty.Parent, empty.Transform.LocalPosition, rider.Transform.Position));
    }
}
