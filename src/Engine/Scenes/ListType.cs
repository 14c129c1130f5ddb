using System.Collections;

namespace Segno.Engine;

/// <summary>The kinds of list that authored members may have: arrays, lists, and interfaces that a list serves.</summary>
internal static class ListType
{
    /// <summary>The type of the items; null when it is no list.</summary>
    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType()
            : type.GenericTypeArguments is [var item] && !item.IsByRefLike && type.IsAssignableFrom(typeof(List<>).MakeGenericType(item)) ? item : null;

    public static IList Create(Type item) => (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item))!;
}
