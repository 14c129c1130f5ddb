namespace Segno.Game;

/// <summary>Holds the pieces of the tail that are not laid yet; its first child is their template.</summary>
public sealed class LinePool : Component
{
    [Authored] public int PoolSize = 500;

    public static LinePool? Instance => SceneSingleton<LinePool>.Instance;

    public void GenerateLines() => throw new NotImplementedException();
    public void UseMesh(Mesh tail, Mesh ending) => throw new NotImplementedException();
}
