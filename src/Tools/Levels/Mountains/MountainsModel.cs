/*
 * Assembles a small winter scene for the menu under `model.Parts`: a round base first, then firs,
 * a hut, an elk, a U-shaped path and falling snow. `Build` runs once from top to bottom and hands
 * the materials for snow, wood and needles to the props that share them. The elk, the end of its
 * scarf and the start of the path are separate objects that only meet because their positions and
 * colour agree.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>An elk whose scarf is the path, between firs in falling snow.</summary>
internal static class MountainsModel
{
    private const string Wool = "#C8283C";

    public static void Build(MenuModel model)
    {
        var snow = model.Paint("#F4FAFF");
        var needles = model.Paint("#1F6B5C");
        var wood = model.Paint("#7A4A34");
        var lamp = model.Paint("#FFC85C", Shaders.Unlit);
        model.Add("Cylinder 24", "#5C88B4", new(0, -0.5f, 0), new(5.3f, 0.6f, 5.3f));
        model.Add("Cylinder 24", "#F4FAFF", new(0, -0.1f, 0), new(5.4f, 0.3f, 5.4f));
        // The fir's number comes from its x, cut towards zero: 1.7 gives 11, -1.9 gives -13.
        // Moving a fir sideways can therefore change its number too.
        foreach (var (x, z, height) in new[] { (-2, -0.9f, 1.3f), (1.7f, 1.5f, 1.5f), (-1.9f, 1, 1.7f), (0.7f, 2.1f, 1.2f) })
            Place(Winter.Fir((int)(x * 7), height, wood, needles, snow), new(x, 0.05f, z), 0);
        Place(Winter.Hut(0, 0.62f, wood, snow, lamp), new(2, 0.05f, 0.1f), -40);
        StandTheElk(model, snow);
        model.AddWay(Wool, new(-0.2f, 0.05f, -0.9f), new(-0.2f, 0.05f, -1.9f), new(1.3f, 0.05f, -1.9f), new(1.3f, 0.05f, -0.9f));
        LetItSnow(model);

        void Place(SceneObject thing, Vector3 place, float yaw)
        {
            thing.SetParent(model.Parts, keepWorldPose: false);
            thing.Transform.LocalPosition = place;
            thing.Transform.LocalEulerAngles = new(0, yaw, 0);
        }
    }

    // The end of the scarf hangs down to the path.
    private static void StandTheElk(MenuModel model, Material snow)
    {
        // `height` is in units of the model, not of the elk: the band isn't a child of the scaled
        // elk, so a new `size` needs a new `height`.
        const float size = 0.098f, height = 1.42f;
        var fur = new ElkFur(model.Paint("#A87C62"), model.Paint("#7A4E3C"), model.Paint("#6C4434"), model.Paint("#543428"), model.Paint("#F0E0CC"), snow,
            model.Paint("#2A1C28"), model.Paint(Wool), model.Paint("#FFFFFF"));
        var elk = new GreatElk(fur, isFar: true).Piece;
        elk.Transform.LocalScale = new(size);
        elk.SetParent(model.Parts.Part("Elk", new(-0.2f, 0.05f, 0.1f), new(0, -34, 0)), keepWorldPose: false);
        // The outline starts low, 0.3 ahead of its part, at z = -0.55 - 0.3 = -0.85, close to the
        // path's start at -0.9.
        var band = Band.Outline(0.07f, new(0.3f, 0.08f), new(0.12f, 0.14f), new(0.03f, 0.32f), new(0, 0.7f), new(-0.08f, height));
        model.Parts.Part("End of the scarf", new(-0.2f, 0.05f, -0.55f), new(0, 180, 0)).Part("Band", default, new(-90, -90, 0))
            .Solid("Plate " + band, default, new(1, 0.5f, 1), model.Paint(Wool));
    }

    // Snow falls only in the menu, and disappears at once when a run begins.
    private static void LetItSnow(MenuModel model)
    {
        var fall = model.Parts.Part("Snow", new(0, 5.2f, 0));
        fall.Add<ParticleSystem>(flakes =>
        {
            flakes.SetLook(Mesh.Shape("Crystal 4"), model.Paint("#FFFFFF", Shaders.Unlit));
            flakes.SetEmitter(EmitterShape.Box, new(3.4f, 0.4f, 3.4f));
            flakes.InWorld = false;
            flakes.SetFlow(rate: 11, max: 40);
            // In 3 seconds at 1.7 units per second, a flake sinks 5.1 of the 5.2 units to the
            // ground. About 11 * 3 = 33 flakes exist at once, below the limit of 40.
            flakes.SetStart(lifetime: new(3, 3), speed: new(0, 0), size: new(0.06f, 0.13f));
            flakes.Velocity = new(0, -1.7f, 0);
            flakes.Flutter = 0.12f;
        });
        fall.Add<ChristmasSnowParticles>(static snow =>
        {
            snow.showOnStates = [GameState.MENU];
            snow.hideImmediately = [GameState.GAMEPLAY];
        });
    }
}
