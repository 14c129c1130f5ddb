using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Paintings of the mud. Nothing else is brown.</summary>
internal sealed class ParkMud(ParkPaints paints)
{
    /// <summary>Fills the lower part of the page with mud, up to about the height `top`.</summary>
    /// <param name="calm">The distance from the middle up to which no light is on the mud.</param>
    public void Add(SceneObject page, float top, float calm = 0)
    {
        const float wave = 5.5f, left = -22, right = 22;
        List<Vector2> edge = [];
        for (var x = left; x <= right; x += wave) edge.AddRange([new(x, top + 0.16f * MathF.Sin(1.7f * x)), new(x + wave / 2, top - 0.2f)]);
        page.Draw(0, paints.Mud, [.. Soft([.. edge]), new(right + wave / 2, -12), new(left, -12)]);
        foreach (var (x, y, length) in new[] { (-4.9f, -1, 2.6f), (3.6f, -0.7f, 1.9f), (-11, -1.4f, 4), (9, -1.8f, 4), (14.5f, -0.9f, 2.6f),
            (-15.5f, -4.6f, 3.6f), (12, -6.2f, 4.4f), (-8.6f, -7.5f, 3) })
        {
            if (MathF.Abs(x) < calm) continue;
            page.Dab(1, paints.MudLight, 0.34f, new(x, top + y), new(x + 0.5f * length, top + y - 0.3f), new(x + length, top + y));
            page.Dab(1, paints.MudLight, 0.24f, new(x + 0.5f * length, top + y - 0.75f), new(x + 0.75f * length, top + y - 0.9f),
                new(x + 1.05f * length, top + y - 0.7f));
        }
    }

    /// <summary>Draws a puddle that lies on the ground around the origin.</summary>
    public void AddPuddle(SceneObject part, int layer, float width, float height)
    {
        var (x, y) = (width / 2, height / 2);
        part.DrawCurved(layer, paints.Mud,
            Ink.Shape(Closed(Closed(new(-x, 0), new(-0.7f * x, 0.8f * y), new(-0.1f * x, 0.82f * y), new(0.5f * x, y), new(x, 0.1f * y),
                new(0.72f * x, -0.8f * y), new(0.1f * x, -0.84f * y), new(-0.6f * x, -y)))));
        part.Dab(layer + 1, paints.MudLight, 0.14f * height, new(-0.7f * x, 0.2f * y), new(-0.4f * x, 0.5f * y), new(0.1f * x, 0.5f * y));
    }

    /// <summary>Covers the part of a figure that is in the mud. The origin is the middle of the figure at the height of the mud.</summary>
    /// <param name="width">The width of the figure at this height.</param>
    public void AddHollow(SceneObject part, int layer, float width)
    {
        const float bottom = -4.6f;
        var half = width / 2;
        var deep = Math.Min(0.3f * half, 1);
        part.Draw(layer, paints.Mud, [.. Soft(new(-half - 1, 0.3f), new(-half, 0), new(-0.6f * half, -0.6f * deep), new(0, -0.8f * deep),
            new(0.6f * half, -0.6f * deep), new(half, 0), new(half + 1, 0.3f)), new(half + 1, bottom), new(-half - 1, bottom)]);
    }

    /// <summary>Draws waves at both sides of a figure that sinks. The origin is the middle of the figure at the height of the mud.</summary>
    public void AddWaves(SceneObject part, int layer, float width)
    {
        var half = width / 2;
        foreach (var (away, size) in new[] { (0.9f, 0.4f), (2, 0.3f) })
            part.DabBoth(layer, paints.MudLight, size, new(half + 0.5f * away, -0.3f * away), new(0.85f * half, -0.5f - 0.7f * away),
                new(0.4f * half, -0.8f - 0.8f * away));
    }

    /// <summary>Draws a bubble around the origin.</summary>
    public void AddBubble(SceneObject part, int layer, float radius)
    {
        part.Draw(layer, paints.Mud, Disc(default, radius));
        part.Dab(layer + 1, paints.MudLight, 0.3f * radius, new Vector2(-0.62f, -0.2f) * radius, new Vector2(-0.5f, 0.5f) * radius,
            new Vector2(0.3f, 0.72f) * radius);
    }

    /// <summary>Draws the place where a pole leads into the mud. The origin is the lower end of the pole.</summary>
    public void AddFoot(SceneObject part, int layer)
    {
        part.Draw(layer, paints.Mud, Oval(0, -0.1f, 1.1f, 0.5f));
        AddRings(part, layer + 1, 1, 2, 3.2f);
    }

    /// <summary>Draws the front half of rings around the origin. `sizes` are about half their widths.</summary>
    public void AddRings(SceneObject part, int layer, params IReadOnlyList<float> sizes)
    {
        foreach (var size in sizes)
            part.DrawCurved(layer, paints.MudLight, Ink.Stroke([.. Curve(new(-0.9f, 0.15f, 0.04f), new(-0.6f, -0.25f, 0.18f), new(0, -0.4f, 0.22f),
                new(0.6f, -0.25f, 0.18f), new(0.9f, 0.15f, 0.04f)).Select(joint => new Vector3(size * joint.X, size * joint.Y, joint.Z))]));
    }

    /// <summary>Draws the reflection of the moon around the origin.</summary>
    public void AddMoonlight(SceneObject part, int layer)
    {
        foreach (var (y, from, to) in new[] { (1.8f, -1.2f, 0.2f), (1.1f, -1.9f, -0.2f), (0.4f, -2.2f, -0.6f), (-0.3f, -2.2f, -0.4f), (-1, -1.8f, 0.6f),
            (-1.7f, -1, 1.4f) })
            part.Draw(layer, paints.MudLight, Oval((from + to) / 2, y, to - from, 0.46f));
    }

    /// <summary>Draws mud that splashes away from the origin.</summary>
    /// <param name="lobes">The angle and the length of each lobe. The angles increase.</param>
    public void AddSplash(SceneObject part, int layer, params IReadOnlyList<(float Angle, float Length)> lobes)
    {
        List<Vector2> edge = [];
        foreach (var (i, (angle, length)) in lobes.Index())
        {
            // The mud is narrow between a lobe and its drop.
            foreach (var (aside, away) in new[] { (-3.4f, 0.6f), (-4.6f, 0.9f), (0, 1), (4.6f, 0.9f), (3.4f, 0.6f) })
                edge.Add(Commas.At(angle + aside, away * length));
            var next = lobes[(i + 1) % lobes.Count];
            var gap = (next.Angle - angle + 360) % 360;
            edge.Add(Commas.At(angle + gap / 2, 0.46f * Math.Min(length, next.Length)));
            if (gap < 60) AddDrop(angle + 0.5f * gap, 0.84f * length, 0.05f * length);
        }

        part.DrawCurved(layer, paints.Mud, Ink.Shape(Closed(Closed([.. edge]))));

        void AddDrop(float angle, float away, float radius) => part.Draw(layer, paints.Mud, Disc(Commas.At(angle, away), radius));
    }
}
