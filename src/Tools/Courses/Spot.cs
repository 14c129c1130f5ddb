using System.Numerics;

namespace Segno.Tools;

/// <summary>A position on the course at a song time. Objects there rotate with the path.</summary>
public readonly record struct Spot(double Time, Vector3 Place, float Yaw)
{
    /// <summary>The same position, but objects there face straight ahead instead of along the path.</summary>
    public Spot Straight => this with { Yaw = 0 };

    public Spot Up(float height) => this with { Place = Place + new Vector3(0, height, 0) };

    public Spot Turned(float degrees) => this with { Yaw = Yaw + degrees };

    /// <summary>Returns the spot moved along the world axes, in world units: x to the right, z ahead.</summary>
    public Spot Moved(float right, float ahead) => this with { Place = Place + new Vector3(right, 0, ahead) };

    // The default text of a record would contain `Straight`, which contains itself.
    public override string ToString() => FormattableString.Invariant($"{Time:0.##} s, {Place}, {Yaw:0.#} degrees");
}
