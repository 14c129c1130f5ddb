using Segno.Game;

namespace Segno.Tools;

/// <summary>The level of a caterpillar in laced boots.</summary>
internal sealed class SpringLevel : LevelSheet
{
    public SpringLevel() : base(LevelInAppName.Spring)
    {
        Song = SpringSong.Write;
        Course = SpringCourse.Build;
        Model = SpringModel.Build;
        Fog = (200, 300);
        MenuColors = "2B1740 5E4092 C9B4EA 23133A B4D94E";
        (ModelShade, Fade) = (Palette.Read("#E2D6F2"), Palette.Read("#2B1740"));
        (Difficulty, Reward) = (3, 70);
    }
}
