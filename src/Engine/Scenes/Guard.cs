namespace Segno.Engine;

/// <summary>
/// Calls methods of components. An exception is logged and does not reach the caller, so that the remaining components are still called.
/// </summary>
public static class Guard
{
    /// <summary>Calls the part and returns whether it succeeded.</summary>
    public static bool Call<T>(T part, Action<T> call) where T : Component => Call(part, call, static (part, call) => call(part));

    /// <summary>Calls the part with a value, so that a static lambda without allocations can be used.</summary>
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
