/*
 * Assembles the still scene that represents the level in the menu, on a round base whose top is at
 * height 0. The local function Stand puts the robot's group and both valves below the model's
 * parts and turns them alike. The robot loses its animation, and only the glowing parts of the
 * valves move, because they are gathered under one pulsing parent.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The robot in front of its golden record, behind the path, between two valves. The glow of the valves pulses.</summary>
internal static class AllAboutUsModel
{
    public static void Build(MenuModel model)
    {
        var paints = new AmplifierPaints(model.Paint("#7A3440"), model.Paint("#8C86A8"), model.Paint("#7A4A2C"),
            model.Paint("#FF9A2E", Shaders.Unlit), model.Paint("#FFF2C0", Shaders.Unlit), model.Paint("#FFE9B8", Shaders.Unlit),
            model.Paint("#241020"), model.Paint("#F0442C", Shaders.Unlit), model.Paint("#FFFFFF", Shaders.ParticleAdditive));
        // The disc is 0.6 tall and centered at -0.3, so its top is at 0, where the pieces stand.
        // The path lies 0.02 above it.
        model.Add("Cylinder 40", "#5A2A4C", new(0, -0.3f, 0), new(5.8f, 0.6f, 5.8f));
        model.Add("Cylinder 40", "#38183A", new(0, -0.75f, 0), new(5.3f, 0.34f, 5.3f));
        model.AddWay("#F0A850", new(-2.2f, 0.02f, -1.5f), new(-0.1f, 0.02f, -1.5f), new(-0.1f, 0.02f, -0.6f), new(2.3f, 0.02f, -0.6f));

        var hero = Stand(new("Hero"), new(0.4f, 0, 1));
        AddRecord(model, hero);
        var robot = Robot.Build(0.82f, paints, out _, out _);
        RemoveMotions(robot);
        hero.Take(robot);

        var fires = model.Parts.Part("Fires", default);
        foreach (var (place, size) in new[] { (new Vector3(-1.7f, 0, 0.3f), 0.8f), (new(1.9f, 0, 0.5f), 0.62f) })
        {
            // The valve gets its place first. Then its "Play" child moves over to the fires, so
            // the rest of the valve doesn't pulse.
            var valve = Stand(Amplifier.Valve(size, paints, isWarm: true), place);
            valve.Child("Play")!.SetParent(fires);
        }

        fires.AddSwells(1.15f);
        model.Follow(fires);

        SceneObject Stand(SceneObject piece, Vector3 place)
        {
            model.Parts.Take(piece);
            // Turns the front towards the viewer.
            (piece.Transform.LocalPosition, piece.Transform.LocalEulerAngles) = (place, new(0, -45, 0));
            return piece;
        }
    }

    private static void AddRecord(MenuModel model, SceneObject hero)
    {
        // Widths must fall from entry to entry, because each disc stands 0.04 in front of the
        // wider one before it and leaves only its rim visible. For example, 3.3 behind 3.2 shows a
        // groove 0.05 wide. The center is at 2.2, the radius of the widest disc, so the record
        // touches the base.
        foreach (var (i, (width, color)) in new[] { (4.4f, "#FFD070"), (4.1f, "#E89A48"), (3.3f, "#C87838"), (3.2f, "#E89A48"), (2.3f, "#C87838"), (2.2f, "#E89A48") }.Index())
            hero.Solid("Cylinder 40", new(0, 2.2f, 1.1f - 0.04f * i), new(width, 0.05f, width), model.Paint(color, Shaders.Unlit), new(90, 0, 0));
    }

    // The robot of the menu stands still, so it needs none of the components that animate it in the level.
    private static void RemoveMotions(SceneObject robot)
    {
        // The array completes the search before the first component is removed.
        foreach (var component in robot.FindAll<Component>(includeInactive: true).Where(static component => component is not (Renderer or Transform)).ToArray())
            component.RemoveNow();
    }
}
