using Segno.Game;

namespace Segno.Tools;

/// <summary>A knitted cow that loses its coat and knits a new one.</summary>
internal sealed class AutumnLevel : LevelSheet
{
    public AutumnLevel() : base(LevelInAppName.Autumn)
    {
        Song = AutumnSong.Write;
        Course = AutumnCourse.Build;
        Model = AutumnModel.Build;
        MenuColors = "2A1420 5A2A24 C4703A 24141A FFD06A";
        Fog = (200, 300);
        Preview = (6.82f, 27.27f);
        (Difficulty, Price) = (2, 200);
    }
}
