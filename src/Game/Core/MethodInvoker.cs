namespace Segno.Game;

/// <summary>Runs calls a number of frames later; calls that fall due together run the newest first.</summary>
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

    /// <summary>0 is the next frame; never inside this call.</summary>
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
        // Calls may add and remove others while the list is walked; the mark keeps each from being counted twice.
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

        // One that failed stays in the list until the next frame and must not run again.
        public void Invoke()
        {
            if (isInvoked) return;
            isInvoked = true;
            action(arguments);
        }
    }
}
