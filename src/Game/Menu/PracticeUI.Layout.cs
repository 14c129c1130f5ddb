/*
 * Builds the practice display: two rings, a disc with the level number, and a bar. Make must fill
 * all the image and text fields, because SetLevel and SetLevelFill write to them without a null
 * check.
 */
namespace Segno.Game;

public sealed partial class PracticeUI
{
    private const float BarWidth = 360;

    internal static PracticeUI Make(SceneObject canvas)
    {
        var root = canvas.AddNode("Practice");
        root.RectTransform.Place(UiKit.Top, new(0, -Style.Margin), new(BarWidth, 220));
        var panel = root.Add<PracticeUI>();
        panel.SetFade(from: new(0, 60), Style.Normal);

        panel.IncreaseImg = AddPulse(root, Style.Accent);
        panel.DecreaseImg = AddPulse(root, Style.Heart);
        root.AddPill("Disc", 140, 140, Style.Glass).At(UiKit.Top).TakesTouches = false;
        panel.LevelCounter = root.AddLabel("1", Style.Heading, bold: true).Sized(140, 140).At(UiKit.Top);

        // Hits fill the bar in one colour, and misses in another.
        panel.LevelFill = root.AddBar(BarWidth);
        var track = panel.LevelFill.SceneObject.Parent!;
        track.Get<Image>()!.At(UiKit.Bottom);
        // Both fills can share one track, because SetLevelFill leaves at most one above zero: -0.4
        // gives 0 for LevelFill and 0.4 here.
        panel.LevelBadFill = track.AddFill(BarWidth, 16, Style.Heart);
        return panel;
    }

    /// <summary>
    /// Alpha 0 hides the ring until Pulse sets it to 1 and fades it out again.
    /// </summary>
    private static Image AddPulse(SceneObject root, Color color) => root.AddPicture("ring", 140, 140, color.WithAlpha(0)).At(UiKit.Top);
}
