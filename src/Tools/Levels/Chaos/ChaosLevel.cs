using Segno.Game;

namespace Segno.Tools;

/// <summary>A tidy room of cubes that comes apart, and puts itself together again on the way back.</summary>
internal sealed class ChaosLevel : LevelSheet
{
    public ChaosLevel() : base(LevelInAppName.Chaos)
    {
        Title = new()
        {
            English = "Emit Time",
            French = "Le temps à rebours",
            German = "Zeit rückwärts",
            Spanish = "Tiempo al revés",
            Portuguese = "Tempo ao contrário",
            Italian = "Tempo a ritroso",
            Russian = "Время вспять",
            Japanese = "さかのぼる時間",
            Korean = "거꾸로 가는 시간",
            ChineseSimplified = "时光倒流",
            ChineseTraditional = "時光倒流",
            Arabic = "الزمن إلى الوراء",
            Hebrew = "זמן לאחור",
        };
        Song = ChaosSong.Write;
        Course = ChaosCourse.Build;
        Model = ChaosModel.Build;
        Fog = (44, 112);
        MenuColors = "062A30 0C5058 2C9090 08242A FF9038";
        (Difficulty, Price) = (4, 550);
    }
}
