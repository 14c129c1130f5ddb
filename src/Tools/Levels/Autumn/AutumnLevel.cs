using Segno.Game;

namespace Segno.Tools;

/// <summary>A wood in October in which the wind turns with every tap.</summary>
internal sealed class AutumnLevel : LevelSheet
{
    /// <summary>Where its fog begins and ends.</summary>
    public static readonly (float From, float To) Air = (32, 100);

    public AutumnLevel() : base(LevelInAppName.Autumn)
    {
        Title = new()
        {
            English = "Windward Wood",
            French = "Le bois au vent",
            German = "Wald im Wind",
            Spanish = "Bosque al viento",
            Portuguese = "Bosque ao vento",
            Italian = "Bosco al vento",
            Russian = "Лес на ветру",
            Japanese = "風の森",
            Korean = "바람의 숲",
            ChineseSimplified = "迎风林",
            ChineseTraditional = "迎風林",
            Arabic = "غابة الريح",
            Hebrew = "יער הרוח",
        };
        Song = AutumnSong.Write;
        Course = AutumnCourse.Build;
        Model = AutumnModel.Build;
        MenuColors = "2A1420 5A2A24 C4703A 24141A FFD06A";
        Fog = Air;
        Preview = (5.45f, 27.27f);
        (Difficulty, Price) = (2, 200);
    }
}
