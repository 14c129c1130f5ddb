namespace Segno.Game;

/// <summary>
/// The base of effects that depend on the position of an item in a scrolling list. The component removes itself if there is no list.
/// </summary>
public abstract class ScrollItemEffect : Component
{
    private bool initialized;

    /// <summary>The scrolling list. If this is null, the nearest list above the item is used.</summary>
    [Authored] public ScrollView? scrollRect;

    protected override void OnEnable()
    {
        if (initialized) return;
        initialized = true;
        scrollRect = scrollRect.OrNull() ?? SceneObject.FindAbove<ScrollView>();
        if (scrollRect == null) this.Remove();
        else Initialize();
    }

    /// <summary>Called once, when the component is enabled for the first time and has a list.</summary>
    protected virtual void Initialize() { }

    /// <summary>Returns 1 in the middle of the list, and 0 at a distance of `range` from the middle.</summary>
    protected float Nearness(float range) => scrollRect == null ? 0 : 1 - Share(Distance(Transform, scrollRect.Transform), range);

    /// <summary>Returns the distance as a share of the range. If the range is 0, returns 1 for every distance except 0.</summary>
    protected static float Share(float distance, float range) => distance == 0 ? 0 : Maths.SafeRatio(distance, range);

    /// <summary>Returns the distance in world units, without the depth.</summary>
    protected static float Distance(Transform one, Transform other)
    {
        var way = one.Position - other.Position;
        return new Vector2(way.X, way.Y).Length();
    }
}
