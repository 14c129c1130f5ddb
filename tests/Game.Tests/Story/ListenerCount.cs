/*
 * Sums the live listeners of signals by reflection. Take gathers the static fields of the types
 * and the instance fields of managers and components, Sum picks the fields that hold signals, and
 * CountOf counts the listeners of one signal. The members instance, listeners, IsDead and IsEnded
 * are looked up by name, so renaming one of them breaks the count without a compile error.
 */
using System.Reflection;

namespace Segno.Game.Tests;

/// <summary>Counts the listeners of all signals in the game's classes, managers and components.</summary>
internal static class ListenerCount
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private const BindingFlags Shared = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Static fields of an open generic type cannot be read, so such types are left out.
    /// </summary>
    private static readonly Type[] Types = 
    [
        .. WholeGame.Assemblies.SelectMany(static program => program.GetTypes()).Where(static type => !type.ContainsGenericParameters),
    ];

    public static int Take()
    {
        // Finds the managers through their closed Singleton base and reads the stored instance;
        // OfType drops those that are still null.
        var managers = Types.Select(static type => type.BaseType).OfType<Type>()
            .Where(static parent => parent.IsGenericType && parent.GetGenericTypeDefinition() == typeof(Singleton<>))
            .Select(static parent => parent.GetField("instance", Shared)!.GetValue(null)).OfType<object>();
        return Types.Sum(static type => Sum(type, Shared, null))
            + managers.Concat(World.FindAll<Component>(includeInactive: true)).Sum(static owner => Sum(owner.GetType(), Own, owner));
    }

    private static int Sum(Type type, BindingFlags members, object? owner) =>
        type.GetFields(members).Where(static field => !field.IsLiteral && IsSignal(field.FieldType)).Sum(field => CountOf(field.GetValue(owner)));

    private static bool IsSignal(Type? type) =>
        type is not null && (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(SignalBase<>) || IsSignal(type.BaseType));

    private static int CountOf(object? signal)
    {
        // The listeners belong to SignalBase, so the loop climbs from the runtime type to that
        // base. A null signal has no type, ends the loop at once and counts 0.
        var type = signal?.GetType();
        while (type is { IsGenericType: false } || type is not null && type.GetGenericTypeDefinition() != typeof(SignalBase<>)) type = type.BaseType;
        if (type?.GetField("listeners", Own)!.GetValue(signal) is not Array listeners) return 0;
        // A removed listener stays in the array for a while.
        return listeners.OfType<object>().Count(static listener => !Is(listener, "IsDead") && !Is(listener, "IsEnded"));

        static bool Is(object listener, string state) => (bool)listener.GetType().GetProperty(state)!.GetValue(listener)!;
    }
}
