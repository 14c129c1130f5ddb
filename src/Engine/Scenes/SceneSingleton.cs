namespace Segno.Engine;

/// <summary>Finds the only component of a type. Returns null if there is none.</summary>
public static class SceneSingleton<T> where T : Component
{
    private static T? instance;
    private static int generation;

    public static T? Instance => Find(includeInactive: false);

    /// <summary>The component, even if its object is inactive.</summary>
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
