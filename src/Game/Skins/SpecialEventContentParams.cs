namespace Segno.Game;

/// <summary>Decorations on the tile of an event's skin. They are hidden when the player has the skin.</summary>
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
