namespace Segno.Game;

/// <summary>Remembers the last request for a video, so that it can be repeated.</summary>
public sealed class AdCallbackStack : Singleton<AdCallbackStack>
{
    private readonly Stack<Action> actions = new();

    public static void Push(Action? action)
    {
        if (action is not null) Instance.actions.Push(action);
    }

    /// <summary>Repeats the last request, which stays available for a further attempt.</summary>
    public static void InvokeTop()
    {
        if (Instance.actions.TryPeek(out var action)) action();
    }

    public static void Clear() => Instance.actions.Clear();
}
