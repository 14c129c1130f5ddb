namespace Segno.Game;

/// <summary>Shows the number of opened boxes on the way to the tenth box, whose reward is fixed.</summary>
public sealed class LuckBar : Component
{
    // The length of the bar in a wide window (`Width`) and in an upright window (`UprightWidth`).
    private const float Width = 720;
    private const float UprightWidth = 912;
    private const float UprightShift = 18;
    private const float CaptionHeight = -64;
    private const int Cycle = LuckyBoxLotteryManager.LuckCycle;

    private ProgressBar bar = null!;
    private ParticlesController sparks = null!;
    private int count;

    [Authored] public Text LuckyText = null!;

    /// <summary>The text with the duration that the tenth box gives.</summary>
    [Authored] public Text GetTenTime = null!;

    private static LuckyBoxController.RewardTen Tenth => LuckyBoxController.Instance.TenthReward;

    internal static LuckBar Add(SceneObject parent)
    {
        var place = parent.AddNode("Luck");
        return place.Add<LuckBar>(luck =>
        {
            luck.bar = place.AddProgress(Width);
            var mark = luck.bar.AddMark(1, Tenth.RewardType switch
            {
                LuckyBoxController.Reward.InfiniteHeart => Icon.Heart,
                LuckyBoxController.Reward.ADRemoved => Icon.Video,
                _ => Icon.Cube,
            });
            if (Tenth.RewardType == LuckyBoxController.Reward.ADRemoved) RewardIcons.AddCross(mark, 30);
            luck.GetTenTime = mark.AddLabel("", Style.Small, color: Style.QuietText)
                .At(Translator.rightToLeft ? UiKit.BottomLeft : UiKit.BottomRight, 0, -52);
            luck.sparks = Sparks.Add(mark, Style.Crown, 20, 2);
            luck.LuckyText = luck.bar.SceneObject.AddLabel("", Style.Small, bold: true).AtStart(0, CaptionHeight);
            var caption = place.AddLabel("for SPIN1", Style.Small, color: Style.QuietText).Within(460).At(UiKit.Middle, 0, CaptionHeight);
            caption.SceneObject.Get<TextTranslator>()?.SetKey("for SPIN1", $"{Cycle}", "{0}");
            place.FollowWindow(width =>
            {
                var isWide = WindowShape.HasTwoColumns(width);
                luck.bar.Length = isWide ? Width : UprightWidth;
                luck.bar.At(UiKit.Middle, isWide ? 0 : Translator.rightToLeft ? UprightShift : -UprightShift);
            });
        });
    }

    /// <summary>Sets the number of opened boxes. After the tenth box, the bar starts again at 0.</summary>
    public void SetLuckBar(int boxes)
    {
        count = boxes % Cycle;
        bar.Share = (float)count / Cycle;
        GetTenTime.Content = RewardParams.MinutesOf(Tenth.Amount);
        ShowCount();
    }

    public void AdvanceLuckBar()
    {
        count++;
        MoveOn();
    }

    public void ResetLuckBarIfFull()
    {
        if (count < Cycle) return;
        count = 0;
        sparks.PlayParticles();
        MoveOn();
    }

    private void MoveOn()
    {
        bar.MoveTo((float)count / Cycle);
        ShowCount();
    }

    private void ShowCount() => LuckyText.Content = $"{count}/{Cycle}";
}
