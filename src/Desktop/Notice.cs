using System.Runtime.InteropServices;
using SDL;
using Segno.Engine;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>Shows messages to the player outside of the game: on the terminal, or in a message box.</summary>
internal static unsafe partial class Notice
{
    private const string Title = "Segno";
    private const uint ErrorSign = 0x10;
    private const uint InformationSign = 0x40;
    private const uint Parent = uint.MaxValue;

    public static void Show(string text)
    {
        Log.Error(text);
        if (HasTerminal) return;
        try
        {
            // On Windows, the message box does not need SDL, because the error may be that SDL's library is missing.
            if (OperatingSystem.IsWindows()) _ = MessageBox(0, text, Title, ErrorSign);
            else if (HasMessageBox) SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, Title, text, null);
        }
        catch (DllNotFoundException) { }
    }

    /// <summary>Prints a text on the terminal. On Windows without a terminal, a message box shows it.</summary>
    public static void Print(string text, bool isError)
    {
        if (OperatingSystem.IsWindows() && Console.OpenStandardOutput() == Stream.Null && !AttachConsole(Parent))
            _ = MessageBox(0, text, Title, isError ? ErrorSign : InformationSign);
        else (isError ? Console.Error : Console.Out).WriteLine(text);
    }

    // On Linux, SDL's message box would crash without this library.
    private static bool HasMessageBox => !OperatingSystem.IsLinux() || NativeLibrary.TryLoad("libXrandr.so.2", out _);

    private static bool HasTerminal
    {
        get
        {
            if (OperatingSystem.IsWindows()) return Console.OpenStandardError() != Stream.Null;
            try
            {
                using var terminal = File.OpenHandle("/dev/tty", access: FileAccess.Write);
                return true;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                return false;
            }
        }
    }

    // On Windows, a program with a window has no console, but it can use that of the program that started it.
    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(uint process);

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
