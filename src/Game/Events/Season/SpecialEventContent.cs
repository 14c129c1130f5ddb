namespace Segno.Game;

/// <summary>An object that is there in certain seasons only.</summary>
public sealed class SpecialEventContent : Component
{
    [Authored] public SpecialEventType[] specialEventNames = [];

    protected override void Start()
    {
        if (!Array.Exists(specialEventNames, SpecialEventsController.Instance.IsEvent)) SceneObject.Destroy();
    }
}
