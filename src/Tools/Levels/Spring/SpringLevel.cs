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
        MenuColors = "08302C 0C6B50 149A70 08302C FFC914";
        (ModelShade, Fade) = (Palette.Read("#D6F2E6"), Palette.Read("#08302C"));
        (Difficulty, Reward) = (3, 70);
    }
}
