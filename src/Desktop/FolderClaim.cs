using System.IO.Pipes;
using System.Net.Sockets;
using System.Text;

namespace Segno.Desktop;

/// <summary>
/// Reserves a data folder for one running game, because two games would overwrite each other's progress. The system releases the folder when the process
/// ends. If a second game is started with the same folder, the window of the first one comes to the front.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    // The number of attempts to reserve the folder. A game that is just closing still uses the folder for a moment.
    private const int Tries = 30;
    private const int Patience = 100;

    // The error codes that mean that another process has locked the file: "would block" on Linux and macOS, "sharing violation" on Windows.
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

    /// <summary>Returns whether a second game with the same folder has been started since the last call of this method.</summary>
    public bool TakeCall() => Interlocked.Exchange(ref calls, 0) > 0;

    /// <summary>Reserves the folder, if it can be written. Throws an exception if another game uses it.</summary>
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
                CallFirst(doorName);
                Thread.Sleep(Patience);
            }
            catch (Exception exception) when (IsRefused(exception))
            {
                CallFirst(doorName);
                // This usually means that the folder has no write permission. Such a folder needs no lock, because nothing in it can be overwritten.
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

    // Returns a pipe name for the folder. It contains a simple hash (FNV-1a), because .NET's cryptographic hash functions end the program on a Linux
    // without OpenSSL.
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
                // Waits until the caller has disconnected. On Windows, a caller cannot check the owner of a closed pipe.
                await door.CopyToAsync(Stream.Null).ConfigureAwait(false);
                Interlocked.Increment(ref calls);
                door.Disconnect();
            }
        }
        catch (Exception exception) when (IsRefused(exception) || exception is ObjectDisposedException or OperationCanceledException) { }
    }

    // Asks a running game to bring its window to the front. If it answers, throws an exception, so that no second game starts.
    private static void CallFirst(string doorName)
    {
        if (Call(doorName)) throw new DesktopException("it is running already, and comes to the front") { IsSeen = true };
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
