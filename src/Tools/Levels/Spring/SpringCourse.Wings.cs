using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures in which the lace is a bow, whose loops are the wings of the hero.
internal sealed partial class SpringCourse
{
    private static readonly Pose standing = new(new(3.9f, -5.6f), 0.58f, 6, -1.4f), close = new(new(3, -5), 0.44f, 6, -1.4f),
        jumping = new(new(3, -1.6f), 0.5f, 46, -2, 0.58f), sitting = new(new(3.6f, -2.8f), 0.66f, 24, -1.8f, 0.8f, 0.8f),
        hanging = new(new(2.5f, -3.7f), 0.46f, 12, -1.4f, Slack: 0);

    // The hero breaks out of the windings. One loop after the other unfolds, and the hero flies.
    private void Unfold(SpringPage page)
    {
        var pictures = Pictures(page, 31, 33, 35.5);
        AddHatching(pictures[0]);
        AddFlyer(pictures[1].Sized(0.56f, new(-2.6f, 1.4f, 0)), Fringe.Down, Eyes.Open, new(0, 1.9f, 52), standing);
        AddBack(pictures[2]);
        AddFlyer(pictures[3].Sized(0.42f, new(0, 2.4f, 0)), Fringe.Up, Eyes.Wide, new(2.1f, 2.1f, 50), standing);
        hero.AddShadow(pictures[0], 0, Fringe.Down);
        AddShadow(pictures[1], 0, 1);
        AddShadow(pictures[2], 1, 1);
        AddShadow(pictures[3], 0.9f, 0.9f);
    }

    // Adds the hero, which looks out of the windings and kicks through them.
    private void AddHatching(SceneObject part)
    {
        hero.AddFront(part.Sized(0.56f, new(0, 5.6f, 0)), 10, Fringe.Up, Eyes.Wide);
        foreach (var side in Pages.Sides) boot.Add(part.Sized(0.52f * side, new(2.5f * side, 2 + 0.8f * side, 0), 84 * side), 22);
        cocoon.Add(part.Sized(0.84f, new(0, 2.6f, 0)), 30, Cocoon.Windings - 2);
        // Wide windows show both ends of the lace.
        lace.AddAll(part, 1, Pages.Sides.Select(static side => new (float, float)[]
            { (4.6f * side, 2 + 0.8f * side), (7 * side, 2 + 0.8f * side), (10 * side, 5), (13 * side, -2), (17 * side, 4), (22 * side, 0) }));
    }

    // Adds the hero from behind. The knot of both wings is on its back.
    private void AddBack(SceneObject part)
    {
        foreach (var side in Pages.Sides)
        {
            boot.AddFront(part.Sized(0.5f, new(1.4f * side, 0.8f, 0), 6 * side), 1);
            lace.AddLoop(Widened(part.Sized(0.95f, new(0, 3.4f, 0), 34 * side), -24 * side), 20, side);
        }

        hero.AddBulge(part, 10, 6, 0, 5);
        hero.AddBack(part.Sized(0.62f, new(0, 6, 0)), 30);
        lace.Add(part, 40, (-0.3f, 2.8f), (0.3f, 3.6f));
    }

    // Adds the shadow of a bow, whose loops have these sizes.
    private void AddShadow(SceneObject part, float left, float right)
    {
        foreach (var (side, size) in new[] { (-1, left), (1, right) })
            if (size > 0) Widened(part.Sized(0.72f * size, new(0, -7, 0), -8 * side), 0).DrawCurved(0, paints.Shadow, Lace.Loop(side));
    }

    // The hero sees for the first time.
    private void See(SpringPage page)
    {
        var pictures = Pictures(page, 40, 42.5);
        AddFlyer(pictures[0].Sized(1.4f, new(0, 3.6f, 0)), Fringe.Down, Eyes.Open, new(0.9f, 0.9f, 40), close);
        AddFlyer(pictures[1].Sized(2.3f, new(0, 5, 0)), Fringe.Up, Eyes.Wide, new(0.9f, 0.9f, 40), close);
        AddFlyer(pictures[2].Sized(0.8f, new(0.3f, 4.4f, 0), 166), Fringe.Up, Eyes.Happy, new(0.9f, 0.9f, 30), jumping);
    }

    // The wings come loose, one after the other.
    private void ComeLoose(SpringPage page)
    {
        var pictures = Pictures(page, 47.5, 50, 51.5);
        AddGlider(pictures[0], Eyes.Happy, 2);
        AddGlider(pictures[1], Eyes.Wide, 1);
        AddShadow(pictures[0], 1, 1);
        AddShadow(pictures[1], 1, 0);
        AddShadow(pictures[2], 1, 0);
        AddFlyer(pictures[2].Sized(1, new(0, 3, 0), -14), Fringe.Up, Eyes.Wide, new(0.86f, 0, 60), close);
        AddFalling(pictures[3]);
    }

    // Adds the hero, which falls. Its boots and both ends of the lace fly up.
    private void AddFalling(SceneObject part)
    {
        hero.AddShadow(part, 0, Fringe.Up);
        foreach (var side in Pages.Sides) boot.AddFront(part.Sized(0.5f, new(4 * side, 6.2f, 0), -170 * side), 10);
        lace.AddAll(part, 5, Pages.Sides.Select(static side => new (float, float)[]
            { (0, 0.4f), (2.4f * side, -0.4f), (4 * side, 1.6f), (4 * side, 6.4f), (4.4f * side, 9), (6 * side, 12) }));
        hero.AddFront(part.Sized(0.64f, new(0, 1.4f, 0)), 40, Fringe.Up, Eyes.Wide);
    }

    // The hero hangs from the last piece of lace, and falls. At the last note, the line becomes the end of the lace, and ties the largest bow.
    private void TieTheWings(SpringPage page)
    {
        var tied = course.Song.End + beat;
        var pictures = Pictures(page, 56.5);
        var swings = pictures[0].Part("Swings", new(0, 12, 0)).Sways(0, 2 * beat, -1, new(0, 0, 9));
        lace.Add(swings, 2, (0, -8), (0, 2));
        AddFlyer(swings.Sized(0.9f, new(0, -8.4f, 0)), Fringe.Down, Eyes.Open, default, hanging);
        AddFlyer(pictures[1].Shown(0, tied + 0.3).Sized(1, new(0, 2.6f, 0)), Fringe.Up, Eyes.Down, default, sitting);

        foreach (var picture in pictures) hero.AddShadow(picture, 0, picture == pictures[0] ? Fringe.Down : Fringe.Up);
        // The last picture covers the one before it.
        var triumph = page.Root.Part("Triumph", new(0, 1.2f, -6)).Grows(tied, 0.25f, Ease.OutCubic);
        triumph.Draw(0, paints.Sky, Outlines.Disc(default, 24));
        lace.Add(triumph, 19, (-0.2f, -5.8f), (0.4f, -4.4f), (0.5f, -2), (0, 0));
        var flies = triumph.Part("Flies", default).Stretches(tied, new(0.3f, 0.3f, 1), 0.4f, Ease.OutBack).Sized(0.93f);
        foreach (var side in Pages.Sides) lace.AddLoop(Widened(flies.Sized(0.8f, default, -56 * side), 30 * side), 1, side);
        AddFlyer(flies, Fringe.Up, Eyes.Happy, new(0.9f, 0.9f, 52), jumping);
    }

    // Adds the hero, which flies to the right. The end of the lace trails behind it.
    private void AddGlider(SceneObject part, Eyes eyes, int wings)
    {
        var glides = part.Part("Glides", new(0, 3.4f, 0), new(0, 0, 6 * wings)).Floats(0, beat, -1, new(0, 0.4f, 0));
        for (var i = 0; i < wings; i++) lace.AddLoop(Widened(glides.Sized(0.76f, new(-0.6f, 1, 0), 125 - 55 * i), 35 - 80 * i), 10 + 5 * i, 1);
        foreach (var i in new[] { 0, 1 })
        {
            lace.Add(glides, 4, (-0.8f + 2 * i, -1), (-1.4f + 2.2f * i, -2.6f), (-3.2f + 3 * i, -3 - 0.4f * i));
            boot.Add(glides.Sized(0.54f, new(-3.4f + 3 * i, -2.6f - 0.6f * i, 0), -60 + 20 * i), 20);
        }

        lace.Add(part, 1, (-2.8f, 0), (-5, -2), (-8, 2), (-11, 5), (-14, -3), (-17, 1), (-22, -3));
        hero.AddFlying(glides.Sized(0.64f), 40, eyes);
    }

    // Adds the hero as the knot of a bow. Its boots hang from the ends of the lace.
    private void AddFlyer(SceneObject part, Fringe fringe, Eyes eyes, Loops loops, Pose pose)
    {
        foreach (var (side, size) in new[] { (-1, loops.Left), (1, loops.Right) })
        {
            if (size > 0) lace.AddLoop(Widened(part.Sized(size, default, loops.Turn * side), (10 - loops.Turn) * side), 6, side);
            boot.AddFront(part.Sized(pose.Boot, new(pose.Foot.X * side, pose.Foot.Y, 0), pose.Turn * side), 20);
        }

        lace.AddAll(part, 11, Pages.Sides.Select(side => Leg(side, pose)));
        // Wide windows show the loose lace.
        int[] loose = [.. Pages.Sides.Where(side => (side < 0 ? loops.Left : loops.Right) < 0.8f)];
        if (pose.Slack > 0 && loose.Length > 0) lace.AddAll(part, 1, loose.Select(side => LooseEnd(side, pose)));
        hero.AddFront(part.Sized(pose.Head), 70, fringe, eyes);
    }

    private static (float X, float Y)[] Leg(int side, Pose pose)
    {
        var (x, y) = (pose.Foot.X * side, pose.Foot.Y);
        return [(0, 0), (0.64f * x, pose.Knee), (x, pose.Knee - 0.4f * MathF.Abs(y - pose.Knee)), (x, y - 0.4f)];
    }

    // Returns the waves of the lace from a boot to the edge of wide windows.
    private static (float X, float Y)[] LooseEnd(int side, Pose pose) => [(pose.Foot.X * side, pose.Foot.Y), .. new[] { 1, -1, 2, -1, 1.4f, 0 }
        .Select((wave, i) => ((6.6f + 3 * i) * side, pose.Foot.Y + 1 + pose.Slack * wave))];

    // Returns a part for a wing, which is larger in wide windows.
    private static SceneObject Widened(SceneObject part, float turn)
    {
        var wing = part.Part("Wing", default);
        wing.Add<Widening>(wide => (wide.Scale, wide.Turn) = (new(2.2f, 1.5f, 1), turn));
        return wing;
    }

    /// <summary>The sizes of both loops, or 0 where one is missing, and the angle in degrees by which they rise.</summary>
    private readonly record struct Loops(float Left, float Right, float Turn);

    /// <summary>
    /// The place of the right boot, the size of the boots, the angle by which they turn outwards, the height of the knees, the size of the head, and the height
    /// of the waves of the loose lace, or 0 if no lace is loose.
    /// </summary>
    private readonly record struct Pose(Vector2 Foot, float Boot, float Turn, float Knee, float Head = 0.72f, float Slack = 2.6f);
}
