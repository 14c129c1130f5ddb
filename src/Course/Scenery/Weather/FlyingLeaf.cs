namespace Segno.Game;

/// <summary>One leaf of a swarm, with its own speed, position and rotation.</summary>
[ForLevels]
public sealed class FlyingLeaf : Component
{
    /// <summary>Largest value of <see cref="posOffset"/> on each axis, in units.</summary>
    [Authored] public float posOffsetRand = 1;

    /// <summary>Random offset from the target to the position that the leaf flies to.</summary>
    [Authored] public Vector3 posOffset;

    /// <summary>Additional rotation of the leaf in degrees. Without it, the leaf faces the target.</summary>
    [Authored] public Vector3 rot;

    /// <summary>Maximum of a random value that is subtracted from <see cref="speed"/>.</summary>
    [Authored] public float randSpeed;
    [Authored] public float speed;

    /// <summary>Distance from the target in units above which the leaf flies faster.</summary>
    [Authored] public float MinDist;

    /// <summary>Distance from the target in units below which the leaf flies slower.</summary>
    [Authored] public float stopDist;
    [Authored] public Vector3 rotSPeedVec;

    /// <summary>Rotation speed in degrees a second.</summary>
    [Authored] public float rotSPeed;
    [Authored] public bool randomRot;

    /// <summary>Moves the leaf towards a position for one frame.</summary>
    public void Chase(Vector3 place)
    {
        var distance = Vector3.Distance(place, Transform.Position);
        var pace = speed * (distance > MinDist ? Maths.SafeRatio(distance, MinDist) : distance < stopDist ? Maths.SafeRatio(distance, stopDist) : 1);
        Transform.LookAt(place);
        Transform.Rotate(rot);
        Transform.Position = Maths.MoveTowards(Transform.Position, place + posOffset, pace * Clock.FrameTime);
    }

    protected override void Awake()
    {
        speed -= randSpeed * Chance.Value;
        posOffset = new(Aside(), Aside(), Aside());
        if (randomRot) rot = 180 * new Vector3(Chance.Value, Chance.Value, Chance.Value);

        float Aside() => Chance.Range(-posOffsetRand, posOffsetRand);
    }

    protected override void Update() => rot = Maths.MoveTowards(rot, rot + rotSPeedVec, rotSPeed * Clock.FrameTime);
}
