namespace Segno.Game;

/// <summary>Lets all animators on its object and below it act at the same moment of the song.</summary>
[ForLevels]
public sealed class Flower : Component
{
    [Authored] public float TriggerTime;

    protected override void Start()
    {
        foreach (var part in SceneObject.FindAll<TimeAnimator>()) part.TriggerTime = TriggerTime;
    }
}
