using Segno.Game;

namespace Segno.Tools;

/// <summary>Inside an old amplifier as large as a town, which the taps play.</summary>
internal sealed class AllAboutUsLevel : LevelSheet
{
    public AllAboutUsLevel() : base(LevelInAppName.AllAboutUs)
    {
        Title = new()
        {
            English = "Warm Valves",
            French = "Lampes chaudes",
            German = "Warme Röhren",
            Spanish = "Válvulas cálidas",
            Portuguese = "Válvulas quentes",
            Italian = "Valvole calde",
            Russian = "Тёплые лампы",
            Japanese = "あたたかな真空管",
            Korean = "따뜻한 진공관",
            ChineseSimplified = "温暖的电子管",
            ChineseTraditional = "溫暖的真空管",
            Arabic = "صمامات دافئة",
            Hebrew = "שפופרות חמות",
        };
        Song = AllAboutUsSong.Write;
        Course = AllAboutUsCourse.Build;
        Model = AllAboutUsModel.Build;
        Fog = (44, 110);
        MenuColors = "1A0C08 4A2414 B06030 180C08 FFB850";
        (Difficulty, Price) = (3, 450);
    }
}
