/*
 * Takes a gift popup through opening, collecting and closing. Show with an amount stores it, and
 * after PopupDelay the other Show activates the content and starts the opening animations. Their
 * end sets canHide, which lets Collect pay and Hide start the closing animations. Make builds the
 * objects and connects the ends of the animations to these steps.
 */
namespace Segno.Game;

/// <summary>Offers coins as a gift. They are added to the balance when the player takes them.</summary>
public sealed class CoinsAtStartPopup : Component
{
    private int amountToAdd;
    private bool isShowing;
    private bool canHide;

    [Authored] public Text coinsText = null!;

    /// <summary>The visible part of the popup.</summary>
    [Authored] public SceneObject? content;
    [Authored] public float PopupDelay = 1;
    [Authored] public List<AnimContainer> startAnimContainer = [];
    [Authored] public List<AnimContainer> endAnimContainer = [];

    public void Show(int amount)
    {
        // While a gift is showing, a further call is dropped and its amount is not added to the
        // first.
        if (isShowing || content == null) return;
        isShowing = true;
        amountToAdd = amount;
        coinsText.Content = amount.ToString();
        After(PopupDelay, Show);
    }

    public void Show()
    {
        if (content == null) return;
        content.IsActive = true;
        foreach (var animation in startAnimContainer) animation.StartAnim();
    }

    /// <summary>Lets the player take the gift. Called at the end of the opening animation.</summary>
    public void StartAnimationCompleted() => canHide = true;

    public void Collect(Transform from)
    {
        // Hide clears canHide, so a second tap during the closing animation pays nothing.
        if (!canHide) return;
        CoinsController.Instance.TakeGift(amountToAdd);
        RewardAnimController.Instance?.ShowCoinsAnim(from.Position, amountToAdd);
        Hide();
    }

    public void Hide()
    {
        if (!canHide) return;
        isShowing = canHide = false;
        foreach (var animation in endAnimContainer) animation.StartAnim();
    }

    public void Kill()
    {
        // Both Show methods return when content is null, so a delayed opening that is still
        // pending does nothing after this.
        content.OrNull()?.DestroyNow();
        content = null;
        isShowing = false;
    }

    [Template("Panel/CoinsAtStartPopup")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("CoinsAtStartPopup");
        root.RectTransform.Stretch();
        var popup = root.Add<CoinsAtStartPopup>();
        var card = Card.Over(root, "Gift", "Gems");
        var picture = card.AddModel(Icon.Coin, isHeap: true);
        popup.coinsText = card.AddText("", Style.Title, Style.Text);
        card.AddMain("OK", () => popup.Collect(picture.Transform)).SceneObject.Add<BackButton>();
        var content = popup.content = card.Layer;
        var body = card.Sheet.Parent!;
        // Without this callback canHide would stay false, and Collect and Hide would do nothing.
        popup.startAnimContainer = [AddScaling(0.8f, 1, Ease.OutBack, popup.StartAnimationCompleted)];
        // The content is switched off after the shrinking, so that the closing stays visible.
        popup.endAnimContainer = [AddScaling(1, 0, Ease.InCubic, () => content.IsActive = false)];
        content.IsActive = false;
        return root;

        AnimContainer AddScaling(float from, float to, Ease ease, Action ended) => body.Add<AnimContainer>(scaling =>
        {
            scaling.anims = [AnimContainer.AnimParameters.Scaling(from, to, Style.Normal, ease)];
            scaling.OnEnd += ended;
        });
    }
}
