namespace Segno.Game;

/// <summary>Searches the permanent scene for components, sorts child objects, and sets layers.</summary>
public static class SceneObjectUtils
{
    public static Scene GetMainScene() => World.PermanentScene;

    public static T[] FindComponentsInMainScene<T>(bool includeInactive) where T : Component =>
        [.. GetMainScene().Roots.Where(root => includeInactive || root.IsActive).SelectMany(root => root.FindAll<T>(includeInactive))];

    /// <summary>Sorts the children by z, the smallest value first.</summary>
    public static void SortChildrenByPositionZ(SceneObject parent)
    {
        var sorted = parent.Children.ToArray();
        Array.Sort(sorted, static (a, b) => CompareByPositionZ(a.Transform, b.Transform));
        for (var i = 0; i < sorted.Length; i++) sorted[i].SiblingIndex = i;
    }

    public static int CompareByPositionZ(Transform a, Transform b) => a.Position.Z.CompareTo(b.Position.Z);

    public static void SetLayerRecursively(SceneObject? tree, int layer) => tree.OrNull()?.SetLayer(layer);
}
