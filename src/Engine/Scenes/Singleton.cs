namespace Segno.Engine;

/// <summary>The base of managers that are not components. The instance is created on first use.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    private static T? instance;
    private static int generation;

    public static T Instance
    {
        get
        {
            if (Exists) return instance!;
            instance = new T();
            generation = EngineHost.Generation;
            instance.Created();
            return instance;
        }
    }

    public static bool Exists => instance is not null && generation == EngineHost.Generation;

    /// <summary>Initializes the manager. Called once, after the instance was created.</summary>
    protected virtual void Created() { }
}
