using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A white peak with a lit hut on top and a sledge at its foot, in falling snow.</summary>
internal static class MountainsModel
{
    public static void Build(MenuModel model)
    {
        var (snow, needles, wood, red, lamp) = (model.Paint("#F4FAFF"), model.Paint("#1F6B5C"),
            model.Paint("#7A4A34"), model.Paint("#E23A34"), model.Paint("#FFC85C", Shaders.Unlit));
        model.Add("Cylinder 24", "#5C88B4", new(0, -0.5f, 0), new(5.3f, 0.6f, 5.3f));
        model.Add("Cylinder 24", "#F4FAFF", new(0, -0.1f, 0), new(5.4f, 0.3f, 5.4f));
        model.Add("Cone 9", snow, new(-0.6f, 1.3f, 0.7f), new(3.7f, 2.7f, 3.7f));
        Place(Winter.Hut(0, 0.8f, wood, snow, lamp), new(-0.6f, 2.3f, 0.6f), 0);
        foreach (var (x, z, height) in new[] { (-2, -0.9f, 1.3f), (1.9f, 1.1f, 1.5f), (-1.6f, 1.7f, 1.2f), (-2.2f, 0.3f, 0.9f) })
            Place(Winter.Fir((int)(x * 7), height, wood, needles, snow), new(x, 0.05f, z), 0);
        Place(Winter.Sledge(0.5f, red, wood), new(0.4f, 0.08f, -2.3f), 90);
        model.AddWay("#E2544A", new(-1.1f, 0.05f, -1.55f), new(1.4f, 0.05f, -1.55f), new(1.4f, 0.05f, 0.2f), new(2.2f, 0.05f, 0.2f));

        // Snow falls only in the menu, and disappears at once when a run begins.
        var fall = new SceneObject("Snow", model.Parts);
        fall.Transform.LocalPosition = new(0, 5.2f, 0);
        fall.Add<ParticleSystem>(flakes =>
        {
            flakes.SetLook(Mesh.Shape("Crystal 4"), model.Paint("#FFFFFF", Shaders.Unlit));
            flakes.SetEmitter(EmitterShape.Box, new(3.4f, 0.4f, 3.4f));
            flakes.InWorld = false;
            flakes.SetFlow(rate: 11, max: 40);
            flakes.SetStart(lifetime: new(3, 3), speed: new(0, 0), size: new(0.06f, 0.13f));
            flakes.Velocity = new(0, -1.7f, 0);
            flakes.Flutter = 0.12f;
        });
        fall.Add<ChristmasSnowParticles>(static snow => (snow.showOnStates, snow.hideImmediately) = ([GameState.MENU], [GameState.GAMEPLAY]));

        void Place(SceneObject thing, System.Numerics.Vector3 place, float yaw)
        {
            thing.SetParent(model.Parts, keepWorldPose: false);
            (thing.Transform.LocalPosition, thing.Transform.LocalEulerAngles) = (place, new(0, yaw, 0));
        }
    }
}
