/*
 * Gives fields and properties one common way to be read and written through reflection. In finds
 * the members of a type that a filter accepts and wraps each one. Get and Set then work on
 * whichever object the caller passes, so one instance can serve many owners.
 */
using System.Collections;
using System.Reflection;
using System.Text;

namespace Segno.Engine;

/// <summary>A field or property that scene files can set and that clones copy.</summary>
internal sealed class AuthoredMember
{
    private readonly FieldInfo? field;
    private readonly MethodInvoker? getter;
    private readonly MethodInvoker? setter;

    private AuthoredMember(MemberInfo member)
    {
        Name = member.Name;
        TextName = Encoding.UTF8.GetBytes(Name);
        field = member as FieldInfo;
        var nullability = new NullabilityInfoContext();
        if (member is PropertyInfo property)
        {
            Type = property.PropertyType;
            getter = MethodInvoker.Create(property.GetMethod!);
            if (property.SetMethod is { } set) setter = MethodInvoker.Create(set);
            // Only a reference type declared as not nullable is required. Both int and int? are
            // value types, so neither is.
            IsRequired = !Type.IsValueType && nullability.Create(property).ReadState == NullabilityState.NotNull;
        }
        else
        {
            Type = field!.FieldType;
            IsRequired = !Type.IsValueType && nullability.Create(field).ReadState == NullabilityState.NotNull;
        }

        IsSignal = Type.IsAssignableTo(typeof(ISignal));
    }

    public string Name { get; }

    /// <summary>The member's name in UTF-8, to compare it with the text of a scene file.</summary>
    public byte[] TextName { get; }
    public Type Type { get; }
    public bool IsSignal { get; }

    /// <summary>Whether the member must not be null when its object enters the world.</summary>
    public bool IsRequired { get; }

    public static IEnumerable<AuthoredMember> In(Type type, Func<MemberInfo, bool> isWanted)
    {
        // The stack reverses the walk from the type up to its bases, so base members come first.
        // Reading level by level also finds private members of base classes. If a base and a
        // derived class both have an accepted member with the same name, only the base one is
        // returned.
        var levels = new Stack<Type>();
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType) levels.Push(level);
        var seen = new HashSet<string>();
        foreach (var level in levels)
            foreach (var member in level.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (member is FieldInfo or PropertyInfo { CanRead: true } && isWanted(member) && seen.Add(member.Name))
                    yield return new(member);
    }

    public object? Get(object owner) => field is not null ? field.GetValue(owner) : getter!.Invoke(owner);

    /// <summary>
    /// A property without a setter keeps its own list and only gets new items. The value must then
    /// be a different list, because Clear runs before its items are read. Without a setter or a
    /// list, nothing changes.
    /// </summary>
    public void Set(object owner, object? value)
    {
        if (field is not null) field.SetValue(owner, value);
        else if (setter is not null) setter.Invoke(owner, value);
        else if (Get(owner) is IList own)
        {
            own.Clear();
            foreach (var item in (IList)value!) own.Add(item);
        }
    }
}
