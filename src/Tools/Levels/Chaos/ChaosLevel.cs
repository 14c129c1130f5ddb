using Segno.Game;

namespace Segno.Tools;

/// <summary>A tidy room of cubes that falls apart and reassembles. The line reverses twice.</summary>
internal sealed class ChaosLevel : LevelSheet
{
    public ChaosLevel() : base(LevelInAppName.Chaos)
    {
        Song = ChaosSong.Write;
        Course = ChaosCourse.Build;
        Model = ChaosModel.Build;
        Fog = (44, 112);
        MenuColors = "062A30 0C5058 2C9090 08242A FF9038";
        (Difficulty, Price) = (4, 550);
    }
}
