namespace Segno.Game;

/// <summary>Colours a decoration of a mission's row by the state of the mission.</summary>
public sealed class MissionSlotColorHelper : Component
{
    [Authored] public ColorParams[] colorParams { get; set; } = [];

    /// <summary>White for a state without a colour of its own.</summary>
    public void SetColor(MissionDoneType doneType)
    {
        var color = Array.Find(colorParams, entry => entry.doneType == doneType)?.color ?? Color.White;
        foreach (var target in SceneObject.GetAll<Graphic>()) target.Color = color;
    }
}

/// <summary>The colour of a decoration for one state of a mission.</summary>
[Authored]
public sealed class ColorParams
{
    public MissionDoneType doneType;
    public Color color;
}
