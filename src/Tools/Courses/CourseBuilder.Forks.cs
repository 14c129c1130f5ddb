using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Forks, at which the player chooses a road by the beat of the tap.
public sealed partial class CourseBuilder
{
    private readonly List<Fork> forks = [];

    public IReadOnlyList<Fork> Forks => forks;

    /// <summary>The paths over the further roads of the forks. The first of these paths takes the second road of each fork.</summary>
    public IReadOnlyList<CourseWay> OtherRoads { get; private set; } = [];

    /// <summary>The main path, the path that takes every diamond, and the other roads.</summary>
    internal IEnumerable<CourseWay> Ways => [Way, GemWay, .. OtherRoads];

    /// <summary>
    /// Splits the path at a tap of the song. All roads meet again after the next tap. Call this before placing any object. Each road reports its
    /// number to the level when the line passes.
    /// </summary>
    /// <param name="beats">The distance between neighbouring roads in quarter notes.</param>
    public Fork Fork(double tap, int roads, double beats = 1)
    {
        var leave = Array.FindIndex(Song.Taps, other => Math.Abs(other - tap) < 0.001);
        if (leave < 0 || leave + 1 == Song.Taps.Length) throw new ArgumentException($"No tap at {tap:0.00} s, or none behind it.");
        var fork = new Fork(Song.Taps[leave], Song.Taps[leave + 1], beats * 60 / Song.Tempo, roads, forks.Sum(static before => before.Roads));
        forks.Add(fork);
        OtherRoads = [.. Enumerable.Range(1, forks.Max(static fork => fork.Roads) - 1)
            .Select(road => new CourseWay(Tools.Fork.Take(forks, road, Song.Taps), Song.End))];
        return fork;
    }

    /// <summary>
    /// Returns a position on the rung of a road. A fork looks like a ladder with one rung for each road. `share` is 0 at the first rail and 1 at the
    /// second.
    /// </summary>
    public Spot OnRung(Fork fork, int road, float share)
    {
        var (leg, late) = (Way.LegAt(fork.Leave), fork.Delay(road));
        var place = Way.At(fork.Leave) + Way.Heading(leg - 1) * (float)(late * Hero.SPEED)
            + Way.Heading(leg) * (float)((fork.Meet - fork.Leave) * share * Hero.SPEED);
        return new(fork.Leave + late, place with { Y = floor.HeightAt(fork.Leave) }, Way.Yaw(leg));
    }

    // Adds a trigger that reports the road. It lies on the rung, because no other road shares the rung.
    private void AddRoadMark(Fork fork, int road)
    {
        var trigger = fork.Marks[road];
        var mark = Place(trigger.SceneObject, OnRung(fork, road, 0.5f));
        AddVolume(mark, floor.At(fork.Leave).Width + 1);
        var choice = mark.Add<LevelPathSelecte>(choice => (choice.Num, choice.pathNum) = ((short)(forks.IndexOf(fork) + 1), (short)(fork.First + road)));
        trigger.Event.Wire(choice, nameof(LevelPathSelecte.OnTrigger));
    }

    // Returns the parts of all forks that the main path omits. A fork looks like a ladder with two rails; each part is a rung, or a piece of a rail.
    private IEnumerable<(Spot From, Spot To, bool IsRung)> Branches() =>
        from fork in forks
        from road in Enumerable.Range(1, fork.Roads - 1)
        from isRung in new[] { false, true }
        select (isRung ? OnRung(fork, road, 0) : OnRung(fork, road - 1, 0) with { Yaw = Way.Yaw(Way.LegAt(fork.Leave) - 1) },
            isRung ? OnRung(fork, road, 1) : OnRung(fork, road, 0), isRung);

    private void LayForks()
    {
        foreach (var (from, to, isRung) in Branches())
        {
            var style = floor.At(from.Time);
            var half = Vector3.Normalize(to.Place - from.Place) * style.Width / 2;
            CourseFloor.LaySlab(PartAt(from.Time), from.Place + half, to.Place + (isRung ? -half : half), style);
        }

        foreach (var fork in forks)
            for (var road = 0; road < fork.Roads; road++) AddRoadMark(fork, road);
    }
}
