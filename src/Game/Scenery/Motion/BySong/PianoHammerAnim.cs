namespace Segno.Game;

/// <summary>Strikes with the first hammer of a row that rests.</summary>
[ForLevels]
public sealed class PianoHammerAnim : Component
{
    [Authored] public Rotate[] animObjects = [];

    [SceneCallable] public void Action() => Array.Find(animObjects, static hammer => !hammer.isAnim).OrNone()?.StartRotate();

    [SceneCallable]
    public void StopAnims()
    {
        foreach (var hammer in animObjects) hammer.StopRotate();
    }
}
