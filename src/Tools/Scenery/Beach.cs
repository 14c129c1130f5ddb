using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Scenery and animals for a beach and the water in front of it. Most face the player. Times are seconds of the song.</summary>
public static class Beach
{
    private const string Gable = "-0.5,0 0.5,0 0,1";

    /// <summary>Builds a stack of loudspeakers below the roof of a bathing hut. Their cones jump to the music.</summary>
    public static SceneObject Tower(IEnumerable<double> beats, int boxes, float width, HutPaints paints, float legs = 0.5f)
    {
        var piece = new SceneObject("Tower");
        foreach (var side in new[] { -1, 1 })
            piece.Solid("Cube", new(side * width * 0.4f, legs / 2 - 1, 0), new(width * 0.12f, legs + 2, width * 0.5f), paints.Trim);
        float[] times = [.. beats.Where(static beat => beat > 0).Select(static beat => MathF.Round((float)beat, 3))];
        var height = width * 0.92f;
        for (var i = 0; i < boxes; i++)
        {
            var middle = new Vector3(0, legs + height * (i + 0.5f), 0);
            piece.Solid("Cube", middle, new(width, height, width * 0.84f), i % 2 == 0 ? paints.Box : paints.Other);
            foreach (var side in new[] { -1, 1 })
                piece.Solid("Cube", middle + new Vector3(side * width * 0.445f, 0, -width * 0.01f),
                    new(width * 0.09f, height * 1.01f, width * 0.86f), paints.Trim);
            var isTwin = i == boxes - 1 && boxes > 1;
            foreach (var side in isTwin ? [-1, 1] : new[] { 0 })
                AddCone(piece, middle + new Vector3(side * width * 0.2f, 0, -width * 0.43f), width * (isTwin ? 0.36f : 0.74f), times, paints);
        }

        var top = legs + height * boxes;
        piece.Board(Gable, new(0, top, 0), width, width * 0.42f, width * 0.84f, paints.Trim);
        foreach (var side in new[] { -1, 1 })
            piece.Solid("Cube", new(side * width * 0.29f, top + width * 0.24f, 0),
                new(width * 0.82f, width * 0.07f, width * 1.04f), paints.Roof, new(0, 0, side * -40));
        return piece;
    }

    /// <summary>Builds a crab that sits still, but dances from side to side and waves its claws from `time` to `until`.</summary>
    public static SceneObject Crab(double time, double until, float beat, float size, Material shell, Material eyes)
    {
        var piece = new SceneObject("Crab");
        var crab = piece.Part("Crab", default).Part("Dancer", default);
        var body = crab.Part("Body", new(0, 0.42f * size, 0));
        body.Solid("Sphere 10", default, new Vector3(1.5f, 0.6f, 1) * size, shell);
        foreach (var side in new[] { -1, 1 })
        {
            body.Solid("Prism 5", new Vector3(side * 0.24f, 0.4f, -0.2f) * size, new Vector3(0.07f, 0.4f, 0.07f) * size, shell);
            body.Solid("Sphere 6", new Vector3(side * 0.24f, 0.62f, -0.2f) * size, new(0.22f * size), eyes);
            var arm = body.Part(side < 0 ? "Left" : "Right", new Vector3(side * 0.7f, 0.05f, -0.2f) * size);
            arm.Solid("Prism 5", new Vector3(side * 0.2f, 0.18f, 0) * size, new Vector3(0.14f, 0.6f, 0.14f) * size, shell, new(0, 0, side * -50));
            arm.Solid("Crystal 6", new Vector3(side * 0.5f, 0.52f, 0) * size, new Vector3(0.42f, 0.7f, 0.34f) * size, shell, new(0, 0, side * 14));
            for (var i = 0; i < 3; i++)
                body.Solid("Cone 4", new Vector3(side * 0.8f, -0.14f, 0.26f * (i - 1)) * size,
                    new Vector3(0.12f, 0.7f, 0.12f) * size, shell, new(0, 0, side * (100 + 8 * i)));
        }

        var rest = Clips.Of("Rest", beat, ("Body", "LocalPosition.Y", [(0, 0.42f * size)]));
        var dance = Clips.Of("Dance", beat * 2,
            ("", "LocalPosition.X", [(0, 0), (beat / 2, size), (beat, 0), (beat * 1.5f, -size), (beat * 2, 0)]),
            ("Body", "LocalPosition.Y", [(0, 0.42f * size), (beat / 4, 0.8f * size), (beat / 2, 0.42f * size), (beat * 0.75f, 0.8f * size),
                (beat, 0.42f * size), (beat * 1.25f, 0.8f * size), (beat * 1.5f, 0.42f * size), (beat * 1.75f, 0.8f * size), (beat * 2, 0.42f * size)]),
            ("Body/Left", "LocalEulerAngles.Z", [(0, 0), (beat / 2, 45), (beat, 0), (beat * 2, 0)]),
            ("Body/Right", "LocalEulerAngles.Z", [(0, 0), (beat, 0), (beat * 1.5f, -45), (beat * 2, 0)]));
        crab.Add<Animator>(animator => animator.States = Clips.States(rest, ("animID", 1, rest), ("animID", 2, dance)));
        var mascot = crab.Add<MascotAnim>();
        foreach (var (moment, figure) in new[] { (time, 2), (until, 1) })
            piece.Part("Cue", default).Add<TimeAnimator>(cue => cue.TriggerTime = (float)moment).OnTriggered.Wire(mascot, nameof(mascot.PlayAnimation), figure);
        piece.Add<TimeAnimator>().OnReseted.Wire(mascot, nameof(mascot.PlayAnimation), 1);
        return piece;
    }

    /// <summary>Builds fish that swim in circles.</summary>
    public static SceneObject Shoal(int count, float radius, float size, float speed, Material scales)
    {
        var piece = new SceneObject("Shoal");
        for (var i = 0; i < count; i++)
        {
            var arm = piece.Part("Arm", new(0, 0.3f * (i % 3), 0), new(0, 360f * i / count + 20 * (i % 2), 0));
            arm.Add<CirclingFish>(fish => fish.speed = speed * (1 + 0.12f * (i % 3)));
            AddFish(arm.Part("Fish", new(radius * (0.8f + 0.2f * (i % 2)), 0, 0), new(0, speed > 0 ? 180 : 0, 0)), size * (0.8f + 0.2f * (i % 3)), scales);
        }

        return piece;
    }

    private static void AddCone(SceneObject piece, Vector3 place, float size, float[] times, HutPaints paints)
    {
        piece.Solid("Cylinder 14", place, new(size * 1.1f, size * 0.1f, size * 1.1f), paints.Trim, new(90, 0, 0));
        var cone = piece.Part("Cone", place);
        cone.Solid("Cylinder 14", default, new(size * 0.92f, size * 0.18f, size * 0.92f), paints.Cone, new(90, 0, 0));
        cone.Solid("Sphere 8", new(0, 0, -size * 0.09f), new(size * 0.4f, size * 0.4f, size * 0.2f), paints.Trim);
        cone.Add<SpeakerMembran>(membrane =>
        {
            membrane.timings = times;
            membrane.duration = 0.07f;
            membrane.endScaleValue = new(1.06f, 1.06f, 2.6f);
        });
    }

    private static void AddFish(SceneObject part, float size, Material scales)
    {
        part.Solid("Sphere 8", default, new Vector3(0.42f, 0.6f, 1.4f) * size, scales);
        part.Solid("Prism 3", new(0, 0, -0.85f * size), new Vector3(0.8f, 0.1f, 0.7f) * size, scales, new(0, -90, 90));
    }
}

/// <summary>The materials of loudspeakers on the beach.</summary>
public readonly record struct HutPaints(Material Box, Material Other, Material Trim, Material Roof, Material Cone);
