namespace Segno.Game;

/// <summary>Passes touches of the first finger to 3D objects in the world.</summary>
public sealed class TouchInput : Component
{
    private SceneObject? touchedObject;
    private bool isOnInterface;

    /// <summary>Whether objects in the world receive touches.</summary>
    public static bool InputEnabled { get => Shared.Instance.IsEnabled; set => Shared.Instance.IsEnabled = value; }

    /// <summary>Returns whether the first finger touches the screen.</summary>
    public static bool MouseDown() => Input.Touches is [{ Phase: TouchPhase.Began or TouchPhase.Moved or TouchPhase.Stationary }, ..];

    /// <summary>Returns the last known touch position in pixels; -1 before the first touch.</summary>
    public static Vector3 GetLastKnownTouchPosition() => Input.Touches is [var touch, ..] ? new(touch.Position, 0) : Shared.Instance.LastPosition;

    protected override void Update()
    {
        if (!InputEnabled) return;
        if (Input.Touches is not [var touch, ..])
        {
            touchedObject = null;
            return;
        }

        Shared.Instance.LastPosition = new(touch.Position, 0);
        // A touch that started on the interface must not reach the objects behind it.
        if (touch.Phase == TouchPhase.Began) isOnInterface = InterfaceInput.IsPointerOver;
        if (isOnInterface || FindTouched(touch.Position).OrNull() is not { } hit) return;
        if (touchedObject != null && touchedObject != hit) Tell(touchedObject, static thing => thing.OnTouchExit());
        touchedObject = hit;
        switch (touch.Phase)
        {
            case TouchPhase.Began: Tell(hit, static thing => thing.OnTouchDown()); break;
            case TouchPhase.Moved: Tell(hit, static thing => thing.OnTouchDrag()); break;
            case TouchPhase.Ended or TouchPhase.Cancelled: Tell(hit, static thing => thing.OnTouchUp()); break;
        }
    }

    private static SceneObject? FindTouched(Vector2 place)
    {
        if (CameraHolder.INSTANCE?.MainCamera.OrNull() is not { } camera) return null;
        var (origin, direction) = camera.ScreenRay(place);
        return Physics.Cast(origin, direction)?.Collider.SceneObject;
    }

    private static void Tell(SceneObject target, Action<ITouchable> call)
    {
        foreach (var thing in target.GetAll<ITouchable>()) call(thing);
    }

    private sealed class Shared : Singleton<Shared>
    {
        public bool IsEnabled { get; set; } = true;
        public Vector3 LastPosition { get; set; } = new(-1);
    }
}
