namespace Segno.Engine;

/// <summary>
/// A named node of the scene tree with its components. A new one is detached: build the whole tree and its fields first, then let it
/// enter the world by <see cref="World.Add"/> or by a parent that is there already; only then its components wake.
/// </summary>
public sealed class SceneObject : SceneEntity
{
    public SceneObject(string name, SceneObject? parent = null) => throw new NotImplementedException();

    /// <summary>An interface object: its transform is a <see cref="RectTransform"/>.</summary>
    public static SceneObject Rect(string name, SceneObject? parent = null) => throw new NotImplementedException();

    public string Name { get; set; }
    public string Tag { get; set; }
    public int Layer { get; set; }
    public Transform Transform => throw new NotImplementedException();

    /// <summary>The rectangle of an interface object; an error on any other.</summary>
    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The object's own switch.</summary>
    public bool IsActive { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Whether it and all above it are on and it is in the world.</summary>
    public bool IsActiveInTree => throw new NotImplementedException();

    /// <summary>The loaded scene that holds the object, null while detached.</summary>
    public Scene? Scene => throw new NotImplementedException();

    // Tree
    public SceneObject? Parent => throw new NotImplementedException();
    public IReadOnlyList<SceneObject> Children => throw new NotImplementedException();
    public SceneObject Root => throw new NotImplementedException();
    public int SiblingIndex { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public void SetParent(SceneObject? parent, bool keepWorldPose = true) => throw new NotImplementedException();
    public void MoveToLast() => throw new NotImplementedException();
    public bool IsBelow(SceneObject other) => throw new NotImplementedException();

    /// <summary>Path of names from the root, for messages.</summary>
    public string Path => throw new NotImplementedException();

    // Components
    public T Add<T>() where T : Component, new() => throw new NotImplementedException();

    /// <summary>Adds a component and fills it before it wakes.</summary>
    public T Add<T>(Action<T> fill) where T : Component, new() => throw new NotImplementedException();
    public Component Add(Type type) => throw new NotImplementedException();
    public IReadOnlyList<Component> Components => throw new NotImplementedException();

    // Searches: tree order, self first, subclasses and interfaces count
    public T? Get<T>() where T : class => throw new NotImplementedException();
    public List<T> GetAll<T>() where T : class => throw new NotImplementedException();
    public T? Find<T>(bool includeInactive = false) where T : class => throw new NotImplementedException();
    public List<T> FindAll<T>(bool includeInactive = false) where T : class => throw new NotImplementedException();

    /// <summary>Nearest on the object itself or above it, switched-off ones included.</summary>
    public T? FindAbove<T>() where T : class => throw new NotImplementedException();

    /// <summary>A child by name or by a path such as "Body/Head".</summary>
    public SceneObject? Child(string path) => throw new NotImplementedException();

    // Copies and ends

    /// <summary>A living copy with children, components and authored members; it enters the world with its parent.</summary>
    public SceneObject Clone(SceneObject? parent = null, Action<SceneObject>? fill = null) => throw new NotImplementedException();

    /// <summary>Counts as none from now on; callbacks run at the end of the frame.</summary>
    public void Destroy() => throw new NotImplementedException();

    public void DestroyNow() => throw new NotImplementedException();
}
