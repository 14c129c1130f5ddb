namespace Segno.Game;

/// <summary>Creates materials for heads and tails. Colours are "RRGGBB", or "RRGGBBAA" for transparent materials.</summary>
internal static class HeadPaint
{
    public static Color Read(string color) => Palette.Read("#" + color);

    public static Material Matte(string color) => new(Shaders.Diffuse, color) { Color = Read(color) };

    public static Material[] All(ReadOnlySpan<string> colors)
    {
        var paints = new Material[colors.Length];
        for (var i = 0; i < paints.Length; i++) paints[i] = Matte(colors[i]);
        return paints;
    }

    /// <summary>A glossy material that can also glow in the dark.</summary>
    public static Material Glossy(string color, float glow = 0, float shine = 0.5f)
    {
        var material = new Material(Shaders.Glowing, color) { Color = Read(color) };
        material.SetColor("_EmissionColor", Read(color));
        material.SetFloat("_EmissionIntensity", glow);
        material.SetFloat("_Shininess", shine);
        return material;
    }
}
