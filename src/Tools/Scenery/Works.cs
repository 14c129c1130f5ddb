using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Parts of machines, large enough to stand beside a path. All face the player and move with the song.</summary>
public static class Works
{
    private static readonly string Teeth = Outline(10);

    /// <summary>
    /// Builds a cogwheel that turns by a tooth with each beat. Neighbouring wheels have to turn in opposite directions, so set `isBack` for every
    /// second one.
    /// </summary>
    public static SceneObject Cog(double time, float beat, int times, float radius, Material metal, Material hub, bool isBack = false, float tilt = 24)
    {
        var piece = new SceneObject("Cog");
        var cog = piece.Part("Tilt", new(0, radius, 0), new(tilt, 0, 0)).Part("Cog", default).Ticks(time, beat, times, new(0, 0, isBack ? 36 : -36));
        cog.Board(Teeth, default, radius, radius, radius * 0.24f, metal);
        cog.Solid("Prism 10", default, new(radius * 0.8f, radius * 0.36f, radius * 0.8f), hub, new(90, 0, 0));
        cog.Solid("Prism 6", default, new(radius * 0.26f, radius * 0.46f, radius * 0.26f), metal, new(90, 0, 0));
        return piece;
    }

    /// <summary>Builds a reel of tape that turns evenly, once in `round` seconds.</summary>
    public static SceneObject Reel(double time, float round, int rounds, float radius, Material tape, Material metal, float tilt = 24)
    {
        var piece = new SceneObject("Reel");
        var reel = piece.Part("Tilt", new(0, radius, 0), new(tilt, 0, 0)).Part("Reel", default).Ticks(time, round / 4, rounds * 4, new(0, 0, -90), Ease.Linear);
        AddReel(reel, radius, tape, metal);
        return piece;
    }

    /// <summary>Builds a loudspeaker whose cones jump with the given notes.</summary>
    public static SceneObject Speaker(IEnumerable<double> notes, float width, Material box, Material ring, Material cone)
    {
        var piece = new SceneObject("Speaker");
        var height = width * 1.7f;
        piece.Solid("Cube", new(0, height / 2, 0), new(width, height, width * 0.8f), box);
        PlayedNote[] played = [.. notes.Select(static note => new PlayedNote(note, 0, 1))];
        foreach (var (place, size) in new[] { (0.32f, 0.8f), (0.76f, 0.46f) })
        {
            var front = new Vector3(0, height * place, -width * 0.4f);
            piece.Solid("Cylinder 16", front, new(width * size, width * 0.1f, width * size), ring, new(90, 0, 0));
            var driver = piece.Part("Cone", front).Answers(played, driver =>
            {
                driver.move = new(0, 0, -width * 0.14f);
                driver.attack = 0.03f;
                driver.release = 0.16f;
            });
            driver.Solid("Cylinder 16", default, new(width * size * 0.8f, width * 0.16f, width * size * 0.8f), cone, new(90, 0, 0));
            driver.Solid("Sphere 8", new(0, 0, -width * 0.08f), new Vector3(size * 0.34f, size * 0.34f, size * 0.2f) * width, ring);
        }

        return piece;
    }

    /// <summary>Adds the parts of a tape reel around the origin.</summary>
    internal static void AddReel(SceneObject reel, float radius, Material tape, Material metal)
    {
        reel.Solid("Cylinder 24", default, new(radius * 1.84f, radius * 0.2f, radius * 1.84f), tape, new(90, 0, 0));
        reel.Solid("Cylinder 24", new(0, 0, -radius * 0.12f), new(radius * 2, radius * 0.06f, radius * 2), metal, new(90, 0, 0));
        for (var i = 0; i < 3; i++)
            reel.Part("Arm", default, new(0, 0, i * 120))
                .Solid("Cylinder 14", new(0, radius * 0.56f, -radius * 0.14f), new(radius * 0.62f, radius * 0.06f, radius * 0.62f), tape, new(90, 0, 0));
        reel.Solid("Prism 6", default, new(radius * 0.3f, radius * 0.4f, radius * 0.3f), tape, new(90, 0, 0));
    }

    // Returns the outline of a cogwheel. The tips of its teeth are 1 unit from the centre.
    private static string Outline(int teeth)
    {
        var corners = new List<string>();
        for (var i = 0; i < teeth * 4; i++)
        {
            var (sin, cos) = MathF.SinCos((i + (i % 4 is 1 or 2 ? 0.5f - i % 2 * 0.4f : 0)) * MathF.Tau / teeth / 4);
            var far = i % 4 is 1 or 2 ? 1 : 0.8f;
            corners.Add(string.Create(CultureInfo.InvariantCulture, $"{cos * far:0.###},{sin * far:0.###}"));
        }

        return string.Join(' ', corners);
    }
}
