/*
 * Builds scenery in two steps: solids, sprites and particle systems are placed first, then game
 * components that animate them are added and given the renderers, materials or particle systems to
 * work on. CallsOnce schedules a component's method by its name at a song time, so the methods
 * here only prepare the change and return the finished piece. Where several solids should change
 * together, they share one material, and the component gets just that material. Positions and
 * dimensions are multiples of `size` or `height`, so a piece scales as a whole.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Scenery that lights up or changes its colour. The origin of each piece is on the ground. Times are seconds of the song.
/// </summary>
public static class Glows
{
    /// <summary>Builds tiles that light up one after another.</summary>
    public static SceneObject Runway(double time, float every, int tiles, float size, Material dark, Material lit)
    {
        var piece = new SceneObject("Runway");
        List<MeshRenderer> lamps = [];
        for (var i = 0; i < tiles; i++)
        {
            // Tiles lie one `size` apart along z. Eight tiles run from -4 to 3 times `size`, so
            // the row reaches half a tile further back than ahead.
            var place = new Vector3(0, 0, i - tiles / 2f) * size;
            piece.Solid("Cube", place + new Vector3(0, 0.1f, 0) * size, new Vector3(1.6f, 0.2f, 0.9f) * size, dark);
            // The lamp spans 0.18 to 0.3 in height and the dark tile ends at 0.2, so the lamp
            // sinks in slightly and leaves no gap. Lamps join the list in order of rising z.
            lamps.Add(piece.Solid("Cube", place + new Vector3(0, 0.24f, 0) * size, new Vector3(1.2f, 0.12f, 0.6f) * size, lit).Get<MeshRenderer>()!);
            // Only the renderer is switched off, so the runway starts dark while the lamp objects
            // stay in place for the component.
            lamps[^1].IsEnabled = false;
        }

        var road = piece.Add<BackgroundColorChanger>(road => (road.roadParts, road.roadDuration) = (lamps, every));
        piece.CallsOnce(time, road, nameof(road.StartRoad), nameof(road.StopAnim));
        return piece;
    }

    /// <summary>Builds a bare tree. At `time`, leaves appear and the crown begins to change its colour.</summary>
    public static SceneObject Budding(double time, float height, Material trunk, Material bare, Color green, Material leaf)
    {
        var piece = new SceneObject("Budding tree");
        piece.Solid("Cone 6", new(0, 0.35f * height, 0), new(0.14f * height, 0.7f * height, 0.14f * height), trunk);
        // The leaves get a parent of their own at the height of the crown's centre, because the
        // colour changer takes them as one object. Steps of 2.4 radians, about 137 degrees, spread
        // the nine leaves around the crown without lining them up.
        var leaves = piece.Part("Leaves", new(0, 0.75f * height, 0));
        for (var i = 0; i < 9; i++)
            leaves.Solid("Leaf", new Vector3(MathF.Cos(i * 2.4f) * 0.34f, 0.5f * Parts.Any(i, 1) - 0.2f, MathF.Sin(i * 2.4f) * 0.34f) * height,
                new(0.2f * height), leaf,
                new(40 * Parts.Any(i, 2), 137 * i, 0));
        var crown = piece.Solid("Crystal 7", new(0, 0.75f * height, 0), new(0.62f * height), bare);
        var change = crown.Add<ColorChanger>(change =>
        {
            change.defaultColor = bare;
            change.colorTo = green;
            change.duration = 1;
            change.leafs = leaves;
        });
        piece.CallsOnce(time, change, nameof(change.StartRender), nameof(change.ResetColor));
        return piece;
    }

    /// <summary>Builds a dance floor whose tiles flash for `seconds` from `time` on, and a wall with a face that changes its expression.</summary>
    public static SceneObject DanceFloor(double time, float beat, float seconds, float size, Material stage, Color dark, Color lit)
    {
        var piece = new SceneObject("Dance floor");
        piece.Solid("Cube", new Vector3(0, 0.15f, 0) * size, new Vector3(4.4f, 0.3f, 4.4f) * size, stage);
        // These materials are made anew for each floor, so the colours of one floor are
        // independent of those of another.
        Material[] tiles = [new(Shaders.Unlit, "Dance tile") { Color = dark }, new(Shaders.Unlit, "Other dance tile") { Color = lit }];
        // Adding the row number `i / 4` shifts every second row by one and gives a checkerboard:
        // tile 3 gets material 1, and tile 4, which begins the next row, gets material 1 as well.
        for (var i = 0; i < 16; i++)
            piece.Solid("Cube", new Vector3(i % 4 - 1.5f, 0.34f, i / 4 - 1.5f) * size, new Vector3(0.94f, 0.1f, 0.94f) * size, tiles[(i + i / 4) % 2]);
        // One component per material animates eight tiles at once. The two run with swapped
        // colours, so one half goes from dark to lit while the other goes from lit to dark.
        foreach (var (i, tile) in tiles.Index())
        {
            var floor = piece.Part("Flashes", default).Add<DancingFloor>(floor =>
            {
                floor.floorMaterial = tile;
                (floor.fromColor, floor.toColor) = i == 0 ? (dark, lit) : (lit, dark);
                (floor.colorDuration, floor.animDuration) = (beat, seconds);
            });
            piece.CallsOnce(time, floor, nameof(floor.StartFloorAnim));
        }

        piece.Solid("Cube", new Vector3(0, 2.2f, 2.3f) * size, new Vector3(4.4f, 2.6f, 0.2f) * size, stage);
        var sprite = Resources.Load<Sprite>("pictures/robotfaces")!;
        // The front of the wall is at 2.2, so the face hangs 0.05 before it and is not hidden
        // inside.
        var face = piece.Part("Face", new Vector3(0, 2.2f, 2.15f) * size);
        // Dividing by the sprite's own size keeps the proportions of the face at 340 to 220,
        // whatever the resolution of the picture.
        face.Transform.LocalScale = new Vector3(340 / sprite.Size.X, 220 / sprite.Size.Y, 1) * size;
        // A texture scale of 0.25 shows a quarter of the picture's height at a time.
        face.Add<SpriteRenderer>(static picture =>
            picture.SharedMaterial = new(Shaders.Far, "Face on the wall") { TextureScale = new(1, 0.25f) }).Sprite = sprite;
        var eyes = face.Add<DancingFloorSimple>(eyes => (eyes.colorDuration, eyes.animDuration) = (2 * beat, seconds));
        piece.CallsOnce(time, eyes, nameof(eyes.StartFloorAnim));
        return piece;
    }

    /// <summary>Builds a crystal whose colour pulses from `time` on. The two posts beside the crystal flash eight times.</summary>
    public static SceneObject Heart(double time, float beat, float size, Material frame, Color calm, Color excited)
    {
        var piece = new SceneObject("Heart of glass");
        piece.Solid("Prism 6", new Vector3(0, 0.5f, 0) * size, new Vector3(1.2f, 1, 1.2f) * size, frame);
        // The big crystal and the small spark above it share this glass, so the pulse colours
        // both.
        Material glass = new(Shaders.Unlit, "Beating glass") { Color = calm };
        piece.Solid("Crystal 9", new Vector3(0, 2, 0) * size, new Vector3(1.5f, 2, 1.5f) * size, glass);
        var pulse = piece.Add<HeartbeatBackground>(pulse => (pulse.bgMat, pulse.targetColor, pulse.animTime) = (glass, excited, beat));
        piece.CallsOnce(time, pulse, nameof(pulse.AnimateColor), nameof(pulse.ResetColor));

        // Both posts share this metal, so a single colour change flashes them together.
        Material metal = new(Shaders.Glowing, "Flashing post") { Color = calm };
        foreach (var side in new[] { -1, 1 }) piece.Solid("Prism 6", new Vector3(1.5f * side, 1.2f, 0) * size, new Vector3(0.4f, 2.4f, 0.4f) * size, metal);
        var spark = piece.Solid("Crystal 5", new Vector3(0, 3.6f, 0) * size, new(0.8f * size), glass);
        spark.Get<MeshRenderer>()!.IsEnabled = false;
        var flash = spark.Add<MatColorChanger>(flash => (flash.matToChange, flash.toColor, flash.animateMesh) = (metal, excited, true));
        // The flashes are one beat apart, the last at `time` plus seven beats. Each recolours the
        // posts and flashes the spark in the same moment.
        for (var i = 0; i < 8; i++)
        {
            piece.CallsOnce(time + i * beat, flash, nameof(flash.ChangeColor));
            piece.CallsOnce(time + i * beat, flash, nameof(flash.FlashObject));
        }

        return piece;
    }

    /// <summary>
    /// Builds three bowls of fire. The middle fire flares up at `time`, then the others one after another. Sparks above the bowls change their colour.
    /// </summary>
    public static SceneObject Fires(double time, float beat, float size, Material bowl, Material flame, Color color)
    {
        var piece = new SceneObject("Fires");
        List<ParticleSystem> flames = [], bursts = [];
        for (var i = -1; i <= 1; i++)
        {
            piece.Solid("Cone 8", new Vector3(1.7f * i, 0.5f, 0) * size, new Vector3(1, 1, 1) * size, bowl, new(180, 0, 0));
            flames.Add(Fire(new(1.7f * i, 1, 0), rate: 26, speed: 1.6f));
            // A rate of 0 and no looping or playing on awake keep this system silent until it is
            // started. Then it throws out 40 particles at once, which fits within the maximum of
            // 60 set in Fire.
            bursts.Add(Fire(new(1.7f * i, 1.1f, 0), rate: 0, speed: 6));
            (bursts[^1].PlaysOnAwake, bursts[^1].IsLooping, bursts[^1].Bursts) = (false, false, [new(0, 40)]);
        }

        piece.Add<ColorComponent>(fire => (fire.particles, fire.defaultColor) = (flames, color));
        var flare = piece.Add<ParticleForBridge>(flare => flare.myParticles = [.. bursts]);
        var sparks = Fire(new(0, 3.4f, 0), rate: 30, speed: 0.8f);
        sparks.ShapeSize = new Vector3(2.4f, 0.2f, 0.2f) * size;
        var colors = sparks.SceneObject.Add<Game.Lights>();
        for (var i = 0; i < 3; i++)
        {
            // The list runs from left to right, so the indices 1, 2, 0 flare the middle, right and
            // left fire, two beats apart. The sparks switch colour at the same times, with the
            // arguments 1, 2, 3.
            piece.CallsOnce(time + 2 * i * beat, flare, nameof(flare.PlayParticle), argument: (i + 1) % 3);
            piece.CallsOnce(time + 2 * i * beat, colors, nameof(colors.SwitchColor), argument: i + 1);
        }

        return piece;

        // Each call adds a new part to the piece. `place` and `speed` are given without `size`,
        // which is multiplied in here, so callers must not scale them first.
        ParticleSystem Fire(Vector3 place, float rate, float speed) => piece.Part("Fire", place * size, new(-90, 0, 0)).Add<ParticleSystem>(fire =>
        {
            fire.SetLook(Mesh.Shape("Crystal 4"), flame);
            fire.SetEmitter(EmitterShape.Cone, new(0.4f * size));
            fire.SetFlow(rate, max: 60);
            fire.SetStart(lifetime: new(0.5f, 0.9f), speed: new(0.7f * speed * size, speed * size), size: new(0.2f * size, 0.45f * size));
        });
    }
}
