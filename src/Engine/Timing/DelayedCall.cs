namespace Segno.Engine;

/// <summary>A call that waits on the scaled clock, once or again and again.</summary>
public sealed class DelayedCall
{
    public bool IsPending => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();

    /// <summary>Cancels the owner's waiting calls of this method.</summary>
    public static void Cancel(Component owner, Action call) => throw new NotImplementedException();
    public static void CancelAll(Component owner) => throw new NotImplementedException();
    public static bool IsWaiting(Component owner, Action call) => throw new NotImplementedException();
}
