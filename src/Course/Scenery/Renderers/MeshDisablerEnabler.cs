namespace Segno.Game;

/// <summary>Shows and hides the models of its object and of all objects below it.</summary>
public sealed class MeshDisablerEnabler : MeshGroup
{
    private protected override bool TakesInactive => true;
}
