/*
 * Puts up four rocks with meadows on top, then hangs the water in front of them. `Build` derives
 * all measures from `height` and passes the upper edge of the water to `AddWater`, which adds the
 * moving surfaces and has `AddSpray` place foam and drops at the foot. The rocks stand from the
 * start, while `time` reaches only the water.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A steep rock in the river, from which water falls. The water faces the player.</summary>
internal static class Waterfall
{
    private const string Rock = "Turned 0,1 0.2,0.985 0.34,0.92 0.4,0.78 0.44,0.5 0.5,0.2 0.56,-0.05 0,-0.05";
    private const string Meadow = "Turned 0,1.03 0.2,1.015 0.33,0.96 0.4,0.88 0.3,0.86 0,0.86";

    private const string Water = "Hull 0.5,-0.04 0.5,0.02 0.12,0.01 0.5,0.03 0,-0.1 0.5,0.04 -0.1,-0.5 0.52,0.04 -0.26,-1 0.56,0.05";

    /// <param name="number">Varies the shape.</param>
    /// <param name="time">The time at which the water begins to fall.</param>
    public static SceneObject Build(int number, double time, float height, ChinaPaints paints)
    {
        var piece = new SceneObject("Waterfall");
        var still = piece.Part("Rocks", default);
        still.Add<StaticObjectsContainer>();
        var width = 0.82f * height;
        foreach (var (x, z, share) in new[] { (0f, 0.3f, 1f), (-0.46f, 0.12f, 0.72f), (0.5f, 0.2f, 0.84f), (0.2f, 0.7f, 1.2f) })
        {
            // The offsets 0, -4, 5 and 2 let each rock ask `Any` with a different number.
            var size = new Vector3(width, height, width) * share * (0.92f + 0.16f * Any(number + (int)(10 * x), 61));
            still.Solid(Rock, new(x * width, 0, z * width), size, paints.Cliff, new(0, 70 * x, 0));
            // Place, size and turn must equal those of the rock, since the outline of the meadow
            // is drawn to lie just outside the rock's top.
            still.Solid(Meadow, new(x * width, 0, z * width), size, paints.Leaves, new(0, 70 * x, 0));
        }

        // The water hangs from 0.86 of the height and is 0.9 long, so it ends 0.04 below the
        // origin and leaves no gap at the foot.
        AddWater(piece, time, new(0.02f * width, 0.86f * height, -0.16f * width), 0.34f * width, 0.9f * height, paints);
        return piece;
    }

    private static void AddWater(SceneObject piece, double time, Vector3 edge, float width, float height, ChinaPaints paints)
    {
        var fall = piece.Part("Falls", edge).Flows(time, 0.7f, isUpwards: true, ease: Ease.InQuad);
        fall.Solid(Water, default, new(width, height, height * 0.3f), paints.Fall);
        // The sheet is a child of the fall, centred on its height. The turn by -84 degrees leaves
        // it 6 degrees off upright.
        var sheet = fall.Part("Sheet", new(0, -0.5f * height, -0.06f * height), new(-84, 0, 0));
        var far = new Material(Shaders.Sprite, "Falling foam") { TextureScale = new(1, 3) };
        sheet.Surf(default, 0.94f * width, height, far).Add<ScrollUV>(static run =>
        {
            run.scrollSpeed_X = 0;
            run.scrollSpeed_Y = -0.9f;
        });
        // Created anew for each waterfall. The surface and `matToAnim` must get this same
        // instance.
        var near = new Material(Shaders.Sprite, "Falling spray") { TextureScale = new(2, 2) };
        sheet.Surf(new(0, 0.12f, 0), 0.8f * width, height, near).Add<UVAnimation>(run =>
        {
            run.matToAnim = near;
            run.speed = 60;
        });
        // The spray belongs to `piece`, not to the fall, so `Flows` is not applied to it.
        AddSpray(piece.Part("Spray", new(edge.X, 0.3f, edge.Z - 0.06f * height)), width, paints);
    }

    private static void AddSpray(SceneObject foot, float width, ChinaPaints paints)
    {
        // `i` is taken in radians, so the middle sphere stands nearest to the player and the outer
        // two furthest back.
        for (var i = -2; i <= 2; i++) foot.Solid("Sphere 8", new(0.24f * i * width, 0, -0.1f * MathF.Cos(i)), new Vector3(0.5f, 0.3f, 0.4f) * width, paints.Foam);
        var drops = foot.Part("Drops", default, new(-90, 0, 0));
        // Inside the lambda, `drops` is the particle system and hides the part of that name.
        drops.Add<ParticleSystem>(drops =>
        {
            drops.SetLook(Mesh.Shape("Crystal 4"), paints.Foam);
            drops.SetEmitter(EmitterShape.Cone, new(0.5f * width));
            // With lifetimes of at most 1, a rate of 26 keeps about 26 drops alive at most, which
            // stays under the limit of 30.
            drops.SetFlow(rate: 26, max: 30);
            drops.SetStart(lifetime: new(0.5f, 1), speed: new(3, 6), size: new(0.2f, 0.6f));
            drops.Gravity = 9;
        });
        drops.Add<WaterFallLimiter>(static limits => limits.MaxParticlesPerLevelFactor = [0.3f, 0.5f, 0.8f, 1]);
    }
}
