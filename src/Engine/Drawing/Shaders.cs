using System.Collections.Concurrent;
using System.Numerics;

namespace Segno.Engine;

/// <summary>The names of the shaders, as materials use them.</summary>
public static class Shaders
{
    /// <summary>A lit surface without highlights.</summary>
    public const string Diffuse = "Ostrel/Vertex/Simple Diffuse (Color-mat)";

    /// <summary>Like <see cref="Diffuse"/>, but darker between the line's head and the lower edge of the image.</summary>
    public const string Scenery = "Scenery";

    /// <summary>
    /// Like <see cref="Scenery"/>, but brighter or darker around the next turns. Meshes with the shape "Lane" are darker where the line has passed.
    /// </summary>
    public const string Path = "Path";

    /// <summary>A lit surface with a specular highlight and emission.</summary>
    public const string Glowing = "Mobile/Bumped Specular Emissive Colour";

    /// <summary>Colour and texture without light, but with fog.</summary>
    public const string Unlit = "Unlit";

    public const string Sprite = "Sprite";
    public const string Trail = "Trail";
    public const string Particle = "Particle";

    /// <summary>Particles whose colour is added to the background.</summary>
    public const string ParticleAdditive = "Particle Additive";

    /// <summary>The shader of <see cref="LensFlare"/>.</summary>
    public const string Flare = "Flare";

    /// <summary>
    /// Water that reflects light as if its waves were "_Relief" times as steep. A lower alpha of "_Color" makes it more transparent. While
    /// <see cref="SoftShores"/> is on, the water fades where it meets objects, with a rim of "_FoamColor" where objects are less than "_EdgeDepth" units
    /// behind its surface.
    /// </summary>
    public const string Water = "Water";

    /// <summary>The keyword that fades the edges of <see cref="Water"/> into the ground below.</summary>
    public const string SoftShores = "WATER_EDGEBLEND_ON";

    public const string Interface = "Interface";

    /// <summary>Like <see cref="Unlit"/>, but without fog, for example for suns and moons.</summary>
    public const string Far = "Unlit Far";

    /// <summary>A texture in shades of grey. An "_EffectAmount" of 0 keeps the colours, 1 removes them.</summary>
    public const string Grey = "Grey";

    /// <summary>A texture in the colour "_TintColor", whose alpha makes it transparent.</summary>
    public const string Tinted = "Tinted";

    /// <summary>The shader for <see cref="Mesh.Lines"/>. Lines are "_Width" world units wide. Distant lines stay about one pixel wide.</summary>
    public const string Wire = "Wire";

    /// <summary>
    /// A lit surface with a coloured band across it. "_ScanColor" is the colour of the band and "blendSpacing" its width in units. The band lies at
    /// the depth "maxForwardTargetPos", measured in the coordinate system "targetLocalPosM4".
    /// </summary>
    public const string Scanning = "Mobile/Scanning";

    /// <summary>
    /// A lit surface that is darker outside a sphere. The xyz of "_PointPos" are the centre, and the square of the w is the radius. Outside, "_Darkness"
    /// is the share of the colour that is left. The rim glows in "_EdgeColor".
    /// </summary>
    public const string ColorPoint = "Color Point";

    /// <summary>A lit surface with moving ripples of "_CausticColor", as under water. A larger "_CausticScale" makes the ripples smaller.</summary>
    public const string Caustic = "Caustic";

    /// <summary>
    /// A hologram with moving horizontal lines. "_ClipPower" is the number of lines in ten units of height. A larger "_RimPower" makes its rim
    /// thinner.
    /// </summary>
    public const string Hologram = "Hologram";

    /// <summary>
    /// A sky with a colour gradient, from "_Color" at the height "_Low" to "_TopColor" at the height "_High". A height of 0 is the horizon, 1 is
    /// straight up. "_Stars" is the brightness of stars, 0 to 1. "_Rotation" rotates the stars and the panorama texture, in degrees.
    /// </summary>
    public const string Sky = "Sky";

    /// <summary>
    /// A distant solid object without fog, lit from the upper left. Its colour goes from "_Color" on the dark side to "_TopColor" on the bright one.
    /// "_Low" and "_High" are the brightness, -1 to 1, at which the gradient begins and ends.
    /// </summary>
    public const string FarSolid = "Far Solid";

    public const string Blur = "Custom/Postprocessing/Gauss 5x5 Optimized";

    /// <summary>Blends from the sharp image "_SharpTex" to the blurred one. "_LerpVal" is the share of the blurred image, 0 to 1.</summary>
    public const string BlurTransition = "Blur Transition";

    /// <summary>
    /// Shows an image as if through water. Use it twice, with a horizontal and a vertical direction in "offsets". Each pass blends in "_DepthColor".
    /// </summary>
    public const string Underwater = "Underwater";

    /// <summary>The shader of <see cref="EdgeDetection"/>.</summary>
    public const string Edges = "Edges";

    internal const string Depth = "Depth";

    private static readonly Dictionary<string, ShaderInfo> Table = new ShaderInfo[]
    {
        new(Diffuse, "diffuse"),
        new(Scenery, "diffuse", "RECEDES"),
        new(Path, "diffuse", "RECEDES PATH"),
        new("Mobile/Diffuse(Color-mat)", "diffuse"),
        new("Ostrel/Vertex/World Space Fog v6", "diffuse"),
        new("Ostrel/Surface/World Space Fog v4", "diffuse"),
        new(Glowing, "glowing") { Defaults = { ["_EmissionColor"] = new(0, 0, 0, 1), ["_EmissionIntensity"] = new(1), ["_Shininess"] = new(0.3f) } },
        new(Unlit, "flat", "FOG"),
        new(Sprite, "flat", "FOG") { IsTransparent = true },
        new(Trail, "flat", "FOG") { IsTransparent = true },
        new(Particle, "flat", "FOG") { IsTransparent = true },
        new(ParticleAdditive, "flat", "FOG ADDITIVE") { IsTransparent = true, IsGlow = true },
        new(Interface, "flat") { IsTransparent = true },
        new(Far, "flat"),
        new(Grey, "flat", "GREY") { IsTransparent = true, Defaults = { ["_EffectAmount"] = Vector4.One } },
        new(Tinted, "flat", "TINTED") { IsTransparent = true, Defaults = { ["_TintColor"] = Vector4.One } },
        new(Wire, "wire") { Defaults = { ["_Width"] = new(0.04f) } },
        new(Scanning, "glowing", "SCANNED") { Defaults = { ["_ScanColor"] = Vector4.One, ["_Shininess"] = new(0.3f), ["blendSpacing"] = new(10) } },
        new(ColorPoint, "glowing", "POINTED") { Defaults = { ["_Darkness"] = new(0.08f), ["_EdgeColor"] = new(0, 0, 0, 1), ["_Shininess"] = new(0.3f) } },
        new(Caustic, "glowing", "RIPPLED") { Defaults = { ["_CausticColor"] = Vector4.One, ["_CausticScale"] = new(0.6f), ["_Shininess"] = new(0.3f) } },
        new(Hologram, "hologram") { IsTransparent = true, Defaults = { ["_ClipPower"] = new(60), ["_RimPower"] = new(1.5f) } },
        new(Underwater, "underwater") { Defaults =
        {
            ["_DepthColor"] = new(0.086f, 0.216f, 0.714f, 1),
            ["_UnderwaterColorFade"] = new(0.125f),
            ["offsets"] = new(0.3f, 0, 0, 0)
        } },
        new(Sky, "sky")
        {
            Option = "STARS",
            IsChosen = static sky => sky.GetFloat("_Stars") > 0,
            Defaults = { ["_TopColor"] = Vector4.One, ["_Low"] = Vector4.Zero, ["_High"] = new(0.5f) }
        },
        new(FarSolid, "sky", "ROUND") { Defaults = { ["_TopColor"] = Vector4.One, ["_Low"] = new(-0.6f), ["_High"] = new(0.9f) } },
        new(Blur, "blur"),
        new(BlurTransition, "blur", "TRANSITION"),
        new(Flare, "flat", "ADDITIVE") { IsTransparent = true, IsGlow = true },
        new(Water, "water")
        {
            Option = "DEPTH",
            IsChosen = static _ => IsOn(SoftShores),
            IsTransparent = true,
            ReadsDepth = true,
            DepthKeyword = SoftShores,
            Defaults = { ["_FoamColor"] = Vector4.One, ["_EdgeDepth"] = new(0.6f), ["_Shininess"] = new(0.6f), ["_Relief"] = Vector4.One }
        },
        new(Edges, "edges", "DEPTH")
        {
            ReadsDepth = true,
            Defaults =
            {
                ["_EdgeExponent"] = Vector4.One,
                ["_SampleDistance"] = Vector4.One,
                ["_SensitivityDepth"] = Vector4.One,
                ["_BackgroundColor"] = Vector4.One
            }
        },
        new(Depth, "depth"),
    }.ToDictionary(shader => shader.Name);

    private static readonly ConcurrentDictionary<string, bool> Missed = new();
    private static readonly HashSet<string> Keywords = [];

    public static bool Has(string name) => Table.ContainsKey(name);

    /// <summary>Turns a shader feature on or off for all materials, such as <see cref="SoftShores"/>.</summary>
    public static void SetKeyword(string keyword, bool isOn)
    {
        if (isOn) Keywords.Add(keyword);
        else Keywords.Remove(keyword);
    }

    internal static bool IsOn(string keyword) => keyword.Length == 0 || Keywords.Contains(keyword);

    /// <summary>Returns the properties of a shader, or null if the name is unknown. An unknown name is logged once.</summary>
    internal static ShaderInfo? Find(string name)
    {
        if (Table.TryGetValue(name, out var shader)) return shader;
        if (Missed.TryAdd(name, true)) Log.Warning($"There is no shader \"{name}\"");
        return null;
    }

    internal static void Reset()
    {
        Missed.Clear();
        Keywords.Clear();
    }
}

/// <summary>A shader: its file, the keywords with which the file is compiled, and its properties.</summary>
internal sealed record ShaderInfo(string Name, string File, string Switches = "")
{
    private static int made;

    public int Number { get; } = Interlocked.Increment(ref made);

    /// <summary>Whether the shader draws transparent surfaces.</summary>
    public bool IsTransparent { get; init; }

    /// <summary>Whether world objects with this shader are drawn only if <see cref="Quality.HasGlow"/> is true. The interface ignores this.</summary>
    public bool IsGlow { get; init; }

    /// <summary>Whether the shader can read the depth texture.</summary>
    public bool ReadsDepth { get; init; }

    /// <summary>The keyword that must be on for the shader to read the depth texture; empty if none is necessary.</summary>
    public string DepthKeyword { get; init; } = "";

    /// <summary>Whether point lights affect the shader.</summary>
    public bool IsLit => File is "diffuse" or "glowing";

    /// <summary>An additional shader keyword. It costs time at every pixel, so only materials that `IsChosen` accepts use it.</summary>
    public string Option { get; init; } = "";

    public Predicate<Material> IsChosen { get; init; } = static _ => false;

    /// <summary>The default values of the properties. Except for the main colour, properties without an entry start at 0.</summary>
    public Dictionary<string, Vector4> Defaults { get; } = [];
}
