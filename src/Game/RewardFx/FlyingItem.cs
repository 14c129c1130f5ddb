namespace Segno.Game;

/// <summary>One flying coin, heart, cube or crown. It starts in a random direction and turns towards its target.</summary>
internal sealed class FlyingItem(SceneObject item, Vector3 restPlace)
{
    // Maximum flight time in seconds. An item that is still circling around its target then counts as arrived.
    private const double Patience = 6;

    private readonly Transform place = item.Transform;
    private readonly ParticlesController? particles = item.Find<ParticlesController>(includeInactive: true);
    private readonly SpeedParam speed = new();
    private readonly SpeedParam steering = new();
    private readonly SpeedParam spin = new();
    private readonly SpeedParam growth = new();
    private Vector2 heading;
    private Vector2 destination;
    private float arrivalDistance;
    private double start;

    public bool IsFlying { get; private set; }

    /// <summary>Starts a flight from one position to another. The z coordinates of both positions are ignored.</summary>
    public void Launch(FlyIn flight, Vector3 from, Vector3 to)
    {
        place.Position = new(from.X, from.Y, restPlace.Z);
        place.LocalScale = new(Chance.Range(flight.scaleRandomFrom, flight.scaleRandomTo));
        place.LocalRotation = Quaternion.Identity;
        item.IsActive = true;
        speed.Initialize(flight.translateSpeedParam);
        steering.Initialize(flight.directionSpeedParam);
        spin.Initialize(flight.rotationSpeedParam);
        growth.Initialize(flight.scaleSpeedParam);

        destination = new(to.X, to.Y);
        var angle = Chance.Range(0, MathF.Tau);
        // An item that starts at its destination stays there and arrives immediately.
        heading = destination == new Vector2(from.X, from.Y) ? Vector2.Zero : new(MathF.Cos(angle), MathF.Sin(angle));
        arrivalDistance = flight.minDistanceToDone;
        start = Clock.Time;
        IsFlying = true;
        particles.OrNull()?.PlayParticles();
    }

    /// <summary>Moves the item by one frame. Returns true when it has arrived.</summary>
    public bool Step()
    {
        place.Translate(new(heading * speed.Speed, 0), inWorld: true);
        if (spin.Speed is > 0 and var degrees) place.Rotate(new(0, 0, degrees));
        place.LocalScale *= 1 + growth.Speed;

        var way = destination - new Vector2(place.Position.X, place.Position.Y);
        var distance = way.Length();
        if (distance > 0) heading = Vector2.Lerp(heading, way / distance, Math.Clamp(steering.Speed, 0, 1));
        return distance < arrivalDistance || Clock.Time - start > Patience;
    }

    public void Hide()
    {
        particles.OrNull()?.StopParticles(false);
        IsFlying = false;
        place.Position = restPlace;
        item.IsActive = false;
    }
}
