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

        FoldTheCrane(stage);
        GlideOverTheLand();
        FollowTheOthers(stage);
        LeapFromTheHill(stage);
        FlyTheKite(stage);
        RowTheBoat();
        SailTheBoat(stage);
        OpenTheFan(stage);
        CrossTheFan();
        CarryThePath();
        FlyHome(stage);
        Land();
    }

    private int BeatsIn(double from, double to) => 2 * (int)Math.Ceiling((to - from) / beat / 2);

    // Lets an object leave at the end of its flight.
    private static SceneObject Gone(SceneObject flock, double time) => flock.Part("Leaves", default).Leaves(time - 0.6, new(0, -16, 0), 0.6f);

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

    // The sheet folds its corners with the beat after `from`, and takes its form with the next one. Then it moves with each beat, until it unfolds before `to`.
    private IEnumerable<(double Time, PaperForm Form)> Folds(double from, double to, (PaperForm Form, PaperForm Pose) into, bool isLying = false)
    {
        var (flat, corners, packet) = isLying ? (PaperForms.Lying, PaperForms.LyingCorners, PaperForms.LyingPacket) : (PaperForms.Flat, PaperForms.Corners, PaperForms.Packet);
        // The form comes out of the packet small, so that its triangles stay together.
        var small = into.Form.Scaled(0.36f);
        yield return (0, flat);
        yield return (from + beat, corners);
        yield return (from + 1.45 * beat, packet);
        yield return (from + 1.6 * beat, small);
        yield return (from + 2 * beat, into.Form);
        var last = to - 2 * beat;
        var isMoved = true;
        for (var time = from + 3 * beat; time < last; time += beat, isMoved = !isMoved) yield return (time, isMoved ? into.Pose : into.Form);
        yield return (last + 0.4 * beat, small);
        yield return (last + 0.55 * beat, packet);
        yield return (last + beat, flat);
    }

    // Smaller sheets in other colours take the same form on both sides of the red one. Only wide windows show them.
    private void Accompany(SceneObject stage, double from, double to, (PaperForm Form, PaperForm Pose) into, float height, float size)
    {
        PaperPaint amber = new(colors.Gold, colors.Amber, colors.Back, colors.BackShade), blue = new(colors.Swell, colors.Swell, colors.Back, colors.BackShade);
        foreach (var (i, (aside, share, paint)) in new[] { (-30f, 0.9f, amber), (33f, 1.1f, blue) }.Index())
            AddPaper(Show(stage, from, to, new(aside, Low + height, Away + 4), size * share).Part("Turns", default, new(0, aside > 0 ? 200 : -20, 0)), Folds(from + i * beat / 2, to, into), paint);
    }

    private void FoldTheCrane(SceneObject stage)
    {
        var to = course.Phrase(2) - 0.2;
        var scene = Show(stage, 0, to, new(-1.2f, Low + 5, Away), 2);
        scene.Solid("Star 9", new(0, -6.6f, 0), new(9, 8, 9), colors.Peak);
        var crane = scene.Part("Floats", default).Floats(2 * beat, beat, BeatsIn(0, to), new(0, 0.6f, 0)).Part("Turns", default, new(0, 14, 0));
        AddPaper(crane, Folds(beat, to, PaperForms.Crane));
    }

    // Seen from above, the sheet lies on the land, folds itself to a crane and glides along the path.
    private void GlideOverTheLand()
    {
        var (from, seconds) = (course.Phrase(2), 6.7f);
        var flight = Keep(from, from, seconds, 0, 2, 3.4f - Depth, new(6, 0, 0), new(2, 0, 30), flock =>
        {
            var crane = Gone(flock, from + seconds).Part("Turns", new(5.6f, 0, 2), new(0, -78, 0)).Sways(from, 4 * beat, BeatsIn(from, from + seconds) / 4, new(6, 0, 0)).Scaled(2.5f);
            AddPaper(crane, Folds(from, from + seconds + 2, PaperForms.BroadCrane, isLying: true));
        });
        course.Put(flight.Piece, flight.Spot);
    }

    // Seen from behind, the crane flies after the others, but its bent wing makes it reel.
    private void FollowTheOthers(SceneObject stage)
    {
        var (from, to) = (course.Bar(7) + 1.1, course.Phrase(3) + 0.5);
        var crane = Show(stage, from, to, new(-2, Low + 4, Away), 1.7f).Part("Reels", default, new(0, -48, 0)).Sways(from, beat, BeatsIn(from, to), new(0, 0, 14));
        AddPaper(crane, Flaps(from, to, PaperForms.Crane));
    }

    // The sheet is a frog. The pleated hill below it works like a spring and throws it up with each bar.
    private void LeapFromTheHill(SceneObject stage)
    {
        var (from, to) = (course.Phrase(4) - 4 * beat, course.Phrase(5) - 0.2);
        var (starts, leaps) = (course.Phrase(4) + beat, BeatsIn(course.Phrase(4) + beat, to));
        var scene = Show(stage, from, to, new(-1, Low + 2, Away), 2);
        scene.Part("Hill", new(0, -12, 0)).Swells(starts, beat, leaps, new(0.9f, 1.3f, 0.9f)).Solid("Star 9", new(0, 5, 0), new(13, 10, 13), colors.Peak);
        var frog = scene.Part("Leaps", default).Floats(starts, beat, leaps, new(0, 3.6f, 0), Ease.OutQuad).Part("Turns", default, new(0, -16, 0));
        Accompany(stage, from, to, PaperForms.Frog, 3, 1.7f);
        AddPaper(frog, Folds(from + beat, to + 2 * beat, PaperForms.Frog));
    }

    // The sheet is a kite. It unfolds when the band stops at the mistake, and falls before the band goes on.
    private void FlyTheKite(SceneObject stage)
    {
        var (from, tears) = (course.Phrase(5) - 0.4, course.Bar(20));
        var scene = stage.Part("Scene", new(-1, Low + 9, Away)).Part("Comes", default).Comes(from, new(0, -40, 0), 1)
            .Part("Falls", default).Leaves(course.Bar(20.75), new(0, -40, 0), 0.7f)
            .Part("Drifts", default).Floats(from, 2 * beat, BeatsIn(from, tears) / 2, new(3, 1.6f, 0)).Part("Leans", default, new(0, 0, -12)).Scaled(1.5f);
        Accompany(stage, from, tears + 2 * beat, PaperForms.Kite, 6, 1.5f);
        AddPaper(scene, Folds(from, tears + 2 * beat, PaperForms.Kite));
    }

    private void RowTheBoat()
    {
        var (from, seconds) = (course.Phrase(6), 10.8f);
        var flight = Keep(from, from, seconds, 6.6f, 14, Waves.Level + 3.2f - course.On(from).Place.Y, new(0, 0, 12), default, flock =>
        {
            var boat = Gone(flock, from + seconds).Part("Turns", default, new(0, -38, 0)).Part("Rocks", default).Sways(from, 2 * beat, BeatsIn(from, from + seconds) / 2, new(0, 0, 8)).Scaled(2.2f);
            AddPaper(boat, Folds(from, from + seconds + 2, PaperForms.Boat, isLying: true));
        });
        course.Put(flight.Piece, flight.Spot);
    }

    private void SailTheBoat(SceneObject stage)
    {
        var (from, to) = (course.Phrase(7) + beat, course.Phrase(8) - 0.2);
        var boat = Show(stage, from, to, new(0, Low + 3.4f, Away), 2.1f).Part("Rocks", default).Sways(from, 2 * beat, BeatsIn(from, to) / 2, new(0, 0, 10));
        Accompany(stage, from, to, PaperForms.Boat, -1, 1.8f);
        AddPaper(boat.Part("Turns", default, new(0, 20, 0)), Folds(from - beat, to, PaperForms.Boat));
    }

    // With the key of the mistake, the sheet opens to a great fan.
    private void OpenTheFan(SceneObject stage)
    {
        var (from, to, opens) = (course.Phrase(8) - 1.2, course.Bar(30) + 0.3, course.Phrase(8));
        var scene = stage.Part("Flies", new(0, Low + 7, Away)).Leaves(to, new(0, 34, 0), 0.5f).Part("Comes", default).Comes(from, new(0, -36, 0), 0.7f)
            .Part("Sways", default).Sways(opens + beat, 2 * beat, BeatsIn(from, to) / 2, new(0, 0, 7)).Scaled(2.1f);
        Accompany(stage, from, to, PaperForms.Fan, 3, 1.6f);
        AddPaper(scene, Beating());

        IEnumerable<(double, PaperForm)> Beating()
        {
            yield return (0, PaperForms.Flat);
            yield return (opens - beat / 2, PaperForms.Fan.Closed);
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

    // Seen from above, the crane flies below the path and carries it on its wings.
    private void CarryThePath()
    {
        var from = course.Phrase(9);
        var seconds = (float)(course.Bar(35) + 1.1 - from);
        var flight = Keep(from, from, seconds, 0, 3, 4.6f - Depth, new(6, 0, 30), default, flock =>
        {
            var crane = Gone(flock, from + seconds).Part("Turns", new(-6, 0, 2), new(0, -102, 0)).Sways(from, 4 * beat, BeatsIn(from, from + seconds) / 4, new(5, 0, 0)).Scaled(3);
            AddPaper(crane, Folds(from - beat, from + seconds + 2, PaperForms.BroadFree, isLying: true));
        });
        course.Put(flight.Piece, flight.Spot);
    }

    // Seen from behind, the crane flies ahead of the line.
    private void FlyHome(SceneObject stage)
    {
        var (from, to) = (course.Bar(35) + 0.6, course.Song.End - 4 * beat - 0.4);
        var scene = stage.Part("Home", new(-1, Low + 4.6f, Away)).Leaves(to, new(4, 30, 0), 0.5f).Part("Comes", default).Comes(from, new(-24, 12, 0), 1, Ease.OutSine).Scaled(2.1f);
        AddPaper(scene.Part("Banks", default, new(0, -62, 0)), Flaps(from, to, PaperForms.Free));
        Accompany(stage, from, to, PaperForms.Free, 5, 1.8f);
    }

    private IEnumerable<(double Time, PaperForm Form)> Flaps(double from, double to, (PaperForm Up, PaperForm Down) crane)
    {
        yield return (0, crane.Up);
        for (var (time, isUp) = (from + beat, false); time < to; time += beat, isUp = !isUp) yield return (time, isUp ? crane.Up : crane.Down);
    }

    // The sheet waits behind the finish and folds itself to a great crane with the last chord. Smaller sheets follow.
    private void Land()
    {
        var (from, end) = (course.Song.End - 4 * beat, course.Song.End);
        var piece = new SceneObject("Crane");
        piece.Add<Landmark>();
        piece.Solid("Star 9", new(0, -6, 0), new(18, 11.6f, 18), colors.Peak);
        Fold(new(0, 8.6f, 0), 3.1f, 0, new(colors.Red, colors.Rose, colors.Foam, colors.Cloud));
        Fold(new(-29, 5, 4), 2.4f, beat / 2, new(colors.Gold, colors.Accent, colors.Back, colors.BackShade));
        Fold(new(31, 5, 6), 2.6f, beat, new(colors.Foam, colors.BackShade, colors.Red, colors.Rose));
        course.Put(piece, course.On(end).Straight.Moved(-5.4f, 18));

        // The sheets on the land around the finish become a flock.
        PaperPaint[] paints = [new(colors.Gold, colors.Amber, colors.Back, colors.BackShade), new(colors.Back, colors.BackShade, colors.Red, colors.Rose), new(colors.Coral, colors.Red, colors.Back, colors.BackShade)];
        foreach (var (i, (right, ahead)) in new[] { (5, -13), (-13, 1), (11, -3), (13, -19), (-26, -4), (25, -9), (-36, 6), (38, 0), (1, -25) }.Index())
        {
            var time = end - beat + 0.1 * i;
            var place = new SceneObject("Sheet");
            AddPaper(place.Part("Rises", default).Floats(time, 2 * beat, 1, new(0, 2, 0)).Part("Turns", default, new(0, 16 - 50 * (i % 3), 0)).Scaled(0.8f + 0.1f * (i % 3)),
                [(0, PaperForms.Lying), (time, PaperForms.LyingCorners), (time + 0.3 * beat, PaperForms.Free.Up.Scaled(0.36f)), (time + 0.8 * beat, PaperForms.Free.Up)], paints[i % paints.Length]);
            course.Put(place, course.On(end).Straight.Moved(right, ahead).Up(5 - Depth));
        }

        void Fold(Vector3 place, float size, float late, PaperPaint? paint) =>
            AddPaper(piece.Part("Rises", place).Comes(from + late, new(0, -22, 0), 2 * beat).Part("Turns", default, new(0, 16, 0)).Scaled(size),
                [(0, PaperForms.Lying), (end - 1.5 * beat + late, PaperForms.LyingCorners), (end - 1.1 * beat + late, PaperForms.Free.Up.Scaled(0.36f)), (end - beat / 2 + late, PaperForms.Free.Up)], paint);
    }
}
