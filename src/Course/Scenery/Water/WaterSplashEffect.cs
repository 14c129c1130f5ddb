using static Segno.Game.GameCharacter;

namespace Segno.Game;

/// <summary>Splashes water when the line turns left or right. Scenes switch this on with `AllowSplashes` and off with `DisableSplashes`.</summary>
[ForLevels]
public sealed class WaterSplashEffect : Component
{
    private bool splashesAllowed;

    /// <summary>Splashes for turns to the left (first) and to the right (second).</summary>
    [Authored] public ParticleSystem[] splashes = [];

    [SceneCallable]
    public void AllowSplashes()
    {
        splashesAllowed = true;
        if (Instance is { } line) Listen(line.OnDirectionChanged, PlayTurnSplash);
    }

    [SceneCallable]
    public void DisableSplashes()
    {
        splashesAllowed = false;
        Instance?.OnDirectionChanged.Remove(PlayTurnSplash);
    }

    private void PlayTurnSplash(DIRECTION direction)
    {
        if (!splashesAllowed || direction is not (DIRECTION.LEFT or DIRECTION.RIGHT) || Instance is not { } line) return;
        if (splashes.ElementAtOrDefault(direction == DIRECTION.LEFT ? 0 : 1).OrNull() is not { } splash) return;
        splash.Transform.Position = line.HeroObject.Transform.Position;
        splash.Play();
    }
}
