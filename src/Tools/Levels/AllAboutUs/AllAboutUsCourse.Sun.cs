using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// A golden record that stands behind the hero of each phrase like a sun. It grows with the song.
internal sealed partial class AllAboutUsCourse
{
    // The distance of the golden record from the camera, straight ahead, and its radius at the start. In world units.
    private const float SunAway = Distance + 5, SunRadius = 15;

    private void RaiseTheSun(SceneObject wall)
    {
        // Where the hero's middle is, relative to the line, and the view in which the player sees the hero.
        (double Time, Vector3 Hero, Vector3 Angles, float Zoom)[] steps =
        [
            (0, new(0, 13, 36), new(-29, -4, 0), 1.4f), (course.Phrase(2), new(0, 13, 44), new(-26, 8, 0), 1.4f), (course.Bar(9), new(0, 13, 46), new(-30, 0, 0), 1.35f),
            (course.Phrase(3), new(15, 12, 20), new(-22, TapeSide, 0), 1.7f), (course.Phrase(4) - 2.6, new(0, 19, 30), new(-31, 0, 0), 1.6f),
            (course.Bar(24), new(0, 19, 30), new(-31, 9, 0), 1.6f), (course.Phrase(6) - 1.6, new(0, 17, 30), new(-21, 0, 0), 1.92f),
            (course.Bar(41) - 0.6, new(0, 17, 30), new(-20, 12, 0), 1.92f), (course.Phrase(7) - 0.8, new(-12, 17, 36), new(-24, -MouthSide, 0), 2),
        ];
        var place = PlaceBehind(steps[0].Hero, steps[0].Angles, steps[0].Zoom);
        var sun = wall.Part("Golden record", place);
        foreach (var (time, hero, angles, zoom) in steps.Skip(1))
        {
            var next = PlaceBehind(hero, angles, zoom);
            sun = sun.Part("Moves", default).Floats(time, 2.2f, 1, next - place);
            place = next;
        }

        // The golden record sinks while the camera looks down onto the record player.
        sun = sun.Part("Sinks", default).Floats(course.Phrase(5) - 0.4, 0.8f, 1, new(0, -90, 0)).Part("Rises", default).Floats(course.Phrase(6) - 1.6, 1.6f, 1, new(0, 90, 0)).Part("Shown", default);
        // Below the ground, it would still cost time to draw.
        wall.SwitchesOff(sun, course.Phrase(5) + 0.5, course.Phrase(6) - 1.6);
        foreach (var (time, growth) in new[] { (course.Phrase(2), 1.17f), (course.Phrase(4), 1.33f), (course.Phrase(7), 1.2f) })
            sun = sun.Part("Grows", default).Swells(time, 1.2f, 1, new(growth, growth, 1));
        sun = sun.Part("Beats", default).Answers(course.Song.Played("kick"), static beats => (beats.stretch, beats.attack, beats.release) = (new(1.035f, 1.035f, 1), 0.04f, 0.3f));
        AddGrooves(sun);
    }

    private void AddGrooves(SceneObject sun)
    {
        sun.Add<StaticObjectsContainer>();
        sun.Solid("Cylinder 64", default, new(2 * SunRadius, 0.02f, 2 * SunRadius), paints.Sun, new(90, 0, 0));
        // The grooves are rings instead of discs, because each disc would be drawn over the whole record.
        foreach (var (share, width, paint) in new[]
            {
                (0.98f, 0.9f, paints.SunRim), (0.82f, 0.24f, paints.SunGroove), (0.67f, 0.24f, paints.SunGroove), (0.52f, 0.24f, paints.SunGroove), (0.35f, 0.5f, paints.SunRim),
            })
            sun.Board(Ring(share * SunRadius, width), new(0, 0, -0.15f), 1, 1, 0.02f, paint);
        // Two narrow beams of reflected light, in three steps.
        foreach (var (i, width) in new[] { 6f, 4, 2 }.Index())
            foreach (var roll in new[] { 38, 218 })
                sun.Part("Shine", new(0, 0, -0.3f - 0.12f * i), new(0, 0, roll)).Wedge(0.95f * SunRadius, width, paints.SunShines[i]);
    }

    // Returns the position on the back wall, relative to the camera, that lies behind a point near the line.
    private static Vector3 PlaceBehind(Vector3 hero, Vector3 angles, float zoom)
    {
        const float eyeDistance = 24, eyeAngle = 45;
        var ((sinPitch, cosPitch), (sinYaw, cosYaw)) = (MathF.SinCos((eyeAngle + angles.X) * Maths.Radians), MathF.SinCos(angles.Y * Maths.Radians));
        var eye = new Vector3(-sinYaw * cosPitch, sinPitch, -cosYaw * cosPitch) * eyeDistance * zoom;
        var way = hero - eye;
        return Vector3.Normalize(way with { Y = 0 }) * SunAway + new Vector3(0, way.Y * SunAway / (way with { Y = 0 }).Length(), 0);
    }
}
