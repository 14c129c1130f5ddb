namespace Segno.Game;

/// <summary>
/// Steers the line on a course without end: away from what stands ahead, and now and then because it likes to. The x axis of its object
/// points ahead.
/// </summary>
public sealed class AIController : Component
{
    private const float Sight = 4;
    private const float DangerDistance = 2;
    private const float ShortestLeg = 0.1f;
    private const float WhimChance = 0.07f;

    private static readonly LayerMask hitMask = LayerMask.Of("ENDLESS_OBSTACLE");
    private static readonly Vector3[] rayTriggers = [new(0, -0.5f, 0.6f), new(0, -0.5f, 0), new(0, -0.5f, -0.6f)];

    private SideCollider? leftCollider;
    private SideCollider? rightCollider;
    private float timeCounter;
    private float playerRespondTime;

    [Authored] public GameCharacter Haracter = null!;

    // Nothing stands where the line would turn to.
    private bool IsTurnSafe => Haracter.direction switch
    {
        GameCharacter.DIRECTION.LEFT => rightCollider.OrNone() is not { Coliding: true },
        GameCharacter.DIRECTION.RIGHT => leftCollider.OrNone() is not { Coliding: true },
        _ => true,
    };

    /// <summary>Whether the way ahead is free for so many units.</summary>
    public bool CheckMove(float dist)
    {
        foreach (var point in rayTriggers)
            if (Physics.Cast(Transform.ToWorld(point), Transform.Right, Math.Min(dist, Sight), hitMask) is { } hit && hit.Distance < dist) return false;
        return true;
    }

    protected override void Start()
    {
        leftCollider = SideCollider.CreateLeft(SceneObject);
        rightCollider = SideCollider.CreateRight(SceneObject);
        playerRespondTime = Chance.Range(0.2f, 1.5f);
    }

    protected override void Update()
    {
        timeCounter += Clock.FrameTime;
        var wantsTurn = CheckMove(DangerDistance) ? timeCounter > playerRespondTime && Chance.Value < WhimChance : timeCounter > ShortestLeg;
        if (!wantsTurn || !IsTurnSafe) return;
        timeCounter = 0;
        Haracter.ChangeDirection(false);
    }

    protected override void OnDisable()
    {
        leftCollider.OrNone()?.SceneObject.Destroy();
        rightCollider.OrNone()?.SceneObject.Destroy();
        this.Remove();
    }
}
