using System.Collections;

namespace Segno.Engine;

/// <summary>
/// A method that runs in steps over many frames. It may yield null (next frame), a <see cref="Wait"/>, another routine or anything
/// that implements <see cref="IWait"/>.
/// </summary>
public sealed class Routine : IWait
{
    public bool IsRunning => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public static void StopAll(Component owner) => throw new NotImplementedException();

    /// <summary>For plain objects: runs on a permanent host.</summary>
    public static Routine RunForever(IEnumerator steps) => throw new NotImplementedException();

    bool IWait.IsOver => !IsRunning;
}

/// <summary>Something a routine can wait for.</summary>
public interface IWait
{
    bool IsOver { get; }
}

/// <summary>The waits of a routine; each lasts at least one frame.</summary>
public static class Wait
{
    public static object? NextFrame => null;
    public static IWait Seconds(float seconds) => throw new NotImplementedException();
    public static IWait RealSeconds(float seconds) => throw new NotImplementedException();
    public static IWait Until(Func<bool> condition) => throw new NotImplementedException();

    /// <summary>After drawing, before the destroyed objects go.</summary>
    public static IWait EndOfFrame => throw new NotImplementedException();
}
