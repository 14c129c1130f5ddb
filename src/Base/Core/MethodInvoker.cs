namespace Segno.Game;

/// <summary>Runs calls after a number of frames. Calls that are due in the same frame run in reverse order of adding.</summary>
[UpdateOrder(-100)]
public sealed class MethodInvoker : Component
{
    private readonly List<ActionToCall> actions = [];
    private long step;

    public delegate void Method(object[] args);

    public static MethodInvoker Instance
    {
        get
        {
            var invoker = SceneSingleton<MethodInvoker>.Instance;
            if (invoker != null) return invoker;
            invoker = World.Add(new("MethodInvokerInstanceObject")).Add<MethodInvoker>();
            SceneSingleton<MethodInvoker>.Register(invoker);
            return invoker;
        }
    }

    /// <summary>Calls a method after some frames. 0 means the next update.</summary>
    public void CallAfterFrames(Method? actionToCall, int framesToWait, params object[] args)
    {
        if (actionToCall is null) return;
        actions.Add(new(actionToCall, framesToWait + 1, args) { SeenIn = step });
        IsEnabled = true;
    }

    /// <summary>Cancels the newest waiting call of this method.</summary>
    public void RemoveInvokedMethod(Method actionToRemove)
    {
        var index = actions.FindLastIndex(waiting => waiting.Action.Equals(actionToRemove));
        if (index >= 0) actions.RemoveAt(index);
    }

    protected override void Update()
    {
        step++;
        // Calls can change the list during the loop. `SeenIn` prevents that an entry is counted twice in a frame.
        for (var i = actions.Count - 1; i >= 0; i--)
        {
            if (i >= actions.Count || actions[i] is not { } waiting || waiting.SeenIn == step) continue;
            waiting.SeenIn = step;
            if (--waiting.Frames > 0) continue;
            waiting.Invoke();
            actions.Remove(waiting);
        }

        if (actions.Count == 0) IsEnabled = false;
    }

    protected override void OnDestroy() => actions.Clear();

    private sealed class ActionToCall(Method action, int frames, object[] arguments)
    {
        private bool isInvoked;

        public Method Action => action;
        public int Frames { get; set; } = frames;
        public long SeenIn { get; set; }

        // If the call throws an exception, the entry stays in the list for another frame. `isInvoked` prevents a second call.
        public void Invoke()
        {
            if (isInvoked) return;
            isInvoked = true;
            action(arguments);
        }
    }
}
