using Segno.Game;

namespace Segno.Tools;

/// <summary>The level of a caterpillar whose hair hangs over its eyes.</summary>
internal sealed class SpringLevel : LevelSheet
{
    public SpringLevel() : base(LevelInAppName.Spring)
    {
        Song = SpringSong.Write;
        Course = SpringCourse.Build;
        Model = SpringModel.Build;
        Fog = (200, 300);
        MenuColors = "2B1750 5B33B8 8FE3C4 2B1750 FFC91F";
        (ModelShade, Fade) = (Palette.Read("#DDF6EC"), Palette.Read("#2B1750"));
        (Difficulty, Reward) = (3, 70);
    }
}
