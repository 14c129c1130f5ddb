using static Segno.Game.GuideEnum;

namespace Segno.Game;

// What each step shows.
public sealed partial class NewbieGuideController
{
    private GuideOverlay? overlay;
    private SceneObject? guideTarget;

    /// <summary>Takes away whatever the guide shows.</summary>
    public void ClearGuideObjects()
    {
        overlay.OrNone()?.SceneObject.Destroy();
        overlay = null;
    }

    private void ShowCurrentStep(SceneObject target)
    {
        ClearGuideObjects();
        guideTarget = target;
        if (Controller.Instance is not { } controller || controller.canvaScaler.OrNone() is not { } canvas) return;
        if (currentStep is Guide_CantClick or Guide_Pause or Guide_NotifyGuideFinish) canvas = controller.battleCanvaScale.OrNone() ?? canvas;
        if (ReportOf(currentStep) is var (scene, action)) EventsSender.NewGuideReport(scene, action);
        if (currentStep == Guide_Shield_Click) shieldActive = true;
        if (currentStep == Guide_CantClick) LevelsController.INSTANCE?.PauseGame(true);
        if (LookOf(currentStep) is { } look) overlay = GuideOverlay.Show(canvas.SceneObject, target, look, OnGuideNext);
    }

    private static (int Scene, int Action)? ReportOf(GuideEnum step) => step switch
    {
        Guide_Line_Show => (3, 1),
        Guide_Line_ClickEffect => (3, 4),
        Guide_StartBtn => (4, 1),
        Guide_PlayDes => (5, 1),
        Guide_Hand_Start => (5, 4),
        Guide_CantClick => (6, 2),
        Guide_NotifyGuideFinish => (16, 2),
        Guide_Finish => (16, 3),
        Guide_NextLevel => (21, 1),
        _ => null,
    };

    private GuideLook? LookOf(GuideEnum step) => step switch
    {
        Guide_Line_Show => new("guide tips1") { TapAfter = lineTime, GoesOnAlone = true },
        Guide_Line_ClickEffect => new("guide tips1") { TapAfter = autoLineTime, GoesOnAlone = true, Pulses = true },
        Guide_StartBtn => new() { Pulses = true },
        Guide_PlayDes => new("guide tips2", "guide tips3") { TapAfter = continueTime },
        Guide_Hand_Start => new("guide tips4") { IsDark = false },
        Guide_CantClick => new("guide tips5", "guide button") { TapAfter = 0 },
        Guide_NotifyGuideFinish => new("guide tips11") { IsDark = false },
        Guide_NextLevel => new() { IsDark = false, Pulses = true },
        Levle_Medal_Show => new("AchievementGuide tips1", "guide tips3") { TapAfter = 0, CoversTarget = true },
        Levle_MedalTask_Show => new("AchievementGuide tips2", "OK") { TapAfter = 0, CoversTarget = true },
        _ => null,
    };

    // A button of the guide, a tap beside it, or its time.
    private void OnGuideNext()
    {
        ClearGuideObjects();
        switch (currentStep)
        {
            case Guide_Line_Show:
                ShowStepOn(guideTarget, Guide_None);
                break;
            case Guide_Line_ClickEffect:
                EventsSender.NewGuideReport(3, 5);
                RaiseGuideStatus();
                break;
            case Guide_PlayDes:
                EventsSender.NewGuideReport(5, 3);
                ShowStepOn(null, Guide_None);
                break;
            case Guide_CantClick:
                EventsSender.NewGuideReport(6, 3);
                Level.OrNone()?.ResumeLevel(0);
                ShowStepOn(null, Guide_None);
                break;
            case Levle_Medal_Show:
                RaiseGuideStatus();
                break;
        }
    }
}
