namespace Segno.Game;

/// <summary>Shows the one of its things that a skin of the line asks for.</summary>
[ForLevels]
public sealed class OnLineChanageItem : Component
{
    /// <summary>Listens to the skin.</summary>
    [Authored] public bool Activity = true;

    /// <summary>The number that the skin names is their place; another one hides them all.</summary>
    [Authored] public SceneObject?[] items = [];
    [Authored] public LineCustomizationNames currentLineName = LineCustomizationNames.Jester;
    [Authored] public Signal changeEvent { get; set; } = new();

    protected override void Start()
    {
        if (LineCustomizationController.Instance is { } skins) Listen(skins.OnLineChanageItem, OnLineChanageItemFunction);
        Listen(LevelBase.LevelRestartInit, LevelBaseEvent_Start);
        Listen(LevelBase.LevelUnloadedEvent, LevelUnloadedEvent);
    }

    private void OnLineChanageItemFunction(LineCustomizationNames selection, int obj)
    {
        if (!Activity || selection != currentLineName) return;
        changeEvent.Raise();
        Show(obj);
    }

    // A player who goes on from a crown keeps what he had.
    private void LevelBaseEvent_Start(LevelBase Level)
    {
        if (!Level.StartingFromCheckpoint) Show(-1);
    }

    private void LevelUnloadedEvent(LevelBase Level) => Show(-1);

    private void Show(int number)
    {
        for (var i = 0; i < items.Length; i++)
            if (items[i].OrNone() is { } item && item.IsActive != (i == number)) item.IsActive = i == number;
    }
}
