using System.Collections.Concurrent;
using System.Reflection;

namespace Segno.Engine;

/// <summary>Finds component types, templates and authored members by reflection.</summary>
internal static class TypeTable
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, ComponentType> Types = new();
    private static readonly HashSet<Assembly> Known = [];
    private static readonly Dictionary<string, Type?> Names = [];
    private static readonly Dictionary<string, Func<SceneObject>> TemplateBuilders = [];
    private static readonly HashSet<string> LevelTemplates = [];

    public static IReadOnlyDictionary<string, Func<SceneObject>> Templates => TemplateBuilders;

    public static ComponentType Of(Type type) => Types.GetOrAdd(type, static type => new(type));

    /// <summary>Returns whether scene files may use the template.</summary>
    public static bool IsForLevels(string template) => LevelTemplates.Contains(template);

    /// <summary>
    /// Returns the component type with this name in scene files, or null. To tell types with the same name apart, the name can begin with the end of the
    /// namespace, as in "Triggers.Trigger".
    /// </summary>
    public static Type? Named(string name) => Names.GetValueOrDefault(name);

    /// <summary>Returns the name of a component type for scene files.</summary>
    public static string NameOf(Type type) =>
        Named(type.Name) == type ? type.Name : type.Namespace is { } space ? space[(space.LastIndexOf('.') + 1)..] + "." + type.Name : type.Name;

    public static void Register(Assembly assembly)
    {
        if (!Known.Add(assembly)) return;
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsGenericTypeDefinition)
            {
                // If two types share a name, the one in the outer namespace gets it. If neither namespace contains the other, no type gets it.
                Names[type.Name] = Names.TryGetValue(type.Name, out var other) ? Outer(type, other) : type;
                if (type.Namespace is { } space) Names[space[(space.LastIndexOf('.') + 1)..] + "." + type.Name] = type;
            }

            foreach (var method in type.GetMethods(Declared))
            {
                if (!method.IsStatic || method.ReturnType != typeof(SceneObject) || method.GetParameters().Length > 0) continue;
                foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
                {
                    TemplateBuilders[template.Path] = method.CreateDelegate<Func<SceneObject>>();
                    if (template.IsForLevels) LevelTemplates.Add(template.Path);
                }
            }
        }

        static Type? Outer(Type one, Type? other) => Holds(one, other) ? one : Holds(other, one) ? other : null;

        static bool Holds(Type? outer, Type? inner) => inner?.Namespace?.StartsWith(outer?.Namespace + ".", StringComparison.Ordinal) == true;
    }
}
