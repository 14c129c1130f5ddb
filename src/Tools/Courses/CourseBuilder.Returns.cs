using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Courses on which the line reverses and runs back below its earlier path. Where the floor steps down, a new storey begins and the storey above
// disappears.
public sealed partial class CourseBuilder
{
    // The time in seconds for which the beginning of the next storey is visible before the line reaches it.
    private const double Outlook = 6;

    private const int Near = 3;

    // The change of speed with which the line corrects a late or early tap at a reversal, as a share of its speed.
    private const float MaxHaste = 0.5f;

    private readonly Dictionary<(double From, double To), SceneObject> storeys = [];

    /// <summary>Makes the line reverse at a tap. Call this before placing any object. The floor has to step down before that tap.</summary>
    public void TurnRound(double tap)
    {
        foreach (var way in Ways) way.Return(tap);
    }

    /// <summary>
    /// Adds a trigger that moves the song to the position of the line. This corrects a reversal that was too early or too late. Choose a `time` in a
    /// rest of the song, where the correction is inaudible.
    /// </summary>
    public void KeepStep(double time)
    {
        // The front of the head touches the trigger before its centre does.
        const float reach = 0.75f;
        var mark = Put(new SceneObject("Step"), On(time));
        AddVolume(mark, floor.At(time).Width + 2);
        mark.Add<JumpSoundAnim>(jump => jump.jumpTime = (float)time - reach / Hero.SPEED);
    }

    /// <summary>
    /// Returns the time at which the previous storey has disappeared and the new one is complete. That is a beat after the line has left the previous
    /// one.
    /// </summary>
    public double StoreyBegin(int storey) => storey == 0 ? 0 : Steps[storey].From + Beat;

    /// <summary>
    /// Returns the parent for objects that belong to the storey on which the line runs at `time`. On a course on which the line never reverses, this is the
    /// parent for the phrase.
    /// </summary>
    public SceneObject PartOfStorey(double time)
    {
        if (Way.Returns.Count == 0) return PartAt(time);
        var storey = StoreyAt(time);
        return PartWithin(StoreyBegin(storey), StoreyEnd(storey));
    }

    internal int StoreyAt(double time) => Way.Returns.Count == 0 ? 0 : Math.Max(Steps.Count(step => step.From <= time + 1e-6) - 1, 0);

    /// <summary>Returns whether the storey of an object is visible at a time. Also true for objects that belong to no storey.</summary>
    internal bool IsThere(SceneObject thing, double time) =>
        !storeys.Any(storey => storey.Value == thing.Parent && (time < storey.Key.From || time >= storey.Key.To));

    private bool HasReturned(double time) => Way.Returns.Any(turn => turn < time);

    private double StoreyEnd(int storey) => storey + 1 < Steps.Count ? StoreyBegin(storey + 1) : Song.End + 100;

    // Returns the parent of the floor at a time. The first straight part of a storey already appears while the line is on the storey above, and the next
    // `Near` parts appear when the line falls, so that the player sees the next turns.
    private SceneObject FloorPartAt(double time)
    {
        var storey = StoreyAt(time);
        if (storey == 0) return PartOfStorey(time);
        var (begin, legs) = (Steps[storey].From, Way.LegAt(time) - Way.LegAt(Steps[storey].From));
        return legs > Near ? PartOfStorey(time) : PartWithin(legs == 0 ? begin - Outlook : begin, StoreyEnd(storey));
    }

    private SceneObject PartWithin(double from, double to)
    {
        if (storeys.TryGetValue((from, to), out var part)) return part;
        part = new SceneObject($"Storey {storeys.Count + 1}", Root).During(from, to);
        storeys.Add((from, to), part);
        return part;
    }

    // Adds two triggers around the corner. The larger one measures how late the tap is, and the smaller one reverses the line.
    private void AddReturn(double turn)
    {
        const float before = 2.5f, behind = 2.5f, aside = 2, beyond = 3, earlier = 1.5f, later = 0.3f;
        if (Root.Find<SpeedRegulator>() == null) new SceneObject("Speed", Root).Add<SpeedRegulator>(static speed => speed.maxSpeedDelta = MaxHaste);
        var leg = Way.LegAt(turn);
        var spot = On(turn) with { Yaw = Way.Yaw(leg - 1) };
        var side = Vector3.Dot(Way.Heading(leg), new(MathF.Cos(spot.Yaw * Maths.Radians), 0, -MathF.Sin(spot.Yaw * Maths.Radians))) > 0 ? 1 : -1;
        var measure = AddZone("Measure", earlier, later).Add<DirChangingZoneDelayShifting>(zone => zone.perfectTapTime = (float)turn);
        AddZone("Return", 0, 0).Add<DirChangingZone>(zone => zone.twinScript = measure);

        SceneObject AddZone(string name, float more, float longer)
        {
            var zone = Place(new SceneObject(name), spot);
            zone.Add<BoxCollider>(box => box.SetTrigger(center: new(side * (beyond + longer - aside) / 2, 1.5f, (behind - before - more) / 2),
                size: new(aside + beyond + longer, 3, before + behind + more)));
            return zone;
        }
    }

    // Returns the z coordinates at which the border below a storey begins and ends. The border leaves a gap where the line falls onto the next storey.
    private (float From, float To) BordersOf(int storey, float from, float to)
    {
        const float room = 200;
        var (begin, end) = (Steps[storey].From, storey + 1 < Steps.Count ? Steps[storey + 1].From : Song.End);
        float[] depths = [.. Way.Corners.Where(corner => corner >= begin && corner <= end).Select(corner => Way.At(corner).Z), from, to];
        var (near, far) = (depths.Min() - room, depths.Max() + room);
        return storey + 1 == Steps.Count ? (near, far) : Way.IsBack(end - 0.01) ? (to, far) : (near, to);
    }
}
