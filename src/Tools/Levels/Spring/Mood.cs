using System.Numerics;

namespace Segno.Tools;

/// <summary>An expression of the caterpillar's face.</summary>
/// <param name="Gaze">The direction in which the eyes look. Its values are between -1 and 1.</param>
/// <param name="Lid">The share of the eyes that the lids cover.</param>
/// <param name="Slant">The slope of the lids. The face is determined above 0, and worried below 0.</param>
/// <param name="Smile">The curvature of the mouth: 1 for a smile, -1 if the corners hang.</param>
/// <param name="Gasp">The width of the open mouth, or 0 if it is closed.</param>
/// <param name="Feelers">The height of the antennae's tips: 1 if they stand up, -1 if they hang.</param>
internal readonly record struct Mood(Vector2 Gaze, float Lid, float Slant, float Smile, float Gasp, float Feelers)
{
    public static readonly Mood Proud = new(new(0.5f, 0.5f), 0.3f, 0, 0.9f, 0, 1);
    public static readonly Mood Happy = new(new(0.3f, -0.5f), 0.12f, 0, 1, 1.2f, 1);
    public static readonly Mood Curious = new(new(0, -0.9f), 0.08f, -0.1f, 0.5f, 0, 0.9f);
    public static readonly Mood Startled = new(new(-0.2f, -0.8f), 0.14f, -0.25f, 0, 0.8f, 0.6f);
    public static readonly Mood Worried = new(new(0.7f, 0.6f), 0.2f, -0.45f, -0.8f, 0, -0.6f);
    public static readonly Mood Strained = new(new(0, -0.9f), 0.36f, 0.4f, -0.5f, 0, 0.2f);
    public static readonly Mood Greedy = new(new(0.2f, 1), 0.25f, 0.45f, 0.8f, 1, -0.1f);
    public static readonly Mood Grumpy = new(new(0.3f, 0.9f), 0.42f, 0.12f, -0.9f, 0, -1);
    public static readonly Mood Sleepy = new(new(0, -0.6f), 0.55f, -0.15f, 0.4f, 0, -0.8f);
}
