/*
 * Runs the season gift screen from opening to closing. Showing the panel marks the opened gifts,
 * starts the skin preview after a short delay and runs a routine that moves the bar from the
 * progress of the last visit to the current one. If the bar reaches a gift, the gift is opened and
 * a video may be offered in place of the plain OK button. The buttons stay hidden until the
 * routine is done. Shared state such as the floor color and the counters is changed on opening and
 * restored when the panel is destroyed.
 */
using static Segno.Game.EventsDataNames.Actions;

namespace Segno.Game;

/// <summary>
/// The gifts of a season along a progress bar. When the panel opens, the bar fills with the gems that were collected since the last visit.
/// </summary>
public sealed partial class SpecialGiftPanel : UiAnimation
{
    // The smallest change of the bar that counts as progress.
    private const float Least = 0.001f;
    private const float BubbleSeconds = 0.5f;
    private const int PreviewDelay = 5;

    // The rotation of the view in degrees. The preview begins with the face of the skin and turns slowly from there.
    private const float FrontView = 150;
    /// <summary>
    /// Seconds for the whole way to a gift. Fill multiplies this by the target share, so a fill to
    /// 0.5 takes one second wherever it starts.
    /// </summary>
    private const float timeAnimForOneSteep = 2;

    /// <summary>
    /// The lights behind the gifts, added by AddBar. SetProgress drops each one that has reached
    /// its end, so the list shrinks as the bar fills.
    /// </summary>
    private readonly List<ObjectsOnPercents> objectsOnPercents = [];
    private readonly List<Tween> panelTweens = [];
    private Color? savedGroundColor;
    /// <summary>
    /// The part of the whole bar that belongs to the current gift. With a start of 0.4 and a span
    /// of 0.2, a share of 0.5 puts the bar at 0.5.
    /// </summary>
    private float barStart;
    private float barSpan;
    /// <summary>
    /// The last increase, kept here after the controller's copy is cleared. A video is offered only
    /// for a value above 0.
    /// </summary>
    private int pendingVideoGems = -1;
    private bool giftReached;
    private bool hasStarted;

    private static SpecialGiftController Gifts => SpecialGiftController.Instance;

    private static SpecialGemsController Gems => SpecialGemsController.Instance;

    [SceneCallable]
    public void WatchVideo()
    {
        if (!VideoAdManager.Instance.AreAdsOff() && !videoButton.IsReachedMaxShowedCount) videoButton.WatchVideo();
    }

    [SceneCallable]
    public void HidePanel()
    {
        (giftReached, pendingVideoGems) = (false, 0);
        GameController.Instance.Back();
    }

    [SceneCallable]
    public void ShowSecondPopup()
    {
        firstPopup.IsActive = false;
        secondPopup.IsActive = true;
    }

    [SceneCallable]
    public void HideSecondsPopup()
    {
        secondPopup.IsActive = false;
        gifts.Alpha = 1;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(OnShow, OnPanelShow);
        Listen(videoButton.OnVideoWatchSucces, OnVideoSucceeded);
        Listen(videoButton.OnVideoWatchFailed, OnVideoFailed);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A panel that closed at once because all gifts were open has changed nothing, so there is
        // nothing to restore.
        if (!hasStarted) return;
        GuiSoundManager.Instance?.StopSound(GuiSoundType.BubbleFill);
        CountersController.Instance?.ShowSavedCounetrs(false);
        HeadPreviewController.Instance?.StopPreview();
        if (savedGroundColor is { } color && Ground is { } ground) ground.Color = color;
    }

    // The material of the floor below the line in the preview.
    private static Material? Ground => World.Find<PreviewFloor>()?.Ground;

    private static void Report(string adAction) => EventsSender.SpecialGemsActivityOpenReport(Gifts.openedGiftsCount, EventButtonClicked, adAction);

    private void OnPanelShow()
    {
        if (Gifts.isReachedMaxGifts)
        {
            HidePanel();
            return;
        }

        hasStarted = true;
        CountersController.Instance?.HideAndSaveCounters(false);
        foreach (var (i, gift) in giftIndicators.Index()) gift.SetState(i < Gifts.openedGiftsCount);
        Run(MeasureAnimCor());
        firstPopup.IsActive = Gifts.isFirstTimeShowed;
        gifts.Alpha = firstPopup.IsActive ? 0 : 1;
        Gifts.isFirstTimeShowed = false;
        // Wait some frames, because the previous screen may still be closing its own preview.
        MethodInvoker.Instance.CallAfterFrames(StartLinePreview, PreviewDelay);
        Report(VideoAdManager.Instance.IsRewardVideoAvailable() ? AdAvailable : AdRequest);
    }

    private void StartLinePreview(object[] args)
    {
        if (this == null) return;
        // The right side is evaluated first, so the old color is saved before the floor is tinted.
        if (Ground is { } ground) (savedGroundColor, ground.Color) = (ground.Color, Style.Diamond.WithAlpha(0.3f));
        HeadPreviewController.Instance?.StartPreview(Gifts.lineToUnlockAtEnd, linePreviewTexture, false, null);
        HeadPreviewController.Instance?.TurnView(FrontView);
    }

    private void OnVideoSucceeded()
    {
        Report(SuccessToShowAd);
        Report(AdRequest);
        ForgetIncrease();
    }

    private void OnVideoFailed()
    {
        Report(FailedToShowAd);
        ForgetIncrease();
    }

    /// <summary>
    /// Clears both copies of the increase, the controller's and the panel's, so that the same gems
    /// are not offered for a second video.
    /// </summary>
    private void ForgetIncrease()
    {
        Gems.SetLastSpecialGemsIncreaseAmount(0);
        pendingVideoGems = 0;
    }

    private void SetProgress(float share)
    {
        progressBar.Share = barStart + barSpan * share;
        foreach (var part in objectsOnPercents) part.UpdateOnPercent(progressBar.Share);
        objectsOnPercents.RemoveAll(static part => part.reachedMax);
    }

    private void ShowButtons(bool areShown) => (buttonAnims.Alpha, buttonAnims.IsInteractable) = (areShown ? 1 : 0, areShown);

    private IEnumerator MeasureAnimCor()
    {
        ShowButtons(false);
        specialGemsCountingDownContent.IsActive = false;
        var (last, current) = (Gifts.lastPercentToNextGift, Gifts.currentPercentToNextGift);
        // A lower share than last time means that the progress now counts towards another gift.
        // With 0.8 before and 0.3 now, the bar fills from 0 to 0.3 instead of running backwards.
        if (current < last) last = 0;
        (barSpan, barStart) = (Gifts.percentageToNextGift, Gifts.lastOpenedGiftPercentage);
        var (gems, price) = (Gems.SpecialGems(), Gifts.specialGiftPrice);
        progressText.Content = $"{Gifts.spendGemsForActualGifts + gems}";
        SetProgress(last);
        if (current - last > Least)
        {
            if (Gems.LastSpecialGemsIncreaseAmount() is > 0 and var increase)
            {
                Gems.SetLastSpecialGemsIncreaseAmount(0);
                pendingVideoGems = increase;
            }

            // Stored before the first wait, so that a fill that is cut short does not play again
            // on the next visit.
            Gifts.lastPercentToNextGift = current;
            yield return Wait.RealSeconds(BubbleSeconds);
            // Passes each wait of Fill on to this routine, which continues only when the fill is
            // complete.
            foreach (var wait in Fill(last, current, gems, price)) yield return wait;
        }

        var offersVideo = giftReached && pendingVideoGems > 0 && !videoButton.IsReachedMaxShowedCount;
        giftReached = false;
        videoButtonContent.IsActive = offersVideo;
        // Exactly one of the two buttons is active. They are swapped while still invisible and
        // appear one frame later.
        okButtonContent.IsActive = !offersVideo;
        yield return Wait.NextFrame;
        ShowButtons(true);
    }

    private IEnumerable<object?> Fill(float last, float current, int gems, int price)
    {
        // The bubble starts with the gems that the bar has not yet taken in. With 15 gems, a price
        // of 20 and a last share of 0.5, 10 are already in the bar and 5 are left. Adding `Least`
        // keeps a product just below a whole number from being cut down by one.
        var left = gems - (int)((last + Least) * price);
        ShowLeft(left);
        specialGemsCountingDownContent.IsActive = true;
        var bubble = specialGemsCountingDownContent.Transform;
        panelTweens.Add(Tween.Scale(this, bubble, 1, BubbleSeconds).SetFrom(0).SetEase(Ease.OutBack).SetRealTime());
        yield return Wait.RealSeconds(BubbleSeconds);
        var seconds = current * timeAnimForOneSteep;
        var share = last;
        // The bubble counts down to what remains after paying for the gift: 25 gems at a price of
        // 20 end at 5, and 15 gems end at 0.
        panelTweens.Add(Tween.Value(this, () => left, value => ShowLeft(left = value), Math.Clamp(gems - price, 0, gems), seconds)
            .SetEase(Ease.Linear)
            .SetRealTime());
        panelTweens.Add(Tween.Value(this, () => share, value => SetProgress(share = value), current, seconds).SetEase(Ease.InOutSine).SetRealTime());
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.BubbleFill, 0.65f, 1, true, 0);
        yield return Wait.RealSeconds(seconds);
        GuiSoundManager.Instance?.StopSound(GuiSoundType.BubbleFill, BubbleSeconds);
        panelTweens.Add(Tween.Scale(this, bubble, 0, BubbleSeconds).SetRealTime());
        // The gift is opened only after the bar has arrived and the particles have had time to
        // show. `giftReached` tells MeasureAnimCor that a video may be offered.
        if (Gifts.canOpenGift)
        {
            giftReached = true;
            GuiSoundManager.Instance?.PlaySound(GuiSoundType.BubbleDrop);
            onStepParticles.PlayParticles();
            yield return Wait.RealSeconds(0.75f);
            Gifts.OpenGift();
        }
        else
        {
            yield return Wait.RealSeconds(BubbleSeconds);
        }

        foreach (var tween in panelTweens) tween.Kill();
        panelTweens.Clear();
    }

    private void ShowLeft(int gems) => specialGemsCountingDown.Content = $"{gems}";
}
