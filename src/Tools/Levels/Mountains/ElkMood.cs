namespace Segno.Tools;

/// <summary>How an elk looks: with open eyes, half closed ones, closed ones, ones that are squeezed shut, or with wide eyes and small pupils.</summary>
internal enum ElkMood
{
    Awake,
    Tired,
    Asleep,
    Strained,
    Afraid,
}
