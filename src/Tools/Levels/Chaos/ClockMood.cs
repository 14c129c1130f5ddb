namespace Segno.Tools;

/// <summary>A mood of the clock. Its hands are its eyebrows, or a poor moustache.</summary>
/// <param name="Left">The angle of the short hand in degrees, anticlockwise from the top.</param>
/// <param name="Right">The angle of the long hand in degrees, clockwise from the top.</param>
/// <param name="IsAsleep">Whether the eyes are closed.</param>
internal sealed record ClockMood(float Left, float Right, bool IsAsleep = false)
{
    public static ClockMood Asleep { get; } = new(146, 146, IsAsleep: true);
    public static ClockMood Squinting { get; } = new(40, 40, IsAsleep: true);
    public static ClockMood Angry { get; } = new(52, 52);
    public static ClockMood Alarmed { get; } = new(24, 24);
    public static ClockMood Sad { get; } = new(125, 125);
}
