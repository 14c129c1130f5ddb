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
    /// <param name="depth">
    /// The distance from the path down to a plane, for example the ground. For each image, the positions on this plane that it shows are printed. Null prints
    /// nothing.
    /// </param>
    public static void Take(string name, string folder, double[]? times, (int Width, int Height) size, float? depth = null)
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
                if (depth is { } below && times.Contains(time)) TellPlaces(time, below);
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

    // Prints the positions that a grid of points of the image shows, so that an object can be placed where the image needs it.
    private static void TellPlaces(double time, float depth)
    {
        float[] columns = [0.1f, 0.3f, 0.5f, 0.7f, 0.9f];
        var (camera, line) = (Camera.Main!, GameCharacter.Instance!.GetPosition);
        Console.WriteLine($"{time:0.00} s: On({time:0.00}).Straight.Moved(right, ahead) by shares of the width and of the height from the top");
        Console.WriteLine("      " + string.Concat(columns.Select(static column => $"{column,14:0.0}")));
        for (var high = 0.35f; high < 1; high += 0.1f)
            Console.WriteLine($"{high,6:0.00}" + string.Concat(columns.Select(column => $"{Show(column, 1 - high),14}")));

        string Show(float x, float y)
        {
            var (from, way) = camera.ScreenRay(new(x * camera.PixelSize.X, y * camera.PixelSize.Y));
            if (way.Y >= 0) return "sky";
            var place = from + way * ((line.Y - depth - from.Y) / way.Y) - line;
            return $"{place.X:0.0}, {place.Z:0.0}";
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

    /// <summary>Starts a run that continues from a checkpoint.</summary>
    public static void GoOn(LevelBase level, SavePosition checkpoint, Action step)
    {
        checkpoint.Init();
        level.StartFrom(checkpoint);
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
