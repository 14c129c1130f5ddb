using System.Globalization;
using Segno.Engine;
using Segno.Game;
using Segno.Tables;

namespace Segno.Tools;

/// <summary>Makes a level's rows for the game's tables from its sheet and its course.</summary>
public static class LevelRows
{
    private const string White = "#FFFFFF";

    private static string FileOf(string level) => LevelFiles.RowsOf(ProjectFolder.Path("content"), level);

    /// <summary>Returns the level's rows for the game's tables as text.</summary>
    public static string Write(LevelSheet sheet, SceneObject course)
    {
        var (name, screens) = (sheet.Name, sheet.Screens ?? Palette.Main);
        var look = FirstLook(course) ?? new() { gameCameraColors = Moods.Air(screens.Sky, screens.High) };
        var accent = Text(screens.Accent);
        var song = SongMarks.Read(name);
        var preview = song.Preview;
        var menuAir = new ColorSet.CameraColors
        {
            AmbientIntensity = 0.5f,
            AmbientColor = sheet.ModelShade ?? Color.Lerp(screens.Horizon, Color.White, 0.75f),
            LightIntensity = 0.56f,
            LightColor = Palette.Read("#FFF4E6"),
            ShadowStrength = 1,
            ShadowDistance = 60,
        };
        menuAir.CameraColor = menuAir.FogColor = sheet.Fade ?? Color.Lerp(screens.High, screens.Sky, 0.4f);
        object[][] rows =
        [
            [nameof(LevelConfig_Level), (int)sheet.Id, name, 1, sheet.Price > 0 ? 1 : 0, 0,
                sheet.Price, (int)sheet.Kind, 0, 0, 100 + 2 * song.Taps.Length],
            [nameof(LevelConfig_level_color), "*", name, Materials(look), name,
                string.Join(';', White, White, White, accent, White, White), Text(look.gameCameraColors!), Text(menuAir), "",
                string.Join(';', look.headColorParams2D.Select(static head => $"{head.colorType},{Text(head.color)}")), Text(look.PercentTextsColor)],
            [nameof(LevelConfig_level_setting), "*", name, sheet.Fog.To, sheet.Fog.From, sheet.Sight, 0],
            [nameof(LevelConfig_level_sound), "*", name, 2, sheet.FadeOut, 1, 0, preview.From, preview.To, 1, 1],
            [nameof(LevelConfig_menu_color), "*", name, Text(screens.High), Text(screens.Sky), Text(screens.Horizon), Text(screens.Ground), accent],
            [nameof(LevelData_PassReward), "*", (int)sheet.Id, 30, (int)ItemName.Coin, sheet.Reward, 60, (int)ItemName.Heart, 1, 100, (int)ItemName.Cube, 5],
        ];
        return string.Concat(rows.Select(static row =>
            string.Join('\t', row.Select(static cell => Convert.ToString(cell, CultureInfo.InvariantCulture))) + "\n"));
    }

    /// <summary>Returns the colours at the start of a course; null if the course does not set them.</summary>
    internal static ColorSet? FirstLook(SceneObject course) =>
        course.FindAll<EnvColorAnimator>(includeInactive: true).Find(static change => change.TriggerTime <= 0).OrNull()?.colorSet.OrNull()?.colorSet;

    /// <summary>
    /// Loads the tables that contain this level's rows into the game, even if the game does not include the level yet. Call this before the level's
    /// scene is built.
    /// </summary>
    internal static void Use(string level)
    {
        // The practice level has no file with table rows.
        if (!File.Exists(FileOf(level))) return;
        var content = ProjectFolder.Path("content");
        string[] files = [.. LevelSheets.InGame.Append(level).Distinct().Select(FileOf).Where(File.Exists)];
        foreach (var table in File.ReadLines(FileOf(level)).Select(static row => row[..row.IndexOf('\t')]))
            Resources.Register("ExcelData/" + table, new TextFile(table, TableCompiler.Compile(Path.Combine(content, "tables", table + ".tsv"), files)));
    }

    // Returns the colours of the materials that all levels share, as text. The level's scene creates its other materials.
    private static string Materials(ColorSet look) =>
        string.Join(';', look.matColors.Where(static paint => Resources.Has("materials/" + paint.propertyName))
            .Select(static paint => $"{paint.propertyName},{Text(paint.Col)}")
            .Prepend("character," + White));

    private static string Text(Color color) => "#" + (color.A < 1 ? color.ToHex() : color.ToHex()[..6]);

    private static string Text(ColorSet.CameraColors air) => string.Create(CultureInfo.InvariantCulture,
        $"{air.AmbientIntensity};{Text(air.AmbientColor)};{Text(air.CameraColor)};{Text(air.FogColor)};"
        + $"{air.LightIntensity};{Text(air.LightColor)};{air.ShadowStrength};{air.ShadowDistance}");
}
