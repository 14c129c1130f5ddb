namespace Segno.Engine;

/// <summary>
/// Calls components one by one, for example the listeners of an event. An exception is logged instead of thrown, so that the remaining components are
/// still called.
/// </summary>
public static class Guard
{
    /// <summary>Calls `call` with the component. Returns false if it has thrown an exception.</summary>
    public static bool Call<T>(T part, Action<T> call) where T : Component => Call(part, call, static (part, call) => call(part));

    /// <summary>Calls `call` with the component and a value, so that the lambda can be static and needs no allocation.</summary>
    public static bool Call<T, TWith>(T part, TWith with, Action<T, TWith> call) where T : Component
    {
        try
        {
            call(part, with);
            return true;
        }
        catch (Exception exception)
        {
            Log.Caught(exception, $"{part.GetType().Name} on {part.SceneObject.Path}");
            return false;
        }
    }
}
