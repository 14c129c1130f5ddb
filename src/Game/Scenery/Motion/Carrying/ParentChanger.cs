namespace Segno.Game;

/// <summary>
/// Lets its object ride on a carrier: one that the scene names, or one that a <see cref="RegisterParentChanger"/> announces under the same number. From
/// an announced one it comes home when the level ends.
/// </summary>
[ForLevels]
public sealed class ParentChanger : Component
{
    /// <summary>The number of a carrier, and what carries.</summary>
    public static Signal<int, Transform> OnRegisterParentChanger = new();

    private SceneObject? savedParent;
    private Vector3 savedLocalPosition;
    private Vector3 savedLocalScale;
    private Quaternion savedRotation;

    // Where it hangs, as the carrier sees it.
    private Vector3 trackedOffset;

    [Authored] public int parentChangerID;

    /// <summary>Waits for an announced carrier.</summary>
    [Authored] public bool useRegisteredParentChanger;

    /// <summary>The carrier.</summary>
    [Authored] public Transform? OnStartTransformParent;

    /// <summary>Goes where the carrier takes it, but stays upright and where it belongs in the scene.</summary>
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

    /// <summary>Back to where it was before the first ride.</summary>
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
