/*
 * Builds the backdrop as one tree under the course's root: a giant key, seven stars and two groups
 * of clouds. Each is placed by an angle about the vertical axis and a distance of 90 to 110 units,
 * and is timed by the bars, beats and scenes of the song. Growing, leaving and turning sit on
 * separate nested parts, so that no two movements share a part. The stars start to leave one beat
 * before bar 25, where the first line of the key is drawn.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sky, with the clouds, the stars, and the penguin's key.
internal sealed partial class PlayerGudieCourse
{
    private void PaintSky()
    {
        var sky = new SceneObject("Sky");
        sky.Add<Backdrop>();
        DrawKey(sky);
        DrawEvening(sky);
        DriftClouds(sky);
        sky.SetParent(course.Root);
    }

    // The key is drawn, and each bar of the climax colours one part of it. It turns with the castanets, and then falls down to the penguin.
    private void DrawKey(SceneObject sky)
    {
        const float outer = 6.6f, inner = 2.5f, raised = 0.5f;
        var (first, winds, falls) = (course.Bar(25), course.Bar(30) + beat, course.Bar(31));
        // The fall is the outer part and the turn the inner one, so the half turns spin the key
        // about its own axis without changing the direction of the fall.
        var key = sky.Part("Side", default, new(0, 2, 0)).Part("Key", new(0, -10.5f, 110)).Part("Falls", default).Leaves(falls, new(0, -60, 0), 0.6f, Ease.InQuad)
            .Part("Winds", default).Ticks(winds, beat / 2, 4, new(0, 180, 0), Ease.InOutSine);
        foreach (var side in new[] { -1, 1 })
            foreach (var half in new[] { 0, 1 })
            {
                var bow = key.Part("Bow", new(side * 5.9f, 5, 0), new(0, 0, 180 * half));
                // The half rings follow each other by half a beat: left 0 and 0.5, right 1 and 1.5
                // beats after bar 25. The shaft then follows at 2.
                foreach (var radius in new[] { inner, outer }) Draw(bow, Arc(radius - 0.15f, radius + 0.15f), first + (side + 1 + half) * beat / 2);
                // The second half is turned by 180 degrees, which also flips its up direction. The
                // negative offset therefore still moves its edge plates upwards on the key.
                Colour(bow, Arc(inner, outer), course.Bar(side < 0 ? 26 : 27) + half * beat, half == 0 ? raised : -raised);
            }

        const string shaft = "-2,1 2,1 2,-13 -2,-13", collar = "-3.4,-3 3.4,-3 3.4,-0.4 -3.4,-0.4";
        // Each strip is 0.3 wide and centred on an edge of the shaft, at x = -2, x = 2 and y =
        // -13. A change to the shaft's outline needs the same change here.
        foreach (var edge in new[] { "-2.15,-1 -1.85,-1 -1.85,-13 -2.15,-13", "1.85,-1 2.15,-1 2.15,-13 1.85,-13", "-2,-13.15 2,-13.15 2,-12.85 -2,-12.85" })
            Draw(key, edge, first + 2 * beat);
        Colour(key, shaft, course.Bar(28));
        Colour(key, collar, course.Bar(29));

        void Draw(SceneObject part, string outline, double time) =>
            part.Part("Line", new(0, 0, 0.6f)).Grows(time, 0.5f, Ease.OutCubic).Board(outline, default, 1, 1, 0.1f, paints.Pencilled);

        // The edge is visible from both sides, because the key turns.
        void Colour(SceneObject part, string outline, double time, float up = raised)
        {
            var metal = part.Part("Coloured", default).Grows(time, 0.9f, Ease.OutElastic);
            metal.Board(outline, default, 1, 1, 1.6f, paints.Gilt);
            foreach (var side in new[] { -1, 1 }) metal.Board(outline, new(0, up, side), 1, 1, 0.1f, paints.Dawn);
        }
    }

    // Adds clouds that appear with the beat.
    private void DriftClouds(SceneObject sky)
    {
        (float Angle, float Height, float Size)[] clouds =
            [(-10, -9, 0.8f), (8, -12.5f, 1), (-26, -13, 1.3f), (24, -15, 0.8f), (38, -11, 1.4f), (-42, -15, 0.9f)];
        foreach (var (from, to) in new[] { (course.Bar(9), course.Bar(13)), (course.Bar(17), course.Bar(20)) })
            foreach (var (i, (angle, height, size)) in clouds.Index())
            {
                // Leaves out the cloud that would appear behind the serpent's head.
                if (IsSea(from) && i == 1) continue;
                // Even clouds leave to the left and odd ones to the right, each with a mirrored
                // shape. A cloud that is left out keeps its beat, so the others do not move up.
                var cloud = sky.Part("Side", default, new(0, angle, 0)).Part("Cloud", new(0, height, 98)).Grows(from + i * beat, 0.7f)
                    .Part("Drifts", default).Leaves(to, new(i % 2 == 0 ? -70 : 70, 0, 0), 1.6f).Take(Cloud(i % 2 * 2 - 1));
                cloud.Transform.LocalScale = new(size * 0.6f);
            }
    }

    private SceneObject Cloud(int side)
    {
        var cloud = new SceneObject("Cloud");
        foreach (var (x, y, size) in new[] { (-5.4f, -0.8f, 6.4f), (-1.6f, 0.6f, 9.4f), (3.2f, 0, 8), (6.6f, -1.2f, 5.4f) })
            cloud.Solid("Cylinder 24", new(side * x, y, 0), new(size, 0.1f, size), paints.Puff, new(-90, 0, 0));
        return cloud;
    }

    // Adds stars, which go out one after another.
    private void DrawEvening(SceneObject sky)
    {
        // The stars appear from 2 to 8 beats after the scene begins. They leave 0.1 seconds apart,
        // so the last one is gone 1.8 seconds after the first one starts.
        var (rises, goes) = (Scene(4), course.Bar(25) - beat);
        foreach (var (i, (angle, height, size)) in new[] { (9f, -9f, 1.6f), (13, -12.5f, 1.1f), (-9, -10, 1.3f), (20, -9.5f, 1.4f), (-18, -12, 1.2f), (30, -11, 1.6f), (-29, -9, 1.5f) }.Index())
            sky.Part("Side", default, new(0, angle, 0)).Part("Star", new(0, height, 90)).Grows(rises + (i + 2) * beat, 0.5f)
                .Part("Goes out", default).Leaves(goes + 0.1 * i, new(0, -30, 0), 1.2f, Ease.InBack)
                .Part("Twinkles", default).Sways(rises, beat, 24, new(0, 0, 14)).Solid("Star 5", default, new(2 * size, 0.1f, 2 * size), paints.Dawn, new(-90, 0, 0));
    }

    /// <summary>
    /// Returns the upper half of a ring as a closed outline. The outer arc runs from 0 to 180
    /// degrees and the inner one back again, since two arcs in the same direction would make the
    /// outline cross itself.
    /// </summary>
    private static string Arc(float inner, float outer)
    {
        const int corners = 28;
        var outside = Enumerable.Range(0, corners + 1).Select(i => Around(outer, i));
        return Ink.Shape(outside.Concat(Enumerable.Range(0, corners + 1).Select(i => Around(inner, corners - i))));

        static Vector2 Around(float radius, int i) => radius * new Vector2(MathF.Cos(MathF.PI * i / corners), MathF.Sin(MathF.PI * i / corners));
    }
}
