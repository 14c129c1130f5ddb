namespace Segno.Game;

/// <summary>Lets everything on and below it act at one moment of the song.</summary>
[ForLevels]
public sealed class Flower : Component
{
    [Authored] public float TriggerTime;

    protected override void Start()
    {
        foreach (var part in SceneObject.FindAll<TimeAnimator>()) part.TriggerTime = TriggerTime;
    }
}
