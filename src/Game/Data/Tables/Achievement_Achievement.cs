/*
 * Reads achievement rows of five columns and finds them by the first one, which the model hands to
 * its base class as the key.
 */
namespace Segno.Game;

/// <summary>The achievements of a level, as a list of tasks.</summary>
public sealed class Achievement_Achievement : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int IsOpen { get; private set; }
    public string TaskArray { get; private set; } = "";
    public int LevelEnum { get; private set; }

    /// <summary>
    /// The reads take the columns from left to right, so a swapped or missing call shifts the
    /// values of the columns after it.
    /// </summary>
    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        IsOpen = readInt();
        TaskArray = readLocalString();
        LevelEnum = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="Achievement_Achievement"/>.</summary>
public sealed class Achievement_AchievementModel : LocalModel<Achievement_Achievement, int>
{
    public override string Filename => nameof(Achievement_Achievement);

    public override int GetBeanKey(Achievement_Achievement row) => row.Id;
}
