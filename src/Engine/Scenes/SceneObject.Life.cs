namespace Segno.Engine;

// Switching, entering the world, copying and ending.
public sealed partial class SceneObject
{
    // On in the tree and in the world, as its components have been or are just being told.
    internal bool IsOn;

    /// <summary>The object's own switch.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            isActive = value;
            RefreshActivity();
        }
    }

    /// <summary>Whether it and all above it are on and it is in the world.</summary>
    public bool IsActiveInTree => IsOn;

    /// <summary>A living copy with children, components and authored members; it enters the world with its parent.</summary>
    public SceneObject Clone(SceneObject? parent = null, Action<SceneObject>? fill = null)
    {
        var copy = Cloner.Copy(this);
        copy.Name += "(Clone)";
        fill?.Invoke(copy);
        copy.SetParent(parent, keepWorldPose: false);
        return copy;
    }

    /// <summary>Counts as none from now on; callbacks run at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsGone) return;
        MarkGone();
        World.DestroyLater(this);
    }

    public void DestroyNow()
    {
        if (IsFinished) return;
        MarkGone();
        Finish();
    }

    // Called once for each tree that has been destroyed: all OnDisables, then all OnDestroys.
    internal void Finish()
    {
        if (IsFinished) return;
        isActive = false;
        RefreshActivity();
        var tree = new List<SceneObject>();
        CollectTree(tree);
        foreach (var member in tree)
            foreach (var component in member.components.ToArray())
                component.CallDestroy();

        foreach (var member in tree)
        {
            member.IsGone = member.IsFinished = true;
            foreach (var component in member.components) World.Unregister(component);
        }

        Siblings?.Remove(this);
    }

    internal void EndComponent(Component component)
    {
        component.IsEnabled = false;
        component.CallDestroy();
        World.Unregister(component);
        components.Remove(component);
    }

    // Takes the tree into a scene. Everything is in place and can be found before the first callback runs.
    internal void Join(Scene? scene)
    {
        if (!ReferenceEquals(scene, Scene))
        {
            var isNew = Scene is null;
            var tree = new List<SceneObject>();
            CollectTree(tree);
            foreach (var member in tree) member.Scene = scene;
            if (isNew)
            {
                foreach (var member in tree)
                    foreach (var component in member.components)
                    {
                        World.Register(component);
                        component.TypeInfo.CheckRequired(component);
                    }
            }
        }

        RefreshActivity();
    }

    private void RefreshActivity()
    {
        var shouldBeOn = Scene is not null && isActive && (parent is null || parent.IsOn);
        if (shouldBeOn == IsOn) return;
        var changed = new List<Component>();
        Switch(shouldBeOn, changed);
        if (shouldBeOn)
        {
            var isLimit = World.LimitSearches();
            foreach (var component in changed) component.Wake();
            foreach (var component in changed) component.RefreshRunning();
            if (isLimit) World.FreeSearches();
        }
        else
        {
            foreach (var component in changed)
            {
                Routine.StopAll(component);
                component.RefreshRunning();
            }
        }
    }

    private void Switch(bool on, List<Component> changed)
    {
        IsOn = on;
        changed.AddRange(components);
        foreach (var child in children)
            if (child.IsOn != (on && child.isActive))
                child.Switch(on, changed);
    }

    private void MarkGone()
    {
        IsGone = true;
        foreach (var component in components) component.IsGone = true;
        foreach (var child in children) child.MarkGone();
    }

    private void CollectTree(List<SceneObject> into)
    {
        into.Add(this);
        foreach (var child in children) child.CollectTree(into);
    }
}
