namespace Segno.Game;

/// <summary>Builds the permanent scene, which stays loaded when the level changes. Other classes add their objects to its nodes.</summary>
public sealed class MainScene
{
    private MainScene()
    {
        // Create this node first, so that its managers awake before all other components.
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

    public SceneObject Controllers { get; }

    /// <summary>The canvas for the interface of a run. `InterfaceCanvas` is drawn over it.</summary>
    public SceneObject BattleCanvas { get; }

    /// <summary>The canvas for the menu and the panels. The following properties are its layers, from back to front.</summary>
    public SceneObject InterfaceCanvas { get; }

    /// <summary>The layer for the menu and the view before a run. It is deactivated shortly after a run starts.</summary>
    public SceneObject MenuScreens { get; }

    /// <summary>The layer for most of the panels that states of the game open.</summary>
    public SceneObject PanelParent { get; }

    /// <summary>The layer for the counters, the tabs of the menu and flying rewards.</summary>
    public SceneObject MenuParent { get; }

    /// <summary>The layer for the loading page and for the fade that covers the screen.</summary>
    public SceneObject Covers { get; }

    public SceneObject Splash { get; }

    public static SceneObject Build()
    {
        var scene = new MainScene();
        CoreObjects.Build(scene);
        StageObjects.Build(scene.Root);
        RunObjects.Build(scene);
        MenuObjects.Build(scene);
        AssistObjects.Build(scene);
        CounterObjects.Build(scene);
        return scene.Root;
    }

    /// <summary>Builds only the objects that are needed to play a level without the menu.</summary>
    public static SceneObject BuildWorld()
    {
        var scene = new MainScene();
        StageObjects.Build(scene.Root);
        RunObjects.Build(scene);
        return scene.Root;
    }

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
