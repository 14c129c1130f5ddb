using Segno.Engine;

namespace Segno.Tools;

/// <summary>Every service of the engine at work.</summary>
public static class SampleScene
{
    [Template("Sample")]
    public static SceneObject Build() => new("Sample");
}
