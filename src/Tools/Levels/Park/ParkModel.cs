using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the fair level: the elephant with his tuba, and visitors below parasols.</summary>
internal static class ParkModel
{
    private const string Hide = "#8FB8CC", Brass = "#EDB040", Cherry = "#D83A30", Canvas = "#FFF0D8";

    public static void Build(MenuModel model)
    {
        model.Add("Cylinder 32", "#3A2470", new(0, -0.3f, 0), new(5.6f, 0.6f, 5.6f));
        model.Add("Cylinder 32", Cherry, new(0, -0.7f, 0), new(5.2f, 0.24f, 5.2f));
        model.AddWay("#D08A1C", new(-2, 0, -1.7f), new(0.3f, 0, -1.7f), new(0.3f, 0, -0.5f), new(2.3f, 0, -0.5f));
        var guests = new SceneObject[3];
        for (var i = 0; i < guests.Length; i++)
        {
            guests[i] = model.Parts.Part("Guest", new(1.1f + 0.55f * i, 0, -1.8f + 0.36f * i));
            guests[i].Solid("Sphere 12", new(0, 0.3f, 0), new(0.34f, 0.64f, 0.34f), model.Paint(i == 1 ? Canvas : Cherry));
            guests[i].Solid("Sphere 12", new(0, 0.7f, 0), new(0.3f), model.Paint("#FFE0C4"));
            guests[i].Part("Parasol", new(0, 0.92f, 0)).AddParasol(0.42f, 0.22f, model.Paint(Canvas), model.Paint(Cherry), 2);
        }

        model.Dance(0.4f, guests);
        AddElephant(model, model.Parts.Part("Elephant", new(-0.5f, 0, 0.7f), new(0, -20, 0)));
    }

    private static void AddElephant(MenuModel model, SceneObject elephant)
    {
        var (hide, brass) = (model.Paint(Hide), model.Paint(Brass));
        elephant.Solid("Sphere 24", new(0, 1.1f, 0.5f), new(1.9f, 1.8f, 2.1f), model.Paint(Cherry));
        elephant.Solid("Cylinder 32", new(0, 1.1f, 0.5f), new(1.92f, 0.1f, 2.12f), brass);
        foreach (var (height, width, paint) in new[] { (2.85f, 0.8f, Cherry), (2.65f, 0.84f, Brass) })
            elephant.Solid("Cylinder 24", new(0.1f, height, -0.5f), new(width, paint == Brass ? 0.1f : 0.4f, width), model.Paint(paint));
        elephant.Solid("Sphere 24", new(0, 2, -0.5f), new(1.4f, 1.4f, 1.3f), hide);
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var z in new[] { -0.1f, 1.1f }) elephant.Solid("Cylinder 20", new(0.55f * side, 0.35f, z), new(0.6f, 0.7f, 0.6f), hide);
            elephant.Solid("Sphere 24", new(1.05f * side, 2.15f, -0.35f), new(1.3f, 1.4f, 0.24f), hide, new(0, 14 * side, 0));
            elephant.Solid("Sphere 24", new(1.07f * side, 2.13f, -0.42f), new(0.96f, 1.04f, 0.2f), model.Paint("#FFB0C0"), new(0, 14 * side, 0));
            elephant.Solid("Sphere 12", new(0.3f * side, 2.2f, -1.08f), new(0.15f, 0.24f, 0.1f), model.Paint("#1E1038"));
        }

        var trunk = Ink.Round(new(0, 1.85f, -1.1f), new(0, 1.2f, -1.5f), new(0.4f, 0.75f, -1.6f), new(1.1f, 0.95f, -1.6f), new(1.3f, 1.7f, -1.5f));
        for (var i = 0; i < trunk.Length; i++)
            elephant.Solid("Sphere 16", trunk[i], new(0.46f - 0.012f * i), i < trunk.Length / 2 ? hide : brass);
        elephant.Solid("Turned 0,0 0.13,0 0.15,0.2 0.2,0.4 0.3,0.58 0.5,0.75 0.5,0.79 0,0.79", trunk[^1], Vector3.One, brass);
        elephant.Solid("Cylinder 32", trunk[^1] + new Vector3(0, 0.79f, 0), new(0.84f, 0.02f, 0.84f), model.Paint("#7C2A2C"));
    }
}
