namespace Segno.Engine;

/// <summary>
/// The base of plain managers. An instance is created on first use and registered before <see cref="Created"/> runs, because some managers create
/// each other. A new host creates new instances.
/// </summary>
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

    /// <summary>Called once, after the instance is registered.</summary>
    protected virtual void Created() { }
}
