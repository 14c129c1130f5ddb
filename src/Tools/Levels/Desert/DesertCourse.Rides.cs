/*
 * Builds the two rides. Surf gives a Desk component the start and end of the board's ride, and
 * calls LeaveAWake to lay the track over the same span of time. SailHome places a sledge behind
 * the finish, where a trigger stops the line and starts the sledge. In both rides the visible
 * model is a child of the object that holds the logic, so the two can move separately.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The vehicles that carry the line: a board over the sand, and a sledge with a sail.
internal sealed partial class DesertCourse
{
    // The line rides on a board, which turns with it.
    private void Surf()
    {
        const float thickness = 0.14f;
        var (from, to) = (course.Bar(38.6), course.Bar(41) - 1.5 * beat);
        var board = course.Root.Part("Board", default, new(0, 215, 0));
        // The board sinks into the sand after the ride.
        var look = board.Part("Look", default).Leaves(to + 0.2, new(0, -1.2f, 0), 0.5f);
        look.Solid("Plate 0,-0.5 0.11,-0.36 0.17,-0.1 0.17,0.14 0.12,0.38 0.05,0.5 -0.05,0.5 -0.12,0.38 -0.17,0.14 -0.17,-0.1 -0.11,-0.36",
            default, new(9.4f, thickness, 7), paints.Blanket);
        // The stripe is 0.02 thicker than the board, so it stands out by 0.01 above and below
        // instead of flickering in the same surface.
        look.Solid("Cube", default, new(0.4f, thickness + 0.02f, 6), paints.Pale);
        // Sand sprays up on both sides of the bow.
        foreach (var side in new[] { -1, 1 })
            look.Part("Bow wave", new(1.7f * side, -0.05f, -0.3f), new(0, -16 * side, 20 * side)).Beats(from, beat, 2 * (int)((to - from) / beat / 2), new(0.8f, 1.5f, 0.9f))
                .Solid("Hull -1.6,0 0.1,0.1 -0.6,0.3 0.3,0.4 0.8,0.3 0.3,0.4 2,0.1 0.1,0.2", default, Vector3.One, paints.Crest);
        board.Add<Desk>(desk =>
        {
            desk.beginingPosition = Mark(from);
            desk.endingPosition = Mark(to);
            desk.rot1 = 225;
            desk.rot2 = 135;
            desk.rotationSpeed = 700;
            // These heights depend on each other. The line's centre is 0.64 above the path and the
            // board's centre 0.57 below that, which leaves 0.07, the same height as the marks. The
            // top of the board then meets the underside of the line.
            desk.PlayerHeight = course.On(from).Place.Y + thickness + 0.5f;
            desk.offset = new(0, -0.5f - thickness / 2, 0);
        });
        LeaveAWake(from, to);
        course.Fence(from + 0.1, to + 0.1, LevelBorder.SoundOnKill.NONE);

        Transform Mark(double time) => course.Root.Part("Mark", course.On(time).Up(thickness / 2).Place).Transform;
    }

    // The board leaves a smooth track in the sand.
    private void LeaveAWake(double from, double to)
    {
        const float width = 0.9f;
        // The track is cut at each tap strictly inside the ride. Taps at 2 and 3 in a ride from 1
        // to 4 give the pieces 1 to 2, 2 to 3 and 3 to 4; without taps there is one piece.
        double[] corners = [from, .. course.Song.Taps.Where(tap => tap > from && tap < to), to];
        foreach (var (start, end) in corners.Zip(corners.Skip(1)))
        {
            // The direction is read just after the corner, where the path has already turned, but
            // the length runs from corner to corner.
            var (spot, length) = (course.On(start + 0.001).Up(0.05f), Vector3.Distance(course.On(start).Place, course.On(end).Place));
            course.Root.Part("Wake", spot.Place, new(0, spot.Yaw, 0)).Flows(start, (float)(end - start))
                .Solid("Plane", new(0, 0, length / 2), new(width, 0.001f, length + width), paints.Pale);
        }
    }

    // A sledge with a sail waits after the finish and takes the line along.
    private void SailHome()
    {
        var sledge = new SceneObject("Sledge");
        var run = sledge.Part("Run", default);
        run.Solid("Cube", new(0, 0.08f, 0.4f), new(2.6f, 0.16f, 5), paints.Layers);
        foreach (var side in new[] { -1, 1 }) run.Solid("Cube", new(1.3f * side, 0.1f, 0.4f), new(0.2f, 0.4f, 5.8f), paints.Dark);
        run.Solid("Cylinder 8", new(0, 4.4f, 1.8f), new(0.24f, 8.8f, 0.24f), paints.Dark);
        run.Solid("Cylinder 8", new(0, 8.3f, 1.6f), new(0.2f, 5.6f, 0.2f), paints.Dark, new(0, 0, 90));
        run.Board("-0.5,1 -0.54,0.6 -0.5,0.25 -0.4,0 -0.2,0.07 0,0.1 0.2,0.07 0.4,0 0.5,0.25 0.54,0.6 0.5,1", new(0, 3.9f, 1.5f), 4.8f, 4.4f, 0.1f, paints.Path);
        run.Solid("Cylinder 24", new(0, 6.4f, 1.4f), new(2.2f, 0.06f, 2.2f), paints.Pale, new(90, 0, 0));
        // The sledge moves 80 forward in its own direction, slowly at first. Only the run moves,
        // so the trigger stays where it was put.
        var sail = run.Add<LocalPosAnimator>(static sail =>
        {
            sail.duration = 5;
            sail.ease = Ease.InQuad;
            sail.End = new(0, 0, 80);
        });
        var crew = sledge.Add<FinalBoatAnim>(crew => crew.boat = run);
        sledge.Add<BoxCollider>(static box => box.SetTrigger(center: new(0, 1, 0), size: new(6, 2, 0.5f)));
        var deck = sledge.Add<Trigger>();
        // Both calls hang on one trigger, so the line is stopped and the sledge set off by the
        // same touch.
        deck.Event.Wire(crew, nameof(crew.StopHero));
        deck.Event.Wire(sail, nameof(sail.StartAnimation));
        course.Put(sledge, course.On(course.Song.End).Straight.Moved(0, 12));
    }
}
