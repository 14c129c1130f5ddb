/*
 * Checks every level that CoursesCommand.Levels names: its files, the contents of its scene, its
 * preview in the menu and complete runs through it. Runs begin with LevelTour.Begin or, for
 * points, with BeginForPoints. A scripted player then taps while the host steps until the game
 * reaches a state. Tests make that player less exact, or switch it off to force a fall and on
 * again before the run goes on. A run can end by a win or a fall, so tests also check the
 * percentage or the score.
 */
using Segno.Tools;

namespace Segno.Level.Tests;

/// <summary>Tests the levels that ship with the game.</summary>
public class CourseTests : StoryTest
{
    /// <summary>
    /// MemberData needs a public static member; the spread makes one case for each level name.
    /// </summary>
    public static TheoryData<string> Levels => [.. CoursesCommand.Levels];

    [Theory]
    [MemberData(nameof(Levels))]
    public void TheSceneIsWhatItsScriptWritesAndFair(string level)
    {
        var course = CoursesCommand.Build(level);
        Assert.Empty(course.Problems);
        // Both files are compared as exact text with a fresh build, so a changed course script
        // fails here until its files are written again.
        Assert.True((SceneFile.Write(course.Root), LevelRows.Write(LevelSheets.Find(level)!, course.Root)) == (Read("scene.json"), Read("rows.tsv")),
            $"Run \"courses {level}\" again.");

        string Read(string file) => File.ReadAllText(Path.Combine(SongMarks.Folder(level), file));
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void TheSceneHoldsWhatARunNeeds(string level)
    {
        var root = World.Add(SceneFile.Read(File.ReadAllText(CoursesCommand.FileOf(level)), level));
        // A SavePosition is a PlayerPosition too, so the start is the single one that is not a
        // SavePosition.
        var start = Assert.Single(root.FindAll<PlayerPosition>(), static place => place is not SavePosition);
        var marks = root.FindAll<SavePosition>();
        Assert.Equal((10, 2, 2), (root.FindAll<Diamont>().Count, root.Find<StarsController>()!.SceneObject.FindAll<Star>().Count,
            marks.Count(static mark => mark is not TrialLevelController)));
        Assert.NotNull(Assert.Single(root.FindAll<StartAnimation>()).HeadContainer);
        Assert.Single(root.FindAll<SavePointsController>());
        Assert.NotEmpty(root.FindAll<LevelBorder>());
        // int.Parse is the check itself: a container whose name is not a whole number throws and
        // fails the case.
        Assert.All(root.FindAll<ObstacleContainer>(),
            static container => int.Parse(container.SceneObject.Name, System.Globalization.CultureInfo.InvariantCulture));

        // At the start and at each crown, the camera has the same offset from the line as during the run. The first turn comes at least 1.2 s later.
        var turns = root.FindAll<AutoPlayController>().SelectMany(static way => way.TriggerMoments).Select(static turn => turn.time).ToList();
        foreach (var place in marks.Append(start))
        {
            var head = place.PlayerPositions[0].Position;
            Assert.InRange(Vector3.Distance(head + StageObjects.CameraOffset, place.CameraTransform!.Position), 0, 0.001f);
            // A crown with `autoSetTime` off carries its own time in the soundtrack; for all other
            // places the time follows from the Z of the line's head.
            var time = place is SavePosition { autoSetTime: false } ? place.SoundtrackTime : LevelBase.GetZPosTime(null, head.Z);
            // A turn at the place itself is allowed, and earlier turns give a negative difference
            // and pass. For a place at 10 s, a turn at 10.5 s fails and one at 11.2 s passes; the
            // 0.01 s absorb rounding.
            Assert.DoesNotContain(turns, turn => turn - time is > 0.01f and < 1.19f);
        }

        var win = Assert.Single(root.FindAll<WinLevelTrigger>());
        var end = Assert.Single(root.FindAll<CompletedLevelTrigger>());
        Assert.All([win.SceneObject, end.SceneObject], static trigger => Assert.NotNull(trigger.FindAbove<ObstacleContainer>()));
        // The ground must go on for 40 units beyond the end trigger. Each ray starts 1 above the
        // height of the win trigger and is 1.1 long, so ground more than 0.1 below that height
        // counts as missing.
        for (var way = win.Transform.Position; way.Z < end.Transform.Position.Z + 40; way.Z += 1)
            Assert.NotNull(Physics.Cast(way + Vector3.UnitY, -Vector3.UnitY, 1.1f, LayerMask.Of("BACKGROUND")));
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void ALevelOpensOnAComputerSevenTimesSlower(string level)
    {
        // The slowness is set before the level opens, so that loading is slowed as well as the
        // run.
        Host.ImitateSlowness(7);
        Assert.True(LevelTour.Begin(level, () => Host.Step(), static _ => { }).IsPlaying);
        Host.RunFor(1);
        Assert.Equal((GameState.GAMEPLAY, false), (State, LevelBudget.IsExceeded));
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void ExactTapsWinEverythingAndEveryTurnIsSeen(string level) => Assert.Empty(CourseTrial.Play(level, () => Host.Step()));

    [Theory]
    [MemberData(nameof(Levels))]
    public void TapsMayMissBySixtyMilliseconds(string name)
    {
        // With this error, about a third of the taps miss by as much as a level must tolerate.
        var level = LevelTour.Begin(name, () => Host.Step(), static player => player.HumanError = 0.06f);
        while (State == GameState.GAMEPLAY) Host.Step();
        // The loop above also stops at a fall, so the percentage of 100 is what proves the win.
        Assert.Equal((100, 3, 4), (level.Percent, level.StarsCollected, level.CurrentDiamontsCollected));
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void ASmallLineRunsOverTheModelInTheMenuWhileItIsInFront(string level)
    {
        var model = World.Add(Resources.Load<SceneObject>($"LevelThumbs/{level}")!).Get<LevelPreviewObject>()!;
        model.Init();
        var line = Assert.Single(model.SceneObject.FindAll<LevelPreviewCharacterAnim>()).playerAnim;
        var start = line.LocalPosition;
        model.OnShow(unlocked: true);
        Assert.InRange(line.AnimDuration, 4, 8);
        // Parts with another duration would get out of step with the line.
        Assert.All(model.SceneObject.Find<LevelPreviewCharacterAnim>()!.SceneObject.FindAll<AnimContainer>(),
            part => Assert.Equal(line.AnimDuration, part.AnimDuration, 0.001f));
        // Half a second before its end the line must still be more than 1 unit from its start.
        // This proves that it moves and that OnHide below really has to put it back.
        Host.RunFor(line.AnimDuration - 0.5);
        Assert.NotInRange(Vector3.Distance(start, line.LocalPosition), 0, 1);
        model.OnHide();
        Assert.Equal(start, line.LocalPosition);
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void EachTapIsWorthItsPoints(string name)
    {
        var id = BeginForPoints(name);
        var scores = ScoreModeController.Instance;
        // The first round leaves the diamonds and the second takes them; the points for taps must
        // be the same rule in both. Only the first round compares the whole score with the perfect
        // one.
        foreach (var takesDiamonds in new[] { false, true })
        {
            Player.TakesDiamonds = takesDiamonds;
            StartRun();
            Await(GameState.END_SCOREMODE_PANEL, 120);
            // A perfect tap brings 2 points. Taps and points must both start again from 0 in the
            // second round, or this would not hold there.
            Assert.Equal((2 * Player.Taps, 0), (scores.PerfectPoints, scores.GreatPoints));
            if (!takesDiamonds) Assert.Equal(scores.GetPerfectScore(id), scores.Score);
            if (!takesDiamonds) Click("Play again");
        }
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void NoTapIsLostToUsualMissesAFallAndAContinue(string name)
    {
        var id = BeginForPoints(name);
        Player.HumanError = 0.05f;
        StartRun();
        // The fall may come only after a crown, because the run continues from there.
        Await(() => Level.SavePoints!.rescuePoint != null, "A crown", 90);
        // Without taps the line soon leaves its way and falls. The player is switched on again
        // only when the level waits for its start, so it cannot tap during the panels in between.
        Player.IsEnabled = false;
        Await(GameState.RESCUE, 20);
        TakeFirstHearts();
        Click("Continue");
        Await(GameState.LEVEL_PICK);
        Host.RunFor(1);
        Player.IsEnabled = true;
        StartRun();
        Await(GameState.END_SCOREMODE_PANEL, 120);

        // A "great" tap brings half the points of a "perfect" tap.
        var scores = ScoreModeController.Instance;
        var (perfect, great) = (scores.PerfectPoints, scores.GreatPoints);
        // Doubling the "great" points gives what those taps would have brought as perfect ones.
        // With 10 perfect and 4 great taps, the points are 20 and 4: the score is 124 and the
        // perfect score 100 + 20 + 8 = 128. A tap lost or counted twice at the continue would
        // break the sum.
        Assert.Equal(scores.GetPerfectScore(id), 100 + perfect + 2 * great);
        Assert.Equal((100 + perfect + great, scores.Score), (scores.Score, scores.GetBestScore(id)));
    }

    [Fact]
    public void HelpAlsoWorksWhereTheLineRunsBack()
    {
        // The scripted player runs first, and each of its taps must have a mark nearby. Then the line plays alone.
        var level = LevelTour.Begin("Chaos", () => Host.Step(), static _ => { });
        // Marks may be inactive when the run begins, so the search includes them.
        var marks = World.FindAll<HintTapField>(includeInactive: true);
        var missed = 0;
        level.OnInputRecived += time =>
        {
            // A mark must fit in both time and place. Where the line runs back, it passes close to
            // marks that belong to another moment, so distance alone would not do.
            if (!marks.Exists(mark => Math.Abs(mark.triggerTime - time) < 0.1f
                && Vector3.Distance(mark.Transform.Position, GameCharacter.Instance!.GetPosition) <= mark.triggerTapDistance))
                missed++;
        };
        while (State == GameState.GAMEPLAY) Host.Step();
        Assert.Equal((100, 0), (level.Percent, missed));

        // The scripted player is off before the second run, so that only the AutoPlayController
        // can turn the line.
        World.Find<ScriptedPlayer>()!.IsEnabled = false;
        LevelTour.Again(level, () => Host.Step());
        World.Find<AutoPlayController>()!.Toggle(true);
        // The wait also ends when the line falls, which the next check tells apart from a
        // completed run.
        Assert.True(Host.RunUntil(() => State != GameState.GAMEPLAY || level.IsRunCompleted, 95));
        Assert.True(level.IsRunCompleted, $"The line has lost its way at {level.CurrentTime:0.0} s");
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void RunsGoOnFromEachCrown(string name)
    {
        var level = LevelTour.Begin(name, () => Host.Step(), static _ => { });
        var player = World.Find<ScriptedPlayer>()!;
        foreach (var mark in level.SavePoints!.SavePoints)
        {
            // The crown becomes the rescue point when the line reaches it, so the crowns must be
            // listed in the order of the way.
            Assert.True(Host.RunUntil(() => level.SavePoints.rescuePoint == mark, 90));
            player.IsEnabled = false;
            Await(GameState.RESCUE, 20);
            // The player must be on again before the restart, or the line would fall once more.
            player.IsEnabled = true;
            level.SavePoints.StartFromLastCheckpoint(0.1f);
            // The state alone is not enough: PlayLevel has to wait until the level can start.
            Assert.True(Host.RunUntil(() => State == GameState.LEVEL_PICK && level.CanStart, 5));
            LevelsController.INSTANCE.PlayLevel();
        }

        // GAME_OVER follows a win as well as a fall, so the percentage decides.
        Await(GameState.GAME_OVER, 90);
        Assert.Equal(100, level.Percent);
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void ARunMakesHardlyAnyGarbage(string name)
    {
        var level = Enum.Parse<LevelInAppName>(name);
        Host.FramesPerPicture = 1;
        Start();
        Click("OK");
        Host.PressKey(Key.Escape);
        Await(GameState.MENU);
        Host.RunFor(1);
        LevelUnlockController.Instance.UnlockTemporarily(level);
        MainPanel.Instance!.ShowLevel(level, true);
        Host.RunFor(1);
        Tap();
        StartRun();
        // The first two seconds are left out, so that what the start allocates does not count.
        Host.RunFor(2);
        // This counter only grows and covers all threads, so a collection during the run cannot
        // hide any garbage. The limit below comes to about 133 kB for each second.
        var before = GC.GetTotalAllocatedBytes();
        Host.RunFor(15);
        // If the line had fallen, the measurement would have covered a panel instead of the run.
        Assert.Equal((level, GameState.GAMEPLAY), (Level.LevelInAppName, State));
        Assert.InRange(GC.GetTotalAllocatedBytes() - before, 0, 2_000_000);
    }

    /// <summary>
    /// Opens the level in score mode but leaves the start to the caller, who first sets up the
    /// player and then calls StartRun. The level is unlocked before it is shown. `name` must be a
    /// member of LevelInAppName, or Enum.Parse throws.
    /// </summary>
    private LevelInAppName BeginForPoints(string name)
    {
        StartInMenu();
        var id = Enum.Parse<LevelInAppName>(name);
        LevelUnlockController.Instance.UnlockLevel(id);
        LevelsButtonsController.Instance!.ShowLevel(LevelsController.INSTANCE.Level(id)!);
        LevelsButtonsController.Instance.StartLevel(GameMode.GameMode_Score);
        return id;
    }
}
