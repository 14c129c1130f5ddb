namespace Segno.Game;

/// <summary>Starts and stops the rotation of its object and the animations on and below it. Each animation starts after a random delay.</summary>
[ForLevels]
public sealed class PlainsAnims : Component
{
    private const float MinWait = 0.5f;
    private const float MaxWait = 1.5f;

    private Rotate? rotate;
    private AnimContainer[] animContainers = [];

    [SceneCallable]
    public void StartAnim()
    {
        rotate.OrNull()?.StartRotate();
        foreach (var container in animContainers) container.OrNull()?.StartAnim(Chance.Range(MinWait, MaxWait));
    }

    [SceneCallable]
    public void StopAnim()
    {
        rotate.OrNull()?.StopRotate();
        foreach (var container in animContainers) container.OrNull()?.StopAnim(now: true);
    }

    protected override void Awake()
    {
        rotate = SceneObject.Get<Rotate>();
        animContainers = [.. SceneObject.FindAll<AnimContainer>(includeInactive: true)];
    }
}
