namespace Segno.Engine;

/// <summary>Reads and writes level scenes as text.</summary>
public static class SceneFile
{
    private static readonly string[] Endings = [".json"];

    public static string Write(SceneObject root) => new SceneFileWriter(root).Write();

    /// <summary>
    /// Creates a tree of objects from the text, without adding it to the world. Throws a <see cref="SceneFileException"/> if the text is invalid.
    /// </summary>
    public static SceneObject Read(string text, string fileName) => new SceneFileReader(fileName).Read(System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Returns whether the scene at a resource path belongs to the game itself. Scenes of packages come from elsewhere.</summary>
    internal static bool IsOwn(string path) => Resources.IsOwn(path, Endings);

    /// <summary>Reads the scene at a resource path. Any thread may call this.</summary>
    internal static SceneObject Load(string path) =>
        new SceneFileReader(path).Read(Resources.ReadFile(path, Endings) ?? throw new SceneFileException($"There is no scene {path}"));
}

/// <summary>Thrown if a scene file is missing or invalid, or if a tree cannot be written as a scene file.</summary>
public sealed class SceneFileException(string message, Exception? inner = null) : Exception(message, inner);
