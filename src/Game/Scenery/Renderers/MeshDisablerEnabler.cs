namespace Segno.Game;

/// <summary>Shows and hides all models below its object.</summary>
public sealed class MeshDisablerEnabler : MeshGroup
{
    private protected override bool TakesInactive => true;
}
