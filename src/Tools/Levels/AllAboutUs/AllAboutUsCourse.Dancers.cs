/*
 * Lays flat robots on the record and the chassis, and surrounds the record with lights that answer
 * the song's notes. The callers of `AddDancer` choose a robot's place, size and start, and put it
 * inside a part that grows; `AddDancer` builds the body and its moves. Margins and rays hear the
 * same four voices, but margins choose notes by pitch modulo five and rays by closeness to a pitch
 * of their own. Chassis robots and rays are left out where `course.TryTake` refuses their place.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The little robots on the record, and the rays of sound around it.
internal sealed partial class AllAboutUsCourse
{
    // Adds robots that lie on the record and dance.
    private void Dance(SceneObject record, double from)
    {
        const int robots = 8;
        // The outer part turns and the inner one moves outwards, which puts the robots 45 degrees
        // apart on a circle. They grow half a beat after one another, but share `from` for their
        // moves and so dance in step.
        for (var i = 0; i < robots; i++)
            AddDancer(record.Part("Dancer", default, new(0, 360f * i / robots, 0)).Part("Comes", new(0, 0.62f, LabelRadius + 8)).Grows(from + i * course.Beat / 2, 0.4f),
                from, isLeft: i % 2 == 0);
    }

    // Little robots also dance on wide empty parts of the chassis. `Aside` and `Behind` are distances from the line at the time `Seen`, in world units.
    private void InviteDancers()
    {
        (double Seen, float Aside, float Behind, float Size)[] places =
        [
            (7.3, -1.1f, 12, 0.38f), (19.8, 2, 12, 0.42f), (43.5, 4.8f, 12.6f, 0.5f), (48.5, 4.6f, 14, 0.5f), (74.5, 2.4f, 15, 0.6f), (76.3, -3.6f, 18, 0.5f), (80.8, 0.8f, 18, 0.5f),
            (90, 3.6f, 18, 0.5f),
        ];
        foreach (var (i, (seen, aside, behind, size)) in places.Index())
        {
            var spot = course.On(seen).Straight.Moved(aside, -behind).Up(-Depth);
            // A refused spot still counts in `i`, so the other robots keep their sides.
            if (!course.TryTake(spot.Place, 5 * size, 0)) continue;
            var from = seen - 4 * course.Beat;
            var robot = moving.Part("Dancer", spot.Place + new Vector3(0, 0.1f, 0)).Part("Comes", default).Grows(from, 0.4f).Part("Size", default);
            // The size has its own part below the one that grows, so neither scale overwrites the
            // other. Only the outline shrinks; the small heights of the layers stay.
            robot.Transform.LocalScale = new(size, 1, size);
            AddDancer(robot, from, isLeft: i % 2 == 0);
        }
    }

    // Adds the parts of a robot that dances from the time `from` on. `isLeft` tells to which side the robot leans its head first.
    private void AddDancer(SceneObject robot, double from, bool isLeft)
    {
        const int moves = 28;
        // Holds only sheets that keep still against each other, because the container joins their
        // meshes. The head and limbs sway, so they hang from `robot` instead.
        var still = robot.Part("Body", default);
        still.Add<StaticObjectsContainer>();
        still.Sheet("-2.3,-2.6 2.3,-2.6 2.7,2.4 -2.7,2.4", default, 1, 0.02f, paints.Rose);
        still.Sheet(Ink.Shape(Arc(1.2f)), default, 1, 0.06f, paints.Wine);
        var head = robot.Part("Head", new(0, 0, 2.8f)).Sways(from, course.Beat, moves, new(0, isLeft ? 9 : -9, 0));
        head.Sheet("-3.4,0 3.4,0 3.4,4.8 -3.4,4.8", default, 1, 0.08f, paints.Wine);
        head.Sheet("-4,4.8 4,4.8 4,5.5 -4,5.5", default, 1, 0.1f, paints.Parts.Alarm);
        head.Sheet("-1.4,1.5 -0.8,1 0.8,1 1.4,1.5 1,1.7 0.6,1.4 -0.6,1.4 -1,1.7", default, 1, 0.16f, paints.Parts.Heart);
        foreach (var side in new[] { -1, 1 })
        {
            head.Sheet(side < 0 ? "-4.5,1 -3.4,1 -3.4,4 -4.5,4" : "3.4,1 4.5,1 4.5,4 3.4,4", default, 1, 0.1f, paints.Parts.Alarm);
            head.Sheet("-0.4,2.3 0.4,2.3 0.4,3.7 -0.4,3.7", new(1.4f * side, 0, 0), 1, 0.16f, paints.Parts.Heart);
            // The left arm starts a beat after the right one. The resting turn of 74 is mirrored,
            // but the sway of 44 has the same sign on both sides.
            var arm = robot.Part("Arm", new(2.6f * side, 0, 1.8f), new(0, 74 * side, 0)).Sways(from + (side < 0 ? course.Beat : 0), course.Beat, moves, new(0, 44, 0));
            arm.Sheet("-0.5,0 0.5,0 0.5,4.2 -0.5,4.2", default, 1, 0.04f, paints.Rose);
            arm.Sheet(Ink.Shape(Arc(1)), new(0, 0, 4.6f), 1, 0.06f, paints.Parts.Alarm);
            var leg = robot.Part("Leg", new(1.2f * side, 0, -2.4f), new(0, 180, 0)).Sways(from, course.Beat, moves, new(0, 14 * side, 0));
            leg.Sheet("-0.6,0 0.6,0 0.6,3.4 -0.6,3.4", default, 1, 0.04f, paints.Rose);
        }

        static IEnumerable<Vector2> Arc(float radius) => Enumerable.Range(0, 12).Select(static step => step * MathF.Tau / 12)
            .Select(angle => radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
    }

    // Adds rows of lights on both sides of the record, which grow outwards with the notes.
    private void AddMargins(SceneObject player, Vector3 middle, double from, double to)
    {
        const int rows = 13;
        const float apart = 6.4f, inner = 53;
        PlayedNote[] notes = [.. new[] { "bass", "clavinet", "brass", "piano" }.SelectMany(course.Song.Played).Where(note => note.Time > from && note.Time < to)];
        // Rows count from the middle one, so those at equal distances answer the same notes: pitch
        // 43 leaves 3 and lights rows 3 and 9 on both sides. Each cube begins at its part's origin
        // and lies outwards, so the stretch moves only its outer end.
        for (var row = 0; row < rows; row++)
            foreach (var side in new[] { -1, 1 })
                player.Part("Margin", middle + new Vector3(side * inner, 0, (row - rows / 2) * apart))
                    .Answers(notes.Where(note => note.Pitch % 5 == Math.Abs(row - rows / 2) % 5), static light => (light.stretch, light.attack, light.release) = (new(3.6f, 1, 1), 0.06f, 0.8f))
                    .Solid("Cube", new(side * 2, 0.1f, 0), new(4, 0.1f, 3.4f), paints.Embers[Math.Abs(row - rows / 2) % 3]);
    }

    // Adds rays around the record that grow with the notes.
    private void SurroundWithSound(SceneObject player, Vector3 middle, double from, double to)
    {
        const int count = 72;
        const float rest = 1.6f, reach = 5;
        PlayedNote[] notes = [.. new[] { "bass", "clavinet", "brass", "piano" }.SelectMany(course.Song.Played).Where(note => note.Time > from && note.Time < to)];
        // `Min` and `Max` throw on an empty array, so at least one note must lie between `from`
        // and `to`.
        var (lowest, highest) = (notes.Min(static note => note.Pitch), notes.Max(static note => note.Pitch));
        var rays = player.Part("Rays", middle);
        for (var i = 0; i < count; i++)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(new(0, 360f * i / count, 0)));
            if (!course.TryTake(middle + (RecordRadius + 8) * way, 2, 0, (from + to) / 2)) continue;
            // The ray towards positive Z gets the highest pitch and the opposite one the lowest,
            // alike on both sides. With pitches from 40 to 80, a ray at 90 degrees gets 60.
            var pitch = lowest + (highest - lowest) * (1 + way.Z) / 2;
            // Strength falls with the distance in pitch: 2 away gives 0.6, 4 away 0.2, and from
            // 4.5 on the note is dropped. So a note moves a group of neighbouring rays, strongest
            // in the middle.
            rays.Part("Ray", way * (RecordRadius + 4.4f), new(0, 360f * i / count, 0))
                .Answers(notes.Select(note => note with { Strength = 1 - MathF.Abs(note.Pitch - pitch) / reach }).Where(static note => note.Strength > 0.1f),
                    static ray => (ray.stretch, ray.attack, ray.release) = (new(1, 1, 5), 0.06f, 0.7f))
                .Solid("Cube", new(0, 0.1f, rest / 2), new(1.7f, 0.1f, rest), i % 2 == 0 ? paints.Embers[2] : paints.Rose);
        }
    }
}
