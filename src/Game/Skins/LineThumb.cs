namespace Segno.Game;

/// <summary>The small model that shows the plain line in the interface: the last turn of its tail.</summary>
internal static class LineThumb
{
    private const float UnitSize = 52;

    [Template("Heads/LineThumb")]
    internal static SceneObject Build()
    {
        var root = SceneObject.Rect("LineThumb");
        var stage = root.Part("Stage", default, new(-32, 0, 0));
        stage.Transform.LocalScale = new(UnitSize);
        var turned = stage.Part("Turned", default, new(0, 45, 0));
        var white = new Material(Shaders.Diffuse);
        turned.Solid("Cube", new(-0.9f, 0, 0.4f), new(1, 1, 3), white);
        turned.Solid("Cube", new(0.6f, 0, -0.6f), new(2, 1, 1), white);
        return root;
    }
}
