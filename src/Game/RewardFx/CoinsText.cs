/*
 * Keeps a text in step with the coin balance. A new balance, or a change in the rewards under way,
 * leads to `OnCoinsChanged`, which takes the number to display from `RewardsUnderWay.Seen` and
 * either sets it at once or starts a count. The optional growth runs beside the count as two
 * tweens, out and back.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>Shows the number of coins. When the number changes, the text counts up or down to the new number.</summary>
public sealed class CoinsText : Component
{
    private const float ReturnDuration = 0.25f;
    private const float ScaleTolerance = 0.025f;

    private Text text = null!;
    /// <summary>
    /// The number on display, also in the middle of a count. If a count from 100 to 200 is
    /// interrupted at 150 by a balance of 300, the next one starts from 150.
    /// </summary>
    private int currentValue;
    private Vector3 restScale;
    private Tween? valueTween;
    private Tween? scaleTween;

    [Authored] public float valueAnimDuration = 1;

    /// <summary>Whether the number also grows briefly when it changes.</summary>
    [Authored] public bool scaleAnim;
    [Authored] public float scaleFactor = 1.5f;

    public void SetValue(int value)
    {
        currentValue = value;
        text.Content = value.ToString("N0", CultureInfo.CurrentCulture);
    }

    protected override void Awake()
    {
        if (SceneObject.Get<Text>() is not { } found)
        {
            Log.Error($"Object {SceneObject.Name} has no Text component!");
            this.Remove();
            return;
        }

        text = found;
        restScale = Transform.LocalScale;
        Listen(CoinsController.Instance.CoinsCounterChangeEvent, OnCoinsChanged);
        Listen(RewardsUnderWay.Instance.Changed, OnBoxChanged);
    }

    private void OnBoxChanged(LuckyBoxController.Reward kind)
    {
        if (kind == LuckyBoxController.Reward.COINS) OnCoinsChanged(CoinsController.Instance.Coins);
    }

    private void OnCoinsChanged(int newBalance)
    {
        var balance = RewardsUnderWay.Instance.Seen(LuckyBoxController.Reward.COINS, newBalance);
        valueTween?.Kill();
        if (!this.IsActiveAndEnabled())
        {
            SetValue(balance);
            return;
        }

        // On result screens, coins fly to the counter, so the number starts to change a little later.
        var delay = GameController.Instance.CurrentState is GameState.COINS_REWARD or GameState.MISSIONS_REWARD or GameState.GAME_OVER ? 0.5f : 0;
        valueTween = Tween.Value(this, () => currentValue, SetValue, balance, valueAnimDuration).SetDelay(delay);
        ScaleTo(restScale * scaleFactor, delay, valueAnimDuration);
    }

    private void ScaleTo(Vector3 target, float delay, float duration)
    {
        if (!scaleAnim) return;
        // An interrupted growth starts again from the rest scale. A completed tween is excluded,
        // because the way back must start from the enlarged scale.
        if (scaleTween is { IsPlaying: true, IsComplete: false }) Transform.LocalScale = restScale;
        scaleTween?.Kill();
        scaleTween = Tween.Scale(this, Transform, target, duration).SetDelay(delay).OnComplete(OnScaleTweenComplete);
    }

    private void OnScaleTweenComplete()
    {
        // Both tweens end here. With a rest scale of 1 and a factor of 1.5, the distance after the
        // growth is about 0.87, so the way back starts; after that it is near 0, and the exact
        // scale is set.
        if (Vector3.Distance(Transform.LocalScale, restScale) > ScaleTolerance) ScaleTo(restScale, 0, ReturnDuration);
        else Transform.LocalScale = restScale;
    }
}
