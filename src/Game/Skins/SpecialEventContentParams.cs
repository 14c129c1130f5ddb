namespace Segno.Game;

/// <summary>Decorations for the skins of one event, as long as the player does not have them.</summary>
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
