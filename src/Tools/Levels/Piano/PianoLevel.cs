using Segno.Game;

namespace Segno.Tools;

/// <summary>A giant conductor and a tiny pianist.</summary>
internal sealed class PianoLevel : LevelSheet
{
    public PianoLevel() : base(LevelInAppName.Piano)
    {
        Song = PianoSong.Write;
        Course = PianoCourse.Build;
        Model = PianoModel.Build;
        Fog = (200, 300);
        MenuColors = "0B0B12 16161F 2A2A3A 0B0B12 3654FF";
        Fade = Palette.Read("#0B0B12");
        Difficulty = 2;
    }
}
