using System.Diagnostics;

namespace Segno.Engine;

/// <summary>
/// Limits what a level can cost, because a small file from an unknown source can ask for any amount of work and memory. The limits apply while a scene from
/// a file is loaded. If the level exceeds one, its components stop, and <see cref="Exceeded"/> asks the game to unload the level. The time is only limited
/// for scenes from packages: the game's own levels must also open on slow computers.
/// </summary>
public static class LevelBudget
{
    /// <summary>The largest number of components in the world, with those of the game and all copies.</summary>
    internal const int MaxParts = 100_000;

    /// <summary>The largest number of objects inside each other.</summary>
    internal const int MaxDepth = 250;

    /// <summary>The largest number of bytes of all decoded pictures and sounds that a level file names.</summary>
    internal const long MaxBytes = 160_000_000;

    /// <summary>The largest number of pixels that are painted to draw all vector pictures of a level once. Shapes that cover each other all count.</summary>
    internal const long MaxPainted = 60_000_000;

    // The largest number of calls from scene files in one frame.
    private const int MaxCalls = 30_000;

    // The processor time in seconds that one frame with a scene from a package, or the reading of its file, may take on a usual computer.
    private const double MaxTime = 0.7;

    // After the end of the budget, everything that still takes longer than this in the same frame is interrupted, too.
    private const double TimeAfterEnd = 0.02;

    private const int StepsBetweenChecks = 100;
    private const string TooMuchWork = "too much work in one frame";

    // To measure the speed of the computer, so many numbers are sorted. A usual computer needs so many seconds for that.
    private const int SortedNumbers = 200_000;
    private const double UsualSortingTime = 0.013;

    // Each thread has its own time: a file can be read while another level is still played.
    [ThreadStatic] private static int steps;
    [ThreadStatic] private static bool isLimited;
    [ThreadStatic] private static bool isReading;
    [ThreadStatic] private static long start;
    [ThreadStatic] private static double startOfWork;
    [ThreadStatic] private static double allowedTime;

    private static (long Time, double Work)? drawing;
    private static int calls;
    private static string? problem;
    private static double? slowness;
    private static double imitatedSlowness = 1;

    /// <summary>Raised at the start of a frame after a level has exceeded its budget, with the reason. The game has to unload the level.</summary>
    public static Signal<string> Exceeded = new();

    /// <summary>Whether the loaded level has exceeded its budget. Until it is unloaded, its components are not called.</summary>
    public static bool IsExceeded { get; private set; }

    /// <summary>Makes the work of levels count as if the computer needed so many times longer for it.</summary>
    internal static void ImitateSlowness(double factor) => imitatedSlowness = factor;

    /// <summary>Counts a small piece of work. Throws a <see cref="LevelBudgetException"/> if the time is over.</summary>
    public static void Spend()
    {
        if (--steps < 0 && IsTimeOver()) throw End(TooMuchWork);
    }

    internal static void Reset()
    {
        (IsExceeded, problem, calls, drawing, imitatedSlowness) = (false, null, 0, null, 1);
        StopTime();
    }

    internal static void BeginFrame()
    {
        calls = 0;
        if (!World.HasLevel) IsExceeded = false;
        if ((World.HasLevel || World.IsLoading) && !IsExceeded) StartTime(World.HasPackage);
        else StopTime();
        if (problem is not { } reason) return;
        problem = null;
        Exceeded.Raise(reason);
    }

    /// <summary>
    /// Interrupts the measurement of time while the engine draws. Without a graphics card, and while the driver compiles shaders, drawing can take long in any
    /// level.
    /// </summary>
    internal static void BeginDrawing()
    {
        if (!isLimited) return;
        drawing = (Stopwatch.GetTimestamp(), ProcessorTime.OfThread);
        StopTime();
    }

    internal static void EndDrawing()
    {
        if (drawing is not { } before) return;
        start += Stopwatch.GetTimestamp() - before.Time;
        startOfWork += ProcessorTime.OfThread - before.Work;
        (isLimited, steps, drawing) = (true, StepsBetweenChecks, null);
    }

    /// <summary>Must be called before the components of a new level start.</summary>
    internal static void BeginLevel()
    {
        if (!IsExceeded) return;
        IsExceeded = false;
        StartTime(World.HasPackage);
    }

    /// <summary>Reads a scene file within the time that a level has. If the main loop reads it, the time counts for the current frame.</summary>
    internal static SceneObject Read(Func<SceneObject> read, bool isFromPackage)
    {
        if (!EngineHost.IsHeadless) StartTime(isFromPackage);
        isReading = true;
        try { return read(); }
        finally { isReading = false; }
    }

    /// <summary>Returns whether a component must not be called, because its level has exceeded the budget. Counts a small piece of work.</summary>
    internal static bool Stops(Component component)
    {
        if (--steps < 0 && IsTimeOver()) End(TooMuchWork);
        return IsExceeded && IsOfLevel(component);
    }

    /// <summary>
    /// Returns whether a listener must not be called in this frame, because the budget has just ended. In later frames it is called, so that the level can
    /// clean up.
    /// </summary>
    internal static bool Interrupts(SceneEntity? listener)
    {
        if (--steps < 0 && IsTimeOver()) End(TooMuchWork);
        return problem is not null && listener is Component component && IsOfLevel(component);
    }

    internal static void CountCall()
    {
        Spend();
        if (++calls > MaxCalls && isLimited) throw End($"more than {MaxCalls} calls in one frame");
    }

    /// <summary>Checks the number of components in the world before more are added.</summary>
    internal static void CheckParts()
    {
        Spend();
        if (World.PartCount > MaxParts && isLimited) throw End($"more than {MaxParts} objects and components");
    }

    internal static void CheckDepth(int depth)
    {
        if (depth > MaxDepth && isLimited) throw End($"more than {MaxDepth} objects inside each other");
    }

    private static bool IsOfLevel(Component component) => !ReferenceEquals(component.SceneObject.Scene, World.PermanentScene);

    // Without a limit of time, the other limits still apply.
    private static void StartTime(bool hasLimit)
    {
        (isLimited, start, startOfWork) = (true, Stopwatch.GetTimestamp(), ProcessorTime.OfThread);
        allowedTime = hasLimit ? MaxTime / imitatedSlowness : double.PositiveInfinity;
        steps = StepsBetweenChecks;
    }

    private static void StopTime()
    {
        isLimited = false;
        steps = int.MaxValue;
    }

    private static bool IsTimeOver()
    {
        steps = isLimited ? StepsBetweenChecks : int.MaxValue;
        // The real time is never shorter than the processor time, and faster to read.
        if (!isLimited || Stopwatch.GetElapsedTime(start).TotalSeconds < allowedTime) return false;
        var worked = ProcessorTime.OfThread - startOfWork;
        if (worked < allowedTime) return false;
        if (!IsExceeded && worked < (allowedTime = MaxTime / imitatedSlowness * (slowness ??= MeasureSlowness()))) return false;
        allowedTime = worked + TimeAfterEnd;
        return true;
    }

    // Stops the level, and returns the exception that interrupts the current work. If a file is just being read, only the exception is needed.
    private static LevelBudgetException End(string reason)
    {
        if (!isReading && !IsExceeded)
        {
            (IsExceeded, problem) = (true, reason);
            Log.Error($"The level ends, because it needs {reason}");
        }

        return new($"The level needs {reason}");
    }

    // Returns how many times slower this computer is than a usual one; at least 1. A slow computer needs more time for the same level.
    private static double MeasureSlowness()
    {
        var numbers = new int[SortedNumbers];
        for (var i = 0; i < numbers.Length; i++) numbers[i] = i * 7919 % SortedNumbers;
        var before = ProcessorTime.OfThread;
        Array.Sort(numbers);
        return Math.Max((ProcessorTime.OfThread - before) / UsualSortingTime, 1);
    }
}
