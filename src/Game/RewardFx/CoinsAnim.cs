namespace Segno.Game;

/// <summary>Coins that fly to their counter.</summary>
public sealed class CoinsAnim : FlyIn
{
    [Authored] public float soundFadeOutDuration = 0.5f;

    /// <summary>Whether to play one looped sound for all coins instead of one sound for each.</summary>
    [Authored] public bool playLoopedSound;

    private protected override GameState State => GameState.COINSANIM;

    private protected override FlyInTarget? FindTarget(SceneObject root) => root.Find<CoinsAnimTarget>(includeInactive: true);

    private protected override int CountFor(int amount) =>
        CountBetween(amount, GameUtils.GetRemoteParameter(GameUtils.RewardKeys.CoinsForVideo, 75),
            GameUtils.GetInAppRewardAmount(GameUtils.RewardKeys.CoinsInAppAmount, 2, 3150));

    private protected override void PlayStart()
    {
        if (playLoopedSound) GuiSoundManager.Instance?.PlaySound(GuiSoundType.CoinsCollecting, loop: true);
        else GuiSoundManager.Instance?.PlaySound(GuiSoundType.DiamondClick);
    }

    private protected override void PlayArrival()
    {
        if (!playLoopedSound) GuiSoundManager.Instance?.PlaySound(GuiSoundType.CoinsCollected);
    }

    protected override void OnDestroy()
    {
        if (playLoopedSound) GuiSoundManager.Instance?.StopSound(GuiSoundType.CoinsCollecting, soundFadeOutDuration);
    }
}
