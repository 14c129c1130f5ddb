using Segno.Game;

namespace Segno.Tools;

/// <summary>A printed sea in which a man calls, and a whale answers.</summary>
internal sealed class DespacitoLevel : LevelSheet
{
    /// <summary>The distances at which the fog begins and ends, in world units. They are so large that the sea has a horizon.</summary>
    public static readonly (float From, float To) Air = (2400, 2401);

    public DespacitoLevel() : base(LevelInAppName.Despacito)
    {
        Song = DespacitoSong.Write;
        Course = DespacitoCourse.Build;
        Model = DespacitoModel.Build;
        Fog = Air;
        MenuColors = "0E6A78 1BA39F 6FD8C8 0D1538 FF8AA0";
        (ModelShade, Fade) = (Palette.Read("#DDF6F0"), Palette.Read("#0C5C68"));
        (Difficulty, Price) = (2, 1000);
        Kind = LevelKind.EventWithTrial;
    }
}
