/*
 * Climbs from the program's own folder to the nearest one that holds Segno.slnx, and builds paths
 * from there.
 */
namespace Segno.Tools;

/// <summary>Finds the project's files, whatever the working directory is.</summary>
public static class ProjectFolder
{
    /// <summary>
    /// Searched once, at first use; a failure therefore surfaces as a TypeInitializationException
    /// around the one thrown in Find.
    /// </summary>
    private static readonly string Root = Find();

    public static string Path(params ReadOnlySpan<string> parts) => System.IO.Path.Combine([Root, .. parts]);

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(System.IO.Path.Combine(folder.FullName, "Segno.slnx"))) return folder.FullName;
        throw new DirectoryNotFoundException("The program does not lie inside the project.");
    }
}
