using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The tide, which goes out and comes in again, and the dry sea bed in between.
internal sealed partial class DespacitoCourse
{
    // `EbbFrom` is the z coordinate of the sea's edge when the sea begins to draw back, and `EbbWay` the distance that the edge then moves. `FloodTo` is
    // where the edge stops when the sea returns.
    private const float EbbWay = 165;
    private float EbbFrom => course.On(draws).Place.Z - 32;
    private float FloodTo => course.On(returns + TideSeconds).Place.Z - 46;
    private float FloodWay => course.On(returns).Place.Z + 104 - FloodTo;

    private void LetTheTideIn()
    {
        // The foam at the edge of the ebb is `overBanks` higher than the other foam. Otherwise, the sandbanks would stick out of it.
        const float length = 150, overBanks = 0.5f;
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
            .Part("Dive", default).Floats(dives - 0.45, 0.6f, 1, new(0, -Abyss - 1, 0), Ease.InOutSine).Floats(falls, 0.1f, 1, new(0, -Drop - Trench - 1, 0))
            .Floats(emerges, 0.6f, 1, default, Ease.OutSine);
        // Switches the surface of the sea off while the sea floor hides it.
        tide.SwitchesOff(flood = flood.Part("Water", default), dives + 0.2, course.Phrase(6));
        LaySea(flood, FloodTo, (int)MathF.Ceiling((course.On(course.Song.End).Place.Z + 110 - FloodTo) / length));
        AddEdge(flood, FloodTo, Flats + Flood + 0.2f);
        DrawSwell(flood, FloodTo + 12, course.On(course.Song.End).Place.Z + 100, 0.42f);

        void DrawSwell(SceneObject water, float from, float to, float height) => new Swell(paint).Lay(water, from, to, height, PathAt,
            ahead => Around(Math.Clamp(ahead / CourseWay.Ahead(1), 0, course.Song.End)).Select(static note => new PlayedNote(note, 0, 1)));

        void LaySea(SceneObject water, float from, int tiles)
        {
            for (var i = 0; i < tiles; i++)
            {
                // Every second tile is mirrored, so that its waves roughly fit those of its neighbours.
                var middle = from + (i + 0.5f) * length;
                var sea = water.Solid("Grid 16", new(PathAt(middle), 0, middle),
                    new(150, 1, i % 2 == 0 ? length : -length), paint.Sea);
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
    }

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

    // Adds pools, starfish, stranded boats and crabs to the dry sea bed.
    private void LayTheFlats()
    {
        var (from, to) = (draws + 1.5, returns + 2.5);
        foreach (var (i, time) in course.Beats(from - 4, to + 9, every: 1).Index())
        {
            var spot = OnFlat(time, 24 * Any(i, 101) - 12);
            var flooded = FloodedAt(spot.Place.Z);
            // Puddles alternate with ripples in the sand.
            Covered(course.Put(new SceneObject("Strip"), spot with { Yaw = 10 * Any(i, 102) - 5 }), flooded)
                .Solid("Sheet " + Swell.Strip(i), new(0, 0.01f + 0.01f * (i % 3), 0), new(1, 0.01f, i % 2 == 0 ? 1 : 0.4f), i % 2 == 0 ? paint.Pool : paint.Ripple);
            if (i % 2 == 0)
                Covered(course.Put(new SceneObject("Starfish"), OnFlat(time, 44 * Any(i, 104) - 22) with { Yaw = 70 * Any(i, 105) }), flooded)
                    .Solid("Star 5", new(0, 0.2f, 0), new(2.4f + 1.6f * Any(i, 106), 0.35f, 2.4f + 1.6f * Any(i, 106)), i % 4 == 0 ? paint.Coral : paint.Cream);
        }

        course.Depth = Flats;
        foreach (var (i, time) in course.Beats(from, to - 1, every: 1.5).Index())
        {
            // Each boat leans over when the sea has left it, and floats again when the sea returns.
            var size = 2.2f + 1.2f * Any(i, 107);
            var boat = new SceneObject("Stranded boat");
            boat.Casts(2.4f * size, 1.6f * size, paint.Ripple);
            var (place, lean) = (course.On(time + 1).Place.Z, new Vector3(0, 0, i % 2 == 0 ? 32 : -32));
            var (dried, flooded) = (DriedAt(place), FloodedAt(place));
            var lifted = boat.Part("Lift", default).Floats(flooded, 0.7f, 1, new(0, Flood + Flats, 0))
                .Part("Strands", default).Rises(dried, new(0, Ebb + Flats, 0), 0.5f, Ease.InOutSine)
                .Part("Keel", new(0, 0.3f, 0), new(0, 16 * Any(i, 108) - 8, 0)).Ticks(dried + 0.1, 0.7f, 1, lean).Ticks(flooded, 1.4f, 1, -lean);
            Yacht.Fill(lifted, size, i % 2 == 0 ? paint.Cream : paint.Coral, i % 2 == 0 ? paint.Teal : paint.Cream, paint.Cream, paint.Coral);
            // The boats beside the wreck stand outside its ribs.
            course.PutFree(boat, time + 1, i % 2 == 0, 2 * size, 4 * size, time > course.Bar(8.8) ? 15 : 2.5f, 30);
        }

        foreach (var (i, time) in course.Beats(course.Bar(9), returns + 0.5, every: 1.5).Index())
        {
            var hole = new SceneObject("Hole");
            Covered(hole, FloodedAt(course.On(time + 1.5).Place.Z))
                .Take(Beach.Crab(time - 2, time + 6, beat, 1.8f + 0.8f * Any(i, 112), paint.Teal, paint.Cream));
            course.PutFree(hole, time + 1.5, i % 2 == 0, 2.4f, 1.6f, 1.8f, 11);
        }

        course.Depth = Depth;
    }

    // Large crabs and starfish dig themselves out of the dry sea bed, beside long straight parts of the path.
    private void DigOutTheGiants()
    {
        // The giants are `Aside` and `Behind` units away from the line at the beginning of `Bar`. A giant without a shell is a starfish.
        (double Bar, float Aside, float Behind, float Size, Material? Shell)[] giants =
        [
            (7.6, -7.5f, 11, 4, null), (9.5, -5, 14, 2.8f, null), (10.2, -0.5f, 16.5f, 2.7f, paint.Teal),
        ];
        foreach (var (bar, aside, behind, size, shell) in giants)
        {
            var time = course.Bar(bar);
            var spot = course.On(time).Straight.Moved(aside, -behind).Up(-Flats);
            for (var x = -1; x <= 1; x++)
                for (var z = -1; z <= 1; z++) course.TryTake(spot.Moved(x * size, z * size).Place, 0.7f * size, 0);
            var piece = new SceneObject("Giant");
            var digs = Covered(piece, FloodedAt(spot.Place.Z)).Part("Digs", default).Rises(course.Phrase(3) + beat / 2, new(0, -1.4f * size, 0), beat / 2)
                .Part("Digs in", default).Leaves(time + beat, new(0, -1.4f * size, 0), beat)
                .Part("Steps aside", default).Sways(course.Phrase(3), 2 * beat, 8, new(0, 12, 0));
            if (shell == null) digs.Solid("Star 5", new(0, 0.3f, 0), new(2.2f * size, 0.7f, 2.2f * size), paint.Coral);
            else digs.Take(Beach.Crab(course.Song.End, course.Song.End, beat, size, shell, paint.Cream));
            course.Put(piece, spot);
        }
    }

    private static SceneObject Covered(SceneObject piece, double flooded) => piece.Part("Covered", default).Leaves(flooded, new(0, -3, 0), 0.3f);

    private Spot OnFlat(double time, float aside) => course.On(Math.Max(time, 0)).Straight.Moved(aside, 0).Up(-Flats);

    // The ribs of a wrecked ship rise out of the dry sea bed, and the path runs between them.
    private void RaiseTheWreck()
    {
        const int pairs = 9;
        const double every = 0.58;
        var begins = course.Bar(9);
        for (var i = 0; i < pairs; i++)
        {
            var time = begins + 0.9 + every * i;
            var spot = course.On(time).Straight.Up(-Flats);
            spot = spot with { Place = spot.Place with { X = course.Way.MeanX(time, 3, 0.3) } };
            var ribs = new SceneObject("Ribs");
            ribs.Add<Landmark>();
            var rises = ribs.Part("Rise", default).Comes(begins - 0.6 + 0.14 * i, new(0, -22, 0), 0.7f)
                .Part("Sinks", default).Leaves(time + 1.6, new(0, -26, 0), 0.7f)
                .Part("Sings", default).Throbs(Heard(begins, time + 1, 0.04 * i), new(1.03f, 1.05f, 1), 0.06f, 0.4f);
            foreach (var side in new[] { -1, 1 }) AddRib(rises, side, i % 2 == 0 ? paint.Teal : paint.Coral);
            course.Put(ribs, spot);
        }
    }

    private void AddRib(SceneObject ribs, int side, Material wood)
    {
        var rib = Ink.Stroke(Ink.Round(new(6.4f * side, -3.4f, 1.8f), new(11.6f * side, 1.2f, 2.3f), new(14 * side, 7.4f, 2.2f), new(13.6f * side, 13.4f, 1.8f),
            new(10.6f * side, 18.6f, 1)));
        ribs.Board(rib, default, 1, 1, 1.5f, wood);
        foreach (var high in new[] { 4.4f, 10 }) ribs.Solid("Cylinder 10", new(12.4f * side, high, -0.8f), new(0.7f, 0.2f, 0.7f), paint.Cream, new(-90, 0, 0));
    }
}
