/*
 * Builds the storm scenery as trees of parts whose movements are all planned in advance from the
 * times that the caller passes in. `Storm` and `Bank` set clouds in staggered rows, shape each one
 * with `AddFacets` and add lightning with `Strike`. `Funnel` stacks turning bands into a
 * whirlwind, hangs dust, clouds, houses, cows and the kite on it, and has `DrawIn` lay the tracks
 * around its foot. Movements are chained from parent to child, so the place of a part in the chain
 * decides which movements it shares.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The storm clouds at the horizon, and the whirlwind.</summary>
internal sealed class Whirl(AutumnPaints paints, float beat, Kite kite)
{
    /// <summary>
    /// The lower tip is at the origin and the top at y = 8, so `Strike` places a bolt by its tip
    /// and enlarges it upwards.
    /// </summary>
    private const string Bolt = "0,0 1.6,4.4 0.5,4.2 1.5,8 -1,3.4 0.2,3.6";

    /// <summary>Builds a storm front that rises between the times `from` and `stands`, and sinks from `goes` on.</summary>
    public SceneObject Storm(double from, double stands, double goes, IReadOnlyList<double> bolts)
    {
        const int count = 11;
        var piece = new SceneObject("Storm");
        // Leaving and rising sit on separate nested parts, so that each has its own offset. The
        // times are subtracted as doubles and only the short difference becomes a float.
        var front = piece.Part("Goes", default).Leaves(goes, new(0, -60, 0), 0.01f)
            .Part("Front", default).Rises(from, new(0, -34, 0), (float)(stands - from), Ease.OutSine);
        for (var row = 0; row < 2; row++)
            for (var i = 0; i < count; i++)
            {
                // The first row runs from x = -85 to 85. The second is shifted by half a step, to
                // -76.5 for i = 0, so that its clouds cover the gaps.
                var (x, size) = ((i - (count - 1) / 2f + 0.5f * row) * 17, 17 + 6 * Any(i, 30 + row));
                // The depths in a row differ by 0.3 between neighbours, so overlapping clouds do
                // not share a plane. The rows stay apart too: 0.8 to 1.4 and -0.2 to 0.4.
                var cloud = front.Part("Cloud", new(x, -12 - 7 * row + 6 * Any(i, 32), 0.8f - row + 0.3f * (i % 3)))
                    .Floats(from, 2 * beat, 20, new(2 - 4 * Any(i, 33), 1, 0));
                AddFacets(cloud, i % 2 == 0 ? size : -size, 0.46f * size, paints.Rain, row == 1);
            }

        // Fills the space below the clouds, from y = -42 to -20. It belongs to `front`, so it
        // rises and sinks with them.
        front.Solid("Cube", new(0, -31, 0), new(200, 22, 0.1f), paints.Cloud);
        // The bolts hang from `piece` and not from `front`, so the movement of the clouds does not
        // shift them.
        Strike(piece, bolts, left: -27);
        return piece;
    }

    /// <summary>Builds a wall of clouds that rises row by row, and moves up and away at `passes`.</summary>
    public SceneObject Bank(double from, double full, double passes, IReadOnlyList<double> bolts)
    {
        const int rows = 4, across = 7, first = 4;
        const float high = 7.2f, apart = 25;
        var piece = new SceneObject("Bank");
        var bank = piece.Part("Passes", default).Leaves(passes, new(0, 60, 0));
        for (var row = 0; row < rows; row++)
            for (var i = 0; i < across; i++)
            {
                var number = row * across + i;
                // Each row starts at column `first` and spreads to both sides. The farthest column
                // is 4 away and waits 0.8 of a row, so a row has started completely before the
                // next one. With `from` = 0 and `full` = 8, row 1 and column 6 start at (1 + 0.4)
                // * 8 / 4 = 2.8.
                var (size, grows) = (17 + 6 * Any(number, 36), from + (row + 0.2 * Math.Abs(i - first)) * (full - from) / rows);
                // Higher clouds are nearer, so that the wall leans over the land.
                var place = new Vector3((i - across / 2 + 0.5f * (row % 2)) * apart + 5 * Any(number, 38),
                    -22 + high * row + 3 * Any(number, 37), 3 - row + 0.3f * (i % 3));
                // The offset grows with the row by the same 7.2 as the height, so all rows come up
                // from about y = -36.
                var cloud = bank.Part("Cloud", place).Floats(grows, 4 * beat, 6, new(2.5f, 0.6f, 0))
                    .Part("Growth", default).Rises(grows, new(0, -14 - high * row, 0), 3, Ease.OutSine);
                AddFacets(cloud, i % 2 == 0 ? size : -size, 0.42f * size, paints.Thunder, row % 2 == 0);
            }

        Strike(piece, bolts, 3.2f, 15);
        return piece;
    }

    // Adds a cloud that is lit from above. `materials` begins with the darkest.
    private static void AddFacets(SceneObject cloud, float width, float height, IReadOnlyList<Material> materials, bool isDark)
    {
        (string Outline, int Light)[] facets =
        [
            ("-0.6,-0.85 0.45,-1 1,-0.3 0.2,-0.12 -1,-0.2", 0), ("-1,-0.2 0.2,-0.12 0.1,0.5 -0.82,0.42", 1),
            ("0.2,-0.12 1,-0.3 0.86,0.36 0.1,0.5", 0), ("-0.82,0.42 0.1,0.5 0.36,1 -0.4,0.92", 2), ("0.1,0.5 0.86,0.36 0.36,1", 1),
        ];
        // Dark clouds use materials 0 to 2 and light ones 1 to 3, so the list needs at least four
        // entries.
        foreach (var (outline, light) in facets) cloud.Board(outline, default, width, height, 0.05f, materials[isDark ? light : light + 1]);
    }

    /// <summary>
    /// Bolts alternate between the sides and move 3 units outwards per index. With the default
    /// sides they stand at x = -9, 9, -15 and 15. Odd ones are mirrored by a negative width.
    /// </summary>
    private void Strike(SceneObject storm, IReadOnlyList<double> bolts, float size = 1, float right = 6, float left = -9)
    {
        foreach (var (i, bolt) in bolts.Index())
            storm.Part("Bolt", new(i % 2 == 0 ? left - 3 * i : right + 3 * i, -19, -1)).Comes(bolt, new(0, -70, 0), 0.06f, Ease.OutQuad)
                .Part("Gone", default).Leaves(bolt + 0.35, new(0, -70, 0), 0.06f)
                .Board(Bolt, default, i % 2 == 0 ? size : -size, size, 0.1f, paints.Lightning);
    }

    /// <summary>
    /// Builds a whirlwind that moves with the line and carries objects around. Its origin is on the ground. It comes nearer at `near`. At `lifts` it grows and
    /// moves to the right, where it lifts the path.
    /// </summary>
    public SceneObject Funnel(double comes, double near, double lifts, double goes)
    {
        const int bands = 13;
        const float height = 19, growth = 0.09f, larger = 2.8f;
        // The cast rounds down, and the four extra beats keep the movements going after `goes`.
        // For 20 seconds and a beat of 0.5 this gives 44. Even `beats / 4` steps of four beats,
        // rounded down again, last beyond `goes`.
        var beats = (int)((goes - comes) / beat) + 4;
        var piece = new SceneObject("Whirl");
        piece.Add<fallowObj_New>(static follows => (follows.y, follows.SmoothX, follows.SmoothSpeed) = (false, true, 2.4f));
        // Each move has its own part, so that they add up. They start before `near` and `lifts`,
        // and are under way when those times come.
        var all = piece.Part("Near", new(3, 0, 24))
            .Floats(near - 1.5, 2.4f, 1, new(0, 0, -5))
            .Part("Aside", default).Floats(lifts - 1, larger, 1, new(15, 0, 2))
            .Part("Walk", default).Floats(comes, 4 * beat, beats / 4, new(3, 0, 0));
        // At the end the whirlwind rises into the sky.
        var column = all.Part("Column", default).Leaves(goes, new(0, 70, 0), 1.5f).Part("Gone", default).Bursts(goes + 1.5, 0.01f, 0.1f)
            .Part("Height", default).Swells(lifts - 1, larger, 1, new(1.2f, 2.2f, 1.2f));
        for (var i = 0; i < bands; i++)
        {
            // Taken at the middle of the band: about 1.5 at the foot, 6 at half height and 15.4 at
            // the top.
            var width = Width((i + 0.5f) / bands);
            // A band is 3.8 high but only 1.46 above the last one, so swaying opens no gaps. The
            // highest band grows first, which makes the funnel come down from the clouds.
            column.Part("Band", new(0, height * (i + 0.5f) / bands, 0)).Floats(comes + 0.12 * i, beat, beats, new(1.4f * MathF.Sin(3f * i / bands) + 0.3f, 0, 0))
                .Part("Growth", default).Grows(comes + growth * (bands - i), 0.4f).Part("Spin", default).Ticks(comes, beat / 2, 2 * beats, new(0, 90, 0), Ease.Linear)
                .Solid("Facets 14", default, new(width, 2.6f * height / bands, width), i % 2 == 0 ? paints.Gale : paints.Gust, new(8, 0, 0));
        }

        for (var i = 0; i < 9; i++)
        {
            // An angle of 2.4 radians, about 137.5 degrees, spreads the pieces around the axis
            // without visible rows.
            var (around, cloud) = (i * 2.4f, 13 + 5 * Any(i, 71));
            var (aside, ahead) = (MathF.Cos(around), MathF.Sin(around));
            // The first dust appears together with the lowest band, when the funnel touches the
            // ground.
            column.Part("Dust", new(2.4f * aside, 0.4f, 2.4f * ahead)).Grows(comes + growth * bands + 0.05 * i, 0.4f).Floats(comes + 0.2 * i, beat, beats, new(0.5f, 0.9f, 0))
                .Solid("Facets 8", default, new(2.2f + 1.6f * Any(i, 70)), i % 2 == 0 ? paints.Gust : paints.Gale);
            column.Part("Cloud", new(11 * aside, height + 1.6f * Any(i, 72), 11 * ahead))
                .Grows(comes - 0.3 + 0.04 * i, 0.6f).Floats(comes + 0.3 * i, 2 * beat, beats, new(1.5f, 0, 0))
                .Solid("Facets 12", default, new(cloud, 5.4f, cloud), i % 2 == 0 ? paints.Gale : paints.Gust);
        }

        // The tracks hang from `all` and not from `column`, so they walk along but neither swell
        // nor rise into the sky.
        DrawIn(all.Part("Fades", default).Bursts(goes, 0.01f, 1), comes + growth * bands, beats);
        for (var i = 0; i < 6; i++)
        {
            // The kite flies above the houses, so that no house hides it.
            var (reach, level) = (i == 4 ? 9.6f : 11 + 1.6f * (i % 3), i == 4 ? 12.8f : i % 2 == 0 ? 8 : 9.5f + 1.3f * (i * 2 % 5));
            // `Round` turns on the axis and `Tumble` lies `reach` away from it, so the turn
            // becomes a circle. The kite's part undoes the 60 * i and 52 degrees with the same
            // times, so change both together.
            var thing = column.Part("Round", new(0, level, 0), new(0, 60 * i, 0))
                .Grows(comes + 1.6 + 0.3 * i, 0.5f).Ticks(comes, beat, beats, new(0, 52, 0), Ease.Linear)
                .Part("Tumble", new(reach, 0, 0)).Sways(comes, beat, beats, new(0, 40, i % 2 == 0 ? 24 : -24));
            // The kite always faces the player.
            if (i == 4)
                kite.AddCloth(thing.Part("Gone", default).Bursts(goes - 0.2, 0.01f, 0.4f)
                    .Part("Faces the player", default, new(0, -60 * i, 0)).Ticks(comes, beat, beats, new(0, -52, 0), Ease.Linear), 1);
            else if (i % 2 == 1) thing.Take(Cow.Build(1.1f, paints.Pale, paints.Dark, paints.Muzzle));
            else AddHouse(thing, 2.6f);
        }

        return piece;

        static float Width(float share) => 1.4f + 15 * MathF.Pow(share, 1.7f);
    }

    // Adds long curved tracks on the ground, which turn around the foot of the whirlwind.
    private void DrawIn(SceneObject whirl, double time, int beats)
    {
        const int arms = 6, steps = 16;
        const float reach = 95, foot = 3, sweep = 2.7f;
        // Goes out along one edge and back along the other, which is 0.34 radians later. The way
        // back omits both end points, so the track is pointed at each end.
        var outline = string.Join(' ', Enumerable.Range(0, steps + 1).Select(static i => Corner(i, 0))
            .Concat(Enumerable.Range(1, steps - 1).Reverse().Select(static i => Corner(i, 0.34f))));
        var tracks = whirl.Part("Tracks", new(0, 0.15f, 0)).Grows(time, 1.2f, Ease.OutCubic).Ticks(time, beat, beats, new(0, 16, 0), Ease.Linear);
        for (var i = 0; i < arms; i++)
            tracks.Part("Track", default, new(0, 360f * i / arms, 0)).Sheet(outline, default, 1, 0.01f, i % 2 == 0 ? paints.Deep : paints.Motif);

        static string Corner(int step, float late)
        {
            var share = (float)step / steps;
            // The distance grows with the square of the share, so the curve winds tightly at the
            // foot. Step 8 gives 3 + 92 * 0.25 = 26 at -1.35 radians, hence "5.7,-25.4".
            var (away, (sin, cos)) = (foot + (reach - foot) * share * share, MathF.SinCos(late - sweep * share));
            // The comma separates x from y, so the numbers must not be written with a decimal
            // comma of the current culture.
            return FormattableString.Invariant($"{away * cos:0.#},{away * sin:0.#}");
        }
    }

    private void AddHouse(SceneObject place, float size)
    {
        place.Solid("Cube", default, new Vector3(1, 0.8f, 1) * size, paints.Pale);
        place.Board("-0.62,0 0.62,0 0,0.62", new(0, 0.4f * size, 0), size, size, 1.16f * size, paints.Rust);
        // Slightly deeper than the house, so that it shows on the front and the back instead of
        // lying inside the wall.
        place.Solid("Cube", new Vector3(0, -0.1f, 0) * size, new Vector3(0.28f, 0.5f, 1.04f) * size, paints.Dark);
    }
}
