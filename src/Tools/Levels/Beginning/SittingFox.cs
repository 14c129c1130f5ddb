/*
 * Builds a fox from flat paper boards layered in depth, where a smaller z is nearer to the viewer.
 * `Build` hangs the tail and the head on parts of their own, which sway with opposite signs while
 * the body stands still. Outlines are shares of `size`, which the local functions scale.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A fox folded from paper that sits and looks at the player. Its origin is between its feet.</summary>
internal static class SittingFox
{
    private const float Thickness = 0.04f;

    /// <param name="time">The time in seconds from which the fox moves with the beat.</param>
    /// <param name="size">The height of the fox in world units.</param>
    public static SceneObject Build(BeginningColors colors, double time, float beat, int beats, float size)
    {
        var fox = new SceneObject("Sitting fox");
        var tail = fox.Part("Tail", new(0.22f * size, 0.12f * size, 0.12f * size)).Sways(time, beat, beats, new(0, 0, 9));
        Sheet(tail, 0, "0,-0.1 0.3,0 0.46,0.3 0.3,0.52 0.14,0.3", colors.Shade);
        Sheet(tail, -0.02f, "0.46,0.3 0.48,0.62 0.3,0.52", colors.Flame);
        Sheet(fox, 0, "-0.3,0 0.3,0 0.2,0.62 -0.2,0.62", colors.Amber);
        // Covers the right half of the amber sheet; the depth step keeps both out of one plane.
        Sheet(fox, -0.02f, "0,0 0.3,0 0.2,0.62 0,0.62", colors.Shade);
        Sheet(fox, -0.04f, "-0.16,0.6 0.16,0.6 0,0.16", colors.Flame);
        var head = fox.Part("Head", new(0, 0.7f * size, -0.08f * size)).Sways(time, beat, beats, new(0, 0, -7));
        foreach (var side in new[] { -1, 1 })
        {
            // Outlines describe the right half; a `side` of -1 makes the width negative and
            // mirrors them.
            Half(0, "0,0.16 0.14,0.16 0.3,0.42 0.4,0.04 0,-0.28", side < 0 ? colors.Amber : colors.Shade);
            Half(-0.02f, "0.4,0.04 0.12,0 0,-0.28", colors.Flame);
            Half(-0.02f, "0.2,0.2 0.28,0.34 0.33,0.14", colors.DarkRed);
            var eye = head.Part("Eye", new Vector3(side * 0.15f, 0.05f, -0.05f) * size).Answers(Blinks(), static eye =>
            {
                eye.stretch = new(1, 0.1f, 1);
                eye.release = 0.16f;
            });
            // The turn points the cylinder's axis at the viewer, so its z size becomes the eye's
            // height, which the blink's y stretch shrinks.
            eye.Solid("Cylinder 12", default, new(0.075f * size, 0.02f * size, 0.1f * size), colors.Pupil, new(-90, 0, 0));

            void Half(float depth, string outline, Material paper) =>
                head.Board(outline, new(0, 0, depth * size), side * size, size, Thickness * size / 2, paper);
        }

        Sheet(head, -0.05f, "-0.06,-0.2 0.06,-0.2 0,-0.29", colors.Pupil);
        return fox;

        void Sheet(SceneObject part, float depth, string outline, Material paper) =>
            part.Board(outline, new(0, 0, depth * size), size, size, Thickness * size / 2, paper);

        // One blink every six beats, shifted by the fraction of `size`: 16 beats and size 3.3 give
        // 2.7, 8.7 and 14.7.
        IEnumerable<PlayedNote> Blinks() => Enumerable.Range(0, beats / 6 + 1).Select(i => new PlayedNote(time + (6 * i + 2.4f + size % 1) * beat, 0, 1));
    }
}
