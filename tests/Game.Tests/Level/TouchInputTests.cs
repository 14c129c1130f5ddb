/*
 * Checks which touch calls reach objects in the world when one finger goes down, moves and lifts.
 * Two objects stand left and right of the camera's holder, and each writes the calls it gets into
 * one shared list, so the order across both can be compared.
 */
namespace Segno.Game.Tests;

public class TouchInputTests : StageTest
{
    private readonly List<string> told = [];

    [Fact]
    public void ThingsInTheWorldFeelTheFirstFinger()
    {
        var camera = CameraHolder.INSTANCE!.MainCamera!;
        var (left, right) = (AddThing("left", -6), AddThing("right", 6));
        World.Add(new("Touches")).Add<TouchInput>();
        Host.Step();
        // Before the first touch, the position is -1 in each component.
        Assert.Equal(new(-1), TouchInput.GetLastKnownTouchPosition());

        Host.Press(OnScreen(left));
        Host.Step();
        Host.Step();
        // At this position, the finger has left the left object and touches no other.
        Host.MoveTo(new(1, 1279));
        Host.Step();
        Host.MoveTo(OnScreen(right));
        Host.Step();
        Host.Release();
        Host.Step(3);
        // The right object gets no "down", since the finger was already on the screen when it
        // arrived. It still gets the "up".
        Assert.Equal(["left down", "left exit", "right drag", "right up"], told);
        Assert.Equal(new(OnScreen(right), 0), TouchInput.GetLastKnownTouchPosition());

        TouchInput.InputEnabled = false;
        Host.Press(OnScreen(left));
        Host.Step(2);
        // The count stays at the four calls from before, so the press had no effect.
        Assert.Equal(4, told.Count);

        // The `var` pattern always matches and only names the result, so that x and y can be taken
        // from it.
        Vector2 OnScreen(SceneObject thing) => camera.WorldToScreen(thing.Transform.Position) is var place ? new(place.X, place.Y) : default;
    }

    private SceneObject AddThing(string name, float x)
    {
        var thing = new SceneObject(name);
        thing.Transform.Position = CameraHolder.INSTANCE!.Transform.Position + new Vector3(x, 0, 0);
        thing.Add<SphereCollider>(static ball => ball.Radius = 1);
        thing.Add<Feeler>(feeler => feeler.Told = told);
        return World.Add(thing);
    }

    private sealed class Feeler : Component, ITouchable
    {
        public List<string> Told = [];

        public void OnTouchDown() => Told.Add(SceneObject.Name + " down");
        public void OnTouchDrag() => Told.Add(SceneObject.Name + " drag");
        public void OnTouchUp() => Told.Add(SceneObject.Name + " up");
        public void OnTouchExit() => Told.Add(SceneObject.Name + " exit");
    }
}
