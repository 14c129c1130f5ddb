namespace Segno.Game;

/// <summary>Gives the animators on its object and below it the same trigger time in the song.</summary>
[ForLevels]
public sealed class Flower : Component
{
    [Authored] public float TriggerTime;

    protected override void Start()
    {
        foreach (var part in SceneObject.FindAll<TimeAnimator>()) part.TriggerTime = TriggerTime;
    }
}
