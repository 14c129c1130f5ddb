using Segno.Game;

namespace Segno.Tools;

/// <summary>Dunes under a sky that turns once round.</summary>
internal sealed class DesertLevel : LevelSheet
{
    public DesertLevel() : base(LevelInAppName.Desert)
    {
        Title = new()
        {
            English = "Noon to Noon",
            French = "De midi à midi",
            German = "Von Mittag zu Mittag",
            Spanish = "De mediodía a mediodía",
            Portuguese = "De meio-dia a meio-dia",
            Italian = "Da mezzogiorno a mezzogiorno",
            Russian = "От полудня до полудня",
            Japanese = "正午から正午へ",
            Korean = "정오에서 정오로",
            ChineseSimplified = "正午到正午",
            ChineseTraditional = "正午到正午",
            Arabic = "من ظهيرة إلى ظهيرة",
            Hebrew = "מצהריים לצהריים",
        };
        Song = DesertSong.Write;
        Course = DesertCourse.Build;
        Model = DesertModel.Build;
        Fog = (60, 120);
        MenuColors = "141538 4A2A58 D0785A 1E1530 FFE0A0";
        (Difficulty, Price) = (3, 300);
    }
}
