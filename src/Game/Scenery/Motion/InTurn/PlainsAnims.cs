/*
 * Starts and stops the Rotate on its object together with the AnimContainers there and below,
 * inactive ones included; Awake looks them up once, so a container added later is not reached.
 */
namespace Segno.Game;

/// <summary>Turns its object, and lets everything on it set off a little later, each by itself.</summary>
[ForLevels]
public sealed class PlainsAnims : Component
{
    private const float ShortestWait = 0.5f;
    private const float LongestWait = 1.5f;

    private Rotate? rotate;
    private AnimContainer[] animContainers = [];

    [SceneCallable]
    public void StartAnim()
    {
        rotate.OrNone()?.StartRotate();
        // Each container draws its own wait, 0.5 to 1.5 seconds, so they begin scattered.
        foreach (var container in animContainers) container.OrNone()?.StartAnim(Chance.Range(ShortestWait, LongestWait));
    }

    [SceneCallable]
    public void StopAnim()
    {
        rotate.OrNone()?.StopRotate();
        foreach (var container in animContainers) container.OrNone()?.StopAnim(now: true);
    }

    protected override void Awake()
    {
        rotate = SceneObject.Get<Rotate>();
        animContainers = [.. SceneObject.FindAll<AnimContainer>(includeInactive: true)];
    }
}
