using System.Collections;

namespace Segno.Engine;

/// <summary>The list types that authored members may have: arrays, lists and their interfaces.</summary>
internal static class ListType
{
    /// <summary>Returns the type of the items, or null if the type is no list.</summary>
    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType()
            : type.GenericTypeArguments is [var item] && !item.IsByRefLike && type.IsAssignableFrom(typeof(List<>).MakeGenericType(item)) ? item : null;

    public static IList Create(Type item) => (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item))!;
}
