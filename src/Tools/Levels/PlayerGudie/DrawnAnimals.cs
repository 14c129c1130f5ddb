/*
 * Builds toy animals from scaled solids and returns each as a SceneObject for the caller to place.
 * A builder makes a root that carries only the name and the size, hangs parts below it and fills
 * them with solids; child parts follow their parent, so a head rides on a swaying body. Movement
 * is attached while building, with calls that take a start time, a length derived from `beat`, a
 * count and an amount. The builders share no state, since paints, beat and size come in as
 * arguments. Bellies, beaks and pupils sit at negative z, the side meant to be seen.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Animals in the style of children's drawings. They move with the beat.</summary>
internal static class DrawnAnimals
{
    /// <summary>
    /// The measures below are fixed numbers, because `size` goes into the scale of the root and
    /// enlarges solids and offsets alike. Body, belly and paws hang directly on the root and keep
    /// still; only tail and head have moving parts.
    /// </summary>
    public static SceneObject Cat(PlayerGudiePaints paints, float beat, float size)
    {
        var piece = new SceneObject("Cat");
        piece.Transform.LocalScale = new(size);
        piece.Solid("Sphere 10", new(0, 1.4f, 0.3f), new(2.6f, 3.2f, 2.4f), paints.Sun);
        // The belly is smaller than the body but set further forward: it reaches z = -0.5 - 0.65 =
        // -1.15 where the body ends at 0.3 - 1.2 = -0.9. Without that lead it would vanish inside
        // the body.
        piece.Solid("Sphere 8", new(0, 1.3f, -0.5f), new(1.5f, 2.2f, 1.3f), paints.Pale);
        // Paired features are built with `side` as -1 and 1. It multiplies x and, where a solid
        // leans, the angle about z, so one set of numbers gives a mirrored pair.
        foreach (var side in new[] { -1, 1 }) piece.Solid("Sphere 7", new(side * 0.6f, 0.3f, -1), new(0.8f, 0.6f, 1.1f), paints.Sun);

        var tail = piece.Part("Tail", new(1, 0.5f, 0.9f), new(0, 0, -52));
        // Each pass hangs the next piece on the end of the last, so the angles add up: the four
        // pieces rest at -52, -26, 0 and 26 degrees, which curls the tail. All joints sway with
        // the same start and length, so their 9 degrees add up too and the tip swings furthest.
        for (var i = 0; i < 4; i++)
        {
            tail = tail.Sways(0, beat * 1.5f, -1, new(0, 0, 9));
            // The piece is 1.15 long while the next joint is only 1 away, so neighbours overlap
            // and no gap opens when the tail bends.
            tail.Solid("Prism 7", new(0, 0.5f, 0), new(0.5f, 1.15f, 0.5f), i == 3 ? paints.Pale : paints.Sun);
            tail = tail.Part("Tail", new(0, 1, 0), new(0, 0, 26));
        }

        var head = piece.Part("Head", new(0, 3.5f, -0.3f), new(12, 0, 0)).Sways(0, beat * 3, -1, new(0, 14, 8));
        head.Solid("Sphere 10", default, new(2.6f, 2.1f, 2.1f), paints.Sun);
        head.Solid("Sphere 6", new(0, -0.35f, -0.95f), new(1.1f, 0.7f, 0.5f), paints.Pale);
        head.Solid("Sphere 6", new(0, -0.12f, -1.2f), new(0.3f, 0.22f, 0.2f), paints.Roof);
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Cone 4", new(side * 0.85f, 1.05f, 0), new(1, 1.2f, 0.6f), paints.Sun, new(0, 0, side * -14));
            Look(head, new(side * 0.6f, 0.25f, -0.85f), 0.62f, paints);
        }

        return piece;
    }

    public static SceneObject Rabbit(PlayerGudiePaints paints, float beat, float size)
    {
        var piece = new SceneObject("Rabbit");
        piece.Transform.LocalScale = new(size);
        // The squash sits on a child, because the scale of the root already holds the size. The
        // body gets wider as it gets lower, and 1.05 * 0.92 * 1.05 is about 1.01, so it seems to
        // keep its volume.
        var rabbit = piece.Part("Hops", default).Beats(0, beat, -1, new(1.05f, 0.92f, 1.05f));
        rabbit.Solid("Sphere 10", new(0, 1.4f, 0.3f), new(2.8f, 3, 2.6f), paints.White);
        rabbit.Solid("Sphere 8", new(0, 1.3f, -0.6f), new(1.7f, 2, 1.4f), paints.Pale);
        var head = rabbit.Part("Head", new(0, 3.4f, -0.3f), new(12, 0, 0)).Sways(0, beat * 3, -1, new(0, 12, 5));
        head.Solid("Sphere 10", default, new(2.5f, 2.2f, 2.1f), paints.White);
        head.Solid("Sphere 6", new(0, -0.15f, -1.1f), new(0.4f, 0.3f, 0.3f), paints.Roof);
        foreach (var side in new[] { -1, 1 })
        {
            rabbit.Solid("Sphere 7", new(side * 0.8f, 0.3f, -1), new(1, 0.6f, 1.4f), paints.White);
            // The ears swing with different lengths, one beat and one and a half, so they drift
            // apart and meet again: three swings of one last as long as two of the other.
            var ear = head.Part("Ear", new(side * 0.6f, 0.8f, 0.1f), new(0, 0, side * -12)).Sways(0, side > 0 ? beat : beat * 1.5f, -1, new(10, 0, 9));
            ear.Solid("Sphere 8", new(0, 1.3f, 0), new(0.8f, 2.8f, 0.5f), paints.White);
            // The inner ear reaches 0.15 + 0.2 = 0.35 forward and the outer one only 0.25, so the
            // coloured part shows at the front alone.
            ear.Solid("Sphere 8", new(0, 1.3f, -0.15f), new(0.45f, 2.1f, 0.4f), paints.Roof);
            Look(head, new(side * 0.6f, 0.3f, -0.85f), 0.6f, paints);
        }

        return piece;
    }

    public static SceneObject Giraffe(PlayerGudiePaints paints, float beat, float size)
    {
        var piece = new SceneObject("Giraffe");
        piece.Transform.LocalScale = new(size);
        // The turn that shows the animal at an angle is on this child, so the root keeps a plain
        // rotation and the neck, which hangs on the body, turns along.
        var body = piece.Part("Body", default, new(0, 32, 0));
        body.Solid("Sphere 12", new(0, 4, 0.9f), new(2.9f, 2.7f, 4.2f), paints.Sun);
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var place in new[] { -0.3f, 2.1f }) body.Solid("Prism 7", new(side * 0.8f, 1.6f, place), new(0.7f, 3.4f, 0.7f), paints.Sun);
            // The patches reach x = 1.2 + 0.3 = 1.5, just past the body's half width of 1.45, so
            // they show as flat spots on its flanks.
            foreach (var (y, z) in new[] { (4.5f, 0f), (3.7f, 0.9f), (4.6f, 1.9f) })
                body.Solid("Sphere 7", new(side * 1.2f, y, z), new(0.6f, 0.9f, 1), paints.Accent);
        }

        var neck = body.Part("Neck", new(0, 4.6f, -0.6f), new(-14, 0, 0));
        // The neck starts at -14 degrees and each joint adds 3, so the part left after four passes
        // rests at -2 degrees, almost level. The loop leaves `neck` on that last part, and the
        // head below is built on it.
        for (var i = 0; i < 4; i++)
        {
            neck = neck.Sways(0, beat * 3, -1, new(-5, 0, 3));
            // The width falls from 1.3 to 0.94 over the four pieces. The patch takes its depth
            // from the same width, so it stays on the surface as the neck gets thinner, and it
            // changes sides with each piece.
            var width = 1.3f - 0.12f * i;
            neck.Solid("Prism 8", new(0, 0.75f, 0), new(width, 1.65f, width), paints.Sun);
            neck.Solid("Sphere 7", new(i % 2 == 0 ? -0.2f : 0.2f, 0.8f, -0.42f * width), new(0.62f, 0.8f, 0.4f), paints.Accent);
            neck = neck.Part("Neck", new(0, 1.4f, 0), new(3, 0, 0));
        }

        neck.Solid("Sphere 10", new(0, 0.4f, -0.3f), new(1.9f, 1.7f, 2), paints.Sun);
        neck.Solid("Sphere 8", new(0, 0, -1.3f), new(1.4f, 1, 1.5f), paints.Pale);
        foreach (var side in new[] { -1, 1 })
        {
            neck.Solid("Prism 6", new(side * 0.4f, 1.5f, 0), new(0.2f, 0.9f, 0.2f), paints.Sun);
            neck.Solid("Sphere 6", new(side * 0.4f, 2, 0), new(0.45f), paints.Roof);
            neck.Solid("Cone 4", new(side * 1.2f, 0.9f, 0), new(0.5f, 1.2f, 0.4f), paints.Sun, new(0, 0, side * -65));
            Look(neck, new(side * 0.65f, 0.75f, -1), 0.7f, paints);
        }

        return piece;
    }

    /// <summary>Builds an octopus whose head and eight arms stick out of the sea. The arms wave in time with the beat.</summary>
    public static SceneObject Octopus(PlayerGudiePaints paints, float beat, float size)
    {
        const int arms = 8;
        // `length` is the distance from joint to joint. `thick` and `thin` are half widths, which
        // is why the width below is doubled.
        const float length = 1.15f, thick = 0.62f, thin = 0.12f;
        // The angles in degrees by which the joints of an arm bend, from the body to the curled tip.
        int[] bends = [-24, -18, -2, 24, 48, 52];
        var piece = new SceneObject("Octopus");
        piece.Transform.LocalScale = new(size);
        // Bobbing and turning are on two nested parts, each with its own length of two and four
        // beats, and the face hangs on the inner one to get both.
        var head = piece.Part("Head", new(0, 2.4f, 0)).Floats(0, beat * 2, -1, new(0, 0.5f, 0)).Part("Looks", default).Sways(0, beat * 4, -1, new(0, 24, 6));
        head.Solid("Sphere 12", new(0, 0.6f, 0.4f), new(4.6f, 5.4f, 4.6f), paints.Roof);
        foreach (var (x, y, width) in new[] { (-1.1f, 2.5f, 0.9f), (0.3f, 3, 1.2f), (1.3f, 2.2f, 0.7f) })
            head.Solid("Sphere 7", new(x, y, -0.9f), new(width, width, 0.8f), paints.Sun);
        // The outline runs along the lower edge of the mouth from left to right and returns over
        // (0, -0.05). Its corners lie at 0.2 and its lowest point at -0.3, which makes a smile.
        head.Board("-0.8,0.2 -0.4,-0.2 0,-0.3 0.4,-0.2 0.8,0.2 0,-0.05", new(0, -0.7f, -2), 1, 1, 0.2f, paints.Dark);
        foreach (var side in new[] { -1, 1 }) Look(head, new(side * 0.95f, 0.6f, -1.6f), 1.25f, paints);

        for (var i = 0; i < arms; i++)
        {
            // The half step in the angle puts the arms at 22.5, 67.5 and so on up to 337.5
            // degrees, so none points straight to the front, under the face. The second part moves
            // 1.9 outwards in the turned frame, so one offset serves all arms.
            var arm = piece.Part("Arm", new(0, -0.8f, 0), new(0, 360f * (i + 0.5f) / arms, 0)).Part("Reaches", new(0, 0.6f, -1.9f), new(-46, 0, 0));
            foreach (var (joint, bend) in bends.Index())
            {
                // Arm i starts i half beats late, so the wave runs around the body. The joints of
                // one arm start together, and their sways add up towards the tip.
                arm = arm.Sways(i * beat / 2, beat * 2, -1, new(6, 0, 3));
                // The half step takes the thickness at the middle of a joint: about 1.16 at the
                // first and 0.32 at the sixth.
                var width = 2 * float.Lerp(thick, thin, (joint + 0.5f) / bends.Length);
                // The stretched spheres narrow at their ends, so they are 1.7 times as long as the
                // step to hide the joints between them.
                arm.Solid("Sphere 8", new(0, length / 2, 0), new(width, 1.7f * length, width), paints.Roof);
                // A bend turns what follows it and not the sphere just added. The six spheres
                // therefore rest at -46, -70, -88, -90, -66 and -18 degrees: the arm lies down and
                // then lifts its tip.
                arm = arm.Part("Joint", new(0, length, 0), new(bend, 0, 0));
            }
        }

        return piece;
    }

    public static SceneObject Elephant(PlayerGudiePaints paints, float beat, float size)
    {
        var piece = new SceneObject("Elephant");
        piece.Transform.LocalScale = new(size);
        piece.Solid("Sphere 12", new(0, 3, 1.4f), new(4.4f, 4, 5), paints.Wall);
        foreach (var side in new[] { -1, 1 })
            foreach (var place in new[] { -0.3f, 2.9f })
                piece.Solid("Prism 8", new(side * 1.2f, 0.9f, place), new(1.4f, 1.8f, 1.4f), paints.Wall);

        var head = piece.Part("Head", new(0, 4.2f, -1.5f), new(8, 0, 0)).Sways(0, beat * 3, -1, new(0, 8, 0));
        head.Solid("Sphere 10", default, new(3.2f, 3, 2.8f), paints.Wall);
        foreach (var side in new[] { -1, 1 })
        {
            // The part is the hinge at the side of the head. The ear's disc is 3 wide and centred
            // 1.3 outwards, so it flaps about its inner edge, which stays 0.2 inside the hinge.
            // Here `side` also multiplies the sway, so the ears flap as mirror images.
            head.Part("Ear", new(side * 1.3f, 0.3f, 0.2f), new(0, side * 18, 0)).Sways(0, beat * 1.5f, -1, new(0, side * 16, 0))
                .Solid("Cylinder 12", new(side * 1.3f, 0, 0), new(3, 0.25f, 3.4f), paints.Roof, new(-80, 0, 0));
            head.Solid("Cone 6", new(side * 0.75f, -1.3f, -1.4f), new(0.4f, 1.5f, 0.4f), paints.Pale, new(125, 0, 0));
            Look(head, new(side * 0.75f, 0.5f, -1.15f), 0.6f, paints);
        }

        var trunk = head.Part("Trunk", new(0, -0.3f, -1.2f), new(130, 0, 0));
        // The tilts add up from joint to joint and rest at 130, 106, 82, 58 and 34 degrees
        // relative to the head, which bends the trunk evenly. The width drops from 1.15 to 0.63,
        // and the paint alternates to make rings.
        for (var i = 0; i < 5; i++)
        {
            trunk = trunk.Sways(0, beat * 1.5f, -1, new(11, 0, 0));
            var width = 1.15f - 0.13f * i;
            trunk.Solid("Prism 8", new(0, 0.45f, 0), new(width, 1.05f, width), i % 2 == 0 ? paints.Wall : paints.Pale);
            trunk = trunk.Part("Trunk", new(0, 0.9f, 0), new(-24, 0, 0));
        }

        return piece;
    }

    public static SceneObject Duck(PlayerGudiePaints paints, float beat, float size)
    {
        var piece = new SceneObject("Duck");
        piece.Transform.LocalScale = new(size);
        // The sway is on the part that holds the whole duck. The head has no movement of its own
        // and rocks with the body.
        var duck = piece.Part("Swims", default, new(0, 24, 0)).Sways(0, beat * 1.5f, -1, new(0, 0, 7));
        duck.Solid("Sphere 12", new(0, 0.9f, 0.3f), new(3, 2.4f, 3.8f), paints.Sun);
        duck.Solid("Cone 6", new(0, 1.7f, 2), new(1.2f, 1.7f, 0.8f), paints.Sun, new(42, 0, 0));
        duck.Solid("Prism 10", new(0, 1.8f, -0.6f), new(1.6f, 1.6f, 1.6f), paints.Sun);
        var head = duck.Part("Head", new(0, 2.8f, -0.7f));
        head.Solid("Sphere 10", default, new(2.1f, 2, 2), paints.Sun);
        head.Solid("Sphere 6", new(0, -0.25f, -1.15f), new(1.3f, 0.45f, 1.1f), paints.Roof);
        foreach (var side in new[] { -1, 1 })
        {
            duck.Solid("Sphere 8", new(side * 1.4f, 1.1f, 0.5f), new(0.6f, 1.2f, 2.2f), paints.Sun);
            Look(head, new(side * 0.55f, 0.35f, -0.75f), 0.5f, paints);
        }

        return piece;
    }

    /// <summary>Builds a sitting bear that holds three balloons, and lets them fly at the time `release`.</summary>
    public static SceneObject Bear(PlayerGudiePaints paints, float beat, float size, double release)
    {
        var piece = new SceneObject("Bear");
        piece.Transform.LocalScale = new(size);
        var bear = piece.Part("Sways", default, new(0, 12, 0)).Sways(0, beat * 2, -1, new(0, 0, 4));
        bear.Solid("Sphere 12", new(0, 1.7f, 0.2f), new(3.2f, 3.6f, 2.8f), paints.Wood);
        bear.Solid("Sphere 10", new(0, 1.6f, -0.6f), new(2.1f, 2.5f, 1.6f), paints.Pale);
        var head = bear.Part("Head", new(0, 4, -0.2f)).Sways(0, beat * 3, -1, new(0, 10, 0));
        head.Solid("Sphere 12", default, new(2.7f, 2.5f, 2.4f), paints.Wood);
        head.Solid("Sphere 8", new(0, -0.35f, -1.05f), new(1.3f, 0.95f, 0.9f), paints.Pale);
        head.Solid("Sphere 6", new(0, -0.1f, -1.5f), new(0.5f, 0.36f, 0.3f), paints.Dark);
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Sphere 8", new(side * 1.05f, 1.05f, 0), new(0.95f, 0.95f, 0.5f), paints.Wood);
            Look(head, new(side * 0.6f, 0.35f, -0.95f), 0.5f, paints);
            bear.Solid("Sphere 8", new(side * 1.2f, 0.45f, -1.3f), new(1.1f, 1.1f, 1.5f), paints.Wood);
            // The arms are not mirrored. The one at negative x is raised and leans by 50 degrees,
            // which puts its upper end near (-2.59, 3.71), where the balloons are held at (-2.5,
            // 3.6). If this arm moves, the place of the balloons must move too.
            bear.Solid("Sphere 8", new(side * 1.75f, side < 0 ? 3 : 1.9f, -0.4f), new(0.9f, 2.2f, 0.9f), paints.Wood, new(0, 0, side < 0 ? 50 : 25));
        }

        // The balloons hang on the bear and share its sway until `release`, a time in the song and
        // not a number of beats. Their own sway is on a part inside the one that leaves, so they
        // keep swinging while they fly.
        var hand = bear.Part("Balloons", new(-2.5f, 3.6f, -0.4f)).Leaves(release, new(-14, 12, 48), 3.4f)
            .Part("Sways", default).Sways(0, beat * 1.5f, -1, new(4, 0, 6));
        Material[] colours = [paints.Roof, paints.Sun, paints.Water];
        foreach (var (i, colour) in colours.Index())
        {
            // The strings fan out at 20, 0 and -20 degrees from one hand. The middle string is 4.2
            // long instead of 3.2, so its balloon floats above the other two rather than between
            // them.
            var balloon = hand.Part("Balloon", default, new(0, 0, 20 - 20 * i));
            var length = i == 1 ? 4.2f : 3.2f;
            balloon.Solid("Cube", new(0, length / 2, 0), new(0.08f, length, 0.08f), paints.White);
            balloon.Solid("Sphere 12", new(0, length + 0.8f, 0), new(1.6f, 2, 1.6f), colour);
        }

        return piece;
    }

    public static SceneObject Penguin(PlayerGudiePaints paints, float beat, float size)
    {
        var piece = new SceneObject("Penguin");
        piece.Transform.LocalScale = new(size);
        var penguin = piece.Part("Waddles", default, new(0, 18, 0)).Sways(0, beat, -1, new(0, 0, 6));
        penguin.Solid("Sphere 12", new(0, 2.2f, 0), new(3.1f, 4.2f, 2.8f), paints.Dark);
        // The white front is narrower than the dark body but reaches z = -1.55 against -1.4, so
        // the dark shows around it like a coat.
        penguin.Solid("Sphere 12", new(0, 2, -0.5f), new(2.4f, 3.5f, 2.1f), paints.White);
        penguin.Solid("Prism 10", new(0, 3.75f, -0.05f), new(2.3f, 0.55f, 2.2f), paints.Roof);
        penguin.Solid("Cube", new(0.75f, 3, -1.4f), new(0.6f, 1.5f, 0.25f), paints.Roof, new(-14, 0, 10));
        var head = penguin.Part("Head", new(0, 4.8f, -0.1f)).Sways(0, beat * 3, -1, new(0, 12, 0));
        head.Solid("Sphere 12", default, new(2.4f, 2.2f, 2.2f), paints.Dark);
        head.Solid("Sphere 10", new(0, -0.1f, -0.45f), new(1.8f, 1.5f, 1.5f), paints.White);
        head.Solid("Cone 6", new(0, -0.15f, -1.5f), new(0.7f, 1, 0.5f), paints.Accent, new(-90, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            Look(head, new(side * 0.5f, 0.3f, -0.95f), 0.5f, paints);
            penguin.Solid("Sphere 8", new(side * 0.75f, 0.15f, -0.7f), new(1.2f, 0.4f, 1.7f), paints.Accent);
            // The wing hangs 1.1 below a hinge at the shoulder. The resting angle is mirrored and
            // the sway is not, so both wings swing to the same side, as the body does when it
            // waddles.
            penguin.Part("Wing", new(side * 1.35f, 3.3f, 0), new(0, 0, side * 28)).Sways(0, beat, -1, new(0, 0, 14))
                .Solid("Sphere 8", new(0, -1.1f, 0), new(0.5f, 2.5f, 1.3f), paints.Dark);
        }

        return piece;
    }

    public static SceneObject Whale(PlayerGudiePaints paints, float beat, float size)
    {
        var piece = new SceneObject("Whale");
        piece.Transform.LocalScale = new(size);
        var whale = piece.Part("Swims", default, new(0, 38, 0)).Floats(0, beat * 1.5f, -1, new(0, 0.35f, 0));
        whale.Solid("Sphere 12", new(0, 0.9f, 0), new(4.6f, 4.2f, 7), paints.Water);
        whale.Solid("Sphere 10", new(0, 0.3f, -0.9f), new(4.2f, 3, 5.6f), paints.White);
        foreach (var side in new[] { -1, 1 })
        {
            whale.Solid("Sphere 7", new(side * 2.5f, 0.4f, -0.2f), new(2.6f, 0.4f, 1.4f), paints.Water, new(0, side * 30, side * -20));
            Look(whale, new(side * 1.45f, 1.6f, -2.2f), 0.7f, paints);
        }

        var tail = whale.Part("Tail", new(0, 1, 3), new(42, 0, 0)).Sways(0, beat * 1.5f, -1, new(9, 0, 0));
        tail.Solid("Cone 8", new(0, 1.2f, 0), new(2.4f, 3.4f, 1.9f), paints.Water);
        foreach (var side in new[] { -1, 1 }) tail.Solid("Sphere 7", new(side * 1.2f, 3, 0), new(2.8f, 1.3f, 0.5f), paints.Water, new(0, 0, side * 24));

        // The spout shrinks to a twentieth of its height and springs back. The part's origin is at
        // its foot, so it collapses onto the whale's back and not into the air.
        var fountain = whale.Part("Fountain", new(0, 2.9f, -0.9f)).Beats(0, beat * 3, -1, new(1, 0.05f, 1), Ease.OutElastic);
        fountain.Solid("Cone 6", new(0, 1, 0), new(0.7f, 2.2f, 0.7f), paints.White, new(180, 0, 0));
        // The step of 1.26 radians is about a fifth of a full turn, so the five drops form an even
        // ring, with heights that alternate between 2.1 and 2.3.
        for (var i = 0; i < 5; i++)
            fountain.Solid("Sphere 6", new(0.9f * MathF.Cos(i * 1.26f), 2.1f + 0.2f * (i % 2), 0.9f * MathF.Sin(i * 1.26f)), new(0.75f), paints.White);
        return piece;
    }

    public static SceneObject Snail(PlayerGudiePaints paints, float beat, float size)
    {
        var piece = new SceneObject("Snail");
        piece.Transform.LocalScale = new(size);
        // The snail lies along x with its head at negative x, so stretching x by 1.1 while
        // lowering y looks like creeping.
        var snail = piece.Part("Creeps", default, new(0, 16, 0)).Beats(0, 2 * beat, -1, new(1.1f, 0.94f, 1));
        snail.Solid("Sphere 12", new(0, 0.55f, 0), new(6.2f, 1.2f, 2), paints.Pale);
        snail.Solid("Cylinder 24", new(0.7f, 2.4f, 0), new(4, 1.6f, 4), paints.Roof, new(90, 0, 0));
        // The shell winds inwards in steps.
        foreach (var (i, width) in new[] { 2.9f, 1.9f, 0.9f }.Index())
            snail.Solid("Cylinder 24", new(0.7f - 0.12f * i, 2.4f - 0.1f * i, -0.84f - 0.12f * i), new(width, 0.2f, width), i % 2 == 0 ? paints.Sun : paints.Roof, new(90, 0, 0));
        var head = snail.Part("Head", new(-2.5f, 0.8f, 0)).Sways(0, 2 * beat, -1, new(0, 0, 7));
        head.Solid("Sphere 10", new(0, 0.6f, 0), new(1.5f, 2.2f, 1.5f), paints.Pale);
        foreach (var side in new[] { -1, 1 })
        {
            // The stalk leans outwards by 14 degrees, so its top is near x = 0.6 and y = 2.73, and
            // the eye is placed there. Change the two together.
            head.Solid("Prism 6", new(0.42f * side, 2, 0), new(0.24f, 1.5f, 0.24f), paints.Pale, new(0, 0, -14 * side));
            Look(head, new(0.6f * side, 2.8f, 0), 0.8f, paints);
        }

        return piece;
    }

    public static SceneObject Turtle(PlayerGudiePaints paints, float beat, float size)
    {
        var piece = new SceneObject("Turtle");
        piece.Transform.LocalScale = new(size);
        var turtle = piece.Part("Swims", default, new(0, 28, 0)).Floats(0, 2 * beat, -1, new(0, 0.3f, 0));
        turtle.Solid("Sphere 12", new(0, 0.9f, 0.2f), new(4.8f, 2.7f, 5.2f), paints.Highland);
        turtle.Solid("Sphere 7", new(0, 2.1f, 0.2f), new(1.9f, 0.6f, 1.9f), paints.Sun);
        // Each plate hangs on a part at the middle of the shell, turned by a further 60 degrees,
        // so one offset and one tilt serve all six.
        for (var i = 0; i < 6; i++)
            turtle.Part("Plate", new(0, 0.9f, 0.2f), new(0, 60 * i, 0)).Solid("Sphere 6", new(0, 0.8f, 1.65f), new(1.2f, 0.5f, 1.1f), paints.Sun, new(38, 0, 0));
        var head = turtle.Part("Head", new(0, 1, -3)).Sways(0, 4 * beat, -1, new(0, 18, 0));
        head.Solid("Sphere 10", new(0, 0.2f, -0.2f), new(1.9f, 1.7f, 2.2f), paints.Leaf);
        foreach (var side in new[] { -1, 1 })
        {
            Look(head, new(0.55f * side, 0.75f, -0.8f), 0.7f, paints);
            // The front flippers reach 3 and the rear ones 2. The centre lies 0.4 of the reach
            // from the hinge, less than half, so the inner end stays inside the shell while the
            // flipper swings.
            foreach (var (ahead, reach) in new[] { (-1.6f, 3f), (2.1f, 2f) })
                turtle.Part("Flipper", new(1.8f * side, 0.5f, ahead), new(0, 0, 0)).Sways(0, 2 * beat, -1, new(0, 20 * side, 0))
                    .Solid("Sphere 7", new(0.4f * reach * side, 0, 0), new(reach, 0.5f, 1.3f), paints.Leaf, new(0, -24 * side, 0));
        }

        return piece;
    }

    /// <summary>
    /// Adds one eye to `head`, which may be any part: the whale passes its whole body. The pupil's
    /// centre lies 0.32 sizes in front of the white's and its half width is 0.275, so it reaches
    /// 0.595 sizes forward against 0.5 and is not swallowed by the white.
    /// </summary>
    public static void Look(SceneObject head, Vector3 place, float size, PlayerGudiePaints paints)
    {
        head.Solid("Sphere 8", place, new(size), paints.White);
        head.Solid("Sphere 8", place + new Vector3(0, 0.04f, -0.32f * size), new(0.55f * size), paints.Dark);
    }
}
