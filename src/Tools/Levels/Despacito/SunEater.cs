using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The whale on the horizon, larger than the sun. It comes out of the sea with the sun between its jaws, the upper one behind the sun.</summary>
internal sealed class SunEater(DespacitoPaint paint, IReadOnlyList<PlayedNote> bass)
{
    // The thickness of the body, which is flat because it lies between sun and sky.
    private const float Flatness = 0.2f;

    // The distance from the sun to the body behind it and to the jaw in front of it.
    private const float Behind = 2.4f, Before = -2.8f;

    private const string Body = "-64,-22,2,2 -54,-15,4,5 -43,-8.5,5,9 -32,-3.5,5,13.4 -23,-0.2,5,15.3 -18,1,5,14";
    private const string UpperJaw = "-4,-1,5,10 5,7.4,5,7.6 14,13,4.6,5 24,15.4,4,3.6 33,13.4,3,1.7";
    private const string LowerJaw = "-5,-6,5,5 4,-12.5,5,7.2 15,-14.6,5,7.6 27,-12,4.6,6 36,-5.4,3,2";
    private const string Ridge = "-53,-11.6,3,1 -43,-2.4,4,1.7 -32,6.6,4,2 -23,11.4,4,1.6 -17,12.6,3,0.8";

    // The joint of the jaws.
    private static readonly Vector3 Joint = new(19, 0, 0);

    /// <summary>Builds the whale around the middle of the sun. Its head points to the left.</summary>
    /// <param name="bites">The notes at which the whale bites.</param>
    /// <param name="shuts">The time in seconds at which the mouth closes; null if it stays open.</param>
    public SceneObject Build(IReadOnlyList<PlayedNote> bites, double? shuts)
    {
        const float bite = 7, shut = 24;
        var piece = new SceneObject("Sun eater");
        var back = piece.Part("Back", new(0, 0, Behind));
        AddBody(back, "Hull " + Body, paint.FarWhale);
        AddBody(back.Part("Ridge", new(0, 0, -0.6f)), "Hull " + Ridge, paint.FarRidge);
        AddFace(back);
        var upper = back.Part("Upper jaw", Joint + new Vector3(0, 3, 0)).Answers(bites, jaw =>
        {
            jaw.turn = new(0, 0, bite);
            jaw.attack = 0.12f;
            jaw.release = 0.3f;
        });
        if (shuts is { } time) upper = upper.Part("Shuts", default).Ticks(time, 0.2f, 1, new(0, 0, shut), Ease.InQuad);
        AddBody(upper, "Hull " + UpperJaw, paint.FarWhale);

        var tail = piece.Part("Tail", new(61, -10, Behind), new(0, 0, -14)).Sways(0, 1.6f, 40, new(0, 0, 4));
        tail.Transform.LocalScale = new(1.5f, 1.5f, Flatness);
        tail.Solid("Hull -1,0,0.7,0.7 3,0,1.1,1 8,0,2.1,2 13,0,3.2,3", new(0, 6, 0), Vector3.One, paint.FarWhale, new(90, 0, 0));
        Whale.AddTail(tail.Part("Fin", new(0, 6, 0), new(90, 0, 0)), paint.FarWhale);

        var lower = piece.Part("Lower jaw", Joint with { Z = Before })
            .Answers(bites, jaw =>
            {
                jaw.turn = new(0, 0, -bite / 2);
                jaw.attack = 0.12f;
                jaw.release = 0.3f;
            });
        AddBody(lower, "Hull " + LowerJaw, paint.FarJaw);
        AddFurrows(lower);
        return piece;
    }

    private static void AddBody(SceneObject parent, string hull, Material skin)
    {
        var flat = parent.Part("Flat", default);
        flat.Transform.LocalScale = new(1, 1, Flatness);
        flat.Solid(hull, default, Vector3.One, skin, new(0, -90, 0));
    }

    // Adds the eye, which looks down at the line, and the loudspeakers on the back.
    private void AddFace(SceneObject back)
    {
        var eye = back.Part("Eye", new(24.4f, 5.6f, -1.8f)).Throbs([.. bass.Where(static (_, i) => i % 4 == 3)], new(1.04f, 0.12f, 1), 0.06f, 0.16f);
        AddDisc(eye, default, 6.2f, paint.FarBelly);
        AddDisc(eye, new(-0.7f, -0.7f, -0.2f), 3.9f, paint.FarPupil);
        AddDisc(eye, new(-1.4f, 0.1f, -0.4f), 1.3f, paint.FarBelly);
        // The whale is never in a hurry, so its lid is half closed.
        eye.Board(string.Join(' ', Enumerable.Range(0, 13).Select(static i => MathF.SinCos((30 + 114 * i / 12f) * Maths.Radians))
            .Select(static way => FormattableString.Invariant($"{way.Cos:0.###},{way.Sin:0.###}"))), new(0, 0, -0.7f), 3.3f, 3.3f, 0.1f, paint.FarWhale);
        foreach (var (i, (x, y, size)) in new[] { (33.4f, 0.6f, 7.4f), (42.2f, -5.6f, 6), (49.6f, -11.2f, 4.4f) }.Index())
        {
            var cone = back.Part("Speaker", new(x, y, -1.8f)).Throbs([.. bass.Select(note => note with { Time = note.Time + 0.05 * i })], new(1.2f, 1.2f, 1));
            foreach (var (ring, share) in new[] { 1, 0.74f, 0.36f }.Index())
                AddDisc(cone, new(0, 0, -0.15f * ring), size * share, ring == 1 ? paint.Ring : paint.FarBelly);
        }
    }

    private static void AddDisc(SceneObject parent, Vector3 place, float size, Material material) =>
        parent.Solid("Cylinder 24", place, new(size, 0.1f, size), material, new(-90, 0, 0));

    // Adds the furrows that run along the lower jaw.
    private void AddFurrows(SceneObject jaw)
    {
        for (var i = 0; i < 4; i++)
        {
            var low = -3.1f * i;
            var furrow = Ink.Round(new(-2 + i, -9.6f + low / 2, 0.2f), new(-13, -11.2f + low, 0.75f), new(-25, -8.6f + low, 0.7f),
                new(-33 + 1.4f * i, -4.4f + 0.8f * low, 0.2f));
            jaw.Board(Ink.Stroke(furrow), new(0, 0, -1.3f), 1, 1, 0.04f, paint.FarWhale);
        }
    }
}
