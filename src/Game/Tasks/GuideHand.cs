/*
 * Fills its parent with a hand that scales in a loop and a line of text above it. The template
 * starts with an empty text, so the controller calls `Show` right after creating it. `Show` can be
 * called again to change both.
 */
namespace Segno.Game;

/// <summary>A tapping hand that asks the player to tap, with an optional text above it.</summary>
internal sealed class GuideHand : Component
{
    private Text text = null!;
    private SceneObject hand = null!;

    public void Show(string key, bool showAnimation)
    {
        // An empty key skips the translation and leaves the hand alone, as in Guide_Pause.
        text.Content = key.Length == 0 ? "" : Translator.GetString(key);
        hand.IsActive = showAnimation;
    }

    [Template("NewbieGuide/prb_handAnim")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("Hand");
        root.RectTransform.Stretch();
        var guide = root.Add<GuideHand>();
        guide.text = root.AddLabel("", Style.Heading, bold: true).Within(900).At(UiKit.Middle, 0, -330);
        guide.text.SceneObject.Name = "handtips_txt";
        guide.hand = root.AddNode("handAnim");
        guide.hand.RectTransform.Place(UiKit.Middle, new(0, -520), default);
        guide.hand.AddPicture("ring", 150, 150, Style.Accent).At(UiKit.Middle, -18, 84);
        guide.hand.AddPicture("hand", 220, 220).SceneObject.Add<AnimContainer>(static tap =>
        {
            tap.starOnEnable = true;
            tap.loopCount = -1;
            tap.loopType = LoopKind.Yoyo;
            // Scales the hand between 1 and 0.82, while the ring beside it keeps its size.
            tap.anims = [AnimContainer.AnimParameters.Scaling(1, 0.82f, 0.45f, Ease.InOutSine)];
        });
        return root;
    }
}
