/*
 * Collects by reflection what the engine needs to know about one component type. The constructor
 * reads the attributes and looks for overridden callbacks at once, while the lists of members and
 * callable methods are built at their first use. Component keeps the description in TypeInfo, from
 * which Cloner takes Create and Members.
 */
using System.Reflection;

namespace Segno.Engine;

/// <summary>Describes a component type: its callbacks, authored members and callable methods.</summary>
internal sealed class ComponentType
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly Type type;
    private readonly Lazy<AuthoredMember[]> members;
    private readonly Lazy<MethodInfo[]> callable;

    public ComponentType(Type type)
    {
        this.type = type;
        IsForLevels = type.IsDefined(typeof(ForLevelsAttribute), inherit: true);
        // The attribute is inherited: a derived type without its own order gets that of its base
        // class.
        Order = type.GetCustomAttribute<UpdateOrderAttribute>()?.Order ?? 0;
        HasUpdate = Overrides("Update");
        HasLateUpdate = Overrides("LateUpdate");
        HasPhysicsStep = Overrides("PhysicsStep");
        members = new(() => [.. AuthoredMember.In(type, member => member.IsDefined(typeof(AuthoredAttribute)))]);
        // A setter counts through its property: set_IsEnabled without its first four characters
        // gives IsEnabled, which carries the attribute. GetMethods does not return private methods
        // of base classes, so those cannot be called.
        callable = new(() => [.. type.GetMethods(Any).Where(method => method.IsDefined(typeof(SceneCallableAttribute))
            || method.IsSpecialName
                && method.Name.StartsWith("set_", StringComparison.Ordinal)
                && type.GetProperty(method.Name[4..], Any)?.IsDefined(typeof(SceneCallableAttribute)) == true)]);
    }

    public int Order { get; }

    /// <summary>Whether scene files may use the type.</summary>
    public bool IsForLevels { get; }
    public bool HasUpdate { get; }
    public bool HasLateUpdate { get; }
    public bool HasPhysicsStep { get; }
    public AuthoredMember[] Members => members.Value;

    /// <summary>The methods and property setters that scene files may call.</summary>
    public MethodInfo[] Callable => callable.Value;

    /// <summary>Returns whether scene files may name this member without any effect.</summary>
    public bool Ignores(string member) => IgnoredMembersAttribute.Contain(type, member);

    /// <summary>
    /// Needs a public constructor without parameters. SceneObject is still null afterwards, so the
    /// caller must set it before anything uses it.
    /// </summary>
    public Component Create() => (Component)Activator.CreateInstance(type)!;

    public void CheckRequired(Component component)
    {
        foreach (var member in Members)
            if (member.IsRequired && !Existence.Alive(member.Get(component)))
                Log.Fault($"{type.Name}.{member.Name} is not set on {component.SceneObject.Path}");
    }

    /// <summary>
    /// Searches from the type up to, but not including, Component, so an override in a class
    /// between them counts too. The check of the base definition excludes a method that merely has
    /// the same name, such as one declared with `new`.
    /// </summary>
    private bool Overrides(string callback)
    {
        for (var level = type; level != typeof(Component); level = level.BaseType!)
        {
            var method = level.GetMethod(callback, Any | BindingFlags.DeclaredOnly, Type.EmptyTypes);
            if (method is not null && method.GetBaseDefinition().DeclaringType == typeof(Component)) return true;
        }

        return false;
    }
}
