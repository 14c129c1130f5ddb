namespace Segno.Game;

// The overlays that a step may show, at most one of each kind.
public sealed partial class NewbieGuideController
{
    private const float SmallTips = 722;
    private const float LargeTips = 885;

    private static readonly Color maskColor = Color.Black.WithAlpha(150f / 255);

    private SceneObject? canvasScaler;
    private GuideMask? maskInstance;
    private GuideTips? tipsInstance;
    private GuideHand? handInstance;
    private GuideEffect? effectInstance;

    public void ClearGuideObjects()
    {
        CloseMaskAndTips();
        handInstance.OrNull()?.SceneObject.Destroy();
        effectInstance.OrNull()?.SceneObject.Destroy();
        (handInstance, effectInstance) = (null, null);
    }

    private void CloseMaskAndTips()
    {
        maskInstance.OrNull()?.SceneObject.Destroy();
        tipsInstance.OrNull()?.SceneObject.Destroy();
        (maskInstance, tipsInstance) = (null, null);
    }

    /// <summary>
    /// Darkens the screen around the target. After `time` seconds a tap beside the target continues the guide; with <paramref name="autoNext"/> the
    /// guide continues by itself. If `time` is null, neither happens.
    /// </summary>
    private void ShowMask(SceneObject target, float? time = null, bool autoNext = false, bool addRaycaster = true)
    {
        var mask = maskInstance = Open<GuideMask>("NewbieGuide/prb_mask", canvasScaler);
        mask.Surround(target, maskColor, addRaycaster);
        if (time is not { } wait) return;
        mask.After(wait, () => mask.TakeTaps(GoOn));
        if (autoNext) mask.After(wait, GoOn);
    }

    private GuideTips ShowTips(SceneObject? anchor, string text, float width = SmallTips)
    {
        var tips = tipsInstance = Open<GuideTips>("NewbieGuide/prb_tips", canvasScaler);
        tips.Say(text, width, anchor);
        return tips;
    }

    private GuideTips ShowTipsWithButtons(SceneObject? anchor, string text, string buttonText, float delay = 0)
    {
        var tips = ShowTips(anchor, text, LargeTips);
        if (delay > 0) tips.After(delay, AddButton);
        else AddButton();
        return tips;

        void AddButton()
        {
            if (currentStep == GuideEnum.Guide_PlayDes) EventsSender.Report(ReportedMoment.GuidePlayExplained);
            // During a run, only the button continues the guide. In other steps, a tap on the box continues the guide, too.
            tips.AddAnswer(buttonText, GoOn, coversBox: currentStep != GuideEnum.Guide_CantClick);
        }
    }

    private void ShowHand(string text, bool showAnimation = true) =>
        (handInstance = Open<GuideHand>("NewbieGuide/prb_handAnim", canvasScaler)).Show(text, showAnimation);

    private void ShowEffect(SceneObject target, int index) => effectInstance = Open<GuideEffect>("NewbieGuide/prb_effects/effects_" + index, target);

    private static T Open<T>(string template, SceneObject? parent) where T : Component => World.Create(template, parent)!.Get<T>()!;

    private void GoOn()
    {
        CloseMaskAndTips();
        OnGuideNext();
    }
}
