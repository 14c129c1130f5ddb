namespace Segno.Engine.Tests;

/// <summary>A space with boxes and a rider like the one that the game leads over its courses: a low collider to stand on and a high one.</summary>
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

    /// <summary>A cube of one unit whose middle is at the place.</summary>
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

    /// <summary>One frame of the given length, and one of a step's length in which the way is reported.</summary>
    protected void Lead(Body body, Vector3 way)
    {
        body.Move(way);
        Host.Frame(0.02);
    }

    protected static Ear Ear(Component of) => of.SceneObject.Get<Ear>()!;
}
