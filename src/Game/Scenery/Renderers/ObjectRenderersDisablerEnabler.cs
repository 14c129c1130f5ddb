namespace Segno.Game;

/// <summary>Shows and hides those models below its object that are active at the start.</summary>
public sealed class ObjectRenderersDisablerEnabler : MeshGroup
{
    private protected override bool TakesInactive => false;
}
