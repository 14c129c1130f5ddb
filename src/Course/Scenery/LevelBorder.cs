namespace Segno.Game;

/// <summary>Kills the line when it enters this volume, which lies below or beside the course.</summary>
public sealed class LevelBorder : Trigger
{
    /// <summary>The sound that plays when the line enters this border.</summary>
    public enum SoundOnKill { NONE = 0, WATER = 1 }

    [Authored] public SoundOnKill KillSound;

    protected override void Entered(Hero hero)
    {
        if (KillSound == SoundOnKill.WATER) SoundCenter.Instance?.PlaySound("Water", hero.Transform.Position);
        hero.Kill(null);
    }
}
