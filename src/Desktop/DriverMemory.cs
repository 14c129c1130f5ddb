using System.Runtime.InteropServices;

namespace Segno.Desktop;

/// <summary>
/// Makes drawing without a graphics card faster on Linux, where it needs much memory in each frame. <see cref="Keep"/> lets the process keep this memory, so
/// that the system does not have to clear it again for the next frame.
/// </summary>
internal static partial class DriverMemory
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int Megabyte = 1 << 20;

    /// <summary>Keeps freed memory in the process, up to 256 megabytes.</summary>
    public static void Keep()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(TrimThreshold, 256 * Megabyte);
            // Larger blocks are always returned. The C library accepts no higher value.
            _ = SetOption(MapThreshold, 32 * Megabyte);
        }
        catch (TypeLoadException)
        {
            // Some C libraries have no such options.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
