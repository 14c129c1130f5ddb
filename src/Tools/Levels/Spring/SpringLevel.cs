using Segno.Game;

namespace Segno.Tools;

/// <summary>The level of the last snowman, who becomes a snowdrop.</summary>
internal sealed class SpringLevel : LevelSheet
{
    public SpringLevel() : base(LevelInAppName.Spring)
    {
        Song = SpringSong.Write;
        Course = SpringCourse.Build;
        Model = SpringModel.Build;
        Fog = (200, 300);
        MenuColors = "1B2036 3F74B5 A5D8F0 1E7F45 FF7417";
        (ModelShade, Fade) = (Palette.Read("#DCEBFA"), Palette.Read("#1B2036"));
        (Difficulty, Reward) = (3, 70);
    }
}
