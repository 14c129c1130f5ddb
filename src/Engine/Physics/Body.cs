using System.Numerics;

namespace Segno.Engine;

/// <summary>A rigid body that forces can move. A kinematic body is moved only by code.</summary>
[ForLevels]
public sealed class Body : Component
{
    private const float MinMass = 1e-3f;
    private const float SpinDrag = 0.05f;

    // The speed in world units a second below which a body can come to rest.
    private const float SlowMove = 0.06f;
    private const float SlowSpin = 0.15f;
    private const float TimeToRest = 0.4f;

    internal readonly Momentum Momentum = new();
    internal readonly List<Collider> Colliders = [];

    /// <summary>The recorded movements of the object since the last physics step, in order.</summary>
    internal readonly List<Vector3> Way = [];

    /// <summary>About how far the body moves in this step, in world units.</summary>
    internal float Reach;

    /// <summary>The value of <see cref="Velocity"/> before the collisions of this step; 0 for a kinematic body.</summary>
    internal Vector3 Impact;
    internal bool IsPressed;

    /// <summary>Whether the body was close to something solid and hardly moved in the last step.</summary>
    internal bool IsLying;

    /// <summary>Whether the body is at rest. Pushes and changes of the neighbours can wake the body.</summary>
    internal bool IsAtRest;

    /// <summary>A checksum of the objects near the body and of their movements. If the checksum changes, a body at rest wakes up.</summary>
    internal long Neighbours;

    /// <summary>The ground on which the body last stood while <see cref="Move"/> moved it; null once the body falls.</summary>
    internal Collider? Ground;

    private Vector3 force;
    private Vector3 torque;
    private Vector3 lastPlace;
    private int ledUntil = -1;
    private float timeAtRest;

    // The offset from the object's position to its centre of mass.
    private Vector3 arm;
    private float flown;

    [Authored] public bool IsKinematic { get; set; }
    [Authored] public bool UsesGravity { get; set; } = true;
    [Authored] public float Mass { get; set; } = 1;
    [Authored] public float Drag { get; set; }
    [Authored] public Axes FrozenPosition { get; set; }
    [Authored] public Axes FrozenRotation { get; set; }
    [Authored] public Vector3 Velocity { get => Momentum.Velocity; set => Momentum.Velocity = value; }

    /// <summary>The angular velocity about the world's axes, in radians a second.</summary>
    [Authored] public Vector3 AngularVelocity { get => Momentum.Spin; set => Momentum.Spin = value; }

    /// <summary>
    /// Whether <see cref="Move"/> has moved this body in the last frames; always false for a kinematic body. As long as this is true, the ground can
    /// lift the body, but no collider pushes the body aside.
    /// </summary>
    internal bool IsMovedByCode => !IsKinematic && Physics.Round <= ledUntil;
    internal bool IsLoose => !IsKinematic && Physics.Round > ledUntil;

    /// <summary>The velocity, with 0 along the frozen axes.</summary>
    internal Vector3 UnfrozenVelocity => Velocity * Free(FrozenPosition);

    private bool IsSlow => Velocity.LengthSquared() < SlowMove * SlowMove && AngularVelocity.LengthSquared() < SlowSpin * SlowSpin;

    internal Extent Extent
    {
        get
        {
            if (Colliders.Count == 0) return new(Transform.Position, Transform.Position);
            var extent = Colliders[0].Extent;
            foreach (var collider in Colliders) extent = extent.With(collider.Extent);
            return extent;
        }
    }

    /// <summary>Moves the body by `delta`. No collider stops the body, but the next physics step detects contacts along the path.</summary>
    public void Move(Vector3 delta)
    {
        if (delta == Vector3.Zero) return;
        ledUntil = Physics.Round + 2;
        Go(delta);
    }

    /// <summary>Adds a force that acts for one physics step.</summary>
    public void AddForce(Vector3 force) => this.force += force;

    public void AddImpulse(Vector3 impulse)
    {
        if (!IsKinematic) Velocity += impulse / Math.Max(Mass, MinMass);
    }

    public void AddTorque(Vector3 torque) => this.torque += torque;

    protected override void OnEnable()
    {
        Way.Clear();
        Space.Add(this);
    }

    protected override void OnDisable() => Space.Remove(this);

    /// <summary>Begins a physics step: applies the forces, and checks whether the body can stay at rest.</summary>
    internal void Begin(float step)
    {
        ForgetWayIfPlaced();
        Reach = 0;
        foreach (var piece in Way) Reach += piece.Length();
        IsAtRest = IsLoose && timeAtRest > TimeToRest && force == default && torque == default && IsSlow;
        if (IsAtRest)
        {
            (Velocity, AngularVelocity) = (default, default);
        }
        else if (!IsKinematic)
        {
            var mass = Math.Max(Mass, MinMass);
            var slowing = Math.Max(0, 1 - Drag * step);
            Velocity = (Velocity + (force / mass + (UsesGravity ? Physics.Gravity : default)) * step) * slowing * Free(FrozenPosition);
            if (IsLoose)
            {
                Weigh(mass);
                AngularVelocity = (AngularVelocity + Momentum.Turn(torque) * step) * (1 - SpinDrag * step) * Free(FrozenRotation);
                Reach = (Velocity.Length() + AngularVelocity.Length() * Vector3.Distance(Extent.Min, Extent.Max) / 2) * step;
            }
        }

        Impact = IsKinematic ? default : Velocity;
        (force, torque) = (default, default);
    }

    /// <summary>Returns the duration of the physics step, in seconds, minus the time for which the body has already moved.</summary>
    internal float TakeStep(float step)
    {
        var left = Math.Max(step - flown, 0);
        flown = 0;
        return left;
    }

    /// <summary>Returns the time since the last physics step, in seconds, minus the time for which the body has already moved.</summary>
    internal float TakeTime(float time)
    {
        var left = Math.Max(time - flown, 0);
        flown = Math.Max(time, flown);
        return left;
    }

    internal void Rouse() => (IsAtRest, timeAtRest) = (false, 0);

    /// <summary>Stops the body if it has been lying still for a while. Returns whether the body was stopped.</summary>
    internal bool ComesToRest(float step)
    {
        IsLying = IsPressed && IsSlow;
        timeAtRest = IsLying ? timeAtRest + step : 0;
        if (timeAtRest <= TimeToRest) return false;
        (Velocity, AngularVelocity) = (default, default);
        return true;
    }

    /// <summary>Moves and rotates the body by its velocities.</summary>
    internal void Fly(float time)
    {
        var way = UnfrozenVelocity * time + arm;
        var angle = AngularVelocity.Length() * time;
        if (angle > 0)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(AngularVelocity), angle);
            Transform.Rotation = Quaternion.Normalize(turn * Transform.Rotation);
            arm = Vector3.Transform(arm, turn);
        }

        Go(way - arm);
    }

    /// <summary>Moves the object and records the movement, so that the next step can detect contacts along it.</summary>
    internal void Go(Vector3 way)
    {
        if (way == Vector3.Zero) return;
        ForgetWayIfPlaced();
        Way.Add(way);
        Place(Transform.Position + way);
    }

    internal void Place(Vector3 position)
    {
        Transform.Position = position;
        lastPlace = Transform.Position;
    }

    // Discards the recorded movements if other code has moved the object since.
    private void ForgetWayIfPlaced()
    {
        if (Way.Count > 0 && Transform.Position != lastPlace) Way.Clear();
    }

    // Calculates the inertia of the body from the box around its solid colliders.
    private void Weigh(float mass)
    {
        var rotation = Transform.Rotation;
        var position = Transform.Position;
        var (low, high) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
        foreach (var collider in Colliders)
        {
            if (collider.IsTrigger) continue;
            for (var i = 0; i < 3; i++)
            {
                var axis = Vector3.Transform(i switch { 0 => Vector3.UnitX, 1 => Vector3.UnitY, _ => Vector3.UnitZ }, rotation);
                var place = Vector3.Dot(axis, collider.Shape.Center - position);
                var reach = collider.Shape.Reach(axis);
                low[i] = Math.Min(low[i], place + reach.Low);
                high[i] = Math.Max(high[i], place + reach.High);
            }
        }

        if (low.X > high.X) (low, high) = (new(-0.5f), new(0.5f));
        arm = Vector3.Transform((low + high) / 2, rotation);
        Momentum.Weigh(mass, position + arm, rotation, high - low, Free(FrozenPosition), Free(FrozenRotation));
    }

    private static Vector3 Free(Axes frozen) => new((frozen & Axes.X) == 0 ? 1 : 0, (frozen & Axes.Y) == 0 ? 1 : 0, (frozen & Axes.Z) == 0 ? 1 : 0);
}
