using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Rows of tall level meters beside the path, whose lights rise with the bass.
internal sealed partial class AllAboutUsCourse
{
    private void LineUpTheMeters()
    {
        const float width = 4.6f, step = 1.5f;
        const int lights = 8;
        var (from, to) = (course.Phrase(4), course.Bar(25));
        PlayedNote[] bass = [.. course.Song.Played("bass").Where(note => note.Time > from - 1 && note.Time < to + 4)];
        foreach (var (i, time) in course.Beats(from + 2 * course.Beat, to + 2 * course.Beat, every: 3).Index())
            // All meters stand on the left, because the camera looks to the left in this phrase.
            foreach (var (row, aside) in new[] { 13, 22, 32 }.Index())
            {
                var place = new Vector3(course.Way.MeanX(time, 12, 0.1) - aside, -Depth, CourseWay.Ahead(time) + 3 * row);
                if (!course.TryTake(place, 3, 0)) continue;
                var meter = moving.Part("Meter", place).Part("Comes", default).Rises(from - 0.6 + i * course.Beat / 2, new(0, -lights * step - 3, 0), 0.6f);
                var body = meter.Part("Body", default);
                body.Add<StaticObjectsContainer>();
                body.Solid("Cube", new(0, (lights * step + 1.4f) / 2, 1), new(width + 1, lights * step + 1.4f, 1.6f), paints.Parts.Case);
                body.Solid("Cube", new(0, 0.4f, 0.6f), new(width + 2.4f, 0.8f, 3.6f), paints.Parts.Metal);
                // Neighbouring meters show different notes, so that the lights run along the rows.
                var column = meter.Part("Lights", new(0, 1, 0)).Answers(bass.Where((_, note) => note % 3 == (i + row) % 3),
                    static lit => (lit.stretch, lit.attack, lit.release) = (new(1, 1.8f, 1), 0.08f, 0.5f));
                column.Transform.LocalScale = new(1, 0.55f, 1);
                column.Add<StaticObjectsContainer>();
                for (var light = 0; light < lights; light++)
                    column.Solid("Quad", new(0, (light + 0.5f) * step, 0.1f), new(width, step * 0.72f, 1),
                        light < 4 ? paints.Parts.Heart : light < 6 ? paints.Parts.Fire : paints.Parts.Alarm);
            }
    }
}
