namespace Segno.Game;

/// <summary>Lets a list be used as a queue. The first element is removed first.</summary>
public static class ListExtensions
{
    public static void Enqueue<T>(this List<T> list, T item) => list.Add(item);

    public static T Dequeue<T>(this List<T> list)
    {
        var first = list.Peek();
        list.RemoveAt(0);
        return first;
    }

    public static T Peek<T>(this List<T> list) =>
        list.Count > 0 ? list[0] : throw new InvalidOperationException($"The Queue<{typeof(T).FullName}> is empty.");
}
