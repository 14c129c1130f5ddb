namespace Segno.Game;

/// <summary>A group of all models below its object.</summary>
public sealed class MeshDisablerEnabler : MeshGroup
{
    private protected override bool TakesInactive => true;
}
