namespace Segno.Game;

/// <summary>Decorations for the tiles of an event's skins. Each tile hides them when the player has its skin.</summary>
[Authored]
public sealed class SpecialEventContentParams
{
    public SpecialEventType type;
    public SceneObject[] content = [];

    internal void Show(LineCustomizationSettings skin, bool isUnlocked)
    {
        foreach (var thing in content) thing.IsActive = !isUnlocked && type == skin.forEvent;
    }
}
