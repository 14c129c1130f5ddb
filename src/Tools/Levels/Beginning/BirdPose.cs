using System.Numerics;

namespace Segno.Tools;

/// <summary>The posture of the paper bird. All values are angles in degrees, and with 0 the bird stands upright.</summary>
/// <param name="Body">The rotation of the body, with head and wings, about the hips.</param>
/// <param name="Legs">The angle by which each leg is spread.</param>
internal readonly record struct BirdPose(Vector3 Body = default, Vector3 Head = default, Vector3 Wing = default, Vector3 BentWing = default, float Legs = 0);
