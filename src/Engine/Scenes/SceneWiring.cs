using System.Reflection;
using System.Text.RegularExpressions;

namespace Segno.Engine;

/// <summary>Makes signals call methods and set properties of components. Scene files write such a call as "Bridge/Door.Open(2)".</summary>
public static partial class SceneWiring
{
    /// <summary>Connects the signal to a method or property of `target`, which receives the given arguments each time the signal is raised.</summary>
    public static void Wire<TCall>(this SignalBase<TCall> signal, Component target, string member, params object[] arguments) where TCall : Delegate =>
        signal.AddCall(Choose(target, member, arguments) ?? throw NoMember(target.SceneObject.Path, member));

    /// <summary>Connects the signal to a method or property of `target`, which receives the signal's value each time the signal is raised.</summary>
    public static void WireValue<TCall>(this SignalBase<TCall> signal, Component target, string member) where TCall : Delegate =>
        signal.AddCall(ChooseForValue(target, member, signal.GetType()) ?? throw NoMember(target.SceneObject.Path, member));

    /// <summary>Reads a call from a scene file. Returns null if the target ignores it.</summary>
    internal static SceneCall? Read(string entry, Type signalType, ScenePaths paths)
    {
        if (Entry().Match(entry) is not { Success: true } match) throw new FormatException($"\"{entry}\" is no call such as \"Bridge/Door.Open(2)\"");
        var (path, member, text) = (match.Groups[1].Value, match.Groups[2].Value, match.Groups[3].Value);
        IEnumerable<Component> found = path.Contains(':') ? paths.Find(path, typeof(Component)) is { } named ? [named] : []
            : paths.Find(path)?.Components ?? throw new FormatException($"there is no object {path}");
        Component[] targets = [.. found.Where(static target => target.TypeInfo.IsForLevels)];
        if (!Array.Exists(targets, target => Named(target, member).Any()) && Array.Exists(targets, target => target.TypeInfo.Ignores(member))) return null;
        var arguments = text is "" or "value" ? [] : DataText.ReadLiterals(text);
        foreach (var target in targets)
            if ((text == "value" ? ChooseForValue(target, member, signalType) : Choose(target, member, arguments)) is { } call) return call;
        throw NoMember(path, $"{member}({text})");
    }

    internal static string? Write(SceneCall call, Type signalType, ScenePaths paths)
    {
        var member = call.Method.IsSpecialName ? call.Method.Name[4..] : call.Method.Name;
        var end = $".{member}({(call.PassesValue ? "value" : string.Join(", ", call.Arguments.Select(DataText.WriteLiteral)))})";
        if (paths.To(call.Target.SceneObject) is not { } path) return null;
        return ReferenceEquals(Read(path + end, signalType, paths)?.Target, call.Target) ? path + end : paths.To(call.Target) + end;
    }

    /// <summary>Returns a call of the overload that fits the arguments best; null if none fits.</summary>
    internal static SceneCall? Choose(Component target, string member, object[] arguments)
    {
        var methods = Named(target, member).Where(method => Takes(method, arguments.Length)).ToArray();
        foreach (var isExact in (ReadOnlySpan<bool>)[true, false])
            foreach (var method in methods)
                if (Fit(method.GetParameters(), arguments, isExact) is { } fitting) return new(target, method, fitting, false);
        return null;
    }

    private static object[]? Fit(ParameterInfo[] parameters, object[] arguments, bool isExact)
    {
        var fitting = new object[arguments.Length];
        for (var i = 0; i < arguments.Length; i++)
        {
            var wanted = parameters[i].ParameterType;
            if (arguments[i].GetType() == wanted) fitting[i] = arguments[i];
            else if (isExact) return null;
            // An integer also fits a float parameter, and a string can name a member of an enumeration.
            else if (arguments[i] is int number && wanted == typeof(float)) fitting[i] = (float)number;
            else if (arguments[i] is string name && wanted.IsEnum && Enum.IsDefined(wanted, name)) fitting[i] = Enum.Parse(wanted, name);
            else return null;
        }

        return fitting;
    }

    private static SceneCall? ChooseForValue(Component target, string member, Type signalType) =>
        signalType.GenericTypeArguments is [var type, ..]
            && Named(target, member).FirstOrDefault(method => Takes(method, 1) && Wanted(method).IsAssignableFrom(type)) is { } method
            ? new(target, method, [], true) : null;

    private static IEnumerable<MethodInfo> Named(Component target, string member) =>
        target.TypeInfo.Callable.Where(method => method.Name == member || method.IsSpecialName && method.Name.AsSpan(4).SequenceEqual(member))
            .OrderBy(static method => method.GetParameters().Length);

    // Returns whether the method can be called with this number of arguments. Parameters with default values can be left out.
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
