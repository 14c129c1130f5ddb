namespace Segno.Engine;

/// <summary>
/// Level scenes as data: writes a finished detached tree as text and builds it again, types and members by their registered names. A file
/// reaches the objects that it defines, resources by path, and nothing else.
/// </summary>
public static class SceneFile
{
    public static string Write(SceneObject root) => new SceneFileWriter(root).Write();

    /// <summary>Builds a detached tree; a wrong type, member or reference is a <see cref="SceneFileException"/> that names file and object.</summary>
    public static SceneObject Read(string text, string fileName) => new SceneFileReader(fileName).Read(System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Reads the scene at a resource path; runs outside the main loop.</summary>
    internal static SceneObject Load(string path) =>
        new SceneFileReader(path).Read(Resources.ReadFile(path, [".json"]) ?? throw new SceneFileException($"There is no scene {path}"));
}

/// <summary>An error in a scene file, with file and object in its message.</summary>
public sealed class SceneFileException(string message, Exception? inner = null) : Exception(message, inner);
