using System.Globalization;
using Segno.Tools;

namespace Segno.Level.Tests;

/// <summary>
/// Tests that all objects look the same in each run, because moved, recoloured and hidden objects are reset. A run that continues from a crown looks
/// like an uninterrupted run at that point.
/// </summary>
public class SecondRunTests : StoryTest
{
    private const float FirstLook = 1.3f;
    private const float SecondsBetweenLooks = 1;

    // The seconds that the camera needs to reach the line after a start in the middle of the song.
    private const float SecondsToSettle = 2.2f;

    private readonly List<(float Time, WorldLook One, WorldLook Next)> firstRun = [];
    private readonly List<string> differences = [];

    // Maps the components of a reloaded course to those of the first one; empty until the course is loaded again.
    private Dictionary<Component, Component> sameAs = [];

    public static TheoryData<string> Levels => [.. CoursesCommand.Levels];

    [Theory]
    [MemberData(nameof(Levels))]
    public void EachRunLooksLikeTheFirst(string name)
    {
        var level = LevelTour.Begin(name, () => Host.Step(), static _ => LeaveTheMenusFog());
        var marks = level.SavePoints!.SavePoints;
        var parts = PartsOf(level);
        WatchFirst(level);

        // Plays from the start after a completed run. Then plays from each crown after a fall.
        PlayAgain(level);
        Compare(level, "after a finish", marks[0].SoundtrackTime);
        foreach (var (i, mark) in marks.Index())
        {
            Await(() => level.SavePoints.rescuePoint == mark, "A crown", 60);
            Fall();
            level.SavePoints.StartFromLastCheckpoint(0.1f);
            Begin(level);
            Compare(level, $"revived at crown {i + 1}", i + 1 < marks.Length ? marks[i + 1].SoundtrackTime : firstRun[^9].Time);
        }

        // Plays from the start after a fall shortly before the end.
        Fall();
        PlayAgain(level);
        Compare(level, "after a fall", firstRun[16].Time);
        Fall();

        // Starts at each crown from the menu, after the level was loaded again and no crown was reached.
        Game.ChangeState(GameState.MENU);
        Host.Step(3);
        LevelTour.Load(level, () => Host.Step());
        sameAs = PartsOf(level).Zip(parts).ToDictionary(static pair => pair.First, static pair => pair.Second);
        Assert.Equal(parts.Count, sameAs.Count);
        for (var i = marks.Length - 1; i >= 0; i--)
        {
            LevelsController.INSTANCE.ShowLevel(level, true, GameState.LEVEL_PICK);
            level.SavePoints!.ResurrectionPoint(i);
            Host.RunFor(1.5);
            Begin(level);
            Compare(level, $"started from crown {i + 1}", marks[i].SoundtrackTime + 12, hasChosen: false);
            Fall();
        }

        Assert.True(differences.Count == 0, $"{name}, {string.Join($"\n{name}, ", differences.Take(20))}");
    }

    // Returns the components of the course, including those that were moved to the camera.
    private static List<Component> PartsOf(LevelBase level) =>
        [.. new[] { level.LoadedObjectsCollection[0].ObstacleContainersHolder!, CameraHolder.INSTANCE!.SceneObject }
            .SelectMany(static tree => tree.FindAll<Component>(includeInactive: true))];

    private static void LeaveTheMenusFog() => FogEffects.INSTANCE.fogParams = new(3, 33, Color.White);

    private void WatchFirst(LevelBase level)
    {
        for (var time = FirstLook; ; time += SecondsBetweenLooks)
        {
            while (State == GameState.GAMEPLAY && level.CurrentTime < time) Host.Step();
            if (State != GameState.GAMEPLAY) return;
            var one = new WorldLook(hasChosen: true, sameAs);
            Host.Step();
            firstRun.Add((time, one, new(hasChosen: true, sameAs)));
        }
    }

    private void Compare(LevelBase level, string run, float end, bool hasChosen = true)
    {
        var start = level.InitStartPosition is SavePosition mark ? mark.SoundtrackTime + SecondsToSettle : 0;
        var seen = new HashSet<object>();
        var told = new HashSet<string>();
        foreach (var (time, one, next) in firstRun)
        {
            if (time < start || time > end) continue;
            while (State == GameState.GAMEPLAY && level.CurrentTime < time) Host.Step();
            // Reports a component only after its second difference, because slightly different frame times can cause a single one.
            foreach (var (thing, how) in new WorldLook(hasChosen, sameAs).DifferencesFrom(one, next))
            {
                var name = thing is Component part ? $"{part.GetType().Name} {part.SceneObject.Path}" : thing.ToString()!;
                if ((!seen.Add(thing) || thing is string) && told.Add(name)) differences.Add(string.Create(CultureInfo.InvariantCulture, $"{run}, {time:0.0} s: {name} {how}"));
            }
        }
    }

    private void PlayAgain(LevelBase level)
    {
        LevelsController.INSTANCE.ShowLevel(level, true, GameState.LEVEL_PICK);
        Host.RunFor(1);
        Begin(level);
    }

    private void Begin(LevelBase level)
    {
        Await(() => State == GameState.LEVEL_PICK && level.CanStart, "The start", 5);
        LevelsController.INSTANCE.PlayLevel();
    }

    private void Fall()
    {
        var player = World.Find<ScriptedPlayer>()!;
        player.IsEnabled = false;
        Await(() => State != GameState.GAMEPLAY, "The fall", 30);
        player.IsEnabled = true;
    }
}
