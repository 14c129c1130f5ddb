/*
 * Builds two animated neon drawings, a car and a snail, under the given sky, and times both by
 * phrases 2 and 3 of the song. Each method first nests one part per movement and then hangs its
 * tubes on the innermost part, so that the movements add up. Flicker lights a tube a given number
 * of beats into phrase 2; the wheels of the car grow in without it. Both methods index tubes from
 * 0 to 2, so the array needs at least three materials.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// Neon signs above the horizon: a car, and a snail that is always ahead of the car. Each tube flickers before its light holds.
internal sealed partial class RaceCourse
{
    private void DriveThroughTheSky(SceneObject sky, Material[] tubes)
    {
        const float wheel = 2.9f;
        var (from, to) = (course.Phrase(2), course.Phrase(3));
        var car = StaysInView(sky.Part("Neon car", At(-1, -13.2f)).Leaves(to - 2 * course.Beat, new(-6, 74, -58), 1.5f, Ease.InQuad))
            .Part("Springs", default).Floats(from, course.Beat / 2, 62, new(0, 0.6f, 0));
        car.Transform.LocalScale = new(1.15f);
        // In the second half of the phrase the car rears up on its back wheel.
        car = car.Part("Rear axle", new(-9.5f, 0, 0));
        // Nested turns add up: the car tilts by 17 degrees at bar 9, is level again from bar 10.5,
        // and tilts once more at bar 12.
        foreach (var (bar, angle) in new[] { (9, 17), (10.5, -17), (12, 17) })
            car = car.Part("Rears", default).Ticks(course.Bar(bar), course.Beat, 1, new(0, 0, angle));
        // Undoes the shift to the axle, so that the drawing keeps its coordinates but turns about
        // x = -9.5. Light uses the part that car holds when called, so tubes come after this step.
        car = car.Part("Body", new(9.5f, 0, 0));
        // The rims span x from -12.4 to -6.6 and from 6.5 to 12.3. This line and the outline end
        // just outside them, so they depend on the wheels' size and place.
        Light(0, 1, "-6.4,0 6.2,0");
        Light(0, 0, "-12.6,0 -15.6,0.4 -16,3.6 -11,4.6 -6,8.4 3,8.4 8.6,4.7 15,3.6 16.6,1.2 16,0 12.6,0");
        Light(2, 1, "-5.2,7.2 -8.6,4.8 6.4,4.8 2.4,7.2 -5.2,7.2");
        Light(2, 1, "-2,7.2 -2,4.8");
        // Commas separate the coordinates, so a culture with decimal commas would garble them.
        foreach (var (i, y) in new[] { 1.4f, 3.4f, 5.4f }.Index()) Light(6 + i, 2, FormattableString.Invariant($"{-18.4f - i},{y} {-23 - i},{y}"));
        foreach (var x in new[] { -9.5f, 9.4f })
        {
            var turning = car.Part("Wheel", new(x, 0, -0.1f)).Grows(from + 4 * course.Beat, 0.2f)
                .Part("Turns", default).Ticks(from, course.Beat, 32, new(0, 0, -120), Ease.Linear);
            turning.Board(Circle(wheel, 0.6f), default, 1, 1, 0.01f, tubes[2]);
            // Each quad spans the whole diameter, so three of them look like six spokes.
            for (var spoke = 0; spoke < 3; spoke++)
                turning.Solid("Quad", default, new(2 * wheel, 0.35f, 1), tubes[2], new(0, 0, 60 * spoke));
        }

        void Light(int beat, int tube, string corners) => Flicker(car.Part("Tubes", default).Neon(corners, default, 0.6f, tubes[tube]), beat);
    }

    private void CreepThroughTheSky(SceneObject sky, Material[] tubes)
    {
        // Counts the steps along the spiral, not its turns: 23 points over 2.25 turns, about 37
        // degrees apart.
        const int coils = 22;
        const float size = 1.5f;
        var (from, to) = (course.Phrase(2), course.Phrase(3));
        var snail = StaysInView(sky.Part("Neon snail", At(25, -15.4f)).Shrinks(to - 2 * course.Beat, new(1, 0.01f, 1), 0.4f))
            .Part("Creeps", default).Floats(from, (float)(to - from), 1, new(5, 0, 0), Ease.Linear)
            .Part("Stretches", default).Beats(from, 2 * course.Beat, 16, new(1.12f, 0.92f, 1));
        snail.Transform.LocalScale = new(size);
        var spiral = Enumerable.Range(0, coils + 1).Select(static i => i / (float)coils)
            .Select(static share => (Radius: 0.7f + 3.9f * share, Turn: MathF.SinCos(MathF.Tau * (0.25f - 2.25f * share))))
            .Select(static at => new Vector3(at.Radius * at.Turn.Cos, 5 + at.Radius * at.Turn.Sin, 0.75f));
        Draw(3, 2, [.. spiral]);
        Draw(4, 1, Ink.Round(new(-7, 0, 0.3f), new(-3, -0.1f, 0.75f), new(4, 0, 0.8f), new(7, 1.4f, 0.8f), new(7.8f, 4, 0.8f), new(7.9f, 6, 0.8f)));
        Draw(5, 1, new(7.7f, 6, 0.5f), new(6.7f, 8.6f, 0.5f));
        Draw(5, 1, new(8.1f, 6, 0.5f), new(9.3f, 8.6f, 0.5f));
        foreach (var x in new[] { 6.5f, 9.5f })
            Flicker(snail.Part("Eye", new(x, 9.3f, 0)).Solid("Cylinder 12", default, new(1.7f, 0.01f, 1.7f), tubes[0], new(-90, 0, 0)), 6);

        // The third component of each point is the width of the stroke there, not a depth.
        void Draw(int beat, int tube, params ReadOnlySpan<Vector3> spine) =>
            Flicker(snail.Board(Ink.Stroke(spine), default, 1, 1, 0.01f, tubes[tube]), beat);
    }

    // Keeps a sign of phrase 2 in view when the camera turns to the trains and back.
    private SceneObject StaysInView(SceneObject sign) =>
        sign.Part("Drives on", default).Floats(Overtaken - 0.8, 2.5f, 1, new(-29, 0, 0))
            .Part("Drives back", default).Floats(course.Phrase(3) - 3.4, 2, 1, new(29, 0, 0));

    // Switches a tube on and off a few times, until its light holds. The tube is dark before.
    private void Flicker(SceneObject tube, int beat)
    {
        // The number is odd, so that the tube stays on.
        const int switches = 5;
        var from = course.Phrase(2);
        // The tube appears with the phrase, whatever its beat; only its light waits.
        tube.Grows(from, 0.2f);
        List<Renderer> glass = [.. tube.FindAll<MeshRenderer>(includeInactive: true)];
        tube.Parent!.Add<ObjBlink>(blink =>
        {
            blink.TriggerTime = (float)(from + beat * course.Beat);
            blink.loopsNr = switches;
            blink.frstMat = paints.DarkTube;
            // The whole tube ends up in the material of its first renderer, so it needs at least
            // one renderer and should not mix materials.
            blink.SecMat = glass[0].SharedMaterial!;
            blink.objToBlink = glass;
        });
    }
}
