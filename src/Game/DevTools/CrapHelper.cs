namespace Segno.Game;

/// <summary>For whoever tries out a level: writes the percent of the run into the log, and turns the sun back.</summary>
[ForLevels]
public sealed class CrapHelper : Component
{
    private LevelBase? level;

    [Authored] public SceneObject? sun;

    /// <summary>Degrees.</summary>
    [Authored] public Vector3 sunBackRot;

    [SceneCallable]
    public void LightChange()
    {
        if (sun != null) sun.Transform.EulerAngles = sunBackRot;
    }

    protected override void Start() => level = LevelsButtonsController.FocusedLevel;

    protected override void Update()
    {
        if (level != null) Log.Info($"Current Percent = {level.PercentInfo.ActualPercent}");
    }
}
