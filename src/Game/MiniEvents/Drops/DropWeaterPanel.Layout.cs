/*
 * Builds the card of the drops event and its icon in the menu. Make creates the bar, the
 * countdown, the video button and an empty row for the awards, and keeps them in fields for the
 * rest of the panel. ShowAwards fills that row from Drops.Awards and can run again, since it
 * clears the row first.
 */
namespace Segno.Game;

public sealed partial class DropWeaterPanel
{
    private ProgressBar progressBar = null!;
    private Text progressText = null!;
    private Countdown DataTime = null!;
    private WatchVideoBtn VedioButton = null!;
    /// <summary>
    /// Empty after Make; only ShowAwards puts anything in it.
    /// </summary>
    private SceneObject awards = null!;

    [Template("Panel/DropWeaterPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<DropWeaterPanel>("DropWeaterPanel", GameState.DROP_WETER);
        var card = new Card(panel, "Drops");
        card.AddPicture(Icon.Drop, Style.Cube);
        card.AddText("Drops lie on every course. A full bar brings all of this:");
        panel.awards = card.Column.AddRow(16).SceneObject;
        var bar = card.AddSpace(100);
        panel.progressBar = bar.AddProgress(Card.Inner - 180).At(UiKit.Left, 0);
        panel.progressText = bar.AddLabel("", bold: true).At(UiKit.Right, 0);
        panel.DataTime = card.Column.AddCountdown(default, "{0} left");
        // The tap handler is empty, because the drops are due only after the video:
        // VedioSucessEvent handles that below.
        panel.VedioButton = card.AddMain("Watch a video", static () => { }, Icon.Video).MakeVideo(WatchVideoRewardType.DROP_WEATER, Icon.Drop);
        panel.VedioButton.OnVideoWatchSucces += panel.VedioSucessEvent;
        card.AddQuiet("Two drops for 30 coins", panel.OnCHButtonClick, Icon.Coin);
        card.AddClose(panel.HidePanel);
        return panel.SceneObject;
    }

    // A level is shown by its name, which leads there.
    private void ShowAwards()
    {
        // Iterates over a copy, because destroying a child may change the list that is being read.
        foreach (var old in awards.Children.ToArray()) old.Destroy();
        foreach (var (kind, value) in Drops.Awards)
        {
            var place = awards.AddNode("Award");
            place.RectTransform.Size = new(300, 190);
            // The meaning of the value depends on the kind: a level here, a skin for LINE_SKIN,
            // otherwise an amount. A level that cannot be found falls through to the plain picture
            // below.
            if (kind == LuckyBoxController.Reward.NEW_LEVEL && LevelsController.INSTANCE?.Level((LevelInAppName)value).OrNone() is { } level)
            {
                place.AddIcon(Icon.Music, 110, Style.Accent).At(UiKit.Middle, 0, 30);
                place.AddLabel(level.Title, Style.Small).Within(300).At(UiKit.Bottom, 0, 0);
                // A clear box over the whole 300 by 190 place, so that a tap beside the icon or
                // the title counts too.
                place.AddBox("Touch", Color.Clear).Sized(300, 190).MakeButton(OnClickEnterLevel);
                continue;
            }

            var picture = RewardSlot.Add(place, kind == LuckyBoxController.Reward.LINE_SKIN ? 0.5f : 1.1f);
            picture.RectTransform.AnchoredPosition = new(0, 30);
            // A skin has its own thumbnail, and an unknown skin gives an empty path. Other kinds
            // share one picture each.
            RewardSlot.Load(picture, kind == LuckyBoxController.Reward.LINE_SKIN
                ? LineCustomizationController.Instance?.GetLineParams((LineCustomizationNames)value).OrNone()?.ThumbnailPath ?? "" : Rewards.PictureOf(kind));
            // The value of a skin is an identifier and not an amount, so it gets no label. Endless
            // cubes are shown as minutes.
            if (kind != LuckyBoxController.Reward.LINE_SKIN)
                place.AddLabel(kind == LuckyBoxController.Reward.InfiniteCUBES ? RewardParams.MinutesOf(value) : $"{value}", bold: true).At(UiKit.Bottom, 0, 0);
        }
    }

    [Template("Menu/Drops")]
    private static SceneObject MakeIcon() => EdgeIcon.Make("Drops", Icon.Drop, GameState.DROP_WETER, static icon =>
    {
        icon.IsDue = Drops.IsOpenSpecialActivity;
        // Waiting means that the bar is full, so the drops have reached the maximum or passed it.
        icon.IsRewardWaiting = static () => Drops.CurrentSpecialGemsCount >= Drops.MaxSpecialGemsCount;
    });
}
