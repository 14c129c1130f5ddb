using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>The time for which processors have worked, in seconds. Unlike the real time, it does not grow while other programs use the processors.</summary>
public static partial class ProcessorTime
{
    private const double Nanoseconds = 1e-9;
    private const nint CurrentThread = -2;

    // The numbers of the thread's clock.
    private const int LinuxClock = 3;
    private const int MacClock = 16;

    /// <summary>The time that the current thread has worked. If the system does not tell it, this is the real time.</summary>
    public static double OfThread
    {
        get
        {
            if (OperatingSystem.IsWindows() && GetThreadTimes(CurrentThread, out _, out _, out var system, out var own))
                return TimeSpan.FromTicks(system + own).TotalSeconds;
            if ((OperatingSystem.IsLinux() || OperatingSystem.IsMacOS())
                && GetTime(OperatingSystem.IsLinux() ? LinuxClock : MacClock, out var time) == 0)
                return time.Seconds + time.Rest * Nanoseconds;
            return Stopwatch.GetElapsedTime(0).TotalSeconds;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out SystemTime time);

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool GetThreadTimes(nint thread, out long creation, out long end, out long system, out long own);

    private struct SystemTime
    {
        public nint Seconds;
        public nint Rest;
    }
}
