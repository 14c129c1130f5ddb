namespace Segno.Game;

/// <summary>
/// Attaches its object to a carrier. The scene names the carrier, or a <see cref="RegisterParentChanger"/> with the same number announces it.
/// </summary>
[ForLevels]
public sealed class ParentChanger : Component
{
    /// <summary>Raised to announce a carrier, with its number and its transform.</summary>
    public static Signal<int, Transform> OnRegisterParentChanger = new();

    private SceneObject? savedParent;
    private Vector3 savedLocalPosition;
    private Vector3 savedLocalScale;
    private Quaternion savedRotation;

    // Offset of the object in the carrier's local space.
    private Vector3 trackedOffset;

    [Authored] public int parentChangerID;

    /// <summary>
    /// Whether to wait until a <see cref="RegisterParentChanger"/> with the same number announces the carrier. If false, `OnStartTransformParent` is the
    /// carrier.
    /// </summary>
    [Authored] public bool useRegisteredParentChanger;

    /// <summary>The carrier of this object. `ChangeParent` replaces it.</summary>
    [Authored] public Transform? OnStartTransformParent;

    /// <summary>Whether the object moves with the carrier but keeps its own parent and rotation. Its offset turns and scales with the carrier.</summary>
    [Authored] public bool TrackParentPosition;

    [SceneCallable] public bool TrackParentPositionValue { get => TrackParentPosition; set => TrackParentPosition = value; }

    public void ChangeParent(Transform? carrier)
    {
        OnStartTransformParent = carrier;
        if (carrier == null)
        {
            IsEnabled = false;
            return;
        }

        if (TrackParentPosition)
        {
            trackedOffset = carrier.ToLocal(Transform.Position);
            return;
        }

        if (useRegisteredParentChanger && savedParent == null)
        {
            savedParent = SceneObject.Parent;
            savedLocalPosition = Transform.LocalPosition;
            savedRotation = Transform.Rotation;
            savedLocalScale = Transform.LocalScale;
        }

        SceneObject.SetParent(carrier.SceneObject);
    }

    /// <summary>Returns the object to its original parent and position. Works only if `useRegisteredParentChanger` is true.</summary>
    [SceneCallable]
    public void RestoreParent()
    {
        if (savedParent == null) return;
        SceneObject.SetParent(savedParent);
        Transform.LocalPosition = savedLocalPosition;
        Transform.Rotation = savedRotation;
        Transform.LocalScale = savedLocalScale;
    }

    protected override void Awake()
    {
        Listen(LevelBase.LevelExit, ComeHome);
        Listen(LevelBase.LevelUnloadedEvent, ComeHome);
    }

    protected override void OnEnable() => Listen(OnRegisterParentChanger, OnParentRegistered);

    protected override void Start()
    {
        if (!useRegisteredParentChanger) ChangeParent(OnStartTransformParent);
    }

    protected override void Update()
    {
        if (TrackParentPosition && OnStartTransformParent != null) Transform.Position = OnStartTransformParent.ToWorld(trackedOffset);
    }

    private void OnParentRegistered(int id, Transform carrier)
    {
        if (useRegisteredParentChanger && id == parentChangerID) ChangeParent(carrier);
    }

    private void ComeHome(LevelBase level)
    {
        if (useRegisteredParentChanger) RestoreParent();
    }
}
