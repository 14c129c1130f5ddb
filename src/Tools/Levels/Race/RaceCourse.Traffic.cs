/*
 * Lays out the road and what moves on it: the markings, the grid of the ride, slow vehicles,
 * express trains, police cars and the streaming marks at the finish. `CourseWay.Ahead` turns times
 * in the song into distances, so what is placed at `Ahead(time)` stands where the line arrives at
 * that time, and moving things are timed around that moment. `SendPolice` writes its cars into
 * `rivals`, which `Drive` reads when it chooses lanes, so the police must be added first.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The road and its traffic.
internal sealed partial class RaceCourse
{
    private const float TruckLength = 6.4f;

    private float From => CourseWay.Ahead(-6);
    private float To => CourseWay.Ahead(course.Song.End + 14);

    private void MarkTheRoad()
    {
        const float dash = 3.2f;
        // One dash for every two beats, measured from the start of one dash to the start of the
        // next.
        var step = 2 * CourseWay.Ahead(course.Beat);
        // These are distances, not times: the two ends of the sea, and a point 0.7 seconds before
        // the gap where the dashes on the bridge stop.
        var (shore, other, broken) = (CourseWay.Ahead(Sea.From), CourseWay.Ahead(Sea.To), CourseWay.Ahead(Gap.From - 0.7));
        for (var lane = 0; lane <= Lanes; lane++)
        {
            var x = Edge + lane * LaneWidth;
            // The outer lines are two long strips that leave out the sea. The inner lines are
            // dashes: dividing z by `Ahead(1)` gives back the time for the river check, which
            // works only while distance is proportional to time. Between the shores, a dash needs
            // to lie before the gap and more than 1 inside the edge of the deck.
            if (lane is 0 or Lanes)
                foreach (var (from, to) in new[] { (From, shore), (other, To) }) Paint(x, (from + to) / 2, 0.3f, to - from);
            else
                for (var z = From; z < To; z += step)
                    if (IsAmongRivers(z / CourseWay.Ahead(1))) continue;
                    else if (z < shore || z > other || z < broken && MathF.Abs(x - BridgeMiddle) < DeckWidth / 2 - 1) Paint(x, z, 0.16f, dash);
        }

        // The road of the ride has a grid, with a line across the road for each beat.
        var (first, last) = (CourseWay.Ahead(boards), CourseWay.Ahead(alights));
        foreach (var time in course.Beats(boards, alights))
            Draw((Edge + RightEdge) / 2, CourseWay.Ahead(time), RightEdge - Edge, 0.14f);
        // Some fields of the grid are lit and form diagonal bands. Near the ride, every second field lights up as the car passes.
        const float near = 13;
        var floor = new SceneObject("Floor", course.Root);
        foreach (var (row, time) in course.Beats(boards, alights).Index())
            for (var lane = 0; lane < Lanes; lane++)
            {
                // The middle of the lane and of the beat. At 0.003 the fields lie just below the
                // grid lines (0.005) and the dashes (0.014), so these surfaces do not share a
                // plane and flicker.
                var place = new Vector3(Edge + (lane + 0.5f) * LaneWidth, 0.003f - Depth, CourseWay.Ahead(time + course.Beat / 2));
                var isNear = (row + lane) % 2 == 0 && MathF.Abs(course.Way.At(time).X - place.X) < near;
                // Away from the car, one field in four stays. The lit lane moves back by one with
                // each row, which makes the diagonal: row 1 has lanes 3 and 7, row 2 has lanes 2
                // and 6, as far as there are so many lanes.
                if (!isNear && (row + lane) % 4 != 0) continue;
                var field = (isNear ? floor : scenery).Solid("Plane", place, new(LaneWidth, 0.001f, CourseWay.Ahead(course.Beat)), paints.Tile);
                if (isNear) field.Answers([new(time, 60, 1)], light => (light.glow, light.attack, light.release) = (paints.Struck, 0.05f, 4));
            }

        for (var lane = 0; lane <= Lanes; lane++) Draw(Edge + lane * LaneWidth, (first + last) / 2, 0.14f, last - first);

        void Draw(float x, float z, float width, float length) => scenery.Solid("Plane", new(x, 0.005f - Depth, z), new(width, 0.001f, length), paints.Grid);

        void Paint(float x, float z, float width, float length) => scenery.Solid("Plane", new(x, 0.014f - Depth, z), new(width, 0.001f, length), paints.Mark);
    }

    // Adds the traffic, which the line overtakes on the beat.
    private void Drive()
    {
        // A vehicle covers 4.6 * 18 / 1.5 = 55.2 in its 18 seconds, half of it before the line
        // overtakes it and half after.
        const float speed = 4.6f, seconds = 18;
        // The easing makes the car 1.5 times as fast in the middle, so the distance is shorter by that factor.
        const float way = speed * seconds / 1.5f;
        // For each lane, the time in seconds at which the line overtakes the vehicle that was added last.
        var last = new double[Lanes + 1];
        foreach (var (i, time) in course.Beats(course.Bar(3) + course.Beat, course.Song.End - 6, every: 2).Index())
        {
            // The line can hit vehicles during the ride, so they are obstacles and leave room for the cars of the ride.
            var isMet = time > boards - 2 && time < alights + 2;
            // At this time, the rivers of light take the place of other traffic.
            if (time > course.Phrase(3) - 2 && time <= boards - 2) continue;
            // The time in seconds that the line needs for half the distance that a car drives.
            var reach = way / 2 / CourseWay.Ahead(1);
            // True if any part of the vehicle's way lies over the sea, not just the place of the
            // overtaking. If the line made 12 a second, `reach` would be 27.6 / 12 = 2.3 seconds.
            var isOnBridge = time + reach > Sea.From && time - reach < Sea.To;
            var isTruck = isMet && i % 3 == 0;
            var length = isTruck ? TruckLength : 3.4f;
            // Tries all lanes once, from a start that changes with `i`, and takes the first that
            // passes every filter. Lanes count from 1 here, so the default 0 can mean that none is
            // free.
            var lane = Enumerable.Range(0, Lanes)
                .Select(next => 1 + (i * 7 + next) % Lanes)
                .Where(lane => !isOnBridge || MathF.Abs(LaneAt(lane) - BridgeMiddle) < DeckWidth / 2 - 2)
                .Where(lane => time - last[lane] > 2.5)
                .Where(lane => !rivals.Exists(rival => MathF.Abs(rival.X - LaneAt(lane)) < 3.4f && Math.Abs(rival.Time - time) < 8))
                .Where(lane => time > 12 || LaneAt(lane) < Arena + 11)
                .FirstOrDefault(lane => !isMet || IsClear(new(LaneAt(lane), 0, CourseWay.Ahead(time)), time, speed, new(1.1f, 0, length / 2)));
            if (lane == 0) continue;
            // Noted only once a lane is found, so a beat without a vehicle does not block a lane
            // for the next 2.5 seconds.
            last[lane] = time;
            var traffic = new SceneObject("Traffic", course.Root);
            var path = traffic.Part("Way", default).Add<BezierPath>(path =>
            {
                // The middle point ties the vehicle to the beat: at `time` it is at `Ahead(time)`.
                // For time 30, the points are at 21, 30 and 39 seconds, 27.6 apart.
                foreach (var share in new[] { -0.5f, 0, 0.5f })
                    path.points.Add(new() { p1 = new(LaneAt(lane), -Depth, CourseWay.Ahead(time) + share * way), pointTime = (float)time + share * seconds });
            });
            var car = traffic.Part("Car", path.points[0].p1);
            var body = paints.Bodies[i % paints.Bodies.Length];
            // The vehicles that the line can hit appear only when the motorways full of lights (`RaceCourse.Rivers.cs`) leave.
            car.Part("Appears", default).Grows(isMet ? boards - 0.2 : 0, 0.4f).Take(OnWetRoad(isTruck
                ? Motorway.Truck(TruckLength, body, paints.Steel, paints.Tail, paints.Head)
                : Motorway.Car(3.4f, body, paints.Glass, paints.Tail, paints.Head)));
            // Trucks occur only among the met vehicles, so `length` is 3.4 here and the glow lies
            // 1.7 + 2.4 = 4.1 ahead of the car's middle.
            if (!isMet)
                car.Glow(new(0, 0.05f, length / 2 + 2.4f), 3, paints.Halo, new(0.26f, 0.23f, 0.2f), tilt: 90).Transform.LocalScale *= new Vector3(1, 2.4f, 1);
            car.Part("Tail light", new(0, 0.5f, -1.8f)).Add<TrailRenderer>(static light =>
            {
                light.Lifetime = 1.8f;
                light.StartWidth = 1;
                light.EndWidth = 0.2f;
                light.StartColor = new(1, 0.1f, 0.2f, 0.5f);
                light.EndColor = new(1, 0.1f, 0.3f, 0);
            })
                .SceneObject.Add<TrafficLight>(blink => blink.fadeRepeatTime = 4 * course.Beat);
            if (isMet)
            {
                // The box is 2 wide, so half of it is 1, a little less than the 1.1 that the lane
                // search gives to `IsClear`. Change them together, and keep the length the same in
                // both.
                car.Add<BoxCollider>(box => (box.Center, box.Size) = (new(0, 1.3f, 0), new(2, 3.4f, length)));
                car.Add<Obstacle>();
            }

            // The path belongs to `traffic` and not to `car`, so it stays in place while the car
            // moves along it.
            car.Add<BezierCars>(drive => (drive.Path, drive.zeroPoint) = (path, true));
        }
    }

    // Express trains overtake the line on an elevated track.
    private void SendTrains()
    {
        const float height = 4.6f, speed = 42, apart = 13;
        var track = LaneAt(2) - LaneWidth / 2;
        var (from, to) = (CourseWay.Ahead(course.Phrase(2) - 2), CourseWay.Ahead(course.Phrase(3) + 2));
        // Each pier brings the 13 of track ahead of it, so the pieces join without gaps. The beam
        // reaches from 4 to 4.6, and its top is the height at which the trains run.
        for (var z = from; z < to; z += apart)
        {
            var pier = new SceneObject("Pier");
            pier.Solid("Cube", new(0, height / 2, 0), new(0.7f, height, 0.7f), paints.Steel);
            pier.Solid("Cube", new(0, height - 0.3f, apart / 2), new(1.6f, 0.6f, apart), paints.Steel);
            foreach (var side in new[] { -1, 1 }) pier.Solid("Cube", new(side * 0.8f, height, apart / 2), new(0.1f, 0.1f, apart), paints.Rail);
            Stand(pier, new(track, -Depth, z));
        }

        foreach (var (i, time) in course.Beats(course.Bar(6), course.Phrase(3), every: 8).Index())
        {
            var line = new SceneObject("Express", course.Root);
            line.Transform.LocalPosition = new(track, -Depth, CourseWay.Ahead(time));
            // At 42 a second, 3 seconds before and 4 after, the train comes from 126 behind this
            // place and goes 168 beyond it.
            var train = line.Part("Drives", default).Passes(time, new(0, 0, speed), 3, 4);
            var cars = Motorway.Train(7, paints.Bodies[i % 3], paints.Windows[0], paints.Tail, paints.Head);
            // `Parent` steps back from the lifted part to "Height", so `OnWetRoad` gets an object
            // with its origin on the road and the cars 4.6 above it.
            train.Take(OnWetRoad(new SceneObject("Height").Part("Lift", new(0, height, 0)).Take(cars).Parent!));
            // The lit windows shine on the wet road.
            for (var part = 0; part < 3; part++)
                train.Glow(new(5, 0.05f, -9 - 16 * part), 13, paints.Halo, new(0.75f, 0.4f, 0.14f), tilt: 90).Transform.LocalScale *= new Vector3(1, 2, 1);
            if (i % 2 == 1) RideOnTheTrain(train, time);
            // The same span as in `Passes`, so change both together, or the train vanishes on its
            // way or stands there switched on.
            line.SwitchesOn(train, time - 3, time + 4);
        }
    }

    // Police cars with flashing lights drive beside the path.
    private void SendPolice()
    {
        foreach (var (i, time) in course.Beats(course.Bar(38), course.Bar(45), every: 8).Index())
        {
            var car = new SceneObject("Police", course.Root);
            var aside = course.Way.At(time).X + (i % 2 == 0 ? 9 : -13);
            // `Drive` then avoids lanes less than 3.4 beside this car for overtakings within 8
            // seconds of `time`.
            rivals.Add((time, aside));
            car.Transform.LocalPosition = new(aside, -Depth, CourseWay.Ahead(time));
            var drives = car.Part("Drives", default).Passes(time, new(0, 0, 11), 4, 5);
            drives.Take(OnWetRoad(Motorway.Car(4.4f, paints.Chalk, paints.Glass, paints.Tail, paints.Head)));
            var lamps = new List<MeshRenderer>();
            foreach (var (x, paint) in new[] { (-0.65f, paints.Tubes[1]), (-0.4f, paints.Tubes[1]), (0.4f, paints.Tail), (0.65f, paints.Tail) })
                lamps.Add(drives.Solid("Cube", new(x, 1.6f, -0.3f), new(0.25f, 0.5f, 0.6f), paint).Get<MeshRenderer>()!);
            var lights = drives.Add<PoliceLights>(lights => lights.lights = lamps);
            // The lamps start 4 seconds before the meeting, when the drive begins, and the reset
            // turns them off again so that another run starts dark.
            car.Add<TimeAnimator>(start =>
            {
                start.TriggerTime = (float)time - 4;
                start.OnTriggered.Wire(lights, nameof(lights.PlayLights), true);
                start.OnReseted.Wire(lights, nameof(lights.PlayLights), false);
            });
        }
    }

    // At the finish the road markings stream past.
    private void Vanish()
    {
        const float length = 90, width = 7.4f;
        var end = course.On(course.Song.End).Place;
        var sprite = Resources.Load<Sprite>("pictures/speed")!;
        var road = new SceneObject("Speed", course.Root);
        // The strip is laid flat, and its middle is 7 + 45 = 52 past the finish, so it begins 7
        // beyond it.
        var marks = road.Part("Marks", end + new Vector3(0, 0.04f, 7 + length / 2), new(90, 0, 0));
        // This counts 100 pixels of the picture as one unit. A picture 200 pixels wide would be 2
        // wide, and the scale 3.7 makes it 7.4.
        marks.Transform.LocalScale = new(width * 100 / sprite.Size.X, length * 100 / sprite.Size.Y, 1);
        marks.Add<SpriteRenderer>(picture => (picture.Sprite, picture.SharedMaterial) = (sprite, paints.Speed));
        road.Add<UVanim>(stream =>
        {
            // The animation shifts the very material that the marks share. With a material of
            // their own, the marks would stand still.
            stream.TriggerTime = (float)course.Bar(47);
            stream.material = paints.Speed;
            stream.EndOffset = new(0, 1);
            stream.duration = 0.6f;
        });
        road.Add<RaceEndingSetup>(ending =>
        {
            ending.TriggerTime = (float)course.Song.End + 5;
            ending.OnReseted.Wire(ending, nameof(ending.ResetEnding));
        });
    }
}
