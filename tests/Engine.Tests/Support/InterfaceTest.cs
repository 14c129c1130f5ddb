namespace Segno.Engine.Tests;

/// <summary>Provides a canvas with the game's fonts in a window of 1080 × 1920 pixels. One canvas unit is one pixel.</summary>
public abstract class InterfaceTest : EngineTest
{
    protected InterfaceTest()
    {
        Host.Resize(1080, 1920);
        Resources.OpenPackage("fonts", ContentFolder);
        Resources.Map("Arial.ttf", "fonts/NotoSans");
        Canvas = SceneObject.Rect("canvas").Add<Canvas>();
        World.Add(Canvas.SceneObject);
        Host.Step();
    }

    protected Canvas Canvas { get; }

    private static string ContentFolder
    {
        get
        {
            var here = new DirectoryInfo(AppContext.BaseDirectory);
            while (here is not null && !File.Exists(Path.Combine(here.FullName, "Segno.slnx"))) here = here.Parent;
            return Path.Combine(here!.FullName, "content");
        }
    }

    /// <summary>Creates a component on a new object. `x` and `y` are the position of its lower left corner.</summary>
    protected T Make<T>(float x, float y, float width, float height, SceneObject? parent = null, Action<T>? fill = null) where T : Component, new()
    {
        var made = SceneObject.Rect(typeof(T).Name);
        made.RectTransform.Place(Vector2.Zero, new(x, y), new(width, height));
        var component = made.Add<T>(component => fill?.Invoke(component));
        made.SetParent(parent ?? Canvas.SceneObject, keepWorldPose: false);
        return component;
    }
}
