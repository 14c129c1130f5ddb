using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The tide, which goes out and comes in again, and the dry sea bed in between.
internal sealed partial class DespacitoCourse
{
    // The length and the width of a tile of the sea in world units.
    private const float SeaTile = 150;

    // `EbbFrom` is the z coordinate of the sea's edge when the sea begins to draw back, and `EbbWay` the distance that the edge then moves. `FloodTo` is
    // where the edge stops when the sea returns.
    private const float EbbWay = 165;
    private float EbbFrom => course.On(draws).Place.Z - 32;
    private float FloodTo => course.On(returns + TideSeconds).Place.Z - 46;
    private float FloodWay => course.On(returns).Place.Z + 104 - FloodTo;

    // Adds the sea: the morning sea, the part that draws back, and the part that returns and later makes room for the dive.
    private void LetTheTideIn()
    {
        // The foam at the edge of the ebb is `overBanks` higher than the other foam. Otherwise, the sandbanks would stick out of the foam.
        const float length = SeaTile, overBanks = 0.5f;
        var tide = new SceneObject("Tide", course.Root);
        AddSurf(tide.Part("Shores", new(0, Ebb, 0)).Leaves(draws + 0.3, new(0, -1.2f, 0), 0.8f));
        var morning = tide.Part("Morning", new(0, Ebb, 0));
        LaySea(morning, EbbFrom - length, 1);
        // The bands of waves are low here, so that they stay below the foam around the sandbanks.
        DrawSwell(morning, EbbFrom - length, EbbFrom - 4, 0.12f);
        var ebb = tide.Part("Ebb", new(0, Ebb, 0)).Leaves(draws, new(0, 0, EbbWay), TideSeconds, Ease.InOutSine);
        LaySea(ebb, EbbFrom, 2);
        DrawSwell(ebb, EbbFrom + 7, EbbFrom + 1.2f * length, 0.12f);
        var edge = tide.Part("Ebb's edge", new(0, Ebb, 0));
        AddEdge(edge.Part("Runs", default).Leaves(draws, new(0, 0, EbbWay), TideSeconds, Ease.InOutSine)
            .Part("Foam", new(0, overBanks, 0)).Comes(draws, new(0, -1 - overBanks, 0), 0.3f), EbbFrom, 1 + overBanks);
        // Runs that continue at a crown begin after the tide, and must not show the foam again.
        tide.SwitchesOff(edge, draws + TideSeconds, course.Song.End + 60);
        var flood = tide.Part("Flood", new(0, Flood, 0)).Comes(returns, new(0, 0, FloodWay), TideSeconds, Ease.InOutSine)
            .Part("Dive", default).Floats(dives - 0.45, 0.6f, 1, new(0, -Abyss - 1, 0), Ease.InOutSine)
            .Floats(surfaces - 0.75, 0.9f, 1, default, Ease.InOutSine);
        // Switches the surface of the sea off while the sea floor hides it.
        tide.SwitchesOff(flood = flood.Part("Water", default), dives + 0.2, surfaces - 0.8);
        LaySea(flood, FloodTo, (int)MathF.Ceiling((course.On(course.Song.End).Place.Z + 110 - FloodTo) / length));
        AddEdge(flood, FloodTo, Flats + Flood + 0.2f);
        DrawSwell(flood, FloodTo + 12, course.On(course.Song.End).Place.Z + 100, 0.42f);
    }

    // Adds bands of waves `height` above the water, between two z coordinates.
    private void DrawSwell(SceneObject water, float from, float to, float height) => new Swell(paint).Lay(water, from, to, height, PathAt,
        ahead => PlayedNote.At(Around(Math.Clamp(ahead / CourseWay.Ahead(1), 0, course.Song.End))));

    // Adds the surface of the sea, which consists of square tiles. The first tile begins at the z coordinate `from`.
    private void LaySea(SceneObject water, float from, int tiles)
    {
        for (var i = 0; i < tiles; i++)
        {
            var middle = from + (i + 0.5f) * SeaTile;
            // Every second tile is mirrored, so that its waves roughly fit those of its neighbours.
            var sea = water.Solid("Grid 16", new(PathAt(middle), 0, middle), new(SeaTile, 1, i % 2 == 0 ? SeaTile : -SeaTile), paint.Sea);
            // Soft edges are off, because they take much time to draw.
            sea.Add<PolyWater>(static waves =>
            {
                waves.WaveSpeed = 0.3f;
                waves.WaveHeight = 0.15f;
                waves.WavePattern = 0.13f;
                waves.EdgeBlend = false;
            });
        }
    }

    // Returns the x coordinate of the path at a z coordinate.
    private float PathAt(float ahead) => course.Way.At(Math.Clamp(ahead / CourseWay.Ahead(1), 0, course.Song.End)).X;

    // Adds a roll of foam along the edge of the sea.
    private void AddEdge(SceneObject water, float ahead, float height)
    {
        const int steps = 48;
        const float half = 80;
        var middle = course.Way.At(ahead / CourseWay.Ahead(1)).X;
        foreach (var (row, (near, far, material)) in new[] { (-3.2f, 2.2f, paint.Crest), (-0.4f, 5.4f, paint.Spray) }.Index())
        {
            var corners = Enumerable.Range(0, steps + 1).Select(i => Corner(i, near, 2.2f, row))
                .Concat(Enumerable.Range(0, steps + 1).Reverse().Select(i => Corner(i, far, 1.3f, row + 3)));
            water.Solid("Plate " + string.Join(' ', corners), new(middle, 0.5f - height / 2 - 0.12f * row, ahead), new(1, height, 1), material);
        }

        water.Surf(new(middle, 0.56f, ahead + 1), 2 * half, 5, paint.Foam, yaw: 0)
            .Add<TilingMaterialScript>(static tiling => (tiling.startOnEnable, tiling.speed) = (true, new(0.03f, 0)));

        static string Corner(int step, float ahead, float swing, int row) =>
            FormattableString.Invariant(
                $"{half * (2f * step / steps - 1):0.#},{ahead + swing * MathF.Sin(step * 0.8f + row) + 0.7f * MathF.Sin(step * 1.9f):0.##}");
    }

    // Returns the time in seconds at which the returning sea reaches the z coordinate `ahead`.
    private double FloodedAt(float ahead)
    {
        var left = Math.Clamp((ahead - FloodTo) / FloodWay, 0, 1);
        return returns + TideSeconds * Math.Acos(2 * left - 1) / Math.PI;
    }

    // Returns the time in seconds at which the edge of the sea passes the z coordinate `ahead` while the sea draws back.
    private double DriedAt(float ahead) => draws + TideSeconds * Math.Acos(1 - 2 * Math.Clamp((ahead - EbbFrom) / EbbWay, 0, 1)) / Math.PI;

    // Adds puddles, starfish and stranded boats to the dry sea bed.
    private void LayTheFlats()
    {
        var (from, to) = (draws + 1.5, returns + 2.5);
        foreach (var (i, time) in course.Beats(from - 4, to + 9, every: 1).Index())
        {
            var spot = OnFlat(time, 24 * Any(i, 101) - 12);
            var flooded = FloodedAt(spot.Place.Z);
            // Puddles alternate with ripples in the sand.
            Covered(course.Put(new SceneObject("Strip"), spot with { Yaw = 10 * Any(i, 102) - 5 }), flooded)
                .Solid("Sheet " + Swell.Strip(i), new(0, 0.01f + 0.01f * (i % 3), 0), new(1, 0.01f, i % 2 == 0 ? 1 : 0.4f),
                    i % 2 == 0 ? paint.Pool : paint.Ripple);
            if (i % 2 == 0)
                Covered(course.Put(new SceneObject("Starfish"), OnFlat(time, 44 * Any(i, 104) - 22) with { Yaw = 70 * Any(i, 105) }), flooded)
                    .Solid("Star 5", new(0, 0.2f, 0), new(2.4f + 1.6f * Any(i, 106), 0.35f, 2.4f + 1.6f * Any(i, 106)), i % 4 == 0 ? paint.Coral : paint.Cream);
        }

        course.Depth = Flats;
        foreach (var (i, time) in course.Beats(from, to - 1, every: 3).Index())
        {
            // Each boat leans over when the sea has drawn back, and floats again when the sea returns.
            var size = 2.2f + 1.2f * Any(i, 107);
            var boat = new SceneObject("Stranded boat");
            boat.Casts(2.4f * size, 1.6f * size, paint.Ripple);
            var (place, lean) = (course.On(time + 1).Place.Z, new Vector3(0, 0, i % 2 == 0 ? 32 : -32));
            var (dried, flooded) = (DriedAt(place), FloodedAt(place));
            var lifted = boat.Part("Lift", default).Floats(flooded, 0.7f, 1, new(0, Flood + Flats, 0))
                .Part("Strands", default).Rises(dried, new(0, Ebb + Flats, 0), 0.5f, Ease.InOutSine)
                .Part("Keel", new(0, 0.3f, 0), new(0, 16 * Any(i, 108) - 8, 0)).Ticks(dried + 0.1, 0.7f, 1, lean).Ticks(flooded, 1.4f, 1, -lean);
            Yacht.Fill(lifted, size, i % 2 == 0 ? paint.Cream : paint.Coral, i % 2 == 0 ? paint.Teal : paint.Cream, paint.Cream, paint.Coral);
            course.PutFree(boat, time + 1, i % 2 == 0, 2 * size, 4 * size, 2.5f, 26);
        }

        course.Depth = Depth;
    }

    // Returns a part that sinks at the time `flooded`, when the returning sea covers it.
    private static SceneObject Covered(SceneObject piece, double flooded) => piece.Part("Covered", default).Leaves(flooded, new(0, -3, 0), 0.3f);

    // Returns a spot on the dry sea bed, `aside` to the right of the path.
    private Spot OnFlat(double time, float aside) => course.On(Math.Max(time, 0)).Straight.Moved(aside, 0).Up(-Flats);

    // A hermit crab as tall as a house leaps ahead of the line over the dry sea bed. The path runs between its legs.
    private void FollowTheCrab()
    {
        const int leaps = 3;
        const float distance = 48, way = 13;
        var rises = course.Bar(9.25);
        var heard = PlayedNote.At(bass.Where(note => note > rises && note < returns + 4));
        var start = Landing(0);
        var piece = course.Root.Part("Crab's way", start).Part("Sinks", default).Leaves(FloodedAt(Landing(leaps).Z) + 0.3, new(0, -30, 0), 1.8f);
        var moves = piece.Part("Moves", default);
        var hops = moves.Part("Hops", default).Comes(rises - 0.1, new(0, -30, 0), 0.9f).Part("Leaps", default);
        for (var i = 1; i <= leaps; i++)
        {
            var time = rises + 2 * i * beat;
            moves.Floats(time, beat, 1, Landing(i) - start, Ease.Linear);
            hops.Floats(time, beat / 2, 2, new(0, 5.5f, 0), Ease.OutQuad);
        }

        hops.Take(HermitCrab.Build(heard, beat, paint).Within(rises - 0.1, returns + 6));

        // Returns a position for the crab and reserves the ground below its feet.
        Vector3 Landing(int number)
        {
            var ahead = course.On(rises).Place.Z + distance + number * way;
            // At first, the camera looks to the right of the path.
            var aside = number < 2 ? 3.5f : 0;
            var place = new Vector3(course.Way.MeanX(ahead / CourseWay.Ahead(1), 6, 0.1) + aside, -Flats, ahead + 2);
            foreach (var side in new[] { -1, 1 })
                for (var along = -3; along <= 6; along += 3)
                    course.TryTake(place + new Vector3(side * HermitCrab.Stride, 0, along), 3, 0);
            return place;
        }
    }
}
