/*
 * Runs a script against the game and turns its outcome into an exit code: 0 if all went well, 1 if
 * a command failed or the log holds faults, 2 with the help text if the arguments are invalid or
 * hold no command. The outer Run parses the arguments and owns a temporary folder; the inner one
 * sets up stage, log and driver, opens the game or a template and passes the commands to the
 * driver one by one.
 */
using System.Globalization;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Starts the game, runs a script and saves screenshots.</summary>
public static class DriveCommand
{
    public const string Help = """
        drive [options] SCRIPT ...      starts the game and follows the script: commands, or files that hold them, or - for the input
            drive --headless "click OK; click Back; until MENU; wait 2; picture out/menu.png; play; picture out/result.png"

        --headless         no window, no sound, no waiting: a minute takes about a second, and each time goes the same; pictures are drawn too
        --scene TEMPLATE   shows a template instead of the game, such as Sample or a panel
        --size 540x960     size of the window      --seed 1   start of all chance
        --language JA      by its code or its name, such as ChineseTraditional
        --data FOLDER      keeps settings and progress there; without it each start is a player's first
        --day 2            what the calendar says, headless: on the first day a player comes for the first time

        A command a line or between semicolons, remarks behind #. Places are units from the upper left of the 1080 x 1920 page. An OBJECT is
        a name, a path that may leave out steps (PausePanel/Resume), or the text it shows; touches wait up to 10 s until it can be reached.
          wait [SECONDS]             lets time pass, or one frame
          until WHAT [LIMIT]         waits for a game state (MENU), an object that is seen, or "end"; !WHAT until it is gone; at most 60 s
          tap [PLACE]                presses and releases there (an OBJECT, or X Y), or in the middle of the window; also "click"
          drag PLACE X Y [SECONDS]   pulls from there by so much to the right and down
          wheel STEPS [PLACE]        turns the wheel there, down below 0
          key NAME [SECONDS]         Space, Enter, Escape, Left ... F11, Joystick0      type TEXT   into a field
          play [ERROR [SECONDS]]     starts the run and steers it to its end, exactly or missing by some ERROR seconds; lets go after SECONDS
                                     (by hand: Escape closes the boxes that come after the menu, a tap lowers the pillars, and another one,
                                     0.6 s later, starts the run)
          steer [ERROR]              lets each run from now on be steered while the script goes on
          state STATE                changes the game's state, such as PAUSE             away SECONDS   takes the focus from the window
          level NAME                 opens the menu at a level, such as Piano
          gift KIND AMOUNT ...       gives a present, such as COINS 100 HEART_CUBES 4; levels and skins go by their numbers
          rehearse NAME              opens what is closed to players: a season such as HALLOWEEN, Sale, Revives
          resize 1280x720            picture FILE.png          log   prints what was logged since the last time
          tree [OBJECT]              prints what is there: places, sizes, components, texts

        Ends with 1 when something does not come or cannot be done, or when the program logged a fault.
        """;

    public static int Run(string[] arguments)
    {
        // Serves as the data folder unless --data names another. Even then it is made and deleted,
        // while the named folder stays.
        var folder = Directory.CreateTempSubdirectory("segno-drive");
        try
        {
            if (DriveOptions.Parse(arguments, folder.FullName) is { Script.Count: > 0 } options) return Run(options);
            Console.WriteLine(Help);
            return 2;
        }
        finally
        {
            // By now the inner Run has returned or thrown, and its using has disposed the stage,
            // so the folder goes only after the stage is done with it.
            folder.Delete(recursive: true);
        }
    }

    private static int Run(DriveOptions options)
    {
        using Stage stage = options.IsHeadless
            ? new HeadlessStage(options, needsPictures: options.Script.Any(static command => command[0] == "picture"))
            : new WindowStage(options);
        // Creating the log makes it the listener of Log, so it has to come before Open for faults
        // during the start to count.
        var log = new DriveLog();
        if (options.Language is { } language) Translator.UseLanguage(language);
        Open(options.Scene);
        var driver = new Driver(stage, log);
        foreach (var command in options.Script)
        {
            try
            {
                driver.Run(command);
            }
            catch (ToolException problem)
            {
                Console.Error.WriteLine($"{string.Join(' ', command)}: {problem.Message}");
                // Goes straight into the system's temporary folder, not into the one that Run
                // deletes, so the picture outlasts the run; the process number keeps parallel runs
                // apart.
                driver.SavePicture(Path.Combine(Path.GetTempPath(), string.Create(CultureInfo.InvariantCulture, $"drive-{Environment.ProcessId}.png")));
                return 1;
            }
        }

        // A script whose commands all succeeded still ends with 1 if a fault was logged meanwhile.
        if (log.Faults == 0) return 0;
        Console.Error.WriteLine($"Faults: {log.Faults}");
        return 1;
    }

    private static void Open(string? scene)
    {
        if (scene is null)
        {
            SegnoGame.Start();
            return;
        }

        // Checked before Build, whose result is taken as not null. The exception arises outside
        // the try around the commands, so it leaves Run instead of becoming an exit code there.
        if (!World.HasTemplate(scene)) throw new ToolException($"There is no template {scene}. There are {string.Join(", ", World.Templates.Order())}.");
        var root = World.Build(scene)!;
        // A root with a RectTransform but no Canvas is put into a new page that has one, and the
        // page becomes the root; everything else is added as it is.
        if (root.Transform is RectTransform && root.Get<Canvas>() == null)
        {
            var page = SceneObject.Rect("Canvas");
            page.Add<Canvas>();
            root.SetParent(page, keepWorldPose: false);
            root = page;
        }

        World.Add(root);
    }
}
