/*
 * Forwards Play and Stop to the preview parts that Awake found, so parts added later are not
 * included.
 */
namespace Segno.Game;

/// <summary>Starts and stops the animations of a level's preview model together.</summary>
[ForLevels]
public sealed class LevelPreviewAnimations : Component
{
    private List<LevelPreviewAnimation> animators = [];

    [SceneCallable]
    public void Play()
    {
        foreach (var animator in Managed) animator.Play();
    }

    [SceneCallable]
    public void Stop()
    {
        foreach (var animator in Managed) animator.Stop();
    }

    /// <summary>
    /// Filtered anew on each call, so a changed flag counts from the next Play or Stop.
    /// </summary>
    private IEnumerable<LevelPreviewAnimation> Managed => animators.Where(static animator => animator.ManageByLevelPreviewAnimationsController);

    protected override void Awake() => animators = SceneObject.FindAll<LevelPreviewAnimation>();
}
