using Segno.Game;

namespace Segno.Tools;

/// <summary>White paper on which a brush paints the world, until a sword cuts the picture in two.</summary>
internal sealed class SamuraiLevel : LevelSheet
{
    public SamuraiLevel() : base(LevelInAppName.Samurai)
    {
        Title = new()
        {
            English = "Ink and Edge",
            French = "L’encre et la lame",
            German = "Tusche und Klinge",
            Spanish = "Tinta y filo",
            Portuguese = "Tinta e lâmina",
            Italian = "Inchiostro e lama",
            Russian = "Тушь и клинок",
            Japanese = "墨と刃",
            Korean = "먹과 칼날",
            ChineseSimplified = "墨与刃",
            ChineseTraditional = "墨與刃",
            Arabic = "الحبر والنصل",
            Hebrew = "דיו ולהב",
        };
        Song = SamuraiSong.Write;
        Course = SamuraiCourse.Build;
        Model = SamuraiModel.Build;
        MenuColors = "1C1A1E 4A4648 B8AEA4 1A181C E8382C";
        // Its last note rings on.
        FadeOut = 3.4f;
        (Difficulty, Price) = (5, 1000);
        Kind = LevelKind.Event;
    }
}
