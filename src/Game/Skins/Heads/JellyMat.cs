namespace Segno.Game;

/// <summary>Copies the colour of one material to another material, with a different alpha and, for some levels, a different brightness.</summary>
[ForLevels]
public sealed class JellyMat : Component
{
    private Color? lastColor;
    private float brightness = 1;

    [Authored] public Material refMat = null!;
    [Authored] public Material endMat = null!;
    [Authored] public float endAlpha = 1;
    [Authored] public List<BrightnessParam> brightnessParams = [];

    protected override void Awake()
    {
        if (LevelsButtonsController.Instance is not { } menu) return;
        LevelChangedFadeCompleted(menu.CurrentFocusedLevel);
        Listen(menu.OnLevelChangedFadeCompletedEvent, LevelChangedFadeCompleted);
    }

    protected override void Update()
    {
        if (refMat.Color == lastColor) return;
        var color = refMat.Color;
        lastColor = color;
        endMat.Color = (color * brightness).WithAlpha(endAlpha);
    }

    private void LevelChangedFadeCompleted(LevelBase? level)
    {
        brightness = 1;
        if (level == null) return;
        foreach (var own in brightnessParams)
        {
            if (own.level != level.LevelInAppName) continue;
            brightness = own.brightness;
            return;
        }
    }

    /// <summary>Brightness of the jelly in one level.</summary>
    public struct BrightnessParam
    {
        public LevelInAppName level;
        public float brightness;
    }
}
