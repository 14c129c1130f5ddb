using System.IO.Pipes;
using System.Net.Sockets;
using System.Text;

namespace Segno.Desktop;

/// <summary>
/// Keeps a data folder for one running game, since two would overwrite each other's progress. The system lets go of it with the process, however
/// that ends. A game that finds it taken calls the other one to the front.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    // A game that is just closing still writes.
    private const int Tries = 30;
    private const int Patience = 100;

    // "Would block" on Linux and macOS, "sharing violation" on Windows.
    private static readonly int[] TakenCodes = [11, 35, unchecked((int)0x80070020)];

    private readonly FileStream? file;
    private readonly NamedPipeServerStream? door;
    private int calls;

    private FolderClaim(FileStream? file, string doorName)
    {
        this.file = file;
        try
        {
            door = new(doorName, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            _ = Answer(door);
        }
        catch (Exception exception) when (IsRefused(exception)) { }
    }

    /// <summary>Whether somebody has tried to start the game again since the last question.</summary>
    public bool TakeCall() => Interlocked.Exchange(ref calls, 0) > 0;

    /// <summary>Throws when another game keeps the folder.</summary>
    public static FolderClaim Take(string folder)
    {
        var doorName = NameDoor(folder);
        for (var i = 0; i < Tries; i++)
        {
            try
            {
                Directory.CreateDirectory(folder);
                return new(new(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None), doorName);
            }
            catch (IOException exception) when (TakenCodes.Contains(exception.HResult))
            {
                if (Call(doorName)) throw new DesktopException("it is running already, and comes to the front") { IsSeen = true };
                Thread.Sleep(Patience);
            }
            catch (Exception exception) when (IsRefused(exception))
            {
                // Where nothing can be written, nothing can be overwritten.
                return new(null, doorName);
            }
        }

        throw new DesktopException($"another copy of Segno is using {folder}");
    }

    public void Dispose()
    {
        door?.Dispose();
        file?.Dispose();
    }

    // The system's own sums end the program on a Linux without OpenSSL; names need no secret (FNV-1a).
    private static string NameDoor(string folder)
    {
        var sum = 14695981039346656037;
        foreach (var part in Encoding.UTF8.GetBytes(folder)) sum = (sum ^ part) * 1099511628211;
        return $"segno-{sum:x16}";
    }

    private async Task Answer(NamedPipeServerStream door)
    {
        try
        {
            while (true)
            {
                await door.WaitForConnectionAsync().ConfigureAwait(false);
                // On Windows, a caller cannot see whose door it is once that has closed: he hangs up first.
                await door.CopyToAsync(Stream.Null).ConfigureAwait(false);
                Interlocked.Increment(ref calls);
                door.Disconnect();
            }
        }
        catch (Exception exception) when (IsRefused(exception) || exception is ObjectDisposedException or OperationCanceledException) { }
    }

    private static bool Call(string doorName)
    {
        try
        {
            using var call = new NamedPipeClientStream(".", doorName, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            call.Connect(Patience);
            return true;
        }
        catch (Exception exception) when (IsRefused(exception) || exception is TimeoutException)
        {
            return false;
        }
    }

    private static bool IsRefused(Exception exception) => exception is IOException or UnauthorizedAccessException or SocketException;
}
