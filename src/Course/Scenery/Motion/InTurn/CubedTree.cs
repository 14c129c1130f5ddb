namespace Segno.Game;

/// <summary>Starts the movements on and below its object one after another, and the rotations in the same rhythm.</summary>
[ForLevels]
public sealed class CubedTree : Component
{
    /// <summary>The level time in seconds at which the first part starts.</summary>
    [Authored] public float triggerTime;

    /// <summary>The delay in seconds between the starts of two neighbouring parts.</summary>
    [Authored] public float gap;

    protected override void Start()
    {
        Stagger(SceneObject.FindAll<LocalPosAnimator>());
        Stagger(SceneObject.FindAll<LocalRotAnimator>());
    }

    private void Stagger<T>(List<T> animators) where T : TimeAnimator
    {
        for (var i = 0; i < animators.Count; i++) animators[i].TriggerTime = triggerTime + i * gap;
    }
}
