using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The first page shows the gap, and the last one fills it.
internal sealed partial class PlayerGudieCourse
{
    // The walrus hides its gap, and then sees it in a mirror, which it holds up. A pencil begins to draw a tusk.
    private void ShowTheGap(SceneObject page)
    {
        var (looks, draws) = (course.Bar(3), course.Bar(4));
        var shy = page.Part("Shy", default).Shown(0, looks);
        Appear(0, 0.9, walrus.AddBroadBody);
        Appear(1, 0.5, head => walrus.AddHead(head, Walrus.Mood.Sad));
        Appear(3, 0.7, walrus.AddHidingFlipper);

        var mirror = AddPicture(page, paints.Yellow, looks, draws);
        Put(mirror, 0, 0.88f, -0.4f, 5, 0, drawing => drawing.AddMirror(paints));
        AddFace(new(mirror, -0.6f, new(-0.4f, 6)), Walrus.Mood.Amazed, new(0.01f, -0.3f));
        foreach (var side in Pages.Sides) Put(mirror, 2, 1, 11 * side, -2, -9 * side, brush => brush.AddToothbrush(paints));
        Put(mirror, 5, 1.1f, 0.1f, 1.7f, 0, walrus.AddHidingFlipper);

        var near = AddPicture(page, paints.Snout, draws);
        var pose = new Pose(near, 1.2f, new(0.4f, 5.6f));
        Draw(pose.At(0), pose.Size, walrus.AddBroadBody);
        AddFace(pose, Walrus.Mood.Amazed, new(0.3f, -0.4f));
        // The pencil draws a pair of dashes in each beat.
        const int pairs = 4;
        var pencil = Place(near, 5, 1, 2.8f, 1.7f);
        for (var i = 0; i < pairs; i++)
        {
            var time = draws + i * beat;
            Draw(pose.Gap().Part("Dashes", new(0, 0, -4)).Shown(time), pose.Size, dashes => Walrus.AddDashes(dashes, i));
            if (i > 0) pencil = pencil.Steps(new(0, -1.5f, 0), time);
        }

        Draw(pencil.Part("Pencil", default, new(0, 0, -161)), 1, drawing => drawing.AddPencil(paints));

        // Adds a drawing that appears bit by bit.
        void Appear(int near, double done, Action<CrayonDrawing> add)
        {
            var drawing = new CrayonDrawing(paints);
            add(drawing);
            Place(shy, near, 1, 0, 4.6f).Take(drawing.Draw(-1, -0.5, done));
        }
    }

    // The walrus has crashed beside the line. It finds the line, and its gap lands on the end of it. The line becomes its second tusk.
    private void FindTheLine(SceneObject page)
    {
        // The last picture lies in front of the path.
        const int near = 8;
        // The last picture begins shortly before the last note, and stands still when the note sounds.
        var (rises, end) = (course.Bar(31), course.Song.End - 0.1);
        AddCrash(AddPicture(page, paints.Yellow, 0, rises));
        AddFall(AddPicture(page, paints.Blue, rises));
        var last = course.AddPage(end, end + 60, paints.Paper, near);
        AddGround(last, paints.Yellow);
        AddFall(last.Part("Last", default).Floats(end, 0.12f, 1, new(2.3f, 4.4f, 0), Ease.OutCubic), end + 0.3);
        // Wide windows show rabbits that are glad, too.
        foreach (var side in Pages.Sides) Put(last, 3, side, 12.6f * side, -2.4f, -5 * side, rabbit => rabbit.AddRabbit(paints, hasCarrot: side < 0));
        last.Within(end, end + 60);
    }

    // The walrus sticks in the ground. The rocket flies on.
    private void AddCrash(SceneObject picture)
    {
        var rocket = picture.Part("Leaves", default).Floats(course.Bar(30), 3, 1, new(3, 2, 0), Ease.Linear);
        Put(rocket, 0, -0.4f, 3.2f, 5.2f, 56, drawing =>
        {
            drawing.AddFire(paints, 6);
            drawing.AddRocket(paints);
        });
        Put(picture, 1, -0.38f, -1.1f, 2.1f, -78, walrus.AddShort);
        Put(picture, 2, -0.38f, -1.1f, 2.1f, -78, muzzle => walrus.AddSideMuzzle(muzzle, paints.Snout));
        Put(picture, 3, 1, -1, -0.6f, 0, ground => ground.AddCrackedGround(paints));
        foreach (var (x, y, size) in new[] { (9.6f, 1, 0.7f), (-11.6f, 0.8f, 0.8f) })
            Put(picture, 4, size, x, y, 0, dust => dust.AddSmoke(paints, paints.Paper));
    }

    // Adds the walrus that reaches for the line. After its landing, it laughs at the time `laughs`, or never if this is 0.
    private void AddFall(SceneObject page, double laughs = 0)
    {
        var lands = course.Song.End - beat;
        // At this place, the gap reaches the end of the line.
        var figure = page.Part("Falls", new(-2.3f, -0.4f, 0)).Rises(lands, new(2.3f, 5, 0), beat, Ease.InQuad)
            .Part("Grows", default).Stretches(lands, new(0.75f, 0.75f, 1), beat, Ease.InQuad);
        // The figure is small at first, so its lines are thicker.
        var size = laughs > 0 ? 1 : 0.75f;
        Draw(Place(figure, 0), size, body => walrus.AddBody(body, paints.Skin, 14));
        if (laughs > 0)
        {
            Draw(Place(figure, 1), size, head => walrus.AddHead(head, laughs: laughs));
            return;
        }

        Draw(Place(figure, 1), size, head => walrus.AddHead(head, Walrus.Mood.Amazed, gaze: new(-0.1f, -0.5f)));
        var reaches = Place(figure, 3).Part("Reaches", default).Leaves(lands, new(9, -4, 0), 0.3f).Sways(0, beat, -1, new(0, 0, 3));
        Draw(reaches, size, walrus.AddReachingFlipper);
    }
}
