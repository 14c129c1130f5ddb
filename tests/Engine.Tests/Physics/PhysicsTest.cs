namespace Segno.Engine.Tests;

/// <summary>Provides boxes, and a body with two colliders above each other, like the head of the line in the game.</summary>
public abstract class PhysicsTest : EngineTest
{
    protected static BoxCollider Box(string name, Vector3 center, Vector3 size, bool isTrigger = false, float yaw = 0)
    {
        var thing = new SceneObject(name);
        thing.Transform.Position = center;
        thing.Transform.EulerAngles = new(0, yaw, 0);
        var box = thing.Add<BoxCollider>(collider => (collider.Size, collider.IsTrigger) = (size, isTrigger));
        World.Add(thing);
        return box;
    }

    /// <summary>Creates a body of 1 × 1 × 1 units, centred at `place` and rotated by 45°.</summary>
    protected static Body Rider(Vector3 place, bool isKinematic = false)
    {
        var thing = new SceneObject("rider");
        thing.Transform.Position = place;
        thing.Transform.EulerAngles = new(0, 45, 0);
        thing.Add<BoxCollider>(low => (low.Center, low.Size) = (new(0, -0.3f, 0), new(1, 0.4f, 1)));
        thing.Add<BoxCollider>(high => (high.Center, high.Size) = (new(0, 0.2f, 0), new(1, 0.6f, 1)));
        var body = thing.Add<Body>(own => own.IsKinematic = isKinematic);
        thing.Add<Ear>();
        World.Add(thing);
        return body;
    }

    protected static Body Cube(Vector3 place, float size = 0.4f, Vector3 angles = default)
    {
        var thing = new SceneObject("cube");
        thing.Transform.Position = place;
        thing.Transform.EulerAngles = angles;
        thing.Transform.LocalScale = new(size);
        thing.Add<BoxCollider>();
        var body = thing.Add<Body>();
        World.Add(thing);
        return body;
    }

    /// <summary>Moves the body by `way` during one physics step.</summary>
    protected void Lead(Body body, Vector3 way)
    {
        body.Move(way);
        Host.Frame(0.02);
    }

    protected static Ear Ear(Component of) => of.SceneObject.Get<Ear>()!;
}
