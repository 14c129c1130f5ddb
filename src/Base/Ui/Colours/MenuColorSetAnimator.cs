namespace Segno.Game;

/// <summary>
/// Holds the current menu colours and applies them to each <see cref="MenuColorComponent"/>. Components created later are included after
/// <see cref="RefreshComponents"/>.
/// </summary>
public sealed class MenuColorSetAnimator : Singleton<MenuColorSetAnimator>
{
    private MenuColorComponent[] components = [];

    /// <summary>The current colours; null if there are none.</summary>
    public MenuColorSet? CurrentSet { get; private set; }

    public void OnStart() => FindComponents();

    /// <summary>Searches the scene for menu colour components again, to include those that were created since the last search.</summary>
    public void RefreshComponents() => FindComponents();

    public void AnimateTo(MenuColorSet? set) => AnimateTo(set, 0);

    public void AnimateTo(MenuColorSet? set, float duration)
    {
        CurrentSet = set;
        if (set is null) return;
        foreach (var component in components)
            if (component != null) component.AnimateColor(set, duration);
    }

    private void FindComponents() => components = SceneObjectUtils.FindComponentsInMainScene<MenuColorComponent>(includeInactive: true);
}
