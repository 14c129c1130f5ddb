/*
 * Supplies what FlyIn leaves open for cubes: the state to close at the end, the target, the item
 * count and the sounds.
 */
namespace Segno.Game;

/// <summary>Cubes that fly to the energy counter.</summary>
public sealed class CubesAnim : FlyIn
{
    private const int FewCubes = 10;

    private protected override GameState State => GameState.CUBESANIM;

    private protected override FlyInTarget? FindTarget(SceneObject root) => root.Find<CubesAnimTarget>(includeInactive: true);

    /// <summary>
    /// If the upper amount is 100, 55 cubes are halfway from 10, so a panel with 3 to 25 items
    /// launches 14.
    /// </summary>
    private protected override int CountFor(int amount) =>
        CountBetween(amount, FewCubes, GameUtils.GetInAppRewardAmount(GameUtils.RewardKeys.BuyCubesAmount, 1, 100));

    private protected override void PlayStart() => GuiSoundManager.Instance?.PlaySound(GuiSoundType.Pumpkin2);

    private protected override void PlayArrival() => GuiSoundManager.Instance?.PlaySound(GuiSoundType.Pumpkin1, volumePercent: 65);
}
