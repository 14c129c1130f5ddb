using Segno.Game;

namespace Segno.Tools;

/// <summary>The inside of a huge old amplifier. The player's taps animate many of the parts.</summary>
internal sealed class AllAboutUsLevel : LevelSheet
{
    public AllAboutUsLevel() : base(LevelInAppName.AllAboutUs)
    {
        Song = AllAboutUsSong.Write;
        Course = AllAboutUsCourse.Build;
        Model = AllAboutUsModel.Build;
        Fog = (44, 110);
        MenuColors = "1A0C08 4A2414 B06030 180C08 FFB850";
        (Difficulty, Price) = (3, 450);
    }
}
