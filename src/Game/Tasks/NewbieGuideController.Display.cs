/*
 * Turns the current step into overlays and decides what follows once they are tapped or time out.
 * `ForceStep` sets `currentStep` and, given a target, calls `ShowCurrentStep`, which replaces the
 * overlays of the step before. Taps and timers of the mask and the tips end in `GoOn`, which
 * closes both and calls `OnGuideNext`. That either advances through `ShowStepOn` or raises the
 * status signal, so that a listening screen continues.
 */
using static Segno.Game.GuideEnum;

namespace Segno.Game;

// What each step of the guide shows.
public sealed partial class NewbieGuideController
{
    /// <summary>
    /// Kept so that Guide_Line_Show can hand the same object on to the step after it.
    /// </summary>
    private SceneObject? guideTarget;

    private void ShowCurrentStep(SceneObject target)
    {
        // Comes before the early return, so the old overlays go even if there is no canvas for new
        // ones.
        ClearGuideObjects();
        guideTarget = target;
        if (Controller.Instance is not { } controller || controller.canvaScaler.OrNull() is not { } canvas) return;
        if (currentStep is Guide_CantClick or Guide_Pause or Guide_NotifyGuideFinish) canvas = controller.battleCanvaScale.OrNull() ?? canvas;
        // The guide lies inside the panel of its target, so that both disappear together.
        canvasScaler = target.FindAbove<UiAnimation>()?.SceneObject.OrNull() ?? canvas.SceneObject;
        if (MomentOf(currentStep) is { } moment) EventsSender.Report(moment);
        switch (currentStep)
        {
            case Guide_Line_Show:
                ShowMask(target, lineTime, autoNext: true);
                ShowTips(target, "guide tips1");
                break;
            case Guide_Line_ClickEffect:
                ShowMask(target, autoLineTime, autoNext: true);
                ShowTips(target, "guide tips1");
                ShowEffect(target, 0);
                break;
            case Guide_StartBtn:
                // Without a time the mask gets no button, so a tap beside the target does not
                // continue the guide.
                ShowMask(target);
                ShowEffect(target, 1);
                break;
            case Guide_PlayDes:
                ShowMask(target, continueTime);
                ShowTipsWithButtons(target, "guide tips2", "guide tips3", continueTime);
                break;
            case Guide_Hand_Start:
                ShowHand("guide tips4");
                break;
            case Guide_Shield_Click:
                // Until `FinishGuide` clears this, `GetPauseKind` gives 2, or 3 once
                // `cantClickShown` is set, instead of 0, so a tap no longer turns the line outside
                // the pause steps.
                shieldActive = true;
                break;
            case Guide_CantClick:
                LevelsController.INSTANCE.PauseGame(true);
                ShowMask(target);
                ShowTipsWithButtons(target, "guide tips5", "guide button");
                break;
            case Guide_Pause:
                ShowHand("");
                break;
            case Guide_NotifyGuideFinish:
                ShowMask(target);
                ShowTips(target, "guide tips11", LargeTips);
                ShowHand("");
                break;
            case Guide_NextLevel:
                ShowEffect(target, 2);
                break;
            case Levle_Medal_Show:
                // Here `addRaycaster: false` makes the cover take the touches: the target does not
                // react, and the whole mask acts as one button.
                ShowMask(target, 0, addRaycaster: false);
                ShowTipsWithButtons(null, "AchievementGuide tips1", "guide tips3");
                break;
            case Levle_MedalTask_Show:
                ShowMask(target, 0, addRaycaster: false);
                ShowTipsWithButtons(target, "AchievementGuide tips2", "guide tips3");
                break;
        }
    }

    private static ReportedMoment? MomentOf(GuideEnum step) => step switch
    {
        Guide_Line_Show => ReportedMoment.GuidePathShown,
        Guide_Line_ClickEffect => ReportedMoment.GuidePathPointedAt,
        Guide_StartBtn => ReportedMoment.GuideStartShown,
        Guide_PlayDes => ReportedMoment.GuidePlayShown,
        Guide_Hand_Start => ReportedMoment.GuidePlayPointedAt,
        Guide_CantClick => ReportedMoment.GuideWaitShown,
        Guide_NotifyGuideFinish => ReportedMoment.GuideLastTapShown,
        Guide_Finish => ReportedMoment.GuideFinished,
        Guide_NextLevel => ReportedMoment.GuideNextLevelShown,
        _ => null,
    };

    // Continues the guide after a tap on one of its overlays, or after a timeout.
    private void OnGuideNext()
    {
        // Levle_MedalTask_Show has no case, as `GoOn` has already closed its mask and tips.
        switch (currentStep)
        {
            case Guide_Line_Show:
                // Guide_None asks for the next step, here from 1 to 2, on the same target.
                ShowStepOn(guideTarget, Guide_None);
                break;
            case Guide_Line_ClickEffect:
                EventsSender.Report(ReportedMoment.GuidePathRead);
                RaiseGuideStatus();
                break;
            case Guide_PlayDes:
                EventsSender.Report(ReportedMoment.GuidePlayRead);
                // Moves to Guide_Hand_Start without a target, so the hand appears once that step
                // is set again with one.
                ShowStepOn(null, Guide_None);
                break;
            case Guide_CantClick:
                EventsSender.Report(ReportedMoment.GuideWaitRead);
                Level.OrNull()?.ResumeLevel(0);
                // `Advance` leads back to Guide_Shield_Click; without a target its case above does
                // not run, but `shieldActive` is still set.
                ShowStepOn(null, Guide_None);
                break;
            case Levle_Medal_Show:
                RaiseGuideStatus();
                break;
        }
    }
}
