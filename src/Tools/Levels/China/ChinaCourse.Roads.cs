using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The parts of the path that lie in the air: a bridge, a road that lanterns lift, a dragon's back, and a road between both dragons.
internal sealed partial class ChinaCourse
{
    private const float EdgeWidth = 0.36f;

    private (double From, double To) Bridge => (course.Bar(9), course.Bar(11.2));
    private (double From, double To) Lifted => (course.Bar(15.2), course.Bar(18.25));
    private (double From, double To) Back => (course.Bar(33) + 0.3, course.Bar(36.8));
    private (double From, double To) Flight => (course.Bar(43.33), course.Bar(46.88));

    private (double From, double To)[] Roads => [Bridge, Lifted, Back, Flight];

    private void RaiseRoads()
    {
        course.Raise(Bridge.From, Bridge.To, (course.Bar(10), 5), (course.Bar(10.2), 5), (Bridge.To, 0));
        course.Floor(course.Phrase(3), width: 2.72f);
        course.Raise(Lifted.From, Lifted.To, (course.Bar(16.4), 7), (course.Bar(16.9), 7), (Lifted.To, 0));
        course.Floor(course.Phrase(5), width: 2.66f);
        course.Raise(Back.From, Back.To, (course.Bar(34), 5), (course.Bar(34.6), 4), (course.Bar(35.4), 7), (Back.To, 0));
        course.Raise(Flight.From, Flight.To, (course.Bar(44.7), 9), (course.Bar(44.9), 9), (Flight.To, 0));
    }

    private void LayRoads()
    {
        LayRoad(Bridge, null, 0);
        LayRoad(Lifted, LiftFromWater, 3.4);
        LayRoad(Back, Surface, BackLead);
        LayRoad(Flight, LiftFromWater, 2.7);
    }

    // Paper lanterns below the road lift it out of the water.
    private void LiftWithLanterns()
    {
        const float below = 2.8f;
        foreach (var (i, time) in course.Beats(Lifted.From + 0.7, Lifted.To - 0.5, every: 0.6).Index())
        {
            // The lowest part of the road above the lantern.
            var height = Math.Min(course.RaisedAt(time - 0.2), course.RaisedAt(time + 0.2));
            var lantern = new SceneObject("Lifting lantern");
            var rise = lantern.Part("Rises", new(i % 2 == 0 ? -1 : 1, height - below, 0)).Rises(time - 3.4, new(0, -height - below, 0), 1.3f, Ease.InOutSine);
            AddPaper(rise, default, 2.4f + 0.5f * Any(i, 91), i % 3 == 0 ? paints.Red : paints.Paper);
            course.Put(lantern, course.On(time));
        }
    }

    // Carries the bridge on poles.
    private void RaisePoles()
    {
        foreach (var time in course.Way.Corners.Where(corner => corner > Bridge.From && corner < Bridge.To))
        {
            var height = course.RaisedAt(time) + Depth - 1;
            var pole = new SceneObject("Pole");
            foreach (var (x, z) in new[] { (-1, 0), (1, 0), (0, 1), (0, -1) })
                pole.Solid("Cylinder 8", new(1.2f * x, height / 2, 1.2f * z), new(0.4f, height, 0.4f), paints.Mane);
            pole.Solid("Cylinder 8", new(0, height - 0.4f, 0), new(3.1f, 0.4f, 3.1f), paints.Gold);
            course.Put(pole, course.On(time).Straight.Up(-Depth));
        }
    }

    // Lets a plank lie on the water until something lifts the road.
    private static void LiftFromWater(SceneObject plank, double comes, double goes) =>
        plank.Rises(comes, new(0, -plank.Transform.LocalPosition.Y - 0.2f, 0), 1.3f, Ease.InOutSine);

    // Lays planks with golden edges along a part of the path in the air.
    private void LayRoad((double From, double To) part, FloorMotion? motion, double lead)
    {
        foreach (var plank in course.LayPlanks(part.From, part.To, paints.Path, 1.6f, 0, motion, lead))
        {
            var size = plank.Transform.LocalScale;
            plank.Solid("Cube", new(0, -0.44f / size.Y - 0.1f, 0), new((size.X + EdgeWidth) / size.X, 0.34f / size.Y, 1), paints.Gold);
        }
    }
}
