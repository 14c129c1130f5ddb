namespace Segno.Game;

/// <summary>Its spray looks another way in some levels.</summary>
public sealed class SnowballHead : CustomizedHead
{
    [Authored] public Material? particleMat;

    /// <summary>In all levels that have no look of their own.</summary>
    [Authored] public string defaultShader = "";
    [Authored] public ShaderParams[] matShaderParams = [];

    public void FadeCompleted(LevelBase? level)
    {
        if (level == null || particleMat is null) return;
        var own = Array.FindIndex(matShaderParams, look => look.level == level.LevelInAppName);
        (own < 0 ? new() { shaderName = defaultShader } : matShaderParams[own]).Apply(particleMat);
    }

    protected override void Start()
    {
        FadeCompleted(LevelsButtonsController.FocusedLevel);
        if (LevelsButtonsController.Instance is { } menu) Listen(menu.OnLevelChangedFadeCompletedEvent, FadeCompleted);
        base.Start();
    }
}
