namespace Segno.Game;

/// <summary>Lets a level set whether an object may cast shadows. The player sees no change, because the engine draws no shadows.</summary>
[ForLevels]
public sealed class MeshRendererExtended : Component
{
    [SceneCallable]
    public void EnableShadows(bool enable)
    {
        if (SceneObject.Get<MeshRenderer>() is { } mesh) mesh.CastsShadow = enable;
    }
}
