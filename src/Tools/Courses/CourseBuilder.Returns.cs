using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Where the line turns round and runs back. Wherever the floor of such a course steps down a new storey begins, and the one above goes: the line
// comes by several times, and what stands there belongs to one of them.
public sealed partial class CourseBuilder
{
    // Seconds in which the line sees the beginning of the next storey.
    private const double Outlook = 6;

    // Shares of the usual speed by which the line makes up for a late turn there.
    private const float MostHaste = 0.5f;

    private readonly Dictionary<(double From, double To), SceneObject> storeys = [];

    /// <summary>The line turns round at a tap. Comes before all that is placed; the floor has stepped down before.</summary>
    public void TurnRound(double tap)
    {
        foreach (var way in Ways) way.Return(tap);
    }

    /// <summary>Puts the song in step again, for whoever turned round too late or too early; a rest of the song hides it.</summary>
    public void KeepStep(double time)
    {
        // The head touches it before it is there.
        const float reach = 0.75f;
        var mark = Put(new SceneObject("Step"), On(time));
        AddVolume(mark, floor.At(time).Width + 2);
        mark.Add<JumpSoundAnim>(jump => jump.jumpTime = (float)time - reach / Hero.SPEED);
    }

    /// <summary>When the storey above has gone, and all of the next one is there: a beat after the line has left it.</summary>
    public double StoreyBegin(int storey) => storey == 0 ? 0 : Steps[storey].From + Beat;

    /// <summary>Things below it are seen as long as the line is on that storey.</summary>
    public SceneObject PartOfStorey(double time)
    {
        if (Way.Returns.Count == 0) return PartAt(time);
        var storey = StoreyAt(time);
        return PartWithin(StoreyBegin(storey), StoreyEnd(storey));
    }

    internal int StoreyAt(double time) => Way.Returns.Count == 0 ? 0 : Math.Max(Steps.Count(step => step.From <= time + 1e-6) - 1, 0);

    /// <summary>Whether a thing that the script has placed stands there at a moment.</summary>
    internal bool IsThere(SceneObject thing, double time) =>
        !storeys.Any(storey => storey.Value == thing.Parent && (time < storey.Key.From || time >= storey.Key.To));

    private bool HasReturned(double time) => Way.Returns.Any(turn => turn < time);

    private double StoreyEnd(int storey) => storey + 1 < Steps.Count ? StoreyBegin(storey + 1) : Song.End + 100;

    // The first leg of a storey is seen from the one above.
    private SceneObject FloorPartAt(double time)
    {
        var storey = StoreyAt(time);
        return storey > 0 && Way.LegAt(time) == Way.LegAt(Steps[storey].From)
            ? PartWithin(Steps[storey].From - Outlook, StoreyEnd(storey))
            : PartOfStorey(time);
    }

    private SceneObject PartWithin(double from, double to)
    {
        if (storeys.TryGetValue((from, to), out var part)) return part;
        var holder = new SceneObject($"Storey {storeys.Count + 1}", Root);
        part = storeys[(from, to)] = new("Part", holder);
        holder.Add<SongSpan>(span =>
        {
            span.part = part;
            span.from = (float)from;
            span.to = (float)to;
        });
        return part;
    }

    // Two volumes about the corner: the larger one measures the tap, so that the other knows when the line turns round.
    private void AddReturn(double turn)
    {
        const float before = 2.5f, behind = 2.5f, aside = 2, beyond = 3, earlier = 1.5f, later = 0.3f;
        if (Root.Find<SpeedRegulator>() == null) new SceneObject("Speed", Root).Add<SpeedRegulator>(static speed => speed.maxSpeedDelta = MostHaste);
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

    // None lies where the line falls onto the next storey.
    private (float From, float To) BordersOf(int storey, float from, float to)
    {
        const float room = 200;
        var (begin, end) = (Steps[storey].From, storey + 1 < Steps.Count ? Steps[storey + 1].From : Song.End);
        float[] depths = [.. Way.Corners.Where(corner => corner >= begin && corner <= end).Select(corner => Way.At(corner).Z), from, to];
        var (near, far) = (depths.Min() - room, depths.Max() + room);
        return storey + 1 == Steps.Count ? (near, far) : Way.IsBack(end - 0.01) ? (to, far) : (near, to);
    }
}
