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
        MenuColors = "06322F 0F6355 37A487 08271F FF9FC6";
        (Difficulty, Reward) = (3, 70);
    }
}
