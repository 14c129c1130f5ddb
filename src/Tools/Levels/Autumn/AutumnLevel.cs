using Segno.Game;

namespace Segno.Tools;

/// <summary>An October landscape in which each tap turns the wind.</summary>
internal sealed class AutumnLevel : LevelSheet
{
    /// <summary>The distance at which the fog usually begins, in world units.</summary>
    public const float Mist = 44;

    /// <summary>The distance at which the fog ends, in world units. Nothing is drawn beyond, so the sun is a little nearer.</summary>
    public const float Farthest = 128;

    public AutumnLevel() : base(LevelInAppName.Autumn)
    {
        Song = AutumnSong.Write;
        Course = AutumnCourse.Build;
        Model = AutumnModel.Build;
        MenuColors = "2A1420 5A2A24 C4703A 24141A FFD06A";
        Fog = (Mist, Farthest);
        (Difficulty, Price) = (2, 200);
    }
}
