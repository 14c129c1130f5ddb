/*
 * Assembles the menu model from a podium and a conductor, each scaled and placed on its own under
 * the model's parts, then sets the conductor dancing and adds the way.
 */
namespace Segno.Tools;

/// <summary>The menu model of the piano level: the conductor holds the stage of the finish.</summary>
internal static class PianoModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.26f;
        var white = model.Paint("#F4F0FF");
        var brass = model.Paint("#E8AC48");
        var podium = new Podium(white, model.Paint("#181430"), brass, model.Paint("#B02048"), model.Paint("#2A1860")).Build();
        podium.Transform.LocalScale = new(size);
        podium.Transform.LocalPosition = new(0.4f, 0, -0.4f);
        // As the world pose is not kept, the local scale and position set above stay unchanged and
        // now count from the model's parts.
        podium.SetParent(model.Parts, keepWorldPose: false);
        var conductor = new Conductor(model.Paint("#2E2A62"), white, model.Paint("#FFC898"), model.Paint("#F03850"), brass, model.Paint("#181430"))
            .Poses(reach: 7, forward: 62);
        conductor.Transform.LocalScale = new(0.2f);
        conductor.Transform.LocalPosition = new(-1.9f, -0.6f, 1.9f);
        conductor.Transform.LocalEulerAngles = new(0, -45, 0);
        conductor.SetParent(model.Parts, keepWorldPose: false);
        model.Dance(0.3f, conductor);
        // The corners turn at right angles on the level y = 0: 1.4 along x, 1.4 along z, then 1.3
        // along x.
        model.AddWay("#F04C64", new(-0.9f, 0, -1.6f), new(0.5f, 0, -1.6f), new(0.5f, 0, -0.2f), new(1.8f, 0, -0.2f));
    }
}
