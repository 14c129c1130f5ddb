using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Scenery for a fair. Most pieces face the player and move with the beat. The origin of most pieces is on the ground.</summary>
public static class Fair
{
    private const int Panels = 12;

    /// <summary>Builds a flag in the wind.</summary>
    public static SceneObject Flag(float beat, float height, Material pole, Material cloth)
    {
        const int strips = 4;
        var piece = new SceneObject("Flag");
        piece.Solid("Prism 5", new(0, height / 2, 0), new(height * 0.05f, height, height * 0.05f), pole);
        var (strip, end) = (height * 0.18f, piece.Part("Cloth", new(0, height * 0.78f, 0), new(0, 16, 0)));
        for (var i = 0; i < strips; i++)
        {
            end = end.Part("Strip", new(i == 0 ? 0 : strip, 0, 0)).Sways(i * beat / 4, beat, -1, new(0, 26, 0));
            end.Solid("Cube", new(strip / 2, 0, 0), new(strip * 1.04f, height * (0.4f - 0.03f * i), height * 0.02f), cloth);
        }

        return piece;
    }

    /// <summary>Builds pennants on a rope between two poles, in alternating colours.</summary>
    public static SceneObject Bunting(float beat, float width, float height, Material poles, params ReadOnlySpan<Material> cloths)
    {
        var piece = new SceneObject("Bunting");
        foreach (var side in new[] { -1, 1 }) piece.Solid("Prism 5", new(side * width / 2, height / 2, 0), new(0.16f, height, 0.16f), poles);
        var count = (int)(width / 0.8f);
        for (var i = 0; i < count; i++)
        {
            var (from, to) = (At(i), At(i + 1));
            var way = to - from;
            piece.Solid("Cube", (from + to) / 2, new(way.Length(), 0.05f, 0.05f), poles, new(0, 0, MathF.Atan2(way.Y, way.X) * Maths.Degrees));
            piece.Part("Pennant", (from + to) / 2)
                .Sways(i % 3 * beat / 3, beat, -1, new(22, 0, 0))
                .Board("-0.5,0 0.5,0 0,-1", default, 0.62f, 0.9f, 0.05f, cloths[i % cloths.Length]);
        }

        return piece;

        Vector3 At(int i)
        {
            var share = 2f * i / count - 1;
            return new(share * width / 2, height * (0.72f + 0.26f * share * share), 0);
        }
    }

    /// <summary>Builds a rope between two poles, `height` units high in the middle. `hang` adds the lamps or flags to the rope.</summary>
    public static SceneObject Festoon(float width, float height, int count, Material poles, Action<SceneObject, Vector3, int> hang)
    {
        var piece = new SceneObject("Festoon");
        foreach (var side in new[] { -1, 1 }) piece.Solid("Prism 5", new(side * width / 2, 0.6f * height, 0), new(0.14f, 1.2f * height, 0.14f), poles);
        for (var i = 0; i < count; i++)
        {
            var (from, to) = (At(i), At(i + 1));
            var way = to - from;
            piece.Solid("Cube", (from + to) / 2, new(way.Length(), 0.05f, 0.05f), poles, new(0, 0, MathF.Atan2(way.Y, way.X) * Maths.Degrees));
            hang(piece, (from + to) / 2, i);
        }

        return piece;

        Vector3 At(int i)
        {
            var share = 2f * i / count - 1;
            return new(share * width / 2, height * (1 + 0.2f * share * share), 0);
        }
    }

    /// <summary>Builds a stall, about `width` units wide, with a striped awning. Nothing moves.</summary>
    public static SceneObject Stall(float width, Material wood, Material counter, Material light, Material dark, params ReadOnlySpan<Material> goods)
    {
        var piece = new SceneObject("Stall");
        piece.Solid("Cube", new Vector3(0, 0.2f, -0.12f) * width, new Vector3(0.94f, 0.4f, 0.3f) * width, counter);
        piece.Solid("Cube", new Vector3(0, 0.42f, 0.3f) * width, new Vector3(0.94f, 0.84f, 0.08f) * width, wood);
        piece.Solid("Cube", new Vector3(0, 0.84f, -0.02f) * width, new Vector3(1.05f, 0.05f, 0.82f) * width, light, new(-22, 0, 0));
        // The dark stripes of the awning are a single shape, joined at the back.
        piece.Solid("Plate -0.5,0.5 -0.5,-0.5 -0.3,-0.5 -0.3,0.46 -0.1,0.46 -0.1,-0.5 0.1,-0.5 0.1,0.46 0.3,0.46 0.3,-0.5 0.5,-0.5 0.5,0.5",
            new Vector3(0, 0.84f, -0.02f) * width, new Vector3(1.06f, 0.07f, 0.83f) * width, dark, new(-22, 0, 0));
        for (var i = 0; i < goods.Length && i < 2; i++)
            piece.Solid("Crystal 6", new Vector3(0.44f * i - 0.22f, 0.46f, -0.16f) * width, new(0.26f * width), goods[i]);
        return piece;
    }

    /// <summary>Builds a parasol with rings of two colours over a table. Nothing moves.</summary>
    public static SceneObject Parasol(float width, Material pole, Material light, Material dark)
    {
        var piece = new SceneObject("Parasol");
        piece.Solid("Prism 5", new Vector3(0, 0.45f, 0) * width, new Vector3(0.05f, 0.9f, 0.05f) * width, pole);
        piece.Solid("Cylinder 12", new Vector3(0, 0.28f, 0) * width, new Vector3(0.5f, 0.05f, 0.5f) * width, light);
        foreach (var (ring, paint) in new[] { dark, light, dark }.Index())
        {
            // Each ring is slightly steeper than the one below, so that it covers the tip of that ring.
            var (size, height) = (1 - 0.32f * ring, 0.34f - 0.1f * ring);
            piece.Solid("Cone 12", new Vector3(0, 0.74f + 0.112f * ring + height / 2, 0) * width, new Vector3(size, height, size) * width, paint);
        }

        return piece;
    }

    /// <summary>Builds a round tent in two colours. Its roof swells on every second beat.</summary>
    public static SceneObject Tent(float beat, float width, float height, Material light, Material dark, Material? flag = null)
    {
        var piece = new SceneObject("Tent");
        var roof = piece.Part("Roof", new(0, height * 0.42f, 0)).Beats(0, beat * 2, -1, new(1.03f, 0.95f, 1.03f));
        var panel = roof.Canopy(width * 0.55f, height * 0.5f, light, dark);
        for (var i = 0; i < Panels; i++)
        {
            var side = piece.Part("Side", default, new(0, Turn(i), 0));
            side.Solid("Cube", new(0, height * 0.22f, -width * 0.48f), new(panel * 0.92f, height * 0.44f, 0.1f), i % 2 == 0 ? light : dark);
            side.Dissolve();
        }

        if (flag is not null) roof.Part("Top", new(0, height * 0.48f, 0)).Take(Flag(beat, height * 0.3f, dark, flag));
        return piece;
    }

    /// <summary>Adds a striped round roof to a part. Returns the width of a stripe at the edge of the roof.</summary>
    internal static float Canopy(this SceneObject part, float radius, float height, Material light, Material dark)
    {
        var (panel, slope) = (radius * MathF.Tan(MathF.PI / Panels) * 2.05f, new Vector2(radius, height));
        for (var i = 0; i < Panels; i++)
        {
            var side = part.Part("Panel", new(0, height, 0), new(0, Turn(i), 0));
            var roof = side.Part("Slope", default, new(90 + MathF.Atan2(slope.Y, slope.X) * Maths.Degrees, 180, 0));
            roof.Wedge(slope.Length(), panel, i % 2 == 0 ? light : dark);
            roof.Dissolve();
            side.Dissolve();
        }

        return panel;
    }

    /// <summary>Builds a Ferris wheel that turns by one gondola with each beat. The gondolas stay upright.</summary>
    public static SceneObject BigWheel(double time, float beat, int times, float radius, Material frame, params ReadOnlySpan<Material> gondolas)
    {
        var piece = BigWheel(radius, frame, gondolas);
        piece.Child("Wheel")!.Ticks(time, beat, times, new(0, 0, -360f / Gondolas(gondolas)), Ease.InOutSine);
        return piece;
    }

    /// <summary>Builds a Ferris wheel whose gondolas stay upright, whatever rotates its part "Wheel".</summary>
    public static SceneObject BigWheel(float radius, Material frame, params ReadOnlySpan<Material> gondolas)
    {
        var count = Gondolas(gondolas);
        var piece = new SceneObject("Big wheel");
        var middle = new Vector3(0, radius * 1.16f, 0);
        foreach (var side in new[] { -1, 1 })
            foreach (var face in new[] { -1, 1 })
                piece.Solid("Cube", new(side * radius * 0.28f, middle.Y / 2, face * radius * 0.16f),
                    new(radius * 0.06f, middle.Y * 1.06f, radius * 0.06f), frame, new(0, 0, side * 27));
        var wheel = piece.Part("Wheel", middle);
        wheel.Solid("Prism 8", default, new(radius * 0.24f, radius * 0.4f, radius * 0.24f), frame, new(90, 0, 0));
        for (var i = 0; i < count; i++)
        {
            var angle = 360f * i / count;
            var spoke = wheel.Part("Spoke", default, new(0, 0, angle));
            spoke.Solid("Cube", new(0, radius / 2, 0), new(radius * 0.04f, radius, radius * 0.04f), frame);
            foreach (var half in new[] { -1, 1 })
                spoke.Part("Rim", default, new(0, 0, half * 90f / count)).Solid("Cube", new(0, radius * MathF.Cos(MathF.PI / count / 2), 0),
                    new(radius * MathF.PI / count * 1.02f, radius * 0.07f, radius * 0.16f), frame);
            var place = new Vector3(-MathF.Sin(angle * Maths.Radians), MathF.Cos(angle * Maths.Radians), 0) * radius;
            var hook = wheel.Part("Hook", place);
            var gondola = piece.Part("Gondola", middle + place);
            gondola.Add<ParentChanger>(ride => (ride.OnStartTransformParent, ride.TrackParentPosition) = (hook.Transform, true));
            gondola.Solid("Prism 8", new(0, -radius * 0.18f, 0), new Vector3(0.3f, 0.18f, 0.3f) * radius, gondolas[i % gondolas.Length]);
            gondola.Solid("Cone 8", new(0, -radius * 0.01f, 0), new Vector3(0.34f, 0.1f, 0.34f) * radius, frame);
        }

        return piece;
    }

    /// <summary>
    /// Builds a wheel without a hub, partly sunk in the ground, so that a path can lead through. The wheel turns by one gondola with each beat.
    /// </summary>
    /// <param name="height">Height of the wheel's middle above the ground, less than its radius.</param>
    public static SceneObject GateWheel(double time, float beat, int times, float radius, float height,
        Material frame, Material lamp, params ReadOnlySpan<Material> gondolas)
    {
        const int segments = 28;
        var piece = new SceneObject("Gate wheel");
        var wheel = piece.Part("Wheel", new(0, height, 0)).Ticks(time, beat, times, new(0, 0, -360f / (2 * gondolas.Length)), Ease.InOutSine);
        for (var i = 0; i < segments; i++)
        {
            var part = wheel.Part("Segment", default, new(0, 0, 360f * i / segments));
            foreach (var (away, thick) in new[] { (1f, 0.034f), (0.91f, 0.026f) })
                part.Solid("Cube", new(0, away * radius, 0), new(1.02f * MathF.Tau * away * radius / segments, thick * radius, 0.05f * radius), frame);
            if (i % 2 == 0) part.Solid("Cube", new(0, 0.955f * radius, 0), new(0.02f * radius, 0.1f * radius, 0.03f * radius), frame, new(0, 0, 38));
            part.Solid("Crystal 6", new(0, radius, -0.03f * radius), new(0.064f * radius), lamp);
        }

        for (var i = 0; i < 2 * gondolas.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / gondolas.Length);
            var place = new Vector3(-sin, cos, 0) * 0.91f * radius;
            var hook = wheel.Part("Hook", place);
            var gondola = piece.Part("Gondola", new Vector3(0, height, 0) + place);
            gondola.Add<ParentChanger>(ride => (ride.OnStartTransformParent, ride.TrackParentPosition) = (hook.Transform, true));
            gondola.Solid("Prism 8", new(0, -0.12f * radius, 0), new Vector3(0.18f, 0.11f, 0.18f) * radius, gondolas[i % gondolas.Length]);
            gondola.Solid("Cone 8", new(0, -0.035f * radius, 0), new Vector3(0.21f, 0.07f, 0.21f) * radius, frame);
        }

        return piece;
    }

    private static float Turn(int panel) => 360f * (panel + 0.5f) / Panels;

    private static int Gondolas(ReadOnlySpan<Material> colors) => Math.Max(colors.Length, 6);

    /// <summary>Builds a crowd of small people, `width` units wide, who hop on the given notes. Three groups take turns.</summary>
    public static SceneObject Crowd(IReadOnlyList<double> notes, int count, float width, Material heads, params ReadOnlySpan<Material> clothes)
    {
        Material[] worn = [.. clothes];
        return Crowd(notes, count, width, (hop, place, i) =>
        {
            hop.Solid("Cone 6", place + new Vector3(0, 0.5f, 0), new(0.8f, 1.2f, 0.7f), worn[i % worn.Length]);
            hop.Solid("Crystal 6", place + new Vector3(0, 1.17f, 0), new(0.52f), heads);
        });
    }

    /// <summary>Builds a crowd of figures that hop on the given notes. The caller builds the figures.</summary>
    /// <param name="add">Adds the figure with the given number to its parent, at the given position.</param>
    public static SceneObject Crowd(IReadOnlyList<double> notes, int count, float width, Action<SceneObject, Vector3, int> add)
    {
        const int groups = 3;
        var piece = new SceneObject("Crowd");
        for (var group = 0; group < groups; group++)
        {
            var hop = piece.Part("Group", default).Answers(notes.Where((_, i) => i % groups == group).Select(static note => new PlayedNote(note, 0, 1)),
                static hop =>
                {
                    hop.move = new(0, 0.7f, 0);
                    hop.attack = 0.06f;
                    hop.release = 0.3f;
                });
            for (var i = group; i < count; i += groups)
                add(hop, new(width * (Any(i, 1) - 0.5f), 0, i * 1.7f / MathF.Max(width, 1) + 0.5f * Any(i, 2)), i);
        }

        return piece;
    }

    /// <summary>Builds a hot-air balloon that floats up and down in the air.</summary>
    /// <param name="stripes">Number of vertical stripes, an even number; 0 for a single belt around the balloon.</param>
    public static SceneObject AirBalloon(float beat, float size, float height, Material silk, Material stripe, Material basket, int stripes = 0)
    {
        var piece = new SceneObject("Air balloon");
        var balloon = piece.Part("Rock", new(0, height, 0)).Floats(0, beat * 3, -1, new(0, size * 0.2f, 0));
        balloon.Solid(stripes == 0 ? "Sphere 12" : "Sphere 20", new(0, size * 1.3f, 0), new(size * 1.4f, size * 1.5f, size * 1.4f), silk);
        if (stripes == 0) balloon.Solid("Cylinder 12", new(0, size * 1.3f, 0), new(size * 1.43f, size * 0.22f, size * 1.43f), stripe);
        // Each pair of stripes is one thin ellipsoid inside the balloon, which sticks out a little on two opposite sides.
        for (var i = 0; i < stripes / 2; i++)
            balloon.Solid("Sphere 20", new(0, size * 1.3f, 0), new(size * 0.8f, size * 1.54f, size * 1.5f), stripe, new(0, 360f * i / stripes + 15, 0));
        balloon.Solid("Cone 12", new(0, size * 0.62f, 0), new(size * 0.84f, size * 0.66f, size * 0.84f), stripe, new(180, 0, 0));
        balloon.Solid("Cube", default, new(size * 0.36f, size * 0.3f, size * 0.36f), basket);
        foreach (var side in new[] { -1, 1 })
            balloon.Solid("Cube", new(side * size * 0.24f, size * 0.42f, 0), new(size * 0.04f, size * 0.66f, size * 0.04f), basket, new(0, 0, -12 * side));
        return piece;
    }
}
