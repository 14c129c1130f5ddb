namespace Segno.Game;

/// <summary>A group of those models below its object that are there at the start.</summary>
public sealed class ObjectRenderersDisablerEnabler : MeshGroup
{
    private protected override bool TakesInactive => false;
}
