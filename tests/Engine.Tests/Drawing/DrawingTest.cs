namespace Segno.Engine.Tests;

/// <summary>Provides a camera at the origin that looks forward, and reads the passes that reach the graphics device.</summary>
public abstract class DrawingTest : EngineTest
{
    protected DrawingTest()
    {
        var eye = new SceneObject("eye") { Tag = "MainCamera" };
        Camera = eye.Add<Camera>(camera => camera.Near = 1);
        World.Add(eye);
    }

    protected Camera Camera { get; }

    protected static MeshRenderer Box(Vector3 place, Color? color = null, Material? material = null)
    {
        var box = new SceneObject("box");
        box.Transform.Position = place;
        var renderer = box.Add<MeshRenderer>(made =>
        {
            made.Mesh = Mesh.Shape("Cube");
            made.SharedMaterial = material ?? new(Shaders.Diffuse) { Color = color ?? Color.White };
        });
        World.Add(box);
        return renderer;
    }

    /// <summary>Runs a frame and returns the result of `look` for each pass.</summary>
    protected List<T> See<T>(Func<DrawPass, T> look)
    {
        var seen = new List<T>();
        var device = (HeadlessDevices.Graphics)Painter.Device;
        device.Drawn = pass => seen.Add(look(pass));
        Host.Step();
        device.Drawn = null;
        return seen;
    }
}
