namespace Segno.Engine;

/// <summary>
/// On a member: templates and scene files set it and clones copy it, whatever its visibility. On a class: it is a record that belongs to its
/// component. All public members of the record are set and copied, too, or only the marked ones if there are any.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>Marks a method or property that scene files may name in their signal entries.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class SceneCallableAttribute : Attribute;

/// <summary>
/// Marks a component type that scene files may use, together with its derived types. Levels can come from anyone. Therefore, whatever its values are,
/// such a component must not change what the player owns, and must not end or block the game.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ForLevelsAttribute : Attribute;

/// <summary>Sets the order of updates: lower numbers run first, 0 is the default, and equal ones run in the order of creation.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>Marks a static method without parameters that creates a detached tree for this resource path.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;

    /// <summary>Whether scene files may use the template.</summary>
    public bool IsForLevels { get; init; }
}
