namespace Segno.Game;

/// <summary>Reports which object the player has chosen on the course, by its number. The worn skin stores this number.</summary>
[ForLevels]
public sealed class LineChanageEvent : Component
{
    [Authored] public int currentId;

    [SceneCallable]
    public void OnLineChanageEvent()
    {
        if (LineCustomizationController.Instance is { } skins && skins.CurrentSettings.OrNull() is { } worn)
            skins.OnLineChanageItem.Raise(worn.Type, currentId);
    }
}
