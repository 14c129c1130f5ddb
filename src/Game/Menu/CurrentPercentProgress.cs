namespace Segno.Game;

/// <summary>Shows how far the last run went and keeps the level's best.</summary>
public sealed class CurrentPercentProgress : Component
{
    [Authored] public bool forScreenshot;
    [Authored] public Image? progressUI;
    [Authored] public SceneObject? DropWaterProgress;
    [Authored] public Image? DropWaterProgressUI;
    [Authored] public Text? DropWaterCount;
    [Authored] public Image? progress;
    [Authored] public float maxX;
    [Authored] public float minX;
    [Authored] public Text? percentText;
    [Authored] public Text? cubesCollectedText;
    [Authored] public float percentTextminX;
    [Authored] public float percentTextmaxX;
    [Authored] public Image? DiamontsImg;
    [Authored] public CanvasGroup? completedProgress;
    [Authored] public Image? completedProgressBar;
    [Authored] public ParticlesController? completedEffect;
    [Authored] public bool switchPercentTextPosWhenNewBest = true;
    [Authored] public Vector2 percentDiffPos;
    [Authored] public SceneObject? newBestContent;
    [Authored] public SceneObject? perfectContent;
    [Authored] public Text? newBestText;
    [Authored] public float completedTweenDuration = 1;
    [Authored] public bool isUseChanageTextPos = true;

    public void Refresh() => throw new NotImplementedException();
    public void Hide() => throw new NotImplementedException();
    public void RefreshDropWaterPercent() => throw new NotImplementedException();
    public void OnClcik() => throw new NotImplementedException();
}
