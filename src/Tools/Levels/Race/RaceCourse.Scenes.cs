/*
 * Lays out the road marks, the roadside town and the traffic by the clock of the song.
 * CourseWay.Ahead turns a time into a distance along the road, so a lamp or car is placed where
 * the line will be at that time. Marks go into the shared scenery, while each car gets its own
 * object under the course root. Drive reads boards and alights, so both must have their final
 * values before it runs.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What one passes: the road and its traffic, lamps, signs, and a town that never sleeps.
internal sealed partial class RaceCourse
{
    private float From => CourseWay.Ahead(-6);
    private float To => CourseWay.Ahead(course.Song.End + 14);

    private void MarkTheRoad()
    {
        const float dash = 3.2f;
        var step = 2 * CourseWay.Ahead(course.Beat);
        for (var lane = 0; lane <= Lanes; lane++)
        {
            var x = Edge + lane * LaneWidth;
            // The outermost lines are one solid strip each, centred between From and To. The lines
            // between lanes are dashes.
            if (lane is 0 or Lanes) Paint(x, (From + To) / 2, 0.3f, To - From);
            else
                for (var z = From; z < To; z += step) Paint(x, z, 0.16f, dash);
        }

        // Marks lie 0.01 above the road: over the dark plate of the start at 0.005, and under its
        // chequers at 0.02.
        void Paint(float x, float z, float width, float length) => scenery.Solid("Plane", new(x, -Depth + 0.01f, z), new(width, 0.001f, length), paints.Mark);
    }

    private void BuildTown()
    {
        var right = Edge + Lanes * LaneWidth;
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 12, every: 4).Index())
        {
            var z = CourseWay.Ahead(time);
            foreach (var side in new[] { -1, 1 })
            {
                var x = side < 0 ? Edge - 1.6f : right + 1.6f;
                Stand(Motorway.Lamp(9, -2.4f * side, paints.Steel, paints.Lamp), new(x, -Depth, z));
                var (width, height) = (9 + 6 * Any(i, side + 3), 12 + 26 * Any(i, side + 5));
                // Half the width is added so that a wider tower moves outwards and not towards the
                // lamps.
                Stand(Motorway.Tower(i * 2 + side, width, height, paints.Walls, paints.Windows), new(x + side * (16 + width / 2 + 14 * Any(i, side + 7)), -Depth, z + 6));
            }
        }
    }

    // Each of them is overtaken on a snare.
    private void Drive()
    {
        const float speed = 4.6f, seconds = 18;
        // A smooth start and end make up for a faster middle.
        const float way = speed * seconds / 1.5f;
        foreach (var (i, time) in course.Beats(course.Bar(1) + course.Beat, course.Song.End + 4, every: 2).Index())
        {
            // Those that the ride meets are deadly, and leave it room.
            var isMet = time > boards - 2 && time < alights + 2;
            // Tries each lane once, beginning at one that varies with i: for i = 0 the order is 1,
            // 2, 3 and so on. Lanes count from 1, so a result of 0 means that none is clear, and
            // this beat gets no car.
            var lane = Enumerable.Range(0, Lanes).Select(next => 1 + (i * 7 + next) % Lanes).FirstOrDefault(lane => !isMet || IsClear(new(LaneAt(lane), 0, CourseWay.Ahead(time)), time, speed, new(0.9f, 0, 1.7f)));
            if (lane == 0) continue;
            var traffic = new SceneObject("Traffic", course.Root);
            var path = traffic.Part("Way", default).Add<BezierPath>(path =>
            {
                // The way is 4.6 * 18 / 1.5 = 55.2 long, so the car is 27.6 short of the meeting
                // point nine seconds before `time`, on it at `time`, and 27.6 past it nine seconds
                // later.
                foreach (var share in new[] { -0.5f, 0, 0.5f })
                    path.points.Add(new() { p1 = new(LaneAt(lane), -Depth, CourseWay.Ahead(time) + share * way), pointTime = (float)time + share * seconds });
            });
            var car = traffic.Part("Car", path.points[0].p1);
            car.Take(OnWetRoad(Motorway.Car(3.4f, paints.Bodies[i % paints.Bodies.Length], paints.Glass, paints.Tail, paints.Head)));
            if (isMet)
            {
                // The box is 2.6 high and centred at 1.3, so it stands on the road.
                car.Add<BoxCollider>(static box => (box.Center, box.Size) = (new(0, 1.3f, 0), new(1.7f, 2.6f, 3.4f)));
                car.Add<Obstacle>();
            }

            car.Add<BezierCars>(drive => (drive.Path, drive.zeroPoint) = (path, true));
        }
    }

    private void AddSky()
    {
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        sky.Surround(paints.Sky, Distance + 8);
    }
}
