using System.Runtime.InteropServices;
using SDL;
using Segno.Engine;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>Tells the player why there is no game: in the log, and in a box where nobody would read that.</summary>
internal static unsafe partial class Notice
{
    private const string Title = "Segno";
    private const uint ErrorSign = 0x10;

    public static void Show(string text)
    {
        Log.Error(text);
        if (HasTerminal) return;
        try
        {
            // The system's own box on Windows: what is missing may be the very library that has one for all.
            if (OperatingSystem.IsWindows()) _ = MessageBox(0, text, Title, ErrorSign);
            else SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, Title, text, null);
        }
        catch (DllNotFoundException) { }
    }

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

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
