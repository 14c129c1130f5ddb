/*
 * Converts materials to and from a flat JSON object in which fixed members stand beside shader
 * properties. Read creates the material from its shader, then sends each other member to a setter,
 * chosen by name first and by JSON kind second. Write does the reverse. DataText converts the
 * values, and Resources translates between textures and their paths.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Segno.Engine;

/// <summary>
/// Reads and writes materials as text: <c>{ "shader": "Unlit", "_Color": "#FF8800", "_MainTex": "pictures/wood", "_Gloss": 0.5, "_Wind": [1, 0, 0, 2]
/// }</c>.
/// </summary>
internal static class MaterialText
{
    public static Material Read(JsonElement json, string name)
    {
        // The constructor needs the shader, so it is fetched before the loop, wherever it stands
        // in the object.
        var material = new Material(json.TryGetProperty("shader", out var shader)
            ? shader.GetString()!
            : throw new FormatException("a material needs a shader"),
            name);
        foreach (var entry in json.EnumerateObject())
        {
            var value = entry.Value;
            // The order of the cases matters: fixed names come before the kinds, and colours
            // before textures, because both are strings.
            switch (entry.Name, value.ValueKind)
            {
                case ("shader", _): break;
                case ("name", _): material.Name = value.GetString()!; break;
                case ("offset", _): material.TextureOffset = (Vector2)DataText.Read(value, typeof(Vector2)); break;
                case ("scale", _): material.TextureScale = (Vector2)DataText.Read(value, typeof(Vector2)); break;
                case (_, JsonValueKind.Number): material.SetFloat(entry.Name, value.GetSingle()); break;
                case (_, JsonValueKind.Array): material.SetVector(entry.Name, (Vector4)DataText.Read(value, typeof(Vector4))); break;
                case (_, JsonValueKind.String) when IsColor(value.GetString()!):
                    material.SetColor(entry.Name, (Color)DataText.Read(value, typeof(Color)));
                    break;
                case (_, JsonValueKind.String): material.SetTexture(entry.Name, Resources.Load<Texture>(value.GetString()!)); break;
                default: throw new FormatException($"{value.GetRawText()} is no value for {entry.Name}");
            }
        }

        return material;
    }

    public static JsonObject Write(Material material)
    {
        var json = new JsonObject { ["shader"] = material.Shader };
        if (material.TextureOffset != Vector2.Zero) json["offset"] = DataText.Write(material.TextureOffset);
        if (material.TextureScale != Vector2.One) json["scale"] = DataText.Write(material.TextureScale);
        // Sorting makes equal materials give the same text, whatever order the properties are kept
        // in.
        foreach (var (property, value) in material.Properties.OrderBy(entry => entry.Key, StringComparer.Ordinal))
            json[property] = value is not Texture texture ? DataText.Write(value)
                : Resources.PathOf(texture) ?? throw new FormatException($"{property} of material {material.Name} shows a texture that is no file");
        return json;
    }

    /// <summary>
    /// "#FF8800" and "0.5 0.25 1.5 1" are colours. "2d/wood" also begins with a digit, but its
    /// slash makes it a texture path.
    /// </summary>
    private static bool IsColor(string text) => text is ['#' or '-' or (>= '0' and <= '9'), ..] && !text.Contains('/');
}
