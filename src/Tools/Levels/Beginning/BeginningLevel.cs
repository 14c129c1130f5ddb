using Segno.Game;

namespace Segno.Tools;

/// <summary>A sheet of paper with a wrong sum, which folds itself to escape from the red pencil.</summary>
internal sealed class BeginningLevel : LevelSheet
{
    public BeginningLevel() : base(LevelInAppName.Beginning)
    {
        Song = BeginningSong.Write;
        Course = BeginningCourse.Build;
        Model = BeginningModel.Build;
        Fog = (200, 300);
        MenuColors = "1A2E96 1C3CB6 FF9DB4 141A55 F0283C";
        Fade = Palette.Read("#141A55");
        (Difficulty, Reward) = (2, 30);
    }
}
