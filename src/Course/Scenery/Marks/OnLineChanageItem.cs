namespace Segno.Game;

/// <summary>Shows the object whose number `LineChanageEvent` has reported, if the line wears the skin `currentLineName`.</summary>
[ForLevels]
public sealed class OnLineChanageItem : Component
{
    /// <summary>Whether the component reacts to reported numbers.</summary>
    [Authored] public bool Activity = true;

    /// <summary>The objects in order of their numbers. A number without an object hides all of them.</summary>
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

    // Hides all objects, except in a run from a checkpoint, which keeps the object that was shown before.
    private void LevelBaseEvent_Start(LevelBase Level)
    {
        if (!Level.StartingFromCheckpoint) Show(-1);
    }

    private void LevelUnloadedEvent(LevelBase Level) => Show(-1);

    private void Show(int number)
    {
        for (var i = 0; i < items.Length; i++)
            if (items[i].OrNull() is { } item && item.IsActive != (i == number)) item.IsActive = i == number;
    }
}
