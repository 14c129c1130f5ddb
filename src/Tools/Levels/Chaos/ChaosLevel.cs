using Segno.Game;

namespace Segno.Tools;

/// <summary>Brush drawings of a clock that loses its moustache.</summary>
internal sealed class ChaosLevel : LevelSheet
{
    public ChaosLevel() : base(LevelInAppName.Chaos)
    {
        Song = ChaosSong.Write;
        Course = ChaosCourse.Build;
        Model = ChaosModel.Build;
        Fog = (90, 200);
        MenuColors = "FF9CC2 17131F FF9CC2 17131F F6F6FC";
        (Difficulty, Price) = (4, 550);
    }
}
