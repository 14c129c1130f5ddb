/*
 * Joins the head, the line pool and the laid tail under one component through which the course
 * steers the run. Triggers reach it in two ways: through Instance, or by searching upwards from
 * the head that entered them, so the head has to stay below this object in the scene. They then
 * set direction, turn the space with SetOffsetVecRot, cut the tail or switch input.
 */
namespace Segno.Game;

/// <summary>The line: moves with the song, turns at a tap and leaves its tail behind.</summary>
[UpdateOrder(-10)]
public sealed class GameCharacter : Component
{
    /// <summary>
    /// RIGHT is 0, so a trigger or start position whose direction was never set leads right.
    /// </summary>
    public enum DIRECTION { RIGHT = 0, LEFT = 1, STRAIGHT = 2 }

    [Authored] public Hero HeroObject = null!;
    [Authored] public SceneObject LinePool = null!;
    /// <summary>
    /// Its children are the laid pieces. HeroRotateTrigger hangs them on the scene root while it
    /// moves and turns the line, then puts them back here, so the tail stays where it was laid.
    /// </summary>
    [Authored] public SceneObject LiveLines = null!;

    public Signal<DIRECTION> OnDirectionChanged = new();

    /// <summary>
    /// Can be null; the triggers check for that and then leave the line alone.
    /// </summary>
    public static GameCharacter? Instance => SceneSingleton<GameCharacter>.Instance;

    public DIRECTION direction { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public bool Started => throw new NotImplementedException();
    public float DistanceReached => throw new NotImplementedException();
    public LinePool LinePoolScript => throw new NotImplementedException();
    public bool HaveTail { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector3 GetPosition => throw new NotImplementedException();
    public bool IsJumping => throw new NotImplementedException();
    public float HeroSpeed => throw new NotImplementedException();
    public float HeroDistance => throw new NotImplementedException();
    public float CurrentTime => throw new NotImplementedException();
    public float CurrentLatency => throw new NotImplementedException();
    public Quaternion CurrentLineRotation => throw new NotImplementedException();

    public void ChangeDirection(bool force) => throw new NotImplementedException();
    public void GoStraight() => throw new NotImplementedException();
    public void GoStraightNow() => throw new NotImplementedException();
    public void Init() => throw new NotImplementedException();
    public void Init(DIRECTION startDirection) => throw new NotImplementedException();
    public void SetPosition(Vector3 position, float time) => throw new NotImplementedException();
    public void SetTime(float time) => throw new NotImplementedException();
    public void StartHaracter() => throw new NotImplementedException();
    public void StopHaracter(bool withPhysics) => throw new NotImplementedException();
    public void StopTheLine() => throw new NotImplementedException();
    public void PauseHaracter() => throw new NotImplementedException();
    public void ResumeHaracter() => throw new NotImplementedException();
    public void Killed() => throw new NotImplementedException();
    public void Restart() => throw new NotImplementedException();
    public void ClearHaracter() => throw new NotImplementedException();
    /// <summary>
    /// Takes a whole rotation, not a step to add to a direction: a mark with goBack passes 180
    /// degrees about Y to send the line back, and GameCharacterChangeDirectionTrigger passes the
    /// world rotation of its rotationTransform right after it sets direction.
    /// </summary>
    public void SetOffsetVecRot(Quaternion rotation) => throw new NotImplementedException();
    public Quaternion GetOffsetVecRot() => throw new NotImplementedException();
    public void ChangeSpeed(float speed) => throw new NotImplementedException();
    /// <summary>
    /// HeroRotateTrigger calls this before it lists the children of LiveLines, so the cut comes
    /// before the pieces are moved aside.
    /// </summary>
    public void TrimTail() => throw new NotImplementedException();
    public void TrimTail(Contact contact) => throw new NotImplementedException();
    public void Jump(Transform? target) => throw new NotImplementedException();
    public void UseGravity(bool flag) => throw new NotImplementedException();
    public void ResetHeroRigidBody() => throw new NotImplementedException();
    public void EnableInput() => throw new NotImplementedException();
    public void DisableInput() => throw new NotImplementedException();
    public void HeroStartedFloating(float height) => throw new NotImplementedException();
    public void HeroStopedFloating() => throw new NotImplementedException();
}
