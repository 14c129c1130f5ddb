namespace Segno.Game;

/// <summary>Tells the course which of its things belongs to the worn skin now.</summary>
[ForLevels]
public sealed class LineChanageEvent : Component
{
    [Authored] public int currentId;

    [SceneCallable]
    public void OnLineChanageEvent()
    {
        if (LineCustomizationController.Instance is { } skins && skins.CurrentSettings.OrNone() is { } worn)
            skins.OnLineChanageItem.Raise(worn.Type, currentId);
    }
}
