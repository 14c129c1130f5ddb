using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: a big wheel, with visitors in front of it.</summary>
internal static class ParkModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Cylinder 32", "#86CDA8", new(0, -0.3f, 0), new(5.6f, 0.6f, 5.6f));
        model.Add("Cylinder 32", "#D8324A", new(0, -0.7f, 0), new(5.2f, 0.24f, 5.2f));
        model.AddWay("#B8344A", new(-2, 0, -1.7f), new(0.3f, 0, -1.7f), new(0.3f, 0, -0.5f), new(2.3f, 0, -0.5f));
        var folk = new SceneObject[4];
        foreach (var (i, color) in new[] { "#58C8A4", "#F6C83C", "#4C6FD8", "#F2873A" }.Index())
        {
            folk[i] = model.Parts.Part("Guest", new(0.9f + 0.42f * i, 0, -1.9f + 0.36f * i));
            folk[i].Solid("Cone 8", new(0, 0.3f, 0), new(0.36f, 0.6f, 0.36f), model.Paint(color));
            folk[i].Solid("Sphere 8", new(0, 0.66f, 0), new(0.28f), model.Paint("#FFF6E4"));
        }

        model.Dance(0.4f, folk);
        var wheel = Fair.BigWheel(1.9f, model.Paint("#FFF6E4"), [.. ParkPaints.RoadColors.Select(color => model.Paint(color))]);
        wheel.SetParent(model.Parts, keepWorldPose: false);
        (wheel.Transform.LocalPosition, wheel.Transform.LocalEulerAngles) = (new(-0.5f, 0, 0.9f), new(0, -45, 0));
        wheel.Child("Wheel")!.Add<RotationUi>(turn => turn.rotationSpeed = -12);
    }
}
