namespace Segno.Engine;

/// <summary>A call that content put into a signal: a method of a component with a fixed argument, or with the signal's own value.</summary>
internal sealed record SceneCall(Component Target, System.Reflection.MethodInfo Method, object? Argument, bool PassesValue)
{
    public void Invoke(object? value)
    {
        if (Target.IsFinished) return;
        var arguments = Array.ConvertAll(Method.GetParameters(), static parameter => parameter.DefaultValue);
        if (PassesValue || Argument is not null) arguments[0] = PassesValue ? value : Argument;
        try { Method.Invoke(Target, arguments); }
        catch (System.Reflection.TargetInvocationException wrapped) when (wrapped.InnerException is { } inner)
        {
            System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(inner);
        }
    }
}
