/*
 * Builds the panel from two cards: a first offer, and a second one that asks whether to give up
 * the drops. Closing the first card only shows the second, while closing the second leaves the
 * panel. Both cards get the same two buttons from `AddWays`, and their handlers tell the offers
 * apart by whether `SpecialGiftPop` is active.
 */
namespace Segno.Game;

public sealed partial class SpecialVideoPanel
{
    private const float ViewHeight = 380;

    // The width of the drop in units.
    private const float DropSize = 170;

    private WatchVideoBtn VedioButton = null!;
    private SceneObject SpecialGiftPop = null!;
    private SceneObject InfiniteStrengthTips = null!;

    [Template("Panel/SpecialVideoPanel")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("SpecialVideoPanel");
        root.RectTransform.Stretch();
        // `Awake` listens to the video button, and `OnEnable` switches the second card and the
        // tip, so these fields must be set before either runs.
        return root.Add<SpecialVideoPanel>(panel =>
        {
            // This button gives no reward of its own: the panel decides what the player gets.
            panel.VedioButton = root.AddVideo(WatchVideoRewardType.DROP_WEATER_ENDINGSECOND);
            var card = AddLayer(root, "Offer", "One more drop?");
            panel.AddWays(card);
            card.AddClose(() => panel.SpecialGiftPop.IsActive = true);
            var last = AddLayer(root, "SpecialGiftPop", "Give up your drops?");
            panel.SpecialGiftPop = last.Layer;
            // Kept in a field because `CheckedIsOpenInfiniteStrength` hides this line when there
            // are no free runs.
            panel.InfiniteStrengthTips = last.AddText("Today the video also brings an hour of free runs.").SceneObject;
            panel.AddWays(last);
            last.AddQuiet("Give up", panel.StillGiveUp);
            last.AddClose(panel.OpenSpecialGiftPop);
        }).SceneObject;
    }

    private static Card AddLayer(SceneObject root, string name, string heading)
    {
        var card = Card.Over(root, name, heading);
        var view = card.AddSubject(ViewHeight);
        view.AddPicture("glow", 520, 520, Style.Cube.WithAlpha(0.35f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        view.AddDiorama(DropSize, 2 * ViewHeight).AddDrop(new(0, -0.9f, 0), 1).Float(0.07f, 2.4f);
        return card;
    }

    private void AddWays(Card card)
    {
        card.AddMain("Watch a video", WatchVedio, Icon.Video);
        card.AddQuiet($"{DropsWaterGameController.LastPrice}", OnCHButtonClick, Icon.Coin);
    }
}
