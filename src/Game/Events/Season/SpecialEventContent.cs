namespace Segno.Game;

/// <summary>Removes its object unless one of the listed seasons is running.</summary>
public sealed class SpecialEventContent : Component
{
    [Authored] public SpecialEventType[] specialEventNames = [];

    protected override void Start()
    {
        if (!Array.Exists(specialEventNames, SpecialEventsController.Instance.IsEvent)) SceneObject.Destroy();
    }
}
