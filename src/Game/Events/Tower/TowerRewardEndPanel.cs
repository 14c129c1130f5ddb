/*
 * Shows a sheet over the result screen with the reward that fits the current mode. Make builds the
 * sheet and stores the label and the model slot, which OnEnable fills each time the panel is
 * enabled, so a change of mode or minutes appears at the next showing.
 */
namespace Segno.Game;

/// <summary>Announces the free revives or free runs that the second song of a tower gives.</summary>
public sealed class TowerRewardEndPanel : Component
{
    private Text nameText = null!;
    private SceneObject model = null!;

    public void Close()
    {
        // Tells listeners that the result page is ready, which they learn only once the player has
        // closed the sheet.
        EndPanelController.Instance.resultPageReadyChanged.Raise(true);
        // Switches off the parent, so everything else under that parent disappears too.
        SceneObject.Parent!.IsActive = false;
    }

    protected override void OnEnable()
    {
        var (caption, path) = HeartsController.Instance.IsHeartsMode
            ? ("Heart", "LuckyBoxPrefabs/HeartCubes")
            : ("INFINITE CUBES", "LuckyBoxPrefabs/InfiniteCubes");
        nameText.Content = $"{Translator.GetString(caption)} {Translator.GetCounted("minute1", TowerController.Instance.GetHeartTimeReward())}";
        RewardSlot.Load(model, path);
    }

    internal static SceneObject Make()
    {
        // Covers the buttons of the result screen until the player presses "OK".
        var root = SceneObject.Rect("TowerReward");
        var panel = root.Add<TowerRewardEndPanel>();
        var sheet = root.AddSheet("Sheet", 920, 680, Palette.Current.Card).At(UiKit.Middle, 0, -590).SceneObject;
        sheet.AddParagraph("Free revives for the next songs", 740, bold: true).At(UiKit.Top, 0, -56);
        panel.model = RewardSlot.Add(sheet, 2);
        panel.model.RectTransform.AnchoredPosition = new(0, 108);
        panel.nameText = sheet.AddLabel("", Style.Heading, bold: true).At(UiKit.Middle, 0, -52);
        sheet.AddButton("OK", panel.Close, main: true).At(UiKit.Bottom, 0, 44).AsFirstChoice().SceneObject.Add<BackButton>();
        return root;
    }
}
