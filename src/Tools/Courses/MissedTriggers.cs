using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Finds triggers that act only with, or only without, the diamond beside the path at which they lie.</summary>
internal static class MissedTriggers
{
    // The step in seconds in which the ways are followed. The line covers 0.12 units in this time, less than triggers are thick.
    private const double Step = 0.01;

    // The height of the line's head above the floor, in world units.
    private const float HeadHeight = 0.5f;

    /// <summary>Returns a message for each such trigger.</summary>
    public static IEnumerable<string> Find(CourseBuilder course)
    {
        BoxCollider[] triggers =
            [.. course.Root.FindAll<Trigger>(includeInactive: true).Select(static trigger => trigger.SceneObject.Get<BoxCollider>()).OfType<BoxCollider>()];
        foreach (var detour in course.Detours)
            foreach (var trigger in triggers)
            {
                var isPassed = Enters(course, course.Way, detour, trigger);
                if (isPassed == Enters(course, course.GemWay, detour, trigger)) continue;
                var kind = isPassed ? "with" : "without";
                yield return string.Create(CultureInfo.InvariantCulture,
                    $"a run {kind} the diamond at {detour.Leave:0.00} s misses the trigger {CourseRules.NameOf(trigger.SceneObject)}");
            }
    }

    // Returns whether the line enters the trigger between the points at which the way to the diamond leaves the path and joins it again.
    private static bool Enters(CourseBuilder course, CourseWay way, Detour detour, BoxCollider trigger)
    {
        var toTrigger = trigger.Transform.WorldToLocal;
        var reach = trigger.Size / 2;
        for (var time = detour.Leave; time <= detour.Join; time += Step)
        {
            var head = way.At(time) with { Y = course.FloorAt(time).Height + HeadHeight };
            var place = Vector3.Abs(Vector3.Transform(head, toTrigger) - trigger.Center);
            if (place.X <= reach.X && place.Y <= reach.Y && place.Z <= reach.Z) return true;
        }

        return false;
    }
}
