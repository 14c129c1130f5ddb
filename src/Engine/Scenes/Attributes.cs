using System.Reflection;

namespace Segno.Engine;

/// <summary>
/// Marks a member that scene files can set and clones copy. A marked class is a record of values inside a component. If none of its members is
/// marked, its public writable members count as marked.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>Marks a method or property that scene files may call when a signal is raised.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class SceneCallableAttribute : Attribute;

/// <summary>
/// Marks a component type that scene files may use, together with its derived types. Levels can come from anyone. Therefore, such a component must
/// not change what the player owns, and must not end or block the game.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ForLevelsAttribute : Attribute;

/// <summary>
/// Names members that scene files may set or call without any effect. Examples are settings of a level editor, and values that the component computes.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, AllowMultiple = true)]
public sealed class IgnoredMembersAttribute(params string[] names) : Attribute
{
    public string[] Names { get; } = names;

    internal static bool Contain(Type type, string name) =>
        type.GetCustomAttributes<IgnoredMembersAttribute>(inherit: true).Any(ignored => ignored.Names.Contains(name));
}

/// <summary>
/// Sets the order of updates: components with lower numbers run first. The default is 0. Components with equal numbers run in the order of their
/// creation.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>Marks a static method without parameters that creates the object tree for this resource path.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;

    /// <summary>Whether scene files may use the template.</summary>
    public bool IsForLevels { get; init; }
}
