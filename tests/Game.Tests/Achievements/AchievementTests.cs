/*
 * Feeds small achievement tables to the game and checks how runs are counted against their
 * conditions. A table is written as tab-separated text, compiled and registered as a resource, and
 * the game's models then read it from there. Most tests drive one evaluator directly, while one
 * plays a real run with a crown and a wall. Results are read both from the evaluator and from the
 * stored player data.
 */
using static Segno.Game.AchievementState;
using static Segno.Game.AchievementType;

namespace Segno.Game.Tests;

/// <summary>Tests which runs count for the achievements of single levels.</summary>
public class AchievementTests : RunTest
{
    /// <summary>
    /// A row needs the same 14 tab-separated cells in this order. An empty cell sets no condition.
    /// </summary>
    private const string Columns = "Id	Name	Info	LockIcon	UnLockIcon	PlayTime	LevelNum	HaveLevel	UseLine	LevelProcess	LevelDiamond	LevelCrownNum	HurtConsumption	LevelStartFromResurrection\n";

    [Theory]
    [InlineData("3;21", new[] { 40, 60, 100 }, CompletedNotReceive)]
    [InlineData("3;21", new[] { 40, 60, 80, 90 }, Unfinished)]
    [InlineData("1;1", new[] { 100 }, CompletedNotReceive)]
    [InlineData("1；1", new[] { 50, 60 }, Unfinished)]
    public void TheEndCountsWithinSoManyTries(string tries, int[] ends, AchievementState expected)
    {
        var task = Make($"1\tname\tinfo\t\t\t{tries}\t21;1\t\t\t100;11\t\t\t\t\n");
        foreach (var percent in ends)
        {
            // Each percentage is one run: one more try, then its progress at the end. The
            // completed rows reach 100 on their last allowed try. The others use four tries of 3
            // and two of 1 without reaching it.
            task.Evaluate(PlayTime, 1, allowStartReset: true, exitCheck: false);
            task.Evaluate(LevelProcess, percent, allowStartReset: false, exitCheck: true);
        }

        Assert.Equal(expected, task.GetState());
        // The key joins the level number, the evaluator's index 0 and the word state. Its spelling
        // has to match the stored data.
        Assert.Equal((int)expected, PlayerDataStore.Instance.GetInt("Achievment210state", 0));
        task.SetState(HaveToReceive);
        // An unfinished achievement refuses to be marked as received.
        Assert.Equal(expected == Unfinished ? Unfinished : HaveToReceive, task.GetState());
    }

    [Fact]
    public void ARunThatContinuesFromACrownIsNoNewTry()
    {
        const int level = (int)LevelInAppName.Intro;
        Register(nameof(Achievement_Achievement), $"Id\tName\tIsOpen\tTaskArray\tLevelEnum\n1\t\t1\t1\t{level}\n");
        Register(nameof(Achievement_AchievementTask), $"{Columns}1\tname\tinfo\t\t\t9;11\t{level};1\t\t\t\t\t\t\t9;11\n");
        // The crown comes before the wall, so the failed run has a checkpoint to continue from.
        Show(new TestCourse().AddCrown(3.3f).AddWall(5));
        AchievementManager.Instance.Setup();
        PluginManager.PluginManagerIsReadyEvent.Raise();
        Play();
        Await(GameState.RESCUE, 30);
        Level.SavePoints!.StartFromLastCheckpoint(0);
        Host.RunFor(1);
        Play();
        Assert.Equal((1, 1), (Count(PlayTime), Count(LevelStartFromResurrection)));

        static int Count(AchievementType type) => PlayerDataStore.Instance.GetInt($"Achievment{level}0{(int)type}", 0);
    }

    [Theory]
    [InlineData("5;11", 5, 11)]
    [InlineData("-1;11", null, null)]
    [InlineData("5", null, null)]
    [InlineData("5;11;2", null, null)]
    [InlineData("x;1", null, null)]
    public void ConditionsAreTwoNumbers(string text, int? target, int? comparison) =>
        Assert.Equal((target, comparison), (AchievementCondition.Parse(text)?.target, AchievementCondition.Parse(text)?.comparison));

    /// <summary>
    /// The row must have the Id 1, because the evaluator is built from that row.
    /// </summary>
    private static AchievementTaskEvaluator Make(string row)
    {
        Register(nameof(Achievement_AchievementTask), Columns + row);
        return new(LevelInAppName.Beginning, 0, LocalModelManager.Instance.Achievement_AchievementTask.GetBeanById(1)!);
    }

    private static void Register(string name, string table)
    {
        // Each call has its own directory, so tables of the same name do not overwrite each other.
        var file = Path.Combine(Directory.CreateTempSubdirectory("segno").FullName, name + ".tsv");
        File.WriteAllText(file, table);
        Resources.Register("ExcelData/" + name, new TextFile(name, Segno.Tables.TableCompiler.Compile(file)));
    }
}
