using System.Reflection;
using System.Text.RegularExpressions;

namespace Segno.Engine;

/// <summary>
/// Calls that belong to the content: a signal calls a member marked as scene-callable, with a fixed value or with its own. Scene files hold
/// them as "Bridge/Door.Open(2)", where the literal picks the overload, or as "Bridge/Door.Follow(value)".
/// </summary>
public static partial class SceneWiring
{
    /// <summary>Wires the signal to a method or property of the target, with at most one whole number, float, bool or text.</summary>
    public static void Wire<TCall>(this SignalBase<TCall> signal, Component target, string member, object? argument = null) where TCall : Delegate =>
        signal.AddCall(Choose(target, member, argument) ?? throw NoMember(target.SceneObject.Path, member));

    /// <summary>Wires the signal so that it hands over its own value.</summary>
    public static void WireValue<TCall>(this SignalBase<TCall> signal, Component target, string member) where TCall : Delegate =>
        signal.AddCall(ChooseForValue(target, member, signal.GetType()) ?? throw NoMember(target.SceneObject.Path, member));

    internal static SceneCall Read(string entry, Type signalType, ScenePaths paths)
    {
        if (Entry().Match(entry) is not { Success: true } match) throw new FormatException($"\"{entry}\" is no call such as \"Bridge/Door.Open(2)\"");
        var (path, member, text) = (match.Groups[1].Value, match.Groups[2].Value, match.Groups[3].Value);
        var argument = text is "" or "value" ? null : DataText.ReadLiteral(text);
        IEnumerable<Component> targets = path.Contains(':') ? paths.Find(path, typeof(Component)) is { } named ? [named] : []
            : paths.Find(path)?.Components ?? throw new FormatException($"there is no object {path}");
        foreach (var target in targets.Where(static target => target.TypeInfo.IsForLevels))
            if ((text == "value" ? ChooseForValue(target, member, signalType) : Choose(target, member, argument)) is { } call) return call;
        throw NoMember(path, $"{member}({text})");
    }

    internal static string? Write(SceneCall call, Type signalType, ScenePaths paths)
    {
        var member = call.Method.IsSpecialName ? call.Method.Name[4..] : call.Method.Name;
        var end = $".{member}({(call.PassesValue ? "value" : call.Argument is null ? "" : DataText.WriteLiteral(call.Argument))})";
        if (paths.To(call.Target.SceneObject) is not { } path) return null;
        return ReferenceEquals(Read(path + end, signalType, paths).Target, call.Target) ? path + end : paths.To(call.Target) + end;
    }

    /// <summary>The overload that takes the argument; null when the target has none.</summary>
    internal static SceneCall? Choose(Component target, string member, object? argument)
    {
        var methods = Named(target, member);
        if (argument is null) return methods.FirstOrDefault(method => Takes(method, 0)) is { } plain ? new(target, plain, null, false) : null;
        var single = methods.Where(method => Takes(method, 1)).ToArray();
        if (Array.Find(single, method => Wanted(method) == argument.GetType()) is { } exact) return new(target, exact, argument, false);
        if (argument is string name && Array.Find(single, method => Wanted(method).IsEnum && Enum.IsDefined(Wanted(method), name)) is { } choice)
            return new(target, choice, Enum.Parse(Wanted(choice), name), false);
        // A whole number serves where only a float is wanted.
        return argument is int number && Array.Find(single, method => Wanted(method) == typeof(float)) is { } wider
            ? new(target, wider, (float)number, false)
            : null;
    }

    private static SceneCall? ChooseForValue(Component target, string member, Type signalType) =>
        signalType.GenericTypeArguments is [var type, ..]
            && Named(target, member).FirstOrDefault(method => Takes(method, 1) && Wanted(method).IsAssignableFrom(type)) is { } method
            ? new(target, method, null, true) : null;

    private static IEnumerable<MethodInfo> Named(Component target, string member) =>
        target.TypeInfo.Callable.Where(method => method.Name == member || method.IsSpecialName && method.Name.AsSpan(4).SequenceEqual(member))
            .OrderBy(static method => method.GetParameters().Length);

    // What it is not given has a usual value.
    private static bool Takes(MethodInfo method, int arguments)
    {
        var parameters = method.GetParameters();
        return parameters.Length >= arguments && parameters.Skip(arguments).All(static parameter => parameter.HasDefaultValue);
    }

    private static Type Wanted(MethodInfo method) => method.GetParameters()[0].ParameterType;

    private static FormatException NoMember(string path, string member) => new($"{path} has no scene-callable {member}");

    [GeneratedRegex(@"^(.*?)\.(\w+)\((.*)\)$", RegexOptions.Singleline)]
    private static partial Regex Entry();
}
