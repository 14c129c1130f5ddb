using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Segno.Engine;

/// <summary>The one place that reflects: which components and templates there are, and what of them is authored.</summary>
internal static class TypeTable
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, ComponentType> Types = new();
    private static readonly HashSet<Assembly> Known = [];
    private static readonly Dictionary<string, Type?> Names = [];
    private static readonly Dictionary<string, Func<SceneObject>> TemplateBuilders = [];

    public static IReadOnlyDictionary<string, Func<SceneObject>> Templates => TemplateBuilders;

    public static ComponentType Of(Type type) => Types.GetOrAdd(type, static type => new(type));

    /// <summary>The component type of a name; types that share one are told apart by the end of their namespace, "Triggers.Trigger".</summary>
    public static Type? Named(string name) => Names.GetValueOrDefault(name);

    /// <summary>The name under which scene files know a component type.</summary>
    public static string NameOf(Type type) => Named(type.Name) == type ? type.Name : type.Namespace is { } space ? space[(space.LastIndexOf('.') + 1)..] + "." + type.Name : type.Name;

    public static void Register(Assembly assembly)
    {
        if (!Known.Add(assembly)) return;
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsGenericTypeDefinition)
            {
                // Null marks a name that several types share.
                Names[type.Name] = Names.ContainsKey(type.Name) ? null : type;
                if (type.Namespace is { } space) Names[space[(space.LastIndexOf('.') + 1)..] + "." + type.Name] = type;
            }

            foreach (var method in type.GetMethods(Declared))
            {
                if (!method.IsStatic || method.ReturnType != typeof(SceneObject) || method.GetParameters().Length > 0) continue;
                foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
                    TemplateBuilders[template.Path] = method.CreateDelegate<Func<SceneObject>>();
            }
        }
    }
}

/// <summary>What the engine knows of one component type.</summary>
internal sealed class ComponentType
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly Type type;
    private readonly Lazy<AuthoredMember[]> members;
    private readonly Lazy<MethodInfo[]> callable;

    public ComponentType(Type type)
    {
        this.type = type;
        Order = type.GetCustomAttribute<UpdateOrderAttribute>()?.Order ?? 0;
        HasUpdate = Overrides("Update");
        HasLateUpdate = Overrides("LateUpdate");
        HasPhysicsStep = Overrides("PhysicsStep");
        members = new(() => [.. AuthoredMember.In(type, member => member.IsDefined(typeof(AuthoredAttribute)))]);
        callable = new(() => [.. type.GetMethods(Any).Where(method => method.IsDefined(typeof(SceneCallableAttribute))
            || method.IsSpecialName && method.Name.StartsWith("set_", StringComparison.Ordinal) && type.GetProperty(method.Name[4..], Any)?.IsDefined(typeof(SceneCallableAttribute)) == true)]);
    }

    public int Order { get; }
    public bool HasUpdate { get; }
    public bool HasLateUpdate { get; }
    public bool HasPhysicsStep { get; }
    public AuthoredMember[] Members => members.Value;

    /// <summary>Methods and property setters that scene files may call.</summary>
    public MethodInfo[] Callable => callable.Value;

    public Component Create() => (Component)Activator.CreateInstance(type)!;

    public void CheckRequired(Component component)
    {
        foreach (var member in Members)
            if (member.IsRequired && !Existence.Alive(member.Get(component)))
                Log.Fault($"{type.Name}.{member.Name} is not set on {component.SceneObject.Path}");
    }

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

/// <summary>A plain class marked as authored, or a structure: its public members travel with the component that holds it.</summary>
internal sealed class RecordType
{
    private static readonly ConcurrentDictionary<Type, RecordType?> Types = new();

    private readonly Type type;
    private readonly ConstructorInfo? constructor;
    private readonly object?[] defaults = [];

    private RecordType(Type type)
    {
        this.type = type;
        Members = [.. AuthoredMember.In(type, static member => member.IsDefined(typeof(AuthoredAttribute)))];
        if (Members.Length == 0) Members = [.. AuthoredMember.In(type, member => member is FieldInfo { IsPublic: true, IsInitOnly: false }
            || member is PropertyInfo { GetMethod.IsPublic: true } property && (property.CanWrite || property.PropertyType.IsAssignableTo(typeof(IList))))];
        if (type.IsValueType || type.GetConstructor(Type.EmptyTypes) is not null) return;
        constructor = type.GetConstructors()[0];
        defaults = [.. constructor.GetParameters().Select(parameter => parameter.HasDefaultValue ? parameter.DefaultValue : parameter.ParameterType.IsValueType ? Activator.CreateInstance(parameter.ParameterType) : null)];
    }

    public AuthoredMember[] Members { get; }

    public static RecordType? Of(Type type) => Types.GetOrAdd(type, static type =>
        type.IsDefined(typeof(AuthoredAttribute), inherit: true) || type is { IsValueType: true, IsPrimitive: false, IsEnum: false } ? new(type) : null);

    public object Create() => constructor is null ? Activator.CreateInstance(type)! : constructor.Invoke(defaults);
}

/// <summary>One authored field or property.</summary>
internal sealed class AuthoredMember
{
    private readonly FieldInfo? field;
    private readonly MethodInvoker? getter;
    private readonly MethodInvoker? setter;

    private AuthoredMember(MemberInfo member)
    {
        Name = member.Name;
        field = member as FieldInfo;
        var nullability = new NullabilityInfoContext();
        if (member is PropertyInfo property)
        {
            Type = property.PropertyType;
            getter = MethodInvoker.Create(property.GetMethod!);
            if (property.SetMethod is { } set) setter = MethodInvoker.Create(set);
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
    public Type Type { get; }
    public bool IsSignal { get; }

    /// <summary>A reference that must be there when its tree enters the world.</summary>
    public bool IsRequired { get; }

    public static IEnumerable<AuthoredMember> In(Type type, Func<MemberInfo, bool> isWanted)
    {
        var levels = new Stack<Type>();
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType) levels.Push(level);
        var seen = new HashSet<string>();
        foreach (var level in levels)
            foreach (var member in level.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (member is FieldInfo or PropertyInfo { CanRead: true } && isWanted(member) && seen.Add(member.Name))
                    yield return new(member);
    }

    public object? Get(object owner) => field is not null ? field.GetValue(owner) : getter!.Invoke(owner);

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
