using System.Numerics;

namespace Segno.Tools;

/// <summary>A view of the camera: angles around the line in degrees, and the distance as a multiple of the default.</summary>
/// <param name="Time">The time in seconds at which the camera begins to move to this view.</param>
/// <param name="Seconds">The duration of that movement; null for the usual one.</param>
internal readonly record struct View(double Time, Vector3 Angles, float Distance, float? Seconds = null)
{
    public static implicit operator View((double Time, Vector3 Angles, float Distance) view) => new(view.Time, view.Angles, view.Distance);
}
