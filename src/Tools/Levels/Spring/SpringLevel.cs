using Segno.Game;

namespace Segno.Tools;

/// <summary>The level of a garden that wakes up.</summary>
internal sealed class SpringLevel : LevelSheet
{
    public SpringLevel() : base(LevelInAppName.Spring)
    {
        Song = SpringSong.Write;
        Course = SpringCourse.Build;
        Model = SpringModel.Build;
        Fog = (200, 300);
        MenuColors = "0B3A2C 14634A 4FAE5A 0B3A2C FFD23F";
        (Difficulty, Reward) = (3, 70);
    }
}
