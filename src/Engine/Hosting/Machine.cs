using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>The parts of the computer, for code that judges or reports them.</summary>
public static class Machine
{
    private const string ProcessorFacts = "/proc/cpuinfo";

    /// <summary>The processor's own name where the system tells it.</summary>
    public static string Processor =>
        Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER")
        ?? (File.Exists(ProcessorFacts)
            ? File.ReadLines(ProcessorFacts).FirstOrDefault(static line => line.StartsWith("model name", StringComparison.Ordinal))
            : null)
            ?.Split(':', 2)[^1].Trim()
        ?? RuntimeInformation.ProcessArchitecture.ToString();

    public static string System => RuntimeInformation.OSDescription;

    /// <summary>Memory for pictures. Graphics that name none of their own share that of the machine.</summary>
    public static int GraphicsMegabytes => Painter.Device.MemoryMegabytes is > 0 and var own ? own : App.MemoryMegabytes / 2;
}
