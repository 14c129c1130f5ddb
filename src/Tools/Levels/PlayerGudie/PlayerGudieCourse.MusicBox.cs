using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The finish, with a large drawing of a music box.
internal sealed partial class PlayerGudieCourse
{
    // The distance from the finish to the box, in world units.
    private const float BoxAhead = 6;

    // Builds the finish: the music box, and a star that turns golden after a perfect run.
    private void Finish()
    {
        var end = course.Song.End;
        BuildMusicBox(end);
        // Keep the ground in front of the music box free.
        foreach (var x in new[] { -9, 9 }) KeepFree(course.On(end).Place + new Vector3(x, -PathHeight, -2));

        var seal = new SceneObject("Seal");
        var (drawn, golden) = (seal.Part("Drawn", default), seal.Part("Golden", default));
        golden.Solid("Star 5", new(0, 0.4f, 0), new(5, 0.8f, 5), paints.Sun, new(0, 54, 0));
        drawn.Take(golden.Strokes(paints.Chalk));
        golden.IsActive = false;
        var change = seal.Part("Change", default);
        change.IsActive = false;
        change.Add<PerfectObjectChanger>(changer =>
        {
            changer.refreshAutomaticaly = true;
            changer.refreshForCurrentRun = true;
            changer.normalObject = drawn;
            changer.perfectObject = golden;
        });
        var reveal = seal.Add<TimeAnimator>(reveal => reveal.TriggerTime = (float)end + 0.5f);
        reveal.OnTriggered.Wire(change.Transform, "IsActive", true);
        reveal.OnReseted.Wire(change.Transform, "IsActive", false);
        reveal.OnReseted.Wire(golden.Transform, "IsActive", false);
        reveal.OnReseted.Wire(drawn.Transform, "IsActive", true);
        var place = new Vector3(8, -PathHeight, -3.5f);
        course.TryTake(course.On(end).Place + place, 3, 0);
        course.Put(seal, course.On(end).Straight.Moved(place.X, place.Z).Up(place.Y));
    }

    // Reserves the free ground around a point in small pieces, because the path may run through it.
    private void KeepFree(Vector3 middle)
    {
        const float reach = 7, piece = 1;
        for (var x = -reach; x <= reach; x += 2 * piece)
            for (var z = -reach; z <= reach; z += 2 * piece)
                if (x * x + z * z <= reach * reach) course.TryTake(middle + new Vector3(x, 0, z), piece, 0);
    }

    private void BuildMusicBox(double end)
    {
        var place = new Vector3(0, -PathHeight, BoxAhead);
        foreach (var x in new[] { -12, -8, 8, 12 })
            foreach (var z in new[] { 0, 7 }) course.TryTake(course.On(end).Place + place + new Vector3(x, 0, z), 3.6f, 0);
        var spot = course.On(end).Straight.Moved(place.X, place.Z).Up(place.Y);
        var box = DrawMusicBox().Draw(course.Bar(31) - beat, course.Bar(32), course.Bar(33), paints.Outline, paints.BlankPaper, BigPencil()).Within(course.Bar(31), end + 8);
        box.Transform.LocalScale = new(0.78f);
        course.Put(box, spot);
        var pictures = CollectPictures(end);
        // An upright window shows the whole sheet at this size.
        pictures.Transform.LocalScale = new(0.82f);
        course.Put(pictures, spot);
        course.Put(SendNotes(end), spot);
    }

    // All earlier drawings return, one on each beat, and stand around the music box on one large sheet.
    private SceneObject CollectPictures(double end)
    {
        const float half = 16, height = 30;
        var (line, paper) = (paints.Outline, paints.BlankPaper);
        var whole = new SceneObject("Large picture");
        var sheet = new CrayonDrawing();
        sheet.Plate(sheet.Joint(0, 0), paints.Crayon("FFEFB0"), (-half, -0.5f), (-half, height), (half, height), (half, -0.5f));
        var from = course.Bar(31) - beat;
        whole.Part("Sheet", new(0, 0, 4)).Take(sheet.Draw(from, from + 0.2, from + 1, line, paper));
        (CrayonDrawing Drawing, float X, float Y, float Size, float Turn)[] pictures =
        [
            (DrawElephant(), -11.2f, 0.5f, 0.58f, 0),
            (DrawRocket(), 0, 13.5f, 0.8f, 0),
            (DrawDuck(), 11.6f, 0.5f, 0.53f, 0),
            (BuildWhale(0.12f), -14.5f, 21, 0.4f, -65),
            (DrawOctopus(), -10, 10.4f, 0.6f, 0),
            (DrawMoon(isTipping: false), 10.4f, 10, 0.62f, 0),
            (DrawGoldenKey(), 10.4f, 20.4f, 0.58f, 0),
        ];
        foreach (var (i, (drawing, x, y, size, turn)) in pictures.Index())
        {
            var time = from + i * beat;
            var place = whole.Part("Picture", new(x, y, 3), new(0, 0, turn));
            place.Transform.LocalScale = new(size);
            place.Take(drawing.Draw(time, time + 0.4, time + 0.8, line, paper).Within(time, end + 8));
        }

        return whole;
    }

    // Notes rise from the music box after the last note of the song.
    private SceneObject SendNotes(double end)
    {
        const int count = 9;
        var notes = new SceneObject("Notes");
        for (var i = 0; i < count; i++)
        {
            var rises = end + 0.12 * (i * 4 % count);
            var note = notes.Part("Rises", new(2.9f * (i - (count - 1) / 2f), PathHeight + 1, -2)).Grows(rises, 0.4f)
                .Part("Leaves", default).Leaves(rises, new(2 * Any(i, 3) - 1, 24, 0), 4.5f, Ease.InOutSine)
                .Part("Sways", default).Sways(end, beat / 2, 12, new(0, 0, 16));
            note.Take(Motifs.Note(i % 2 == 0 ? paints.Sun : paints.White, paints.Accent));
        }

        return notes;
    }
}
