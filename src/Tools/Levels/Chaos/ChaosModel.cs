using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: a cube of cubes that opens and closes.</summary>
internal static class ChaosModel
{
    private const float Step = 0.92f;
    private const float Open = 1.34f;

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#0C5058", new(0, -0.3f, 0), new(5.4f, 0.6f, 5.4f));
        model.Add("Cube", "#FF9038", new(0, -0.75f, 0), new(4.6f, 0.3f, 4.6f));
        model.AddWay("#FF9038", new(-2.2f, 0, -2), new(-0.1f, 0, -2), new(-0.1f, 0, -1.2f), new(2.3f, 0, -1.2f));
        var cube = model.Parts.Part("Cube", new(-0.3f, 2.3f, 0.9f), new(0, 20, 0));
        var motions = model.Parts.Add<LevelPreviewAnimations>();
        for (var i = 0; i < 27; i++)
        {
            var place = new Vector3(i % 3 - 1, i / 3 % 3 - 1, i / 9 - 1) * Step;
            var color = place.Length() < 0.1f ? "#FFFFFF" : i % 2 == 0 ? "#2C9090" : "#FF9038";
            var part = cube.Solid("Cube", place, new(0.84f), model.Paint(color));
            part.Add<LevelPreviewAnimation>(move =>
            {
                move.type = LevelPreviewAnimation.AnimationType.LocalPos;
                move.endValue = place * Open;
                move.duration = 1.5f;
                move.ease = Ease.InOutSine;
                move.loops = -1;
                move.loopType = LoopKind.Yoyo;
            });
        }

        var focus = model.Root.Get<LevelPreviewObject>()!;
        focus.showEvent.Wire(motions, nameof(motions.Play));
        focus.hideEvent.Wire(motions, nameof(motions.Stop));
    }
}
