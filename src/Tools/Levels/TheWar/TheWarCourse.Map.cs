using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What happens on the boards before the storm: sunlight, shadows, hands, and the signs of the weather.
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
        course.Put(window, course.On(3).Straight.Up(0.0525f - course.Depth));
    }

    // Shadows of clouds slide over the map, until the weather changes.
    private void DriveTheClouds()
    {
        const float size = 130, height = 0.2f;
        var cloud = Resources.Load<Sprite>("pictures/cloud")!;
        var sky = new SceneObject("Clouds");
        var shade = sky.Part("Shade", default, new(90, 0, 0));
        shade.Transform.LocalScale = new(size * 100 / cloud.Size.X, size * 100 / cloud.Size.Y, 1);
        shade.Add<SpriteRenderer>(picture =>
        {
            picture.Sprite = cloud;
            picture.Color = new(0.4f, 0.14f, 0.1f, 0.34f);
            picture.SharedMaterial = new(Shaders.Sprite, "Shade of clouds") { TextureScale = new(3, 3) };
        });
        shade.Add<ScrollUV>(static drift =>
        {
            drift.scrollSpeed_X = 0.14f;
            drift.scrollSpeed_Y = -0.05f;
        });
        sky.SwitchesOn(shade, course.Bar(11), course.Bar(12.5));
        course.Put(sky, course.On(course.Bar(12)).Straight with { Place = new(0, height - course.Depth, Front + size / 2) });
    }

    // Builds an arrow that shows the move of a piece.
    private static SceneObject Arrow(Material paint)
    {
        var arrow = new SceneObject("Arrow");
        arrow.Solid("Plate -0.35,-1.6 0.35,-1.6 0.35,2 1.3,2 0,4.2 -1.3,2 -0.35,2", default, new(1, 0.02f, 1), paint);
        return arrow;
    }

    // Adds a hand with its arm. The finger tip is the origin, and the arm lies along the z axis. `skin` is the material of a hand in the air; null for one
    // that lies on the table.
    private void AddHand(SceneObject arm, Material sleeve, Material? skin = null)
    {
        const float size = 2.6f;
        // A hand in the air casts no shadow.
        if (skin is null) arm.Solid("Plate " + GiantHand.Shadow, new(1, 0, 1.5f), new(size, 0.01f, size), paints.Shadow);
        arm.Part("Flat", new(0, 0.05f, 0), new(90, 0, 0)).Take(GiantHand.Build(size, skin ?? paints.Skin, sleeve));
        arm.Solid("Cube", new(0.7f * size, 0.05f, 18 * size), new(3.8f * size, 0.1f, 19 * size), sleeve);
    }

    // At the start, a player's hand moves the golden pawn two squares forwards.
    private void OpenTheGame()
    {
        var leaves = OnPulse(2.4);
        var hand = new SceneObject("Opening hand");
        var moves = hand.Part("Hand", new(0.4f, 0.4f, -0.8f)).Rises(FirstMove - FirstSeconds, new(0, 0, -2 * Square), FirstSeconds, Ease.Linear)
            .Part("Turn", default, new(0, 150, 0)).Part("Back", default).Leaves(leaves, new(0, 0, 70), 1.8f);
        AddHand(moves, paints.Move);
        course.Put(hand, course.On(0).Straight with { Place = new(Opening * Square, -course.Depth, 2 * Square) });
    }

    // A weather front drives an army over the board, until the cyclone takes the pieces.
    private void DriveThemBack()
    {
        const int hops = 8, half = 8, firstRow = 40, column = 5;
        // The scale at which a shadow is too short to be seen.
        const float none = 0.002f;
        var pulse = 1.5f * course.Beat;
        var dusk = course.Bar(12.5) - 0.6;
        var seized = course.Bar(13.75);
        var eye = Eye;
        var first = new Vector3(column * Square - eye.X, 0.1f, firstRow * Square - eye.Z);
        var front = new SceneObject("Front");
        // The pieces in the cyclone stay above the board while the shock wave lifts its squares.
        var army = front.Part("Army", default).Floats(storm - 0.3, 0.3f, 1, new(0, Heave + 0.1f, 0));
        for (var i = 0; i < hops; i++)
        {
            army = army.Part("Step", default).Rises(StepAt(i), new(0, 0, -Square), 0.3f);
            LeaveBehind(i);
        }

        army.Part("Line", first + new Vector3(0, 0.012f, 0.5f * Square)).Leaves(seized + 0.6, default, 0.01f)
            .Part("Ends", default).Swells(seized, 0.6f, 1, new(1, 1, 0.02f)).Solid("Plate " + FrontLine(), default, new(1, 0.02f, 1), paints.Ivory);
        for (var i = -half; i <= half; i++)
            foreach (var ahead in new[] { 2, 3, 4 })
            {
                // The pieces stand on squares of one colour.
                if ((i + ahead) % 2 != 0) continue;
                var isKing = (i, ahead) == (-2, 4);
                Add(i, ahead, isKing ? paints.Accent : paints.Slate, isKing ? "King" : Kind(i, 80 + ahead));
            }

        course.Put(front, course.On(storm).Straight with { Place = eye with { Y = 0.055f - course.Depth } });

        static string Kind(int number, int row) => (int)(Any(number, row) * 8) switch { 0 => "Rook", 1 => "Bishop", 2 or 3 => "Knight", _ => "Pawn" };

        double StepAt(int number) => course.Bar(11) + (number + number / 3) * pulse;

        // Adds a piece that is drawn into the cyclone.
        void Add(int right, int ahead, Material side, string kind)
        {
            // Each piece lies at another height, because the pieces overlap in the cyclone.
            var place = first + new Vector3(right * Square, 0.006f * (5 * (right + half) + ahead), ahead * Square);
            var away = place.Length() / (half * Square);
            var time = seized + 0.3 + 1.5 * away;
            var seconds = 1.5f;
            var piece = army.Part("Gone", default).Leaves(time + seconds, default, 0.01f)
                .Part("Round", default).Ticks(time, seconds, 1, new(0, -130 * ahead, 0), Ease.InQuad)
                .Part("Into the eye", default).Swells(time, seconds, 1, new(0.04f, 1, 0.04f), Ease.InSine)
                // The piece itself shrinks less than its distance from the centre of the cyclone.
                .Part("Counter", place).Swells(time, seconds, 1, new(3.6f, 1, 3.6f), Ease.InSine).Part("Size", default);
            AddCounter(piece, side, kind);
        }

        // Adds pieces that stay behind when the others move on.
        void LeaveBehind(int step)
        {
            var row = firstRow + 2 - hops + step;
            var way = (int)MathF.Round(course.Way.At(row * Square / CourseWay.Ahead(1)).X / Square);
            for (var i = -8; i < 9; i++)
            {
                var number = 17 * step + i;
                var place = new Vector3((way + i) * Square, -course.Depth, row * Square);
                if ((row + way + i) % 2 != 0 || Any(number, 61) > 0.86f || IsUnderFace(place)) continue;
                var kind = Kind(number, 63);
                var size = 3 + 0.6f * Any(number, 62);
                if (!course.TryTake(place, Broad / 2 + 0.6f, Height(kind) * size * Overlook)
                    && !course.TryTake(place, Broad / 2, Height(kind = "Pawn") * size)) continue;
                var rises = Math.Max(StepAt(step + 1), course.Bar(11) + 1.5);
                var left = front.Part("Left behind", (place - eye) with { Y = 0 });
                // White pieces stand on the left of the path, black ones on the right.
                var (side, mark) = i < 0 ? (paints.Ivory, paints.Slate) : (paints.Slate, paints.Ivory);
                if (rises < dusk - 2) CastShadow(left, kind, 0.8f * size).Grows(rises, 0.6f);
                left.Part("Foot", default).Grows(rises, 0.25f).Take(BoardPieces.Foot(Broad, side, mark));
                var stands = left.Part("Stands", default).Flows(rises + 0.1, 0.6f, isUpwards: true, Ease.OutBack).Part("Leans", default);
                // The black pieces near the line bend when the north wind blows.
                if (i > 0) stands.Answers(Puffs.Where(puff => Math.Abs(puff.Time - place.Z / CourseWay.Ahead(1)) < 3),
                    static lean =>
                    {
                        lean.turn = new(0, 0, -38);
                        lean.attack = 0.3f;
                        lean.release = 1.1f;
                        lean.swings = 1.4f;
                    });
                stands.Take(Figure(kind, size, side, mark));
            }
        }

        // Whether the sun passes over a position, or the north wind rests there.
        bool IsUnderFace(Vector3 place)
        {
            const float breadth = 15, room = 12;
            return (place.Z / CourseWay.Ahead(1) < Windy.Comes + 1.7 && MathF.Abs(place.X - BesideTheSun) < breadth)
                || Rests.Any(rest => ((place - rest) with { Y = 0 }).Length() < room);
        }

        void AddCounter(SceneObject piece, Material side, string kind)
        {
            var size = Broad * kind switch { "King" => 1.5f, "Pawn" => 0.84f, _ => 1.1f };
            var shadow = CastShadow(piece, kind, 0.94f * size);
            shadow.Transform.LocalScale = new(1, 1, none);
            shadow.Swells(course.Bar(11), 2.4f * (float)course.Song.BarLength, 1, new(1, 1, 1 / none));
            piece.Take(BoardPieces.Foot(size, side, paints.Ivory)).Take(BoardPieces.Mark(kind, size, paints.Ivory));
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

    // The times at which the north wind comes and goes (`Windy`), and at which it blows (`Puffs`). The wind does not blow while it
    // flies to its second position.
    private (double Comes, double Goes) Windy => (course.Bar(12.25), course.Bar(14.25));
    private PlayedNote[] Puffs =>
        [.. course.Beats(Windy.Comes, Windy.Goes - 0.8, every: 3).Select(OnPulse).Where(time => time < FliesOn || time > FliesOn + Flight)
            .Select(static time => new PlayedNote(time, 60, 1))];

    // The time at which the north wind leaves its first position. `Flight` is the time in seconds until it reaches the second one.
    private double FliesOn => course.Bar(13.25);
    private const float Flight = 1.3f;

    // The two positions on the left of the path at which the north wind rests.
    private Vector3[] Rests => [Beside(FliesOn - 1.4), Beside(FliesOn + 2.6)];

    private Vector3 Beside(double time) => new(course.Way.MeanX(time, 8, 0.15) - 15, 0, CourseWay.Ahead(time));

    // The north wind blows beside the path, first at one position, then at another farther ahead.
    private void BlowTheWind()
    {
        const float size = 0.82f, outside = -95;
        var (comes, goes) = Windy;
        var pulse = 1.5 * course.Beat;
        var wind = new SceneObject("Wind");
        var flies = wind.Part("Flies", default).Rises(FliesOn, Rests[0] - Rests[1], Flight, Ease.InOutSine)
            // The wind flies in an arc, away from the path.
            .Part("Around", default).Floats(FliesOn, Flight / 2, 2, new(-16, 0, 0))
            .Part("Comes", default).Rises(comes - 1.2, new(outside, 0, 0), 1.4f, Ease.OutCubic)
            .Part("Goes", default).Floats(goes - 0.6, 1.4f, 1, new(outside, 0, 0), Ease.InCubic)
            .Part("Nods", default).Sways(comes, (float)pulse, 12, new(0, 5, 0));
        flies.Transform.LocalScale = new(size, 1, size);
        flies.Take(NorthWind.Build(Puffs, paints.Plan, paints.Ivory, paints.Skin, paints.Slate, paints.Ivory));
        course.Put(wind, course.On(FliesOn).Straight with { Place = Rests[1] with { Y = 0.36f - course.Depth } });
    }

    // The x coordinate of the sun, which shines on the right of all corners that the line meets in this time.
    private float BesideTheSun => (float)course.Beats(course.Bar(11), Windy.Comes + 0.5, 0.25).Max(time => course.On(time).Place.X) + 8;

    // The sun smiles beside the line until the north wind blows it off the map.
    private void ShineOnTheMap()
    {
        const float outside = 85;
        var comes = course.Bar(11) + 0.9;
        var goes = OnPulse(Windy.Comes) + 0.1;
        var pulse = 1.5f * course.Beat;
        var middle = (comes + goes) / 2;
        var shine = new SceneObject("Shine");
        shine.Part("Flies", new(0, 0, 2)).Passes(middle, new(0, 0, CourseWay.Ahead(1)), (float)(middle - comes) + 1, (float)(goes - middle) + 2)
            .Part("Comes", default).Rises(comes, new(outside, 0, 0), 1.4f, Ease.OutCubic)
            .Part("Goes", default).Leaves(goes, new(outside, 0, -16), 1.1f)
            .Part("Lifts", default).Floats(goes, 0.6f, 1, new(0, Clear, 0), Ease.OutCubic)
            .Part("Rolls", default).Ticks(goes, 1.1f, 1, new(0, 150, 0), Ease.InQuad)
            .Take(GreatSun.Build([.. course.Beats(comes, goes - 0.5, every: 1.5).Select(OnPulse)], pulse, paints.Spots, paints.Ivory, paints.Skin, paints.Slate));
        var spot = course.On(middle).Straight.Up(0.36f - course.Depth);
        course.Put(shine, spot with { Place = spot.Place with { X = BesideTheSun } });
    }

    // The height above the board at which the sun flies over standing pieces, in world units.
    private const float Clear = 11;

    // The radius of the cyclone.
    private const float Whirl = 11;

    // The centre of the cyclone, on the left of the path where the storm begins.
    private Vector3 Eye => course.Way.At(storm) + new Vector3(-17, 0, 8.5f);

    private void TurnTheCyclone()
    {
        const int arms = 3;
        var cyclone = new SceneObject("Cyclone");
        var wheel = cyclone.Part("Lifts", default).Floats(storm - 0.3, 0.3f, 1, new(0, Heave + 0.1f, 0))
            .Part("Ends", default).Swells(storm + 0.5, 0.4f, 1, new(0.01f, 1, 0.01f))
            .Part("Turns", default).Ticks(course.Bar(13), (float)course.Song.BarLength, 3, new(0, -120, 0), Ease.Linear)
            .Part("Throbs", default).Beats(course.Bar(13.5), 1.5f * course.Beat, 5, new(1.1f, 1, 1.1f));
        for (var i = 0; i < arms; i++)
            wheel.Part("Arm", default, new(0, 360f * i / arms, 0)).Solid("Plate " + Arm(), default, new(1, 0.02f, 1), paints.Plan);
        course.Put(cyclone, course.On(storm).Straight with { Place = Eye with { Y = 0.045f - course.Depth } });

        static string Arm()
        {
            const int pieces = 22;
            var outer = new List<Vector2>();
            var inner = new List<Vector2>();
            for (var i = 0; i <= pieces; i++)
            {
                var share = (float)i / pieces;
                var around = share * 4.4f;
                var away = Whirl * (0.16f + 0.84f * share * share);
                var width = 0.3f * Whirl * MathF.Sin(MathF.PI * (0.12f + 0.88f * share));
                var way = new Vector2(MathF.Cos(around), MathF.Sin(around));
                outer.Add(way * (away + width / 2 + 0.05f));
                inner.Add(way * (away - width / 2));
            }

            inner.Reverse();
            return Ink.Shape(outer.Concat(inner));
        }
    }
}
