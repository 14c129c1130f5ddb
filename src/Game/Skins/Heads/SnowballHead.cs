namespace Segno.Game;

/// <summary>A snowball whose spray can look different in some levels.</summary>
public sealed class SnowballHead : CustomizedHead
{
    [Authored] public Material? particleMat;

    /// <summary>The shader of the spray in levels that `matShaderParams` does not name.</summary>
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
