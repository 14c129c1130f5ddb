using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The model of the fair level in the menu: the carousel pig on its pole above a puddle of mud.</summary>
internal static class ParkModel
{
    private const float Size = 0.34f;

    public static void Build(MenuModel model)
    {
        model.Add("Cylinder 32", "#1C6450", new(0, -0.3f, 0), new(5.8f, 0.6f, 5.8f));
        model.Add("Cylinder 32", "#7A4420", new(-0.2f, 0.02f, 0.6f), new(4, 0.06f, 3.4f));
        model.AddWay("#D8922A", new(-2, 0, -1.7f), new(0.3f, 0, -1.7f), new(0.3f, 0, -0.7f), new(2.3f, 0, -0.7f));
        var ride = model.Parts.Part("Ride", new(-0.4f, 2.1f, 0.6f), new(0, -45, 0));
        ride.Solid("Cylinder 16", new(0, 0.15f, 0), new(0.26f, 4.5f, 0.26f), model.Paint("#D8922A"));
        ride.Solid("Sphere 16", new(0, 2.4f, 0), new(0.5f), model.Paint("#F6CE68"));
        var pig = ride.Part("Pig", default);
        AddPig(pig, model);
        model.Dance(0.35f, pig);
    }

    private static void AddPig(SceneObject pig, MenuModel model)
    {
        const float thick = 0.9f, near = -thick / 2 - 0.04f;
        var (white, shade, red, gold, pink, ink) = (model.Paint("#FBF4E6"), model.Paint("#C9D2C6"), model.Paint("#DB3A2A"), model.Paint("#F6CE68"),
            model.Paint("#F3A38A"), model.Paint("#22142E"));
        foreach (var (i, leg) in PigLegs.Leaping.Index())
        {
            var z = i < 2 ? -0.3f : 0.3f;
            for (var joint = 1; joint < leg.Length; joint++)
                pig.Board(Ink.Stroke(leg[joint - 1], leg[joint]), new(0, 0, z), Size, Size, 0.3f, i < 2 ? white : shade);
            pig.Board(Oval(leg[1].X, leg[1].Y, leg[1].Z, leg[1].Z), new(0, 0, z), Size, Size, 0.3f, i < 2 ? white : shade);
            pig.Board(Oval(leg[^1].X, leg[^1].Y, 1.2f, 1.2f), new(0, 0, z), Size, Size, 0.34f, gold);
        }

        pig.Board(Ink.Shape(ParkPig.Side), default, Size, Size, thick, white);
        pig.Board(ParkPig.Saddle, default, Size, Size, thick + 0.1f, red);
        foreach (var petal in Commas.Petals(7, 1.05f, 0.65f)) pig.Board(petal, new(-0.35f * Size, 1.6f * Size, near - 0.06f), Size, Size, 0.04f, white);
        var head = pig.Part("Head", new(3.1f * Size, 1.1f * Size, -0.1f), new(0, 0, -14));
        head.Board(Ink.Shape(ParkPig.Skull), default, Size, Size, thick, white);
        head.Board(Oval(4.2f, -0.1f, 1.5f, 2.6f), default, Size, Size, thick + 0.1f, pink);
        foreach (var y in new[] { 0.45f, -0.6f }) head.Board(Oval(4.4f, y, 0.34f, 0.6f), new(0, 0, near - 0.06f), Size, Size, 0.04f, ink);
        head.Board(Oval(1.35f, 0.65f, 0.9f, 1.1f), new(0, 0, near), Size, Size, 0.04f, ink);
        foreach (var z in new[] { -0.3f, 0.4f })
            head.Board(Ink.Shape(ParkPig.Ear), new(-0.3f * Size, 1.6f * Size, z), Size, Size, 0.24f, z < 0 ? white : shade);
    }
}
