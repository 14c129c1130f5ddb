using System.Reflection;

namespace Segno.Game;

/// <summary>Copies plain objects field by field, and lists the constants of a type.</summary>
public static class ReflectionListCopier
{
    /// <summary>
    /// Returns a new object with the same values in its public fields. `source` must have exactly the type `T`, because the fields are matched by
    /// their order.
    /// </summary>
    public static T CopyObject<T>(T source) where T : new()
    {
        object copy = new T();
        var (fields, values) = (FieldsOf(typeof(T)), FieldsOf(source!.GetType()));
        for (var i = 0; i < fields.Length; i++) fields[i].SetValue(copy, values[i].GetValue(source));
        return (T)copy;
    }

    public static List<T> CopyList<T>(List<T> source) where T : new() => source.ConvertAll(CopyObject);

    public static FieldInfo[] GetConstantFields(Type type) =>
        [.. type.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy).Where(static field => field.IsLiteral)];

    private static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance);
}
