using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The board as a map, seen from above, with shadows, weather signs and a hand.
internal sealed partial class TheWarCourse
{
    private void ShadeTheWay()
    {
        for (var i = 1; course.Way.Corners[i] < storm; i++) PathShadow.Lay(course, i, new(0.4f, 0.055f - course.Depth, -1), paints.Shadow);
    }

    // Sunlight falls through a window onto the board.
    private void LetTheSunIn()
    {
        const float pane = 7, bar = 0.9f;
        var window = new SceneObject("Window");
        var light = window.Part("Aslant", default, new(0, 24, 0));
        for (var x = -1; x <= 1; x += 2)
            for (var z = -1; z <= 1; z++)
                light.Solid("Plate -0.5,-0.5 0.5,-0.3 0.5,0.7 -0.5,0.5", new(x * (pane + bar) / 2, 0, z * (1.5f * pane + bar) + x * 0.7f),
                    new(pane, 0.01f, 1.5f * pane), paints.Daylight);
        course.Put(window, course.On(3).Straight.Up(0.07f - course.Depth));
    }

    // Builds an arrow that shows the move of a piece.
    private static SceneObject Arrow(Material paint)
    {
        var arrow = new SceneObject("Arrow");
        arrow.Solid("Plate -0.35,-1.6 0.35,-1.6 0.35,2 1.3,2 0,4.2 -1.3,2 -0.35,2", default, new(1, 0.02f, 1), paint);
        return arrow;
    }

    // A hand reaches over the table and taps beside a corner of the path.
    private void ReachOver()
    {
        const float reach = 46;
        var turn = course.Song.Taps.First(tap => tap > course.Bar(10.4));
        var (bar, pulse) = ((float)course.Song.BarLength, 1.5f * course.Beat);
        var hand = new SceneObject("Hand");
        var arm = hand.Part("Turn", default, new(0, 90, 0)).Part("Back", default).Leaves(turn + 0.5 * bar, new(0, 0, reach), bar)
            .Part("Reach", default).Comes(turn - 1.5 * bar, new(0, 0, reach), 0.75f * bar, Ease.OutCubic)
            .Part("Taps", default).Floats(turn - 2 * pulse, 0.5f * pulse, 4, new(0, 0, 1.6f), Ease.OutQuad);
        AddHand(arm, paints.Slate);
        course.Put(hand, course.On(turn).Straight.Up(0.15f - course.Depth).Moved(9, 0));
    }

    // Adds a hand with its arm. The finger tip is the origin, and the arm lies along the z axis.
    private void AddHand(SceneObject arm, Material sleeve)
    {
        const float size = 2.6f;
        arm.Solid("Plate " + GiantHand.Shadow, new(1, 0, 1.5f), new(size, 0.01f, size), paints.Shadow);
        arm.Part("Flat", new(0, 0.05f, 0), new(90, 0, 0)).Take(GiantHand.Build(size, paints.Skin, sleeve));
        arm.Solid("Cube", new(0.7f * size, 0.05f, 18 * size), new(3.8f * size, 0.1f, 19 * size), sleeve);
    }

    // At the start, a player's hand moves a pawn two squares forwards.
    private void OpenTheGame()
    {
        const int column = 3;
        var (moves, leaves, step) = (OnPulse(1.3), OnPulse(3.9), new Vector3(0, 0, -2 * Square));
        var place = new Vector3(column * Square, -course.Depth, 2 * Square);
        for (var row = 0; row <= 2; row++) course.TryTake(place with { Z = row * Square }, Broad / 2, 0.2f);
        var opening = new SceneObject("Opening");
        var pawn = opening.Part("Pawn", default).Rises(moves, step, 0.5f, Ease.InOutSine);
        pawn.Solid("Cylinder 24", new(0.25f, 0.055f, -0.6f), new(Broad, 0.01f, Broad), paints.Shadow);
        pawn.Take(BoardPieces.Foot(Broad, paints.Slate, paints.Ivory)).Take(BoardPieces.Mark("Pawn", Broad, paints.Ivory));
        var hand = opening.Part("Hand", new(0.4f, 0.25f, -0.8f)).Rises(moves, step, 0.5f, Ease.InOutSine).Part("Turn", default, new(0, 150, 0))
            .Part("Back", default).Leaves(leaves, new(0, 0, 70), 1.8f);
        AddHand(hand, paints.Move);
        course.Put(opening, course.On(0).Straight with { Place = place });
    }

    // A weather front drives an army over the board, until the cyclone takes the pieces.
    private void DriveThemBack()
    {
        const int hops = 18, half = 8, firstRow = 52, column = 5;
        // The scale at which a shadow is too short to be seen.
        const float none = 0.002f;
        var (pulse, dusk, seized, eye) = (1.5f * course.Beat, course.Bar(15) - 0.6, course.Bar(17), Eye);
        var first = new Vector3(column * Square - eye.X, 0.1f, firstRow * Square - eye.Z);
        var front = new SceneObject("Front");
        var army = front.Part("Army", default);
        for (var i = 0; i < hops; i++)
        {
            army = army.Part("Step", default).Rises(StepAt(i), new(0, 0, -Square), 0.3f);
            LeaveBehind(i);
        }

        army.Part("Line", first + new Vector3(0, 0, 0.5f * Square)).Leaves(seized + 0.6, default, 0.01f)
            .Part("Ends", default).Swells(seized, 0.6f, 1, new(1, 1, 0.02f)).Solid("Plate " + FrontLine(), default, new(1, 0.02f, 1), paints.Ivory);
        for (var i = -half; i <= half; i++)
            foreach (var ahead in new[] { 0, 1, 2, 3, 4 })
            {
                if (!IsThere(i, ahead)) continue;
                var isKing = IsKing(i, ahead);
                Add(i, ahead, ahead == 0 ? paints.Ivory : isKing ? paints.Accent : paints.Slate, ahead == 0 ? paints.Slate : paints.Ivory,
                    isKing ? "King" : Kind(i, 80 + ahead));
            }

        course.Put(front, course.On(storm).Straight with { Place = eye with { Y = 0.055f - course.Depth } });

        // The squares beside and behind the king are free. The nearer to the weather front, the fewer pieces are left.
        static bool IsKing(int right, int ahead) => (right, ahead) == (-1, 3);
        static bool IsThere(int right, int ahead) =>
            IsKing(right, ahead) || Any(right, 70 + ahead) < 0.3f + 0.1f * ahead && (Math.Abs(right + 1) > 1 || ahead < 3);

        static string Kind(int number, int row) => (int)(Any(number, row) * 8) switch { 0 => "Rook", 1 => "Bishop", 2 or 3 => "Knight", _ => "Pawn" };

        double StepAt(int number) => course.Phrase(3) + (number + number / 3) * pulse;

        // Adds a piece that is drawn into the cyclone.
        void Add(int right, int ahead, Material side, Material mark, string kind)
        {
            // Each piece lies at another height, because the pieces overlap in the cyclone.
            var place = first + new Vector3(right * Square, 0.006f * (5 * (right + half) + ahead), ahead * Square);
            var away = place.Length() / (half * Square);
            var (time, seconds) = (seized + 1.6 * away, (float)(storm - seized) - 1.7f * away);
            var piece = army.Part("Gone", default).Leaves(time + seconds, default, 0.01f)
                .Part("Round", default).Ticks(time, seconds, 1, new(0, -560 + 260 * away, 0), Ease.InQuad)
                .Part("Into the eye", default).Swells(time, seconds, 1, new(0.04f, 1, 0.04f), Ease.InSine)
                // The piece itself shrinks less than its distance from the eye.
                .Part("Counter", place).Swells(time, seconds, 1, new(2.8f, 1, 2.8f), Ease.InSine).Part("Size", default);
            AddCounter(piece, true, side, mark, kind);
        }

        // Adds pieces that stay behind when the others move on.
        void LeaveBehind(int step)
        {
            var row = firstRow + 2 - hops + step;
            var way = (int)MathF.Round(course.Way.At(row * Square / CourseWay.Ahead(1)).X / Square);
            for (var i = -8; i < 9; i++)
            {
                var (number, place) = (17 * step + i, new Vector3((way + i) * Square, -course.Depth, row * Square));
                if ((row + way + i) % 2 != 0 || Any(number, 61) > 0.86f || IsUnderFace(place)) continue;
                var (kind, size) = (Kind(number, 63), 3 + 0.6f * Any(number, 62));
                if (!course.TryTake(place, Broad / 2 + 0.6f, Height(kind) * size * Overlook)
                    && !course.TryTake(place, Broad / 2, Height(kind = "Pawn") * size)) continue;
                var rises = Math.Max(StepAt(step + 1), course.Phrase(3) + 1.5);
                var left = front.Part("Left behind", (place - eye) with { Y = 0 });
                // White pieces stand on the left of the path, black ones on the right.
                var (side, mark) = i < 0 ? (paints.Ivory, paints.Slate) : (paints.Slate, paints.Ivory);
                if (rises < dusk - 2) CastShadow(left, kind, 0.8f * size).Grows(rises, 0.6f);
                left.Part("Foot", default).Grows(rises, 0.25f).Take(BoardPieces.Foot(Broad, side, mark));
                var stands = left.Part("Stands", default).Flows(rises + 0.1, 0.6f, isUpwards: true, Ease.OutBack).Part("Leans", default);
                // The north wind bends the black pieces that it passes.
                if (i > 0) stands.Answers(Puffs.Where(puff => Math.Abs(puff.Time - place.Z / CourseWay.Ahead(1)) < 3),
                    static lean => (lean.turn, lean.attack, lean.release, lean.swings) = (new(0, 0, -38), 0.3f, 1.1f, 1.4f));
                stands.Take(Figure(kind, size, side, mark));
            }
        }

        // Whether the sun or the north wind passes over a position.
        bool IsUnderFace(Vector3 place)
        {
            const float breadth = 15;
            var (time, comes, changes, goes) = (place.Z / CourseWay.Ahead(1), course.Phrase(3) + 0.9, course.Bar(14.3), course.Bar(17));
            return (time < changes + 1.7 && IsNear(comes, changes, 9.5f)) || (time > changes - 1.4 && time < goes + 1.5 && IsNear(changes, goes, -7.5f));

            bool IsNear(double from, double to, float aside) => MathF.Abs(place.X - course.On((from + to) / 2).Place.X - aside) < breadth;
        }

        void AddCounter(SceneObject piece, bool isInSun, Material side, Material mark, string kind)
        {
            var size = Broad * kind switch { "King" => 1.5f, "Pawn" => 0.84f, _ => 1.1f };
            if (isInSun)
            {
                var shadow = CastShadow(piece, kind, 0.94f * size);
                shadow.Transform.LocalScale = new(1, 1, none);
                shadow.Swells(course.Bar(11), 4 * (float)course.Song.BarLength, 1, new(1, 1, 1 / none));
            }

            piece.Take(BoardPieces.Foot(size, side, mark)).Take(BoardPieces.Mark(kind, size, mark));
        }

        // Adds a shadow in the shape of the piece as seen from the side. The shadow disappears at dusk.
        SceneObject CastShadow(SceneObject piece, string kind, float size)
        {
            var outline = kind switch
            {
                "King" => PieceOutlines.King,
                "Rook" => PieceOutlines.Rook,
                "Bishop" => PieceOutlines.Bishop,
                "Knight" => PieceOutlines.Knight,
                _ => PieceOutlines.Pawn,
            };
            var shadow = piece.Part("Sun", default, new(0, 157, 0)).Swells(dusk, 1.2f, 1, new(1, 1, none)).Part("Falls", default);
            shadow.Sheet(outline, new(0, 0.01f, 0), size, 0.01f, paints.Dusk);
            return shadow;
        }

        static string FrontLine()
        {
            const float half = 91, tooth = 7;
            var corners = new List<string> { Corner(-half, -0.8f), Corner(half, -0.8f) };
            for (var x = half; x > -half; x -= 2 * tooth) corners.AddRange([Corner(x, 0.8f), Corner(x - tooth / 2, 4.6f), Corner(x - tooth, 0.8f)]);
            return string.Join(' ', corners.Append(Corner(-half, 0.8f)));

            static string Corner(float x, float y) => FormattableString.Invariant($"{x},{y}");
        }
    }

    // The shadows of clouds slide over the map.
    private void GatherTheClouds()
    {
        const int corners = 60;
        foreach (var (i, bar) in new[] { 15.4, 16.1, 16.9, 17.7 }.Index())
        {
            var (time, side, size) = (course.Bar(bar), i % 2 == 0 ? 1 : -1, 13 + 3 * i);
            var cloud = new SceneObject("Cloud");
            var outline = Ink.Shape(Enumerable.Range(0, corners).Select(corner =>
            {
                var around = MathF.Tau * corner / corners;
                var billow = 1 + 0.16f * MathF.Abs(MathF.Sin(3.5f * around + i));
                return billow * new Vector2(1.7f * MathF.Cos(around), MathF.Sin(around));
            }));
            cloud.Part("Slides", default).Passes(time, new(side * 7, 0, -5), 4.5f, 4.5f)
                .Solid("Plate " + outline, default, new(size, 0.004f, size), paints.Overcast);
            course.Put(cloud, course.On(time + 0.6).Straight.Up(0.3f + 0.02f * i - course.Depth).Moved(side * 6, 0));
        }
    }

    // The times at which the north wind comes and goes (`Windy`), and at which it blows (`Puffs`).
    private (double Comes, double Goes) Windy => (course.Bar(14.3), course.Bar(17));
    private PlayedNote[] Puffs => [.. course.Beats(Windy.Comes, Windy.Goes, every: 3).Select(beat => new PlayedNote(OnPulse(beat), 60, 1))];

    // The north wind flies along beside the line and blows.
    private void BlowTheWind()
    {
        const float size = 1.05f, aside = -10, outside = -95;
        var ((comes, goes), pulse) = (Windy, 1.5 * course.Beat);
        var middle = (comes + goes) / 2;
        var wind = new SceneObject("Wind");
        var flies = wind.Part("Flies", new(0, 0, 4)).Passes(middle, new(0, 0, CourseWay.Ahead(1)), (float)(middle - comes) + 1, (float)(goes - middle) + 1)
            .Part("Comes", default).Rises(comes - 0.8, new(outside, 0, 0), 1.4f, Ease.OutCubic)
            .Part("Nearer", default).Rises(comes + 1.8, new(5, 0, 0), 1.4f, Ease.InOutSine)
            .Part("Goes", default).Floats(goes - 0.6, 1.4f, 1, new(outside, 0, 0), Ease.InCubic)
            // The wind comes and goes above the standing pieces.
            .Part("Lands", default).Rises(comes - 0.2, new(0, Clear, 0), 0.8f, Ease.InOutSine)
            .Part("Lifts", default).Floats(goes - 0.6, 0.7f, 1, new(0, Clear, 0), Ease.OutCubic)
            .Part("Nods", default).Sways(comes, (float)pulse, 12, new(0, 5, 0));
        flies.Transform.LocalScale = new(size, 1, size);
        flies.Take(NorthWind.Build(Puffs, paints.Plan, paints.Ivory, paints.Skin, paints.Slate, paints.Ivory));
        course.Put(wind, course.On(middle).Straight.Up(0.36f - course.Depth).Moved(aside, 0));
    }

    // The sun smiles beside the line until the north wind blows it off the map.
    private void ShineOnTheMap()
    {
        const float aside = 12.5f, outside = 85;
        var (comes, goes, pulse) = (course.Phrase(3) + 0.9, OnPulse(course.Bar(14.3)) + 0.1, 1.5f * course.Beat);
        var middle = (comes + goes) / 2;
        var shine = new SceneObject("Shine");
        shine.Part("Flies", new(0, 0, 2)).Passes(middle, new(0, 0, CourseWay.Ahead(1)), (float)(middle - comes) + 1, (float)(goes - middle) + 2)
            .Part("Comes", default).Rises(comes, new(outside, 0, 0), 1.4f, Ease.OutCubic)
            // At first the sun keeps closer to the path.
            .Part("Nearer", default).Rises(comes + 3.4, new(-6, 0, 0), 1.8f, Ease.InOutSine)
            .Part("Goes", default).Leaves(goes, new(outside, 0, -16), 1.1f)
            .Part("Lifts", default).Floats(goes, 0.6f, 1, new(0, Clear, 0), Ease.OutCubic)
            .Part("Rolls", default).Ticks(goes, 1.1f, 1, new(0, 150, 0), Ease.InQuad)
            .Take(GreatSun.Build([.. course.Beats(comes, goes - 0.5, every: 1.5).Select(OnPulse)], pulse, paints.Spots, paints.Ivory, paints.Skin, paints.Slate));
        course.Put(shine, course.On(middle).Straight.Up(0.36f - course.Depth).Moved(aside, 0));
    }

    // Draws lines of equal pressure around the cyclone.
    private void DrawIsobars()
    {
        const int lines = 11, steps = 90;
        const float apart = 15, first = 26, side = 120;
        var isobars = new SceneObject("Isobars");
        for (var line = 0; line < lines; line++)
        {
            var away = first + apart * line;
            var spine = Enumerable.Range(0, steps + 1).Select(step =>
            {
                var around = MathF.Tau * step / steps;
                var distance = away + 5 * MathF.Sin(3 * around + 0.4f * line) + 3 * MathF.Sin(7 * around);
                return new Vector3(distance * MathF.Sin(around), distance * MathF.Cos(around), 0.7f);
            }).Where(place => place.Y + Eye.Z > Front + 1 && place.Y < 30 && MathF.Abs(place.X) < side).ToArray();
            // A line that would leave the board consists of two parts.
            var isWhole = Eye.Z - away > Front + 10;
            foreach (var part in isWhole ? [spine] : new[] { spine.Where(static place => place.X >= 0), spine.Where(static place => place.X < 0) })
                if (part.ToArray() is { Length: > 2 } stroke) isobars.Sheet(Ink.Stroke(stroke), default, 1, 0.004f, paints.Dusk);
        }

        course.Put(isobars, course.On(course.Phrase(3)).Straight with { Place = Eye with { Y = 0.058f - course.Depth } });
    }

    // Prints a rain cloud on the map.
    private void PrintTheWeather()
    {
        var time = course.Bar(17);
        var sign = new SceneObject("Weather");
        var large = sign.Part("Large", default);
        large.Transform.LocalScale = new(1.7f, 1, 1.7f);
        PrintCloud(large.Part("Drifts", default).Floats(time - 4, 7, 1, new(-6, 0, 0), Ease.Linear), 1);
        course.Put(sign, course.On(time).Straight.Up(0.06f - course.Depth).Moved(17, 3));
    }

    private void PrintCloud(SceneObject sign, int number)
    {
        foreach (var (x, y, size) in new[] { (-3.8f, 0f, 4.6f), (-0.8f, 1.7f, 6.8f), (3.3f, 0.3f, 5.2f) })
            sign.Solid("Cylinder 32", new(x, 0, y), new(size, 0.02f, size), paints.Plan);
        sign.Solid("Cube", new(-0.3f, 0, -1.1f), new(7, 0.02f, 2.4f), paints.Plan);
        for (var i = 0; i < 3; i++)
            sign.Solid(number > 1 && i == 1 ? "Plate 0.5,1.6 -0.9,-0.4 -0.1,-0.3 -0.7,-2.6 1,0.2 0.2,0.2" : "Plate 0.35,1 -0.05,1 -0.4,-0.6 0,-0.6",
                new(2.6f * (i - 1) - 0.4f, 0, -4.4f), new(1.2f, 0.02f, 1.2f), i == 1 ? paints.Accent : paints.Plan);
    }

    // The height above the board at which the sun and the wind fly over standing pieces, in world units.
    private const float Clear = 11;
    private const float Whirl = 18;

    // The centre of the cyclone, which the path reaches when the storm begins.
    private Vector3 Eye => course.Way.At(storm) with { X = Enumerable.Range(0, 8).Average(step => course.Way.At(storm - 0.5 * step).X) };

    private void TurnTheCyclone()
    {
        const int arms = 3;
        var cyclone = new SceneObject("Cyclone");
        var wheel = cyclone.Part("Ends", default).Swells(storm, 0.4f, 1, new(0.01f, 1, 0.01f))
            .Part("Turns", default).Ticks(course.Bar(16), (float)course.Song.BarLength, 4, new(0, -120, 0), Ease.Linear);
        for (var i = 0; i < arms; i++)
            wheel.Part("Arm", default, new(0, 360f * i / arms, 0)).Solid("Plate " + Arm(), default, new(1, 0.02f, 1), paints.Plan);
        course.Put(cyclone, course.On(storm).Straight with { Place = Eye with { Y = 0.045f - course.Depth } });

        static string Arm()
        {
            const int pieces = 22;
            var (outer, inner) = (new List<Vector2>(), new List<Vector2>());
            for (var i = 0; i <= pieces; i++)
            {
                var share = (float)i / pieces;
                var (around, away) = (share * 4.4f, 3.5f + Whirl * share * share);
                var width = 6 * MathF.Sin(MathF.PI * (0.12f + 0.88f * share));
                var way = new Vector2(MathF.Cos(around), MathF.Sin(around));
                outer.Add(way * (away + width / 2 + 0.05f));
                inner.Add(way * (away - width / 2));
            }

            inner.Reverse();
            return Ink.Shape(outer.Concat(inner));
        }
    }
}
