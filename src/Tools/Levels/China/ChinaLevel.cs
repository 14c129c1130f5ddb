using Segno.Game;

namespace Segno.Tools;

/// <summary>A river town on a festival night, where a dragon flies ahead and shows the way.</summary>
internal sealed class ChinaLevel : LevelSheet
{
    public ChinaLevel() : base(LevelInAppName.China)
    {
        Title = new()
        {
            English = "Dragon Ahead",
            French = "Suis le dragon",
            German = "Dem Drachen nach",
            Spanish = "Tras el dragón",
            Portuguese = "Atrás do dragão",
            Italian = "Dietro al drago",
            Russian = "Вслед за драконом",
            Japanese = "竜を追って",
            Korean = "용을 따라",
            ChineseSimplified = "随龙而行",
            ChineseTraditional = "隨龍而行",
            Arabic = "خلف التنين",
            Hebrew = "בעקבות הדרקון",
        };
        Song = ChinaSong.Write;
        Course = ChinaCourse.Build;
        Model = ChinaModel.Build;
        Fog = (52, 104);
        MenuColors = "04201C 0C4A3C 2C8068 061C1A FF5A38";
        (Difficulty, Price) = (4, 600);
    }
}
