using Segno.Game;

namespace Segno.Tools;

/// <summary>A comic about a clock that eats notes and has to give them back.</summary>
internal sealed class ChaosLevel : LevelSheet
{
    public ChaosLevel() : base(LevelInAppName.Chaos)
    {
        Song = ChaosSong.Write;
        Course = ChaosCourse.Build;
        Model = ChaosModel.Build;
        Fog = (50, 120);
        MenuColors = "170E30 4A2AA8 B4E83A 170E30 FF4A42";
        (Difficulty, Price) = (4, 550);
    }
}
