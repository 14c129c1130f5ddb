using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Daybreak over paper hills, where the sun rises with the song.</summary>
internal sealed partial class BeginningCourse(CourseBuilder course)
{
    // The distance from the path down to the land, in world units.
    private const float Depth = 10;
    private const float SheetSize = 44;

    // The height of a step in the dance, and the height to which the great crane carries the line. In world units.
    private const float Step = 2;
    private const float Lift = 9;

    // How far the line falls where the path breaks off, in world units.
    private const float FallDepth = 13;

    // The times at which the red hill bumps into the path from below.
    private readonly double[] bumps = [.. new[] { 9.625, 10.125, 10.625 }.Select(course.Bar)];

    private readonly BeginningColors colors = new();
    private readonly float beat = course.Beat;

    // The times at which the great crane begins and ends to carry the line up.
    private double Rises => course.Bar(36) + 0.3;
    private double Lands => course.Bar(37) - 0.55;

    // The time at which the land blooms.
    private double Blooms => course.Bar(38);

    // The time at which the path breaks off.
    private double Breaks => course.Bar(20) + beat / 2;

    private RedHill RedHill => new(colors, course.Song);
    private PaperSky Sky => new(colors, RedHill, beat);
    private PaperWaves Waves => new(course, colors, Depth);

    public static void Build(CourseBuilder course) => new BeginningCourse(course).Build();

    private void Build()
    {
        LayFloor();
        course.Ground = colors.Land;
        course.HasGoldenGate = false;
        foreach (var (i, look) in colors.Phrases.Index()) course.Wear(look, course.Phrase(i + 1), i switch { < 4 => 2, 4 => 0.6f, 8 => 0.3f, _ => 1 });
        course.Wear(colors.Kaleidoscope, course.Bar(6.5), beat);
        course.Wear(colors.Sunrise, course.Bar(15), 1);
        course.Wear(colors.Glare, course.Phrase(8) - beat, 0.06f);
        // From here on the fog starts farther away, because it would otherwise hide the distant path.
        course.Put(Moods.Fog(LeftTurn, 76, 90), course.On(LeftTurn));
        course.Put(Moods.Fog(course.Phrase(6), 56, 80), course.On(course.Phrase(6)));
        course.Put(Moods.Fog(course.Phrase(7) - 0.6, 60, 88), course.On(course.Phrase(7)));
        TurnTheView();
        course.CrossCorners(i => Motifs.Dart(colors.DarkRed, colors.Red), course.Bar(6), course.Song.End);

        LayLand();
        TurnTheLand();
        RaiseHills();
        RaiseTheSun();
        LightTheWay();
        AddNight();
        FoldTheSheet();
        BumpThePath();
        LeadTheFox(course.Phrase(3) + 7 * beat, 5.4f, true, 3.6f, new(7, 0, -12.5f), dodges: 24.25);
        // The fox comes back with a cub at the first sunlight.
        LeadTheFox(course.Bar(14), 8.4f, false, 4.4f, new(7, 0, -7));
        LeadTheFox(course.Bar(15) + beat, 5.4f, false, 2.6f, new(-2, 0, -11.4f), hasFlowers: false);
        AddDawn();
        CatchTheLine();
        AddSea();
        AddMorning();
        AddFinale();
        new SceneObject("Dawn", course.Root).Add<Sunrise>();
        Touches.PlayInTurn(course, [course.Root]);
    }

    private void LayFloor()
    {
        course.Foot = Depth;
        course.Floor(0, width: 3.6f, thickness: 0.8f);
        course.Floor(course.Bar(3), motion: Unfold, lead: 1.3, every: beat / 2);
        course.Floor(course.Bar(8), width: 3, drop: 1.2f, motion: CourseBuilder.Still);
        RaiseOverBumps();
        course.Floor(course.Bar(12), drop: 1.5f);
        RaiseOverLeaps();
        // Where the line falls, the lower path is invisible.
        course.Floor(Breaks, width: 3, drop: FallDepth, thickness: 0.4f, motion: static (piece, _, _) => piece.IsActive = false);
        course.Floor(course.Phrase(6) - 0.85, motion: CourseBuilder.Still);
        RaiseOverWaves();
        course.Floor(course.Phrase(8), width: 3, thickness: 1);
        // The dance climbs a step with each bar.
        foreach (var leap in new[] { 29.75, 30.75, 31.75, 32.5 }) course.Jump(course.Bar(leap), climb: Step);
        course.Raise(Rises, Lands, (Lands, Lift));
        course.Floor(course.Phrase(10), width: 2.6f);
    }

    // The path leaps like the foxes beside it.
    private void RaiseOverLeaps()
    {
        const float height = 2.4f;
        double[] times = [.. course.Beats(course.Bar(15), course.Bar(16.6))];
        course.Raise(times[0], times[^1], [.. times.Skip(1).Select((time, i) => (time, i % 2 == 0 ? height : 0f))]);
        course.LayPlanks(times[0], times[^1], colors.Path, 1.4f, 0.1f, static (plank, comes, _) => plank.Unfolds(comes, new(0, 0, 175), 0.35f), lead: 1.5);
    }

    // The path floats on the sea and follows its waves.
    private void RaiseOverWaves()
    {
        const float high = 3;
        double[] times = [.. course.Beats(course.Bar(21.75), course.Bar(24.6), every: 2)];
        course.Raise(times[0], times[^1], [.. times.Skip(1).Select((time, i) => (time, i % 2 == 0 ? high : 0f))]);
        course.LayPlanks(times[0], times[^1], colors.Path, 1.6f, 0.12f, static (plank, comes, _) => plank.Comes(comes, new(0, -3, 0), 0.35f), lead: 2);
    }

    // The path rises where the red hill hops below it.
    private void RaiseOverBumps()
    {
        const float height = 2.6f;
        var (from, to) = (bumps[0] - beat, bumps[^1] + beat);
        course.Raise(from, to, [.. bumps.SelectMany(bump => new[] { (bump, height), (bump + beat, 0f) })]);
        course.LayPlanks(from, to, colors.Path, 1.2f, 0.1f, (plank, comes, _) =>
            plank.Rises(comes, new(0, course.FloorAt(from).Height - course.FloorAt(from).Thickness / 2 - plank.Transform.LocalPosition.Y, 0), 0.3f), lead: 0.5);
    }

    // Ahead of the line, the path is a strip of paper with zigzag folds. Each piece becomes flat at its time.
    private void Unfold(SceneObject piece, double comes, double goes)
    {
        const float steepness = 0.9f, seconds = 0.24f;
        var size = piece.Transform.LocalScale;
        var material = piece.Get<MeshRenderer>()!.SharedMaterial;
        var folds = piece.Parent!.Part("Folds", piece.Transform.LocalPosition, piece.Transform.LocalEulerAngles).Shrinks(comes, new(1, 0.02f, 1), seconds);
        foreach (var side in new[] { -1, 1 })
            folds.Solid("Cube", new(0, steepness * size.Z / 4, side * size.Z / 4), size with { Z = size.Z / 2 * MathF.Sqrt(1 + steepness * steepness) }, material,
                new(side * MathF.Atan(steepness) * Maths.Degrees, 0, 0));
        piece.Comes(comes + 0.8 * seconds, new(0, -0.02f, 0), 0.05f);
    }

    // Folded paper covers the land below the path.
    private void LayLand()
    {
        var speed = CourseWay.Ahead(1);
        var drops = course.Steps.Skip(1).Select(step => step.From);
        double[] steps = [-6, .. drops.Append(course.Phrase(6)).Append(course.Phrase(8)).Order(), course.Song.End + 16];
        for (var i = 1; i < steps.Length; i++)
        {
            // Each part overlaps the end of the previous one, so that no gap shows.
            var from = (float)steps[i - 1] * speed - (i > 1 ? 6 : 0);
            var length = (float)steps[i] * speed - from;
            var count = (int)MathF.Ceiling(length / SheetSize);
            for (var row = 0; row < count; row++)
            {
                var time = Math.Max((from + (row + 0.5f) * length / count) / speed, 0.01);
                var middle = course.On(time).Straight;
                middle = middle with
                {
                    Place = new(MathF.Round(middle.Place.X / SheetSize) * SheetSize,
                    course.FloorAt(time).Height - Depth - 1.5f, from + (row + 0.5f) * length / count)
                };
                if (row == 0 && i > 1 && course.FloorAt(time).Height > course.FloorAt(steps[i - 1] - 0.1).Height) AddWall(middle, from);
                for (var column = -2; column <= 2; column++)
                    course.Solid("Folds 8", middle.Moved(column * SheetSize, 0), new(SheetSize, 1.5f, length / count), colors.Land);
            }
        }
    }

    // Adds the front of a step to the higher land behind it.
    private void AddWall(Spot land, float ahead)
    {
        const float height = 12;
        course.Solid("Cube", land with { Place = land.Place with { Y = land.Place.Y - height + 0.7f, Z = ahead } }, new(5 * SheetSize, height, 0.5f), colors.Peak);
    }

    // The land turns over and blossoms.
    private void TurnTheLand()
    {
        var (tune, sea) = (course.Phrase(2), course.Phrase(6));
        course.Put(PaperFolds.Sheets(tune, new(-84, CourseWay.Ahead(-1.2)), new(84, CourseWay.Ahead(9.8)), 12, 1.2f,
            [colors.Land, colors.Hill], [colors.Ember, colors.Ash, colors.Bloom, colors.Petal, colors.Iris, colors.Night]),
            course.On(tune).Up(0.2f - Depth).Straight);
        // A strip hides the coloured edge of the nearest sheets until they turn over.
        var strip = new SceneObject("Strip");
        strip.Part("Sinks", default).Leaves(tune - 0.1, new(0, -2, 0), 0.1f).Solid("Cube", new(0, 0, CourseWay.Ahead(-1.2) - 0.3f), new(180, 0.44f, 0.3f), colors.Land);
        course.Put(strip, course.On(tune).Up(0.2f - Depth).Straight);
        foreach (var time in new[] { tune, sea }) course.Put(Moods.Quake(time, 0.25f, 0.5f), course.On(time));
    }

    private void RaiseHills()
    {
        // A folded hill hides the lower ends of the pillars at the start.
        course.Put(Paper.Hill(0, 18, 9.4f, colors.Hill, 9), course.On(0).Straight.Moved(-1, 0).Up(-Depth - 0.8f));
        double[] notes = [.. course.Song.Notes("piano")];
        foreach (var (i, time) in course.Beats(-4.8, course.Song.End + 9).Index())
        {
            var isLeft = i % 2 == 0;
            AddHill(i, time, isLeft, 6 + 5 * Any(i, 1), 6 + 4 * Any(i, 2));
            if (i % 2 == 0) AddHill(i + 500, time, !isLeft, 16 + 12 * Any(i, 3), 10 + 7 * Any(i, 4));
            // Hills behind the foxes, for wide windows.
            if (i % 4 == 0 && IsMeadow(time, isLeft: true)) AddHill(i + 700, time, true, 25 + 10 * Any(i, 9), 11 + 6 * Any(i, 10));
            if (i % 3 == 0) AddHill(i + 900, time, i % 6 == 0, 38 + 40 * Any(i, 5), 20 + 14 * Any(i, 6));
        }

        void AddHill(int number, double time, bool isLeft, float away, float width)
        {
            // Omit hills that would hide the paper objects below the path or block a fox. In the sea, also omit hills near the path, except in its first
            // six seconds.
            if ((IsSea(time) && away < 30 && time > course.Phrase(6) + 6) || IsPoster(time) || (IsMeadow(time, isLeft) && away - width / 2 < 15)) return;
            var spot = course.Side(Math.Max(time, 0), isLeft, away).Up(-Depth) with { Yaw = 360 * Any(number, 7) };
            spot = spot.Moved(0, (float)Math.Min(time, 0) * Hero.SPEED * 0.7f);
            // Hills near the path must stay lower than the path.
            var room = RoomAt(spot) - width / 2;
            var height = Math.Min(width * (0.5f + 0.35f * Any(number, 8)), Depth - 1.5f + Math.Max(room - 6, 0) * 0.5f);
            // Distant hills appear early, while the mist still hides them.
            var isFar = away > 30;
            if (isFar) height = Math.Min(height, Depth + 2);
            var rises = time < 9 ? 0 : notes.LastOrDefault(note => note < time - (isFar ? 7.5 : 2.8));
            var hill = Paper.Hill(rises, width, height, away > 12 ? colors.Peak : colors.Hill, 5 + number % 4);
            if (time > course.Phrase(6) - 3 && time < course.Phrase(8) && away < 30)
            {
                // The hill folds flat when the great wave reaches it.
                var sinks = new SceneObject("Sinking hill");
                sinks.Part("Sinks", default).Shrinks(Waves.Reaches(spot.Place), new(1, 0.02f, 1), 0.4f).Take(hill);
                hill = sinks;
            }

            if (time > course.Phrase(10) - 1 && time < course.Song.End + 7) Bloom(hill, number, width);
            course.Put(hill, spot);
        }
    }

    // The hill opens like a flower.
    private void Bloom(SceneObject hill, int number, float width)
    {
        hill.Child("Fold")!.Shrinks(Blooms + 0.1, new(0.2f, 0.3f, 0.2f), 0.4f);
        Material[] papers = [colors.Red, colors.Coral, colors.Accent, colors.Flame];
        PaperFolds.Lotus(hill.Part("Flower", new(0, 0.2f * width, 0), new(0, 50 * number, 0)), Blooms + 0.3 * Any(number, 90), 0.62f * width,
            papers[number % 2], papers[2], papers[3]);
    }

    // Whether the folding sheet of paper or the great crane flies below the path around `time`. Hills and fans would hide them.
    private bool IsPoster(double time) =>
        (time > course.Phrase(2) - 1 && time < course.Bar(8) + 1) || (time > course.Phrase(9) - 0.5 && time < course.Phrase(10) - 0.5);

    // Whether a fox runs on this side of the path around `time`.
    private bool IsMeadow(double time, bool isLeft) =>
        isLeft ? time > course.Bar(14) - 1 && time < course.Phrase(5) + 1 : time > course.Phrase(3) - 2.4 && time < course.Phrase(4) + 1;

    private bool IsSea(double time) => time > course.Phrase(6) - 0.1 && time < course.Phrase(8) - 0.1;

    private float RoomAt(Spot spot)
    {
        var nearest = float.MaxValue;
        for (var time = Math.Max(spot.Time - 5, 0); time < Math.Min(spot.Time + 5, course.Song.End + 4); time += 0.1)
            nearest = Math.Min(nearest, Vector3.Distance(course.Way.At(time), spot.Place with { Y = 0 }));
        return nearest;
    }
}
