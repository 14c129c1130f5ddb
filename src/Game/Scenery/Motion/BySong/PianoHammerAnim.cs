namespace Segno.Game;

/// <summary>Strikes with the first hammer of a row that is not moving.</summary>
[ForLevels]
public sealed class PianoHammerAnim : Component
{
    [Authored] public Rotate[] animObjects = [];

    [SceneCallable] public void Action() => Array.Find(animObjects, static hammer => !hammer.isAnim).OrNull()?.StartRotate();

    [SceneCallable]
    public void StopAnims()
    {
        foreach (var hammer in animObjects) hammer.StopRotate();
    }
}
