namespace Segno.Engine;

// Activation, copying and destruction of objects.
public sealed partial class SceneObject
{
    internal bool IsOn;

    /// <summary>Whether the object itself is active. It can still be invisible because a parent is inactive.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            isActive = value;
            RefreshActivity();
        }
    }

    /// <summary>Whether the object is in the world, and both the object and all its parents are active.</summary>
    public bool IsActiveInTree => IsOn;

    /// <summary>
    /// Copies the object with its children and components, and adds the copy to `parent`. If `parent` is null, the copy is added to the permanent
    /// scene.
    /// </summary>
    public SceneObject Clone(SceneObject? parent = null, Action<SceneObject>? fill = null)
    {
        var copy = Cloner.Copy(this);
        copy.Name += "(Clone)";
        fill?.Invoke(copy);
        copy.SetParent(parent, keepWorldPose: false);
        return copy;
    }

    /// <summary>Destroys the object. It equals null at once, but <c>OnDisable</c> and <c>OnDestroy</c> run at the end of the frame.</summary>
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

    // Completes the destruction of the object and its children. Calls all `OnDisable` callbacks first, then all `OnDestroy` callbacks.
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

    // Sets the scene of the object and its children; null removes them from the world. All components are registered before the first callback runs, so
    // that callbacks can find them.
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
            foreach (var component in changed) component.Wake();
            foreach (var component in changed) component.RefreshRunning();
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
