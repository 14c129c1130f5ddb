namespace Segno.Engine;

// Searches for components by their type and for children by their name. Destroyed objects and components are skipped.
public sealed partial class SceneObject
{
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsGone) return found;
        return null;
    }

    public List<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        AddOwn(found);
        return found;
    }

    /// <summary>Returns the first component of type `T` on the object or its descendants. Inactive descendants are skipped by default.</summary>
    public T? Find<T>(bool includeInactive = false) where T : class
    {
        LevelBudget.Spend();
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (!child.IsGone && (includeInactive || child.isActive) && child.Find<T>(includeInactive) is { } found) return found;
        return null;
    }

    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        AddAll(found, includeInactive);
        return found;
    }

    /// <summary>Returns the nearest component of type `T` on the object or its parents, even if they are inactive.</summary>
    public T? FindAbove<T>() where T : class
    {
        for (var here = this; here is not null; here = here.parent)
            if (here.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Returns a child by its name or by a path such as "Body/Head".</summary>
    public SceneObject? Child(string path)
    {
        var here = this;
        foreach (var name in path.Split('/'))
        {
            here = here.children.Find(child => !child.IsGone && child.Name == name);
            if (here is null) return null;
        }

        return here;
    }

    private void AddOwn<T>(List<T> found) where T : class
    {
        foreach (var component in components)
            if (component is T match && !component.IsGone) found.Add(match);
    }

    private void AddAll<T>(List<T> found, bool includeInactive) where T : class
    {
        LevelBudget.Spend();
        AddOwn(found);
        foreach (var child in children)
            if (!child.IsGone && (includeInactive || child.isActive)) child.AddAll(found, includeInactive);
    }
}
