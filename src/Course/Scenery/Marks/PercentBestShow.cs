namespace Segno.Game;

/// <summary>A sign with a percentage: first the best result of the anniversary level, then the result of the last run.</summary>
[ForLevels]
public sealed class PercentBestShow : Component
{
    private TextMesh? textMesh;

    protected override void Awake() => textMesh = SceneObject.Get<TextMesh>();

    protected override void Start()
    {
        if (LevelsController.INSTANCE.Level(LevelInAppName.ThirdAnniversary).OrNull() is { } level) Show(level.PercentInfo.Percent);
    }

    protected override void OnEnable() => Listen(LevelBase.LevelExit, OnEventLevelExit);

    private void OnEventLevelExit(LevelBase level) => Show(level.PercentInfo.ActualPercent);

    private void Show(int percent)
    {
        if (textMesh != null) textMesh.Text = $"{percent}%";
    }
}
