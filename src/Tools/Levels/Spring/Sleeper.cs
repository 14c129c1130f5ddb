/*
 * Builds two flowers from flat boards and thin discs, and schedules all their motion while
 * building, from the times and the beat that the caller passes. Build makes one that sleeps until
 * `wakes`; Welcome makes one that rises at `comes` and shuts its eyes after `end`. Both call Crown
 * for two rows of petals and leave the visiting butterfly to Butterfly.Draw. Motions are stacked
 * by nesting parts, so that a bend, a sway and a swell combine. Smaller z values lie nearer to the
 * viewer.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A flower as high as a hill, which first sleeps and then dances.</summary>
internal sealed record Sleeper(Material Stem, Material Petal, Material Pale, Material Face, Material Ink, Material Wing)
{
    /// <summary>
    /// The leaf starts at the origin and points along x, so a horizontal scale of -1 mirrors it
    /// around its root for the left side.
    /// </summary>
    private const string Leaf = "0,0 2.4,1.7 5.6,1.9 8.6,0.2 5.4,-1.1 2.2,-0.9";
    private const string Lid = "-0.75,0 -0.4,-0.35 0,-0.48 0.4,-0.35 0.75,0 0.4,-0.12 0,-0.22 -0.4,-0.12";
    private const string Smile = "-1.5,0 -1,-0.75 0,-1.1 1,-0.75 1.5,0 0,-0.3";

    /// <param name="beat">Seconds in which the flower leans from one side to the other.</param>
    public SceneObject Build(double wakes, double visited, float beat, int beats)
    {
        const float neck = 15;
        var piece = new SceneObject("Sleeper");
        var body = piece.Part("Dance", default).Sways(wakes + 2 * beat, beat, beats, new(0, 0, 5));
        // The stem is centred at 4.5 and 21 high, so it reaches from -6 up to 15, where the neck
        // bends.
        body.Solid("Cube", new(0, neck / 2 - 3, 0.4f), new(1, neck + 6, 0.1f), Stem);
        foreach (var side in new[] { -1, 1 })
            body.Part("Arm", new(0, 5, 0.3f), new(0, 0, side * 28))
                .Unfolds(wakes, new(0, 0, side * -62), 0.9f).Part("Wave", default).Sways(wakes + 2 * beat, beat, beats, new(0, 0, side * 13))
                .Board(Leaf, default, side, 1, 0.1f, Stem);

        // The sleeping head swells once every two beats. The cast drops a started swell, so the
        // last one ends by `wakes`: 10.3 s with a beat of 0.5 s gives 10 swells of 1 s. `beat`
        // must be above 0.
        var head = body.Part("Neck", new(0, neck, 0)).Unfolds(wakes, new(0, 0, 34), 0.9f)
            .Part("Head", default).Swells(0, 2 * beat, (int)(wakes / beat / 2), new(1.07f));
        Crown(head, wakes, 13, 9.4f, 0.2f, Petal);
        Crown(head, wakes + beat / 2, 13, 6.4f, 0.1f, Pale);
        head.Solid("Cylinder 32", default, new(6.6f, 0.1f, 6.6f), Face, new(-90, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var eye = new Vector3(side * 1.35f, 0.5f, -0.2f);
            // The lid slips from z -0.2 to 0.2, behind the face at 0, which hides it as the open
            // eye grows.
            head.Part("Lid", eye).Leaves(wakes, new(0, 0, 0.4f), 0.06f).Board(Lid, default, 1, 1, 0.1f, Ink);
            var open = head.Part("Eye", eye).Grows(wakes, 0.3f);
            open.Solid("Cylinder 16", default, new(0.95f, 0.1f, 1.35f), Ink, new(-90, 0, 0));
            open.Solid("Cylinder 12", new(-0.15f, 0.3f, -0.1f), new(0.35f, 0.1f, 0.4f), Pale, new(-90, 0, 0));
            head.Solid("Cylinder 16", new(side * 2.1f, -0.7f, -0.1f), new(1, 0.1f, 0.7f), Petal, new(-90, 0, 0));
        }

        head.Part("Smile", new(0, -0.7f, -0.2f)).Beats(wakes, 0.5f, 1, new(0.35f, 0.4f, 1), Ease.OutBack).Board(Smile, default, 1, 1, 0.1f, Ink);
        var visitor = head.Part("Visitor", new(10.8f, 1.4f, -3)).Comes(visited, new(26, -22, 0), 5 * beat, Ease.OutSine)
            .Part("Flutters", default).Floats(visited, beat, beats, new(-2, 2.4f, 0)).Part("Butterfly", default, new(0, 14, -14));
        // `visitor` is the innermost part, so this shrinks the butterfly but not the distances
        // that it flies and floats.
        visitor.Transform.LocalScale = new(0.64f);
        // Four times as many wing beats of a quarter length last exactly as long as the floating.
        new Butterfly(Ink, Wing, Pale, Face).Draw(visitor, visited, beat / 4, beats * 4);
        return piece;
    }

    /// <summary>
    /// Builds the flower's head at the end of the path, which leads into its mouth. The head rises at `comes` and closes its eyes shortly after
    /// `end`.
    /// </summary>
    /// <param name="lit">The colour of the upper half of its two leaves, which open like arms.</param>
    /// <param name="dim">The colour of the lower half of the leaves.</param>
    public SceneObject Welcome(double comes, double end, float beat, Material lit, Material dim)
    {
        // `piece` itself is not scaled, so whatever hangs directly from it is multiplied by
        // `size`. Children of `head` inherit the scale and must not be multiplied again.
        const float size = 1.65f;
        var piece = new SceneObject("Host");
        var head = piece.Part("Head", new(0, 4.2f * size, 0)).Comes(comes, new(0, -26, 6), 3 * beat, Ease.OutBack);
        head.Transform.LocalScale = new(size);
        foreach (var side in new[] { -1, 1 })
        {
            // The leaf rises together with the head. It opens from 90 degrees, straight up, to 12,
            // and ends after four beats, just when the waving starts.
            var arm = piece.Part("Arm", new Vector3(6 * side, 1.6f, 0.7f) * size, new(0, 0, 12 * side)).Comes(comes, new(0, -26, 6), 3 * beat, Ease.OutBack)
                .Part("Opens", default).Unfolds(comes + 2 * beat, new(0, 0, 78 * side), 2 * beat)
                .Part("Waves", default).Sways(comes + 4 * beat, beat, 20, new(0, 0, 7 * side));
            // Both halves contain the edge from 0,0 to 15,0.6. Change it in both, or a gap opens
            // along the middle of the leaf.
            arm.Board("0,0 3,2.4 7,3.6 11,3 15,0.6", default, side * size, size, 0.1f, lit);
            arm.Board("0,0 15,0.6 11,-1.4 7,-2 3,-1.6", default, side * size, size, 0.1f, dim);
        }

        var visitor = piece.Part("Visitor", new Vector3(7.6f, 16.6f, -2) * size).Comes(comes + 4 * beat, new(24, 8, 0), 4 * beat, Ease.OutSine)
            .Part("Flutters", default).Floats(comes, beat, 24, new(-1, 1.6f, 0)).Part("Butterfly", default, new(0, 14, -14));
        visitor.Transform.LocalScale = new(0.6f * size);
        new Butterfly(Ink, Wing, Pale, Face).Draw(visitor, comes, beat / 4, 96);
        // Only the petals hang from this part, so the face stays still while they sway.
        var crown = head.Part("Dance", default).Sways(comes, 2 * beat, 12, new(0, 0, 5));
        Crown(crown, comes - beat, 13, 11.4f, 0.5f, Petal);
        Crown(crown, comes, 13, 8.4f, 0.3f, Pale);
        head.Solid("Cylinder 40", default, new(11.2f, 0.3f, 11.2f), Face, new(-90, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var eye = new Vector3(side * 2.1f, 2, -0.3f);
            var open = head.Part("Eye", eye).Bursts(end + 0.3, 0.1f, 0.15f);
            open.Solid("Cylinder 18", default, new(1.3f, 0.1f, 1.9f), Ink, new(-90, 0, 0));
            open.Solid("Cylinder 12", new(-0.2f, 0.4f, -0.1f), new(0.5f, 0.1f, 0.6f), Pale, new(-90, 0, 0));
            // The negative height flips the lid, so that it arches upwards instead of sagging as
            // in Build. It starts 0.1 s after the eye bursts at the same place.
            head.Part("Lid", eye).Grows(end + 0.4, 0.2f).Board(Lid, default, 1.5f, -1.5f, 0.1f, Ink);
            head.Solid("Cylinder 16", new(side * 3.8f, 0.4f, -0.2f), new(1.7f, 0.1f, 1.2f), Petal, new(-90, 0, 0));
        }

        // The mouth opens after three beats, when the head has finished rising.
        head.Part("Mouth", new(0, -0.4f, -0.25f)).Beats(comes + 3 * beat, 2 * beat, 1, new(0.6f, 0.2f, 1), Ease.OutBack)
            .Board("-2.6,0.3 -1.2,0 0,-0.1 1.2,0 2.6,0.3 2.4,-1.6 1.6,-3.4 0.7,-4.2 -0.7,-4.2 -1.6,-3.4 -2.4,-1.6", default, 1, 1, 0.1f, Ink);
        return piece;
    }

    // Adds petals that spring open one after another.
    private static void Crown(SceneObject head, double opens, int count, float length, float depth, Material petals)
    {
        // `depth` also turns the row by five times its value in petals: 0.1 gives half a petal,
        // about 13.8 degrees, and 0.2 a whole one, so the two rows in Build interleave. The
        // outline is 8.4 high, so dividing by that puts the tips at `length`.
        for (var i = 0; i < count; i++)
            head.Part("Turn", new(0, 0, depth), new(0, 0, 360f * (i + depth * 5) / count))
                .Part("Petal", default).Beats(opens + i * 0.04, 0.8f, 1, new(0.8f, 0.5f, 1), Ease.OutElastic)
                .Board("-0.7,2 -1.5,5 -1.2,7.4 0,8.4 1.2,7.4 1.5,5 0.7,2", default, 1, length / 8.4f, 0.1f, petals);
    }
}
