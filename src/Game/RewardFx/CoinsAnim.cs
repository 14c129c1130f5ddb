/*
 * Gives the shared fly-in its coin-specific parts: the state, the counter to fly to, and the two
 * reference amounts from which `CountBetween` gets the number of coins.
 */
namespace Segno.Game;

/// <summary>Coins that fly to their counter.</summary>
public sealed class CoinsAnim : JinglingFlyIn
{
    private protected override GameState State => GameState.COINSANIM;

    private protected override FlyInTarget? FindTarget(SceneObject root) => root.Find<CoinsAnimTarget>(includeInactive: true);

    private protected override int CountFor(int amount) =>
        CountBetween(amount, GameUtils.GetRemoteParameter(GameUtils.RewardKeys.CoinsForVideo, 75),
            GameUtils.GetInAppRewardAmount(GameUtils.RewardKeys.CoinsInAppAmount, 2, 3150));
}
