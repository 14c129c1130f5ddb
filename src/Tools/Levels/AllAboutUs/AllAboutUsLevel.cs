using Segno.Game;

namespace Segno.Tools;

/// <summary>Two robots quarrel about a note.</summary>
internal sealed class AllAboutUsLevel : LevelSheet
{
    public AllAboutUsLevel() : base(LevelInAppName.AllAboutUs)
    {
        Song = AllAboutUsSong.Write;
        Course = AllAboutUsCourse.Build;
        Model = AllAboutUsModel.Build;
        Fog = (200, 300);
        MenuColors = "1D0F26 45235E 9A5CC8 1D0F26 FF8A1C";
        (Difficulty, Price) = (3, 450);
    }
}
