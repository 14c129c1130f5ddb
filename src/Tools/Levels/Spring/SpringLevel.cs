using Segno.Game;

namespace Segno.Tools;

/// <summary>The level of a garden that wakes up.</summary>
internal sealed class SpringLevel : LevelSheet
{
    public SpringLevel() : base(LevelInAppName.Spring)
    {
        Song = SpringSong.Write;
        Course = SpringCourse.Build;
        Model = SpringModel.Build;
        Fog = (38, 104);
        // Keeps the hills on the horizon visible while the fog is close.
        Sight = 1.45f;
        MenuColors = "06322F 0F6355 37A487 08271F FF9FC6";
        (ModelShade, Fade) = (Palette.Read("#CBEAE2"), Palette.Read("#0A3B33"));
        (Difficulty, Reward) = (3, 70);
    }
}
