namespace Segno.Engine;

/// <summary>The progress of loading or unloading a scene. Routines can wait for it.</summary>
public sealed class SceneLoading : IWait
{
    private Task<SceneObject>? reading;

    private SceneLoading(string name) => Name = name;

    public bool IsDone { get; private set; }
    public float Progress => IsDone ? 1 : IsRead ? 0.9f : 0;
    public Scene? Scene { get; private set; }

    /// <summary>The error message if loading has failed, otherwise null.</summary>
    public string? Error { get; private set; }

    internal string Name { get; }
    internal bool IsUnloading { get; private init; }
    internal bool IsFromPackage { get; private init; }

    // Whether the attempt to read the scene file has ended. If the game runs without a window, this property reads the file itself.
    internal bool IsRead
    {
        get
        {
            if (reading is null) return false;
            if (EngineHost.IsHeadless && reading.Status == TaskStatus.Created) reading.RunSynchronously();
            return reading.IsCompleted;
        }
    }

    bool IWait.IsOver => IsDone;

    // Creates the loading operation for a scene file. If the game has a window, a separate thread reads the file.
    internal static SceneLoading OfFile(string path)
    {
        var isFromPackage = !SceneFile.IsOwn(path);
        var reading = new Task<SceneObject>(() => LevelBudget.Read(() => SceneFile.Load(path), isFromPackage), TaskCreationOptions.LongRunning);
        if (!EngineHost.IsHeadless) reading.Start(TaskScheduler.Default);
        return new(path[(path.LastIndexOf('/') + 1)..]) { reading = reading, IsFromPackage = isFromPackage };
    }

    internal static SceneLoading Away(Scene scene) => new(scene.Name) { Scene = scene, IsUnloading = true };

    internal SceneObject? Build()
    {
        try
        {
            return reading!.GetAwaiter().GetResult();
        }
        catch (Exception exception)
        {
            Error = exception.Message;
            Log.Error($"Scene {Name} could not be loaded: {exception.Message}");
            IsDone = true;
            return null;
        }
    }

    internal void Finish(Scene? scene)
    {
        Scene = scene ?? Scene;
        IsDone = true;
    }
}
