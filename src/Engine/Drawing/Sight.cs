using System.Numerics;

namespace Segno.Engine;

/// <summary>Checks by ray casts whether solid meshes hide a light from the camera. This works on every graphics device, and without one.</summary>
internal readonly struct Sight
{
    // The size of a light as a share of the image's height. Because of it, a light appears gradually from behind an edge.
    private const float LightSize = 0.03f;

    // Flares are drawn without a depth test, so any depth between 0 and 1 works.
    private const float QuadDepth = 0.5f;

    private static readonly Vector2[] Samples = [default,
        .. Enumerable.Range(0, 8).Select(static i => new Vector2(MathF.Cos(i * MathF.Tau / 8), MathF.Sin(i * MathF.Tau / 8)) * (i % 2 == 0 ? 1 : 0.6f))];

    private readonly Matrix4x4 toPicture, toWorld;
    private readonly List<Renderer> renderers;
    private readonly LayerMask layers;
    private readonly float aspect;

    public Sight(DrawPass pass, List<Renderer> renderers, LayerMask layers)
    {
        toPicture = pass.View * pass.Projection;
        Matrix4x4.Invert(toPicture, out toWorld);
        this.renderers = renderers;
        this.layers = layers;
        aspect = (float)pass.Area.Width / pass.Area.Height;
    }

    /// <summary>
    /// Converts a world position to the screen, -1 to 1 in both directions, with the depth as z. Returns false if the position is behind the
    /// camera or nearer than the near plane.
    /// </summary>
    public bool Find(Vector3 point, out Vector3 place)
    {
        var seen = Vector4.Transform(new Vector4(point, 1), toPicture);
        place = new Vector3(seen.X, seen.Y, seen.Z) / seen.W;
        return seen is { W: > 0, Z: > 0 };
    }

    public void FillQuad(Span<DrawVertex> quad, Vector2 middle, Vector2 reach, Rect area, Color color)
    {
        quad[0] = new(At(middle - reach, QuadDepth), new(area.X, area.Top), color);
        quad[1] = new(At(middle + reach * new Vector2(-1, 1), QuadDepth), new(area.X, area.Y), color);
        quad[2] = new(At(middle + reach, QuadDepth), new(area.Right, area.Y), color);
        quad[3] = new(At(middle + reach * new Vector2(1, -1), QuadDepth), new(area.Right, area.Top), color);
    }

    /// <summary>Returns the visible share of a light, 0 to 1. Solid objects within `radius` of the light do not hide it.</summary>
    public float ShareOf(Vector3 light, float radius)
    {
        Find(light, out var place);
        Span<(Vector3 From, Vector3 Way)> rays = stackalloc (Vector3, Vector3)[Samples.Length];
        for (var i = 0; i < rays.Length; i++)
        {
            var at = new Vector2(place.X, place.Y) + Samples[i] * new Vector2(LightSize / aspect, LightSize);
            var (from, to) = (At(at, 0), At(at, place.Z));
            rays[i] = (from, (to - from) * Math.Max(1 - radius / Vector3.Distance(from, to), 0));
        }

        var width = new Vector3(Vector3.Distance(rays[0].From + rays[0].Way, rays[1].From + rays[1].Way) * 2);
        var free = rays.Length;
        foreach (var renderer in renderers)
        {
            if (renderer is not MeshRenderer { Mesh: { } mesh } || !layers.Has(renderer.SceneObject.Layer) || renderer.IsInInterface) continue;
            var box = renderer.Bounds;
            if (!new Bounds(box.Center, box.Size + width).IsCrossed(rays[0].From, rays[0].Way)) continue;
            if (renderer.SharedMaterial is { Info.IsTransparent: true } or { Color.A: < 1 }
                || !Matrix4x4.Invert(renderer.Transform.LocalToWorld, out var toMesh))
                continue;
            for (var i = 0; i < free; i++)
            {
                if (!mesh.Stops(Vector3.Transform(rays[i].From, toMesh), Vector3.TransformNormal(rays[i].Way, toMesh))) continue;
                rays[i--] = rays[--free];
                if (free == 0) return 0;
            }
        }

        return (float)free / Samples.Length;
    }

    private Vector3 At(Vector2 place, float depth)
    {
        var point = Vector4.Transform(new Vector4(place, depth, 1), toWorld);
        return new Vector3(point.X, point.Y, point.Z) / point.W;
    }
}
