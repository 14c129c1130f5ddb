using System.Numerics;

namespace Segno.Engine;

/// <summary>A shape for collisions. It is solid, or a trigger: an area that stops nothing, but reports contacts.</summary>
[ForLevels]
public abstract class Collider : Component
{
    // `Space` sets these five fields. `Leaf` is the index of the collider in the tree of `Space`. `Entry` is a new number for each activation.
    // `Shape` and `Extent` are in world space. `Carrier` is the active body to which the collider belongs.
    internal int Leaf = -1;
    internal long Entry;
    internal Shape Shape;
    internal Extent Extent;
    internal Body? Carrier;

    [Authored] public bool IsTrigger { get; set; }

    [Authored]
    public Vector3 Center
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }

    /// <summary>The body on this object or on the nearest parent that has one; null if there is none.</summary>
    public Body? Body => SceneObject.FindAbove<Body>();

    protected override void OnEnable() => Space.Add(this);

    protected override void OnDisable() => Space.Remove(this);

    internal abstract Shape MakeShape();

    internal virtual void AddParts(in Extent near, List<Part> parts) => parts.Add(new(this, Shape));

    private protected void Reshape()
    {
        if (Leaf >= 0 && Transform.IsWatched) Space.NoteMove(Transform);
    }
}
