namespace Segno.Game;

/// <summary>Shows and hides the models of its object and of the objects below it, except those that are inactive at the start.</summary>
public sealed class ObjectRenderersDisablerEnabler : MeshGroup
{
    private protected override bool TakesInactive => false;
}
