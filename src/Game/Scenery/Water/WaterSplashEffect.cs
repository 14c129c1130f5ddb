using static Segno.Game.GameCharacter;

namespace Segno.Game;

/// <summary>Throws up water where the line turns, on the side to which it turns, while the scene allows it.</summary>
[ForLevels]
public sealed class WaterSplashEffect : Component
{
    private bool splashesAllowed;

    /// <summary>One for turns to the left, one for those to the right.</summary>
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
        if (splashes.ElementAtOrDefault(direction == DIRECTION.LEFT ? 0 : 1).OrNone() is not { } splash) return;
        splash.Transform.Position = line.HeroObject.Transform.Position;
        splash.Play();
    }
}
