namespace Segno.Game;

// The parts of a row. A press on the row shows the details; the disc at its end leads to the next song.
public sealed partial class AchievementItem
{
    internal const float Width = 960;
    internal const float Height = 370;
    private const float MedalSize = 200;
    private const float TextStart = 264;
    private const float TextWidth = 510;

    private Button btnGo = null!;
    private Button btnOK = null!;
    private Text textDesc = null!;
    private Text textMore = null!;
    private Text textPercent = null!;
    private Text textRewardNum = null!;
    private Text rewardUnit = null!;
    private Image percentImage = null!;
    private Image rewardImage = null!;

    internal static AchievementItem Make(SceneObject list, MedalType medal)
    {
        var face = list.AddSheet(medal.ToString(), Width, Height);
        return face.SceneObject.Add<AchievementItem>(item =>
        {
            item.medalType = medal;
            face.MakeButton(item.OnButtonLookDesc);
            face.SceneObject.AddMedal(MedalSize, medal).AtStart(36);
            item.AddTexts();
            item.AddEnd();
        });
    }

    private void AddTexts()
    {
        SceneObject.AddLabel(LevelAchievementController.Instance.GetBadgeName(medalType), 44, bold: true).Within(TextWidth).AtStart(TextStart, 134);
        textDesc = SceneObject.AddLabel("", 32, color: Style.QuietText).Sized(TextWidth, 180).AtStart(TextStart, 8);
        var progress = SceneObject.AddRow(20).AtStart(TextStart, -132).SceneObject;
        percentImage = progress.AddBar(240, 14);
        textPercent = progress.AddLabel("", Style.Small, bold: true);
        textMore = progress.AddLabel("", Style.Small, color: Style.QuietText);
    }

    private void AddEnd()
    {
        btnGo = SceneObject.AddIconButton(UiKit.Onward, OnButtonGoLevel, size: Style.Touch).AtEnd(32, 20);
        btnOK = SceneObject.AddIconButton(Icon.Check, OnButtonGetReward, main: true, size: Style.Touch).AtEnd(32, 20).AsFirstChoice();
        btnOK.SceneObject.AddRedDot(10).IsActive = true;
        var reward = SceneObject.AddRow(8).AtEnd(40, -132).SceneObject;
        rewardImage = reward.AddPicture("heart", 44, 44, Style.Heart);
        textRewardNum = reward.AddLabel("", Style.Small, bold: true);
        rewardUnit = reward.AddLabel("", Style.Small, bold: true);
    }
}
