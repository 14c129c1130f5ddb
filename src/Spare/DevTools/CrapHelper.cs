namespace Segno.Game;

/// <summary>An authoring tool for test runs: logs the progress in percent, and can reset the rotation of the sun.</summary>
[ForLevels]
[IgnoredMembers("currentTime", "sunLight", "objectToMove")]
public sealed class CrapHelper : Component
{
    private LevelBase? level;

    [Authored] public SceneObject? sun;

    /// <summary>The rotation that `LightChange` gives the sun, in degrees.</summary>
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
