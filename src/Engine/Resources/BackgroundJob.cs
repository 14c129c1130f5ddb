namespace Segno.Engine;

/// <summary>
/// Work on another thread. Its result is delivered in the main loop, never inside the call that started the job. A routine can wait for it.
/// </summary>
public sealed class BackgroundJob<T> : IWait where T : class
{
    public BackgroundJob(Func<T> work, Action<BackgroundJob<T>>? done = null)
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

    /// <summary>The result. Null until the job has finished, and if it has failed.</summary>
    public T? Result { get; private set; }

    /// <summary>The error message if the job has failed, otherwise null.</summary>
    public string? Error { get; private set; }

    internal Task Work { get; }

    bool IWait.IsOver => IsDone;
}
