namespace Segno.Game;

public sealed partial class Ann3rdPanel
{
    private const float Above = 200;

    private ScrollView list = null!;
    private Ann3rdItem[] items = [];
    private Image[] fragment = [];
    private Text leftTimeText = null!;
    private SceneObject levelButton = null!;
    private SceneObject rewardWindow = null!;
    private Image rewardIcon = null!;
    private Text rewardText = null!;
    private SceneObject hatButton = null!;
    private SoundSource music = null!;

    [Template("Prefab/Ann3rd/Ann3rdPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<Ann3rdPanel>("Ann3rdPanel", GameState.Anniversary_3rd_Panel);
        var page = new Page(panel, "Anniversary");
        panel.music = panel.SceneObject.Add<SoundSource>();
        panel.leftTimeText = page.Body.AddLabel("", Style.Small, color: Style.QuietText).At(UiKit.Top, 0, -316);
        var pieces = page.Body.AddRow(20).At(UiKit.Top, 0, -390).SceneObject;
        panel.fragment = [.. Enumerable.Range(0, AnniversaryEventController.Stages).Select(_ => pieces.AddIcon(Icon.Star, 84, Style.Surface))];
        var column = page.AddList(Above);
        panel.list = column.FindAbove<ScrollView>()!;
        panel.items = [.. Enumerable.Range(1, AnniversaryEventController.Stages).Select(stage => Ann3rdItem.Make(column, panel, stage))];
        panel.levelButton = column.AddButton("Claim", panel.OnButtonBuyLevel, Icon.Music, main: true).SceneObject;
        panel.AddRewardWindow();
        return panel.SceneObject;
    }

    private void AddRewardWindow()
    {
        var card = Card.Over(SceneObject, "RewardWindow", "A present for you");
        rewardWindow = card.Layer;
        rewardIcon = card.AddPicture(Icon.Star, Style.Accent);
        rewardText = card.AddText("", color: Style.Text);
        hatButton = card.AddQuiet("Wear it", OnButtonLookHat).SceneObject;
        card.AddOk(() => rewardWindow.IsActive = false);
        rewardWindow.IsActive = false;
    }
}
