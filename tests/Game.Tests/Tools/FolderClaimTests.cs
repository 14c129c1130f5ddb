/*
 * Claims one data folder twice, as two running games would, and checks that the second claim fails
 * but reaches the first as a call.
 */
using Segno.Desktop;

namespace Segno.Game.Tests;

public class FolderClaimTests
{
    [Fact]
    public void ASecondGameCallsTheFirstAndLeavesItsDataAlone()
    {
        var folder = Directory.CreateTempSubdirectory("segno").FullName;
        var first = FolderClaim.Take(folder);
        Assert.False(first.TakeCall());
        Assert.Throws<DesktopException>(() => FolderClaim.Take(folder));
        // The call can arrive a little after the exception, so the test polls for up to 5 seconds.
        Assert.True(SpinWait.SpinUntil(first.TakeCall, 5000));
        // Taking a call uses it up.
        Assert.False(first.TakeCall());
        first.Dispose();
        // Once the first claim is disposed, the folder can be claimed again.
        FolderClaim.Take(folder).Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ASecondGameCallsTheFirstEvenIfTheFolderCannotBeWritten()
    {
        // A folder below a file can never be written, not even by an administrator.
        var file = Path.GetTempFileName();
        var folder = Path.Combine(file, "data");
        using (var first = FolderClaim.Take(folder))
        {
            Assert.Throws<DesktopException>(() => FolderClaim.Take(folder));
            Assert.True(SpinWait.SpinUntil(first.TakeCall, 5000));
        }

        File.Delete(file);
    }
}
