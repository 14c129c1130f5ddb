using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The rides of the afternoon.
internal sealed partial class ParkCourse
{
    // The mat of the trampoline becomes a sack, in which he sinks up to his eyes.
    private void JumpOnTheTrampoline(SceneObject page)
    {
        AddGround(page, -7, 3);
        var trampoline = Scene(page, 17);
        foreach (var side in Pages.Sides) rides.AddPlank(trampoline, 0, new(5 * side, 3), new(6.4f * side, -8));
        AddSack(trampoline.Part("Sack", new(0, 3, -0.9f)));
        foreach (var (from, to, height, ears) in new[] { (17, 18, 4.5f, 16), (18, 19, 2.4f, 60) })
        {
            var scene = Scene(page, from, to);
            elephant.AddFace(scene.Sized(0.9f, new(0, height, 0)), ParkMood.Shocked, Raised, ears);
            AddMouse(scene, -3.8f, height + 2.2f, 0.9f);
        }
    }

    // When he lands, the ground becomes a pit, and the fair slides towards him.
    private void FallIntoThePit(SceneObject page)
    {
        AddGround(page, new(rides), -0.8f, 4, 3.4f);
        var pit = Scene(page, 19);
        elephant.AddSitting(pit.Sized(0.47f, new(0, -0.8f, 0)), ParkMood.Shocked, ParkElephant.Hanging, 24);
        rides.AddHorse(pit.Sized(0.8f, new(-3, 7.4f, 0), -40), 14, 2.6f, 2);
        var sledge = pit.Part("Sledge", new(3.8f, 3.2f, 0), new(0, 0, 28));
        rides.AddCar(sledge.Sized(1.2f), 26);
        AddMouse(sledge, 0, -0.8f, -0.9f);
    }

    // Draws the mat, which the elephant pulls down. The origin is in the middle of its ring.
    private void AddSack(SceneObject sack)
    {
        const int springs = 10;
        Vector2[] edge = [.. Enumerable.Range(0, 2 * springs + 1).Select(static i => MathF.SinCos(MathF.PI * i / (2 * springs)))
            .Select(static at => new Vector2(-at.Cos, -at.Sin))];
        var side = Soft(new(5.2f, 0), new(5, -1.2f), new(4.6f, -4), new(5.4f, -9), new(6, -16));
        sack.Draw(0, paints.Hide, [.. edge.Select(static at => new Vector2(5.2f, 1.5f) * at), .. side,
            .. side.Reverse().Select(static corner => corner with { X = -corner.X })]);
        sack.Draw(2, paints.Rail, Ink.Stroke([.. edge.Select(static at => new Vector3(5.4f * at.X, 1.7f * at.Y, 0.5f))]));
        for (var i = 1; i < 2 * springs; i += 2) rides.AddLine(sack, 2, new Vector2(5.3f, 1.6f) * edge[i], new Vector2(5, 2.2f) * edge[i]);
    }

    // He is thin in the mirror, and the mouse is as large as he is. In the end, he wears its frame.
    private void LookIntoTheMirror(SceneObject page)
    {
        AddGround(page, -5, 3);
        var thin = Scene(page, 21, 22.5f);
        AddMirror(thin);
        var inside = thin.Part("Inside", new(0, 5.2f, -0.3f));
        inside.Transform.LocalScale = new(0.35f, 0.82f, 1);
        elephant.AddFace(inside, ParkMood.Glad, ParkElephant.Hanging);
        elephant.AddBack(thin.Sized(0.9f, new(0, -2.4f, -1.4f)), 14);

        var large = Scene(page, 22.5f, 24);
        AddMirror(large);
        large.Sized(2.75f, new(-0.5f, 1.4f, 0)).AddMouse(paints, hasTail: false);
        elephant.AddBack(large.Sized(0.9f, new(0, -2.4f, -2.4f)), 30);

        var broken = Scene(page, 24);
        elephant.AddBust(broken.Sized(0.54f, new(0, 3.1f, 0)), ParkMood.Shocked, Curled);
        AddBrokenMirror(broken.Part("Mirror", new(0, 3, -0.08f)));
        AddMouse(broken, 0, 6.4f, 0.8f);
    }

    // Draws the frame of the mirror around the origin, with the glass that is left in it.
    private void AddBrokenMirror(SceneObject mirror)
    {
        const int teeth = 16;
        var edge = new Vector2(3.6f, 3.7f);
        for (var i = 0; i < teeth; i++)
        {
            var tip = i % 2 == 0 ? 0.5f : 0.72f;
            mirror.Draw(0, paints.Glass, At(i - 0.6f, 1), At(i + 0.1f, tip), At(i + 0.6f, 1));
        }

        foreach (var start in new[] { 0, teeth / 2 })
            mirror.Draw(1, paints.Rail, Ink.Stroke([.. Enumerable.Range(0, 4 * teeth + 1).Select(i => new Vector3(At(start + i / 8f, 1), 0.6f))]));

        Vector2 At(float tooth, float share) => share * edge * new Vector2(MathF.Cos(MathF.Tau * tooth / teeth), MathF.Sin(MathF.Tau * tooth / teeth));
    }

    private void AddMirror(SceneObject scene)
    {
        scene.Draw(0, paints.Rail, Oval(0, 4.4f, 8, 9.8f));
        scene.Draw(1, paints.Glass, Oval(0, 4.4f, 6.8f, 8.6f));
    }

    // Adds the moon, on which the bell of the striker hangs.
    private void AddMoon(SceneObject scene)
    {
        const float radius = 2, width = 1.6f;
        var moon = scene.Part("Moon", new(1.2f, 6.7f, 0));
        var sickle = Enumerable.Range(0, 41).Select(static i => Around(120 + 210 * i / 40f, radius) with { Z = width * MathF.Sin(MathF.PI * i / 40) });
        moon.Draw(0, paints.White, Ink.Stroke([.. sickle]));
        rides.AddBell(moon.Sized(0.74f, new(2.1f, -3.4f, 0), 8), 2);
    }

    // He hits the striker so hard that the bell flies to the moon.
    private void HitTheStriker(SceneObject page)
    {
        AddGround(page, -0.4f, 3);
        var still = Scene(page, 25, 27);
        rides.AddPlank(still, 0, new(4, 0), new(4, 6));
        foreach (var y in new[] { 1.8f, 3.2f, 4.6f }) rides.AddLine(still, 0, new(3.2f, y), new(4.8f, y));
        rides.AddBell(still.Sized(0.7f, new(4, 5.8f, 0)), 1);
        elephant.AddSide(still.Sized(0.56f, new(-3.2f, -0.4f, 0)), ParkMood.Hopeful, ParkElephant.High);
        rides.AddHammer(still.Sized(0.8f, new(2.1f, 4.2f, 0), 30), 14);
        AddMouse(still, 4.2f, 0.2f, -1);

        var moon = Scene(page, 27);
        elephant.AddBust(moon.Sized(0.64f, new(-1.8f, 1.2f, 0)), ParkMood.Shocked, Curled, 10);
        AddMoon(moon);
        AddMouse(moon, -3.4f, 3.1f, 0.9f);
    }
}
