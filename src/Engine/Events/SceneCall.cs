namespace Segno.Engine;

/// <summary>A call that content put into a signal: a method of a component with fixed arguments, or with the signal's own value.</summary>
internal sealed record SceneCall(Component Target, System.Reflection.MethodInfo Method, object[] Arguments, bool PassesValue)
{
    private const int MostNested = 50;
    private const int MostTogether = 10_000;

    // Each call stands in a guard of its own. Where content has wired them in a circle, the whole of it must end, not one link.
    private static int depth, together;
    private static bool isCut;

    public void Invoke(object? value)
    {
        if (Target.IsFinished || isCut) return;
        if (depth == 0) together = 0;
        if (depth == MostNested || ++together > MostTogether)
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
