namespace Segno.Game;

/// <summary>The colours of a level, of the menu or of a part of the course: light, fog, background and materials.</summary>
[Authored]
[IgnoredMembers("DefaultShaders", "HeroShininess", "BackgroundShininess", "ObstaclesShininess", "AmbientIntensity", "AmbientColor", "CameraColor",
    "FogColor", "LightIntensity", "LightColor", "ShadowStrength", "ShadowDistance")]
public sealed class ColorSet
{
    public enum MaterialPropertyType { INT = 0, FLOAT = 1, COLOR = 2 }

    /// <summary>Whether this set can replace the initial colours of its level.</summary>
    public bool LevelFirstColorSet { get; set; }
    public MatColor[] matColors { get; set; } = [];

    /// <summary>The shader of all materials in `matColors` that name none.</summary>
    public string AndroidDefaultShader { get; set; } = Shaders.Diffuse;
    public string MenuColorSetName { get; set; } = "";
    public ShareColors ShareColor { get; set; }
    public CameraColors? gameCameraColors { get; set; }
    public CameraColors? menuCameraColors { get; set; }
    public CameraColors? halloweenCameraColors { get; set; }
    public Color SpritesColor { get; set; }
    public Color PercentTextsColor { get; set; }
    public Material? GradientMaterial { get; set; }
    public Material? HeadStoreBackgroundMaterial { get; set; }
    public ColorParams[] headColorParams2D { get; set; } = [];

    /// <summary>The light, fog and background of the course if the focused level is loaded, otherwise those of the menu.</summary>
    public CameraColors? GetCameraColors
    {
        get
        {
            var menu = LevelsController.INSTANCE.IsOpenHelloWeenColor ? halloweenCameraColors : menuCameraColors;
            return LevelsController.Focus.OrNull() is { AreResourcesLoaded: true } ? gameCameraColors : menu;
        }
    }

    /// <summary>
    /// The colour of each material. If a material has several entries, it keeps the position of the first one and the colour of the last one.
    /// </summary>
    public IReadOnlyDictionary<Material, MatColor> MaterialColors
    {
        get
        {
            var colors = new OrderedDictionary<Material, MatColor>();
            foreach (var color in matColors)
                if (color.Mat is { } material) colors[material] = color;
            return colors;
        }
    }

    /// <summary>Returns the colour for `colorType`, or white if the set does not contain it.</summary>
    public Color GetHeadColor(ColorType colorType)
    {
        foreach (var head in headColorParams2D)
            if (head.colorType == colorType) return head.color;
        return Color.White;
    }

    public Material? GetMat(string name) =>
        Array.Find(matColors, color => string.Equals(color.Mat?.Name, name, StringComparison.OrdinalIgnoreCase)).Mat;

    /// <summary>A material of the course and its colour. If `shader` is null, the material gets the default shader.</summary>
    public struct MatColor
    {
        public string propertyName;
        public Material? Mat;
        public Color Col;
        public string? shader;
        public MaterialProperty[]? materialProperties;
    }

    /// <summary>An additional value of a material. `type` decides which of the three values is used.</summary>
    public struct MaterialProperty
    {
        public string propertyName;
        public MaterialPropertyType type;
        public int intValue;
        public float floatValue;
        public Color colorValue;
    }

    /// <summary>Colours of the image that the player can share.</summary>
    public struct ShareColors
    {
        public static readonly ShareColors White = new()
        {
            TitleColor = Color.White,
            SubtitleColor = Color.White,
            RemixTitleColor = Color.White,
            ProgressBarColor = Color.White,
            ProgressBarFrameColor = Color.White,
            PercentTextColor = Color.White,
        };

        public Color TitleColor;
        public Color SubtitleColor;
        public Color RemixTitleColor;
        public Color ProgressBarColor;
        public Color ProgressBarFrameColor;
        public Color PercentTextColor;
    }

    /// <summary>Light, fog and background of a colour set.</summary>
    [Authored]
    public sealed class CameraColors
    {
        public float AmbientIntensity { get; set; }
        public Color AmbientColor { get; set; }
        public Color CameraColor { get; set; }
        public Color FogColor { get; set; }
        public float LightIntensity { get; set; }
        public Color LightColor { get; set; }
        public float ShadowStrength { get; set; }

        /// <summary>Factor for the default shadow distance. It has no visible effect, because the engine draws no shadows.</summary>
        public float ShadowDistance { get; set; }
    }

    /// <summary>A colour and its role.</summary>
    [IgnoredMembers("displayName")]
    public struct ColorParams
    {
        public ColorType colorType;
        public Color color;
    }
}
