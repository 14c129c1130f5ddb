namespace Segno.Game;

/// <summary>A floor whose material flashes between two colours.</summary>
public sealed class DancingFloor : FlashingFloor
{
    [Authored] public Material floorMaterial = null!;
    [Authored] public Color toColor;

    /// <summary>The colour that alternates with `toColor`. The floor also gets this colour when the level is reset.</summary>
    [Authored] public Color fromColor;

    private protected override void Switch(bool lit) => floorMaterial.Color = lit ? toColor : fromColor;

    private protected override void LevelReseted(LevelBase level)
    {
        Show?.Stop();
        floorMaterial.Color = fromColor;
    }
}
