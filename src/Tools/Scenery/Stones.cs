using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Scenery built of blocks. Place the pieces at the height of the path, with their z axis along it. Times are seconds of the song.</summary>
public static class Stones
{
    /// <summary>Builds a pillar that rises from below the path at `time`.</summary>
    public static SceneObject Pillar(double time, float height, Material body, Material top, float width = 1.5f, float depth = 9)
    {
        var piece = new SceneObject("Pillar");
        var pillar = piece.Part("Lift", default).Comes(time, new(0, -height - 5, 0), 0.6f);
        pillar.Solid("Cube", new(0, (height - depth) / 2, 0), new(width, height + depth, width), body);
        pillar.Solid("Cube", new(0, height + 0.15f, 0), new(width + 0.3f, 0.3f, width + 0.3f), top);
        return piece;
    }

    /// <summary>Builds a row of plates that fall into place one after another, at the speed of the line.</summary>
    public static SceneObject Tiles(double time, int count, Material material, float width = 1.2f, float thickness = 0.5f)
    {
        var piece = new SceneObject("Tiles");
        var step = width + 0.15f;
        for (var i = 0; i < count; i++)
            piece.Solid("Cube", new(0, -thickness / 2, (i + 0.5f) * step), new(width, thickness, width), material)
                .Lands(time + i * step / Game.Hero.SPEED, height: 7, seconds: 0.6f);
        return piece;
    }

    /// <summary>Builds a gate across the path whose two wings fly open at `time`. Choose a time before the line arrives.</summary>
    public static SceneObject Gate(double time, float width, Material posts, Material wings, float height = 2.2f)
    {
        var piece = new SceneObject("Gate");
        foreach (var side in new[] { -1, 1 })
        {
            var place = new Vector3(side * (width / 2 + 0.4f), 0, 0);
            piece.Solid("Cube", place + new Vector3(0, height / 2 - 1, 0), new(0.6f, height + 2.6f, 0.6f), posts);
            var hinge = piece.Part("Hinge", place, new(0, side * 20, 0)).Unfolds(time, new(0, side * -110, 0), 0.45f);
            hinge.Solid("Cube", new(0, height / 2 + 0.1f, width / 4 + 0.2f), new(0.18f, height - 0.4f, width / 2 - 0.1f), wings);
        }

        return piece;
    }

    /// <summary>Builds a strip of planks that unroll along the path one after another.</summary>
    public static SceneObject Bridge(double time, int planks, Material material, float width = 2.4f, float length = 1.4f)
    {
        var piece = new SceneObject("Bridge");
        var end = piece;
        for (var i = 0; i < planks; i++)
        {
            // Each plank hangs on the end of the previous one. Until they unroll, they lie folded like a fan.
            end = end.Part("Hinge", new(0, 0, i == 0 ? 0 : length)).Unfolds(time + i * 0.1, new(i % 2 == 0 ? -170 : 170, 0, 0), 0.6f, Ease.OutCubic);
            end.Solid("Cube", new(0, -0.1f, length / 2), new(width, 0.2f, length - 0.12f), material);
        }

        return piece;
    }

    /// <summary>Builds an arch over the path. Its blocks rise one after another on both sides, and the keystone closes the arch at about `time`.</summary>
    public static SceneObject Arch(double time, float width, Material body, Material keystone, int blocks = 9, float beat = 0.12f)
    {
        var piece = new SceneObject("Arch");
        var radius = width / 2;
        var size = MathF.PI * radius / blocks * 0.92f;
        for (var i = 0; i < blocks; i++)
        {
            var angle = 180f * (i + 0.5f) / blocks;
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            var fromTop = Math.Abs(i - blocks / 2);
            piece.Solid("Cube", new(-cos * radius, sin * radius, 0), new(0.9f, size, 1.1f), fromTop == 0 ? keystone : body, new(0, 0, -angle))
                .Comes(time - fromTop * beat - 0.3, new(-cos * 6, -7, 0), 0.4f, Ease.OutCubic);
        }

        return piece;
    }

    /// <summary>Builds a tower whose blocks fall off one after another, beginning with the top one.</summary>
    public static SceneObject Tower(double time, int blocks, Material body, Material top, float width = 1.6f, float every = 0.12f)
    {
        var piece = new SceneObject("Tower");
        for (var i = 0; i < blocks; i++)
        {
            var (away, fall) = (i % 2 == 0 ? 1 : -1, time + (blocks - 1 - i) * every);
            piece.Solid("Cube", new(0, (i + 0.5f) * width, 0), new Vector3(1, 0.96f, 1) * width, i == blocks - 1 ? top : body, new(0, i * 14, 0))
                .Leaves(fall, new(away * (2 + i * 0.5f), -16, away * -1.5f), 1.1f).Ticks(fall, 1.1f, 1, new(40 * away, 20, 150 * away), Ease.InQuad);
        }

        return piece;
    }

    /// <summary>Builds a wheel that turns by one spoke with each beat.</summary>
    public static SceneObject Wheel(double time, float beat, int times, float radius, Material rim, Material spokes, int count = 8)
    {
        var piece = new SceneObject("Wheel");
        var wheel = piece.Part("Wheel", new(0, radius * 0.7f, 0)).Ticks(time, beat, times, new(0, 0, -360f / count));
        for (var i = 0; i < count; i++)
        {
            var turn = new Vector3(0, 0, 360f * i / count);
            var spoke = wheel.Part("Spoke", default, turn);
            spoke.Solid("Cube", new(0, radius / 2, 0), new(0.22f, radius, 0.22f), spokes);
            spoke.Solid("Cube", new(0, radius, 0), new(radius * 0.62f, 0.5f, 0.9f), rim);
        }

        wheel.Solid("Prism 8", default, new(1.1f, 1.2f, 1.1f), spokes, new(90, 0, 0));
        return piece;
    }
}
