using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the motorway level: two cars race in front of the great snail.</summary>
internal static class RaceModel
{
    private const float Radius = 2.05f;

    public static void Build(MenuModel model)
    {
        var (tail, head) = (model.Paint("#FF2E48", Shaders.Unlit), model.Paint("#FFF4D8", Shaders.Unlit));
        model.Add("Cylinder 40", "#2C2A66", new(0, -0.3f, 0), new(5.6f, 0.6f, 5.6f));
        // The bright kerb separates the dark road from the dark background of the menu.
        model.Add("Cylinder 40", "#8A7CFF", new(0, -0.02f, 0), new(5.66f, 0.1f, 5.66f));
        model.Add("Cylinder 40", "#1C1C40", new(0, 0.02f, 0), new(5.4f, 0.08f, 5.4f));
        model.Add("Cylinder 40", "#2C2A66", new(0, 0.04f, 0), new(2.9f, 0.1f, 2.9f));
        const int dashes = 16;
        for (var i = 0; i < dashes; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / dashes);
            model.Add("Cube", "#8C90D8", new(Radius * sin, 0.07f, Radius * cos), new(0.08f, 0.02f, 0.34f), new(0, 90 + 360f * i / dashes, 0));
        }

        // The snail looks over the cars. Her shell is the gate of the path.
        const float back = 1.5f, radius = 1.75f;
        var snail = new GreatSnail(new(model.Paint("#C4A4FF"), model.Paint("#FFFFFF"), model.Paint("#FF8CD0"), model.Paint("#200C44"), model.Paint("#FFFFFF", Shaders.Unlit)), null);
        var place = model.Parts.Part("Snail", new(-back, 0.08f, back), new(0, -45, 0));
        place.Take(GreatSnail.BuildShell(radius, [model.Paint("#FFC84A"), model.Paint("#FF8A4C"), model.Paint("#FF5C8C")]));
        place.Take(snail.Build(radius, 0, 0, isWhole: false, gaze: Gaze.Ahead));
        model.Dance(0.4f, place);
        model.AddNarrowWay("#FF4F9A", 0.4f, 0.2f, new(-0.7f, 0.06f, -0.95f), new(0.4f, 0.06f, -0.95f), new(0.4f, 0.06f, -0.35f), new(1.05f, 0.06f, -0.35f));

        var (round, angle) = (model.Parts.Part("Round", default), 0);
        foreach (var (color, away) in new[] { ("#3C7CFF", Radius - 0.3f), ("#F4F0FF", Radius + 0.3f) })
        {
            round.Part("Turn", default, new(0, angle, 0))
                .Part("Car", new(away, 0.06f, 0))
                .Take(Motorway.Car(1.35f, model.Paint(color), model.Paint("#141A3C"), tail, head));
            angle -= 75;
        }

        round.Add<SimpleRotate>(static turn => turn.DegPerSec = -60);
    }
}
