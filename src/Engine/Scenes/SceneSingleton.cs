namespace Segno.Engine;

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
