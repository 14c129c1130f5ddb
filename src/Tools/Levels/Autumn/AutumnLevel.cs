using Segno.Game;

namespace Segno.Tools;

/// <summary>An October landscape in which each tap turns the wind.</summary>
internal sealed class AutumnLevel : LevelSheet
{
    /// <summary>The usual distances at which the fog begins and ends, in world units.</summary>
    public static readonly (float From, float To) Air = (32, 100);

    public AutumnLevel() : base(LevelInAppName.Autumn)
    {
        Song = AutumnSong.Write;
        Course = AutumnCourse.Build;
        Model = AutumnModel.Build;
        MenuColors = "2A1420 5A2A24 C4703A 24141A FFD06A";
        Fog = Air;
        (Difficulty, Price) = (2, 200);
    }
}
