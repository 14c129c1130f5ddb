namespace Segno.Engine;

/// <summary>
/// Base of plain managers: made at first use, registered before <see cref="Created"/> runs, since some create each other, and forgotten
/// when the host starts anew.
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

    /// <summary>Runs once, after the instance can be found.</summary>
    protected virtual void Created() { }
}
