namespace Segno.Game;

/// <summary>
/// The button that opens the gifts of a season. Shows a changing title, the gems that were added last and the number of gifts that can be opened.
/// </summary>
public sealed partial class SpecialGiftButton : Component
{
    private const int MaxGifts = 99;

    // The vertical position of the title in units when gems are shown below it; `titleBig` is its position without gems.
    private const float titleSmall = 52;
    private const float titleBig = 16;

    private int currentTitleIndex = -1;
    private Routine? titles;

    [Authored] public float textShowTime = 2;
    [Authored] public SceneObject content = null!;
    [Authored] public SceneObject title = null!;
    [Authored] public Text gemsCount = null!;
    [Authored] public SceneObject gemsCounterContent = null!;
    [Authored] public Text giftsCount = null!;
    [Authored] public SceneObject giftCounterContent = null!;
    [Authored] public ParticlesController giftReadyParticles = null!;
    [Authored] public UiAnimation[] textAnims = [];

    [SceneCallable] public void Clicked() => GameController.Instance.ChangeState(GameState.SPECIAL_GIFT);

    public void Refresh()
    {
        content.IsActive = SpecialGiftController.Instance.isEventAvailable;
        if (!content.IsActive) return;
        ShowGemsCounter(SpecialGemsController.Instance.LastSpecialGemsIncreaseAmount());
        ShowGiftsCounter();
        titles?.Stop();
        titles = Run(TitleRotationRoutine());
    }

    /// <summary>Lets the shown number of gems rise by `addedGems` to `specialGems`.</summary>
    public void ShowAddedGemsAnim(int specialGems, int addedGems)
    {
        var seconds = Math.Clamp(addedGems * 0.1f, 0.25f, 1);
        Tween.Scale(this, gemsCount.Transform, new Vector3(1.2f, 1.2f, 1), seconds);
        Tween.Scale(this, gemsCount.Transform, Vector3.One, 0.2f).SetDelay(seconds + 0.01f);
        var shown = specialGems - addedGems;
        Tween.Value(this, () => shown, value => ShowGemsCounter(shown = value), specialGems, seconds).SetEase(Ease.Linear).OnComplete(ShowGiftsCounter);
    }

    /// <summary>Shows the number of gems. Without gems, the title moves down into the free space.</summary>
    public void ShowGemsCounter(int gems)
    {
        gemsCounterContent.IsActive = gems > 0;
        title.RectTransform.AnchoredPosition = new(TextPlace, gems > 0 ? titleSmall : titleBig);
        gemsCount.Content = gems > 0 ? $"+{gems}" : "";
    }

    public void ShowGiftsCounter()
    {
        var gifts = SpecialGiftController.Instance.GiftsToOpen;
        giftReadyParticles.StopParticles(clear: true);
        giftCounterContent.IsActive = gifts > 0;
        if (gifts < 1) return;
        giftsCount.Content = gifts <= MaxGifts ? $"{gifts}" : $"+{MaxGifts}";
        giftReadyParticles.PlayParticles();
    }

    protected override void OnEnable() => PluginManager.WhenReady(Refresh);

    protected override void OnDisable() => PluginManager.PluginManagerIsReadyEvent -= Refresh;

    private IEnumerator TitleRotationRoutine()
    {
        if (textAnims.Length == 0 || !content.IsActiveInTree) yield break;
        if (currentTitleIndex == -1) currentTitleIndex = Chance.Range(0, textAnims.Length);
        foreach (var title in textAnims) title.HideNow();
        while (true)
        {
            var title = textAnims[currentTitleIndex];
            title.Show();
            yield return Wait.Seconds(title.Delay + title.ShowHideDuration + textShowTime);
            title.Hide();
            currentTitleIndex = (currentTitleIndex + 1) % textAnims.Length;
        }
    }
}
