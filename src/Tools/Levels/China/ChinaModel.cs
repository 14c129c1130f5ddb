using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: both dragons hold the pearl, and small lanterns dance beside them.</summary>
internal static class ChinaModel
{
    public static void Build(MenuModel model)
    {
        var paints = new ChinaPaints();
        model.Add("Cylinder 32", "#123C80", new(0, -0.3f, 0), new(5.7f, 0.6f, 5.7f));
        model.Add("Cylinder 32", "#FFC04A", new(0, -0.7f, 0), new(5.2f, 0.2f, 5.2f));
        model.AddWay("#E8442C", new(-1.7f, 0, -1.7f), new(0.4f, 0, -1.7f), new(0.4f, 0, -0.9f), new(2.3f, 0, -0.9f));

        // Turned towards the viewer.
        var group = model.Parts.Part("Dragons", new(-0.5f, 0, 0.7f), new(0, -45, 0));
        group.Solid("Prism 8", new(0, 0.1f, 0), new(2.4f, 0.2f, 2.4f), model.Paint("#B8301E"));
        group.Part("Pearl", new(0, 1.15f, 0)).Take(Pearl.Build(null, 0, paints)).Transform.LocalScale = new(0.18f);
        AddDragon(group, -1, paints.Golden, paints);
        AddDragon(group, 1, paints.Porcelain, paints);

        // The menu darkens the parts of a locked model one by one.
        DragonHead.Separate(group);

        var lanterns = new SceneObject[3];
        foreach (var (i, place) in new Vector3[] { new(1.7f, 0, -1.9f), new(2.1f, 0, 0.3f), new(-1.9f, 0, -0.7f) }.Index())
        {
            lanterns[i] = model.Parts.Part("Lantern", place);
            lanterns[i].Solid("Star 6", new(0, 0.05f, 0), new(0.9f, 0.14f, 0.9f), model.Paint("#E8442C"));
            lanterns[i].Solid("Prism 6", new(0, 0.32f, 0), new(0.42f, 0.44f, 0.42f), model.Paint("#FFA63C", Shaders.Unlit));
        }

        model.Dance(0.4f, lanterns);
    }

    // Adds a dragon that leans on the pearl from one side.
    private static void AddDragon(SceneObject group, int side, DragonLook look, ChinaPaints paints)
    {
        const int rings = 16;
        const float apart = 0.2f;
        var body = group.Part("Body", default);
        for (var i = 0; i < rings; i++)
        {
            var ring = body.Part("Ring", At(i));
            ring.Transform.LocalRotation = Maths.LookRotation(At(i + 1) - At(i - 1), new(side, 1, 0.4f));
            DragonBody.AddRing(ring, 0.46f + 0.02f * i, apart, look);
            DragonBody.AddFin(ring, 0.46f + 0.02f * i, i % 2 == 0 ? look.Mane : look.Tips);
        }

        var head = group.Part("Head", new(0.62f * side, 2.6f, -0.5f), new(8, 180 + 10 * side, 6 * side));
        head.Transform.LocalScale = new(0.62f);
        DragonHead.Dress(head, look, paints);

        // The body rises out of the water beside the pearl and bends over it.
        Vector3 At(int number)
        {
            var (sin, cos) = MathF.SinCos((115 - 6.4f * number) * Maths.Radians);
            return new(1.55f * side * sin, 1.05f + 1.55f * cos, 0.3f - 0.05f * number);
        }
    }
}
