namespace Segno.Game;

/// <summary>Crowns that fly to their target and grow on the way: one for each collected crown, up to <see cref="FlyIn.objectPoolCount"/>.</summary>
public sealed class CrownAnim : JinglingFlyIn
{
    public CrownAnim() => scaleSpeedParam = new();

    private protected override GameState State => GameState.CROWNANIM;

    private protected override FlyInTarget? FindTarget(SceneObject root) => root.Find<CrownTarget>(includeInactive: true);

    private protected override int CountFor(int amount) => amount;
}
