using System.Numerics;

namespace Segno.Tools;

/// <summary>A place on the course, found by song time; what stands there turns with the path.</summary>
public readonly record struct Spot(double Time, Vector3 Place, float Yaw)
{
    /// <summary>The same place, but looking straight ahead, as the camera does.</summary>
    public Spot Straight => this with { Yaw = 0 };

    public Spot Up(float height) => this with { Place = Place + new Vector3(0, height, 0) };

    public Spot Turned(float degrees) => this with { Yaw = Yaw + degrees };

    /// <summary>Moves it along the world's axes: x to the right, z ahead.</summary>
    public Spot Moved(float right, float ahead) => this with { Place = Place + new Vector3(right, 0, ahead) };
}
