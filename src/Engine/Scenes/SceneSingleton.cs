namespace Segno.Engine;

/// <summary>Finds the component of a type of which only one exists at a time.</summary>
public static class SceneSingleton<T> where T : Component
{
    private static T? instance;
    private static int generation;

    public static T? Instance => Find(includeInactive: false);

    /// <summary>The only component of type `T`, even if its object is inactive.</summary>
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
