namespace Segno.Game;

/// <summary>Holds the pieces of the tail that are not laid yet; its first child is their template.</summary>
public sealed class LinePool : Component
{
    private LineContainer[]? lines;

    /// <summary>Pieces in all; when the tail needs more, its oldest ones serve again.</summary>
    [Authored] public int PoolSize = 500;

    /// <summary>Makes all pieces at once, so that none is made in a run.</summary>
    public void GenerateLines()
    {
        if (lines is not null) return;
        lines = new LineContainer[PoolSize];
        lines[0] = SceneObject.Children[0].Get<LineContainer>()!;
        for (var i = 1; i < PoolSize; i++) lines[i] = lines[0].Clone(SceneObject);
    }

    public void UseMesh(Mesh tail, Mesh ending)
    {
        GenerateLines();
        foreach (var line in lines!)
        {
            if (line.Box.Get<MeshRenderer>() is { } box) box.Mesh = tail;
            if (line.Ending != null && line.Ending.Get<MeshRenderer>() is { } end) end.Mesh = ending;
        }
    }

    protected override void Start() => GenerateLines();
}
