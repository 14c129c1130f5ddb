/*
 * Checks how tasks turn into points, and points into steps with rewards, mostly through the real
 * menu and SCORE_PANEL. Tests write progress or points through TaskController, then open the panel
 * with OpenMenu and Click, and claim there or by calling the component's own handler. Progress is
 * usually saved before the panel opens. Others restart the game to check what was stored and when
 * a new day begins, and one compares the task tables with the levels that exist.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game.Tests;

/// <summary>Tests that tasks earn points, and that each reward for points is paid once.</summary>
public class TaskTests : StoryTest
{
    private static TaskController Tasks => TaskController.Instance;

    [Fact]
    public void PointsOfTasksReachAStepWhoseRewardIsTakenOnce()
    {
        OpenMenu();
        // A progress of 64 is enough for the first two goals of the level but not for the third,
        // which asks for 100%.
        Tasks.SaveTaskLevelProgress(Beginning, 64);
        Assert.True(RedAniScoreMode.Instance!.RedDotObj.IsActive);
        Click("Tasks");
        Await(GameState.SCORE_PANEL);
        ClaimTask("TaskOne", 20);
        // The number is the total after the claim, not the gain: the first claim leads to 20
        // points, the second adds 40 to make 60.
        ClaimTask("TaskOne", 60);
        Assert.Equal($"Reach 100% in “{LevelsController.INSTANCE.Level(Beginning)!.Title}”",
            Row("TaskOne").FindAll<Text>().First(static text => text.Content.StartsWith("Reach", StringComparison.Ordinal)).Content);

        var coins = CoinsController.Instance.Coins;
        Click("Collect");
        Await(GameState.TaskGetReward);
        Host.RunFor(1);
        var popup = Game.GetPanel(GameState.TaskGetReward)!.Get<TaskGetReward>()!;
        popup.OnButtonGetReward();
        // The second call stands for a double tap. It must not pay again, so the coins rise by 50
        // and not by 100.
        popup.OnButtonGetReward();
        Assert.Equal(coins + 50, CoinsController.Instance.Coins);
        Assert.Equal(GameState.SCORE_PANEL, State);

        // The coins, the points and the mark of the taken step must all be stored within this
        // short time, because the power cut comes right after it.
        Host.RunFor(0.1);
        RestartAfterPowerCut();
        Start();
        Assert.Equal((coins + 50, 60, true), (CoinsController.Instance.Coins, Tasks.LoadTaskScore(), Tasks.IsAddTaskHaveGetScoreReward(1)));
    }

    [Fact]
    public void AStepShowsAndPaysAllItsRewards()
    {
        var row = LocalModelManager.Instance.ScoreTask_Score.GetBeanById(1)!;
        // Types and values are lists split by "|" and matched by position: type 1 pays 50 coins,
        // type 2 pays 4 hearts and type 3 pays 5 energy. The row is changed through reflection
        // before the game opens its menu.
        typeof(ScoreTask_Score).GetProperty(nameof(row.RewardType))!.SetValue(row, "1|2|3");
        typeof(ScoreTask_Score).GetProperty(nameof(row.RewardValue))!.SetValue(row, "50|4|5");
        OpenMenu();
        // 50 points are enough to reach the first step, whose row was changed above.
        Tasks.SaveTaskScore(50);
        var (coins, hearts, cubes) = (CoinsController.Instance.Coins, HeartsController.Instance.Hearts, EnergyController.Instance!.Energy);
        Click("Tasks");
        Await(GameState.SCORE_PANEL);
        Click("Collect");
        Await(GameState.TaskGetReward);
        Host.RunFor(1);
        var texts = Game.GetPanel(GameState.TaskGetReward)!.FindAll<Text>().Select(static text => text.Content).ToArray();
        // The leading space and EndsWith keep the amounts apart: " X50" does not end with " X5",
        // so each is found exactly once.
        Assert.All([" X50", " X4", " X5"], amount => Assert.Single(texts, text => text.EndsWith(amount, StringComparison.Ordinal)));
        Game.GetPanel(GameState.TaskGetReward)!.Get<TaskGetReward>()!.OnButtonGetReward();
        Assert.Equal((coins + 50, hearts + 4, cubes + 5), (CoinsController.Instance.Coins, HeartsController.Instance.Hearts, EnergyController.Instance.Energy));
    }

    [Fact]
    public void TheStepsOpenAtTheOneThatThePointsReachNext()
    {
        OpenMenu();
        var step = Tasks.GetScoreDataList()[6];
        // The points equal the score of the seventh step exactly, which must already count as
        // reached.
        Tasks.SaveTaskScore(step.score);
        Click("Tasks");
        Await(GameState.SCORE_PANEL);
        Host.RunFor(1);
        // The test does not scroll before it clicks, so the panel itself must have opened at this
        // step.
        Host.Click(World.FindAll<TaskItem>().Find(item => item.GetScoreDataId() == step.id)!.SceneObject.Find<Button>()!.SceneObject);
        Await(GameState.TaskGetReward, 2);
    }

    [Fact]
    public void FoldingTheTasksLeavesTheStepsWhereTheyAre()
    {
        OpenMenu();
        Click("Tasks");
        Await(GameState.SCORE_PANEL);
        Host.RunFor(1);
        var steps = World.Find<TaskItem>()!.SceneObject.FindAbove<ScrollView>()!;
        // A position away from both ends shows a jump in either direction.
        steps.NormalizedPosition = new(0, 0.6f);
        Click("Goals");
        Host.RunFor(1);
        // A shift of up to 0.2 is allowed, but a jump to an end of the list (0 or 1) fails.
        Assert.InRange(steps.NormalizedPosition.Y, 0.4f, 0.8f);
    }

    [Fact]
    public void TheNextStepStaysInViewWhenTheWindowChangesItsShape()
    {
        OpenMenu();
        Click("Tasks");
        Await(GameState.SCORE_PANEL);
        Host.RunFor(1);
        // At a height of 1920 the first width makes the window wide and the second makes it tall,
        // so the layout changes its shape between the two.
        foreach (var width in new[] { 3840, 1080 })
        {
            Host.Resize(width, 1920);
            Host.RunFor(1);
        }

        // The first step is at the lower end of the list.
        Assert.InRange(World.Find<TaskItem>()!.SceneObject.FindAbove<ScrollView>()!.NormalizedPosition.Y, 0, 0.1f);
    }

    [Fact]
    public void TheMarkerOfThePointsStandsInFrontOfTheStepBelow()
    {
        OpenMenu();
        var goals = Tasks.GetScoreDataList();
        // One point more than the first step needs puts the marker between the first step and the
        // second.
        Tasks.SaveTaskScore(goals[0].score + 1);
        Click("Tasks");
        Await(GameState.SCORE_PANEL);
        Host.RunFor(1);
        var steps = World.FindAll<TaskItem>();
        var list = steps[0].SceneObject.Parent!;
        // The marker is found by its text, the number of points. Assert.Single fails if another
        // text in the list shows the same number.
        var marker = Assert.Single(list.FindAll<Text>(), text => text.Content == $"{goals[0].score + 1}").SceneObject;
        var (lower, upper) = (HeightOf(1), HeightOf(2));
        // The marker must stand between 50% and 55% of the way up. With the steps at heights 0 and
        // 100 that is from 50 to 55.
        Assert.InRange(marker.Transform.Position.Y, (lower + upper) / 2, lower + 0.55f * (upper - lower));
        while (marker.Parent != list) marker = marker.Parent!;
        // Sibling indexes can be compared only below the same parent, so the loop above first
        // climbs from the text to the direct child of the list. A higher index than that of each
        // step puts the marker in front.
        Assert.True(marker.SiblingIndex > steps.Max(static step => step.SceneObject.SiblingIndex));

        float HeightOf(int id) => steps.Find(step => step.GetScoreDataId() == id)!.SceneObject.Transform.Position.Y;
    }

    [Fact]
    public void ADayBeginsOnceAndPaysNothingByItself()
    {
        OpenMenu();
        Tasks.SaveTaskTodayHappen(1, 1);
        // Enough plays are saved for today's task, but it is not claimed. The new day must clear
        // the plays without paying for them.
        Tasks.SaveTaskLevelPlayToday(8);
        Restart(1);
        OpenMenu();
        Assert.Equal((0, 0), (Tasks.LoadTaskScore(), Tasks.LoadTaskLevelPlayToday()));

        // Claiming this task brings 60 points, and the second claim on the same day must fail.
        Tasks.SaveTaskTodayHappen(1, 3);
        Assert.True(Tasks.Claim(TaskCategory.Six));
        Assert.False(Tasks.Claim(TaskCategory.Six));
        // The task stays taken after the restarts with -3, 3 and -30 and is free again only after
        // the last one. The points must stay at 60 throughout.
        foreach (var (days, isTaken) in ((int, bool)[])[(-3, true), (3, true), (-30, true), (1, false)])
        {
            Restart(days);
            OpenMenu();
            Assert.Equal((60, isTaken), (Tasks.LoadTaskScore(), Tasks.IsTakenToday(TaskCategory.Six)));
        }
    }

    [Fact]
    public void TheResultShowsTodaysTaskUntilItsPointsAreTaken()
    {
        OpenMenu();
        Tasks.SetShowTaskSystemRedDot(true);
        // With each step marked as rewarded, only today's task can still light the red dot.
        foreach (var step in Tasks.GetScoreDataList()) Tasks.AddTaskHaveGetScoreReward(step.id);
        Tasks.SaveTaskTodayHappen(1, 1);
        Tasks.SaveTaskLevelPlayToday(6);
        var open = TaskTodayResult.Make(800);
        // 6 plays of the 8 needed fill the bar to 6 / 8 = 0.75, and the last text shows the goal.
        Assert.Equal((0.75f, "8"), (open.FindAll<Image>().First(static image => image.Kind == ImageKind.FilledRight).FillAmount, open.FindAll<Text>()[^1].Content));

        Tasks.SaveTaskLevelPlayToday(8);
        RedAniScoreMode.Instance!.CheckRedPoint();
        Assert.True(RedAniScoreMode.Instance.RedDotObj.IsActive);
        TaskTodayResult.Make(800).Get<TaskTodayResult>()!.OnButtonReward();
        // The reward brings 100 points and moves the index of the fifth task to 1001. A result
        // made after that is inactive, as nothing is left to take.
        Assert.Equal((100, 1001, false), (Tasks.LoadTaskScore(), Tasks.taskIndex[4], TaskTodayResult.Make(800).IsActive));
        // The dot must go out by itself: CheckRedPoint is not called again after the reward.
        Assert.False(RedAniScoreMode.Instance.RedDotObj.IsActive);
    }

    [Fact]
    public void DamagedRecordsAreAsNone()
    {
        // The damaged text is written before the game starts, so that the records are read in this
        // state.
        foreach (var key in (string[])["Task_MainLine_Happen", "Task_Today_Happen", "Task_HaveGet_ScoreReward"])
            PlayerDataStore.Instance.SetString(key, "7-x--");
        OpenMenu();
        Assert.Equal([1, 1, 1, 1], Tasks.taskIndex[..4]);
        // The readable 7 still counts as a taken step, while the rest of the text is dropped.
        Assert.Equal((true, false), (Tasks.IsAddTaskHaveGetScoreReward(7), Tasks.IsAddTaskHaveGetScoreReward(1)));
        Tasks.SaveTaskScore(9650);
        Tasks.AddScore(100);
        // 9650 + 100 would be 9750, but the points stop at 9700.
        Assert.Equal(9700, Tasks.LoadTaskScore());
    }

    [Fact]
    public void RowsAreAboutLevelsThatThereAre()
    {
        SegnoGame.Start();
        var tables = LocalModelManager.Instance;
        IEnumerable<LevelTaskBean> rows =
        [
            .. tables.ScoreTask_TaskOne.GetAllBeans(),
            .. tables.ScoreTask_TaskTwo.GetAllBeans(),
            .. tables.ScoreTask_TaskThree.GetAllBeans()
        ];
        // In this table only the rows of type LevelPrefect are taken as naming a level in Value.
        var perfect = tables.ScoreTask_TaskFour.GetAllBeans()
            .Where(static row => row.Type == (int)TaskSystem.Task.LevelPrefect)
            .Select(static row => row.Value);
        // One row can list several levels. A null among the numbers makes Value throw and so fails
        // the test.
        var medals = tables.LevelAchievement_LevelAchievement.GetAllBeans()
            .SelectMany(static row => TextList.Numbers<int>(row.CorrespondLevels))
            .Select(static level => level!.Value);
        // The cast accepts numbers without an enum name as well, so only the lookup in
        // LevelsController tells whether a level exists.
        string[] missing = [.. rows.Select(static row => row.Level).Concat(perfect).Concat(medals)
            .Distinct().Select(static id => (LevelInAppName)id).Where(static id => LevelsController.INSTANCE.Level(id) == null).Select(static id => $"{id}")];
        Assert.True(missing.Length == 0, $"Tasks and medals ask for levels that the game does not have: {string.Join(", ", missing)}");
    }

    /// <summary>
    /// Starts the game and waits for the menu. The first launch shows other screens before it,
    /// which are closed by OK and Back. After a restart this part is skipped, so tests can call the
    /// method again.
    /// </summary>
    private void OpenMenu()
    {
        Start();
        if (Game.IsFirstLaunch)
        {
            Click("OK");
            Click("Back");
        }

        Await(GameState.MENU, 20);
    }

    /// <summary>
    /// Finds the row by the name of its object. A category without a row makes the test fail with a
    /// null reference.
    /// </summary>
    private static SceneObject Row(string category) => World.FindAll<TaskDropdown>().Find(row => row.SceneObject.Name == category)!.SceneObject;

    /// <summary>
    /// Clicks the claim button of a row and checks the total points afterwards. Pass the expected
    /// total, not the points of this one claim.
    /// </summary>
    private void ClaimTask(string category, int score)
    {
        Host.RunFor(0.5);
        Host.Click(Row(category).Child("Claim")!);
        Host.Step(2);
        Assert.Equal(score, Tasks.LoadTaskScore());
    }
}
