using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The head of a sleeping elk in the snow, with lit huts in its antlers.</summary>
internal static class MountainsModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.2f;
        var (snow, needles, wood, lamp) = (model.Paint("#F4FAFF"), model.Paint("#2F5080"), model.Paint("#7A4A34"), model.Paint("#FFC85C", Shaders.Unlit));
        var (hide, coat, dark) = (model.Paint("#845668"), model.Paint("#6F4857"), model.Paint("#3C2C40"));
        model.Add("Cylinder 24", "#5C88B4", new(0, -0.5f, 0), new(5.3f, 0.6f, 5.3f));
        model.Add("Cylinder 24", "#F4FAFF", new(0, -0.1f, 0), new(5.4f, 0.3f, 5.4f));
        model.Add("Sphere 24", snow, new(-0.9f, 0, 0.9f), new(3.4f, 0.9f, 3.4f));
        var elk = new GreatElk(model.Paint("#A88494"), model.Paint("#E2606C"), hide, coat, coat, model.Paint("#F0B878"), dark,
            model.Paint("#D8283C"), snow, snow);
        var head = elk.AddHead(model.Parts.Part("Elk", new(0, 7.8f * size, 0), new(0, -45, 0)), size, mood: ElkMood.Asleep);
        foreach (var (place, width) in GreatElk.Perches) head.Part("Hut", place).Take(Winter.Hut(-1, width, wood, snow, lamp));
        var fir = new FeltFir(needles, snow, wood);
        foreach (var (x, z, height) in new[] { (-2, -1.2f, 1.1f), (1.4f, 2, 1.2f), (-2.2f, 0.1f, 0.9f) })
            Place(fir.Build((int)(x * 7), height), new(x, 0.05f, z), -45);
        model.AddWay("#D8283C", new(-1.1f, 0.05f, -2), new(1.9f, 0.05f, -2), new(1.9f, 0.05f, 0.6f));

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

        void Place(SceneObject thing, Vector3 place, float yaw)
        {
            thing.SetParent(model.Parts, keepWorldPose: false);
            (thing.Transform.LocalPosition, thing.Transform.LocalEulerAngles) = (place, new(0, yaw, 0));
        }
    }
}
