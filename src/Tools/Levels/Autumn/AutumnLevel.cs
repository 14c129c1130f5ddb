using Segno.Game;

namespace Segno.Tools;

/// <summary>An October landscape in which each tap turns the wind.</summary>
internal sealed class AutumnLevel : LevelSheet
{
    public AutumnLevel() : base(LevelInAppName.Autumn)
    {
        Song = AutumnSong.Write;
        Course = AutumnCourse.Build;
        Model = AutumnModel.Build;
        MenuColors = "2A1420 5A2A24 C4703A 24141A FFD06A";
        // The end of the fog is also the farthest distance at which anything is drawn: the sun is a little nearer.
        Fog = (70, 130);
        (Difficulty, Price) = (2, 200);
    }
}
