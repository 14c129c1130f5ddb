namespace Segno.Game;

/// <summary>Shows colour sets: changes light, fog, background and materials to their colours.</summary>
public sealed class EnvColorEffect : Component
{
    private EnvColors currentEnvColor;
    private bool showsMenu;

    [Authored] public Signal colorSetChanged { get; set; } = new();
    [Authored] public Light? MainLight;

    /// <summary>Materials whose shininess can be changed by the name of the material.</summary>
    [Authored] public List<Material> EnvMaterials = [];

    /// <summary>The default shadow distance. Colour sets multiply it by their own factor.</summary>
    [Authored] public float initShadowDistance = 1;

    public static EnvColorEffect? INSTANCE => SceneSingleton<EnvColorEffect>.Instance;

    /// <summary>The colour set that was shown last; null until a set is shown.</summary>
    public ColorSet? CurrentColorSet { get; private set; }

    /// <summary>The colour sets for `Show(EnvColors, …)`. The game adds none.</summary>
    public Dictionary<EnvColors, ColorSet> colorSets { get; } = [];

    public ColorManager colorManager => field ??= new(this);

    public void Show(ColorSetEditor? colorSetEditor, float duration, float timePosition) => Show(colorSetEditor.OrNull()?.colorSet, duration, timePosition);

    /// <summary>
    /// Changes the scene to the colours of a set. If `timePosition` is above 0, the change skips this many seconds and continues when the run starts.
    /// </summary>
    public void Show(ColorSet? colorSet, float duration, float timePosition) => Animate(colorSet, duration, timePosition, showInMenu: false);

    public void Show(EnvColors color, float duration, float timePosition)
    {
        currentEnvColor = color;
        Show(GetColor(color), duration, timePosition);
    }

    public void ShowRandom(float duration)
    {
        var others = Enum.GetValues<EnvColors>().Where(color => color != currentEnvColor).ToArray();
        Show(others[Chance.Range(0, others.Length)], duration, 0);
    }

    public void ShowMenuColors(ColorSetEditor? colorSetEditor, float duration) => ShowMenuColors(colorSetEditor.OrNull()?.colorSet, duration);

    /// <summary>
    /// Changes light, fog and background to the colours of a set. Among the <see cref="ColorSet.MaterialColors"/>, only that of the line's head is used.
    /// </summary>
    public void ShowMenuColors(ColorSet? colorSet, float duration) => Animate(colorSet, duration, 0, showInMenu: true);

    /// <summary>Returns the colour of a material in the current colour set; white if it is not found.</summary>
    public Color GetColor(string materialName)
    {
        foreach (var look in CurrentColorSet?.matColors ?? [])
            if (look.Mat?.Name == materialName) return look.Col;
        return Color.White;
    }

    public ColorSet? GetColor(EnvColors color) => colorSets.GetValueOrDefault(color);

    public Color GetFogColor(EnvColors color) => GetColor(color)?.GetCameraColors?.FogColor ?? Color.Black;

    public static Color InvertColor(Color color) => new(1 - color.R, 1 - color.G, 1 - color.B);

    /// <summary>Reads a colour from "RRGGBBAA"; any other text becomes white.</summary>
    public static Color ColorFromString(string str) => str.Length == 8 && Color.TryParse("#" + str, out var color) ? color : Color.White;

    protected override void Awake()
    {
        SceneSingleton<EnvColorEffect>.Register(this);
        Listen(QualitySettingsButton.OnQualityLevelChanged, QualityLevelChanged);
    }

    private void Animate(ColorSet? colorSet, float duration, float timePosition, bool showInMenu)
    {
        if (colorSet is null) return;
        (CurrentColorSet, showsMenu) = (colorSet, showInMenu);
        colorManager.Apply(colorSet, duration, initShadowDistance, timePosition, showInMenu);
        colorSetChanged.Raise();
    }

    private void QualityLevelChanged(int value)
    {
        if (CurrentColorSet is null || showsMenu) return;
        foreach (var (material, look) in CurrentColorSet.MaterialColors)
            if (ColorManager.Painted(material) is { } painted) ColorManager.LoadShader(CurrentColorSet, painted, look);
    }
}
