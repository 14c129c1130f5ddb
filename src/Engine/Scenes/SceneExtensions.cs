namespace Segno.Engine;

/// <summary>Short forms for what components do with their own and other components.</summary>
public static class SceneExtensions
{
    /// <summary>Removes one component at the end of the frame.</summary>
    public static void Remove(this Component component) => throw new NotImplementedException();

    public static void RemoveNow(this Component component) => throw new NotImplementedException();

    /// <summary>Whether the component's object is on in the tree and the component itself enabled.</summary>
    public static bool IsActiveAndEnabled(this Component component) => throw new NotImplementedException();

    /// <summary>Clones the component's object and returns the copy of the component.</summary>
    public static T Clone<T>(this T component, SceneObject? parent = null, Action<T>? fill = null) where T : Component => throw new NotImplementedException();

    public static void SetLayer(this SceneObject tree, int layer) => throw new NotImplementedException();
}
