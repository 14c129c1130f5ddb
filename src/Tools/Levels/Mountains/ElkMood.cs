namespace Segno.Tools;

/// <summary>How an elk looks: with open eyes, with closed ones, or with eyes that are squeezed shut.</summary>
internal enum ElkMood
{
    Awake,
    Asleep,
    Strained,
}
