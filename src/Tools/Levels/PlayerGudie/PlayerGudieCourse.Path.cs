using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pencil that draws the path, and the points of the guide.
internal sealed partial class PlayerGudieCourse
{
    // Adds the pencil, whose tip runs along the path ahead of the line.
    private void AddPencil()
    {
        var piece = new SceneObject("Drawing hand");
        var path = course.TraceWay(piece);
        // The pencil starts beside the path and then moves onto it.
        var tip = piece.Part("Tip", new(-6, 0, 4)).Take(Pencil.Build(beat, 14, paints.Violet, paints.Paper, paints.Violet, paints.Skin));
        var drawing = tip.Add<BezierLookAtPath>(hand =>
        {
            hand.path = path;
            hand.playMode = true;
            hand.timeOffset = Lead - 0.1f;
            hand.goToPathSpeed = 60;
        });
        var reset = piece.Add<TimeAnimator>();
        reset.OnReseted.Wire(drawing, nameof(drawing.Reset));
        reset.OnReseted.Wire(drawing, nameof(drawing.Play));
        course.Put(piece, course.On(0).Straight with { Place = default });
    }

    // Marks the first turns, at which a guided run waits for the player's tap.
    private void AddGuidePoints()
    {
        const int count = 4;
        const float reach = 0.7f;
        for (var i = 0; i < count; i++)
        {
            var point = new SceneObject("Guide point");
            point.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(0.4f, 1, 0.4f), true));
            point.Add<GuidePause>(pause => (pause.Count, pause.isFinish) = (i + 1, i == count - 1));
            var tap = course.Song.Taps[i];
            course.Put(point, course.Beyond(tap, reach - course.FloorAt(tap).Width / 2).Up(0.5f));
        }
    }
}
