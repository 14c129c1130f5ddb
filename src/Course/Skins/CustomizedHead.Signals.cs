namespace Segno.Game;

// Signals that the parts of a head listen to.
public partial class CustomizedHead
{
    [Authored] public Signal OnStartLeftHide { get; set; } = new();
    [Authored] public Signal OnStartLeftShow { get; set; } = new();
    [Authored] public Signal OnStartRightHide { get; set; } = new();
    [Authored] public Signal OnStartRightShow { get; set; } = new();
    [Authored] public Signal OnHeroStarted { get; set; } = new();
    [Authored] public Signal OnHeroStopped { get; set; } = new();
    [Authored] public Signal OnDirectionChanged { get; set; } = new();

    /// <summary>Raised with the second <see cref="OnDirectionChanged"/> after <see cref="OnHeroStarted"/>, the fourth and so on.</summary>
    [Authored] public Signal OnTurnSingularChanged { get; set; } = new();

    /// <summary>Raised with the first <see cref="OnDirectionChanged"/> after <see cref="OnHeroStarted"/>, the third and so on.</summary>
    [Authored] public Signal OnTurnEvenChanged { get; set; } = new();
    [Authored] public Signal OnTurnRightChanged { get; set; } = new();
    [Authored] public Signal OnTurnLeftChanged { get; set; } = new();
    [Authored] public Signal OnKilled { get; set; } = new();
    [Authored] public Signal OnBackgroundTouched { get; set; } = new();

    // These signals can be raised in each physics step, so their listeners must be fast.
    [Authored] public Signal OnBackgroundLeaved { get; set; } = new();
    [Authored] public Signal OnBackgroundLeavedUp { get; set; } = new();
    [Authored] public Signal OnBackgroundLeavedDown { get; set; } = new();

    /// <summary>Raised when <see cref="GameController.StateChanged"/> reports a state other than `MENU` and `SCORE_PANEL`.</summary>
    [Authored] public Signal OnValidGameState { get; set; } = new();
    [Authored] public Signal OnInValidGameState { get; set; } = new();
    [Authored] public Signal OnLevelInit { get; set; } = new();
    [Authored] public Signal OnClear { get; set; } = new();
    [Authored] public Signal OnGamePaused { get; set; } = new();
    [Authored] public Signal OnGameResumed { get; set; } = new();

    /// <summary>Variants of one material for different levels.</summary>
    [Authored]
    public sealed class MatParams
    {
        public Material? material;

        /// <summary>The variant for levels that `shaderParams` does not contain.</summary>
        public ShaderParams defaultParams;
        public ShaderParams[] shaderParams = [];

        public void Apply(LevelInAppName level)
        {
            if (material is null) return;
            var own = Array.FindIndex(shaderParams, look => look.level == level);
            (own < 0 ? defaultParams : shaderParams[own]).Apply(material);
        }
    }

    /// <summary>A shader and a colour for a material. If a name is empty, the material keeps its current shader or colour.</summary>
    public struct ShaderParams
    {
        public LevelInAppName level;
        public string? shaderName;
        public string? shaderColorName;
        public Color shaderColor;

        public readonly void Apply(Material material)
        {
            if (shaderName is { Length: > 0 } && material.Shader != shaderName) material.Shader = shaderName;
            if (shaderColorName is { Length: > 0 } && material.Has(shaderColorName)) material.SetColor(shaderColorName, shaderColor);
        }
    }
}
