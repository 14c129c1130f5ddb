using Segno.Game;

namespace Segno.Tools;

/// <summary>A board game over which a thunderstorm gathers.</summary>
internal sealed class TheWarLevel : LevelSheet
{
    public TheWarLevel() : base(LevelInAppName.TheWar)
    {
        Title = new()
        {
            English = "Storm on the Board",
            French = "L’orage sur l’échiquier",
            German = "Sturm auf dem Brett",
            Spanish = "Tormenta en el tablero",
            Portuguese = "Tempestade no tabuleiro",
            Italian = "Tempesta sulla scacchiera",
            Russian = "Буря на доске",
            Japanese = "盤上の嵐",
            Korean = "체스판의 폭풍",
            ChineseSimplified = "棋盘风暴",
            ChineseTraditional = "棋盤風暴",
            Arabic = "عاصفة على الرقعة",
            Hebrew = "סערה על הלוח",
        };
        Song = TheWarSong.Write;
        Course = TheWarCourse.Build;
        Model = TheWarModel.Build;
        Fog = (44, 112);
        MenuColors = "0C0F16 262C3A 6A7488 0E1118 FF4A4A";
        (Difficulty, Price) = (3, 400);
    }
}
