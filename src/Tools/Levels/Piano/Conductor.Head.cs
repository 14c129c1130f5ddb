/*
 * Builds the conductor's head, either alone through Looks or as a part of a larger piece through
 * AddHead. Rigid solids are gathered under the skull, while eyes, brows and mouth hang beside it
 * on the head, where they can move by themselves. Their motions come from Cues for the span
 * between `from` and `to`; without Cues the lists are empty and the face keeps still. A shadow
 * gets just the skull and flat hair.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The conductor's head, with a face that follows the line.
internal sealed partial record Conductor
{
    /// <summary>
    /// The pairs alternate between the centre of a cross-section and its size. The last section is
    /// only 0.1 wide, which makes the tip pointed.
    /// </summary>
    private const string Whisker = "Hull -0.3,0.05 0.4,0.36 0.5,0.1 0.46,0.5 1.3,-0.2 0.36,0.38 2,-0.3 0.24,0.24 2.5,0.1 0.1,0.1";
    private const string Brow = "Hull -0.75,-0.12 0.22,0.16 -0.1,0.12 0.32,0.32 0.8,0 0.2,0.16";

    /// <summary>Builds the conductor's head for a view from close up. The origin is at the chin.</summary>
    public SceneObject Looks(double from, float beat, int beats)
    {
        var piece = new SceneObject("Head");
        // The sway acts on the inner head, so the caller can place the returned piece freely. One
        // movement lasts two beats, and the halved count is a whole number: 8 beats give 4
        // movements, and 9 beats give 4 as well.
        AddHead(piece, default, 0, from, from + beat * beats).Sways(from, beat * 2, beats / 2, new(0, 0, 5));
        return piece;
    }

    private IReadOnlyList<PlayedNote> LeapsBetween(double from, double to) => Cues?.Leaps(from, to) ?? [];

    private SceneObject AddHead(SceneObject piece, Vector3 place, float tilt, double from, double to)
    {
        var head = piece.Part("Head", place, new(0, 0, tilt));
        var skull = head.Part("Skull", default);
        skull.Add<StaticObjectsContainer>();
        skull.Solid("Sphere 18", new(0, 2.1f, 0), new(4.1f, 4.7f, 3.9f), Skin);
        AddHair(skull);
        // A shadow has no face, so `from` and `to` have no effect on it.
        if (IsShadow) return head;
        skull.Solid("Sphere 12", new(0, 1.75f, -2), new(1.05f, 1.1f, 1.2f), Skin);
        foreach (var side in new[] { -1, 1 })
        {
            skull.Solid("Sphere 8", new(side * 2.05f, 1.9f, 0.2f), new(0.7f, 1.3f, 0.8f), Skin);
            skull.Solid(Whisker, new(0, 0.95f, -1.95f), Vector3.One, Linen, new(0, side * 90, 0));
        }

        AddFace(head, from, to);
        return head;
    }

    // Adds locks that stand on end, like the rays of a star.
    private void AddHair(SceneObject skull)
    {
        const string tuft = "Hull 0,0 1.15,0.95 0.2,3.1 0.1,0.1";
        const int locks = 11;
        if (IsShadow)
        {
            skull.Solid("Star 11", new(0, 2.7f, 0), new(9.4f, 0.1f, 9.4f), Linen, new(-90, 0, 0));
            return;
        }

        skull.Solid("Sphere 12", new(0, 2.7f, 0.9f), new(5, 5, 3.4f), Linen);
        for (var i = 0; i < locks; i++)
        {
            // The locks fan out from -118 to 118 degrees in steps of 23.6, with 0 pointing
            // straight up at the sixth lock. Sine therefore gives x and cosine gives y, and the
            // roll is -angle to point each lock outwards.
            var angle = -118 + 236f * i / (locks - 1);
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            skull.Solid(tuft, new(1.75f * sin, 2.6f + 1.75f * cos, 0.7f), new(1, i % 2 == 0 ? 1.12f : 0.9f, 1), Linen, new(0, 0, -angle));
        }

        foreach (var angle in new[] { -50, -18, 18, 50 })
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            skull.Solid(tuft, new(1.5f * sin, 2.6f + 1.7f * cos, -0.5f), new(0.8f, 0.62f, 0.8f), Linen, new(-16, 0, -angle));
        }
    }

    // Adds eyes that follow the line and blink, and brows and a mouth that react to the leaps of the tune.
    private void AddFace(SceneObject head, double from, double to)
    {
        // With equal strengths, small and large leaps look the same to the brows and the mouth.
        var leaps = LeapsBetween(from, to).Select(static leap => leap with { Strength = 1 }).ToArray();
        foreach (var side in new[] { -1, 1 })
        {
            // The pupil is a child of the eye, so a blink flattens both; the white shrinks from
            // 1.7 to 0.08 * 1.7 = 0.136 high.
            var eye = head.Part("Eye", new(side * 0.88f, 2.75f, -1.62f))
                .Answers(Cues?.Blinks(from, to) ?? [], stretch: new(1, 0.08f, 1), attack: 0.06f, release: 0.2f);
            eye.Solid("Sphere 12", default, new(1.35f, 1.7f, 0.8f), Linen);
            var pupil = eye.Part("Pupil", new(-0.05f * side, -0.18f, -0.3f));
            foreach (var way in new[] { -1, 1 })
                pupil = pupil.Part("Looks", default).Answers(Cues?.Turns(from, to, way) ?? [], move: new(0.26f * way, 0, 0), attack: 0.1f, release: 1.8f);
            pupil.Solid("Sphere 8", default, new(0.7f, 0.86f, 0.5f), Ink);
            pupil.Solid("Sphere 6", new(-0.12f, 0.2f, -0.22f), new(0.22f, 0.26f, 0.16f), Linen);
            head.Part("Brow", new(side * 0.95f, 3.95f, -1.75f), new(0, 0, side * -12))
                .Answers(leaps, move: new(0, 0.55f, 0), attack: 0.12f, release: 1.4f)
                .Solid(Brow, default, Vector3.One, Linen, new(0, side * 90, 0));
        }

        // At full stretch the mouth opens from 0.3 to 0.3 * 4.5 = 1.35 high.
        head.Part("Mouth", new(0, 0.3f, -1.55f)).Answers(leaps, stretch: new(1.1f, 4.5f, 1), attack: 0.1f, release: 1.5f)
            .Solid("Sphere 12", default, new(1, 0.3f, 0.8f), Ink);
    }
}
