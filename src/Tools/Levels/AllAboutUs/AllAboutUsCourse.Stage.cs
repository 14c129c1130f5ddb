/*
 * Builds the scenery ahead of the line: a back wall with equaliser bars, and a stage with a desk,
 * loudspeakers, searchlights and a robot. SetTheStage assembles them and passes the desk or the
 * robot to helpers, which hang their own parts on it. Movements are nested, one part for each, so
 * that shifts, turns and scales from different times add up. The times come from the bars and
 * phrases of the course, and phrase 6 is the climax at which the robot bows. The spotlight, the
 * pools of the headlights and the rings of light belong to the course instead of the stage, so the
 * robot's leaps do not move them.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// The robot ahead of the line. It plays along with the taps.
internal sealed partial class AllAboutUsCourse
{
    /// <summary>
    /// The distance by which the stage leads the line. It is used for the starting place and again
    /// for the offset of the companion, and both have to agree.
    /// </summary>
    private const float StageAway = 50;
    /// <summary>
    /// The factor from the robot's own units to the scene. Places on the desk and on the robot's
    /// head are written in those units and multiplied by it.
    /// </summary>
    private const float StageSize = 4.4f;

    /// <summary>
    /// The outline runs along the lower edge from left to right and returns along the upper edge.
    /// Both edges mirror around x = 0, so a changed point needs its counterpart changed as well.
    /// </summary>
    private const string SmileShape = "-0.42,0.12 -0.22,-0.08 0,-0.14 0.22,-0.08 0.42,0.12 0.32,0.15 0.17,0.01 0,-0.03 -0.17,0.01 -0.32,0.15";

    private void SetTheStage()
    {
        var wall = new SceneObject("Back wall", course.Root);
        wall.Add<Backdrop>();
        wall.Surround(paints.BackWall, Distance + 8);
        // The bars of the equaliser sink while the record plays, and again after the finish.
        RaiseBars(wall.Part("Bars", default).Leaves(course.Song.End + 1.6, new(0, -30, 0), 1.4f)
            .Part("Sink", default).Floats(course.Phrase(5) - 0.2, 0.5f, 1, new(0, -60, 0))
            .Part("Rise", default).Floats(course.Phrase(6) + 0.1, 0.8f, 1, new(0, 60, 0)));
        RaiseTheSun(wall);
        PlayTheCassette(wall);

        var stage = course.Root.Part("Stage", new(0, -Depth, StageAway));
        var way = stage.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(1, 0, 60), new(0, -Depth - 0.5f, StageAway)));
        // After the finish, the stage no longer follows the line.
        var goal = new SceneObject("Goal", course.Root).Add<TimeAnimator>(goal => goal.TriggerTime = (float)course.Song.End);
        // The stage stops when the song ends, and a reset has to switch the companion on again, or
        // the stage would stay behind in the next run.
        goal.OnTriggered.Wire(way, nameof(way.IsEnabled), false);
        goal.OnReseted.Wire(way, nameof(way.IsEnabled), true);
        // The desk waits below the ground while the cassette and the walking robot lead the line.
        var desk = stage.Part("Sinks", default).Floats(course.Phrase(3) - 1, 0.9f, 1, new(0, -60, 0), Ease.InQuad)
            // Behind the camera, the desk is not drawn.
            .Part("Hides", default).Floats(course.Phrase(3) + 0.6, 0.1f, 1, new(0, 0, -260)).Part("Returns", default).Floats(course.Phrase(6) - 1.6, 0.1f, 1, new(0, 0, 260))
            .Part("Comes back", default).Floats(course.Phrase(6) - 1.4, 1.4f, 1, new(0, 60, 0))
            .Part("Desk", new(0, 0, -14)).Floats(course.Phrase(2) - 0.5, 3, 1, new(0, 0, 8)).Part("Near again", default).Floats(course.Phrase(5), 1, 1, new(0, 0, -8))
            .Part("Leans in", default).Swells(course.Phrase(6) - 0.5, 3, 1, new(1.22f))
            .Part("Makes way for the mouth", default).Floats(course.Bar(44.2), 1.1f, 1, new(0, -70, 0), Ease.InQuad);
        // `desk` is the innermost part of the chain, so everything on it takes part in all of its
        // movements. The shifts cancel in pairs: -60 and 60 in height, -260 and 260 as well as 8
        // and -8 in depth. Only the last descent by 70 has no counterpart here.
        var body = desk.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        body.Solid("Cube", new Vector3(0, 0.65f, -1.3f) * StageSize, new Vector3(5.4f, 1.3f, 1.1f) * StageSize, paints.Parts.Case);
        body.Solid("Cube", new Vector3(0, 1.12f, -1.86f) * StageSize, new Vector3(5, 0.14f, 0.04f) * StageSize, paints.Embers[2]);
        StackSpeakers(desk);
        SwingBeams(desk);
        var needles = new SceneObject[2];
        foreach (var i in new[] { 0, 1 })
        {
            var gauge = Amplifier.Gauge(StageSize, paints.Parts, tilt: 0);
            gauge.Transform.LocalPosition = new Vector3(i == 0 ? -3.9f : 3.9f, 0.3f, 0) * StageSize;
            body.Take(gauge);
            // The needle is the object that carries the gauge's animator. It moves over to the
            // desk, because the rest of the gauge lies in the container for static objects.
            needles[i] = gauge.Find<Animator>()!.SceneObject;
            needles[i].SetParent(desk);
        }

        var robot = Robot.Build(StageSize, paints.Parts, out var left, out var right);
        // This rebuilds the joints of the robot by moving their children into new parts. `left`
        // and `right` were handed out before and still refer to the same objects.
        BowDown(desk, robot);
        var walker = LeapOver(out var walkerLeft, out var walkerRight);
        // Each group joins one side of the robot, the needle on that side and the same side of the
        // walker, so they respond together.
        Touches.PlayInTurn(course, [[left, needles[0], walkerLeft], [right, needles[1], walkerRight]]);
        WarmUp(desk, body);
        Lead(robot.Get<RoboController>()!);
        Lead(walker);
    }

    // A spotlight on the ground moves with the line.
    private void FollowWithLight()
    {
        var light = new SceneObject("Spotlight", course.Root);
        light.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(3, 0, 60), new(0, -Depth - 0.39f, 9)));
        // One swell takes two beats, so the count is half the number of beats in the song. The
        // cast drops an incomplete last swell: 101 beats give 50.
        light.Part("Beats", default).Beats(0, 2 * course.Beat, (int)(course.Song.End / course.Beat / 2), new(1.14f, 1, 1.14f))
            .Glow(default, 52, paints.Spot, tilt: 90);
    }

    // Searchlights swing behind the robot.
    private void SwingBeams(SceneObject desk)
    {
        // The first lights go on when everybody begins the song, and out before the tall valves appear.
        foreach (var (from, to) in new[] { (course.Beat, course.Phrase(2) - 0.9), (course.Phrase(6), course.Song.End + 8) })
            foreach (var (i, angle) in new[] { -52, -26, 0, 26, 52 }.Index())
                desk.Part("Searchlight", new(0.16f * angle, 2, 14 + 0.1f * i)).Flows(from + i * course.Beat, 0.5f, isUpwards: true, Ease.OutQuad)
                    .Part("Goes out", default).Shrinks(to, new(1, 0.01f, 1), 0.7f)
                    .Part("Swings", default, new(0, 0, -angle)).Sways(from, 2 * course.Beat, (int)((to - from) / course.Beat / 2), new(0, 0, i % 2 == 0 ? 11 : -11))
                    .Wedge(130, 22, paints.Beam);
    }

    // Loudspeakers rise beside the robot and pulse with the bass.
    private void StackSpeakers(SceneObject desk)
    {
        const float width = 11, height = 10;
        // The speakers start to rise at phrase 6, so earlier bass notes would only move cones that
        // nobody sees.
        PlayedNote[] bass = [.. course.Song.Played("bass").Where(note => note.Time > course.Phrase(6))];
        foreach (var (i, side) in new[] { -1, 1, -1, 1 }.Index())
        {
            // The four boxes come up one beat apart, left and right in turn. They start 30 lower,
            // which is more than the 20 that a finished stack measures.
            var tower = desk.Part("Speakers", new(13.6f * side, 0, 6)).Rises(course.Phrase(6) + i * course.Beat, new(0, -3 * height, 0), 0.8f);
            // The integer division gives level 0 to the first pair and level 1 to the second, so
            // the boxes are centred at heights 5 and 15.
            var box = tower.Part("Box", new(0, (i / 2 + 0.5f) * height, 0));
            var body = box.Part("Body", default);
            body.Add<StaticObjectsContainer>();
            body.Solid("Cube", default, new(width, height - 0.3f, 5), paints.Parts.Case);
            // The front of the box lies at -2.5. Every further disc is smaller and 0.1 closer to
            // the viewer, so that a ring of the previous one remains visible.
            Disc(body, -2.6f, 8.8f, paints.Parts.Metal);
            Disc(body, -2.7f, 8, paints.Parts.Ink);
            var cone = box.Part("Cone", default).Answers(bass,
                static cone => (cone.move, cone.stretch, cone.attack, cone.release) = (new(0, 0, -1.4f), new(1.1f, 1.1f, 1), 0.05f, 0.3f));
            cone.Add<StaticObjectsContainer>();
            Disc(cone, -2.8f, 6.4f, paints.Parts.Fire);
            Disc(cone, -2.9f, 5.8f, paints.Can);
            cone.Solid("Sphere 12", new(0, 0, -2.9f), new(2.8f, 2.8f, 1.6f), paints.Parts.Metal);
        }

        // Inside this method, this function hides the Disc of the class, which lays discs flat on
        // the ground. Here they are turned to face the viewer.
        static void Disc(SceneObject part, float ahead, float broad, Material paint) =>
            part.Solid("Cylinder 24", new(0, 0, ahead), new(broad, 0.1f, broad), paint, new(90, 0, 0));
    }

    // The robot grows, bends over the course and hits the ground.
    private void BowDown(SceneObject desk, SceneObject robot)
    {
        const float lean = 58, look = 42, reach = 44;
        var climax = course.Phrase(6);
        var seconds = course.Beat;
        var stands = Hop(desk);
        // The legs hang beside the bow and not inside it, so they leap with the robot but stay
        // upright while it leans.
        AddLegs(stands.Part("Legs", default).Grows(climax, seconds));
        // The part rests in its final pose, and Lean gets the opposite angle to start from. Until
        // the climax, -58 and 58 cancel, and the robot stands straight.
        Lean(stands.Part("Bow", default, new(-lean, 0, 0)), new(lean, 0, 0))
            .Part("Growth", default).Swells(climax, seconds, 1, new(1.08f))
            .Take(robot);
        robot.Transform.LocalScale = new(1.2f);
        // The head bends back, so that the face stays turned to the player.
        var body = robot.Child("Body")!;
        // The head inherits the bow, so -58 and 42 leave it tilted by only -16 degrees. The
        // lights, eyelids and smile are added to the returned part and therefore turn with the
        // face.
        var head = Bend(body.Child("Head")!, new(look, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            // The shoulders are wide enough to keep the arms visible beside the head.
            var shoulder = body.Child(side < 0 ? "Left" : "Right")!;
            var arm = Bend(shoulder, new(reach, 0, 6 * side));
            arm.Transform.LocalPosition = new(0.34f * side * StageSize, 0, 0);
            // This is added after Bend has moved the children, so the cylinder stays on the
            // shoulder and does not turn with the arm.
            shoulder.Solid("Cylinder 10", new(0.1f * side * StageSize, 0, 0), new Vector3(0.4f, 1, 0.4f) * StageSize, paints.Parts.Metal, new(0, 0, 90));
        }

        ShineAhead(desk, head);
        Blink(head, StageSize);

        // The smile begins when the bow is complete, and ends at the moment when Lead starts the
        // cheer.
        Smile(desk, head, StageSize, climax + seconds, course.Song.End - 0.2);

        course.Put(Moods.Quake(climax + seconds, 0.5f, 0.5f), course.On(climax));
        foreach (var i in new[] { 0, 1, 2 }) SendWave(climax + seconds + 0.16 * i);
        // More rings of light before the finish.
        foreach (var bar in new[] { 45, 46, 47, 47.5 }) SendWave(course.Bar(bar));

        SceneObject Bend(SceneObject joint, Vector3 angles)
        {
            // The children are copied before the new part is added, or it would be among the parts
            // that it has to take.
            SceneObject[] parts = [.. joint.Children];
            var bent = Lean(joint.Part("Bent", default, angles), -angles);
            foreach (var part in parts) bent.Take(part);
            return bent;
        }

        SceneObject Lean(SceneObject part, Vector3 back) =>
            part.Unfolds(climax, back, seconds, Ease.InQuad);
    }

    // Lets a robot smile between two times. The smile covers its normal mouth.
    private void Smile(SceneObject piece, SceneObject head, float size, double from, double to)
    {
        var smile = head.Part("Smile", new Vector3(0, 0.34f, -0.7f) * size);
        // The dark plate hides the mouth below it. The smile lies 0.03 of the size in front, so
        // that the two surfaces do not coincide.
        smile.Solid("Cube", default, new Vector3(0.7f, 0.22f, 0.02f) * size, paints.Parts.Ink);
        smile.Board(SmileShape, new(0, 0, -0.03f * size), size, size, 0.02f * size, paints.Parts.Heart);
        piece.SwitchesOn(smile, from, to);
    }

    // The eyelids of a robot close for a moment every two bars.
    private void Blink(SceneObject head, float size)
    {
        // Answers expects notes, so each blink is a made-up note at full strength. Only its time
        // matters here, and `every` sets the distance between blinks to seven beats.
        var lids = head.Part("Eyelids", new Vector3(0, 0.93f, -0.7f) * size)
            .Answers(course.Beats(3, course.Song.End, every: 7).Select(static time => new PlayedNote(time, 60, 1)), static lids =>
                (lids.stretch, lids.attack, lids.release) = (new(1, 1200, 1), 0.06f, 0.16f));
        // Open lids are almost flat. The stretch of 1200 turns 0.0005 into 0.6 of the cube's
        // height. A scale of zero could not be stretched at all.
        lids.Transform.LocalScale = new(1, 0.0005f, 1);
        foreach (var side in new[] { -1, 1 })
            lids.Solid("Cube", new Vector3(0.4f * side, 0, 0) * size, new Vector3(0.5f, 1, 0.02f) * size, paints.Parts.Ink);
    }

    // While the stage is dark, the robot's eyes glow and light the ground ahead of the line.
    private void ShineAhead(SceneObject desk, SceneObject head)
    {
        var (from, to) = (course.Bar(41) + course.Beat, course.Bar(45) - course.Beat);
        var ground = new SceneObject("Headlights", course.Root);
        // The pools follow the line on their own, so they stay on the ground while the head bends
        // and leaps.
        ground.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(2, 0, 60), new(0, -Depth - 0.3f, 11)));
        foreach (var side in new[] { -1, 1 })
        {
            var eye = head.Part("Headlight", new Vector3(0.43f * side, 0.9f, -0.8f) * StageSize);
            eye.Glow(default, 13, paints.Parts.Light, paints.Parts.Glow with { A = 0.8f }, tilt: 0);
            desk.SwitchesOn(eye, from, to);
            var pool = ground.Part("Pool", new(8 * side, 0, 0));
            // Each pool starts 8 to its side and moves 9 towards the other one, so both cross the
            // middle by 1. Eight moves of two beats fill sixteen beats.
            pool.Part("Searches", default).Floats(from, 2 * course.Beat, 8, new(-9 * side, 0, 6)).Glow(default, 24, paints.Parts.Light, paints.Parts.Glow with { A = 0.9f }, tilt: 90);
            ground.SwitchesOn(pool, from, to);
        }
    }

    // Adds the legs on which the robot stands while it bows.
    private void AddLegs(SceneObject legs)
    {
        foreach (var side in new[] { -1, 1 })
        {
            legs.Solid("Cylinder 10", new(5.4f * side, 5, -9), new(2.2f, 12, 2.2f), paints.Parts.Metal, new(0, 0, 10 * side));
            legs.Solid("Cylinder 10", new(6.2f * side, 1.4f, -9), new(2.8f, 1.2f, 2.8f), paints.Parts.Case, new(0, 0, 10 * side));
            legs.Solid("Sphere 12", new(6.5f * side, 0, -10.4f), new(4.2f, 3.4f, 6.4f), paints.Parts.Alarm);
        }
    }

    // The robot leaps from side to side, and dives before the finish.
    private SceneObject Hop(SceneObject desk)
    {
        // Each leap is nested in the previous one, so the ways add up. The robot stands at -3.5,
        // then at 3.5, and finally in the middle again, but 4 closer to the line.
        var (seconds, part) = (course.Beat, desk);
        foreach (var (bar, way) in new[] { (39, new Vector3(-3.5f, 0, 0)), (41, new(7, 0, -2)), (43, new(-3.5f, 0, -2)) })
        {
            // The leap starts two beats before the landing. The jump uses one beat to go up and
            // one to come down, so quake and rings coincide with the feet touching the ground.
            var lands = course.Bar(bar);
            part = part.Part("Leaps", default).Floats(lands - 2 * seconds, 2 * seconds, 1, way)
                .Part("Jumps", default).Floats(lands - 2 * seconds, seconds, 2, new(0, 4, 0), Ease.OutQuad);
            course.Put(Moods.Quake(lands, 0.35f, 0.4f), course.On(lands));
            foreach (var i in new[] { 0, 1 }) SendWave(lands + 0.16 * i);
        }

        return part;
    }

    // Adds a ring of light that spreads over the ground. Its middle is where the line arrives `later` seconds after `time`.
    private void SendWave(double time, double later = 2)
    {
        // The line needs `later` seconds to get there, so it meets the ring after it has spread.
        // The limit keeps late rings on the course: one sent a second before the end lies at the
        // end, not a second beyond it.
        var middle = course.Put(new SceneObject("Wave"), course.On(Math.Min(time + later, course.Song.End)).Straight.Up(0.34f - Depth));
        var ring = middle.Solid("Ripple 40", default, new(74, 1, 74), paints.Wave);
        // The ring spreads from 4 to the size given above, which is read back from its transform.
        // That size therefore has to be set before this animator is added.
        ring.Add<LocalScaleAnimator>(runs =>
        {
            runs.TriggerTime = (float)time;
            runs.duration = 1.4f;
            runs.ease = Ease.OutQuad;
            (runs.DisableRendB4Anim, runs.DisableRendAftAnim, runs.RetriggerOnCheckpoints) = (true, true, false);
            (runs.ovverideStartValue, runs.StartScale) = (true, new(4, 1, 4));
            (runs.EndValueType, runs.End) = (AnimationEndValueType.NEW, ring.Transform.LocalScale);
        });
        // The ring is dark after 1.35 seconds, just before the spread of 1.4 seconds ends and its
        // renderer is switched off.
        ring.Lights(time, Color.Black, 1.35f);
    }

    // Adds the bars of the equaliser, which rise with the notes.
    private void RaiseBars(SceneObject wall)
    {
        const int count = 15, first = 2;
        const float apart = 3.6f, low = 5, reach = 3.5f;
        PlayedNote[] notes = [.. new[] { "bass", "clavinet", "brass" }.SelectMany(course.Song.Played)];
        // The notes must not be empty, because Min and Max need at least one, and they must
        // contain two different pitches, because PlaceOf divides by their distance.
        var (lowest, highest) = (notes.Min(static note => note.Pitch), notes.Max(static note => note.Pitch));
        for (var i = 0; i < count; i++)
        {
            // The strength of the note is replaced by its closeness to this bar. A note at place 7
            // gives bar 7 the strength 1, bar 8 about 0.71 and bar 10 about 0.14, while bar 11
            // falls below the limit and ignores it.
            var heard = notes.Select(note => note with { Strength = 1 - MathF.Abs(PlaceOf(note) - i) / reach })
                .Where(static note => note.Strength > 0.1f).ToList();
            foreach (var side in new[] { -1, 1 })
                wall.Part("Bar", new(side * (i + first) * apart, -17, Distance + 3)).Answers(heard, static bar =>
                {
                    // The cube stands on the origin of its part, so the stretch only raises its
                    // top, from 5 to 27 at full strength.
                    bar.stretch = new(1, 5.4f, 1);
                    bar.attack = 0.12f;
                    bar.release = 1.3f;
                })
                    .Solid("Cube", new(0, low / 2, 0), new(apart * 0.74f, low, 0.1f), paints.Bars);
        }

        // Maps the lowest pitch to bar 0 and the highest to bar 14. Between pitches 40 and 68, for
        // example, 54 gets place 7. The result may lie between two bars.
        float PlaceOf(PlayedNote note) => (count - 1f) * (note.Pitch - lowest) / (highest - lowest);
    }

    // Lights a row of small valves, one after another.
    private void WarmUp(SceneObject desk, SceneObject body)
    {
        var row = desk.Part("Fires", default);
        foreach (var (i, place) in new[] { -2.4f, -1.9f, -1.4f, 1.4f, 1.9f, 2.4f }.Index())
        {
            var valve = Amplifier.Valve(0.3f * StageSize, paints.Parts, isWarm: true);
            valve.Transform.LocalPosition = new Vector3(place, 1.3f, -1.3f) * StageSize;
            body.Take(valve);
            var fire = valve.Child("Play")!;
            // The glowing part leaves the valve, which lies among the static objects of the body,
            // and joins the row, whose children can then swell one by one.
            fire.SetParent(row);
            fire.Child("Warm")!.Grows(course.Bar(2) + i * course.Beat, 0.4f);
        }

        // The row has to be complete at this point, because the swells are meant for the fires
        // that the loop has put there.
        row.AddSwells(1.35f).PlayInTurn(desk, course.Beats(course.Phrase(2), course.Phrase(4), every: 2));
    }

    // The robot idles in the quiet phrases, dances in the others, and cheers at the finish.
    private void Lead(RoboController robot)
    {
        var stage = robot.SceneObject;
        stage.Calls(0, robot, nameof(robot.InitEvents), nameof(robot.InitEvents));
        foreach (var (time, kind) in course.Song.Phrases)
        {
            var figure = kind switch
            {
                PhraseKind.Intro or PhraseKind.Bridge => RoboAnimation.idle,
                _ => RoboAnimation.move
            };
            // A TimeAnimator has a single trigger time, so every phrase gets its own object. The
            // chosen animation stays until the next moment switches it.
            new SceneObject("Moment", stage)
                .Add<TimeAnimator>(moment => moment.TriggerTime = (float)time)
                .OnTriggered.Wire(robot, nameof(robot.SwitchAnimation), (int)figure);
        }

        new SceneObject("Moment", stage)
            .Add<TimeAnimator>(moment => moment.TriggerTime = (float)course.Song.End - 0.2f)
            .OnTriggered.Wire(robot, nameof(robot.SwitchAnimation), (int)RoboAnimation.cheer);
    }
}
