using Segno.Game;

namespace Segno.Tools;

/// <summary>Engravings of a clock that loses its moustache.</summary>
internal sealed class ChaosLevel : LevelSheet
{
    public ChaosLevel() : base(LevelInAppName.Chaos)
    {
        Song = ChaosSong.Write;
        Course = ChaosCourse.Build;
        Model = ChaosModel.Build;
        Fog = (90, 200);
        MenuColors = "2B1230 7A2E62 FF9CC2 1C1024 FF9CC2";
        (Difficulty, Price) = (4, 550);
    }
}
