using Segno.Game;

namespace Segno.Tools;

/// <summary>Printed pictures of a clock's hand and a small man. The line reverses twice.</summary>
internal sealed class ChaosLevel : LevelSheet
{
    public ChaosLevel() : base(LevelInAppName.Chaos)
    {
        Song = ChaosSong.Write;
        Course = ChaosCourse.Build;
        Model = ChaosModel.Build;
        // The camera draws nothing behind the pictures, and there is no haze before them.
        Fog = (ChaosCourse.Behind + 3, ChaosCourse.Behind + 4);
        MenuColors = "FFD61C FFD61C FFC400 17121F FF4A1E";
        (Difficulty, Price) = (4, 550);
    }
}
