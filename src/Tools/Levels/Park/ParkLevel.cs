using Segno.Game;

namespace Segno.Tools;

/// <summary>A fair whose roads one chooses by tapping.</summary>
internal sealed class ParkLevel : LevelSheet
{
    public ParkLevel() : base(LevelInAppName.Park)
    {
        Title = new()
        {
            English = "Seven Roads Fair",
            French = "La foire aux sept chemins",
            German = "Jahrmarkt der sieben Wege",
            Spanish = "Feria de los siete caminos",
            Portuguese = "Feira dos sete caminhos",
            Italian = "Fiera delle sette strade",
            Russian = "Ярмарка семи дорог",
            Japanese = "七つの道の遊園地",
            Korean = "일곱 갈래 길 축제",
            ChineseSimplified = "七路游乐园",
            ChineseTraditional = "七路遊樂園",
            Arabic = "ملاهي الطرق السبع",
            Hebrew = "יריד שבע הדרכים",
        };
        Song = ParkSong.Write;
        Course = ParkCourse.Build;
        Model = ParkModel.Build;
        Fog = (70, 130);
        MenuColors = "3A1030 8A2848 E88A70 2C0F26 9FF0D0";
        (Difficulty, Price) = (2, 250);
    }
}
