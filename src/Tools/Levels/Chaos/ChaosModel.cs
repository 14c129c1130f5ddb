/*
 * Builds the menu model in one pass: a two-layer base, six cubes and a path, then the clock's
 * head, then the notes around it. Parts hang in a hierarchy, so the scale of the head and the
 * turning of the ring carry over to what is attached below them. The notes come last and are tied
 * to the show and hide events of the model's root.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: the clock stands among cubes, and notes fly around its head.</summary>
internal static class ChaosModel
{
    private static readonly Dictionary<string, string> Colors = new()
    {
        ["Case"] = "#C47828", ["Trim"] = "#FFC860", ["Socket"] = "#3A2430", ["Enamel"] = "#F4EEDC", ["Skin"] = "#FFF6E4", ["Blush"] = "#F09A84",
        ["Lid"] = "#F0B45C", ["White"] = "#FFFFFF", ["Iris"] = "#D07A20", ["Hair"] = "#44241C", ["Tongue"] = "#E8644C", ["Pen"] = "#22142A",
        ["Gilt"] = "#FFB82C", ["Cap"] = "#3C78C0",
    };

    public static void Build(MenuModel model)
    {
        // The clock asks for its paints by name, so each name it requests must be a key of
        // `Colors`; a missing one throws.
        var clock = new ClockPaints(name => model.Paint(Colors[name]));
        model.Add("Cube", "#0C5058", new(0, -0.3f, 0), new(5.4f, 0.6f, 5.4f));
        model.Add("Cube", "#FF9038", new(0, -0.75f, 0), new(4.6f, 0.3f, 4.6f));
        (float X, float Z, float Height)[] cubes =
            [(-2.1f, 0.6f, 0.9f), (-2.1f, 2.1f, 1.7f), (2.1f, 2.1f, 1.2f), (2.1f, 0.7f, 0.6f), (-0.7f, 2.2f, 0.8f), (0.8f, 2.2f, 1.5f)];
        // Half the height as the middle puts each cube on the base, whose top is at 0: a height of
        // 1.7 gives a middle of 0.85.
        foreach (var (i, (x, z, height)) in cubes.Index())
            model.Add("Cube", i % 2 == 0 ? "#2C9090" : "#1C7078", new(x, height / 2, z), new(1.1f, height, 1.1f));
        model.AddWay("#FF9038", new(-2.2f, 0, -2), new(-0.1f, 0, -2), new(-0.1f, 0, -1.2f), new(2.3f, 0, -1.2f));

        const float size = 0.17f;
        var head = model.Parts.Part("Clock", new(0, 2.15f, 0.7f), new(0, -38, 0));
        head.Transform.LocalScale = new(size);
        head.Take(new ChaosFace(clock).Piece);
        LetNotesFly(model, clock.Gilt);
    }

    // The notes fly around the clock while the level is selected.
    private static void LetNotesFly(MenuModel model, Material gilt)
    {
        const int notes = 3;
        var ring = model.Parts.Part("Notes", new(0, 2.3f, 0.7f));
        for (var i = 0; i < notes; i++)
        {
            // Position and yaw use the same angle, so each note keeps its orientation to the
            // centre. The cosine also tilts the ring: the heights are 0.5, -0.25 and -0.25.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / notes);
            ring.Part("Place", new(2.5f * sin, 0.5f * cos, 2.5f * cos), new(0, 360f * i / notes, 0)).Take(ChaosNote.Build(0.09f, gilt));
        }

        // The ring swings 120 degrees and back, which is the spacing of three notes; change both
        // together.
        ring.Add<LevelPreviewAnimation>(round =>
        {
            round.type = LevelPreviewAnimation.AnimationType.LocalRot;
            round.endValue = new(0, 120, 0);
            round.duration = 2.4f;
            round.ease = Ease.InOutSine;
            round.loops = -1;
            round.loopType = LoopKind.Yoyo;
        });
        var motions = model.Parts.Add<LevelPreviewAnimations>();
        // The root must already have its `LevelPreviewObject` here, or the wiring below fails on
        // null.
        var focus = model.Root.Get<LevelPreviewObject>()!;
        focus.showEvent.Wire(motions, nameof(motions.Play));
        focus.hideEvent.Wire(motions, nameof(motions.Stop));
    }
}
