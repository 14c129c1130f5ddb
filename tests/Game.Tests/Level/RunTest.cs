/*
 * Sets up a level that a derived test can run without menu or interface. Show writes the course as
 * a scene file into a temporary package, builds the line and the levels, and ends with Load. Load
 * brings the level to the state in which Play can start it, and can be called again after a return
 * to the menu.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game.Tests;

/// <summary>Provides the line, the levels and a course with its song, but no menu and no interface.</summary>
public abstract class RunTest : PlayTest
{
    private readonly string package = Directory.CreateTempSubdirectory("course").FullName;

    private protected LevelsController Levels { get; private set; } = null!;
    private protected LevelBase Level { get; private set; } = null!;
    private protected GameCharacter Line { get; private set; } = null!;
    private protected ScriptedPlayer Player { get; private set; } = null!;

    /// <summary>Adds the course to the world and prepares its level for a run.</summary>
    private protected void Show(TestCourse course)
    {
        // The scene has to be on disk and the package open before the level is shown, because
        // showing it also loads it.
        Directory.CreateDirectory(Path.Combine(package, "levels", "Intro"));
        File.WriteAllText(Path.Combine(package, "levels", "Intro", "scene.json"), course.Write());
        Resources.OpenPackage("course", package);
        Resources.Map("Sounds/Intro/track.mp3", "levels/click/song");
        Show(Intro);
    }

    private protected void Show(LevelInAppName level)
    {
        var root = new SceneObject("Main");
        RunObjects.BuildLine(root);
        Levels = RunObjects.BuildLevels(root, level);
        Player = root.Add<ScriptedPlayer>();
        root.Add<AudioCalibration>();
        World.Add(root);
        (Level, Line) = (Levels.Levels[0], GameCharacter.Instance!);
        Listen();
        Host.Step(2);
        Load();
    }

    private protected void Load()
    {
        Levels.CurrentLevel = Level;
        Level.LoadResources(() => Levels.ShowLevel(Level, true, GameState.LEVEL_PICK));
        // Loading takes several frames. If it does not finish within 5 s, the log becomes the
        // failure message.
        Assert.True(Host.RunUntil(() => Level.IsInited, 5), string.Join("\n", Host.LogLines));
        Host.Step(2);
        // Drops the events of loading, so that the next Expect begins with those of the run.
        TakeEvents();
    }

    private protected void Play()
    {
        Levels.PlayLevel();
        Assert.True(Level.IsPlaying);
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(package, recursive: true);
    }
}
