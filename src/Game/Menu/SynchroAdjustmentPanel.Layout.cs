using System.Globalization;

namespace Segno.Game;

public sealed partial class SynchroAdjustmentPanel
{
    // The distance of the controls from the middle of a wide window. `DemoDistance` is the distance from the controls to the demo.
    private const float Aside = 700;
    private const float DemoDistance = 1150;
    private const float DemoHeight = 540;
    private const float DemoUnit = 72;
    private const float WideDemo = 1.75f;
    private const float GroundWidth = 6.8f;

    // The distance from the page back to the ground of the demo, in units. It is large, so that the ground covers no part of the road.
    private const float GroundDepth = 800;

    private static readonly float[] Steps = [-0.1f, -0.01f, 0.01f, 0.1f];

    private SceneObject demo = null!;
    private bool isBeside;

    [Template("Panel/SynchroAdjustmentPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<SynchroAdjustmentPanel>("SynchroAdjustmentPanel", GameState.SYNCHRO_ADJUSTMENT);
        var page = new Page(panel, "Audio sync");
        page.Body.Aside(Aside);
        // The column closes the gap that hidden parts leave.
        var column = page.Body.AddColumn(36).At(UiKit.Middle, 0, 20).SceneObject.Aside(0, -44, 1.3f);
        panel.AddDemo(column);
        column.AddParagraph("Play a song to hear whether the line turns on the beat. The number is how many seconds earlier it runs.", 860,
            color: Style.QuietText);
        var actions = panel.SceneObject.Add<AndroidButton>();
        var number = column.AddRow(12).SceneObject;
        number.AddIconButton(Icon.Play, actions.SynchroAdjustmentPanelPlay, main: true, size: 200).AsFirstChoice();
        number.AddNode("Gap").RectTransform.Size = new(36, 1);
        panel.offsetInfo = number.AddLabel("", Style.Huge, bold: true);
        number.AddLabel("seconds", Style.Heading, color: Style.QuietText);

        var automatic = column.AddBlock("Automatic", 760, Style.ButtonHeight);
        automatic.MakeButton(actions.SynchroAdjustmentPanelSwitchSync);
        panel.enabledInfo = automatic.SceneObject.AddLabel("", bold: true).Within(660);

        var steps = column.AddRow(24).SceneObject;
        foreach (var step in Steps) AddStep(steps, step, actions);
        var help = column.AddParagraph("Is the line behind the music? Press +. Is it ahead? Press –.", 860, color: Style.QuietText);
        panel.customOffsetSettings = [steps, help.SceneObject];
        return panel.SceneObject;
    }

    // Shows a line that turns on the beat of the song: above the texts in an upright window, beside them in a wide one.
    private void AddDemo(SceneObject column)
    {
        var place = demo = column.AddNode("Demo");
        var element = place.Add<LayoutElement>();
        AddGround(place);
        var road = BeatRoad.Add(place, DemoUnit);
        column.FollowWindow(width =>
        {
            isBeside = element.IsIgnored = WindowShape.HasTwoColumns(width);
            var side = Translator.rightToLeft ? DemoDistance : -DemoDistance;
            place.RectTransform.Place(UiKit.Middle, new(isBeside ? side : 0, 0), new(860, DemoHeight));
            place.Transform.LocalScale = new(isBeside ? WideDemo : 1);
            road.RunsUp = isBeside;
            ShowDemo();
        });
    }

    private static void AddGround(SceneObject place)
    {
        place.AddPicture("glow", 1000, 420, Color.Black.WithAlpha(0.5f)).At(UiKit.Middle, 0, -70);
        var paint = new Material(Shaders.Diffuse) { Color = Diorama.Lit(Style.Surface) };
        place.AddDiorama(DemoUnit, GroundDepth).Solid("Cube", new(0, -0.35f, 0), new(GroundWidth, 0.7f, GroundWidth), paint);
    }

    // In an upright window, the manual controls replace the demo.
    private void ShowDemo() => demo.IsActive = isBeside || !customOffsetSettings[0].IsActive;

    private static void AddStep(SceneObject row, float step, AndroidButton actions)
    {
        var text = step.ToString("+0.0#;–0.0#", CultureInfo.CurrentCulture);
        var pill = row.AddBlock(text, 196, Style.ButtonHeight);
        pill.MakeButton(() => actions.SynchroAdjustmentPanelChangeOffset(step));
        pill.SceneObject.AddLabel(text, bold: true);
    }
}
