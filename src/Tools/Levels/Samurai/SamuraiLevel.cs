using Segno.Game;

namespace Segno.Tools;

/// <summary>White paper on which a brush paints the world, and a sword that cuts the screen in two.</summary>
internal sealed class SamuraiLevel : LevelSheet
{
    public SamuraiLevel() : base(LevelInAppName.Samurai)
    {
        Song = SamuraiSong.Write;
        Course = SamuraiCourse.Build;
        Model = SamuraiModel.Build;
        MenuColors = "1C1A1E 4A4648 B8AEA4 1A181C E8382C";
        // The song takes longer to fade out than in other levels.
        FadeOut = 3.4f;
        (Difficulty, Price) = (5, 1000);
        Kind = LevelKind.Event;
    }
}
