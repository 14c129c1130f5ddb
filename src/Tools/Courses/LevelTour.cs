using System.Globalization;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Plays a level with the scripted player, without menu and interface, and saves frames of the run.</summary>
public static class LevelTour
{
    // The longest times in seconds to wait for a level to load, and for a run to end.
    private const double LimitToLoad = 10;
    private const double LimitToFinish = 300;

    /// <summary>
    /// Saves one image for each of the given song times. If `times` is null, saves ten images of the whole run and a sheet with many small ones.
    /// </summary>
    public static void Take(string name, string folder, double[]? times, (int Width, int Height) size)
    {
        var end = SongMarks.Read(name).End;
        using var sheet = times is null ? ContactSheet.For(size, end) : null;
        times ??= [.. Enumerable.Range(0, 10).Select(i => end * i / 9)];
        var dataFolder = Directory.CreateTempSubdirectory("tour").FullName;
        var options = new DriveOptions { IsHeadless = true, Size = size, DataFolder = dataFolder };
        using (var stage = new HeadlessStage(options, needsPictures: true))
        {
            if (stage.NoPictureReason is { } reason) throw new ToolException(reason);
            var level = Begin(name, () => stage.Frame(), static player => player.TakesDiamonds = true);
            foreach (var time in times.Union(sheet?.Times ?? []).Order())
            {
                while (level.IsPlaying && level.CurrentTime < time) stage.Frame();
                stage.Frame(isWatched: true);
                var picture = stage.ReadPicture();
                if (sheet?.Times.Contains(time) == true) sheet.Add(time, picture);
                if (times.Contains(time)) Save(string.Create(CultureInfo.InvariantCulture, $"{time:00.00}"), picture.ToPng());
            }

            if (sheet is not null) Save("sheet", sheet.ToPng());
        }

        Directory.Delete(dataFolder, recursive: true);

        void Save(string title, byte[] picture)
        {
            var file = Path.Combine(folder, $"{name} {title}.png");
            File.WriteAllBytes(file, picture);
            Console.WriteLine(file);
        }
    }

    /// <summary>Starts a run without the menu, with the scripted player.</summary>
    public static LevelBase Begin(string name, Action step, Action<ScriptedPlayer> fill)
    {
        LevelRows.Use(name);
        var world = World.Add(MainScene.BuildWorld());
        world.Add(fill);
        SceneLook.IsFogOn = true;
        CameraHolder.UsePosAnimation = false;
        World.FindByTag("CameraFollower", includeInactive: true)!.IsActive = true;
        step();

        return Load(LevelsController.INSTANCE.Level(Enum.Parse<LevelInAppName>(name))!, step);
    }

    /// <summary>Loads the course and starts the first run.</summary>
    public static LevelBase Load(LevelBase level, Action step)
    {
        var levels = LevelsController.INSTANCE;
        levels.CurrentLevel = level;
        level.LoadResources(() => levels.ShowLevel(level, true, GameState.LEVEL_PICK));
        Wait(level, step, () => level.IsInited);
        Start(level, step);
        return level;
    }

    /// <summary>Starts another run on the same course, as from the menu.</summary>
    public static void Again(LevelBase level, Action step)
    {
        LevelsController.INSTANCE.ShowLevel(level, true, GameState.LEVEL_PICK);
        Start(level, step);
    }

    /// <summary>
    /// Runs frames until the run ends or `condition` is true. Ends a run that lasts longer than any song, for example because the line falls forever, and
    /// then returns false.
    /// </summary>
    public static bool Finish(LevelBase level, Action step, Func<bool>? condition = null)
    {
        for (var end = Clock.RealTime + LimitToFinish; GameController.Instance.CurrentState == GameState.GAMEPLAY && condition?.Invoke() != true; step())
        {
            if (Clock.RealTime < end) continue;
            level.ExitLevel();
            return false;
        }

        return true;
    }

    private static void Start(LevelBase level, Action step)
    {
        StartAnimation.Instance?.PlayAnimationDown();
        Wait(level, step, () => level.CanStart);
        LevelsController.INSTANCE.PlayLevel();
    }

    private static void Wait(LevelBase level, Action step, Func<bool> condition)
    {
        for (var end = Clock.RealTime + LimitToLoad; !condition(); step())
            if (Clock.RealTime > end) throw new InvalidOperationException($"{level.LevelInAppName} does not start.");
    }
}
