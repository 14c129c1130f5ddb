using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The battle, the change of places and the peace.
internal sealed partial class TheWarCourse
{
    // The distance of the last pages from the camera in world units. The camera sees no farther, so that the lane behind the finish stays hidden.
    private const float Near = 64;

    // The outline of a flame. The middle of its foot is the origin.
    private const string Flame = "-1,0 -1.3,1.1 -0.8,2.2 -0.7,1.5 -0.1,3.6 0.3,1.9 0.7,2.7 1.2,1.2 1,0";

    // Castles burn behind a hill. In the second bar, the middle castle sinks, and the black knight rises from the fire.
    private void BurnTheCastle()
    {
        const float hill = 3.3f, middle = 0.4f;
        var (page, rises) = (Page(course.Phrase(4), course.Bar(20)), course.Bar(19));
        for (var i = -6; i <= 6; i++)
        {
            var size = 1.8f + 0.4f * MathF.Cos(2.1f * i);
            var fire = page.Part("Fire", new(2.9f * i, hill - 0.5f, 0))
                .Beats(course.Phrase(4) + 0.05 * (i + 6), (float)course.Song.BarLength / 8, 16, new(1, 1.2f, 1));
            fire.Sized(i % 2 == 0 ? size : -size).Draw(0, paints.Orange, Flame);
        }

        PrintBlack(page.Part("Black", new(middle, hill - 0.8f, 0)).Rises(rises, new(0, -14, 0), 0.4f), 1.25f, 1);
        foreach (var (x, size) in new[] { (-13.6f, 1.1f), (-8.4f, 0.8f), (-3.8f, 0.66f), (middle, 1.05f), (4.2f, 0.6f), (9, 0.9f), (14.6f, 1.1f) })
        {
            var tower = page.Part("Tower", new(x, hill - 0.4f, 0));
            if (x == middle) tower.Leaves(rises, new(0, -8, 0), 0.3f);
            else tower.Ticks(rises, 0.4f, 1, new(0, 0, x > 0 ? -15 : 15), Ease.OutBack);
            PrintedPiece.Rook.Print(tower, size, paints.White, paints.Black, 4);
        }

        page.Draw(6, paints.Black, Box(-40, 40, -24, hill));
        LayBoard(page, 7, paints.DarkGreen, 2.6f, -5, 5);
    }

    // The king falls in four steps, one for each blow.
    private void ToppleTheKing()
    {
        const float floor = 0.4f, size = 1.2f;
        var page = Page(course.Bar(20), course.Bar(21));
        page.Draw(0, paints.Black, Box(-40, 40, -24, floor));
        AddCrowd(page, PrintedPiece.Bishop, floor, 1.2f, paints.White, paints.Green, Notes(20, blows));
        var king = page.Part("King", new(-2.6f, floor, 0));
        foreach (var time in Notes(20, blows)) king = king.Ticks(time, 0.25f, 1, new(0, 0, -20), Ease.OutBack).Part("King", default);
        PrintedPiece.King.Print(king.Part("Foot", new(-1.2f, 0, 0)), size, paints.White, paints.Green, 1);
    }

    // The white knight leaps over the fallen king.
    private void CrossTheKing()
    {
        var page = Page(course.Bar(21), course.Bar(22));
        PrintedPiece.King.Print(page.Part("King", new(-13, -0.6f, 0), new(0, 0, -90)), 2.3f, paints.White, paints.Paper);
        var horse = page.Part("Horse", new(0.6f, 6.2f, 0)).Rises(course.Bar(21), new(-3, -1, 0), (float)course.Song.BarLength, Ease.OutQuad);
        PrintedHorse.Leaping.Print(horse, 0.76f, paints.White, paints.Paper, 3);
    }

    // The giant hooves of the black knight stamp on the ground, and the pawns jump.
    private void Stamp()
    {
        const float floor = 1;
        var page = Page(course.Bar(22), course.Phrase(5));
        double[] stamps = [course.Bar(22), course.Bar(22.25), course.Bar(22.5), course.Bar(22.75)];
        AddCrowd(page, PrintedPiece.Pawn, floor, 1.1f, paints.White, paints.Paper, stamps);
        foreach (var x in new[] { -4.1f, 3.9f })
            PrintedPiece.Pawn.Print(Jumps(page.Part("Pawn", new(x, floor, 0)), 1.6f, stamps), 0.8f, paints.White, paints.Paper, 3);
        foreach (var (i, x) in new[] { -0.1f, -13.2f, 13 }.Index())
        {
            var leg = page.Part("Leg", new(x, floor, 0));
            // The legs at the sides stamp in between.
            foreach (var time in stamps) leg = leg.Part("Stamp", default).Floats(time + (i == 0 ? 0.3 : 0), 0.16f, 2, new(0, 2.4f, 0), Ease.OutQuad);
            leg.Draw(0, paints.Black, Ink.Stroke(Curve(new(0.5f, 1.7f, 2.3f), new(-0.5f, 3, 1.9f), new(-0.9f, 4.6f, 1.5f), new(-0.7f, 6.4f, 2.3f),
                new(-0.9f, 7.6f, 2), new(-1.6f, 10, 3.2f), new(-3, 16, 6))));
            leg.Draw(1, paints.Black, new Vector2(-1.5f, 0), new(3.1f, 0), new(1.7f, 1.9f), new(-0.9f, 1.5f));
            // The hair above the hoof.
            leg.Draw(1, paints.Black, new Vector2(-1.2f, 3.6f), new(-2.7f, 1.7f), new(-1.5f, 2.1f), new(-1.6f, 1.1f), new(0, 1.8f));
            leg.Draw(2, paints.White, Ink.Stroke(Ink.Round(new(-1, 1.62f, 0.1f), new(0.4f, 1.95f, 0.26f), new(1.8f, 2, 0.1f))));
            leg.Draw(2, paints.White, Ink.Stroke(Ink.Round(new(-0.4f, 5.4f, 0.02f), new(0.1f, 6.5f, 0.26f), new(-0.2f, 7.6f, 0.02f))));
            leg.Draw(2, paints.White, Ink.Stroke(Ink.Round(new(-1.2f, 7.8f, 0.02f), new(-1.5f, 8.8f, 0.26f), new(-2.2f, 10, 0.02f))));
        }
    }

    // The giant head of the black knight snaps at the white knight.
    private void RunFromTheGiant()
    {
        var page = Page(course.Phrase(5), course.Bar(25));
        var snaps = page.Part("Giant", new(-5.2f, -3.6f, 0)).Part("Snaps", default)
            .Beats(course.Phrase(5), (float)course.Song.BarLength / 4, 8, new(0.94f, 1, 1));
        PrintBlack(snaps, 2.4f);
        var white = Jumps(page.Part("White", new(3.1f, 6.8f, 0)), 0.6f, course.Bar(23.5), course.Bar(24), course.Bar(24.5));
        PrintedHorse.Leaping.Print(white, 0.42f, paints.White, paints.Paper, 3);
        for (var i = 0; i < 3; i++) PrintedPiece.Pawn.Print(page.Part("Pawn", new(8 + 4 * i, 1, 0), new(0, 0, -16)), 1.1f, paints.White, paints.Paper, 3);
    }

    // The board breaks along the path with the blows, and its halves tilt.
    private void BreakTheBoard()
    {
        const float edge = 2;
        var page = Page(course.Bar(25), course.Bar(27));
        foreach (var side in new[] { -1, 1 })
        {
            var half = page.Part("Half", default);
            foreach (var time in Notes(25, blows))
                half = half.Ticks(time, 0.25f, 1, new(0, 0, -3.5f * side), Ease.OutBack).Steps(new(0.12f * side, 0, 0), time);
            half.Draw(1, paints.Green, new Vector2(0, edge), new(40 * side, edge), new(40 * side, -30), new(0, -30));
            LayBoard(half, 2, paints.Black, edge, side < 0 ? -5 : 0, side < 0 ? 0 : 5);
            if (side < 0) PrintBlack(half.Part("Black", new(-2.5f, edge, 0)), 1.1f, 3);
            else PrintWhite(half.Part("White", new(2.1f, edge, 0)), 1.1f, 3);
        }
    }

    // A playing card with both armies turns round, so that they change places.
    private void TurnTheCard()
    {
        var card = Page(course.Bar(27), course.Phrase(6)).Part("Card", default, new(0, 0, 14)).Ticks(course.Bar(27.5), 0.4f, 1, new(0, 0, 179), Ease.OutBack);
        card.Draw(0, paints.Black, Box(-50, 50, 0, 50));
        foreach (var side in new[] { -1, 1 })
        {
            var (body, cut) = side < 0 ? (paints.Black, paints.White) : (paints.White, paints.Black);
            var half = card.Part("Half", default, new(0, 0, side < 0 ? 180 : 0));
            half.Part("Knight", new(0, 2.4f, 0)).PrintKnight(1.25f, body, cut, 1);
            foreach (var (x, piece) in new[] { (-12.6f, PrintedPiece.Rook), (-7, PrintedPiece.Bishop), (7, PrintedPiece.King), (12.6f, PrintedPiece.Rook) })
                piece.Print(half.Part("Piece", new(x, 1.4f, 0)), 0.95f, body, cut, 1);
        }
    }

    // The white knight is the giant, and the black knight flees.
    private void Rear()
    {
        var page = Page(course.Phrase(6), course.Bar(30));
        double[] jumps = [course.Bar(28.5), course.Bar(29), course.Bar(29.5)];
        PrintedHorse.Rearing.Print(Jumps(page.Part("White", new(-2.1f, 3, 0)), 0.6f, jumps), 1.1f, paints.White, paints.Black);
        PrintedHorse.Leaping.Print(page.Part("Black", new(3.9f, 6.9f, 0)).Steps(new(0.3f, 0, 0), course.Bar(29)), 0.28f, paints.Black, paints.Paper, 3);
        AddCrowd(page, PrintedPiece.Rook, 0.6f, 1.1f, paints.Black, paints.Paper, jumps);
    }

    // White pawns close in on the black knight with the blows.
    private void CloseIn()
    {
        var page = Page(course.Bar(30), course.Bar(32));
        PrintBlack(page.Part("Black", new(0, 2.8f, 0)), 1.05f);
        foreach (var side in new[] { -1, 1 })
        {
            var rank = page.Part("Rank", new(8.2f * side, -1, 0)).Steps(new(-0.8f * side, 0, 0), Notes(30, blows));
            for (var i = 0; i < 3; i++)
                PrintedPiece.Pawn.Print(rank.Part("Pawn", new(4.8f * i * side, -0.6f * i, 0)), 1.7f + 0.3f * i, paints.White, paints.Paper, 3 * i + 3);
        }
    }

    // The black knight bows, and the white pawns bow back.
    private void Bow()
    {
        var page = Page(course.Bar(32), course.Phrase(7));
        PrintedHorse.Bowing.Print(page.Part("Black", new(-0.9f, 6, 0)), 0.84f, paints.Black, paints.Paper, 2);
        foreach (var side in new[] { -1, 1 })
            for (var i = 0; i < 3; i++)
            {
                var pawn = page.Part("Pawn", new((9 + 4.4f * i) * side, 1.6f - 0.6f * i, 0)).Ticks(course.Bar(32.25 + 0.25 * i), 0.3f, 1, new(0, 0, 24 * side));
                PrintedPiece.Pawn.Print(pawn, 1.2f + 0.2f * i, paints.White, paints.Paper, 2 * i);
            }
    }

    // The white knight raises a white flag.
    private void RaiseTheFlag()
    {
        SeeUpTo(course.Phrase(7), Near + 2);
        var page = Page(course.Phrase(7), course.Bar(35), behind: Near);
        const float foot = -0.6f, middle = 6.7f;
        GatherThePawns(page, 0.2f, 0.7f, 0);
        var flag = page.Part("Flag", new(-4.4f, 0, 0)).Rises(course.Phrase(7), new(0, -6, 0), 0.6f);
        var cloth = Blob(1, (0.4f, 9), (3, 9.8f), (6, 9), (9.4f, 9.6f), (9, 7), (9.4f, 4.8f), (6, 4.2f), (3, 5), (0.4f, 4.4f));
        // The shadow lies on the ground before the flag.
        var shadow = flag.Part("Shadow", new(0, foot, 0));
        shadow.Transform.LocalScale = new(1.1f, -0.8f, 1);
        shadow.Draw(0, paints.Shade, Box(-0.2f, 0.2f, 0, 9.6f));
        shadow.Draw(0, paints.Shade, cloth);
        flag.Draw(5, paints.Black, Box(-0.2f, 0.2f, foot, 9.8f));
        var waves = flag.Part("Cloth", new(0, middle, 0)).Sways(course.Phrase(7), (float)course.Song.BarLength / 2, 5, new(0, 0, 4))
            .Part("Shape", new(0, -middle, 0));
        waves.Draw(3, paints.White, cloth);
        foreach (var x in new[] { 2.2f, 4.9f, 7.5f })
            waves.Draw(4, paints.Paper, Ink.Stroke(Ink.Round(new(x, 9, 0.02f), new(x + 0.5f, 7.4f, 0.3f), new(x, 5.4f, 0.02f))));
    }

    // Adds a row of pawns of both colours. The gap in the middle is as wide as `gap` pawns.
    private void GatherThePawns(SceneObject part, float floor, float size, int gap)
    {
        for (var i = -6; i <= 6; i++)
        {
            if (2 * Math.Abs(i) <= gap) continue;
            var (body, cut) = i % 2 == 0 ? (paints.White, paints.Black) : (paints.Black, paints.White);
            PrintedPiece.Pawn.Print(part.Part("Pawn", new(3.9f * size * i, floor, 0)), size, body, cut);
        }
    }

    // The knights jump at the same time, and lay their heads together with the blows.
    private void Meet()
    {
        var page = Page(course.Bar(35), course.Song.End, behind: Near);
        GatherThePawns(page, 0.5f, 0.9f, 3);
        foreach (var side in new[] { -1, 1 })
        {
            var knight = page.Part("Knight", new(2.9f * side, 0.5f, 0)).Steps(new(-0.26f * side, 0, 0), Notes(35, blows));
            CastShadow(knight, 1.25f, -side);
            knight = Jumps(knight, 0.8f, course.Bar(35), course.Bar(35.5));
            if (side < 0) PrintWhite(knight, 1.25f, 3);
            else PrintBlack(knight, -1.25f);
        }
    }

    // The knights stand together behind the finish. The picture has a place in the world, because the view moves when the results appear.
    private void StandTogether()
    {
        const float away = 128, size = 13.5f, apart = 1.55f * size;
        var end = course.Song.End;
        SeeUpTo(end, 1.5f * away);
        var stage = new SceneObject("Last picture");
        var shown = stage.Part("Begins", default).Comes(end, default, 0.01f).Part("Knights", new(0, -20, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var knight = shown.Part("Knight", new(side * apart, 0, 0));
            CastShadow(knight, size, -side);
            if (side < 0) PrintWhite(knight, size, 3);
            else PrintBlack(knight, -size);
        }

        GatherThePawns(shown, 0, 0.72f * size, 3);
        course.Put(stage, course.On(end).Straight.Moved(0, away));
    }
}
