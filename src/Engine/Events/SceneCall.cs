namespace Segno.Engine;

/// <summary>
/// A listener of a signal that scene files can store: a method of a component with fixed arguments, or with the value of the signal.
/// </summary>
internal sealed record SceneCall(Component Target, System.Reflection.MethodInfo Method, object[] Arguments, bool PassesValue)
{
    private const int MaxNested = 50;
    private const int MaxTogether = 10_000;

    // These counters are shared by all calls, because a scene file can make calls trigger each other in a circle. Then the whole circle must end, not
    // only the call that exceeds a limit.
    private static int depth, together;
    private static bool isCut;

    public void Invoke(object? value)
    {
        if (Target.IsFinished || isCut) return;
        if (depth == 0) together = 0;
        if (depth == MaxNested || ++together > MaxTogether)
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
