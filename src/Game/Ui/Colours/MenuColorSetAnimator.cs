namespace Segno.Game;

/// <summary>Knows which menu colours are in force and hands them to everything that wears them.</summary>
public sealed class MenuColorSetAnimator : Singleton<MenuColorSetAnimator>
{
    private MenuColorComponent[] components = [];

    /// <summary>None before the first level came into focus.</summary>
    public MenuColorSet? CurrentSet { get; private set; }

    public void OnStart() => FindComponents();

    /// <summary>Takes in what was built since the last time.</summary>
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
