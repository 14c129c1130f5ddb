namespace Segno.Engine;

/// <summary>
/// Stores level scenes as text, with types and members by their registered names. A file can refer only to the objects that it contains and to
/// resources by path.
/// </summary>
public static class SceneFile
{
    public static string Write(SceneObject root) => new SceneFileWriter(root).Write();

    /// <summary>
    /// Creates a detached tree. An invalid type, member or reference throws a <see cref="SceneFileException"/> that names the file and the object.
    /// </summary>
    public static SceneObject Read(string text, string fileName) => new SceneFileReader(fileName).Read(System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Reads the scene at a resource path. Threads other than the main loop may call this.</summary>
    internal static SceneObject Load(string path) =>
        new SceneFileReader(path).Read(Resources.ReadFile(path, [".json"]) ?? throw new SceneFileException($"There is no scene {path}"));
}

/// <summary>An error in a scene file; the message names the file and the object.</summary>
public sealed class SceneFileException(string message, Exception? inner = null) : Exception(message, inner);
