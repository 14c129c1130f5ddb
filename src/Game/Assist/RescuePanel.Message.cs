using System.Globalization;

namespace Segno.Game;

// The points of score mode, and the message on the revive screen. If the run ended shortly before a goal, the message says how little was missing.
public sealed partial class RescuePanel
{
    private const int Near = 20;

    /// <summary>The line above the message. Visible only if the run ended shortly before a goal.</summary>
    [Authored] public Text continueText { get; set; } = null!;

    // The parts of the message. Either the first two are shown, or only the third.
    [Authored] public Text messageText1 { get; set; } = null!;
    [Authored] public Text messageText2 { get; set; } = null!;
    [Authored] public Text messageText3 { get; set; } = null!;

    /// <summary>The block with the points of a run in score mode.</summary>
    [Authored] public SceneObject scoreBlock { get; set; } = null!;
    [Authored] public Text scoreValueText { get; set; } = null!;
    [Authored] public Text bestScoreText { get; set; } = null!;

    private void RefreshScoreBlock()
    {
        scoreBlock.IsActive = LevelsController.IsScoreMode;
        if (!scoreBlock.IsActive || CurrentLevel.OrNull() is not { } level) return;
        percentProgress.PraisePoints(scoreBlock, 0, 0);
        var score = ScoreModeController.Instance;
        var percent = score.GetProgressPercent(score.Score, level.LevelInAppName);
        scoreValueText.Content = $"{Translator.GetValidatedString("total point")}<color=#8ECDFEFF>{score.Score}</color><size=40>({percent}%)</size>";
        bestScoreText.Content = $"{Translator.GetString("highest point")}{score.GetBestScore(level.LevelInAppName)}";
    }

    private void RefreshMessage()
    {
        if (CurrentLevel.OrNull() is not { PercentInfo: { } percent } level) return;
        var (toBest, toEnd) = (percent.Percent - percent.ActualPercent, 100 - percent.ActualPercent);
        var toCrown = (level.SavePoints.OrNull()?.NextCheckpointPercent ?? 0) - percent.ActualPercent;
        var (key, missing) =
            percent.Percent != 100 && toBest is >= 1 and <= Near ? ("Need #X%# more for #New Best#", toBest)
            : toCrown is > 0 and <= Near && toCrown != toEnd ? ("Need #X%# more for #Next Checkpoint#", toCrown)
            : toEnd is >= 1 and <= Near ? ("Need #X%# more to #Complete#", toEnd)
            : ("", 0f);

        continueText.IsEnabled = key.Length > 0;
        var parts = key.Length == 0 ? [] : Translator.GetString(key).Replace("X", missing.ToString("0.#", CultureInfo.CurrentCulture)).Split('#');
        (messageText1.Content, messageText2.Content, messageText3.Content) = parts switch
        {
            [var start, var first, var between, var second, var end] when !second.Contains('%') =>
                ($"{start}{Mark(first)}{between}", $"{Mark(second)}{end}", ""),
            [var start, var first, var between, var second, var end] => ("", "", $"{start}{Mark(first)}{between}{Mark(second)}{end}"),
            _ => ("", "", Translator.GetString("Continue from last checkpoint?")),
        };
    }

    private static string Mark(string text) => text.Contains('%') ? $"<color=#009407><b>{text}</b></color>" : $"<b>{text}</b>";
}
