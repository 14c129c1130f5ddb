using Segno.Game;

namespace Segno.Tools;

/// <summary>The inside of an old amplifier as large as a town. The taps animate its parts.</summary>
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
