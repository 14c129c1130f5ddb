/*
 * Finds by reflection which members of a structure or authored class are stored, and creates
 * instances to receive them. `Of` decides whether a type qualifies and keeps the answer.
 * `SceneFileReader` then calls `Create` and sets the members that the file names, so the others
 * keep their initial values.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Segno.Engine;

/// <summary>Describes a structure or authored class whose values are stored and copied as a part of a component.</summary>
internal sealed class RecordType
{
    /// <summary>
    /// Concurrent, because any thread may read a scene. The null for an unsuitable type is kept,
    /// too.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, RecordType?> Types = new();

    private readonly Type type;
    private readonly ConstructorInfo? constructor;
    private readonly object?[] defaults = [];

    private RecordType(Type type)
    {
        this.type = type;
        Members = [.. AuthoredMember.In(type, static member => member.IsDefined(typeof(AuthoredAttribute)))];
        // A single marked member turns this fallback off; unmarked public members are then left
        // out.
        if (Members.Length == 0) Members = [.. AuthoredMember.In(type, member => member is FieldInfo { IsPublic: true, IsInitOnly: false }
            || member is PropertyInfo { GetMethod.IsPublic: true } property && (property.CanWrite || property.PropertyType.IsAssignableTo(typeof(IList))))];
        if (type.IsValueType || type.GetConstructor(Type.EmptyTypes) is not null) return;
        // For a constructor `(int size, string name = "a")`, the arguments become 0 and "a".
        constructor = type.GetConstructors()[0];
        defaults = [.. constructor.GetParameters()
            .Select(parameter => parameter.HasDefaultValue
                ? parameter.DefaultValue
                : parameter.ParameterType.IsValueType ? Activator.CreateInstance(parameter.ParameterType) : null)];
    }

    public AuthoredMember[] Members { get; }

    public static RecordType? Of(Type type) => Types.GetOrAdd(type, static type =>
        type.IsDefined(typeof(AuthoredAttribute), inherit: true) || type is { IsValueType: true, IsPrimitive: false, IsEnum: false } ? new(type) : null);

    /// <summary>Returns whether scene files may name this member without any effect.</summary>
    public bool Ignores(string member) => IgnoredMembersAttribute.Contain(type, member);

    /// <summary>
    /// A structure is returned boxed, so members must be set on this object, not on an unboxed
    /// copy.
    /// </summary>
    public object Create() => constructor is null ? Activator.CreateInstance(type)! : constructor.Invoke(defaults);
}
