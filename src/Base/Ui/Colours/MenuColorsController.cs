namespace Segno.Game;

/// <summary>Holds the colour sets that levels refer to by name.</summary>
public sealed class MenuColorsController : Component
{
    [Authored] private MenuColorSet[] colors = [];

    public static MenuColorsController? Instance => SceneSingleton<MenuColorsController>.Instance;

    public MenuColorSet[] currentColors { get => colors; set => colors = value; }

    public MenuColorSet? GetColorSet(string name) => Array.Find(colors, set => set.name == name);
}
