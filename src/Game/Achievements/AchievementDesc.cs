/*
 * Shows one medal's picture, name and description, and whether its reward was taken. `Open`
 * switches the game state, looks up the panel that belongs to it and hands the medal to `Init`.
 * `Make` only builds the widgets and leaves their texts empty, so the popup has nothing to say
 * until `Init` has run.
 */
namespace Segno.Game;

/// <summary>Shows the details of one medal.</summary>
public sealed class AchievementDesc : Component
{
    private MedalType medalType;
    private Image icon = null!;
    private Text titleText = null!;
    private Text GainText = null!;
    private Text DescText = null!;

    public static void Open(MedalType medal)
    {
        GameController.Instance.ChangeState(GameState.ACHIEVEMENT_DESC, false);
        GameController.Instance.GetPanel<AchievementDesc>(GameState.ACHIEVEMENT_DESC).OrNull()?.Init(medal);
    }

    public void Init(MedalType medal)
    {
        medalType = medal;
        var medals = LevelAchievementController.Instance;
        // Only `Complete` counts as taken. A medal with all its steps done, say 7/7, still reads
        // "No get" while its reward waits to be collected.
        GainText.Content = Translator.GetString(medals.GetMedalTaskState(medalType) == LevelAchTaskType.Complete ? "Have got" : "No get");
        icon.ShowMedal(medalType);
        DescText.Content = MedalTexts.Describe(medalType);
        titleText.Content = MedalTexts.Name(medalType);
    }

    public void OnButtonClosed() => GameController.Instance.CloseState(GameState.ACHIEVEMENT_DESC, true);

    [Template("Prefab/Achievement/AchievementDesc")]
    private static SceneObject Make()
    {
        var popup = UiKit.MakePanel<AchievementDesc>("AchievementDesc", GameState.ACHIEVEMENT_DESC);
        var card = new Card(popup, "");
        popup.titleText = card.Heading!;
        var space = card.AddSubject(480);
        space.AddPicture("glow", 760, 760, Style.Accent.WithAlpha(0.35f));
        popup.icon = space.AddMedal(400);
        popup.icon.SceneObject.Add<PopIn>();
        popup.GainText = card.AddText("", Style.Small, Style.AccentText);
        popup.DescText = card.AddText("");
        card.AddOk(popup.OnButtonClosed);
        return popup.SceneObject;
    }
}
