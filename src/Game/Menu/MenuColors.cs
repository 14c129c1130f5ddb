using static Segno.Game.MenuColorSet;

namespace Segno.Game;

/// <summary>The colours that the menu takes on for its levels. The colour behind it belongs to the level's own colours.</summary>
public static class MenuColors
{
    public static MenuColorSet[] All =>
    [
        Make("Main", "#FFC766"),
        Make("Beginning", "#FFB870"),
        Make("Piano", "#8FD3FF"),
        Make("Spring", "#C4F07A"),
    ];

    // One strong colour a level; everything else is white, more or less.
    private static MenuColorSet Make(string name, string accent)
    {
        Color.TryParse(accent, out var strong);
        return new()
        {
            name = name,
            colors =
            [
                new("Texts", MenuItem.Text, Color.White.WithAlpha(0.85f)),
                new("Boxes behind texts", MenuItem.TextBackground, Style.Surface),
                new("Main buttons", MenuItem.Image, strong),
                new("Small pictures of levels", MenuItem.LevelThumb, strong),
                new("Arrows", MenuItem.LevelChangeArrows, Color.White.WithAlpha(0.4f)),
                new("Title of the level", MenuItem.LevelTitle, Color.White),
                new("Behind crowns", MenuItem.CrownsBackground, Color.White.WithAlpha(0.2f)),
                new("Lucky box", MenuItem.LuckyBox, strong),
                new("Energy", MenuItem.Energy, Color.White),
                new("Coins and hearts", MenuItem.Currency, Color.White),
                new("Videos", MenuItem.Video, strong),
                new("Title of a remix", MenuItem.RemixTitle, strong),
            ],
        };
    }
}
