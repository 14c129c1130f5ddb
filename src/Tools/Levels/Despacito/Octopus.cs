using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>An octopus as large as an island. Its suckers are loudspeakers.</summary>
internal static class Octopus
{
    /// <summary>Builds the head, which looks at the player. Its origin lies on the water.</summary>
    /// <param name="sung">The notes that the loudspeaker in its mouth plays.</param>
    public static SceneObject Head(IReadOnlyList<PlayedNote> sung, float beat, OctopusPaints paints)
    {
        var piece = new SceneObject("Octopus");
        var head = piece.Part("Rocks", default).Sways(0, 2 * beat, -1, new(0, 0, 2));
        head.Solid("Sphere 24", new(0, 9, 0), new(25, 25, 14), paints.Skin);
        head.Solid("Sphere 20", new(0, 1, -1), new(29, 12, 14), paints.Skin);
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Sphere 16", new(7.4f * side, 11, -5), new(6.6f, 7, 4), paints.Sucker);
            head.Solid("Sphere 12", new(6.8f * side, 10.6f, -7), new(3.2f, 3.6f, 1.6f), paints.Ink);
            head.Solid("Sphere 16", new(7.4f * side, 13.6f, -5.3f), new(7.4f, 4, 4.4f), paints.Skin, new(0, 0, -12 * side));
        }

        var mouth = head.Part("Mouth", new(0, 3.6f, -8)).Answers(sung, static mouth =>
            (mouth.stretch, mouth.attack, mouth.release) = (new(1.3f, 1.3f, 1), 0.06f, 0.4f));
        AddCone(mouth, default, 7.6f, paints);
        return piece;
    }

    /// <summary>Builds an arm that grows out of the water and curls at its tip.</summary>
    /// <param name="side">1 if the tip curls to the right, -1 if it curls to the left.</param>
    public static SceneObject Arm(int side, float size, IReadOnlyList<PlayedNote> bass, float beat, OctopusPaints paints)
    {
        const int joints = 17;
        var piece = new SceneObject("Arm");
        var arm = piece.Part("Dances", default).Sways(0, 2 * beat, -1, new(0, 0, 5 * side)).Answers(bass, static arm =>
            (arm.stretch, arm.attack, arm.release) = (new(0.94f, 1.1f, 1), 0.07f, 0.4f));
        arm.Transform.LocalScale = new(size);
        arm.Add<StaticObjectsContainer>();
        var place = new Vector3(0, -0.6f, 0);
        for (var i = 0; i < joints; i++)
        {
            var share = (float)i / joints;
            var width = 2.5f - 1.9f * share;
            // The arm first leans towards the path, and then curls away from it.
            var (sin, cos) = MathF.SinCos((-24 + 330 * share * share * share) * Maths.Radians);
            arm.Solid("Sphere 12", place, new(width), paints.Skin);
            if (i > 1) AddCone(arm, place - new Vector3(0, 0, 0.46f * width), 0.66f * width, paints);
            place += new Vector3(side * sin, cos, 0) * (0.86f - 0.4f * share);
        }

        return piece;
    }

    // Adds a sucker that is a loudspeaker.
    private static void AddCone(SceneObject parent, Vector3 place, float size, OctopusPaints paints)
    {
        foreach (var (i, share) in new[] { 1, 0.66f, 0.3f }.Index())
            parent.Solid("Cylinder 16", place - new Vector3(0, 0, 0.02f * size * i), new(share * size, 0.1f * size, share * size),
                i == 1 ? paints.Ink : paints.Sucker, new(-90, 0, 0));
    }
}
