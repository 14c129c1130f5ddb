namespace Segno.Game;

/// <summary>One thing that an achievement asks for. It compares by a code: 1 equal, 10 more, 11 at least, 20 less, 21 at most.</summary>
public sealed class AchievementCondition
{
    /// <summary>-1: nothing is asked.</summary>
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

    /// <summary>Counting on cannot meet it any more.</summary>
    public bool IsExhausted => !IsPresent || comparison switch
    {
        1 or 21 => current > target,
        20 => current >= target,
        _ => false,
    };

    /// <summary>Reads a number and the code of a comparison, as in "3;21"; null for anything else.</summary>
    public static AchievementCondition? Parse(string text) =>
        TextList.Numbers<int>(text, ";；") is [{ } target and not -1, { } comparison] ? new() { target = target, comparison = comparison } : null;
}
