namespace Segno.Game;

/// <summary>Tells during a run for points how well each tap met its mark.</summary>
public sealed class ScoreAni : Component
{
    private const int Digits = 4;

    /// <summary>The digits from 0 to 9.</summary>
    [Authored] public Sprite?[] numSprList = [];

    // The units first.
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

    /// <summary>Without leading zeros; what is too large for a place leaves its picture as it was.</summary>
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
            (ani.perfectAni, ani.pSumImgList) = AddPopup(root, "perfect", Icon.Star, Style.Crown, Digits);
            (ani.greatAni, ani.gSumImgList) = AddPopup(root, "great", Icon.Check, Style.Text, Digits);
            (ani.missAni, _) = AddPopup(root, "miss", Icon.Close, Style.QuietText, 0);
        }).SceneObject;
    }

    private static void Play(Animator popup, string state)
    {
        popup.SceneObject.IsActive = true;
        popup.Play(state);
    }

    // Springs up above the line, and goes.
    private static (Animator Popup, Image[] Digits) AddPopup(SceneObject root, string state, Icon icon, Color color, int places)
    {
        var popup = root.AddRow(4).At(UiKit.Middle, 0, 420).SceneObject;
        popup.AddIcon(icon, 90, color);
        Image[] digits = [.. Enumerable.Range(0, places).Select(_ => popup.AddPicture("digit0", 60, 90, color))];
        Array.Reverse(digits);
        popup.Add<CanvasGroup>();
        var motion = new AnimationClip { Name = state, Length = 0.7f };
        motion.Tracks.Add(new("", "Alpha", new(new(0, 0), new(0.08f, 1), new(0.4f, 1), new(0.7f, 0))));
        popup.IsActive = false;
        return (popup.Add<Animator>(animator => animator.States = new() { States = { new(state, motion) } }), digits);
    }
}
