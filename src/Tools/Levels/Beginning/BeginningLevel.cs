using Segno.Game;

namespace Segno.Tools;

/// <summary>A red paper that is folded into another thing on each page.</summary>
internal sealed class BeginningLevel : LevelSheet
{
    public BeginningLevel() : base(LevelInAppName.Beginning)
    {
        Song = BeginningSong.Write;
        Course = BeginningCourse.Build;
        Model = BeginningModel.Build;
        Fog = (200, 300);
        MenuColors = "131B48 1E2A66 F6B9A6 10183F FF6A55";
        Fade = Palette.Read("#1E2A66");
        (Difficulty, Reward) = (2, 30);
    }
}
