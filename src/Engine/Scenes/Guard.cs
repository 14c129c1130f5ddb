namespace Segno.Engine;

/// <summary>For whoever calls many parts in a row: what goes wrong in one is logged, and the others still have their turn.</summary>
public static class Guard
{
    /// <summary>Whether it went well.</summary>
    public static bool Call<T>(T part, Action<T> call) where T : Component => Call(part, call, static (part, call) => call(part));

    /// <summary>The same with a value, so that the call can be a static one, which costs nothing.</summary>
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
