namespace Segno.Game;

/// <summary>Crowns on their way to what collects them: as many as there are.</summary>
public sealed class CrownAnim : FlyIn
{
    private protected override GameState State => GameState.CROWNANIM;

    private protected override FlyInTarget? FindTarget(SceneObject root) => root.Find<CrownTarget>(includeInactive: true);

    private protected override int CountFor(int amount) => amount;

    private protected override void PlayStart() => GuiSoundManager.Instance?.PlaySound(GuiSoundType.DiamondClick);

    private protected override void PlayArrival() => GuiSoundManager.Instance?.PlaySound(GuiSoundType.CoinsCollected);
}
