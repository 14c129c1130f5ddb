namespace Segno.Engine;

/// <summary>
/// Base of plain managers: made at first use, registered before <see cref="Initialize"/> runs, since some create each other, and
/// forgotten when the host starts anew.
/// </summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    public static T Instance => throw new NotImplementedException();

    public static bool Exists => throw new NotImplementedException();

    /// <summary>Runs once, after the instance can be found.</summary>
    protected virtual void Created() { }
}

/// <summary>The one component of a type: the registered one while it lives, else the first found in the scenes, else none.</summary>
public static class SceneSingleton<T> where T : Component
{
    public static T? Instance => throw new NotImplementedException();

    public static void Register(T component) => throw new NotImplementedException();
}
