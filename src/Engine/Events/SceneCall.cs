namespace Segno.Engine;

/// <summary>
/// A listener that scene files can store: it calls a method of a component when a signal is raised. The method receives the stored arguments. If
/// `PassesValue` is true, the first argument is the value of the signal.
/// </summary>
internal sealed record SceneCall(Component Target, System.Reflection.MethodInfo Method, object[] Arguments, bool PassesValue)
{
    private const int MaxNested = 50;

    // The number of nested calls. The limit stops calls that trigger each other without end.
    private static int depth;
    private static bool isCut;

    public void Invoke(object? value)
    {
        if (Target.IsFinished || isCut || LevelBudget.IsExceeded) return;
        LevelBudget.CountCall();
        if (depth == MaxNested)
        {
            isCut = true;
            throw new InvalidOperationException($"Calls lead to themselves: {Target.SceneObject.Path}.{Method.Name}");
        }

        var arguments = Array.ConvertAll(Method.GetParameters(), static parameter => parameter.DefaultValue);
        Arguments.CopyTo(arguments, 0);
        if (PassesValue) arguments[0] = value;
        depth++;
        try { Method.Invoke(Target, arguments); }
        catch (System.Reflection.TargetInvocationException wrapped) when (wrapped.InnerException is { } inner)
        {
            System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(inner);
        }
        finally
        {
            if (--depth == 0) isCut = false;
        }
    }
}
