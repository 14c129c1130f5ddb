namespace Segno.Game;

/// <summary>Crowns that fly to their target and change their size on the way. Each collected crown is shown.</summary>
public sealed class CrownAnim : JinglingFlyIn
{
    public CrownAnim() => scaleSpeedParam = new();

    private protected override GameState State => GameState.CROWNANIM;

    private protected override FlyInTarget? FindTarget(SceneObject root) => root.Find<CrownTarget>(includeInactive: true);

    private protected override int CountFor(int amount) => amount;
}
