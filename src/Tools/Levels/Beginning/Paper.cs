using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Paper objects and lights. Most of them face the player and need a spot with a yaw of 0. Times are seconds of the song.</summary>
internal static class Paper
{
    private const float Thickness = 0.08f;

    // The outlines of a paper lantern: the whole lantern (`Shade`), its lit side (`Side`), and the middle (`Middle`).
    private const string Shade = "-0.34,0 0.34,0 0.5,0.85 0.36,1.35 -0.36,1.35 -0.5,0.85";
    private const string Side = "-0.34,0 -0.13,-0.03 -0.2,0.83 -0.14,1.36 -0.36,1.35 -0.5,0.85";
    private const string Middle = "-0.13,-0.03 0.13,-0.03 0.2,0.83 0.14,1.36 -0.14,1.36 -0.2,0.83";

    /// <summary>A pleated hill that pops up at `time`.</summary>
    public static SceneObject Hill(double time, float width, float height, Material paper, int pleats = 7)
    {
        var piece = new SceneObject("Hill");
        piece.Part("Fold", default).Pops(time, 0.7f).Solid($"Star {pleats}", new(0, height / 2, 0), new(width, height, width), paper);
        return piece;
    }

    /// <summary>A closed fan that opens at `time`.</summary>
    /// <param name="foot">The length of the stick below the fan in world units; 0 omits the stick.</param>
    public static SceneObject Fan(double time, float size, Material light, Material dark, float foot = 0, float seconds = 0.55f)
    {
        const int blades = 9;
        const float spread = 176;
        var piece = new SceneObject("Fan");
        if (foot > 0) piece.Solid("Cube", new(0, -foot / 2, 0.2f), new(0.2f, foot, 0.2f), dark);
        var hand = piece.Part("Hand", default, new(24, 0, 0));
        var width = 2.06f * size * MathF.Tan(spread / blades / 2 * Maths.Radians);
        for (var i = 0; i < blades; i++)
        {
            var angle = spread * ((i + 0.5f) / blades - 0.5f);
            hand.Part("Blade", new(0, 0, i * -0.02f), new(0, 0, -angle)).Unfolds(time, new(0, 0, angle), seconds).Wedge(size, width, i % 2 == 0 ? light : dark);
        }

        return piece;
    }

    /// <summary>A pinwheel on a stick. From `time` on, it turns `times` times by 45 degrees, once with each beat.</summary>
    public static SceneObject Pinwheel(double time, float beat, int times, float size, Material light, Material dark, Material stick, float foot = 9)
    {
        var piece = new SceneObject("Pinwheel");
        piece.Solid("Cube", new(0, -foot / 2, 0.15f), new(0.14f * size, foot, 0.14f * size), stick);
        var wheel = piece.Part("Tilt", default, new(28, 0, 0)).Part("Wheel", default).Ticks(time, beat, times, new(0, 0, -45));
        for (var i = 0; i < 4; i++)
        {
            var vane = wheel.Part("Vane", default, new(0, 0, i * 90));
            vane.Wedge(size, size * 0.8f, light);
            vane.Part("Fold", new(0, 0, -0.06f), new(0, 0, 20)).Wedge(size * 0.72f, size * 0.5f, dark);
        }

        wheel.Solid("Prism 6", new(0, 0, -0.15f), new(0.3f * size, 0.2f, 0.3f * size), stick, new(90, 0, 0));
        return piece;
    }

    /// <summary>A floating lantern that lights up at `time`, with a glow around it.</summary>
    public static SceneObject Lantern(double time, float size, Material paper, Material rim, Material glow, Color light)
    {
        var piece = new SceneObject("Lantern");
        var lantern = piece.Part("Lantern", default).Floats(0, 1.8f + (float)(time % 0.7), -1, new(0, 0.35f * size, 0));
        Fold(lantern, 1.6f * size, paper, rim, rim).Lights(time, light, 0.15f);
        lantern.Part("Shine", new(0, 0, 0.6f)).Grows(time, 0.25f).Glow(default, 4.6f * size, glow, light.WithAlpha(0.6f), 45);
        return piece;
    }

    /// <summary>A large glowing lantern that appears at `time` and rises from the ground to `height`.</summary>
    public static SceneObject SkyLantern(double time, float size, float height, Material paper, Material side, Material dark, Material glow, Color light)
    {
        var piece = new SceneObject("Sky lantern");
        var lantern = piece.Part("Rise", new(0, height, 0)).Comes(time, new(0, -height, 0), 7, Ease.OutSine)
            .Part("Light", default).Grows(time, 2, Ease.OutCubic).Part("Swing", default).Sways(0, 1.8f, -1, new(3, 0, 5));
        Fold(lantern, size, paper, side, dark);
        lantern.Glow(new(0, 0, -0.6f * size), 4 * size, glow, light.WithAlpha(0.5f));
        return piece;
    }

    // Builds the paper shade. Returns the middle part of the shade.
    private static SceneObject Fold(SceneObject lantern, float size, Material paper, Material side, Material dark)
    {
        var shade = lantern.Part("Shade", new(0, -0.7f * size, 0), new(16, 0, 0));
        shade.Board(Shade, default, size, size, Thickness, dark);
        if (side != dark) shade.Board(Side, new(0, 0, -0.1f), size, size, Thickness, side);
        return shade.Board(Middle, new(0, 0, -0.15f), size, size, Thickness, paper);
    }

    /// <summary>A small light on the ground that lights up at `time`.</summary>
    public static SceneObject Candle(double time, float size, Material flame, Material glow, Color light)
    {
        var piece = new SceneObject("Candle");
        var fire = piece.Part("Light", default).Grows(time, 0.3f);
        fire.Solid("Crystal 6", new(0, 0.7f * size, 0), new Vector3(0.6f, 1.2f, 0.6f) * size, flame);
        fire.Glow(new(0, 0.5f, -0.5f), 4 * size, glow, light.WithAlpha(0.55f), 60);
        return piece;
    }

    /// <summary>A pool of light on the ground.</summary>
    public static SceneObject Pool(double time, float size, Material glow, Color light)
    {
        var piece = new SceneObject("Pool");
        piece.Part("Shine", new(0, 0.03f, 0)).Grows(time, 0.3f, Ease.OutCubic).Glow(default, size, glow, light, 90);
        return piece;
    }

    /// <summary>A paper boat that rocks on the waves.</summary>
    public static SceneObject Boat(float beat, float size, Material hull, Material sail)
    {
        var piece = new SceneObject("Boat");
        var boat = piece.Part("Boat", default).Sways(0, beat * 2, -1, new(0, 0, 7));
        foreach (var side in new[] { -1, 1 }) boat.Part("Side", new(0, -0.1f * size, 0), new(side * 13, 0, 0)).Wedge(1.5f * size, 4.4f * size, hull);
        boat.Wedge(2.1f * size, 1.9f * size, sail, isTipOut: true);
        return piece;
    }

    /// <summary>A kite whose tail moves in the wind.</summary>
    public static SceneObject Kite(double time, float beat, float size, Material light, Material dark)
    {
        var piece = new SceneObject("Kite");
        var kite = piece.Part("Rise", default)
            .Comes(time, new(0, -14, -4), 1.2f, Ease.OutCubic).Part("Kite", default, new(30, 0, 12)).Sways(0, beat * 2, -1, new(0, 0, 10));
        kite.Wedge(size, size * 1.1f, light, isTipOut: true);
        kite.Part("Lower", default, new(0, 0, 180)).Wedge(size * 1.5f, size * 1.1f, dark, isTipOut: true);
        var tail = kite.Part("Tail", new(0, -1.5f * size, 0));
        for (var i = 0; i < 3; i++)
        {
            tail = tail.Part("Tail", new(0, i == 0 ? 0 : -0.55f * size, 0)).Sways(i * beat / 3, beat, -1, new(0, 0, 14));
            tail.Part("Bow", new(0, -0.5f * size, 0), new(0, 0, 90)).Wedge(size * 0.32f, size * 0.35f, light);
            tail.Part("Bow", new(0, -0.5f * size, 0), new(0, 0, -90)).Wedge(size * 0.32f, size * 0.35f, light);
        }

        return piece;
    }

    /// <summary>A five-pointed star that swells `times` times from `time` on, every `every` seconds.</summary>
    public static SceneObject Star(double time, float every, int times, float size, Material material)
    {
        var piece = new SceneObject("Star");
        piece.Part("Star", default, new(-48, 0, 0))
            .Beats(time, every, times, new(1.5f))
            .Solid("Star 5", default, new(size, size * 0.3f, size), material, new(0, 54, 0));
        return piece;
    }

    /// <summary>Scraps of paper that burst upwards and rain down.</summary>
    public static SceneObject Confetti(double time, int count, Color from, Color to)
    {
        var piece = new SceneObject("Confetti");
        var scraps = piece.Part("Scraps", default, new(-90, 0, 0)).Add<ParticleSystem>(scraps =>
        {
            scraps.PlaysOnAwake = false;
            scraps.IsLooping = false;
            scraps.RateOverTime = 0;
            scraps.SetStart(lifetime: new(1.4f, 3), speed: new(5, 17), size: new(0.18f, 0.42f));
            scraps.StartRotation = new(0, 360);
            scraps.RotationSpeed = 200;
            scraps.Gravity = 7;
            scraps.StartColor = from;
            scraps.StartColorTo = to;
            scraps.SizeOverLife = new([new(0, 1, 0, 0), new(0.8f, 1, 0, -2), new(1, 0, -5, 0)]);
        });
        piece.Part("Burst", default).Add<ParticlesEmitAnimator>(burst =>
        {
            burst.TriggerTime = (float)time;
            burst.RetriggerOnCheckpoints = false;
            burst.particles = scraps;
            burst.emitCount = count;
        });
        return piece;
    }
}
