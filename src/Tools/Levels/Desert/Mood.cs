namespace Segno.Tools;

/// <summary>What the king's eye and eyebrow express.</summary>
internal enum Mood
{
    Thirsty,
    Asleep,
    Sad,
    Happy,
}
