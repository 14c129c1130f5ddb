namespace Segno.Engine;

/// <summary>
/// A named node of the scene tree with its components. A new one is detached: build the whole tree and its fields first, then let it
/// enter the world by <see cref="World.Add"/> or by a parent that is there already; only then its components wake.
/// </summary>
public sealed partial class SceneObject : SceneEntity
{
    // Components that make things by a number from content must not fill the memory with them.
    private const int MostChildren = 50_000;
    private const int MostComponents = 2_000;

    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private SceneObject? parent;
    private bool isActive = true;

    public SceneObject(string name, SceneObject? parent = null) : this(name, parent, new Transform()) { }

    private SceneObject(string name, SceneObject? parent, Transform transform)
    {
        Name = name;
        Transform = transform;
        transform.SceneObject = this;
        components.Add(transform);
        if (parent is not null) SetParent(parent, keepWorldPose: false);
    }

    /// <summary>An interface object: its transform is a <see cref="RectTransform"/>.</summary>
    public static SceneObject Rect(string name, SceneObject? parent = null) => new(name, parent, new RectTransform());

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }

    /// <summary>Set for what goes along with the view: it stays as it is where <see cref="SceneLook.Ground"/> lets the world grow.</summary>
    public bool GoesAlong { get; set; }
    public Transform Transform { get; }

    /// <summary>The rectangle of an interface object; an error on any other.</summary>
    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The loaded scene that holds the object, null while detached.</summary>
    public Scene? Scene { get; private set; }

    public SceneObject? Parent => parent;
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    public SceneObject Root
    {
        get
        {
            var top = this;
            while (top.parent is { } above) top = above;
            return top;
        }
    }

    /// <summary>Place among the siblings; the dying ones count until the end of the frame.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    /// <summary>Path of names from the root, for messages.</summary>
    public string Path => parent is null ? Name : parent.Path + "/" + Name;

    internal List<SceneObject> ChildList => children;
    internal List<Component> ComponentList => components;

    /// <summary>Path of the template it was built from, so that a scene file need only hold what differs.</summary>
    internal string? Template { get; set; }

    private List<SceneObject>? Siblings => parent is not null ? parent.children : Scene?.RootList;

    public void MoveToLast() => SiblingIndex = int.MaxValue;

    public bool IsBelow(SceneObject other)
    {
        for (var above = parent; above is not null; above = above.parent)
            if (ReferenceEquals(above, other)) return true;
        return false;
    }

    /// <summary>Moves the tree below another object, as its last child; without one it joins the permanent scene.</summary>
    public void SetParent(SceneObject? newParent, bool keepWorldPose = true)
    {
        if (ReferenceEquals(newParent, parent) && (parent is not null || Scene is not null)) return;
        if (newParent is not null && (ReferenceEquals(newParent, this) || newParent.IsBelow(this)))
            throw new InvalidOperationException($"{Path} cannot move below itself.");
        if (newParent is { children.Count: >= MostChildren }) throw new InvalidOperationException($"{newParent.Path} has {MostChildren} children already.");

        var (position, rotation) = keepWorldPose ? (Transform.Position, Transform.Rotation) : default;
        var scale = keepWorldPose ? Transform.WorldScale : default;
        Siblings?.Remove(this);
        parent = newParent;
        if (parent is not null) parent.children.Add(this);
        else World.PermanentScene.RootList.Add(this);
        Transform.MarkParentChanged();
        if (keepWorldPose) Transform.SetWorldPose(position, rotation, scale);

        Join(parent is null ? World.PermanentScene : parent.Scene);

        // Out of a dying tree it would be forgotten half dead.
        if (IsGone) World.DestroyLater(this);
    }

    public T Add<T>() where T : Component, new() => Adopt(new T());

    /// <summary>Adds a component and fills it before it wakes.</summary>
    public T Add<T>(Action<T> fill) where T : Component, new()
    {
        var component = new T { SceneObject = this };
        fill(component);
        if (Scene is not null) component.TypeInfo.CheckRequired(component);
        return Adopt(component);
    }

    public Component Add(Type type) => Adopt(TypeTable.Of(type).Create());

    /// <summary>Takes in a new component; in a living world it wakes here, so its members are filled before.</summary>
    internal T Adopt<T>(T component) where T : Component
    {
        if (components.Count >= MostComponents) throw new InvalidOperationException($"{Path} has {MostComponents} components already.");
        component.SceneObject = this;
        components.Add(component);
        if (Scene is null) return component;
        World.Register(component);
        component.Wake();
        component.RefreshRunning();
        return component;
    }
}
