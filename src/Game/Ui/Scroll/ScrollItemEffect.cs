namespace Segno.Game;

/// <summary>Base of what gives an item of a scroll list a look that depends on its place. Without a list it goes.</summary>
public abstract class ScrollItemEffect : Component
{
    private bool initialized;

    /// <summary>Found above the item when not set.</summary>
    [Authored] public ScrollView? scrollRect;

    protected override void OnEnable()
    {
        if (initialized) return;
        initialized = true;
        scrollRect = scrollRect.OrNone() ?? SceneObject.FindAbove<ScrollView>();
        if (scrollRect == null) this.Remove();
        else Initialize();
    }

    /// <summary>Once, when the item shows for the first time.</summary>
    protected virtual void Initialize() { }

    /// <summary>1 in the middle of the list, 0 and less from the given distance on.</summary>
    protected float Nearness(float range) => scrollRect == null ? 0 : 1 - Share(Distance(Transform, scrollRect.Transform), range);

    /// <summary>How far something has come; in a range of nothing it is either at the start or past the end.</summary>
    protected static float Share(float distance, float range) => distance == 0 ? 0 : Maths.SafeRatio(distance, range);

    /// <summary>As seen on the screen: depth does not count.</summary>
    protected static float Distance(Transform one, Transform other)
    {
        var way = one.Position - other.Position;
        return new Vector2(way.X, way.Y).Length();
    }
}
