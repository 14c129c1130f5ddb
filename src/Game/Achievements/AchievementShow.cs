/*
 * Builds a card for one achievement of a level and fills in its name, conditions, icon and
 * progress. Make creates the card and its widgets; setData hands its arguments to ShowInfo, which
 * keeps the achievement and writes the texts and pictures. OnStarted puts in general guide texts
 * if no achievement has arrived by then.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>Shows one achievement of a level: its conditions and the player's progress.</summary>
public sealed class AchievementShow : UiAnimation
{
    private AchievementTaskEvaluator? achievement;
    private Image rawImage = null!;
    private SceneObject light1 = null!;
    private Text nameText = null!;
    private Text text = null!;
    private Text process = null!;

    /// <summary>Receives the achievement to show as the first argument.</summary>
    public override void setData(object[] args)
    {
        ShowInfo(args);
        base.setData(args);
    }

    public void ShowInfo(object[] values)
    {
        // An empty array keeps the achievement of an earlier call. A first element of another type
        // sets the field to null, and the widgets stay as they are.
        if (values.Length > 0) achievement = values[0] as AchievementTaskEvaluator;
        if (achievement is null) return;
        nameText.Content = Translator.GetString(achievement.nameKey);
        text.Content = Translator.GetString(achievement.infoKey);
        // GetState recalculates the state from the conditions and stores it, so showing the card
        // also writes player data.
        var isDone = achievement.GetState() != AchievementState.Unfinished;
        light1.IsActive = isDone;
        rawImage.ShowAchievement(isDone ? achievement.unlockIcon : achievement.lockIcon);
        var tries = achievement.ShowsAttemptProgress ? achievement.Tries : null;
        // Without an attempt count the numbers are 0 of 1, or 1 of 1 once done. With a target of 5
        // and 3 tries they are 3 of 5.
        var (need, have) = (tries?.target ?? 1, tries?.current ?? 0);
        process.Content = string.Format(CultureInfo.CurrentCulture, Translator.GetString("medal task3 progress"), isDone ? need : have, need);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (achievement is not null) return;
        // Without an achievement, the card says how the player wins medals.
        nameText.Content = Translator.GetString("Medals");
        text.Content = Translator.GetString("AchievementGuide tips1");
    }

    [Template("Panel/PersonalAchievementShow")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<AchievementShow>("PersonalAchievementShow", GameState.PERSONAL_SHOW);
        var card = new Card(panel, "");
        panel.nameText = card.Heading!;
        var space = card.AddSubject(400);
        panel.light1 = space.AddPicture("glow", 700, 700, Style.Accent.WithAlpha(0.35f)).SceneObject;
        panel.rawImage = space.AddMedal(300, MedalType.SongMedal);
        panel.text = card.AddText("");
        panel.process = card.AddText("", Style.Small);
        card.AddOk();
        return panel.SceneObject;
    }
}
