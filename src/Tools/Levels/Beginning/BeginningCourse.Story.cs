using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The story of one red sheet of paper. In each phrase, it folds itself into another form in time with the music.
internal sealed partial class BeginningCourse
{
    // The distance from the camera to the sheet above the horizon, and the height of the horizon relative to the camera, in world units.
    private const float Away = 50, Low = -13.5f;

    private void TellTheStory()
    {
        var backdrop = new SceneObject("Story", course.Root);
        backdrop.Add<Backdrop>();
        var stage = backdrop.Part("Stage", default);
        stage.Add<FacesAhead>();

        FloatTheCrane(stage);
        GlideOverTheLand();
        FollowTheOthers(stage);
        LeapFromTheHill(stage);
        FlyTheKite(stage);
        RowTheBoat();
        SailTheBoat(stage);
        OpenTheFan(stage);
        CrossTheFan();
        CrossTheClouds();
        FlyHome(stage);
        Land();
    }

    private int BeatsIn(double from, double to) => 2 * (int)Math.Ceiling((to - from) / beat / 2);

    // Adds a part that sinks just before `time`.
    private static SceneObject AddSinking(SceneObject flock, double time) => flock.Part("Leaves", default).Leaves(time - 0.6, new(0, -16, 0), 0.6f);

    // Adds a part of the stage that comes up from behind the land and sinks again.
    private static SceneObject Show(SceneObject stage, double from, double to, Vector3 place, float size)
    {
        const float below = -32, seconds = 0.7f;
        var part = stage.Part("Scene", place).Leaves(to - seconds, new(0, below, 0), seconds).Part("Comes", default).Comes(from, new(0, below, 0), seconds, Ease.OutCubic);
        return part.Scaled(size);
    }

    // Adds a sheet that begins with the first form and takes the others at their times.
    private void AddPaper(SceneObject place, IEnumerable<(double Time, PaperForm Form)> steps, PaperPaint? paint = null) =>
        (paint ?? new(colors.Red, colors.Rose, colors.Back, colors.BackShade)).Fold(place, [.. steps.Select(static step => (step.Time, step.Form.Corners))]);

    // The sheet has its previous form at first, and folds itself to the next form with the second beat after `from`. Then the sheet moves with each beat
    // until `to`.
    private IEnumerable<(double Time, PaperForm Form)> Folds(double from, double to, PaperForm previous, (PaperForm Form, PaperForm Pose) into)
    {
        var time = from + 2 * beat;
        yield return (0, previous);
        yield return (time - 0.4, previous);
        // The forms change while they are small, so that the triangles stay together.
        yield return (time - 0.25, previous.Scaled(0.3f));
        yield return (time - 0.17, into.Form.Scaled(0.3f));
        yield return (time, into.Form);
        var isMoved = true;
        for (time += beat; time < to; time += beat, isMoved = !isMoved) yield return (time, isMoved ? into.Pose : into.Form);
    }

    // Smaller sheets in other colours take the same form on both sides of the red sheet. Only wide windows show them.
    private void Accompany(SceneObject stage, double from, double to, PaperForm previous, (PaperForm Form, PaperForm Pose) into, float height, float size)
    {
        PaperPaint amber = new(colors.Gold, colors.Amber, colors.Back, colors.BackShade), blue = new(colors.Swell, colors.Swell, colors.Back, colors.BackShade);
        foreach (var (i, (aside, share, paint)) in new[] { (-30f, 0.9f, amber), (33f, 1.1f, blue) }.Index())
            AddPaper(Show(stage, from, to, new(aside, Low + height, Away + 4), size * share).Part("Turns", default, new(0, aside > 0 ? 200 : -20, 0)), Folds(from + i * beat / 2, to, previous, into), paint);
    }

    private void FloatTheCrane(SceneObject stage)
    {
        var to = course.Phrase(2) - 0.2;
        var scene = Show(stage, 0, to, new(-1.2f, Low + 5, Away), 2);
        scene.Solid("Star 9", new(0, -6.6f, 0), new(9, 8, 9), colors.Peak);
        var crane = scene.Part("Floats", default).Floats(2 * beat, beat, BeatsIn(0, to), new(0, 0.6f, 0)).Part("Turns", default, new(0, 14, 0));
        AddPaper(crane, BeatWings(0, to, PaperForms.Crane));
    }

    // Seen from above, the crane glides beside the path. The crane leans back, so that its whole outline is visible.
    private void GlideOverTheLand()
    {
        var (from, seconds) = (course.Phrase(2), 6.1f);
        var flight = FlyAlong(from, seconds, 0, 2, 3.4f - Depth, new(6, 0, 0), new(2, 0, 30), flock =>
        {
            var crane = AddSinking(flock, from + seconds).Part("Turns", new(9, 0, 2), new(50, 0, 0)).Sways(from, 4 * beat, BeatsIn(from, from + seconds) / 4, new(6, 0, 0)).Scaled(2.5f);
            AddPaper(crane, BeatWings(from, from + seconds, PaperForms.Crane));
        });
        course.Put(flight.Piece, flight.Spot);
    }

    // The crane flies after other cranes and reels.
    private void FollowTheOthers(SceneObject stage)
    {
        var (from, to) = (course.Bar(7) + 1.1, course.Phrase(3) + 0.5);
        var crane = Show(stage, from, to, new(-2, Low + 4, Away), 1.7f).Part("Reels", default, new(0, 14, 0)).Sways(from, beat, BeatsIn(from, to), new(0, 0, 14));
        AddPaper(crane, BeatWings(from, to, PaperForms.Crane));
    }

    // The sheet is a frog, which leaps from a pleated hill every two beats.
    private void LeapFromTheHill(SceneObject stage)
    {
        var (from, to) = (course.Phrase(4) - 4 * beat, course.Phrase(5) - 0.2);
        var (starts, leaps) = (course.Phrase(4) + beat, BeatsIn(course.Phrase(4) + beat, to));
        var scene = Show(stage, from, to, new(-1, Low + 2, Away), 2);
        scene.Part("Hill", new(0, -12, 0)).Swells(starts, beat, leaps, new(0.9f, 1.3f, 0.9f)).Solid("Star 9", new(0, 5, 0), new(13, 10, 13), colors.Peak);
        var frog = scene.Part("Leaps", default).Floats(starts, beat, leaps, new(0, 3.6f, 0), Ease.OutQuad).Part("Turns", default, new(0, -16, 0));
        Accompany(stage, from, to, PaperForms.Fox.Stretched, PaperForms.Frog, 3, 1.7f);
        AddPaper(frog, Folds(from, to, PaperForms.Fox.Stretched, PaperForms.Frog));
    }

    // The sheet is a kite, which stops moving when the band stops at the mistake, and falls before the band goes on.
    private void FlyTheKite(SceneObject stage)
    {
        var (from, tears) = (course.Phrase(5) - 0.4, course.Bar(20));
        var scene = stage.Part("Scene", new(-1, Low + 9, Away)).Part("Comes", default).Comes(from, new(0, -40, 0), 1)
            .Part("Falls", default).Leaves(course.Bar(20.75), new(0, -40, 0), 0.7f)
            .Part("Drifts", default).Floats(from, 2 * beat, BeatsIn(from, tears) / 2, new(3, 1.6f, 0)).Part("Leans", default, new(0, 0, -12)).Scaled(1.5f);
        Accompany(stage, from, tears + 2 * beat, PaperForms.Frog.Sitting, PaperForms.Kite, 6, 1.5f);
        AddPaper(scene, Folds(from, tears, PaperForms.Frog.Sitting, PaperForms.Kite));
    }

    private void RowTheBoat()
    {
        var (from, seconds) = (course.Phrase(6), 10.2f);
        var flight = FlyAlong(from, seconds, 6.6f, 14, Waves.Level + 3.2f - course.On(from).Place.Y, new(0, 0, 12), default, flock =>
        {
            var boat = AddSinking(flock, from + seconds).Part("Turns", default, new(0, -38, 0)).Part("Rocks", default).Sways(from, 2 * beat, BeatsIn(from, from + seconds) / 2, new(0, 0, 8)).Scaled(2.2f);
            AddPaper(boat, Folds(from - beat, from + seconds, PaperForms.Kite.Left, PaperForms.Boat));
        });
        course.Put(flight.Piece, flight.Spot);
    }

    private void SailTheBoat(SceneObject stage)
    {
        var (from, to) = (course.Phrase(7) + beat, course.Phrase(8) - 1);
        var boat = Show(stage, from, to, new(0, Low + 3.4f, Away), 2.1f).Part("Rocks", default).Sways(from, 2 * beat, BeatsIn(from, to) / 2, new(0, 0, 10));
        Accompany(stage, from, to, PaperForms.Boat.Boat, PaperForms.Boat, -1, 1.8f);
        AddPaper(boat.Part("Turns", default, new(0, 20, 0)), [(0, PaperForms.Boat.Boat)]);
    }

    // When the key changes, the sheet opens to a great fan.
    private void OpenTheFan(SceneObject stage)
    {
        var (from, to, opens) = (course.Phrase(8) - 1.2, course.Bar(30) + 0.3, course.Phrase(8));
        var scene = stage.Part("Flies", new(0, Low + 7, Away)).Leaves(to, new(0, 34, 0), 0.5f).Part("Comes", default).Comes(from, new(0, -36, 0), 0.7f)
            .Part("Sways", default).Sways(opens + beat, 2 * beat, BeatsIn(from, to) / 2, new(0, 0, 7)).Scaled(2.1f);
        Accompany(stage, from, to, PaperForms.Fan.Closed, PaperForms.Fan, 3, 1.6f);
        AddPaper(scene, Beating());

        IEnumerable<(double, PaperForm)> Beating()
        {
            yield return (0, PaperForms.Fan.Closed);
            yield return (opens + beat / 2, PaperForms.Fan.Open);
            // The fan waves once with each bar.
            for (var time = opens + 4 * beat; time < to - beat; time += 4 * beat)
            {
                yield return (time, PaperForms.Fan.Closed);
                yield return (time + beat, PaperForms.Fan.Open);
            }
        }
    }

    // A fan as large as a field opens on the land, and the line crosses it.
    private void CrossTheFan()
    {
        var opens = course.Bar(30);
        var piece = new SceneObject("Great fan");
        var fan = piece.Part("Leaves", default).Leaves(course.Phrase(9) - 0.6, new(0, -12, 0), 0.6f).Part("Comes", default).Comes(opens - beat, new(0, -9, 0), beat)
            .Part("Lies", default, new(90, 0, 0)).Scaled(4.4f);
        AddPaper(fan, [(0, PaperForms.Fan.Closed), (opens + beat, PaperForms.Fan.Open)]);
        course.Put(piece, course.On(opens + 3.1).Straight.Up(4.6f - Depth));
    }

    // Seen from above, the crane flies over the clouds beside the path. The crane leans back, so that its whole outline is visible.
    private void CrossTheClouds()
    {
        var from = course.Phrase(9);
        var seconds = (float)(course.Bar(35) + 1.1 - from);
        var flight = FlyAlong(from, seconds, 0, 3, 4.6f - Depth, new(6, 0, 30), default, flock =>
        {
            var crane = AddSinking(flock, from + seconds).Part("Turns", new(-10.5f, 0, 4), new(50, 0, 0)).Sways(from, 4 * beat, BeatsIn(from, from + seconds) / 4, new(5, 0, 0)).Scaled(2.4f);
            AddPaper(crane, BeatWings(from, from + seconds, PaperForms.Crane));
        });
        course.Put(flight.Piece, flight.Spot);
    }

    // The crane flies ahead of the line.
    private void FlyHome(SceneObject stage)
    {
        var (from, to) = (course.Bar(35) + 0.6, course.Song.End - 2.5 * beat);
        var scene = stage.Part("Home", new(-1, Low + 4.6f, Away)).Leaves(to, new(4, 30, 0), 0.5f).Part("Comes", default).Comes(from, new(-24, 12, 0), 1, Ease.OutSine).Scaled(2.1f);
        AddPaper(scene.Part("Banks", default, new(0, 16, 0)), BeatWings(from, to, PaperForms.Crane));
        Accompany(stage, from, to, PaperForms.Crane.Up, PaperForms.Crane, 5, 1.8f);
    }

    private IEnumerable<(double Time, PaperForm Form)> BeatWings(double from, double to, (PaperForm Up, PaperForm Down) crane)
    {
        yield return (0, crane.Up);
        for (var (time, isUp) = (from + beat, false); time < to; time += beat, isUp = !isUp) yield return (time, isUp ? crane.Up : crane.Down);
    }

    // A great crane rises behind the finish and spreads its wings with the last chord. Small cranes around it follow.
    private void Land()
    {
        var (from, end) = (course.Song.End - 2.5 * beat, course.Song.End);
        var piece = new SceneObject("Crane");
        piece.Add<Landmark>();
        piece.Solid("Star 9", new(0, -6, 0), new(18, 11.6f, 18), colors.Peak);
        AddPaper(piece.Part("Rises", new(0, 8.4f, 0)).Comes(from, new(0, -30, 0), beat).Part("Turns", default, new(0, 16, 0)).Scaled(3.6f),
            [(0, PaperForms.Crane.Down), (end - beat / 2, PaperForms.Crane.Up)], new(colors.Red, colors.Rose, colors.Foam, colors.Cloud));
        course.Put(piece, course.On(end).Straight.Moved(-5.4f, 18));

        PaperPaint[] paints = [new(colors.Gold, colors.Amber, colors.Back, colors.BackShade), new(colors.Back, colors.BackShade, colors.Red, colors.Rose), new(colors.Coral, colors.Red, colors.Back, colors.BackShade)];
        foreach (var (i, (right, ahead)) in new[] { (5, -13), (-13, 1), (11, -3), (13, -19), (-26, -4), (25, -9), (-36, 6), (38, 0), (1, -25) }.Index())
        {
            var time = end - beat + 0.1 * i;
            var place = new SceneObject("Small crane");
            AddPaper(place.Part("Rises", default).Floats(time, 2 * beat, 1, new(0, 2, 0)).Part("Turns", default, new(0, 16 - 20 * (i % 3), 0)).Scaled(1 + 0.1f * (i % 3)),
                [(0, PaperForms.Crane.Down), (time + 0.8 * beat, PaperForms.Crane.Up)], paints[i % paints.Length]);
            course.Put(place, course.On(end).Straight.Moved(right, ahead).Up(5 - Depth));
        }
    }
}
