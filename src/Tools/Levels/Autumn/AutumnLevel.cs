using Segno.Game;

namespace Segno.Tools;

/// <summary>Woodcuts of an autumn storm.</summary>
internal sealed class AutumnLevel : LevelSheet
{
    public AutumnLevel() : base(LevelInAppName.Autumn)
    {
        Song = AutumnSong.Write;
        Course = AutumnCourse.Build;
        Model = AutumnModel.Build;
        MenuColors = "0F2E34 0F4A4A F6B02C 0F2E34 F6B02C";
        Fog = (200, 300);
        Preview = (6.82f, 27.27f);
        (Difficulty, Price) = (2, 200);
    }
}
