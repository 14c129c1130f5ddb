/*
 * Lays out a medal's row and keeps the parts whose content changes. `Make` creates the sheet and
 * adds the texts, then the buttons and the reward. The parts start out blank: `initItem`, called
 * from `Start`, fills them and chooses the button to show.
 */
namespace Segno.Game;

// Builds the row. A press on the row shows the details of the medal. The round button at its end shows the next song in the menu, or opens the reward
// once the medal is finished.
public sealed partial class AchievementItem
{
    /// <summary>
    /// `AchievementPanel` takes its grid cells from this size. Two columns with its gap of 28 need
    /// 2 * 960 + 28 = 1948 units, which also sets the scale of a wide list.
    /// </summary>
    internal const float Width = 960;
    internal const float Height = 388;
    private const float MedalSize = 184;
    private const float TextStart = 240;
    /// <summary>
    /// 240 + 684 = 924, which leaves 36 units free at the end of the row.
    /// </summary>
    private const float TextWidth = 684;
    private const float ButtonSize = 128;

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
            // Has to be set before `AddTexts`, which looks up the medal's name with it.
            item.medalType = medal;
            face.MakeButton(item.OnButtonLookDesc);
            face.SceneObject.AddMedal(MedalSize, medal).AtStart(28);
            item.AddTexts();
            item.AddEnd();
        });
    }

    private void AddTexts()
    {
        // The 210 units kept free hold `textMore`, which shares this line: 170 wide plus its
        // margin of 36.
        SceneObject.AddLabel(LevelAchievementController.Instance.GetBadgeName(medalType), 52, bold: true).Within(TextWidth - 210).AtStart(TextStart, 134);
        textDesc = SceneObject.AddLabel("", Style.Small, color: Color.White.WithAlpha(0.8f)).Sized(TextWidth, 190).AtStart(TextStart, -2);
        textDesc.Anchor = Translator.rightToLeft ? TextAnchor.UpperRight : TextAnchor.UpperLeft;
        var progress = SceneObject.AddRow(20).AtStart(TextStart, -138).SceneObject;
        percentImage = progress.AddBar(200, 14);
        // Make the track of the bar dark.
        percentImage.SceneObject.Parent!.Get<Image>()!.Color = Style.Ink;
        textPercent = progress.AddLabel("", Style.Small, bold: true);
        textMore = SceneObject.AddLabel("", Style.Small, color: Style.QuietText).Within(170).AtEnd(36, 138);
    }

    private void AddEnd()
    {
        // Both buttons take the same place, and `initItem` shows one of them: this one while `done
        // != total`, `btnOK` once they are equal.
        btnGo = SceneObject.AddIconButton(UiKit.Onward, OnButtonGoLevel, size: ButtonSize).AtEnd(24, -110);
        btnOK = SceneObject.AddIconButton(Icon.Check, OnButtonGetReward, main: true, size: ButtonSize).AtEnd(24, -110).AsFirstChoice();
        btnOK.SceneObject.AddRedDot(10).IsActive = true;
        // The button reaches 24 + 128 = 152 units in from the end, so starting at 128 + 48 = 176
        // keeps the reward 24 units clear of it.
        var reward = SceneObject.AddRow(8).AtEnd(ButtonSize + 48, -138).SceneObject;
        rewardImage = reward.AddPicture("heart", 44, 44, Style.Heart);
        textRewardNum = reward.AddLabel("", Style.Small, bold: true);
        rewardUnit = reward.AddLabel("", Style.Small, bold: true);
    }
}
