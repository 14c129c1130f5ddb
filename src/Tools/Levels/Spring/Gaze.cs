namespace Segno.Tools;

/// <summary>The place of the caterpillar's eyes on its head, which shows where it looks.</summary>
/// <param name="Slant">Rotation of the eyes in degrees. The caterpillar is worried above 0, strained below 0, and its eyes are closed at 90.</param>
internal readonly record struct Gaze(float X, float Y, float Slant = 0);
