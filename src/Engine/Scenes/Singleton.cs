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

/// <summary>The one component of a type: the registered one while it lives, else the first found in the scenes, else none.</summary>
public static class SceneSingleton<T> where T : Component
{
    private static T? instance;
    private static int generation;

    public static T? Instance => Find(includeInactive: false);

    /// <summary>The same for what is off most of the time: a component that is switched off is found, too.</summary>
    public static T? InstanceOrInactive => Find(includeInactive: true);

    public static void Register(T component)
    {
        instance = component;
        generation = EngineHost.Generation;
    }
    private static T? Find(bool includeInactive)
    {
        if (generation == EngineHost.Generation && instance != null) return instance;
        instance = World.Find<T>(includeInactive);
        generation = EngineHost.Generation;
        return instance;
    }
}
