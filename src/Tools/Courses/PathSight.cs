using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Finds turns where the path is about as bright as the ground beside it, with the present light and fog. Colour-blind players, or players in
/// sunlight, could not see such turns.
/// </summary>
internal sealed class PathSight(LineOfSight sight)
{
    private const float MinContrast = 1.5f;

    // The duration in seconds for which the contrast may be low.
    private const float MaxFaint = 0.5f;

    // The minimum width of the path in world units. The trail to a diamond is narrower.
    private const float MinPath = 1.5f;
    private const float MinGround = 8;

    // Offsets from the middle of the turn, along the directions before and after it. All lie beyond the edge of the path.
    private static readonly Vector2[] Beside = [new(2.6f, 0), new(3.2f, 0.5f),
        new(2.6f, -1), new(0, -2.6f), new(-0.5f, -3.2f), new(1, -2.6f), new(2.4f, -2.4f)];

    private readonly SortedDictionary<float, (float Seconds, float Least)> faint = [];

    public IEnumerable<string> Problems => faint.Where(static turn => turn.Value.Seconds > MaxFaint).Select(static turn =>
        string.Create(CultureInfo.InvariantCulture,
            $"around the turn at {turn.Key:0.00} s one sees path and ground differ {turn.Value.Least:0.00} : 1 in brightness, less than {MinContrast} : 1"));

    /// <param name="there">The direction in which the line arrives at the turn. `on` is the direction in which it continues.</param>
    /// <param name="seconds">The time in seconds that this check stands for. Times with too little contrast are added up for each turn.</param>
    public void Look(float turn, Vector3 place, Vector3 there, Vector3 on, float seconds)
    {
        // A vehicle that carries the line cuts the corners.
        if (GameCharacter.Instance is { IsCarried: true }) return;
        // Turns are stored at the height of the head's centre, half a unit above the path.
        place.Y -= 0.5f;
        if (SeenAt(place) is not { Width: >= MinPath and < MinGround } path) return;
        float[] ground =
        [
            .. Beside.Select(way => SeenAt(place + there * way.X + on * way.Y)).OfType<(float Width, float Brightness)>()
                .Where(static seen => seen.Width >= MinGround).Select(seen => Contrast.Between(path.Brightness, seen.Brightness)).Order(),
        ];
        if (ground.Length <= Beside.Length / 2) return;
        var contrast = ground[ground.Length / 2];
        if (contrast >= MinContrast) return;
        var before = faint.GetValueOrDefault(turn, (0, contrast));
        faint[turn] = (before.Item1 + seconds, Math.Min(before.Item2, contrast));
    }

    // Returns the width and the brightness of the surface at a position, as the camera sees it. Returns null if there is only light or nothing.
    private (float Width, float Brightness)? SeenAt(Vector3 place)
    {
        var eye = Camera.Main!.Transform.Position;
        return SeenFrom(eye, Vector3.Normalize(place - eye)) is var (width, color) ? (width, Contrast.Brightness(color)) : null;
    }

    // Returns the width and the colour of the first surface that a ray hits. A large shadow is no surface: it only darkens the ground below.
    private (float Width, Color Color)? SeenFrom(Vector3 eye, Vector3 way)
    {
        const float step = 0.005f;
        var far = Camera.Main!.Far;
        if (sight.Cast(eye, way * far, far) is not { } hit || hit.Collider.SceneObject.Get<MeshRenderer>() is not { } surface) return null;
        var (material, size) = (surface.SharedMaterial, surface.Mesh.Bounds.Size * Vector3.Abs(surface.Transform.WorldScale));
        if (material.Shader is Shaders.ParticleAdditive) return null;
        var width = Math.Min(size.X, size.Z);
        if (material.Shader is not Shaders.Particle || width < MinGround) return (width, Seen(material, hit.Point, hit.Normal));
        return SeenFrom(hit.Point + step * way, way) is var (below, color) ? (below, Color.Lerp(color, material.Color, material.Color.A)) : null;
    }

    // Calculates the colour on the screen approximately as the shaders do.
    private static Color Seen(Material material, Vector3 place, Vector3 normal)
    {
        if (material.Shader is Shaders.Sky or Shaders.Far) return material.Color;
        var away = Vector3.Dot(place - Camera.Main!.Transform.Position, Camera.Main.Transform.Forward);
        var clear = material.Shader is Shaders.Unlit ? material.Color : Lit(material.Color, normal);
        var haze = (away - SceneLook.FogStart) / (SceneLook.FogEnd - SceneLook.FogStart);
        if (material.Shader is Shaders.Path && SceneLook.Head is { } head)
            clear *= 1 + 0.18f * SceneLook.PathLift * Math.Clamp(1 - MathF.Abs((place.Z - head.Z) * 0.1f - 1), 0, 1);
        return Color.Lerp(clear, SceneLook.FogColor, haze);
    }

    private static Color Lit(Color color, Vector3 normal)
    {
        var sun = EnvColorEffect.INSTANCE!.MainLight!;
        var shade = SceneLook.AmbientIntensity * (0.85f + 0.15f * normal.Y);
        var shine = sun.Intensity * Maths.Lerp(1, 0.5f - 0.5f * Vector3.Dot(normal, sun.Transform.Forward), sun.ShadowStrength);
        var lit = color * Color.From(SceneLook.AmbientColor.ToVector() * shade + sun.Color.ToVector() * shine);
        return new(Math.Min(lit.R, 1), Math.Min(lit.G, 1), Math.Min(lit.B, 1));
    }
}
