/*
 * Builds a flower from a pad, three rings of petals and a glowing heart, all scaled by `size`.
 * Each ring is one part that Opens animates as a whole, half a beat after the ring outside it. The
 * heart grows one beat after the start, together with the innermost ring.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A lotus as large as a house, which floats on the water and opens.</summary>
internal static class GreatLotus
{
    private const string Petal = "0,0 0.3,0.25 0.36,0.6 0.2,0.88 0,1.06 -0.2,0.88 -0.36,0.6 -0.3,0.25";

    /// <param name="time">The time at which the flower begins to open, from the outside inwards.</param>
    public static SceneObject Build(double time, float beat, float size, Material outer, Material inner, ChinaPaints paints)
    {
        var flower = new SceneObject("Great lotus");
        flower.Solid("Pad 14", new(0, 0.06f, 0), new Vector3(2.2f, 0.1f, 2.2f) * size, paints.Pads);
        foreach (var (ring, (count, tilt, length, paint)) in new[]
            { (9, 68f, 1f, outer), (8, 46, 0.86f, inner), (6, 24, 0.66f, outer) }.Index())
        {
            // With a beat of 0.5 seconds, the rings start 0, 0.25 and 0.5 seconds after `time`,
            // and each takes 0.5 seconds.
            var petals = flower.Part("Petals", new(0, 0.08f * size, 0)).Opens(time + ring * beat / 2, beat);
            petals.Add<StaticObjectsContainer>();
            for (var i = 0; i < count; i++)
            {
                // Half a step of shift puts the second ring's petals between regular positions:
                // its first one stands at 22.5 degrees, with steps of 45.
                var side = petals.Part("Side", default, new(0, 360f * (i + 0.5f * ring) / count, 0));
                var lean = side.Part("Lean", new(0, 0, 0.1f * size), new(tilt, 0, 0));
                lean.Board(Petal, default, size * length, size * length, 0.05f * size, paint);
                lean.Dissolve();
                side.Dissolve();
            }
        }

        var heart = flower.Part("Heart", new(0, 0.2f * size, 0)).Grows(time + beat, 0.4f);
        heart.Solid("Sphere 10", default, new Vector3(0.34f, 0.4f, 0.34f) * size, paints.Window);
        heart.Glow(new(0, 0.1f, 0), 3.4f * size, paints.Glow, ChinaPaints.Warm);
        return flower;
    }

    private static SceneObject Opens(this SceneObject petals, double time, float seconds)
    {
        // The check uses the delayed time of each ring, so all petals are open from the beginning
        // only if the flower's time is at most -`beat`.
        if (time <= 0) return petals;
        petals.Add<LocalScaleAnimator>(opens =>
        {
            opens.TriggerTime = (float)time;
            opens.duration = seconds;
            // This easing overshoots the full size a little before it settles.
            opens.ease = Ease.OutBack;
            opens.ovverideStartValue = true;
            opens.StartScale = new(0.66f, 1.1f, 0.66f);
            opens.EndValueType = AnimationEndValueType.NEW;
            opens.End = Vector3.One;
        });
        return petals;
    }
}
