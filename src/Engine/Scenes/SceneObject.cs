namespace Segno.Engine;

/// <summary>
/// A named object in the scene tree. A new object does nothing until it is added to the world, for example with <see cref="World.Add"/>. Create its
/// children and set their values before that.
/// </summary>
public sealed partial class SceneObject : SceneEntity
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private SceneObject? parent;
    private bool isActive = true;

    // The last known index among the siblings. It may be out of date.
    private int knownIndex;

    public SceneObject(string name, SceneObject? parent = null) : this(name, parent, new Transform()) { }

    private SceneObject(string name, SceneObject? parent, Transform transform)
    {
        Name = name;
        Transform = transform;
        transform.SceneObject = this;
        components.Add(transform);
        if (parent is not null) SetParent(parent, keepWorldPose: false);
    }

    /// <summary>Creates an interface object. Its transform is a <see cref="RectTransform"/>.</summary>
    public static SceneObject Rect(string name, SceneObject? parent = null) => new(name, parent, new RectTransform());

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }

    /// <summary>If true, the object and its children are always shown at their full height. Other objects can grow out of the ground when the camera approaches.</summary>
    public bool GoesAlong { get; set; }

    /// <summary>
    /// Whether the children are separate objects, such as the houses of a street. The parts of each child fade together when the camera comes near.
    /// </summary>
    public bool HasSeparateParts { get; set; }
    public Transform Transform { get; }

    /// <summary>The transform of an interface object. Throws an exception for any other object.</summary>
    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The scene that contains the object; null while it is detached.</summary>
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

    /// <summary>The index among the siblings, including siblings that were destroyed in this frame.</summary>
    public int SiblingIndex
    {
        get
        {
            if (Siblings is not { } siblings) return 0;
            // Updates the index of all siblings at once. With a search for each object, sorting thousands of siblings would take seconds.
            if (knownIndex >= siblings.Count || !ReferenceEquals(siblings[knownIndex], this))
                for (var i = 0; i < siblings.Count; i++) siblings[i].knownIndex = i;
            return knownIndex;
        }
        set
        {
            if (Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    /// <summary>The names from the root to this object, for messages.</summary>
    public string Path => parent is null ? Name : parent.Path + "/" + Name;

    internal List<SceneObject> ChildList => children;
    internal List<Component> ComponentList => components;

    /// <summary>The path of the template from which the object was made; null if there is none.</summary>
    internal string? Template { get; set; }

    private List<SceneObject>? Siblings => parent is not null ? parent.children : Scene?.RootList;

    public void MoveToLast() => SiblingIndex = int.MaxValue;

    public bool IsBelow(SceneObject other)
    {
        for (var above = parent; above is not null; above = above.parent)
            if (ReferenceEquals(above, other)) return true;
        return false;
    }

    /// <summary>
    /// Makes the object a child of `newParent`. If `newParent` is null, the object becomes a root of the permanent scene, unless it is already a root of a scene.
    /// </summary>
    public void SetParent(SceneObject? newParent, bool keepWorldPose = true)
    {
        if (ReferenceEquals(newParent, parent) && (parent is not null || Scene is not null)) return;
        var depth = 0;
        for (var above = newParent; above is not null; above = above.parent, depth++)
            if (ReferenceEquals(above, this)) throw new InvalidOperationException($"{Path} cannot move below itself.");
        LevelBudget.CheckDepth(depth);
        if (Scene is null && newParent?.Scene is not null) LevelBudget.CheckParts();

        var (position, rotation) = keepWorldPose ? (Transform.Position, Transform.Rotation) : default;
        var scale = keepWorldPose ? Transform.WorldScale : default;
        Siblings?.Remove(this);
        parent = newParent;
        if (parent is not null) parent.children.Add(this);
        else World.PermanentScene.RootList.Add(this);
        Transform.MarkParentChanged();
        if (keepWorldPose) Transform.SetWorldPose(position, rotation, scale);

        Join(parent is null ? World.PermanentScene : parent.Scene);

        // A destroyed object with a new parent is no longer removed together with its old parent, so remove it separately.
        if (IsGone) World.DestroyLater(this);
    }

    public T Add<T>() where T : Component, new() => Adopt(new T());

    /// <summary>Adds a component. `fill` sets its values before <c>Awake</c> runs.</summary>
    public T Add<T>(Action<T> fill) where T : Component, new()
    {
        var component = new T { SceneObject = this };
        fill(component);
        if (Scene is not null) component.TypeInfo.CheckRequired(component);
        return Adopt(component);
    }

    public Component Add(Type type) => Adopt(TypeTable.Of(type).Create());

    /// <summary>Adds an existing component. Set its values before this call, because <c>Awake</c> can run at once.</summary>
    internal T Adopt<T>(T component) where T : Component
    {
        if (Scene is not null) LevelBudget.CheckParts();
        component.SceneObject = this;
        components.Add(component);
        if (Scene is null) return component;
        World.Register(component);
        component.Wake();
        component.RefreshRunning();
        return component;
    }
}
