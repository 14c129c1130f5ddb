namespace Segno.Game;

/// <summary>Turns by the way that it has moved, as a wheel does, in some states of the game.</summary>
[ForLevels]
public sealed class RotateByDistance : Component
{
    private Vector3 lastPos;
    private Quaternion startRot;

    /// <summary>Whose axes it turns about.</summary>
    public enum Space { World = 0, Self = 1 }

    [Authored] public Space space;

    /// <summary>Degrees for each unit of way.</summary>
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
