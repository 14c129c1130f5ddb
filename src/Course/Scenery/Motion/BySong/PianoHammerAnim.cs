namespace Segno.Game;

/// <summary>A row of hammers. <see cref="Action"/> strikes with the first hammer that is not moving.</summary>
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
