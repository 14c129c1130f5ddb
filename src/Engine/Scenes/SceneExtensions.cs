namespace Segno.Engine;

/// <summary>Common operations on components and objects.</summary>
public static class SceneExtensions
{
    /// <summary>Removes the component at the end of the frame. From this call on, the component equals null.</summary>
    public static void Remove(this Component component)
    {
        if (component.IsGone) return;
        component.IsGone = true;
        World.RemoveLater(component);
    }

    public static void RemoveNow(this Component component)
    {
        if (component.IsFinished) return;
        component.IsGone = true;
        component.SceneObject.EndComponent(component);
    }

    /// <summary>Returns whether the component is enabled and its object active.</summary>
    public static bool IsActiveAndEnabled(this Component component) => component.IsEnabled && component.SceneObject.IsActiveInTree;

    /// <summary>Clones the component's object and returns the copy of the component.</summary>
    public static T Clone<T>(this T component, SceneObject? parent = null, Action<T>? fill = null) where T : Component
    {
        var index = component.SceneObject.Components.TakeWhile(other => !ReferenceEquals(other, component)).Count();
        T copy = null!;
        component.SceneObject.Clone(parent, tree =>
        {
            copy = (T)tree.Components[index];
            fill?.Invoke(copy);
        });
        return copy;
    }

    /// <summary>Adds a copy of the component, with its current authored values, to another object.</summary>
    public static T CopyTo<T>(this T component, SceneObject target) where T : Component => (T)Cloner.Copy(component, target);

    /// <summary>Activates or deactivates the object. Does nothing if it is null.</summary>
    public static void SetActive(this SceneObject? thing, bool isOn)
    {
        if (thing != null) thing.IsActive = isOn;
    }

    public static void SetLayer(this SceneObject tree, int layer)
    {
        tree.Layer = layer;
        foreach (var child in tree.Children) child.SetLayer(layer);
    }
}
