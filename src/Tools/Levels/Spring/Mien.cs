using System.Numerics;

namespace Segno.Tools;

/// <summary>The expression of a snowman.</summary>
/// <param name="Nose">The tip of the nose, seen from its root.</param>
/// <param name="Bend">The distance by which the middle of the nose is higher than its ends.</param>
/// <param name="Anger">The slope of the brows, from -1 (sad) to 1 (angry).</param>
/// <param name="Smile">The height of the corners of the mouth above its middle.</param>
/// <param name="Gaze">The direction in which the eyes look.</param>
/// <param name="Calls">Whether the mouth is open.</param>
/// <param name="Sleeps">Whether the eyes are closed.</param>
internal readonly record struct Mien(Vector2 Nose, float Bend = 0.3f, float Anger = 0, float Smile = 0, Vector2 Gaze = default, bool Calls = false,
    bool Sleeps = false);
