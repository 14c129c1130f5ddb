namespace Segno.Game;

/// <summary>Reports the number of the object that the course selects for the worn skin.</summary>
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
