using Segno.Game;

namespace Segno.Tools;

/// <summary>Loudspeakers on a beach where the tide comes in.</summary>
internal sealed class DespacitoLevel : LevelSheet
{
    /// <summary>The usual distances at which the fog begins and ends, in world units.</summary>
    public static readonly (float From, float To) Air = (36, 108);

    public DespacitoLevel() : base(LevelInAppName.Despacito)
    {
        Song = DespacitoSong.Write;
        Course = DespacitoCourse.Build;
        Model = DespacitoModel.Build;
        Fog = Air;
        MenuColors = "06303C 0C6878 3FB8B0 0A2A34 FF8A70";
        (ModelShade, Fade) = (Palette.Read("#DDF6F0"), Palette.Read("#0C5C68"));
        (Difficulty, Price) = (2, 1000);
        Kind = LevelKind.EventWithTrial;
    }
}
