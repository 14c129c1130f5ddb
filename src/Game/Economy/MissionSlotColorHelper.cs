namespace Segno.Game;

/// <summary>Sets the colour of a mission row's decoration, which depends on the state of the mission.</summary>
public sealed class MissionSlotColorHelper : Component
{
    [Authored] public ColorParams[] colorParams { get; set; } = [];

    /// <summary>Sets the colour for a state; white if the state has no colour.</summary>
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
