using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A small boat beside towers of loudspeakers, on a round piece of sea.</summary>
internal static class DespacitoModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Cylinder 40", "#17A2A6", new(0, -0.3f, 0), new(5.9f, 0.6f, 5.9f));
        model.Add("Cylinder 40", "#0A5C66", new(0, -0.7f, 0), new(5.3f, 0.2f, 5.3f));
        model.Add("Sphere 20", "#F7DFA8", new(-1.3f, -0.12f, 1.1f), new(3, 0.7f, 3));
        model.AddWay("#F0705C", new(-2.2f, 0.02f, -1.3f), new(-0.3f, 0.02f, -1.3f), new(-0.3f, 0.02f, 0.3f), new(1, 0.02f, 0.3f));

        HutPaints paints = new(model.Paint("#FF8468"), model.Paint("#22B4B4"), model.Paint("#FFF6E4"), model.Paint("#FF7A5C"), model.Paint("#12404C"));
        foreach (var (place, boxes, width) in new[] { (new Vector3(-1.3f, 0.1f, 1.3f), 3, 1.15f), (new(-2.2f, 0, 0.4f), 2, 0.8f) })
        {
            var tower = Beach.Tower([], boxes, width, paints, 0.1f);
            tower.SetParent(model.Parts, keepWorldPose: false);
            (tower.Transform.LocalPosition, tower.Transform.LocalEulerAngles) = (place, new(0, -45, 0));
        }

        var boat = model.Parts.Part("Boat", new(2, 0, 0), new(0, 62, 0));
        Yacht.Fill(boat.Part("Waves", default), 0.66f, model.Paint("#FFF6E4"), model.Paint("#F0654A"),
            model.Paint("#FFF6E4", Shaders.Unlit), model.Paint("#FF9A80", Shaders.Unlit));
        boat.Add<Animator>(static animator => animator.States = Clips.States(Clips.Of("Rock", 3,
            ("Waves", "LocalPosition.Y", [(0, 0), (1.5f, 0.09f), (3, 0)]), ("Waves", "LocalEulerAngles.Z", [(0, 0), (0.75f, 7), (2.25f, -7), (3, 0)]))));
    }
}
