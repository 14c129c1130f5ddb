/*
 * Describes the level by setting its properties once in the constructor. The course and the menu
 * model are handed over as methods, so neither is built here.
 */
using Segno.Game;

namespace Segno.Tools;

/// <summary>Daybreak over paper hills.</summary>
internal sealed class BeginningLevel : LevelSheet
{
    public BeginningLevel() : base(LevelInAppName.Beginning)
    {
        Song = BeginningSong.Write;
        Course = BeginningCourse.Build;
        Model = BeginningModel.Build;
        (Fog, Sight) = ((60, 88), 1.2f);
        MenuColors = "18134A 44277A C2587C 1B1236 FFC46B";
        (ModelShade, Fade) = (Palette.Read("#DDD0F5"), Palette.Read("#2A1A52"));
        (Difficulty, Reward) = (2, 30);
    }
}
