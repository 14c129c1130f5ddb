namespace Segno.Game;

/// <summary>Lets the movers below it set off one after another, and the turners with them.</summary>
[ForLevels]
public sealed class CubedTree : Component
{
    /// <summary>Level time of the first.</summary>
    [Authored] public float triggerTime;

    /// <summary>Seconds from one to the next.</summary>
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
