using System.Numerics;

namespace Segno.Tools;

/// <summary>A leap of the great stag.</summary>
/// <param name="To">The place where the stag lands.</param>
/// <param name="Height">The height of the leap in world units.</param>
internal readonly record struct StagLeap(double Time, float Seconds, Vector3 To, float Height = 6);
