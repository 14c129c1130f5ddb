/*
 * Plays the missions as one timed sequence. `ShowReward` fixes the start of each slot in advance.
 * If more than three missions follow each other, the end of the third slot's animation schedules
 * the hiding of the first page; the end of the last one shows the button and schedules the
 * closing. `nextStep` holds the scheduled step, so that the timer and `SkipAnim` share it. The
 * button and the last step both end in `Finish`.
 */
using static Segno.Game.CoinsController;

namespace Segno.Game;

/// <summary>Shows the missions of a run on one or two pages, then opens the state that the caller has chosen. Not used by the game.</summary>
public sealed class CoinsRewardPopup : UiAnimation
{
    private const int PageLength = 3;
    private const float TitleSeconds = 0.5f;

    // Seconds for which a complete page stays visible.
    private const float PageRest = 2;

    private readonly List<MissionSlotAnim> slots = [];
    private int totalReward;
    private GameState returnState;
    /// <summary>
    /// True from `ShowReward` until the game enters a state other than `COINS_REWARD`. It keeps a
    /// late `Finish` from changing the state again.
    /// </summary>
    private bool returnPending;
    private Action? nextStep;
    private Text txt_reward = null!;
    private UiAnimation showAtEnd = null!;

    public static CoinsRewardPopup? Instance => SceneSingleton<CoinsRewardPopup>.InstanceOrInactive;

    /// <summary>Shows up to six missions.</summary>
    public void ShowReward(CoinsRewardParams[]? rewards, GameState returnState)
    {
        this.returnState = returnState;
        returnPending = true;
        // A step left from an earlier call must not run on the new missions.
        nextStep = null;
        if (rewards is null or [])
        {
            Finish();
            return;
        }

        GameController.Instance.ChangeState(GameState.COINS_REWARD);
        txt_reward.Content = "";
        showAtEnd.HideNow();
        foreach (var slot in slots)
        {
            slot.HideNow();
            slot.SceneObject.Parent!.IsActive = false;
        }

        var delay = ShowHideDuration;
        // There must be at least as many slots as rewards, or the index fails. `Build` adds
        // `CoinSystemType.LENGTH` slots.
        for (var i = 0; i < rewards.Length; i++)
        {
            var (slot, reward) = (slots[i], rewards[i]);
            slot.SceneObject.Parent!.IsActive = true;
            slot.Delay = delay;
            delay += slot.ShowHideDuration + 1;
            // Leaves time for the full page and for hiding it. If the popup and the slots each
            // take 0.5 s, the slots start at 0.5, 2 and 3.5 s, and the fourth at 7.5 s.
            if (i == PageLength - 1) delay += slot.ShowHideDuration + PageRest;
            // The last slot is tested first, so with exactly three missions the page stays and the
            // button appears.
            Action? finished = i == rewards.Length - 1 ? OnLastSlotDone : i == PageLength - 1 ? () => GoOnLater(HideFirstPage) : null;
            slot.ShowAnim(reward.description, reward.reward, reward.percent_0_1, reward.IsDiamont, reward.doneType, finished, null);
        }

        totalReward = rewards.Sum(static reward => reward.reward);
        var title = Translator.GetString("REWARD: {0}", $"{totalReward:N0}");
        Tween.Typed(this, txt_reward, title, TitleSeconds).SetEase(Ease.Linear).SetDelay(Delay + ShowHideDuration).SetRealTime();
    }

    /// <summary>Shows the coins of all missions flying to their counter, and closes the popup.</summary>
    public void HideReward()
    {
        Rewards.Fly(LuckyBoxController.Reward.COINS, totalReward, showAtEnd.Transform.Position);
        foreach (var slot in slots) slot.SkipAnim(true);
        Finish();
        CoinsController.Instance.RefreshCounter();
    }

    /// <summary>Skips the pause after a page.</summary>
    public void SkipAnim()
    {
        var next = nextStep;
        // Cleared before the call, so that a second skip does nothing and the step can schedule
        // another one.
        nextStep = null;
        next?.Invoke();
    }

    protected override void OnCreated()
    {
        SceneSingleton<CoinsRewardPopup>.Register(this);
        Listen(GameController.Instance.StateChanged, (state, _) => returnPending &= state == GameState.COINS_REWARD);
        base.OnCreated();
    }

    [Template("Panel/CoinsRewardPopup")]
    private static SceneObject Build()
    {
        var popup = UiKit.MakePanel<CoinsRewardPopup>("CoinsRewardPopup", GameState.COINS_REWARD);
        var body = popup.SceneObject.AddBody();
        popup.txt_reward = body.AddLabel("", Style.Title, bold: true).At(UiKit.Top, 0, -420);
        var column = body.AddColumn(10).At(UiKit.Top, 0, -640).SceneObject;
        for (var i = 0; i < (int)CoinSystemType.LENGTH; i++) popup.slots.Add(MissionSlotAnim.Add(column));
        var collect = body.AddButton("Collect", popup.HideReward, main: true, width: 640).At(UiKit.Bottom, 0, 200).AsFirstChoice();
        collect.SceneObject.Add<BackButton>();
        popup.showAtEnd = collect.SceneObject.Add<UiAnimation>(static panel => panel.SetFade(from: new(0, -60), Style.Normal));
        return popup.SceneObject;
    }

    private void OnLastSlotDone()
    {
        showAtEnd.Show();
        GoOnLater(Finish);
    }

    // Runs `step` once: after a pause, or earlier if the player skips the pause.
    private void GoOnLater(Action step)
    {
        nextStep = step;
        After(PageRest, () =>
        {
            // If a skip has already run the step, `nextStep` was cleared and the timer does
            // nothing.
            if (nextStep == step) SkipAnim();
        });
    }

    private void HideFirstPage()
    {
        // The slots of the second page still wait for their delay, so they are left alone.
        foreach (var slot in slots.Take(PageLength)) slot.Hide();
    }

    private void Finish()
    {
        if (returnPending) GameController.Instance.ChangeState(returnState);
    }
}
