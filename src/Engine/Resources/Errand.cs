namespace Segno.Engine;

/// <summary>Work beside the main loop. What comes of it is told there, never inside the call that asked; a routine can wait for it.</summary>
public sealed class Errand<T> : IWait where T : class
{
    public Errand(Func<T> work, Action<Errand<T>>? done = null)
    {
        var task = Task.Run(work);
        Work = task;
        Background.Await(task, () =>
        {
            IsDone = true;
            if (task.IsCompletedSuccessfully) Result = task.Result;
            else Error = task.Exception!.InnerException!.Message;
            done?.Invoke(this);
        });
    }

    public bool IsDone { get; private set; }

    /// <summary>Null until it is done, and when it has failed.</summary>
    public T? Result { get; private set; }

    /// <summary>What went wrong, null when nothing did.</summary>
    public string? Error { get; private set; }

    internal Task Work { get; }

    bool IWait.IsOver => IsDone;
}
