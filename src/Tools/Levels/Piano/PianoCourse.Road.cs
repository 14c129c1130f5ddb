using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The path, which climbs with the leaps of the tune and falls with its runs, and the views of the camera.
internal sealed partial class PianoCourse
{
    private const float MistFrom = 32;
    private const float MistTo = 100;

    // The length in world units of the carpet that leads from the stage to the conductor.
    private const float CarpetLength = 34;

    // The times in seconds at which the floor steps down, and at which it ends above the deepest part of the piano.
    private (double Step, double End) Floors => (course.Bar(27) + 0.05, course.Bar(28) + 0.28);

    private void LayPath()
    {
        course.Ground = paint.White;
        views.Set(course);
        course.UsesCameraView = true;
        LiftMist();
        CircleTheFall();
        course.Floor(0, width: 3.05f, thickness: 0.6f);
        Fly(0, Floors.Step);
        course.Floor(Floors.Step, drop: 1.8f);
        course.Floor(Floors.End, drop: 8.8f);
        Fly(Floors.End, course.Phrase(10));
        CarryOverKeys();
        Fly(course.Phrase(11), course.Phrase(12));
        course.Floor(course.Phrase(12), width: 3.4f);
        Fly(course.Phrase(12), song.End);
        course.HasGoldenGate = false;
        course.StageLength = CarpetLength;
    }

    // White gloves reach out of the piano and lift the line over the keys, from hand to hand.
    private void CarryOverKeys()
    {
        const double lead = 3.2, rest = 1.5;
        // Both ends lie on straight parts, so that late taps still find ground at the corners.
        var from = course.Bar(38) + course.Beat + 0.25;
        var top = course.Bar(39) + course.Beat;
        var to = course.Phrase(11) - 0.5;
        course.Raise(from, to, (top - 0.6, 8), (top + 0.4, 8.5f), (to - 0.5, 0));
        course.RaisedTailTime = (float)rest;
        var carrier = new Carrier(paint.Conductor);
        foreach (var (i, plank) in course.LayPlanks(from, to, paint.Path, length: 5, gap: 0.3f).Index())
        {
            var time = plank.Transform.LocalPosition.Z / CourseWay.Ahead(1);
            var held = plank.Held("Carried").Comes(time - lead, new(0, -26, 0), 0.8f);
            held.Held("Sinks").Leaves(time + rest, new(0, -26, 0), 0.7f);
            held.Take(carrier.Build(i % 2 == 0 ? -1 : 1, course.RaisedAt(time) + 1.4f));
        }
    }

    // Lets the line fly with the leaps of the tune between two times.
    private void Fly(double from, double to)
    {
        foreach (var leap in leaps.Flights.Where(leap => leap.Note > from && leap.Note < to))
            course.Jump(leap.Starts, leap.Seconds, leap.Height, PianoShow.ThrowerTime, leap.Climb);
    }

    // Returns the views of the camera, most of which begin with a phrase of the song.
    private Views ListViews()
    {
        View[] all =
        [
            (0, new(-19, 0, 0), 1.5f), (2, new(-24, 0, 0), 1.8f),
            // A low view of the conductor, between whose feet the line passes.
            (course.Phrase(2), new(-29.5f, 0, 0), 1.72f), (course.Phrase(3) - 0.4, new(-16, PianoStage.Bass, 0), 1.8f),
            // A view of the keys from above. Before the crown, the camera turns towards the corner behind the crown.
            (course.Phrase(4) - 0.6, new(40, 22, 0), 2.2f), (song.Crowns[0] - 2.1, new(38, -14, 0), 2.6f), (course.Phrase(5), new(-27, 0, 0), 1.6f),
            (course.Phrase(6) - 0.6, new(-17, PianoStage.Moon, 0), 1.9f), (course.Phrase(7) - 1.4, new(-14, 34, 0), 2.1f),
            (Floors.End + 2.5, new(-27, PianoStage.Rise, 0), 1.6f),
            (course.Phrase(9) - 0.6, new(-23, 0, 0), 1.7f), (course.Phrase(10) - 0.6, new(-31, PianoStage.Carried, 0), 1.78f),
            (course.Phrase(11) - 0.6, new(-25, 0, 0), 1.65f), (course.Phrase(12) - 0.6, new(-18, 0, 0), 2.1f),
        ];
        return new(2, all);
    }

    // While the line falls, the camera goes once around it.
    private void CircleTheFall()
    {
        course.StepBack(Floors.End, 1.6f, 1.2f);
        course.Put(new SceneObject("Circle"), course.On(Floors.End)).Add<Cam360o>(circle =>
        {
            circle.TriggerTime = (float)Floors.End + 0.05f;
            circle.duration = 2.35f;
            circle.RetriggerOnCheckpoints = false;
        });
    }

    // Moves the mist away while the camera is so high up that the mist would cover everything.
    private void LiftMist()
    {
        var above = course.Phrase(4) - 0.6;
        var inside = course.Phrase(5) + 0.4;
        course.Put(Moods.Fog(above, 100, 200, 1), course.On(above));
        course.Put(Moods.Fog(inside, MistFrom, MistTo, 1.4f), course.On(inside));
    }
}
