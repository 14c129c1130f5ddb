/*
 * Builds a trigger box as a child of the given object and turns its enter and leave events into a
 * flag that other code polls.
 */
namespace Segno.Game;

/// <summary>Detects solid colliders beside the line.</summary>
[ForLevels]
public sealed class SideCollider : Component, IVolumeListener
{
    /// <summary>
    /// The latest event decides the value; colliders are not counted.
    /// </summary>
    public bool Coliding { get; set; }

    public static SideCollider CreateLeft(SceneObject parent) => Create("LeftColider", parent, 1.5f);

    public static SideCollider CreateRight(SceneObject parent) => Create("RightColider", parent, -1.5f);

    void IVolumeListener.VolumeEntered(Collider other) => Coliding = true;

    void IVolumeListener.VolumeLeft(Collider other) => Coliding = false;

    private static SideCollider Create(string name, SceneObject parent, float ahead)
    {
        var sensor = new SceneObject(name, parent) { Layer = parent.Layer };
        // The offset lies on the local Z axis: 1.5 covers Z 0 to 3, and -1.5 covers -3 to 0.
        sensor.Add<BoxCollider>(box => box.SetTrigger(center: new(0, 0.2f, ahead), size: new(1, 1, 3)));
        return sensor.Add<SideCollider>();
    }
}
