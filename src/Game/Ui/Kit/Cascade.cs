namespace Segno.Game;

/// <summary>Fades in the children of its object one after another, each time the object appears.</summary>
public sealed class Cascade : Component
{
    private const float Step = 0.04f;

    // Only this many children appear one after another. The rest appears together, so that long lists are not too slow.
    private const int MaxSteps = 8;

    private readonly List<CanvasGroup> groups = [];
    private bool isStarted;

    protected override void OnEnable() => isStarted = false;

    // The fade begins here instead of in `OnEnable`, because children may still be added after `OnEnable`.
    protected override void LateUpdate()
    {
        if (isStarted) return;
        isStarted = true;
        // Leave out children that already have a `CanvasGroup`. They control their own opacity, or are in `groups` already.
        foreach (var child in SceneObject.Children.Where(static child => child.IsActive && child.Get<CanvasGroup>() == null).ToArray())
            groups.Add(child.Add<CanvasGroup>());
        groups.RemoveAll(static group => group == null);
        foreach (var (place, group) in groups.Index())
        {
            group.Alpha = 0;
            Tween.Alpha(this, group, 1, Style.Normal).SetDelay(Math.Min(place, MaxSteps) * Step).SetRealTime();
        }
    }

    protected override void OnDisable()
    {
        foreach (var group in groups.Where(static group => group != null))
        {
            Tween.KillAll(group);
            group.Alpha = 1;
        }
    }
}
