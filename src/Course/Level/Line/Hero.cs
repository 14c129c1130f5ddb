namespace Segno.Game;

/// <summary>The head of the line. Detects the ground, and dies when it hits an obstacle.</summary>
public sealed class Hero : Component, IContactListener
{
    /// <summary>The default speed along the path in world units per second.</summary>
    public const float SPEED = 12;

    private const float GroundReach = 0.55f;

    private static readonly int BackgroundLayer = Layers.Define("BACKGROUND");
    private static readonly LayerMask backgroundCheckLayerMask = LayerMask.All.Without(LayerMask.Of("HARACTER"));
    private static readonly Vector3[] rayPoints = [new(-0.2f, 0, 0), new(0.2f, 0, 0)];

    private Body? mRigid;
    private SceneObject? currentBackground;
    private Tween? localTween;
    private Vector3 lastPostion;
    private bool isDied;

    /// <summary>The visible part of the head; the parent of the skin.</summary>
    [Authored] public SceneObject Head = null!;
    [Authored] public Vector3 leftDirection = new(0, 45, 0);
    [Authored] public Vector3 rightDirection = new(0, 135, 0);
    [Authored] public Vector3 straightDirection = new(0, 90, 0);

    /// <summary>The material of the cubes into which the head bursts.</summary>
    [Authored] public Material? HeroMaterial;
    [Authored] public Collider BottomCollider = null!;

    /// <summary>The collider for obstacles. Each solid object that it touches counts as an obstacle, even the ground.</summary>
    [Authored] public Collider HeadCollider = null!;

    /// <summary>Raised when the head touches the ground. The contact is null if the ground was only found by a ray.</summary>
    [Authored] public OnBackgroundCollisionEnter onBackgroundTouch { get; set; } = new();

    /// <summary>
    /// Raised in each physics step in which nothing is directly below the head. The argument is the ground object that the head touched last.
    /// </summary>
    [Authored] public OnBackgroundCollision onBackgroundTouchExit { get; set; } = new();

    /// <summary>Raised in the air if the head's height has changed since the last check, but not after its death. The argument is true if the head is higher now.</summary>
    [Authored] public OnBackgroundState onBackgroundLeavedState { get; set; } = new();
    [Authored] public Signal OnHeroStarted { get; set; } = new();
    [Authored] public Signal OnHeroStoped { get; set; } = new();
    [Authored] public Signal OnHeroDied { get; set; } = new();

    /// <summary>Raised when the head dies. Further deaths do not raise this signal until the head is placed again.</summary>
    [Authored] public Signal OnHeroDiedOnlyOneTime { get; set; } = new();

    public Body rigid
    {
        get
        {
            if (mRigid == null) mRigid = SceneObject.Get<Body>()!;
            return mRigid;
        }
    }

    public Transform Trans => Transform;
    public bool Started { get; private set; }
    public Vector3 Velocity { get => rigid.Velocity; set => rigid.Velocity = value; }

    /// <summary>The obstacle that the head has hit; null if it hit none, for example after a fall.</summary>
    public SceneObject? KilledBy { get; private set; }
    public bool IsTouchingBackground { get; private set; }

    /// <summary>Whether the head died in the air without an obstacle. Nothing that happens to it after the run changes this.</summary>
    public bool HasFallen { get; private set; }

    public void StartHero()
    {
        if (SceneObject.Get<MeshRenderer>() is { } renderer) renderer.IsEnabled = true;
        Started = true;
        KilledBy = null;
        HasFallen = false;
        rigid.IsKinematic = false;
        OnHeroStarted.Raise();
    }

    public void StopHero()
    {
        if (!Started) return;
        Started = false;
        OnHeroStoped.Raise();
    }

    public void PauseHero() => Started = false;

    public void ResumeHero()
    {
        Started = true;
        rigid.IsKinematic = false;
    }

    public void RestartHero()
    {
        StopHero();
        ResetRigidBody();
    }

    /// <summary>Stops the physics of the head, so that only the line moves it.</summary>
    public void ResetRigidBody()
    {
        rigid.Velocity = rigid.AngularVelocity = Vector3.Zero;
        rigid.IsKinematic = true;
        HeadCollider.IsEnabled = true;
    }

    public void SetPosition(Vector3 position)
    {
        ResetRigidBody();
        Transform.Position = position;
        isDied = false;
    }

    public void UseGravity(bool flag)
    {
        ResetRigidBody();
        rigid.IsKinematic = false;
        rigid.UsesGravity = flag;
    }

    public void UseKinematic(bool flag)
    {
        rigid.IsKinematic = flag;
        HeadCollider.IsEnabled = !flag;
    }

    public void Rotate(GameCharacter.DIRECTION direction) => Rotate(direction, Quaternion.Identity);

    public void Rotate(GameCharacter.DIRECTION direction, Quaternion offset)
    {
        Vector3? angles = direction switch
        {
            GameCharacter.DIRECTION.RIGHT => rightDirection,
            GameCharacter.DIRECTION.LEFT => leftDirection,
            GameCharacter.DIRECTION.STRAIGHT => straightDirection,
            _ => null,
        };
        if (angles is { } turn) Rotate(Maths.FromEuler(turn) * offset);
    }

    public void Rotate(Quaternion rotation) => Transform.LocalRotation = rotation;

    public void DoLocalMove(Vector3 position, float duration)
    {
        StopAnyLocalMove();
        localTween = Tween.LocalPosition(this, Transform, position, duration).OnComplete(StopAnyLocalMove);
    }

    /// <summary>
    /// Ends the run, unless an instant revival saves the line. If `obstacle` is null, for example after a fall, no cubes are shown. A head that is on the
    /// ground or floats stops there.
    /// </summary>
    public void Kill(SceneObject? obstacle)
    {
        if (InstantRevivalController.TrySave()) return;
        if (obstacle != null)
        {
            HitEffect.INSTANCE?.Show(Transform.Position, HeroMaterial);
            SoundCenter.Instance?.PlaySound("Collision", Transform.Position);
        }

        // A floating head cannot fall.
        if (LevelsController.INSTANCE.CurrentLevel.OrNull() is { IsPlaying: true })
            HasFallen = obstacle == null && !IsTouchingBackground && GameCharacter.Instance is not { IsFloating: true };
        // A head that ran on could still take diamonds and reach the finish, and the lost run would count as won.
        if (obstacle != null || !HasFallen) ResetRigidBody();
        KilledBy = obstacle;
        Started = false;
        LevelsController.INSTANCE.CurrentLevel.OrNull()?.HeroKilled(this);
        OnHeroDied.Raise();
        if (isDied) return;
        isDied = true;
        OnHeroDiedOnlyOneTime.Raise();
    }

    public void CheckpointReached(Diamont diamond) => LevelsController.INSTANCE.CurrentLevel.OrNull()?.DiamontCollected(diamond);

    void IContactListener.ContactBegan(Contact contact)
    {
        var other = contact.Other.SceneObject;
        if (other.Layer != BackgroundLayer || HitsHead(contact))
        {
            Kill(other);
            return;
        }

        currentBackground = other;
        IsTouchingBackground = true;
        onBackgroundTouch.Raise(contact);
    }

    protected override void PhysicsStep()
    {
        var place = Transform.Position;
        foreach (var point in rayPoints)
        {
            if (Physics.Cast(place + point, -Vector3.UnitY, GroundReach, backgroundCheckLayerMask) is not { } hit) continue;
            if (IsTouchingBackground || hit.Collider.SceneObject.Layer != BackgroundLayer) return;
            IsTouchingBackground = true;
            onBackgroundTouch.Raise(null);
            return;
        }

        IsTouchingBackground = false;
        onBackgroundTouchExit.Raise(currentBackground);
        if (!isDied && lastPostion.Y != place.Y) onBackgroundLeavedState.Raise(lastPostion.Y < place.Y);
        lastPostion = place;
    }

    private bool HitsHead(Contact contact)
    {
        foreach (var point in contact.Points)
            if (point.Own == HeadCollider) return true;
        return false;
    }

    private void StopAnyLocalMove()
    {
        localTween?.Kill();
        localTween = null;
    }
}
