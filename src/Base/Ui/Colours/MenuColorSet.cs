namespace Segno.Game;

/// <summary>A named set of colours for the roles in <see cref="MenuItem"/>.</summary>
[Authored]
public sealed class MenuColorSet
{
    public string name = "";
    public MenuColor[] colors = [];

    /// <summary>The roles of the menu colours.</summary>
    public enum MenuItem
    {
        Text = 0,
        TextBackground = 1,
        Image = 2,
        LevelThumb = 3,
        LevelChangeArrows = 4,
        LevelTitle = 5,
        CrownsBackground = 6,
        LuckyBox = 7,
        Energy = 8,
        Currency = 9,
        Video = 11,
        RemixTitle = 12,
    }

    /// <summary>Returns the colour for the role of the component; opaque black for a role that the set lacks.</summary>
    public Color GetColor(MenuColorComponent component) =>
        GetColor(component.ItemType) is { } color ? color.WithAlpha(color.A * component.endAlphaScaler) : Color.Black;

    public Color? GetColor(MenuItem role)
    {
        foreach (var color in colors)
            if (color.Type == role) return color.Color;
        return null;
    }

    public void SetDefaults() => colors = [.. Enum.GetValues<MenuItem>().Select(static role => new MenuColor("", role, Color.Black))];

    /// <summary>The colour of one role.</summary>
    public readonly record struct MenuColor(string displayName, MenuItem Type, Color Color);
}
