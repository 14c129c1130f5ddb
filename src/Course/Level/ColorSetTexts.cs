/*
 * Fills a `ColorSet` from one table row. `Read` cuts the columns into entries, cuts material and
 * head entries further into parts and pieces, and gives each to the reader for its kind. Shared
 * materials come from `LevelsController`, so its instance must exist before the call. A camera or
 * share column with too few values leaves the present colours of the set in place.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>Reads the colours of a level from the texts of its table row. Unreadable colours become white, unreadable numbers 0.</summary>
internal static class ColorSetTexts
{
    private const char Entries = ';';
    private const char Parts = ',';
    /// <summary>
    /// Separates the pieces of a material property, so no piece can contain this sign itself.
    /// </summary>
    private const char Pieces = '-';

    public static void Read(LevelConfig_level_color row, ColorSet colors)
    {
        colors.matColors = [.. Split(row.MatColor).Select(ReadMaterial)];
        colors.MenuColorSetName = row.MenuColorSetName;
        // Needs at least six entries and ignores further ones. A blank entry still counts: "a;;c"
        // gives three colours, so the later ones keep their places.
        if (ReadColors(row.ShareColor) is [var title, var subtitle, var remix, var bar, var frame, var percent, ..])
            colors.ShareColor = new()
            {
                TitleColor = title,
                SubtitleColor = subtitle,
                RemixTitleColor = remix,
                ProgressBarColor = bar,
                ProgressBarFrameColor = frame,
                PercentTextColor = percent,
            };

        colors.menuCameraColors = ReadCamera(row.MenuCameraColor, row) ?? colors.menuCameraColors;
        colors.gameCameraColors = ReadCamera(row.GameCameraColors, row) ?? colors.gameCameraColors;
        colors.halloweenCameraColors = ReadCamera(row.HalloweenCameraColors, row) ?? colors.halloweenCameraColors;
        colors.SpritesColor = Color.White;
        colors.PercentTextsColor = ReadColor(row.PercentTextsColor);
        colors.GradientMaterial = SharedMaterial("GradientMaterial");
        colors.HeadStoreBackgroundMaterial = SharedMaterial("ShopGround");
        // Drops entries without a comma, because `ReadHead` reads the second part unchecked.
        colors.headColorParams2D = [.. Split(row.HeadColorParams2D)
            .Select(static text => text.Split(Parts)).Where(static parts => parts.Length > 1).Select(ReadHead)];
    }

    private static string[] Split(string text) => text.Split(Entries, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    // Keeps empty entries, because the position of a value defines its meaning.
    private static string[] SplitInPlaces(string text) => text.Split(Entries, StringSplitOptions.TrimEntries);

    private static Color ReadColor(string text) => Color.TryParse(text, out var color) ? color : Color.White;

    private static Color[] ReadColors(string text) => [.. SplitInPlaces(text).Select(ReadColor)];

    /// <summary>
    /// The invariant culture reads "0.5" alike on devices that write decimals with a comma. The
    /// finite check turns "NaN" and "Infinity" into 0.
    /// </summary>
    private static float ReadNumber(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : 0;

    // Returns null for an unknown name. `getShareMat` returns the first material instead, which must not be coloured by mistake.
    private static Material? SharedMaterial(string name) =>
        LevelsController.INSTANCE.getShareMat(name) is { } material && material.Name == name ? material : null;

    /// <summary>
    /// The order is name, colour, shader, then properties. The name also selects the shared
    /// material, which stays null if unknown. Spaces beside commas are kept, so names must be
    /// written without them. Properties with fewer than five pieces are skipped.
    /// </summary>
    private static ColorSet.MatColor ReadMaterial(string text)
    {
        var parts = text.Split(Parts);
        return new()
        {
            propertyName = parts[0],
            Mat = SharedMaterial(parts[0]),
            Col = ReadColor(parts.ElementAtOrDefault(1) ?? ""),
            shader = parts.ElementAtOrDefault(2),
            materialProperties = [.. parts.Skip(3).Select(static part => part.Split(Pieces)).Where(static pieces => pieces.Length >= 5).Select(ReadProperty)],
        };
    }

    /// <summary>
    /// Reads the three values by place whatever the type, so unused ones need a filler:
    /// "x-FLOAT-0-0.5-0" gives the float 0.5. The integer loses its fraction, so 2.9 becomes 2.
    /// </summary>
    private static ColorSet.MaterialProperty ReadProperty(string[] pieces) => new()
    {
        propertyName = pieces[0],
        type = pieces[1] switch
        {
            "COLOR" => ColorSet.MaterialPropertyType.COLOR,
            "FLOAT" => ColorSet.MaterialPropertyType.FLOAT,
            _ => ColorSet.MaterialPropertyType.INT,
        },
        intValue = (int)ReadNumber(pieces[2]),
        floatValue = ReadNumber(pieces[3]),
        colorValue = ReadColor(pieces[4]),
    };

    /// <summary>
    /// The words must match exactly; any other word means the background.
    /// </summary>
    private static ColorSet.ColorParams ReadHead(string[] parts) => new()
    {
        colorType = parts[0] switch { "HEAD" => ColorType.HEAD, "SHADOW" => ColorType.SHADOW, _ => ColorType.BACKGROUND },
        color = ReadColor(parts[1]),
    };

    /// <summary>
    /// Returns null for an empty or too short text, so that `Read` keeps the present colours. Only
    /// the short text is logged; `row` just supplies the name for that message.
    /// </summary>
    private static ColorSet.CameraColors? ReadCamera(string text, LevelConfig_level_color row)
    {
        if (text.Length == 0) return null;
        if (SplitInPlaces(text) is [var ambient, var ambientColor, var background, var fog, var light, var lightColor, var shadow, var distance, ..])
            return new()
            {
                AmbientIntensity = ReadNumber(ambient),
                AmbientColor = ReadColor(ambientColor),
                CameraColor = ReadColor(background),
                FogColor = ReadColor(fog),
                LightIntensity = ReadNumber(light),
                LightColor = ReadColor(lightColor),
                ShadowStrength = ReadNumber(shadow),
                ShadowDistance = ReadNumber(distance),
            };

        Log.Error($"The camera colours \"{text}\" of {row.Name} need eight values");
        return null;
    }
}
