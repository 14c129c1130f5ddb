/*
 * Builds a run of printed pages for the song from its second phrase to its fourth. Each method
 * opens one page for a span of time and adds figures whose moves are tied to bars, phrases or
 * played notes. The spans join without gaps, since each page closes at the time at which the next
 * one opens, so moving a border means changing two methods. Within a page, the numbers given to
 * Draw and Print set the order of the layers, and later layers cover earlier ones.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The hunt: the pages on which the black knight repeats the white knight's moves.
internal sealed partial class TheWarCourse
{
    // The white knight leaps over his own pawns. His shadow on the ground is larger than himself.
    private void LeapOverThePawns()
    {
        const float floor = 1;
        var page = Page(course.Phrase(2), course.Bar(5));
        // The nine pawns hop in a wave from left to right, from bar 3.3 for the first to bar 3.7
        // for the last.
        for (var i = -4; i <= 4; i++)
            PrintedPiece.Pawn.Print(Jumps(page.Part("Pawn", new(4.1f * i, floor, 0)), 0.4f, course.Bar(3.5 + 0.05 * i)), 0.72f, paints.White, paints.Paper, 1);
        // The leap lasts as long as the page, so horse and shadow glide until the page closes.
        // Rises starts a part at the given offset and brings it to its place: the horse goes from
        // x -4.4 to 0.6.
        var leap = course.Bar(5) - course.Phrase(2);
        var horse = page.Part("Horse", new(0.6f, 6.2f, 0)).Rises(course.Phrase(2), new(-5, -0.6f, 0), (float)leap, Ease.OutQuad);
        PrintedHorse.Leaping.Print(horse, 0.74f, paints.White, paints.Paper, 4);
        var shadow = page.Part("Shadow", new(0.4f, -4.6f, 0)).Rises(course.Phrase(2), new(-4, 0, 0), (float)leap, Ease.OutQuad).Part("Size", default);
        // The negative height turns the shadow upside down. The scale sits on a part of its own,
        // inside the moving one, so it doesn't stretch the way.
        shadow.Transform.LocalScale = new(1.7f, -1.3f, 1);
        PrintedHorse.Leaping.Print(shadow, 1, paints.Black, paints.Black);
    }

    // The shadow gets up from the ground with the blows, and opens an eye.
    private void RaiseTheShadow()
    {
        const float step = 2.9f, horizon = -0.4f, size = 2.1f;
        var blow = Notes(5, blows);
        var page = Page(course.Bar(5), course.Bar(7));
        // Starts four steps too low, at -14, and each blow lifts the shadow by 2.9. Four blows
        // bring it to -2.4; another number of blows needs another start.
        var shadow = page.Part("Shadow", new(-1.9f, horizon - 2 - 4 * step, 0)).Steps(new(0, step, 0), blow).Sized(size);
        shadow.Draw(0, paints.Black, PrintedKnight.Outline);
        // With no offset and almost no duration, the eye simply appears at bar 6.
        shadow.Part("Eye", default).Comes(course.Bar(6), default, 0.01f).Draw(1, paints.White, PrintedKnight.Eye);
        // The ground lies on a higher layer than shadow and eye and hides what is still below the
        // horizon.
        page.Draw(2, paints.DarkGreen, Box(-40, 40, -24, horizon));
        AddCrowd(page, PrintedPiece.Pawn, horizon, 1, paints.White, paints.Black, blow);
        PrintWhite(Jumps(page.Part("Knight", new(4, horizon, 0)), 0.7f, Notes(6, sigh)), 0.7f, 3);
    }

    // The white knight is in the pupil of the shadow's eye, which blinks.
    private void LookIntoTheEye()
    {
        // The blink is two scalings that multiply: 0.08 shuts the eye, and 12.5 opens it again,
        // because 0.08 * 12.5 = 1. Change both together.
        var eye = Page(course.Bar(7), course.Bar(8)).Part("Eye", new(0, 5.6f, 0))
            .Scales(new(1, 0.08f, 1), course.Bar(7.75)).Scales(new(1, 12.5f, 1), course.Bar(7.75) + 0.2);
        eye.Draw(0, paints.White, Blob(1, (-9, -0.6f), (-5, 2.6f), (0, 3.9f), (5, 2.8f), (9.6f, 0.4f), (5, -2.4f), (0, -3.3f), (-5, -2.5f)));
        foreach (var (side, y) in new[] { (-1, 5f), (1, 4.4f), (-1, -4.6f), (1, -4.2f) })
            eye.Draw(0, paints.DarkGreen, Ink.Stroke(Curve(new(6 * side, y, 0.1f), new(11 * side, 0.66f * y, 1), new(18 * side, 0.5f * y, 1.6f))));
        eye.Draw(1, paints.Green, Oval(0, 0.2f, 6.8f, 6.8f));
        eye.Draw(2, paints.Black, Oval(0, 0.2f, 5, 5.4f));
        PrintWhite(eye.Part("Knight", new(-0.1f, -1.7f, 0)), 0.66f, 3);
    }

    // Two giant hands set the knights, one after the other.
    private void Bargain()
    {
        var page = Page(course.Bar(8), course.Bar(10), isFlat: true);
        foreach (var side in new[] { -1, 1 })
        {
            // The black side follows one bar after the white one. White arrives at bar 8 and is
            // tapped down at 8.5 and 8.75, black at 9, 9.5 and 9.75.
            var late = side < 0 ? 1 : 0;
            var arm = page.Part("Arm", new(side < 0 ? -3 : 4, -3.4f * side, 0)).Steps(new(0, -1, 0), course.Bar(8.5 + late), course.Bar(8.75 + late))
                .Rises(course.Bar(8 + late) - 0.3, new(26 * side, 6, 0), 0.3f, Ease.OutCubic);
            if (side < 0) PrintBlack(arm, 0.7f);
            else PrintWhite(arm, -0.7f);
            // The hand is a child of the arm, so it moves with the knight it holds. The factor 0.7
            // matches the knight's size.
            var hand = arm.Part("Hand", new(0, 5.3f * 0.7f, -0.3f), new(0, 0, -62 * side)).Sized(side);
            hand.Take(side < 0 ? GiantHand.Build(2.2f, paints.Black, paints.Paper) : GiantHand.Build(2.2f, paints.White, paints.Paper));
        }
    }

    // The pawns fall like dominoes with the blows of both knights. Then the black knight leaps over the pawns.
    private void KnockOverThePawns()
    {
        const float floor = 1.2f;
        var page = Page(course.Bar(10), course.Phrase(3));
        double[] falls = [.. Notes(10, blows), .. Notes(11, blows)];
        // Two pawns more than there are blows, so the last two stay upright.
        for (var i = 0; i < falls.Length + 2; i++)
        {
            var pawn = page.Part("Pawn", new(3.7f * (i - 3.6f), floor, 0));
            // Moving out by 1.2, turning and moving back makes the pawn tip over a point beside
            // its foot instead of its middle.
            if (i < falls.Length)
                pawn = pawn.Part("Falls", new(1.2f, 0, 0)).Ticks(falls[i], 0.3f, 1, new(0, 0, -62), Ease.OutBounce).Part("Pawn", new(-1.2f, 0, 0));
            // Earlier pawns lie on higher layers, so a falling pawn covers its neighbour. The
            // layer reaches 0 at the tenth pawn; more than eight falls would make it negative.
            PrintedPiece.Pawn.Print(pawn, 1.3f, paints.White, paints.Paper, 2 * (9 - i));
        }

        var horse = page.Part("Horse", new(0, 6.2f, 0)).Rises(course.Bar(12) - 0.3, new(-30, -3, 0), 0.6f, Ease.OutCubic);
        PrintedHorse.Leaping.Print(horse, 0.84f, paints.Black, paints.Paper, 22);
    }

    // Both knights gallop over a board. The black knight leaps half a bar later.
    private void RepeatTheLeap()
    {
        const float horizon = 0.6f;
        var page = Page(course.Phrase(3), course.Bar(15));
        page.Draw(0, paints.White, Box(-40, 40, -24, horizon));
        LayBoard(page, 1, paints.Green, horizon, -5, 5);
        foreach (var side in new[] { -1, 1 })
        {
            // White jumps at bars 13.5 and 14, black at 14 and 14.5, so black's first jump falls
            // together with white's second.
            var late = side < 0 ? 0.5 : 0;
            var horse = page.Part("Horse", side < 0 ? new(-1.4f, 6, 0) : new(0.2f, 3.2f, 0)).Steps(new(0.8f, 0, 0), course.Bar(14 + late));
            horse = Jumps(horse, 0.9f, course.Bar(13.5 + late), course.Bar(14 + late));
            PrintedHorse.Leaping.Print(horse, 0.76f, side < 0 ? paints.Black : paints.White, paints.Paper, 5 + 2 * side);
        }
    }

    // Bishops argue. Their mouths open with the four blows.
    private void Argue()
    {
        const float size = 2.1f;
        var page = Page(course.Bar(15), course.Bar(16));
        foreach (var (i, x) in new[] { -0.6f, -12, 12 }.Index())
        {
            var bishop = page.Part("Bishop", new(x, -4, 0)).Sized(i == 1 ? -size : size);
            bishop.Draw(0, paints.Black, PrintedPiece.Bishop.Outline);
            // Only the first blow is read from the song. The other three openings follow at steps
            // of a sixth of a bar, so the blows must keep that spacing.
            var mouth = bishop.Part("Mouth", new(-0.1f, 4.2f, 0), new(0, 0, 16))
                .Beats(Notes(15, blows)[0], (float)course.Song.BarLength / 6, 4, new(1, 0.2f, 1));
            mouth.Draw(1, paints.Paper, new Vector2(0, 0), new(1.4f, -0.5f), new(1.4f, 0.5f));
            bishop.Part("Eye", new(-0.6f, 0.9f, 0)).Draw(1, paints.White, PrintedKnight.Eye);
        }
    }

    // An army of pawns rises behind the horizon.
    private void RaiseTheArmy()
    {
        var page = Page(course.Bar(16), course.Phrase(4));
        double[] marches = [.. Notes(16, sigh), course.Bar(17), course.Bar(17.25), course.Bar(17.5), course.Bar(17.75)];
        for (var row = 0; row < 3; row++)
        {
            var size = 0.7f + 0.4f * row;
            // Starts lower by half a unit for each march, so after the last one the rank stands at
            // 3 - 2.4 * row, whatever the number of marches.
            var rank = page.Part("Rank", new(0, 3 - 2.4f * row - 0.5f * marches.Length, 0)).Steps(new(0, 0.5f, 0), marches);
            for (var i = -8; i <= 8; i++)
            {
                // Shifts the middle row by half a gap, so its pawns stand between those of the
                // others. The gap grows with the size: in the last row it is 5.1, and the limit of
                // 20 leaves seven pawns.
                var x = (i + row % 2 / 2f) * 3.4f * size;
                if (MathF.Abs(x) < 20)
                    PrintedPiece.Pawn.Print(rank.Part("Pawn", new(x, 0, 0)), size, row % 2 == 1 ? paints.Green : paints.Black, paints.White, 3 * row);
            }
        }
    }
}
