using Segno.Game;

namespace Segno.Tools;

/// <summary>A dark cave in which each tap makes light.</summary>
internal sealed class CrystalLevel : LevelSheet
{
    public CrystalLevel() : base(LevelInAppName.Crystal)
    {
        Title = new()
        {
            English = "The Listening Cave",
            French = "La grotte à l’écoute",
            German = "Die lauschende Höhle",
            Spanish = "La cueva que escucha",
            Portuguese = "A caverna que escuta",
            Italian = "La grotta che ascolta",
            Russian = "Слушающая пещера",
            Japanese = "耳をすます洞窟",
            Korean = "귀 기울이는 동굴",
            ChineseSimplified = "倾听之洞",
            ChineseTraditional = "傾聽之洞",
            Arabic = "الكهف المصغي",
            Hebrew = "המערה המקשיבה",
        };
        Song = CrystalSong.Write;
        Course = CrystalCourse.Build;
        Model = CrystalModel.Build;
        Fog = (30, 92);
        MenuColors = "05060F 12103A 3A3C90 080814 9AE8FF";
        (Difficulty, Price) = (3, 800);
        Kind = LevelKind.Event;
    }
}
