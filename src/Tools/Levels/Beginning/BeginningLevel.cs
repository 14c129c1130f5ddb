using Segno.Game;

namespace Segno.Tools;

/// <summary>A sheet of paper that wants to fly.</summary>
internal sealed class BeginningLevel : LevelSheet
{
    public BeginningLevel() : base(LevelInAppName.Beginning)
    {
        Song = BeginningSong.Write;
        Course = BeginningCourse.Build;
        Model = BeginningModel.Build;
        Fog = (200, 300);
        MenuColors = "0A6E72 0E8C8C 5CBDB0 2B1238 FFB72B";
        Fade = Palette.Read("#2B1238");
        (Difficulty, Reward) = (2, 30);
    }
}
