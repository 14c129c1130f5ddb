using static Segno.Game.GameCharacter.DIRECTION;

namespace Segno.Game;

/// <summary>
/// Lets the line jump at its trigger time in the song. The object moves along an arc from its position, and the line follows its height.
/// </summary>
[UpdateOrder(-15)]
[IgnoredMembers("drawJumpInEditorLenght", "calculateNewTimesInEditor")]
public sealed class PlayerJumpAnimator : TimeAnimator
{
    private const float ForwardSpeed = Hero.SPEED / GameCharacter.DiagonalLength;

    // If the line has not landed this many units beyond the end of the arc, it falls.
    private const float LandingRoom = 1.5f;

    private static readonly Quaternion leftRotation = Maths.FromEuler(new(0, -45, 0));
    private static readonly Quaternion rightRotation = Maths.FromEuler(new(0, 45, 0));

    private GameCharacter? character;
    private Vector3? start;
    private float jumpEndTime;
    private bool jumpStarted;

    /// <summary>Whether `TriggerTime` is calculated from the object's position on the course.</summary>
    [Authored] public bool isCalculateTime = true;
    [Authored] public GameCharacter.DIRECTION Direction;
    [Authored] public float jumpLenght = 5;

    /// <summary>Steepness of the arc. Larger values make the jump higher.</summary>
    [Authored] public float jumpHeight = 1;

    private Vector3 startPosition => start ?? Transform.Position;

    public override void Init(LevelBase _level)
    {
        base.Init(_level);
        CalculateTimes();
    }

    public override void ResetAnimation()
    {
        jumpStarted = false;
        character.OrNull()?.Jump(null);
        Transform.Position = startPosition;
        base.ResetAnimation();
    }

    protected override void Start()
    {
        character = GameCharacter.Instance;
        start = Transform.Position;
        base.Start();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        // The time of the jump is over, for example because the run starts later. So only move the object to the end of the arc.
        if (TriggerTime + TriggeredTimeDelay >= jumpEndTime) Transform.Position = GetJumpPosition(jumpLenght);
        else if (character.OrNull() is { Started: true, HeroObject.IsTouchingBackground: true } line) StartJump(line);
        else return;
        base.TimeTriggered(initTrigger);
    }

    protected override void Update()
    {
        if (!jumpStarted || Level == null) return;
        var share = Maths.SafeRatio(Level.CurrentTime - TriggerTime, jumpEndTime - TriggerTime);
        Transform.Position = GetJumpPosition(Maths.Lerp(0, jumpLenght, share));
        if (character.OrNull() is not { IsJumping: true } line) jumpStarted = false;
        // There is no ground for a line that has left the course. Without this check it would fly forever.
        else if (((line.GetPosition - startPosition) with { Y = 0 }).Length() > jumpLenght + LandingRoom) line.Jump(null);
    }

    private void StartJump(GameCharacter line)
    {
        if (line.direction != Direction) line.ChangeDirection(false);
        jumpStarted = true;
        line.Jump(Transform);
    }

    private void CalculateTimes()
    {
        var depth = GetJumpPosition(jumpLenght).Z - startPosition.Z;
        if (isCalculateTime && Level.OrNull()?.TimeAtDepth(startPosition.Z) is { } time) TriggerTime = time;
        jumpEndTime = TriggerTime + depth / ForwardSpeed;
    }

    private Vector3 GetJumpPosition(float distance)
    {
        var place = new Vector3(0, jumpHeight * distance * (jumpLenght - distance), distance);
        return startPosition + Direction switch
        {
            LEFT => Vector3.Transform(place, leftRotation),
            RIGHT => Vector3.Transform(place, rightRotation),
            _ => place,
        };
    }
}
