namespace Segno.Game;

/// <summary>Shows in score mode how precise each tap was.</summary>
public sealed class ScoreAni : Component
{
    private const int Digits = 4;
    private const float Height = 104;

    /// <summary>The digits from 0 to 9.</summary>
    [Authored] public Sprite?[] numSprList = [];

    // The digits of the number that appears after a perfect tap, starting with the ones. `gSumImgList` contains the digits for a great tap.
    [Authored] public Image[] pSumImgList = [];
    [Authored] public Image[] gSumImgList = [];
    [Authored] public Animator? perfectAni;
    [Authored] public Animator? greatAni;
    [Authored] public Animator? missAni;

    public void ShowHintResult(HintResult result)
    {
        if (perfectAni == null || greatAni == null || missAni == null) return;
        foreach (var popup in new[] { perfectAni, greatAni, missAni }) popup.SceneObject.IsActive = false;
        if (result == HintResult.Hint_MissOrEnd) Play(missAni, "miss");
        if (result is not (HintResult.Hint_Great or HintResult.Hint_Perfect)) return;
        var isPerfect = result == HintResult.Hint_Perfect;
        ShowDigits(ScoreModeController.Instance.GetLiveScore(), isPerfect ? pSumImgList : gSumImgList);
        if (isPerfect) Play(perfectAni, "perfect");
        else Play(greatAni, "great");
    }

    /// <summary>Shows a positive number in `images`, without leading zeros.</summary>
    public void ShowDigits(int value, Image[] images)
    {
        var rest = value;
        for (var i = images.Length - 1; i >= 0; i--)
        {
            var unit = (int)Math.Pow(10, i);
            images[i].SceneObject.IsActive = unit <= value;
            if (unit > value) continue;
            (var digit, rest) = Math.DivRem(rest, unit);
            if (digit < numSprList.Length) images[i].Sprite = numSprList[digit];
        }
    }

    protected override void Awake() => Listen(ScoreModeController.ClickRefreshEvent, ShowHintResult);

    [Template("Panel/ScoreAni")]
    private static SceneObject Build()
    {
        var root = SceneObject.Rect("ScoreAni");
        root.RectTransform.Stretch();
        return root.Add<ScoreAni>(ani =>
        {
            ani.numSprList = [.. Enumerable.Range(0, 10).Select(static digit => UiKit.Picture($"digit{digit}"))];
            (ani.perfectAni, ani.pSumImgList) = AddPopup(root, "perfect", Icon.Star, Style.Crown, 1.3f);
            (ani.greatAni, ani.gSumImgList) = AddPopup(root, "great", Icon.Check, Style.Text, 1.12f);
            ani.missAni = AddMiss(root);
        }).SceneObject;
    }

    private static void Play(Animator popup, string state)
    {
        popup.SceneObject.IsActive = true;
        popup.Play(state);
    }

    // Adds a popup with a number at the upper edge of the screen, away from the line.
    private static (Animator Popup, Image[] Digits) AddPopup(SceneObject root, string state, Icon icon, Color color, float jump)
    {
        var popup = root.AddPill(state, 200, 100, Style.Glass).At(UiKit.Top, 0, -Height).SceneObject;
        // Use a plain row, because `AddRow` would reverse the digits in languages that are written from right to left.
        popup.Add<RowLayout>(static row =>
        {
            row.Anchor = TextAnchor.MiddleCenter;
            row.Spacing = new(4, 0);
            row.Padding = new(28, 12, 32, 12);
            row.FitsContent = true;
        });
        popup.AddIcon(icon, 60, color);
        Image[] digits = [.. Enumerable.Range(0, Digits).Select(_ => popup.AddPicture("digit0", 44, 66, color))];
        Array.Reverse(digits);
        Curve scale = new(new(0, jump), new(0.18f, 1));
        return (Animate(popup, state, new(new(0, 1), new(1.1f, 1), new(1.5f, 0)), new("", "LocalScale.X", scale), new("", "LocalScale.Y", scale)), digits);
    }

    // Adds the symbol for a tap that hits no mark. Such a tap is not an error, so the symbol is inconspicuous.
    private static Animator AddMiss(SceneObject root)
    {
        var ring = root.AddIcon(Icon.Target, 60, Style.QuietText).At(UiKit.Top, 0, -Height).SceneObject;
        return Animate(ring, "miss", new(new(0, 0.7f), new(0.5f, 0)));
    }

    private static Animator Animate(SceneObject popup, string state, Curve alpha, params ReadOnlySpan<AnimationClip.Track> more)
    {
        popup.Add<CanvasGroup>(static group => group.BlocksTouches = false);
        var motion = new AnimationClip { Name = state, Length = alpha.Keys[^1].Time };
        motion.Tracks.AddRange([new("", "Alpha", alpha), .. more]);
        popup.IsActive = false;
        return popup.Add<Animator>(animator => animator.States = new() { States = { new(state, motion) } });
    }
}
