namespace Segno.Game;

/// <summary>The look of a level, the menu or a stretch of the course: light, fog, background and materials.</summary>
[Authored]
public sealed class ColorSet
{
    public const string AndroidDefaultShader = Shaders.Diffuse;

    public enum MaterialPropertyType { INT = 0, FLOAT = 1, COLOR = 2 }

    /// <summary>The colours that a level begins with.</summary>
    public bool LevelFirstColorSet { get; set; }
    public MatColor[] matColors { get; set; } = [];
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

    /// <summary>Those of the run or those of the menu, whichever shows now.</summary>
    public CameraColors? GetCameraColors() => throw new NotImplementedException();
    public Color GetHeadColor(ColorType colorType) => throw new NotImplementedException();
    public Material? GetMat(string name) => throw new NotImplementedException();

    /// <summary>A material of the course with its colour; without a shader of its own it gets the usual one.</summary>
    public struct MatColor
    {
        public string propertyName;
        public Material? Mat;
        public Color Col;
        public string? shader;
        public MaterialProperty[]? materialProperties;
    }

    /// <summary>A further value of a material; only the one that its type names counts.</summary>
    public struct MaterialProperty
    {
        public string propertyName;
        public MaterialPropertyType type;
        public int intValue;
        public float floatValue;
        public Color colorValue;
    }

    /// <summary>Colours of the picture that a player shares.</summary>
    public struct ShareColors
    {
        public Color TitleColor;
        public Color SubtitleColor;
        public Color RemixTitleColor;
        public Color ProgressBarColor;
        public Color ProgressBarFrameColor;
        public Color PercentTextColor;
    }

    /// <summary>Light, fog and background. Whoever holds the same record sees its changes.</summary>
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

        /// <summary>Multiplies the usual distance.</summary>
        public float ShadowDistance { get; set; }
    }

    /// <summary>A colour of the head in the shop.</summary>
    public struct ColorParams
    {
        public ColorType colorType;
        public Color color;
    }
}
