/*
 * Places flat or small scenery by the path and wires the components that animate it or react to
 * the player. Each method builds a scene object, adds timed parts or components, and hands it to
 * the shared course at a spot derived from a song time. The title and the paint box also reserve
 * their ground through TryTake, while the percentages ask the course for room and record their
 * places in the shared islands list.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The title, the paint box and the percentages on the paper, and the marks at the player's taps.
internal sealed partial class PlayerGudieCourse
{
    private const string Name = "SEGNO";

    /// <summary>
    /// The letters begin to change at 2.9 and take 0.35 seconds, which ends at 3.25, just when the
    /// part called Gone leaves. Keep these numbers in step when one changes.
    /// </summary>
    private void AddTitle()
    {
        const float size = 5.8f, apart = 3.4f;
        var place = new Vector3(4.6f, -PathHeight, 54);
        var title = new SceneObject("Title");
        // The title disappears early, so that the edge of the screen does not cut it off.
        var letters = title.Part("Letters", default).Swells(2.9, 0.35f, 1, new(1, 0.01f, 1), Ease.InBack)
            .Part("Gone", default).Leaves(3.25, default, 0.01f);
        // The letters are centred on the title: for five of them, the factors run from -2 to 2, so
        // the outer ones stand 6.8 units from the middle.
        for (var i = 0; i < Name.Length; i++)
            letters.Part($"{i + 1}", new((i - (Name.Length - 1) / 2f) * apart, 0, 0), new(0, 90, 0))
                .Add<TextMesh>(letter =>
                {
                    letter.Text = $"<b>{Name[i]}</b>";
                    letter.CharacterSize = size;
                    letter.Color = Color.White.WithAlpha(0);
                });
        var rise = title.Add<GameTitleAnimator>(rise =>
        {
            rise.LetterDuration = 1;
            rise.LetterYDuration = 1;
            rise.LetterGap = 0.14f;
            rise.startY = -size / 2;
            rise.endY = size / 2;
            rise.AnimationEase = Ease.OutBack;
        });
        var start = title.Add<TimeAnimator>(start => (start.TriggerTime, start.RetriggerOnCheckpoints) = (0.1f, false));
        start.OnTriggered.Wire(rise, nameof(rise.StartAnimation));
        start.OnReseted.Wire(rise, nameof(rise.ResetAnimations));
        // The title leans back, so that it faces the camera above it.
        title.Transform.LocalEulerAngles = new(40, 8, 0);
        // Reserves one circle for each of the five letters. The range is fixed, so a name of
        // another length needs another range here.
        for (var i = -2; i <= 2; i++) course.TryTake(place + new Vector3(i * apart, 0, 1), 2.2f, 0);
        course.Put(title, course.On(0).Straight with { Place = place });
    }

    // Lays a paint box beside the start.
    private void LayOutPaints()
    {
        var box = new SceneObject("Paint box");
        box.Solid("Cube", new(0, 0.3f, 0), new(6, 0.6f, 4.2f), paints.White);
        Material[] pans = [paints.Roof, paints.Sun, paints.Meadow, paints.Water, paints.Accent, paints.Leaf];
        // Two rows of three pans: i = 4 gives column 0 in the second row. A seventh pan would land
        // on the fourth.
        foreach (var (i, paint) in pans.Index())
            box.Solid("Cylinder 20", new(1.85f * (i % 3 - 1), 0.62f, i < 3 ? 0.95f : -0.95f), new(1.5f, 0.1f, 1.5f), paint);
        var brush = box.Part("Brush", new(3.9f, 0.3f, -0.4f), new(90, -14, 0));
        brush.Solid("Prism 6", default, new(0.35f, 4.4f, 0.35f), paints.Roof);
        brush.Solid("Cone 6", new(0, 2.8f, 0), new(0.55f, 1.3f, 0.55f), paints.Sun);
        box.Casts(5, 1.4f, paints.Shade);
        var spot = course.On(0).Straight.Moved(5.4f, -3).Up(-PathHeight);
        course.TryTake(spot.Place, 3.6f, 0);
        course.Put(box, spot.Turned(-10));
    }

    private void AddPercents()
    {
        for (var i = 1; i < 10; i++)
        {
            // The marks divide the song's time, not the path's length. If FindRoom returns null,
            // the mark goes to the ground beside the path on the same side, so none is left out.
            var time = course.Song.End * i / 10;
            var spot = course.FindRoom(time, i % 2 == 0, 2.2f, 0) ?? course.OnGround(time, i % 2 == 0, 3);
            // The enum value is one less than the tenth, so 10% is value 0 and 90% is value 8.
            Write($"{i * 10}%", spot).Add<PercentRegisterHelper>(mark => mark.PercentType = (PercentRegisterHelper.Percent)(i - 1));
        }

        Write("", course.OnGround(0, isLeft: true, 3)).Add<PercentBestShow>();
    }

    /// <summary>
    /// Returns the part with the text instead of the whole sign, so that callers can add their
    /// component beside the TextMesh.
    /// </summary>
    private SceneObject Write(string text, Spot spot)
    {
        var sign = new SceneObject("Percent");
        var letters = sign.Part("Letters", new(0, 0.2f, 0), new(90, 0, 0));
        letters.Add<TextMesh>(letters => (letters.Text, letters.CharacterSize) = (text, 3));
        course.Put(sign, spot.Straight);
        islands.Add((Flat(spot.Place), 2.2f));
        return letters;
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
            // Counts from 1 to 4, and only the fourth point is the finish. The song needs at least
            // four taps.
            point.Add<GuidePause>(pause => (pause.Count, pause.isFinish) = (i + 1, i == count - 1));
            var tap = course.Song.Taps[i];
            // Half the floor's width is subtracted, so a wider floor brings the point nearer: a
            // width of 2 gives -0.3, just before the tap.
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
            // The system emits nothing on its own, as it neither starts on awake nor has a rate.
            marks.PlaysOnAwake = false;
            marks.SetFlow(rate: 0, max: 100);
            marks.Shape = EmitterShape.Point;
            marks.ParticleMesh = Mesh.Shape("Ripple 24");
            marks.StartAngles = Vector3.Zero;
            marks.SetStart(lifetime: new(60, 60), speed: default, size: new(2.4f, 2.4f));
            // A ring grows from 0.4 to its full size in the first hundredth of its 60 seconds,
            // thus in 0.6 seconds, and then keeps it.
            marks.SizeOverLife = new([new(0, 0.4f, 0, 40), new(0.01f, 1, 0, 0), new(1, 1, 0, 0)]);
        });
        // The rings live for a minute, so a reset has to clear them, or those of the previous run
        // would remain.
        piece.Add<ResetTriggerTool>().OnReseted.Wire(marks, nameof(marks.Clear));
        course.Put(piece, course.On(0).Straight with { Place = new(0, -50, 0) });
    }
}
