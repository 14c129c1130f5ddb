using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>Information about the computer.</summary>
public static class Machine
{
    private const string ProcessorFacts = "/proc/cpuinfo";

    /// <summary>The name of the processor, or its architecture if the system provides no name.</summary>
    public static string Processor =>
        Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER")
        ?? (File.Exists(ProcessorFacts)
            ? File.ReadLines(ProcessorFacts).FirstOrDefault(static line => line.StartsWith("model name", StringComparison.Ordinal))
            : null)
            ?.Split(':', 2)[^1].Trim()
        ?? RuntimeInformation.ProcessArchitecture.ToString();

    public static string System => RuntimeInformation.OSDescription;

    /// <summary>
    /// The memory for graphics in megabytes. If the graphics device does not report it, this is half the memory that the program may use.
    /// </summary>
    public static int GraphicsMegabytes => Painter.Device.MemoryMegabytes is > 0 and var own ? own : App.MemoryMegabytes / 2;
}
