using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A position of the kite in the sky. The kite begins to move there at `Time`.</summary>
/// <param name="Place">The position in the ring of the horizon, in world units. In upright windows, the land ends at about -19.</param>
internal readonly record struct KitePose(double Time, float Seconds, Vector3 Place, float Size = 1, Ease Ease = Ease.InOutSine);
