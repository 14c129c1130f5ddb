using System.Collections.Concurrent;
using System.Numerics;

namespace Segno.Engine;

/// <summary>The shaders by the names that materials use.</summary>
public static class Shaders
{
    /// <summary>Solid colour in the light of the scene: the course and all scenery.</summary>
    public const string Diffuse = "Ostrel/Vertex/Simple Diffuse (Color-mat)";

    /// <summary>As <see cref="Diffuse"/>, but darker towards the lower edge of the picture, behind the <see cref="SceneLook.Head"/>.</summary>
    public const string Scenery = "Scenery";

    /// <summary>As <see cref="Scenery"/>, but it stands out around the next turns. The shape "Lane" is drawn darker where the line has been.</summary>
    public const string Path = "Path";

    /// <summary>Lit, with a gleam and a glow of its own.</summary>
    public const string Glowing = "Mobile/Bumped Specular Emissive Colour";

    /// <summary>Colour and picture as they are, fogged.</summary>
    public const string Unlit = "Unlit";

    public const string Sprite = "Sprite";
    public const string Trail = "Trail";
    public const string Particle = "Particle";

    /// <summary>Particles that add their light to what lies behind them.</summary>
    public const string ParticleAdditive = "Particle Additive";

    /// <summary>Light in the lens: what <see cref="LensFlare"/> draws with.</summary>
    public const string Flare = "Flare";

    /// <summary>
    /// Water in facets, which take the light as if they were "_Relief" times as steep: "_Color", clearer by its alpha, "_FoamColor" where it
    /// meets something and "_EdgeDepth", the depth at which its shores have gone, while <see cref="SoftShores"/> is on.
    /// </summary>
    public const string Water = "Water";

    /// <summary>The keyword that lets the edges of <see cref="Water"/> melt into what lies under them.</summary>
    public const string SoftShores = "WATER_EDGEBLEND_ON";

    public const string Interface = "Interface";

    /// <summary>As <see cref="Unlit"/>, but no fog reaches it: suns, moons and skies of one's own.</summary>
    public const string Far = "Unlit Far";

    /// <summary>The picture without its colours, as far as "_EffectAmount" goes from 0 to 1.</summary>
    public const string Grey = "Grey";

    /// <summary>The picture in the colour "_TintColor", through which one sees as far as its alpha allows.</summary>
    public const string Tinted = "Tinted";

    /// <summary>For <see cref="Mesh.Lines"/>: lines "_Width" units wide that keep at least a pixel from afar.</summary>
    public const string Wire = "Wire";

    /// <summary>
    /// Lit, with a band of "_ScanColor", "blendSpacing" wide, where the depth in the space "targetLocalPosM4" is "maxForwardTargetPos".
    /// </summary>
    public const string Scanning = "Mobile/Scanning";

    /// <summary>
    /// Lit inside a ball about "_PointPos", whose last number squared is its radius; outside only "_Darkness" of the colour is left, and its
    /// edges glow in "_EdgeColor".
    /// </summary>
    public const string ColorPoint = "Color Point";

    /// <summary>Lit, with ripples of light of "_CausticColor" that wander over it, as under water; "_CausticScale" of them a unit.</summary>
    public const string Caustic = "Caustic";

    /// <summary>A flickering picture of light: "_ClipPower" lines to ten units of height, and a rim the thinner, the larger "_RimPower" is.</summary>
    public const string Hologram = "Hologram";

    /// <summary>
    /// From "_Color", which the fog should share, to "_TopColor", between the heights "_Low" and "_High" of the view: 0 is the horizon, -1
    /// straight below, 1 straight above. "_Stars" of 0 to 1 come out above; they and a panorama as texture turn by "_Rotation" degrees.
    /// </summary>
    public const string Sky = "Sky";

    /// <summary>Blurs a picture.</summary>
    public const string Blur = "Custom/Postprocessing/Gauss 5x5 Optimized";

    /// <summary>From "_SharpTex" at a "_LerpVal" of 0 to a soft picture at 1.</summary>
    public const string BlurTransition = "Blur Transition";

    /// <summary>
    /// One pass over a picture seen through water, sideways or upwards as "offsets" says; it takes one of each. "_UnderwaterColorFade" of the
    /// colour "_DepthColor" come in between.
    /// </summary>
    public const string Underwater = "Underwater";

    /// <summary>The shader that <see cref="EdgeDetection"/> draws with.</summary>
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

    /// <summary>Switches a way of drawing that all materials of a shader share, such as <see cref="SoftShores"/>.</summary>
    public static void SetKeyword(string keyword, bool isOn)
    {
        if (isOn) Keywords.Add(keyword);
        else Keywords.Remove(keyword);
    }

    internal static bool IsOn(string keyword) => keyword.Length == 0 || Keywords.Contains(keyword);

    /// <summary>Null and, the first time, a log line when there is none.</summary>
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

/// <summary>The facts that the engine must know of a shader, and the file that holds it, with its switches.</summary>
internal sealed record ShaderInfo(string Name, string File, string Switches = "")
{
    private static int made;

    public int Number { get; } = Interlocked.Increment(ref made);

    /// <summary>Blended over what lies behind it, and therefore drawn from back to front.</summary>
    public bool IsTransparent { get; init; }

    /// <summary>Adds light and covers nothing.</summary>
    public bool IsGlow { get; init; }

    /// <summary>Wants to know how far the solid things behind it are.</summary>
    public bool ReadsDepth { get; init; }

    /// <summary>The switch that must be on for that; empty where it always is.</summary>
    public string DepthKeyword { get; init; } = "";

    /// <summary>Whether the light of lamps falls on it.</summary>
    public bool IsLit => File is "diffuse" or "glowing";

    /// <summary>One more switch, for materials that need what it brings: each pixel would pay for it, seen or not.</summary>
    public string Option { get; init; } = "";

    public Predicate<Material> IsChosen { get; init; } = static _ => false;

    /// <summary>Properties beyond colour and picture, with their values where a material sets none.</summary>
    public Dictionary<string, Vector4> Defaults { get; } = [];
}
