/*
 * Plays a level up to a given moment once per skin and puts the cut-outs around the line's head
 * into one PNG. `Run` reads the options and calls `Draw` for each moment, which has a stage and
 * data folder of its own. Within `Draw`, one level serves all skins and is restarted for each of
 * them.
 */
using System.Globalization;
using Segno.Engine;
using Segno.Game;
using SkiaSharp;

namespace Segno.Tools;

/// <summary>Shows how skins look in a run. For each given moment of a level, one image shows the skins side by side.</summary>
public static class SkinsCommand
{
    public const string Help = """
        skins [options] [SKIN ...]      shows the skins of the line side by side, all in the same moment of a run
            skins Mage Robot --at Piano:20.5 --out out

        --at Beginning:9,Spring:25    levels and their moments, of which each gives a picture
        --around 400                  how much of the picture is shown     --out FOLDER
        """;

    private const int Columns = 5;
    private const int Cell = 320;

    public static int Run(string[] args)
    {
        // Must precede the parsing: under a German culture, for example, the dot in 20.5 separates
        // groups and the time would become 205.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        var names = args.ToList();
        var moments = Words.Take(names, "--at") ?? "Beginning:9,Spring:25";
        var around = Words.Number<int>(Words.Take(names, "--around") ?? "400");
        var folder = Directory.CreateDirectory(Words.Take(names, "--out") ?? ".").FullName;
        foreach (var moment in moments.Split(','))
        {
            if (moment.Split(':') is not [var level, var time] || !double.TryParse(time, out var seconds) || !CoursesCommand.Levels.Contains(level))
                throw new ToolException($"\"{moment}\" is no level with a moment, such as Piano:20.5.");

            var file = Path.Combine(folder, $"skins {level} {time}.png");
            File.WriteAllBytes(file, Draw(level, seconds, around, [.. names.Select(Words.Member<LineCustomizationNames>)]));
            Console.WriteLine(file);
        }

        return 0;
    }

    private static byte[] Draw(string levelName, double time, int around, LineCustomizationNames[] types)
    {
        var dataFolder = Directory.CreateTempSubdirectory("skins").FullName;
        using var stage = new HeadlessStage(new() { IsHeadless = true, Size = (CourseHost.Width, CourseHost.Height), DataFolder = dataFolder },
            needsPictures: true);
        if (stage.NoPictureReason is { } reason) throw new ToolException(reason);
        LevelBase? level = null;
        PictureSheet? sheet = null;
        // Without names, `types` is empty until the first pass reads the skins from the running
        // game, so a missing sheet also lets the loop begin.
        for (var i = 0; sheet is null || i < types.Length; i++)
        {
            if (level == null) level = LevelTour.Begin(levelName, Step, static _ => { });
            var skins = LineCustomizationController.Instance!;
            if (types.Length == 0) types = [.. skins.Settings.Select(static skin => skin.Type)];
            // Needs the final number of skins: 7 give five columns, 2 give two.
            sheet ??= new(Math.Min(Columns, types.Length), types.Length, Cell, Cell);
            skins.SetType(types[i]);
            Step();
            // The skin is set before the restart, so each run begins anew with it. The loop below
            // ends at the first frame that reaches the time, or earlier if the level stops.
            level.StopLevel();
            LevelTour.Again(level, Step);
            while (level.IsPlaying && level.CurrentTime < time) Step();
            stage.Frame(isWatched: true);
            sheet.Add(i, $"{types[i]} {skins.GetPrice(types[i])}", stage.ReadPicture(), AroundHead(around));
        }

        using (sheet) return sheet.ToPng();

        void Step() => stage.Frame();
    }

    /// <summary>
    /// Viewport heights count from the bottom, picture rows from the top. The centre lies a sixth
    /// of the square below the head, to show more of what is beneath it. With 400 pixels on a 540 x
    /// 960 screen and the head in the middle, the square starts at 70, 346. `pixels` must not
    /// exceed either side of the screen, or `Math.Clamp` throws.
    /// </summary>
    private static SKRectI AroundHead(int pixels)
    {
        var head = Camera.Main!.WorldToViewport(GameCharacter.Instance!.GetPosition);
        var (x, y) = ((int)(head.X * Screen.Width), (int)((1 - head.Y) * Screen.Height) + pixels / 6);
        x = Math.Clamp(x - pixels / 2, 0, Screen.Width - pixels);
        y = Math.Clamp(y - pixels / 2, 0, Screen.Height - pixels);
        return new(x, y, x + pixels, y + pixels);
    }
}
