/*
 * Plays the draw for rewards that are already decided: `ShowOpening` fills `drawnRewards` and then
 * starts `LotteryRoutine`. For each reward the routine runs `Spin` until the light reaches the
 * matching ring slot, then blinks that slot. `ShowResult` then uncovers one card or the popup
 * slots and turns on the answer buttons. When the player presses one, `CollectRoutine` calls
 * `ShowAllNow` and then `PlaceOf`, so `drawnRewards` must stay unchanged until then.
 */
namespace Segno.Game;

// Animates the draw between the payment and the reward.
public sealed partial class LuckyBoxPanel
{
    private const float FirstInterval = 0.01f;
    private const float RevealInterval = 0.5f;

    // The pitch factors of the ticking sound: while the light moves, and while the drawn reward blinks.
    private const float SpinPitch = 3;
    private const float BlinkPitch = 6;

    // Seconds for which the full row of rewards stays visible.
    private const float RowDelay = 1;

    private IEnumerator LotteryRoutine()
    {
        ShowLottery();
        // Must come before the hiding below, because the first opening of several boxes creates
        // the row and the popup here.
        if (drawnRewards.Count > 1) AddManyRewards();
        foreach (var slot in rowSlots) slot.HideAnim();
        popupContent.SetActive(false);
        for (var i = 0; i < drawnRewards.Count; i++)
        {
            foreach (var slot in ringSlots) slot.HideFade();
            luck.AdvanceLuckBar();
            var drawn = drawnRewards[i];
            // Matches by kind and amount. `Spin` ends only at this index, so each drawn reward
            // needs an equal slot in the ring.
            var correctIndex = Array.FindIndex(ringSlots,
                slot => slot.RewardParams is { } shown && shown.reward == drawn.reward && shown.currentRewardValue == drawn.currentRewardValue);
            // The first draw runs fast for 1.5 to 3 seconds. For later ones the upper limit falls:
            // 3, 2.5, 2, then 1.5 for the fifth.
            var spin = Spin(correctIndex, i == 0 ? Chance.Range(1.5f, 3) : Chance.Range(0.5f, Math.Clamp(3 - 0.5f * (i - 1), 0.5f, 3)));
            while (spin.MoveNext()) yield return spin.Current;

            luck.ResetLuckBarIfFull();
            ringSlots[correctIndex].BlinkAnim();
            box.Tremble(LuckyBoxSlot.blinkCount * LuckyBoxSlot.blinkTime);
            // Each blink is brightest at its end, so this wait puts the ticks on the peaks, from
            // 0.15 to 0.75 seconds.
            yield return Wait.RealSeconds(LuckyBoxSlot.blinkTime);
            for (var blink = 0; blink < LuckyBoxSlot.blinkCount; blink++)
            {
                Tick(BlinkPitch);
                yield return Wait.RealSeconds(LuckyBoxSlot.blinkTime);
            }

            // A single box stays closed here, and `ShowResult` opens it together with the card.
            if (drawnRewards.Count == 1) break;
            box.Open();
            rowSlots[i].ShowAnim(drawn, 0, playSound: true);
            // The next draw begins at once, but the next box drops only after the player has seen the open one.
            if (i < drawnRewards.Count - 1) After(Style.Slow, box.Drop);
        }

        if (drawnRewards.Count > 1) yield return Wait.RealSeconds(RowDelay);
        ShowResult();
    }

    // Moves the light around the slots, first fast and then slower, until it stops at the drawn reward.
    private IEnumerator Spin(int correctIndex, float fastSeconds)
    {
        var end = Clock.RealTime + fastSeconds;
        var index = Chance.Range(0, ringSlots.Length);
        var slotAnimInterval = FirstInterval;
        for (var totalCircle = 1; ; totalCircle++)
        {
            var isSlow = Clock.RealTime > end;
            // `totalCircle` counts steps, not rounds, so growth flattens: 0.01 becomes 0.018, then
            // 0.0252 seconds.
            slotAnimInterval += slotAnimInterval / totalCircle * (isSlow ? 0.9f : 0.8f);
            index = (index + 1) % ringSlots.Length;
            ringSlots[index].FadeAnim();
            Tick(SpinPitch);
            yield return Wait.RealSeconds(slotAnimInterval);
            // Once slow, the light needs at most one more round to get here.
            if (isSlow && index == correctIndex) yield break;
        }
    }

    private static void Tick(float pitch) => GuiSoundManager.Instance?.PlaySound(GuiSoundType.LuckyBoxLoterry, 1, pitch, false, 0);

    private void ShowResult()
    {
        blockInput.Color = Color.Clear;
        Tween.Alpha(this, blockInput, 0.82f, Style.Normal).SetRealTime();
        if (drawnRewards.Count == 1)
        {
            GuiSoundManager.Instance?.PlaySound(GuiSoundType.LuckyBoxShowPrice);
            box.Open();
            card.Rise(drawnRewards[0], box.SceneObject.RectTransform.AnchoredPosition);
        }
        else
        {
            foreach (var slot in rowSlots) slot.HideAnim();
            popupContent.SetActive(true);
            // Five rewards appear at 0, 0.5, 1, 1.5 and 2 seconds, silently because the row
            // already played their sounds.
            for (var i = 0; i < drawnRewards.Count; i++) popupSlots[i].ShowAnim(drawnRewards[i], i * RevealInterval, playSound: false);
        }

        foreach (var slot in ringSlots) slot.HideFade();
        answers.IsActive = true;
    }

    private bool ShowAllNow()
    {
        // True if an animation was cut short; `CollectRoutine` then waits longer.
        var wasEarly = drawnRewards.Count == 1 && card.ShowNow();
        // `|=` still calls `ShowAnimNow` after a true result, so no slot is left unfinished.
        foreach (var slot in popupSlots) wasEarly |= slot.ShowAnimNow();
        return wasEarly;
    }

    private Vector3 PlaceOf(int reward) => drawnRewards.Count == 1 ? card.PicturePlace : popupSlots[reward].coinsAnimPos;
}
