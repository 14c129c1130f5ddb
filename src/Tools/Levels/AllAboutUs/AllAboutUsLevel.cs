using Segno.Game;

namespace Segno.Tools;

/// <summary>A printed quarrel between a piano and a trumpet.</summary>
internal sealed class AllAboutUsLevel : LevelSheet
{
    public AllAboutUsLevel() : base(LevelInAppName.AllAboutUs)
    {
        Song = AllAboutUsSong.Write;
        Course = AllAboutUsCourse.Build;
        Model = AllAboutUsModel.Build;
        Fog = (200, 300);
        MenuColors = "14213D 1E5FB0 FFC51E 14213D FFF5E1";
        (Difficulty, Price) = (3, 450);
    }
}
