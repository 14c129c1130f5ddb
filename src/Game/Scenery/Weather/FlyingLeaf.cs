namespace Segno.Game;

/// <summary>One leaf of a swarm, with a speed, a place and a spin of its own.</summary>
[ForLevels]
public sealed class FlyingLeaf : Component
{
    /// <summary>Half the width of the room in which it finds its place around the target.</summary>
    [Authored] public float posOffsetRand = 1;

    /// <summary>Its place, seen from the target.</summary>
    [Authored] public Vector3 posOffset;

    /// <summary>Its turn, besides facing the target.</summary>
    [Authored] public Vector3 rot;

    /// <summary>By how much some are slower.</summary>
    [Authored] public float randSpeed;
    [Authored] public float speed;

    /// <summary>Farther away than this it flies faster.</summary>
    [Authored] public float MinDist;

    /// <summary>Nearer than this it flies slower.</summary>
    [Authored] public float stopDist;
    [Authored] public Vector3 rotSPeedVec;

    /// <summary>Degrees a second.</summary>
    [Authored] public float rotSPeed;
    [Authored] public bool randomRot;

    /// <summary>Flies on for a frame.</summary>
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
