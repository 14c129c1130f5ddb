/*
 * Builds meters whose columns of lights stretch with the notes they are given. LineUpTheMeters
 * fills rows along phrase 4 wherever there is room, and RaiseTheLastMeters sets pairs around the
 * finish. Both choose a place, a time to come and go, and the notes, and leave the building and
 * animating to RaiseMeter.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// A city of level meters on both sides of the walking robot. Those on the left rise with the piano, and those on the right with the brass.
internal sealed partial class AllAboutUsCourse
{
    private void LineUpTheMeters()
    {
        const float near = 22, apart = 8.5f;
        const int rows = 3;
        var (from, to) = (course.Phrase(4), course.Phrase(5));
        foreach (var (side, voice) in new[] { (-1, "piano"), (1, "brass") })
        {
            PlayedNote[] notes = [.. course.Song.Played(voice).Where(note => note.Time > from && note.Time < to)];
            foreach (var (i, time) in course.Beats(from + 2, to + 1, every: 3).Index())
                for (var row = 0; row < rows; row++)
                {
                    // Rows step outwards and ahead together: row 0 is 22 units from the averaged
                    // path, row 2 is 39 units away and 6 further ahead.
                    var place = new Vector3(course.Way.MeanX(time, 12, 0.1) + side * (near + apart * row), -Depth, CourseWay.Ahead(time) + 3 * row);
                    if (!course.TryTake(place, 3, 0)) continue;
                    // Neighbouring meters show different notes, so that the lights run along the rows.
                    RaiseMeter(place, Math.Max(from - 0.6 + i * course.Beat / 2, time - 8), LeapsAway, notes.Where((_, note) => note % 3 == (i + row) % 3));
                }
        }
    }

    // At the end, piano and brass agree, and the meters on both sides of the mouth rise together.
    private void RaiseTheLastMeters()
    {
        const int count = 4;
        PlayedNote[] notes = [.. new[] { "piano", "brass" }.SelectMany(course.Song.Played).Where(note => note.Time > course.Phrase(7))];
        var middle = course.On(course.Song.End).Place with { Y = -Depth };
        for (var i = 0; i < count; i++)
            foreach (var side in new[] { -1, 1 })
            {
                // The pairs form an arc: pair 0 stands 19 units to the side and 9 beyond the
                // finish, pair 3 stands 41.5 to the side and 3 beyond.
                var place = middle + new Vector3(side * (19 + 7.5f * i), 0, 9 - 2 * i);
                // Claims the place without a test, so unlike in the rows above no meter is skipped
                // here.
                course.KeepFree(place, 3.5f, course.Song.End);
                RaiseMeter(place, course.Bar(46) + i * course.Beat, course.Song.End + 60, notes);
            }
    }

    private void RaiseMeter(Vector3 place, double comes, double goes, IEnumerable<PlayedNote> notes)
    {
        const float width = 4.4f, step = 1.15f;
        const int lights = 8;
        const float height = lights * step + 1.2f;
        // Leaving and coming move separate nested parts, so the two animations do not write to the
        // same position. Height is 8 * 1.15 + 1.2 = 10.4, so both offsets put the meter 12.4 units
        // down, with its top below the ground.
        var meter = moving.Part("Meter", place).Part("Leaves", default).Leaves(goes, new(0, -height - 2, 0), 0.7f).Part("Comes", default).Rises(comes, new(0, -height - 2, 0), 0.6f);
        var body = meter.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        body.Solid("Cube", new(0, height / 2, 1), new(width + 1, height, 1.6f), paints.Parts.Case);
        body.Solid("Cube", new(0, 0.3f, 0.6f), new(width + 2.2f, 0.6f, 3.4f), paints.Parts.Metal);
        var column = meter.Part("Lights", new(0, 0.8f, 0))
            .Answers(notes, static lit => (lit.stretch, lit.attack, lit.release) = (new(1, 2.6f, 1), 0.07f, 0.6f));
        // The resting height belongs with the stretch above: 0.38 * 2.6 is about 0.99, so a full
        // answer brings the column close to its built height. Change both together, or the lights
        // outgrow the case.
        column.Transform.LocalScale = new(1, 0.38f, 1);
        column.Add<StaticObjectsContainer>();
        for (var light = 0; light < lights; light++)
            column.Solid("Quad", new(0, (light + 0.5f) * step, 0.1f), new(width, step * 0.72f, 1),
                light < 4 ? paints.Parts.Fire : light < 6 ? paints.Embers[2] : paints.Parts.Alarm);
    }
}
