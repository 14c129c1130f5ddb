using System.Numerics;

namespace Segno.Engine;

/// <summary>A rigid body: moves its object by forces in fixed steps, or as a kinematic one by hand.</summary>
[ForLevels]
public sealed class Body : Component
{
    private const float LeastMass = 1e-3f;
    private const float SpinDrag = 0.05f;

    // A body that lies on something and stays slower than this for a while comes to rest.
    private const float SlowMove = 0.06f;
    private const float SlowSpin = 0.15f;
    private const float TimeToRest = 0.4f;

    internal readonly Momentum Momentum = new();
    internal readonly List<Collider> Colliders = [];

    /// <summary>Pieces of the way that the object has gone since the last step, in order.</summary>
    internal readonly List<Vector3> Way = [];

    /// <summary>Length of the way: what the body may touch lies no further off.</summary>
    internal float Reach;

    /// <summary>Speed with which it meets things in this step.</summary>
    internal Vector3 Impact;
    internal bool IsPressed;

    /// <summary>On something and hardly moving, as of the last step.</summary>
    internal bool IsLying;

    /// <summary>Lies still, and nobody has pushed it: it stays so while its neighbours do.</summary>
    internal bool IsAtRest;

    /// <summary>Sum over who is near and where, to see when that changes.</summary>
    internal long Neighbours;

    /// <summary>The ground on which it stood last while it was led by hand.</summary>
    internal Collider? Ground;

    private Vector3 force;
    private Vector3 torque;
    private Vector3 lastPlace;
    private int ledUntil = -1;
    private float timeAtRest;

    // From where the object is to the middle of its mass, and how long it has flown since the last step.
    private Vector3 arm;
    private float flown;

    [Authored] public bool IsKinematic { get; set; }
    [Authored] public bool UsesGravity { get; set; } = true;
    [Authored] public float Mass { get; set; } = 1;
    [Authored] public float Drag { get; set; }
    [Authored] public Axes FrozenPosition { get; set; }
    [Authored] public Axes FrozenRotation { get; set; }
    [Authored] public Vector3 Velocity { get => Momentum.Velocity; set => Momentum.Velocity = value; }

    /// <summary>Radians a second about the world's axes.</summary>
    [Authored] public Vector3 AngularVelocity { get => Momentum.Spin; set => Momentum.Spin = value; }

    /// <summary>
    /// Moved by hand in the last frames. Contacts then only carry the body up and down: where it goes is up to the one who leads it.
    /// </summary>
    internal bool IsLed => !IsKinematic && Physics.Round <= ledUntil;
    internal bool IsLoose => !IsKinematic && Physics.Round > ledUntil;

    /// <summary>Velocity on the axes that are free.</summary>
    internal Vector3 Flight => Velocity * Free(FrozenPosition);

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

    /// <summary>Goes the whole way, stopped by nothing; the next step reports all that was crossed, in order.</summary>
    public void Move(Vector3 delta)
    {
        if (delta == Vector3.Zero) return;
        ledUntil = Physics.Round + 2;
        Go(delta);
    }

    /// <summary>Acts over the next physics step: velocity changes by force / mass x step.</summary>
    public void AddForce(Vector3 force) => this.force += force;

    public void AddImpulse(Vector3 impulse)
    {
        if (!IsKinematic) Velocity += impulse / Math.Max(Mass, LeastMass);
    }

    public void AddTorque(Vector3 torque) => this.torque += torque;

    protected override void OnEnable()
    {
        Way.Clear();
        Space.Add(this);
    }

    protected override void OnDisable() => Space.Remove(this);

    /// <summary>Takes in what has happened to the body since the last step, and the forces.</summary>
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
            var mass = Math.Max(Mass, LeastMass);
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

    /// <summary>The rest of the fixed step after the time that the body has flown ahead.</summary>
    internal float TakeStep(float step)
    {
        var left = Math.Max(step - flown, 0);
        flown = 0;
        return left;
    }

    /// <summary>The time since the last fixed step that the body has not yet flown.</summary>
    internal float TakeTime(float time)
    {
        var left = Math.Max(time - flown, 0);
        flown = Math.Max(time, flown);
        return left;
    }

    internal void Rouse() => (IsAtRest, timeAtRest) = (false, 0);

    /// <summary>Ends the last trembling of a body that lies on something.</summary>
    internal bool ComesToRest(float step)
    {
        IsLying = IsPressed && IsSlow;
        timeAtRest = IsLying ? timeAtRest + step : 0;
        if (timeAtRest <= TimeToRest) return false;
        (Velocity, AngularVelocity) = (default, default);
        return true;
    }

    /// <summary>Moves and turns a loose body by its velocities.</summary>
    internal void Fly(float time)
    {
        var way = Flight * time + arm;
        var angle = AngularVelocity.Length() * time;
        if (angle > 0)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(AngularVelocity), angle);
            Transform.Rotation = Quaternion.Normalize(turn * Transform.Rotation);
            arm = Vector3.Transform(arm, turn);
        }

        Go(way - arm);
    }

    /// <summary>Takes the object along a piece of way that the next look at contacts will follow.</summary>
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

    // Code that writes the position has taken the body off its way.
    private void ForgetWayIfPlaced()
    {
        if (Way.Count > 0 && Transform.Position != lastPlace) Way.Clear();
    }

    // The body turns like the box around its colliders.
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
