namespace Segno.Game;

/// <summary>Decorations for the skins of an event, shown until the player has those skins.</summary>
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
