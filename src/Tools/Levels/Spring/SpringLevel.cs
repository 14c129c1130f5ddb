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
        MenuColors = "FFD23F FFD95C FFE68C 0B3A2C FF4A4F";
        (Difficulty, Reward) = (3, 70);
    }
}
