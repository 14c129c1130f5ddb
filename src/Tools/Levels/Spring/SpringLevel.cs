using Segno.Game;

namespace Segno.Tools;

/// <summary>The level of a furry caterpillar in laced boots.</summary>
internal sealed class SpringLevel : LevelSheet
{
    public SpringLevel() : base(LevelInAppName.Spring)
    {
        Song = SpringSong.Write;
        Course = SpringCourse.Build;
        Model = SpringModel.Build;
        Fog = (200, 300);
        MenuColors = "2A1A3E 5A4690 BBA6DA 2A1A3E FF6A1A";
        (ModelShade, Fade) = (Palette.Read("#E6DCF4"), Palette.Read("#2A1A3E"));
        (Difficulty, Reward) = (3, 70);
    }
}
