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

    /// <summary>Dresses all pieces as the skin has them, with their paints.</summary>
    public void Wear(LineCustomizationSettings skin)
    {
        UseMesh(skin.Line, skin.Ending);
        foreach (var line in lines!)
        {
            if (line.Box.Get<MeshRenderer>() is { } box) box.SharedMaterials = skin.LineMaterials;
            if (line.Ending != null && line.Ending.Get<MeshRenderer>() is { } end) end.SharedMaterials = skin.EndingMaterials;
        }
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

    /// <summary>For authors: leaves one piece and puts so many copies of it beside it.</summary>
    public void Generate(int count)
    {
        while (SceneObject.Children.Count > 1) SceneObject.Children[0].DestroyNow();
        var kept = SceneObject.Children[0];
        for (var i = 0; i < count; i++) kept.Clone(SceneObject).Name = $"{kept.Name}{i}";
    }

    protected override void Start() => GenerateLines();
}
