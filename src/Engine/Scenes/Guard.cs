namespace Segno.Engine;

/// <summary>Runs code of a component. Exceptions are logged instead of thrown, so that the caller can go on with the next component.</summary>
public static class Guard
{
    /// <summary>Calls `call` with the component. Returns false if `call` has thrown an exception.</summary>
    public static bool Call<T>(T part, Action<T> call) where T : Component => Call(part, call, static (part, call) => call(part));

    /// <summary>
    /// Calls `call` with the component and the value `with`. Returns false if `call` has thrown an exception, or if the component's level has exceeded its
    /// budget.
    /// </summary>
    public static bool Call<T, TWith>(T part, TWith with, Action<T, TWith> call) where T : Component
    {
        if (LevelBudget.Stops(part)) return false;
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
