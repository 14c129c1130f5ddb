namespace Segno.Game;

/// <summary>
/// One condition of an achievement. The code of the comparison is 1 for equal, 10 for greater, 11 for at least, 20 for less and 21 for at most.
/// </summary>
public sealed class AchievementCondition
{
    /// <summary>The number to compare with; -1 if there is no condition.</summary>
    public int target = -1;
    public int comparison;
    public int current;

    public bool IsPresent => target != -1;

    public bool IsMet => !IsPresent || comparison switch
    {
        1 => current == target,
        10 => current > target,
        11 => current >= target,
        20 => current < target,
        21 => current <= target,
        _ => false,
    };

    /// <summary>Whether the count is already too high to meet the condition. Also true if there is no condition.</summary>
    public bool IsExhausted => !IsPresent || comparison switch
    {
        1 or 21 => current > target,
        20 => current >= target,
        _ => false,
    };

    /// <summary>Reads a number and the code of a comparison, such as "3;21"; returns null for any other text and for the number -1.</summary>
    public static AchievementCondition? Parse(string text) =>
        TextList.Numbers<int>(text, ";；") is [{ } target and not -1, { } comparison] ? new() { target = target, comparison = comparison } : null;
}
