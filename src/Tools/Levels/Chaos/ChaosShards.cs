using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The face of a great clock on the ground, broken into its hours. The line runs over the pieces.</summary>
internal sealed class ChaosShards(CourseBuilder course, ChaosPaints paints, double passed)
{
    private const float Radius = 36;
    private const float Middle = 0.6f;

    // The radius of the opening above the clockwork, relative to the radius of the clock face.
    private const float Opening = 0.6f;

    /// <summary>The radius of the area that is kept free for the pieces, in world units.</summary>
    public const float Reach = 1.3f * Radius;

    public Vector3 Place { get; } = new(course.Way.MeanX(passed, 8, 0.5),
        course.FloorAt(passed).Height - course.Depth, course.Way.At(passed).Z);

    /// <summary>Whether the line is over the clock, or close to it, at a time.</summary>
    public bool IsBelow(double time) => Math.Abs(time - passed) < Reach / CourseWay.Ahead(1) + 0.6;

    /// <param name="isOpen">Whether the clockwork is visible through an opening in the middle. Otherwise the clock has a face there.</param>
    /// <param name="home">Returns the time at which an hour, 0 to 11, moves back to its place.</param>
    public void Build(bool isOpen, Func<int, double> home)
    {
        var dial = course.PartOfStorey(passed).Part("Shards", Place);
        // The hours strike in reverse order, because the clock runs backwards.
        new ChaosArena(course, paints, Place, Reach).Build(dial, passed, isOpen ? 0.2f : 1,
            hour => course.Beats(passed - 4 + (11 - hour) * course.Beat, passed + 4, every: 12));
        dial.Solid("Cylinder 64", new(0, course.Depth - 8.4f, 0), new(2 * Reach, 0.1f, 2 * Reach), paints.Deep);
        for (var i = 0; i < 12; i++) AddHour(dial, i, isOpen, home(i));
        if (isOpen) Open(dial, home(0) + 3 * course.Beat);
        else AddFace(dial);
        ChaosFurniture.Move(dial);
    }

    // The line runs back here, so the face looks the other way. Its middle is where the line passes between the eyes.
    private void AddFace(SceneObject dial)
    {
        var aside = course.Way.MeanX(passed + 1.2, 4, 0.3) - Place.X;
        new ChaosGaze(course, paints, paints.Rise, 5).Build(dial.Part("Turned", new(aside, 0, 0), new(0, 180, 0)), passed);
    }

    // Adds the clockwork and the pointers around it.
    private void Open(SceneObject dial, double isWhole)
    {
        var beats = (int)(16 / course.Beat);
        CloseRing(dial, isWhole);
        ShowTheWorks(dial, passed - 8, beats);
        foreach (var side in new[] { -1, 1 }) AddPointer(dial, side, beats);
        dial.Solid("Cylinder 32", new(0, 1.9f, 0), new(5, 0.6f, 5), paints.Brass);
    }

    // Adds one of two golden pointers, which run round the clock face in opposite directions and meet at the beginning of each bar.
    private void AddPointer(SceneObject dial, int side, int beats)
    {
        const float step = 45;
        var from = course.Bar(Math.Ceiling(passed / course.Song.BarLength) - 5);
        dial.Part("Pointer", new(0, 1.3f, 0)).Ticks(from, course.Beat, beats, new(0, side * step, 0))
            .Sheet("-0.05,0.62 0.05,0.62 0.09,0.7 0,0.9 -0.09,0.7", default, Radius, 0.5f, paints.Gold);
    }

    // Adds the clockwork with light below it. Both are visible through an opening in the middle of the clock face.
    private void ShowTheWorks(SceneObject dial, double from, int beats)
    {
        const float size = Opening * Radius / ChaosWorks.Opening;
        dial.Solid("Cylinder 48", new(0, -5.1f, 0), new(2.1f * Opening * Radius, 0.1f, 2.1f * Opening * Radius), paints.Glow);
        // Rings and lines on the ground below the pieces show where the clock face belongs.
        var bed = dial.Part("Bed", new(0, -4.9f, 0));
        bed.Add<StaticObjectsContainer>();
        foreach (var (inner, outer) in new[] { (0.72f, 0.75f), (0.94f, 1), (1.12f, 1.15f), (1.24f, 1.27f) })
            ChaosDial.AddRing(bed, inner * Radius / ChaosDial.Radius, outer * Radius / ChaosDial.Radius, 0.3f, 0.1f, paints.Rise);
        for (var i = 0; i < 60; i++)
            bed.Part("Minute", default, new(0, 6 * i, 0))
                .Solid("Cube", new(0, 0, (i % 5 == 0 ? 1.06f : 1.2f) * Radius), new(i % 5 == 0 ? 1.6f : 0.6f, 0.2f, (i % 5 == 0 ? 0.34f : 0.06f) * Radius), paints.Rise);
        var works = dial.Part("Smaller", new(0, -0.2f, 0));
        works.Transform.LocalScale = new(size);
        new ChaosWorks(paints, from, course.Beat, beats).Build(works, ChaosWorks.Opening, (passed - 4.3, passed + 3));
    }

    // While the pieces of the clock return, cubes rise and fill the space around it.
    private void CloseRing(SceneObject dial, double time)
    {
        const int count = 30;
        const float away = (Reach + 1.03f * Radius) / 2, size = 8;
        for (var i = 0; i < count; i++)
        {
            // The cubes rise one after another anticlockwise, in the direction in which the pieces of the clock return.
            var yaw = -360f * i / count;
            var (sin, cos) = MathF.SinCos(yaw * Maths.Radians);
            var block = dial.Part("Cubes", new Vector3(sin, 0, cos) * away, new(0, yaw, 0)).Rises(time + 0.2 * i * course.Beat, new(0, -9, 0), 0.4f)
                .Part("Block", default);
            block.Add<StaticObjectsContainer>();
            // Each block consists of four parts, whose tops are at different heights, and never at that of a piece of the clock.
            for (var part = 0; part < 4; part++)
                block.Solid("Cube", new((part % 2 - 0.5f) * size / 2, -size / 2 - 0.045f - 0.12f * (int)(10 * Any(4 * i + part, 86)), (part / 2 - 0.5f) * size / 2),
                    new(size / 2 - 0.3f, size, size / 2 - 0.3f), i % 2 == 0 ? paints.Ground : paints.Rise);
        }
    }

    private void AddHour(SceneObject dial, int hour, bool isOpen, double home)
    {
        const float seconds = 0.34f;
        var (sin, cos) = MathF.SinCos(30 * hour * Maths.Radians);
        var (way, turn) = (new Vector3(sin, 0, cos), new Vector3(0, 90 * Any(hour, 72) - 45, 0));
        var drift = way * (Radius * (0.12f + 0.2f * Any(hour, 71))) + new Vector3(0, 0.12f * (hour % 4) - 1, 0);
        // The path of the next storey begins above these two pieces.
        if (!isOpen && hour is 6 or 7) drift.Y -= 1.6f;
        var piece = dial.Part("Hour", Middle * Radius * way + drift).Floats(home, seconds, 1, -drift, Ease.OutBack)
            .Part("Turned", default, turn).Ticks(home, seconds, 1, -turn).Part("Place", default, new(0, 30 * hour, 0));
        piece.Sheet(ChaosWall.Arc(0.92f, 1, Middle), default, Radius, 0.9f, paints.Brass);
        piece.Sheet(ChaosWall.Arc(isOpen ? Opening : 0, 0.94f, Middle), default, Radius, 0.8f, paints.Face);
        if (!isOpen) piece.Solid("Cube", new(0, 0.85f, (0.86f - Middle) * Radius), new(1.4f, 0.1f, 3), paints.Numeral);
        else piece.Sheet(ChaosWall.Arc(Opening - 0.02f, Opening + 0.025f, Middle), default, Radius, 1, paints.Brass);
        ChaosNumeral.AddTo(piece.Part("Number", new(0, 0.85f, ((isOpen ? 0.775f : 0.68f) - Middle) * Radius)), hour, 0.84f, paints.Numeral);
    }
}
