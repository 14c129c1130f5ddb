namespace Segno.Game;

public sealed partial class Ann3rdPanel
{
    private const float Above = 270;

    // The list is shorter than usual by this number of units, so that it ends below a whole row of presents.
    private const float Shortening = 36;
    private const float PresentSize = 72;
    private const float PresentPlace = 430;

    // The scale of the stages in a wide window, where two of them stand side by side.
    private const float WideSize = 1.16f;

    // A wide window has no heading above the stages, so everything moves up by this number of units.
    private const float WideRaise = 170;

    // The colour of the stars for stages that the player has not finished.
    private static readonly Color Unlit = Color.White.WithAlpha(0.3f);

    private ScrollView list = null!;
    private Ann3rdItem[] items = [];
    private Image[] fragment = [];
    private Text leftTimeText = null!;
    private SceneObject levelButton = null!;
    private RewardWindow rewardWindow = null!;
    private SceneObject hatButton = null!;
    private SoundSource music = null!;

    [Template("Prefab/Ann3rd/Ann3rdPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<Ann3rdPanel>("Ann3rdPanel", GameState.Anniversary_3rd_Panel);
        var page = new Page(panel, "Anniversary");
        panel.music = panel.SceneObject.Add<SoundSource>();
        page.Body.AddParagraph("Anniversary describe", 800, color: Style.QuietText).At(UiKit.Top, 0, -322).SceneObject.Aside(0, WideRaise + 40, WideSize);
        AddPresents(page.Body.AddNode("Presents").RectTransform.At(UiKit.Top, 0, -270).SceneObject.Aside(0, WideRaise - 40, WideSize));
        var pieces = page.Body.AddRow(24).At(UiKit.Top, 0, -458).SceneObject.Aside(0, WideRaise);
        panel.leftTimeText = page.Body.AddLabel("", Style.Small, color: Style.QuietText).At(UiKit.Top, 0, -580);
        panel.leftTimeText.SceneObject.Aside(0, WideRaise);
        panel.fragment = [.. Enumerable.Range(0, AnniversaryEventController.Stages).Select(_ => pieces.AddIcon(Icon.Star, 116, Unlit))];
        var column = page.AddList(Above);
        panel.list = column.FindAbove<ScrollView>()!;
        panel.list.SceneObject.RectTransform.Size -= new Vector2(0, Shortening);
        panel.list.Magnify(WideSize, -WideRaise);
        var stages = column.AddGrid(1, Ann3rdItem.Width, Ann3rdItem.Height).FillWindow(WideSize);
        panel.items = [.. Enumerable.Range(1, AnniversaryEventController.Stages).Select(stage => Ann3rdItem.Make(stages, panel, stage))];
        panel.levelButton = column.AddButton("Claim", panel.OnButtonBuyLevel, Icon.Music, main: true).SceneObject;
        panel.rewardWindow = new(panel.SceneObject);
        panel.hatButton = panel.rewardWindow.AddWay("Wear it", panel.OnButtonLookHat);
        return panel.SceneObject;
    }

    // Adds a present on each side of the heading.
    private static void AddPresents(SceneObject place)
    {
        foreach (var (x, paper) in new[] { (-PresentPlace, Style.Cube), (PresentPlace, GiftBox.Paper) })
        {
            var present = GiftBox.Add(place, PresentSize);
            present.Wrap(paper, GiftBox.Gold);
            present.SceneObject.RectTransform.AnchoredPosition = new(x, 0);
        }
    }
}
