using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// In some bars the tune slips down by a semitone, and the country slips with it.
internal sealed partial class MountainsCourse
{
    // The times at which the tune slips, and at which it climbs back. From bar 19 on, it does not climb back before bar 32.
    private (double From, double To)[] Slips =>
    [
        .. new[] { (2, 3), (5, 6), (8, 9), (11, 12), (19, 32), (22, 32), (24, 32), (47, 48) }
            .Select(bars => (course.Bar(bars.Item1), course.Bar(bars.Item2))),
    ];

    // Lets the firs, huts and snowmen near the line sink into the snow when the tune slips.
    private void SlipWithTheTune()
    {
        const double behind = 1.5, ahead = 6;
        const float deep = 1.1f;
        HashSet<SceneObject> moved = [];
        foreach (var (from, to) in Slips)
        {
            var near = CourseWay.Ahead(from - behind);
            var far = CourseWay.Ahead(from + ahead);
            var things = course.Things.Where(thing => thing.Name is "Snowy fir" or "Hut" or "Snowman" && thing.Transform.LocalPosition.Z > near
                && thing.Transform.LocalPosition.Z < far && moved.Add(thing)).ToArray();
            foreach (var group in things.GroupBy(static thing => thing.Parent!))
            {
                var sinks = group.Key.Part("Slips", default).Floats(from, 0.15f, 1, new(0, -deep, 0), Ease.OutBack).Part("Climbs back", default)
                    .Floats(to, 0.3f, 1, new(0, deep, 0), Ease.OutBack);
                foreach (var thing in group) thing.SetParent(sinks, keepWorldPose: false);
            }
        }
    }
}
