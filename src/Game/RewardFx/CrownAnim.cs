namespace Segno.Game;

/// <summary>Crowns that fly to their target. Each collected crown is shown.</summary>
public sealed class CrownAnim : FlyIn
{
    private protected override GameState State => GameState.CROWNANIM;

    private protected override FlyInTarget? FindTarget(SceneObject root) => root.Find<CrownTarget>(includeInactive: true);

    private protected override int CountFor(int amount) => amount;

    private protected override void PlayStart() => GuiSoundManager.Instance?.PlaySound(GuiSoundType.DiamondClick);

    private protected override void PlayArrival() => GuiSoundManager.Instance?.PlaySound(GuiSoundType.CoinsCollected);
}
