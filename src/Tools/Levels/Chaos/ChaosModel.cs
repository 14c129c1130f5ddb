using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the clock level: a man who holds the hand of a clock.</summary>
internal static class ChaosModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.26f;
        model.Add("Cube", "#FFD61C", new(0, -0.3f, 0), new(5.4f, 0.6f, 5.4f));
        model.AddWay("#FF4A1E", new(-2.4f, 0, -1.8f), new(-0.6f, 0, -1.8f), new(-0.6f, 0, -0.6f), new(2.4f, 0, -0.6f));
        var hand = new SceneObject("Hand");
        hand.SetParent(model.Parts, keepWorldPose: false);
        hand.Transform.LocalPosition = new(-1.6f, 0.2f, 1.1f);
        var turned = hand.Part("Turned", default, new(0, -45, 0));
        turned.AddClockHand(size, model.Paint("#17121F", Shaders.Unlit), model.Paint("#FFD61C", Shaders.Unlit));
        turned.Part("Man", new(1.4f, 0, 0)).AddMan(SmallMan.Winning, 2.5f, model.Paint("#FF4A1E", Shaders.Unlit));
        model.Dance(0.5f, [hand]);
    }
}
