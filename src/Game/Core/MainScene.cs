namespace Segno.Game;

/// <summary>
/// The scene that outlives the levels, while it is built: each area hangs its own objects into the places below. Nothing is awake until
/// the whole tree is finished.
/// </summary>
public sealed class MainScene
{
    private MainScene()
    {
        // The first to wake: it starts everybody else.
        Controllers = new("MainControllers", Root);
        BattleCanvas = MakeCanvas("BattleCanvas", 0);
        InterfaceCanvas = MakeCanvas("InterfaceCanvas", 10);
        MenuScreens = MakeLayer("MenuScreens");
        PanelParent = MakeLayer("Panels");
        MenuParent = MakeLayer("Counters");
        Covers = MakeLayer("Covers");
        Splash = MakeLayer("Splash");
    }

    public SceneObject Root { get; } = new("MainUI");

    /// <summary>Managers without a place in the world or on the screen.</summary>
    public SceneObject Controllers { get; }

    /// <summary>Canvas of a run, below the rest of the interface.</summary>
    public SceneObject BattleCanvas { get; }

    /// <summary>Everything else of the interface, in the layers below, from back to front.</summary>
    public SceneObject InterfaceCanvas { get; }

    /// <summary>The menu and the view before a run; switched off while one lasts.</summary>
    public SceneObject MenuScreens { get; }

    /// <summary>Panels that the states of the game open.</summary>
    public SceneObject PanelParent { get; }

    /// <summary>Canvas above the panels: counters, and rewards on their way to them.</summary>
    public SceneObject MenuParent { get; }

    /// <summary>Loading page and fade.</summary>
    public SceneObject Covers { get; }

    /// <summary>Hides whatever the start does to the rest.</summary>
    public SceneObject Splash { get; }

    public static SceneObject Build()
    {
        var scene = new MainScene();
        CoreObjects.Build(scene);
        StageObjects.Build(scene);
        RunObjects.Build(scene);
        MenuObjects.Build(scene);
        AssistObjects.Build(scene);
        CounterObjects.Build(scene);
        return scene.Root;
    }

    /// <summary>Line, levels and camera alone: enough to play a level without menu and interface.</summary>
    public static SceneObject BuildWorld()
    {
        var scene = new MainScene();
        StageObjects.Build(scene);
        RunObjects.Build(scene);
        return scene.Root;
    }

    /// <summary>A component that an area built before has put into the scene.</summary>
    public T Get<T>() where T : Component =>
        Root.Find<T>(includeInactive: true) ?? throw new InvalidOperationException($"The main scene has no {typeof(T).Name} yet.");

    private SceneObject MakeCanvas(string name, int order)
    {
        var canvas = SceneObject.Rect(name, Root);
        canvas.Add<Canvas>(component => component.Order = order);
        return canvas;
    }

    private SceneObject MakeLayer(string name)
    {
        var layer = SceneObject.Rect(name, InterfaceCanvas);
        layer.RectTransform.Stretch();
        return layer;
    }
}
