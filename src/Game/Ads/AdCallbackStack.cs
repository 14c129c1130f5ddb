namespace Segno.Game;

/// <summary>Remembers how to ask again for the video that was asked for last.</summary>
public sealed class AdCallbackStack : Singleton<AdCallbackStack>
{
    private readonly Stack<Action> actions = new();

    public static void Push(Action? action)
    {
        if (action is not null) Instance.actions.Push(action);
    }

    /// <summary>The action stays, for a further try.</summary>
    public static void InvokeTop()
    {
        if (Instance.actions.TryPeek(out var action)) action();
    }

    public static void Clear() => Instance.actions.Clear();
}
