/*
 * Turns palettes into the colour sets that menu components wear. Each set assigns a colour to the
 * same menu items; only the surface and accent colours come from the palette, while the white
 * tones are equal in all sets.
 */
using static Segno.Game.MenuColorSet;

namespace Segno.Game;

/// <summary>The colour sets of the menu: the default set, and the sets of the levels.</summary>
public static class MenuColors
{
    /// <summary>
    /// The default set comes first, then one set for each configured row in the order of the table.
    /// Each access builds new sets, so keep the result instead of reading this repeatedly.
    /// </summary>
    public static MenuColorSet[] All =>
        [Make(Palette.Main), .. LocalModelManager.Instance.LevelConfig_menu_color.GetAllBeans().Select(static row => Make(row.Palette))];

    private static MenuColorSet Make(Palette palette) => new()
    {
        name = palette.Name,
        colors =
        [
            new("Texts", MenuItem.Text, Color.White.WithAlpha(0.9f)),
            new("Boxes behind texts", MenuItem.TextBackground, palette.Surface),
            new("Main buttons", MenuItem.Image, palette.Accent),
            new("Small pictures of levels", MenuItem.LevelThumb, palette.Accent),
            new("Arrows", MenuItem.LevelChangeArrows, Color.White.WithAlpha(0.55f)),
            new("Title of the level", MenuItem.LevelTitle, Color.White),
            new("Behind crowns", MenuItem.CrownsBackground, Color.White.WithAlpha(0.2f)),
            new("Lucky box", MenuItem.LuckyBox, palette.Accent),
            new("Energy", MenuItem.Energy, Color.White),
            new("Coins and hearts", MenuItem.Currency, Color.White),
            new("Videos", MenuItem.Video, palette.Accent),
            new("Title of a remix", MenuItem.RemixTitle, palette.Accent),
        ],
    };
}
