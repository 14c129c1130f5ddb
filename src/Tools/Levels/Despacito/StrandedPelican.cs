using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A giant pelican that lies on its side. The pelican is flat, so that the path can run through the open beak and over the head.</summary>
internal static class StrandedPelican
{
    /// <summary>The length of the beak in world units.</summary>
    public const float Beak = 46;

    // The angle in degrees between each half of the open beak and its middle.
    private const float Open = 13;

    private const string Upper = "-2.6,2 -3.4,-8 -2.4,-26 -1.6,-41 -1.2,-46 1.2,-47 1.8,-43 1.4,-26 2.2,-8 2.6,2";
    private const string Lower = "-2.2,2 -1.6,-12 -1.2,-30 -0.8,-45 0.8,-45 1.6,-30 2.4,-12 2.6,2";

    /// <summary>Builds the pelican. Its throat is at the origin, and its beak opens towards the player.</summary>
    /// <param name="sung">The notes at which the pelican moves its head.</param>
    /// <param name="men">The time at which the first shell pulls, and the notes that it sings.</param>
    /// <param name="women">The time at which the second shell pulls, and the notes that it sings.</param>
    public static SceneObject Build(IReadOnlyList<PlayedNote> sung, (double Time, PlayedNote[] Notes) men, (double Time, PlayedNote[] Notes) women,
        DespacitoPaint paint)
    {
        var piece = new SceneObject("Stranded pelican");
        AddBody(piece, paint);

        // The inside of the mouth becomes narrower when the beak closes.
        var mouth = piece.Part("Mouth", new(0, 0.12f, 0)).Swells(men.Time, 0.3f, 1, new(0.62f, 1, 1), Ease.OutBack)
            .Swells(women.Time, 0.3f, 1, new(0.2f, 1, 1), Ease.OutBack);
        mouth.Solid("Sheet 0,4 10.4,-43 6,-40 0,-38.6 -6,-40 -10.4,-43", default, new(1, 0.01f, 1), paint.Dark);

        var upper = Half(1);
        upper.Solid("Plate " + Upper, new(0, 0.7f, 0), new(1, 1.2f, 1), paint.Beak);
        upper.Part("Shell", new(-1, 1, -41)).Take(Clam.Build(4.2f, men.Notes, paint.Clam));

        var lower = Half(-1);
        lower.Solid("Sphere 20", new(3.4f, 0.4f, -17), new(11, 2.2f, 35), paint.Coral);
        foreach (var (i, size) in new[] { 7.6f, 5.2f, 2.4f }.Index())
            lower.Part("Speaker", new(4, 1.3f + 0.12f * i, -15))
                .Answers(sung, static cone => (cone.stretch, cone.attack, cone.release) = (new(1.2f, 1, 1.2f), 0.06f, 0.4f))
                .Solid("Cylinder 24", default, new(size, 0.3f, size), i == 1 ? paint.Dark : paint.Cream);
        lower.Solid("Plate " + Lower, new(0, 0.7f, 0), new(1, 1.2f, 1), paint.Beak);
        lower.Part("Shell", new(1, 1, -40)).Take(Clam.Build(4.2f, women.Notes, paint.OtherClam));
        return piece;

        SceneObject Half(int side) => piece.Part("Half", default, new(0, side * Open, 0))
            .Ticks(men.Time, 0.3f, 1, new(0, -side * 5, 0)).Ticks(women.Time, 0.3f, 1, new(0, -side * 6, 0));
    }

    private static void AddBody(SceneObject piece, DespacitoPaint paint)
    {
        var body = piece.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        body.Solid("Sphere 20", new(1, 0, 8), new(20, 3, 20), paint.Cream);
        for (var i = 0; i < 6; i++)
        {
            var share = i / 5f;
            body.Solid("Sphere 16", new(3 + 6 * MathF.Sin(MathF.PI * share / 2), 0, 15 + 12 * share), new(10 + 3 * share, 2.6f, 10), paint.Cream);
        }

        body.Solid("Sphere 20", new(9, 0, 38), new(24, 3.4f, 30), paint.Cream);
        // The feathers of the wing lie on the sand like a fan.
        for (var i = 0; i < 7; i++)
            body.Part("Feather", new(8, 0.7f + 0.16f * i, 34), new(0, 118 - 19 * i, 0))
                .Solid("Sphere 16", new(0, 0, 12 - 0.5f * i), new(7.4f, 2.2f, 27 - i), i % 2 == 0 ? paint.Teal : paint.Coral);
        for (var i = 0; i < 3; i++)
            body.Part("Crest", new(-6, 0, 14), new(0, -24 - 26 * i, 0)).Solid("Cone 8", new(0, 0, 5), new(3, 9, 3), paint.Teal, new(90, 0, 0));
        foreach (var (i, (size, material)) in new[] { (9.4f, paint.Beak), (6.6f, paint.Cream), (3.4f, paint.Dark) }.Index())
            body.Solid("Cylinder 24", new(3.4f, 1.3f + 0.16f * i, 7.4f), new(size, 0.3f, size), material);
    }
}
