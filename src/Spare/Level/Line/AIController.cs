namespace Segno.Game;

/// <summary>
/// Steers the line on an endless course: avoids obstacles ahead and sometimes turns at random. The x axis of its object points ahead.
/// </summary>
public sealed class AIController : Component
{
    private const float Sight = 4;
    private const float DangerDistance = 2;
    private const float MinLeg = 0.1f;
    private const float RandomTurnChance = 0.07f;

    private static readonly LayerMask hitMask = LayerMask.Of("ENDLESS_OBSTACLE");
    private static readonly Vector3[] rayTriggers = [new(0, -0.5f, 0.6f), new(0, -0.5f, 0), new(0, -0.5f, -0.6f)];

    private SideCollider? leftCollider;
    private SideCollider? rightCollider;
    private float timeCounter;
    private float playerRespondTime;

    [Authored] public GameCharacter Haracter = null!;

    // Whether the `SideCollider` on the side to which the line would turn reports no obstacle.
    private bool IsTurnSafe => Haracter.direction switch
    {
        GameCharacter.DIRECTION.LEFT => rightCollider.OrNull() is not { Coliding: true },
        GameCharacter.DIRECTION.RIGHT => leftCollider.OrNull() is not { Coliding: true },
        _ => true,
    };

    /// <summary>Returns whether there is no obstacle within `dist` world units ahead. Looks at most 4 units ahead.</summary>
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
        var wantsTurn = CheckMove(DangerDistance) ? timeCounter > playerRespondTime && Chance.Value < RandomTurnChance : timeCounter > MinLeg;
        if (!wantsTurn || !IsTurnSafe) return;
        timeCounter = 0;
        Haracter.ChangeDirection(false);
    }

    protected override void OnDisable()
    {
        leftCollider.OrNull()?.SceneObject.Destroy();
        rightCollider.OrNull()?.SceneObject.Destroy();
        this.Remove();
    }
}
