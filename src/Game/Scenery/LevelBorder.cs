namespace Segno.Game;

/// <summary>Kills the line that falls or runs off the course.</summary>
public sealed class LevelBorder : Trigger
{
    /// <summary>Sound when the line dies here.</summary>
    public enum SoundOnKill { NONE = 0, WATER = 1 }

    [Authored] public SoundOnKill KillSound;

    protected override void Entered(Hero hero)
    {
        if (KillSound == SoundOnKill.WATER) SoundCenter.Instance?.PlaySound("Water", hero.Transform.Position);
        hero.Kill(null);
    }
}
