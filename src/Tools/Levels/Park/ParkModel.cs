/*
 * Builds the menu model in one call to `Build`, which puts the ground, path and dancing visitors
 * first, then a tilted wheel. `AddHead` finishes it with the clown's head. The wheel hangs below a
 * part that spins, the head directly on the stand, so both share the stand's angle but only the
 * wheel turns.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: the head of the clown in his runaway wheel, and visitors in front.</summary>
internal static class ParkModel
{
    private static readonly Vector3 Middle = new(-0.35f, 2.12f, 0.75f);

    public static void Build(MenuModel model)
    {
        model.Add("Cylinder 32", "#86CDA8", new(0, -0.3f, 0), new(5.6f, 0.6f, 5.6f));
        model.Add("Cylinder 32", "#D8324A", new(0, -0.7f, 0), new(5.2f, 0.24f, 5.2f));
        model.AddWay("#B8344A", new(-2, 0, -1.7f), new(0.3f, 0, -1.7f), new(0.3f, 0, -0.5f), new(2.3f, 0, -0.5f));
        // The length must match the number of colours below: a fifth colour would overrun the
        // array, and a missing one would leave a null for `Dance`.
        var folk = new SceneObject[4];
        foreach (var (i, color) in new[] { "#58C8A4", "#F6C83C", "#4C6FD8", "#F2873A" }.Index())
        {
            // The guests stand in a slanting row from (0.9, -1.9) to (2.16, -0.82), within the 2.8
            // radius of the upper disc.
            folk[i] = model.Parts.Part("Guest", new(0.9f + 0.42f * i, 0, -1.9f + 0.36f * i));
            folk[i].Solid("Cone 8", new(0, 0.3f, 0), new(0.36f, 0.6f, 0.36f), model.Paint(color));
            folk[i].Solid("Sphere 8", new(0, 0.66f, 0), new(0.28f), model.Paint("#FFF6E4"));
        }

        model.Dance(0.4f, folk);
        var stand = model.Parts.Part("Wheel", Middle, new(0, -45, 0));
        var turns = stand.Part("Turns", default);
        turns.Part("Upright", default, new(0, 90, 0)).Take(ParkWheel.Build(2.1f, model.Paint("#D8324A"), model.Paint("#FFF6E4"), model.Paint("#F0B03C"),
            [.. ParkPaints.RoadColors.Select(color => model.Paint(color))]));
        turns.Add<RotationUi>(static turn => turn.rotationSpeed = -12);
        AddHead(stand, model);
    }

    private static void AddHead(SceneObject stand, MenuModel model)
    {
        var (skin, red, blue, dark) = (model.Paint("#FFF6E4"), model.Paint("#D8324A"), model.Paint("#2FA8C8"), model.Paint("#2A1030"));
        var head = stand.Part("Clown", new(0, -0.15f, -0.1f));
        head.Solid("Sphere 20", default, new(1.9f, 2, 1.3f), skin);
        head.Solid("Sphere 14", new(0, -0.05f, -0.72f), new(0.5f), red);
        // The cone's base lies at 1.16 - 0.4 = 0.76, below the top of the head at 1, so its rim is
        // hidden.
        head.Solid("Cone 14", new(0, 1.16f, 0), new(0.8f, 0.8f, 0.8f), red);
        head.Solid("Hull -0.5,0 0.08,0.08 0,-0.2 0.12,0.12 0.5,0 0.08,0.08", new(0, -0.42f, -0.54f), Vector3.One, red, new(0, 90, 0));
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Sphere 12", new(0.98f * side, 0.1f, 0.1f), new(0.72f), blue);
            // The face looks towards negative z. At this spot the head's surface is at about z =
            // -0.56, so the eyes are half sunk into it.
            head.Solid("Sphere 10", new(0.36f * side, 0.32f, -0.55f), new(0.2f, 0.34f, 0.14f), dark);
        }
    }
}
