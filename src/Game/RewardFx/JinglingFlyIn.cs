namespace Segno.Game;

/// <summary>A flight of coins or crowns, with one sound for each item or one looped sound for all.</summary>
public abstract class JinglingFlyIn : FlyIn
{
    /// <summary>Seconds in which the looped sound fades out.</summary>
    [Authored] public float soundFadeOutDuration = 0.5f;

    /// <summary>Whether to play one looped sound for all items instead of one sound for each.</summary>
    [Authored] public bool playLoopedSound;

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
