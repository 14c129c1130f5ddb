/*
 * Remembers the local transform and body settings that the object has in `Start`, and puts them
 * back in `RestartObstacle`. An `ObstacleContainer` drives it, calling `RestartObstacle` and then
 * `StartObstacle` for a new run. Until `Start` has run, nothing is recorded, so a restart does
 * nothing and a request to start is only kept in `PlayOnStart`.
 */
namespace Segno.Game;

/// <summary>An object on the course that returns to its initial state when a run restarts.</summary>
[ForLevels]
[IgnoredMembers("AnimateCollision", "AllowVerticalCollision", "BackgroundLayerName")]
public class Obstacle : Component
{
    private Vector3 initLocalPos;
    private Quaternion initLocalRot;
    private Vector3 initScale;
    private bool initIsKinematic;
    private bool initUseGravity;

    [Authored] public bool PlayOnStart;

    public ObstacleContainer? ParentController;

    protected List<SceneObject> tails { get; } = [];
    protected List<Hero> hittedHeros { get; } = [];

    protected bool collisionsEnabled { get; set; } = true;
    protected bool started { get; private set; }

    /// <summary>Activates the obstacle. A call before `Start` takes effect in `Start`.</summary>
    public virtual void StartObstacle()
    {
        if (started) collisionsEnabled = true;
        else PlayOnStart = true;
    }

    public virtual void RestartObstacle()
    {
        // Without a recorded state, the lines below would write default values, including a scale
        // of zero.
        if (!started) return;
        hittedHeros.Clear();
        Transform.LocalPosition = initLocalPos;
        Transform.LocalRotation = initLocalRot;
        Transform.LocalScale = initScale;
        if (SceneObject.Get<Body>() is { } body)
        {
            body.IsKinematic = initIsKinematic;
            body.UsesGravity = initUseGravity;
            // Speed left over from the last run would otherwise carry the body away from its
            // restored position.
            body.Velocity = body.AngularVelocity = Vector3.Zero;
        }

        if (SceneObject.Get<Collider>() is { } collider) collider.IsEnabled = true;
        tails.Clear();
        collisionsEnabled = true;
    }

    public void KillAnimations() { }

    protected override void Start()
    {
        // Must be set before `StartObstacle` is called below, which would otherwise only set
        // `PlayOnStart` again.
        started = true;
        initLocalPos = Transform.LocalPosition;
        initLocalRot = Transform.LocalRotation;
        initScale = Transform.LocalScale;
        if (SceneObject.Get<Body>() is { } body) (initIsKinematic, initUseGravity) = (body.IsKinematic, body.UsesGravity);
        if (PlayOnStart) StartObstacle();
    }
}
