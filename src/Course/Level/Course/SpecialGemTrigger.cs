/*
 * Takes a collectable gem through one cycle per run: `Init` shows it if there are season gems,
 * `Update` turns and floats it, and the hero's entry hides it and raises `triggerEvent`. `Awake`
 * has to run before `Init`, because it sets the collider and the start position that `Init` uses.
 * The component is enabled only while the gem is there to be taken.
 */
namespace Segno.Game;

/// <summary>A gem of a season on the course, which floats and rotates. Hidden if no season is open.</summary>
[ForLevels]
public sealed class SpecialGemTrigger : Component, IVolumeListener
{
    private const float MaxDelay = 0.5f;
    private const float Following = 5;

    private Collider mCollider = null!;
    private Vector3 startPos;
    private Vector3 diffPos;

    /// <summary>Raised when the player collects the gem.</summary>
    [Authored] public Signal triggerEvent { get; set; } = new();
    [Authored] public Transform rotateTrans = null!;
    [Authored] public MeshRenderer gemRenderer = null!;
    [Authored] public ParticlesController iddleParticles = null!;
    [Authored] public ParticlesController groundParticles = null!;
    [Authored] public ParticlesController claimParticles = null!;

    /// <summary>The rotation speed in degrees per second.</summary>
    [Authored] public float rotateSpeed = 40;
    [Authored] public float moveRange = 1;
    [Authored] public float moveSpeed = 2;

    public bool IsCollected { get; set; }

    /// <summary>Prepares the gem for a run.</summary>
    public void Init()
    {
        IsCollected = false;
        var isThere = Surroundings.Instance.HasSeasonGems;
        gemRenderer.IsEnabled = mCollider.IsEnabled = IsEnabled = isThere;
        StopParticles();
        if (!isThere) return;
        diffPos = startPos + new Vector3(0, moveRange, 0);
        // The random delay, at most half a second, keeps several gems from starting their
        // particles in step.
        iddleParticles.PlayParticles(Chance.Range(0, MaxDelay));
        groundParticles.PlayParticles();
    }

    public void StopParticles()
    {
        foreach (var particles in new[] { iddleParticles, groundParticles, claimParticles }) particles.StopParticles(clear: true);
    }

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (IsCollected || other.SceneObject.Get<Hero>() is null) return;
        // Set before the event is raised, so a listener already sees the gem as collected and a
        // further contact returns above.
        IsCollected = true;
        gemRenderer.IsEnabled = mCollider.IsEnabled = false;
        // Has to come before the claim effect is played, since it stops and clears that effect
        // too.
        StopParticles();
        claimParticles.PlayParticles();
        triggerEvent.Raise();
        IsEnabled = false;
    }

    protected override void Awake()
    {
        IsEnabled = false;
        startPos = rotateTrans.LocalPosition;
        // Keeps a collider that the object already has, whatever its shape, and adds a box only if
        // there is none.
        mCollider = SceneObject.Get<Collider>() ?? SceneObject.Add<BoxCollider>();
        mCollider.IsTrigger = true;
    }

    protected override void Update()
    {
        rotateTrans.Rotate(new(0, Clock.SmoothFrameTime * rotateSpeed, 0), inWorld: true);
        var height = startPos.Y + diffPos.Y + (float)Math.Sin(Clock.Time * moveSpeed) * moveRange;
        var place = rotateTrans.LocalPosition;
        // Covers a share of the remaining distance: at 0.02 s per frame, 0.02 * 5 = 10%. The limit
        // of 1 prevents overshooting when a frame takes longer than 0.2 s.
        rotateTrans.LocalPosition = place with { Y = Maths.Lerp(place.Y, height, Math.Min(Clock.SmoothFrameTime * Following, 1)) };
    }
}
