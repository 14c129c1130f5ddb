namespace Segno.Engine;

/// <summary>
/// A member that templates and scene files fill and clones copy, whatever its visibility. On a class: a plain record that belongs to the
/// component that holds it, so that all its public members are filled and copied with it, or only the marked ones where there are such.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>A method or property that scene files may name in their signal entries.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class SceneCallableAttribute : Attribute;

/// <summary>
/// A component type that scene files may name, with all that derive from it. Levels come from anywhere: nothing that such a component does by
/// itself, with any values, or when it is called may touch what the player owns, end the game or hold it up.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ForLevelsAttribute : Attribute;

/// <summary>Lower numbers update first; the default is 0, equal ones go in creation order.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>Marks a static method without parameters that builds a detached tree for the given resource path.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;

    /// <summary>Scene files may name it, and what stands in it.</summary>
    public bool IsForLevels { get; init; }
}
