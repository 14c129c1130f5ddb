/*
 * Goes through the content that the game ships with and looks for gaps. Templates and scene files
 * are built and entered one by one, panels are compared with the table of states that open them,
 * and the rows for skins, medals and tasks are checked for their texts and pictures.
 */
namespace Segno.Game.Tests;

/// <summary>
/// Builds every template and every scene once. They are added to the world disabled, so that references are checked but no component starts.
/// </summary>
public class ContentTests : GameTest
{
    [Fact]
    public void EveryTemplateIsWhole()
    {
        foreach (var path in World.Templates) Enter(World.Build(path)!);
    }

    [Fact]
    public void EveryPanelOpensWithItsState()
    {
        // This popup is opened by the components that need it, not by a game state.
        foreach (var path in World.Templates.Except(["Panel/CoinsRewardPopup"]))
        {
            // A panel that does not follow the game state gets an empty list and passes. For the
            // others one state that leads back to this path is enough, so a panel may list states
            // that open something else.
            var states = World.Build(path)!.Get<UiAnimation>() is { UseGameStateToShowHide: true } panel ? panel.ShowGameStates : [];
            Assert.True(states.Count == 0 || states.Exists(state => StatePanel.Of(state)?.Path == path),
                $"StatePanel does not say that {states.FirstOrDefault()} opens {path}.");
        }
    }

    [Fact]
    public void EverySceneIsWhole()
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(ContentFolder, "levels"), "*.json", SearchOption.AllDirectories))
            Enter(SceneFile.Read(File.ReadAllText(file), Path.GetRelativePath(ContentFolder, file)));
    }

    [Fact]
    public void SkinsMedalsAndTasksLackNothing()
    {
        var skins = new SceneObject("Skins");
        Wardrobe.Build(skins, 1);
        var tables = LocalModelManager.Instance;
        // Collects all gaps before asserting, so one run reports them together. A medal whose
        // number is not in the enum gives only that entry, because its picture path is made from
        // the enum name.
        string[] lacks =
        [
            .. skins.FindAll<LineCustomizationSettings>().Where(static skin => skin.Type != LineCustomizationNames.Line)
                .SelectMany(static skin => Lacks(skin.Type, $"Heads/{skin.Type}Thumb", skin.KeyName, skin.KeyName + "_info")),
            .. tables.LevelAchievement_LevelAchievement.GetAllBeans()
                .SelectMany(static medal => !Enum.IsDefined((MedalType)medal.Id) ? [$"{medal.BadgeName}: its number {medal.Id} in {nameof(MedalType)}"]
                    : Lacks((MedalType)medal.Id, $"AchievementIcon/{(MedalType)medal.Id}/MedalIcon/{medal.BadgePath}", medal.BadgeName, medal.BadgeDescribe)),
            .. new IEnumerable<CountedTaskBean>[] { tables.ScoreTask_TaskFour.GetAllBeans(),
                tables.ScoreTask_TodayOne.GetAllBeans(), tables.ScoreTask_TodayTwo.GetAllBeans() }
                .SelectMany(static rows => rows)
                .Where(static row => !Translator.HasKey($"TaskText{row.Type}"))
                .Select(static row => $"{row.GetType().Name} {row.Id}: a known type"),
        ];
        Assert.True(lacks.Length == 0, $"There are things missing.\n{string.Join('\n', lacks)}");

        // Gives one line for each missing text and one for a missing picture, each with the thing
        // it belongs to. A complete thing adds nothing.
        static IEnumerable<string> Lacks(Enum thing, string picture, params string[] texts) =>
            texts.Where(static key => !Translator.HasKey(key))
                .Select(static key => $"the text {key}").Concat(Resources.Has(picture) ? [] : [$"the picture {picture}"]).Select(lack => $"{thing}: {lack}");
    }

    private static void Enter(SceneObject root)
    {
        // The root must be inactive before it is added, or its components would start. It is
        // destroyed at once, so that content does not pile up in the world.
        root.IsActive = false;
        World.Add(root).Destroy();
    }
}
