using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Open stones full of crystals beside the path. A young cat sleeps in each of them.</summary>
internal static class CrystalNest
{
    private const float Radius = 3.5f;

    /// <summary>Adds a nest every `every` seconds between two times, on one side or, if `isLeft` is null, on both sides in turn.</summary>
    public static void Fill(CourseBuilder course, CrystalPaints paints, double from, double to, double every, bool? isLeft = null)
    {
        var call = CrystalRound.Call(course);
        foreach (var (i, time) in course.Beats(from, to, every).Index())
        {
            PlayedNote[] heard = [.. call.Where(note => Math.Abs(note.Time - time) < 5)];
            course.PutFree(Build(course, paints, i, time, heard), time, isLeft ?? i % 2 == 0, Radius, 3.4f, 1, 12);
        }
    }

    private static SceneObject Build(CourseBuilder course, CrystalPaints paints, int number, double time, PlayedNote[] heard)
    {
        const int gems = 10;
        var piece = new SceneObject("Nest");
        // The open side faces the camera.
        var nest = piece.Part("Stone", default, new(0, course.ViewAt(time).Y, 0));
        nest.Glow(new(0, 0.05f, 0), 3.4f * Radius, paints.Shadow, tilt: 90);
        nest.Solid("Facets 9", default, new Vector3(2, 0.5f, 1.8f) * Radius, paints.Pebble);
        for (var i = 0; i < gems; i++)
        {
            var (angle, height) = (360f * i / gems, Radius * (0.62f + 0.3f * Parts.Any(number, i + 420)));
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            // The crystals in front of the cat are short.
            if (cos < -0.3f) height *= 0.5f;
            // Every other crystal answers the notes of the call.
            nest.Part("Place", new Vector3(0.68f * sin, 0.1f, 0.62f * cos) * Radius, new(0, angle, 0)).Part("Lean", default, new(28, 0, 0))
                .Answers(heard.Where((_, note) => note % 2 == i % 2), static sound => (sound.stretch, sound.release) = (new(1.05f, 1.25f, 1.05f), 0.6f))
                .AddGem(0.42f * height, height, paints.Gems[i % 2]);
        }

        nest.Part("Cat", new(0, 0.22f * Radius, -0.1f * Radius)).Take(new CrystalYoung(course, paints).Sleeper(0.42f * Radius));
        return piece;
    }
}
