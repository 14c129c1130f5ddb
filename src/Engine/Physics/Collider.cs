using System.Numerics;

namespace Segno.Engine;

/// <summary>A shape for collisions: solid or, as a trigger, a space that reports which bodies enter and leave it.</summary>
[ForLevels]
public abstract class Collider : Component
{
    // Kept by the space: its place there, its shape in the world and the body that carries it.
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

    /// <summary>The body that carries this collider, none when it stands still for ever.</summary>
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
