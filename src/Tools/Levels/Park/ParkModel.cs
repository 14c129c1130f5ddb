using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The model of the fair level in the menu: the elephant on a bent plank, and the mouse on his back.</summary>
internal static class ParkModel
{
    private const float Size = 0.3f;

    public static void Build(MenuModel model)
    {
        var (white, amber) = (model.Paint("#FFFFFF", Shaders.Unlit), model.Paint("#FFB400"));
        model.Add("Cylinder 32", "#BEDC86", new(0, -0.3f, 0), new(5.8f, 0.6f, 5.8f));
        model.AddWay("#E3203A", new(-2, 0, -1.7f), new(0.3f, 0, -1.7f), new(0.3f, 0, -0.5f), new(2.3f, 0, -0.5f));
        var ride = model.Parts.Part("Ride", new(-0.9f, 0.2f, 0.5f), new(0, -45, 0)).Scaled(0.86f);
        ride.Board(Ink.Stroke(Curve(new(-2.6f, 0.6f, 0.14f), new(-1.2f, 0, 0.14f), new(1, 0, 0.14f), new(2.8f, 0.7f, 0.14f))), default, 1, 1, 1, amber);
        AddElephant(ride, model.Paint("#173A4A"), model.Paint("#E6F0C4", Shaders.Unlit), white);
        var mouse = ride.Part("Mouse", new(-0.6f, 10.2f * Size, 0));
        foreach (var outline in ParkMouse.Shape) mouse.Board(outline, default, 0.5f, 0.5f, 0.1f, white);
        model.Dance(0.35f, mouse);
    }

    private static void AddElephant(SceneObject ride, Material hide, Material cut, Material white)
    {
        const float thick = 0.6f, thin = 0.01f, front = -thick / 2 - 0.06f;
        foreach (var outline in ElephantProfile.Body) ride.Board(Ink.Shape(outline), default, Size, Size, thick, hide);
        ride.Board(Ink.Stroke(Curve([new(5.6f, 6.6f, 2.8f), .. ParkElephant.High])), default, Size, Size, thick, hide);
        var ear = new Vector3(2.7f * Size, 7 * Size, front);
        ride.Board(Ink.Shape(Widened(ElephantProfile.Ear, 0.2f)), ear, Size, Size, 0.1f, cut);
        ride.Board(Ink.Shape(ElephantProfile.Ear), ear - new Vector3(0, 0, 0.05f), Size, Size, thick, hide);
        ride.Board(ElephantProfile.EarFolds, ear - new Vector3(0, 0, 0.36f), Size, Size, thin, cut);
        foreach (var cuts in ElephantProfile.Folds) ride.Board(cuts, new(0, 0, front), Size, Size, thin, cut);
        foreach (var outline in new[] { ElephantProfile.Tusk, Oval(5.5f, 7.8f, 0.8f, 0.8f) }) ride.Board(outline, new(0, 0, front), Size, Size, 0.1f, white);
    }
}
