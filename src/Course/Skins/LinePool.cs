namespace Segno.Game;

/// <summary>Holds the unused pieces of the tail. <see cref="GenerateLines"/> creates them as copies of the first child.</summary>
public sealed class LinePool : Component
{
    private LineContainer[]? lines;

    /// <summary>The total number of pieces. A tail that needs more pieces reuses its oldest ones.</summary>
    [Authored] public int PoolSize = 500;

    /// <summary>Creates all pieces at once, so that no piece has to be created during a run.</summary>
    public void GenerateLines()
    {
        if (lines is not null) return;
        lines = new LineContainer[PoolSize];
        lines[0] = SceneObject.Children[0].Get<LineContainer>()!;
        for (var i = 1; i < PoolSize; i++) lines[i] = lines[0].Clone(SceneObject);
    }

    /// <summary>Gives all pieces the meshes and materials of a skin.</summary>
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

    /// <summary>A tool for level authors: keeps one piece and adds `count` copies of it.</summary>
    public void Generate(int count)
    {
        while (SceneObject.Children.Count > 1) SceneObject.Children[0].DestroyNow();
        var kept = SceneObject.Children[0];
        for (var i = 0; i < count; i++) kept.Clone(SceneObject).Name = $"{kept.Name}{i}";
    }

    protected override void Start() => GenerateLines();
}
