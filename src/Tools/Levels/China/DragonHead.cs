/*
 * Builds a dragon's head from simple shapes below a given object, with z pointing ahead, y up and
 * x to the side. Dress is the entry point: it adds the still face and mane, then the jaw and both
 * eyes as parts of their own, because these move. The notes drive the jaw, while the blink times
 * drive the eyelids and decide whether the gaze follows. The shapes of face, mane and jaw sit
 * below containers that let them be drawn as one. Separate removes these containers, so it has to
 * run after Dress.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The head of a dragon, which faces ahead.</summary>
internal static class DragonHead
{
    // Most shapes are smooth bodies. They point forwards or backwards, so parts that point to the side are rotated.
    private const string Skull = "Hull -0.8,0.05 0.4,0.42 -0.4,0.14 0.7,0.6 0.05,0.14 0.76,0.58 0.45,0.04 0.62,0.4 0.85,0.02 0.52,0.27 1.25,0.12 0.54,0.3 1.5,0.14 0.46,0.27";
    /// <summary>
    /// The numbers of a hull come in fours: the middle of a cross-section as distance ahead and
    /// height, then its extent sideways and upwards. The lip narrows from 0.62 at 0.1 ahead to 0.46
    /// at 1.58.
    /// </summary>
    private const string Lip = "Hull 0.1,-0.2 0.62,0.2 0.7,-0.17 0.56,0.15 1.25,-0.1 0.58,0.14 1.58,-0.04 0.46,0.14";
    private const string Jaw = "Hull -0.3,-0.08 0.5,0.24 0.35,-0.1 0.5,0.18 0.85,-0.06 0.44,0.14 1.2,0.02 0.38,0.13";
    private const string Tongue = "Hull 0,0.08 0.36,0.07 0.5,0.12 0.32,0.07 1,0.2 0.26,0.06 1.36,0.44 0.12,0.05";
    private const string Brow = "Hull 0.46,-0.16 0.08,0.09 0.2,0.06 0.17,0.17 -0.2,0.2 0.18,0.16 -0.8,0.74 0.03,0.04";
    private const string Antler = "Hull 0,0 0.19,0.19 -0.2,0.5 0.17,0.17 -0.62,0.95 0.14,0.14 -0.86,1.45 0.1,0.1 -0.84,2 0.03,0.03";
    private const string Whisker = "Hull 0,0 0.09,0.09 0.55,0.1 0.08,0.08 1.2,-0.18 0.065,0.065 1.8,-0.1 0.05,0.05 2.2,0.3 0.015,0.015";
    /// <summary>
    /// A profile of radius and height, turned around the upright axis: it is thickest at a height
    /// of 0.3 and ends in a point at 1.66.
    /// </summary>
    private const string Tuft = "Turned 0,0 0.28,0.3 0.24,0.9 0,1.66";

    // The angle of the open mouth, and the additional angle at a loud note, in degrees.
    private const float Opening = 18, Shout = 16;

    /// <param name="notes">The notes to which the dragon opens its mouth; null if the mouth does not move.</param>
    /// <param name="blinks">The times at which the dragon blinks. If it is null, the eyes do not follow the line either.</param>
    /// <param name="isSmall">Whether to leave out what nobody sees on a small head.</param>
    public static void Dress(SceneObject head, DragonLook look, ChinaPaints paints, IEnumerable<PlayedNote>? notes = null, IReadOnlyList<double>? blinks = null,
        bool isSmall = false)
    {
        AddFace(head.Part("Face", default), look, paints, isSmall);
        AddMane(head.Part("Mane", default), look, isSmall ? 7 : 11);
        // The origin of this part is the hinge near the back of the head, so a turn lowers the
        // front. A point 1.2 ahead of it sinks by about 0.37 at the resting 18 degrees, and by
        // 0.67 at 18 + 16 = 34. Without notes, the mouth stays open at 18.
        var jaw = head.Part("Jaw", new(0, -0.3f, -0.05f), new(Opening, 0, 0))
            .Answers(notes ?? [], mouth =>
            {
                mouth.turn = new(Shout, 0, 0);
                mouth.attack = 0.06f;
                mouth.release = 0.3f;
            });
        AddJaw(jaw, look, paints);
        foreach (var side in new[] { -1, 1 }) AddEye(head.Part("Eye", new(0.46f * side, 0.52f, 0.42f)), side, look, paints, blinks);
    }

    /// <summary>Keeps the parts of all heads below an object from being drawn as one.</summary>
    public static void Separate(SceneObject piece)
    {
        // Inactive objects are included, so that heads which are hidden at the moment lose their
        // containers too.
        foreach (var container in piece.FindAll<StaticObjectsContainer>(includeInactive: true)) container.RemoveNow();
    }

    private static void AddFace(SceneObject face, DragonLook look, ChinaPaints paints, bool isSmall)
    {
        face.Add<StaticObjectsContainer>();
        face.Solid(Skull, default, Vector3.One, look.Scales);
        face.Solid(Lip, default, Vector3.One, look.Belly);
        // This flat sphere belongs to the face, not to the jaw, so it stays in place between them
        // when the mouth opens.
        face.Solid("Sphere 8", new(0, -0.26f, 0.3f), new(0.96f, 0.4f, 1.5f), look.Tongue);
        // To mirror a piece, `side` flips its x position and its turns about y and z, but not its
        // turn about x. New pieces must keep this rule, or the halves will differ.
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var (x, ahead, width, length) in new[] { (0.37f, 1.36f, 0.24f, 0.54f), (0.44f, 0.96f, 0.2f, 0.3f), (0.48f, 0.6f, 0.2f, 0.28f) })
                face.Solid("Cone 6", new(x * side, -0.32f, ahead), new(width, length, width), paints.Ivory, new(180, 0, 0));
            face.Solid("Sphere 10", new(0.26f * side, 0.36f, 1.46f), new(0.46f, 0.38f, 0.46f), look.Rims);
            face.Solid("Sphere 6", new(0.3f * side, 0.32f, 1.66f), new(0.17f, 0.13f, 0.12f), paints.Pupil, new(0, 0, 20 * side));
            face.Solid(Brow, new(0.46f * side, 0.92f, 0.44f), new(1.12f), look.Mane, new(0, 10 * side, -26 * side));
            // The hull points ahead. A turn of 90 degrees would point it straight to the side, and
            // 112 sweeps it 22 degrees further back.
            if (!isSmall) face.Solid(Whisker, new(0.4f * side, 0.12f, 1.5f), new(1.1f), look.Horns, new(0, 112 * side, 0));
            var horn = face.Part("Horn", new(0.34f * side, 0.6f, -0.14f), new(0, 0, -20 * side));
            horn.Solid(Antler, default, Vector3.One, look.Horns);
            horn.Solid("Cone 6", new(0.16f * side, 1.16f, -0.3f), new(0.26f, 0.9f, 0.26f), look.Horns, new(20, 0, -26 * side));
            horn.Dissolve();
        }
    }

    // Adds two wreaths of tufts behind the head. They leave a gap below the neck.
    private static void AddMane(SceneObject mane, DragonLook look, int tufts)
    {
        // The wreath covers 270 of 360 degrees, which leaves the gap of 90 at the bottom.
        const float spread = 270;
        mane.Add<StaticObjectsContainer>();
        foreach (var (ring, (count, length, lift, paint)) in new[] { (tufts, 0.95f, 64f, look.Mane), (tufts + 1, 1.34f, 52, look.Tips) }.Index())
            for (var i = 0; i < count; i++)
            {
                // The angles run from -135 to 135 with a tuft at both ends, hence the division by
                // `count - 1`, which needs at least two tufts. With 11 tufts, the step is 27
                // degrees.
                var side = mane.Part("Side", new(0, 0.05f, -0.2f - 0.3f * ring), new(0, 0, spread * ((float)i / (count - 1) - 0.5f)));
                // A tuft points up by itself. The lifts of 64 and 52 tilt it back by 26 and 38
                // degrees, so the longer wreath leans further away from the face.
                side.Solid(Tuft, new(0, 0.4f, 0), new Vector3(1, 1, 0.44f) * length, paint, new(lift - 90, 0, 0));
                side.Dissolve();
            }
    }

    private static void AddJaw(SceneObject jaw, DragonLook look, ChinaPaints paints)
    {
        // The shapes sit one level below the jaw, so the jaw turns them together as one piece.
        var still = jaw.Part("Still", default);
        still.Add<StaticObjectsContainer>();
        still.Solid(Jaw, default, Vector3.One, look.Belly);
        still.Solid(Tongue, default, Vector3.One, look.Tongue);
        foreach (var side in new[] { -1, 1 }) still.Solid("Cone 6", new(0.32f * side, 0.16f, 1.05f), new(0.16f, 0.3f, 0.16f), paints.Ivory);
        // The beard.
        foreach (var side in new[] { -1, 0, 1 })
            still.Solid(Tuft, new(0.18f * side, -0.1f, 0.85f - 0.1f * Math.Abs(side)), new Vector3(0.9f, 1, 0.5f) * 0.7f, look.Mane, new(-160, 20 * side, 0));
    }

    private static void AddEye(SceneObject eye, int side, DragonLook look, ChinaPaints paints, IReadOnlyList<double>? blinks)
    {
        eye.Solid("Sphere 10", default, new(0.76f), paints.Ivory);
        var gaze = eye.Part("Gaze", default, new(0, 14 * side, 0));
        if (blinks is not null) gaze.Add<LookAtHero>(static gaze => gaze.hero = true);
        gaze.Solid("Sphere 10", new(0, 0, 0.19f), new(0.48f, 0.5f, 0.44f), look.Iris);
        gaze.Solid("Sphere 10", new(0, 0, 0.3f), new(0.28f, 0.36f, 0.28f), paints.Pupil);
        gaze.Solid("Sphere 6", new(0.08f, 0.1f, 0.4f), new(0.12f, 0.12f, 0.08f), paints.Ivory);
        // Each blink time becomes a note, so the lid uses the same mechanism as the jaw. Without
        // blinks, it rests above the eye.
        eye.Part("Lid", new(0, 0.17f, -0.07f), new(-14, 0, 0))
            .Answers((blinks ?? []).Select(static blink => new PlayedNote(blink, 0, 1)), lid =>
            {
                lid.move = new(0, -0.15f, 0.06f);
                // The lid's height grows from 0.6 to 0.9, which exceeds the eyeball's 0.76, so the
                // lowered lid can cover it.
                lid.stretch = new(1.04f, 1.5f, 1.04f);
                lid.attack = 0.08f;
                lid.release = 0.3f;
            })
            .Solid("Sphere 10", default, new(0.86f, 0.6f, 0.86f), look.Rims);
    }
}
