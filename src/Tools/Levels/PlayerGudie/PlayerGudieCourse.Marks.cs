using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The marks at the player's taps.
internal sealed partial class PlayerGudieCourse
{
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

    // Leaves chalk rings on the path at the player's taps.
    private void AddDots()
    {
        var piece = new SceneObject("Chalk");
        var dots = piece.Part("Dots", default);
        dots.Add<LineCompanion>(hand => (hand.StayConst, hand.offset) = (true, new(0, -0.46f, 0)));
        dots.Add<TapReaggeEffectScript>(taps => taps.scaleFactor = 0);
        var marks = dots.Add<ParticleSystem>(marks =>
        {
            marks.PlaysOnAwake = false;
            marks.SetFlow(rate: 0, max: 100);
            marks.Shape = EmitterShape.Point;
            marks.ParticleMesh = Mesh.Shape("Ripple 24");
            marks.StartAngles = Vector3.Zero;
            marks.SetStart(lifetime: new(60, 60), speed: default, size: new(2.4f, 2.4f));
            marks.SizeOverLife = new([new(0, 0.4f, 0, 40), new(0.01f, 1, 0, 0), new(1, 1, 0, 0)]);
        });
        piece.Add<ResetTriggerTool>().OnReseted.Wire(marks, nameof(marks.Clear));
        course.Put(piece, course.On(0).Straight with { Place = new(0, -50, 0) });
    }
}
