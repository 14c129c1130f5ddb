using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The face of a clock that lies on the ground. The line runs over its mouth and between its eyes, which follow the line.</summary>
/// <param name="hair">The material of the moustache and the eyebrows.</param>
/// <param name="size">The radius of an eye in world units.</param>
internal sealed class ChaosGaze(CourseBuilder course, ChaosPaints paints, Material hair, float size)
{
    // The bodies are hulls: for each ellipse the z and y of its middle, and half its width and height.
    private const string Brow = "-1.5,-0.2,0.12,0.12 -0.7,0.15,0.34,0.24 0.4,0.2,0.36,0.24 1.5,-0.15,0.14,0.12";

    /// <param name="dial">The clock face, with its origin in the middle.</param>
    /// <param name="passes">The time in seconds at which the line passes between the eyes.</param>
    public void Build(SceneObject dial, double passes)
    {
        const double before = 5, behind = 4;
        PlayedNote[] blinks = [.. course.Beats(passes - before, passes + behind, every: 7).Select(static time => new PlayedNote(time, 60, 1))];
        foreach (var side in new[] { -1, 1 })
        {
            var eye = dial.Part("Eye", new Vector3(2.3f * side, 0.1f, 1.9f) * size);
            eye.Transform.LocalScale = new(size);
            AddEye(eye, side, passes, blinks);
            AddCurl(dial, side, passes - before, (int)((before + behind) / course.Beat));
        }

        dial.Solid("Sphere 24", new Vector3(0, 0.1f, 0) * size, new Vector3(1.3f, 0.7f, 1.3f) * size, paints.Gold);
    }

    private void AddEye(SceneObject eye, int side, double passes, PlayedNote[] blinks)
    {
        const float watch = 5.6f, aside = 0.4f;
        eye.Solid("Torus 24", new(0, -0.1f, 0), new(2.7f, 1.4f, 2.7f), paints.Gold);
        eye.Solid("Sphere 24", default, new(2, 1.2f, 2), paints.Face);
        // The pupil starts near the line, and runs along the inner side of the eye while the line passes.
        var look = eye.Part("Watches", default).Ticks(passes - watch / 2, watch, 1, new(0, -125 * side, 0), Ease.InOutSine);
        look.Solid("Sphere 16", new(0, 0.38f, -aside), new(1.1f, 0.44f, 1.1f), paints.Accent);
        look.Solid("Sphere 14", new(0, 0.48f, -aside), new(0.68f, 0.36f, 0.68f), paints.Dark);
        eye.Solid("Sphere 12", new(-0.24f, 0.62f, 0.2f), new(0.3f, 0.14f, 0.3f), paints.Pale);
        var lid = eye.Part("Lid", new(0, -0.12f, 0.56f)).Answers(blinks, static lid =>
        {
            lid.move = new(0, 0.26f, -0.52f);
            lid.attack = 0.1f;
            lid.release = 0.3f;
        });
        lid.Solid("Sphere 20", default, new(2.2f, 1.6f, 1.9f), paints.Gold);
        eye.Part("Brow", new(0.3f * side, 0.5f, 1.5f), new(0, 90 + 12 * side, 0)).Solid("Hull " + Brow, default, Vector3.One, hair);
    }

    // Adds one of the two hands, which are a moustache.
    private void AddCurl(SceneObject dial, int side, double from, int beats)
    {
        const float length = 0.56f;
        var curl = dial.Part("Curl", new Vector3(0, 0.2f, -0.3f) * size).Sways(from, course.Beat, beats, new(0, 6, 0)).Part("Flat", default, new(90, 0, 0));
        curl.Solid("Hull " + (side > 0 ? ChaosFace.LongCurl : ChaosFace.ShortCurl), default, new(length * size), hair, new(0, 90 * side, 0));
    }
}
