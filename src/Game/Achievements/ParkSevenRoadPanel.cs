/*
 * Builds a card with one numbered pill per road and the medal at the end, then colours it by what
 * the player has collected. Make has to run first, because OnStarted relies on the pills, the
 * medal and the two main buttons that it creates. One of those buttons leads to the level, the
 * other to the achievement page. Progress is read from LevelAchievementController and not changed
 * here.
 */
namespace Segno.Game;

/// <summary>The page of the jester's medal, for running all seven roads through the fair (the level `Park`) in the jester's skin.</summary>
public sealed class ParkSevenRoadPanel : UiAnimation
{
    private const int MedalScene = 6;

    private readonly Image[] SevenItem = new Image[LevelAchievementController.ClownNumbers];
    private Image medalImage = null!;
    private SceneObject StartButtonObj = null!;
    private SceneObject RewardButtonObj = null!;
    private SceneObject RuleWindowObj = null!;

    private static LevelAchievementController Medals => LevelAchievementController.Instance;

    public void OnGetReward()
    {
        // The achievement page is looked up after the change of state; if there is none, goMedal
        // stays unset. The medal is not handed out here, just named for that page.
        GameController.Instance.ChangeState(GameState.MATCH);
        if (GameController.Instance.GetPanel<AchievementPanel>(GameState.MATCH).OrNull() is { } panel) panel.goMedal = MedalType.SkinClown;
    }

    public void OnBackUI() => GameController.Instance.ChangeState(GameState.MENU);

    public void OnStartLevel()
    {
        Report(2);
        MainPanel.Visit(LevelInAppName.Park);
    }

    public void OnLookRule() => RuleWindowObj.IsActive = !RuleWindowObj.IsActive;

    protected override void OnStarted()
    {
        base.OnStarted();
        var isAllDone = true;
        for (var i = 0; i < SevenItem.Length; i++)
        {
            // Roads are numbered from 1, like the labels on the pills, while the array starts at
            // 0: index 2 asks for road 3.
            var isDone = Medals.IsClownNumberCollected(i + 1);
            SevenItem[i].Material = isDone ? null : new(Shaders.Grey);
            (SevenItem[i].Color, SevenItem[i].SceneObject.Find<Text>()!.Color) = isDone ? (Style.Accent, Style.Ink) : (Style.Surface, Style.Text);
            // One missing road makes this false, and later ones cannot set it back.
            isAllDone &= isDone;
        }

        (StartButtonObj.IsActive, RewardButtonObj.IsActive) = (!isAllDone, isAllDone);
        if (!isAllDone) medalImage.Material = new(Shaders.Grey);
        Report(1);
    }

    private static void Report(int action) => EventsSender.ReportAchievement(MedalScene, action, (int)MedalType.SkinClown, Medals.CountCompletedMedals());

    [Template("Prefab/Achievement/ParkSevenRoadPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<ParkSevenRoadPanel>("ParkSevenRoadPanel", GameState.SKIN_CLOWN_PANEL);
        var card = new Card(panel, "SkinClown");
        var fair = card.AddLevelStage(480);
        fair.ShowModel(LevelsController.INSTANCE.Level(LevelInAppName.Park), "LuckyBoxPrefabs/Levels");
        var road = card.AddSpace(130);
        road.AddPicture("bar", Card.Inner - 60, 14, Style.Track);
        var ways = road.AddRow(18).SceneObject;
        for (var i = 0; i < panel.SevenItem.Length; i++)
        {
            panel.SevenItem[i] = ways.AddPill("Way", 66, 66, Style.Accent);
            // OnStarted looks for this label inside the pill to recolour it, and would fail on a
            // pill without a Text.
            panel.SevenItem[i].SceneObject.AddLabel($"{i + 1}", bold: true, color: Style.Ink);
        }

        // The medal is the goal at the end of the road.
        panel.medalImage = ways.AddMedal(126, MedalType.SkinClown);

        panel.RuleWindowObj = card.AddText("SkinClown text").SceneObject;
        panel.RuleWindowObj.IsActive = false;
        // Both main buttons are made here; OnStarted leaves just one of them active.
        panel.StartButtonObj = card.AddMain("To the fair", panel.OnStartLevel).SceneObject;
        panel.RewardButtonObj = card.AddMain("Collect", panel.OnGetReward).SceneObject;
        card.AddQuiet("How it works", panel.OnLookRule);
        card.AddClose(panel.OnBackUI);
        return panel.SceneObject;
    }

    internal static SceneObject MakeEntrance() => EdgeIcon.Make("Clown", Icon.Medal, GameState.SKIN_CLOWN_PANEL, static icon =>
    {
        // Needs the Jester skin to be unlocked permanently and the medal's task to be incomplete.
        // Without a LineCustomizationController the comparison is with null, so the icon is not
        // due.
        icon.IsDue = static () => LineCustomizationController.Instance?.IsPermanentUnlocked(LineCustomizationNames.Jester) == true
            && Medals.GetMedalTaskState(MedalType.SkinClown) != LevelAchTaskType.Complete;
        icon.HasNews = static () => Medals.CanClaim(MedalType.SkinClown);
    });
}
