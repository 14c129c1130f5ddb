/*
 * Keeps one set of materials for a garden scene and describes nine palettes that recolour those
 * same materials. Reading the list of palettes runs each row of colour texts through one helper,
 * which parses them and pairs each material with its colour, next to the values for camera, fog
 * and light. The materials are created once per instance, so a scene has to be built from the same
 * instance whose palettes are applied to it. The list is built anew at each reading, so keep the
 * result if it is needed repeatedly.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the garden, and their colours from the dark before dawn to noon.</summary>
internal sealed class SpringColors
{
    /// <summary>
    /// Comes from the course builder, while the other materials are created here. None of them gets
    /// a colour here; the colours are in the palettes.
    /// </summary>
    public Material Path { get; } = CourseBuilder.Material("Ground");

    /// <summary>The ground, its lighter patches, and the shadows on it.</summary>
    public Material Lawn { get; } = new(Shaders.Diffuse, "Lawn");
    public Material Meadow { get; } = new(Shaders.Diffuse, "Meadow");
    public Material Shade { get; } = new(Shaders.Diffuse, "Shade");

    public Material Leaf { get; } = new(Shaders.Diffuse, "Leaf");

    /// <summary>The strong colour of most flowers, the pale one of the others, and that of their hearts.</summary>
    public Material Petal { get; } = new(Shaders.Diffuse, "Petal");
    public Material Pale { get; } = new(Shaders.Diffuse, "Pale");
    public Material Heart { get; } = new(Shaders.Diffuse, "Heart");

    /// <summary>One for each phrase; the tables know the first.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Set(mist: "#0D3A42", lawn: "#0B3638", meadow: "#0F4746", shade: "#072629", path: "#D4708C", leaf: "#1F7F62", petal: "#FF5F96", pale: "#F7B9CC", heart: "#FFD05A", dim: "#5FA0B0"),
        Set(mist: "#1E7A68", lawn: "#12584A", meadow: "#1B6E58", shade: "#0B3F38", path: "#FF9C88", leaf: "#38AA70", petal: "#FF4484", pale: "#FFDCE6", heart: "#FFCF3A", dim: "#6FB0A0"),
        Set(mist: "#8ED27A", lawn: "#23855A", meadow: "#34A066", shade: "#15624A", path: "#FFC861", leaf: "#6CCB58", petal: "#FF4F7E", pale: "#FFF0E4", heart: "#FFD43A", dim: "#80B8A0"),
        Set(mist: "#4CCFD0", lawn: "#0B7F98", meadow: "#1C97AB", shade: "#08637C", path: "#FF8A74", leaf: "#5DCB74", petal: "#FF9CC4", pale: "#FFEFF5", heart: "#FFD84A", dim: "#70B8D0"),
        Set(mist: "#56459F", lawn: "#35286F", meadow: "#433488", shade: "#251B55", path: "#BCA0F4", leaf: "#5C6FD0", petal: "#58E0DC", pale: "#DCD4FF", heart: "#FFE07A", dim: "#8080E0"),
        Set(mist: "#F08AB0", lawn: "#8C2F7C", meadow: "#A33F8C", shade: "#66205F", path: "#FFC45A", leaf: "#C4DC4C", petal: "#FF7FB4", pale: "#FFE6F0", heart: "#FFE05A", dim: "#B080D0"),
        Set(mist: "#DDF27A", lawn: "#86C72F", meadow: "#9CD845", shade: "#5A9C26", path: "#C5146C", leaf: "#4AA836", petal: "#FF4C9C", pale: "#FFF4F8", heart: "#FFC01F", dim: "#90C070"),
        Set(mist: "#FFE58A", lawn: "#FFBE32", meadow: "#FFCE52", shade: "#DE941C", path: "#8C1E8E", leaf: "#78B82E", petal: "#FF4A7C", pale: "#FFF8EA", heart: "#7C3A1C", dim: "#E0A060"),
        Set(mist: "#C2F2D6", lawn: "#4CC07C", meadow: "#66D090", shade: "#2C9664", path: "#E02A70", leaf: "#2E9A54", petal: "#FF6FA8", pale: "#FFF4F8", heart: "#FFC62E", dim: "#80C8A0"),
    ];

    /// <summary>
    /// All parameters are strings, so two swapped colours would still compile; the calls name their
    /// arguments for that reason. A further material needs a property, a parameter here and an
    /// entry in `matColors`.
    /// </summary>
    private ColorSet Set(string mist, string lawn, string meadow, string shade, string path, string leaf, string petal, string pale, string heart, string dim)
    {
        // The mist colours both background and fog, so distant things fade into the backdrop: the
        // first palette uses #0D3A42 for both. Only the ambient colour takes `dim`; the
        // intensities and the shadow distance are equal in all palettes.
        var camera = new ColorSet.CameraColors
        {
            AmbientIntensity = 0.24f, AmbientColor = Read(dim), CameraColor = Read(mist), FogColor = Read(mist),
            LightIntensity = 0.92f, LightColor = Color.White, ShadowStrength = 0.9f, ShadowDistance = 60,
        };
        // Game and menu get the same camera values, and the percent texts share the petals'
        // colour.
        return new()
        {
            gameCameraColors = camera,
            menuCameraColors = camera,
            PercentTextsColor = Read(petal),
            matColors = [Paint(Path, path), Paint(Lawn, lawn), Paint(Meadow, meadow), Paint(Shade, shade), Paint(Leaf, leaf), Paint(Petal, petal), Paint(Pale, pale), Paint(Heart, heart)],
        };
    }

    /// <summary>
    /// Name and shader are read from the material itself, so an entry cannot disagree with the
    /// material it recolours.
    /// </summary>
    private static ColorSet.MatColor Paint(Material material, string color) => new() { propertyName = material.Name, Mat = material, Col = Read(color), shader = material.Shader };

    /// <summary>
    /// A text that cannot be parsed throws when `Phrases` is read, not when the instance is
    /// created, and one bad text makes the whole list fail.
    /// </summary>
    private static Color Read(string text) => Color.TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour.");
}
