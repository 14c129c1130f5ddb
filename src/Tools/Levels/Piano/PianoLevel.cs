/*
 * Fills in the base sheet for the piano level with its song, course, menu model, colours and
 * difficulty; `PianoModel.Build` is only assigned here, not called.
 */
using Segno.Game;

namespace Segno.Tools;

/// <summary>A concert grand by night.</summary>
internal sealed class PianoLevel : LevelSheet
{
    public PianoLevel() : base(LevelInAppName.Piano)
    {
        Song = PianoSong.Write;
        Course = PianoCourse.Build;
        Model = PianoModel.Build;
        MenuColors = "060813 101C45 2D5594 090C1C FF7A68";
        (ModelShade, Fade) = (Palette.Read("#C9D3F7"), Palette.Read("#0B1330"));
        Difficulty = 2;
    }
}
