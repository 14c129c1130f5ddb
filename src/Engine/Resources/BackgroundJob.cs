namespace Segno.Engine;

/// <summary>A background job. Its result is told on the main loop, never inside the call that asked; a routine can wait for it.</summary>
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

    /// <summary>The error, null when there was none.</summary>
    public string? Error { get; private set; }

    internal Task Work { get; }

    bool IWait.IsOver => IsDone;
}
