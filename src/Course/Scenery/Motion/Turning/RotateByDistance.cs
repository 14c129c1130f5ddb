namespace Segno.Game;

/// <summary>Rotates its object like a wheel while the object moves. This happens only in the `validGameStates`.</summary>
[ForLevels]
public sealed class RotateByDistance : Component
{
    private Vector3 lastPos;
    private Quaternion startRot;

    /// <summary>The coordinate system whose axes are used for the rotation.</summary>
    public enum Space { World = 0, Self = 1 }

    [Authored] public Space space;

    /// <summary>Rotation in degrees for each unit of distance.</summary>
    [Authored] public Vector3 rotVec;
    [Authored] public GameState[] validGameStates = [];

    [SceneCallable]
    public void ResetRotation()
    {
        if (space == Space.Self) Transform.LocalRotation = startRot;
        else Transform.Rotation = startRot;
    }

    protected override void Awake() => startRot = space == Space.Self ? Transform.LocalRotation : Transform.Rotation;

    protected override void Update()
    {
        if (!validGameStates.Contains(GameController.Instance.CurrentState)) return;
        var distance = Vector3.Distance(Transform.Position, lastPos);
        if (distance > 0) Transform.Rotate(rotVec * distance, inWorld: space == Space.World);
        lastPos = Transform.Position;
    }
}
