using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Runs hosts that build and play levels without any stored data.</summary>
internal static class CourseHost
{
    public const int Width = 720;
    public const int Height = 1280;

    /// <summary>Only one of this many frames is drawn. Objects that wait until they are visible need a frame to be drawn this often.</summary>
    public const int FramesPerPicture = 6;

    public static void Run(Action<HeadlessHost> work, int seed = 1, int framesPerPicture = FramesPerPicture, (int Width, int Height)? size = null)
    {
        var dataFolder = Directory.CreateTempSubdirectory("courses");
        var options = WholeGame.Options(ProjectFolder.Path("content"), dataFolder.FullName) with { Seed = seed };
        var (width, height) = size ?? (Width, Height);
        using (var host = new HeadlessHost(options, width, height) { FramesPerPicture = framesPerPicture }) work(host);
        dataFolder.Delete(recursive: true);
    }
}
