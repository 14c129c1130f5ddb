using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the ink level: a sheet of paper, cut into day and night, on which the two swordsmen face each other below the sun.</summary>
internal static class SamuraiModel
{
    public static void Build(MenuModel model)
    {
        var paper = model.Paint("#F6F2EA");
        var ink = model.Paint("#4C4854");
        var red = model.Paint("#E03428", Shaders.Unlit);
        // The cut runs towards the viewer, and the halves have slipped apart along the cut.
        model.Add("Plate -2.7,-2.7 2.7,-2.7 -2.7,2.7", paper, new(-0.2f, -0.15f, 0.1f), new(1, 0.3f, 1));
        model.Add("Plate 2.7,-2.7 2.7,2.7 -2.7,2.7", ink, new(0.2f, -0.05f, -0.1f), new(1, 0.3f, 1));
        model.AddWay("#26242C", new(-1.5f, 0.06f, -2), new(-0.2f, 0.06f, -2), new(-0.2f, 0.06f, -0.8f), new(1.1f, 0.06f, -0.8f), new(1.1f, 0.06f, 0.4f),
            new(2, 0.06f, 0.4f));

        var stage = model.Parts.Part("Duel", new(-0.4f, 0.1f, 0.4f), new(0, -45, 0));
        stage.Solid("Cylinder 40", new(1.35f, 1.6f, 0.8f), new(2.6f, 0.05f, 2.6f), red, new(-90, 0, 0));
        var paints = new SamuraiPaints();
        paints.Figure.Color = Palette.Read("#24222A");
        model.Dance(0.3f, Stand(new Courtier(paints, 0.6f, []), -1.55f, 1), Stand(new Wanderer(paints, 0.6f, []), 1.4f, -1));

        SceneObject Stand(Swordsman man, float right, int way)
        {
            var place = stage.Part("Place", new(right, 0, 0));
            var figure = place.Part("Size", default);
            figure.Transform.LocalScale = new(0.23f * way, 0.23f, 0.1f);
            figure.Take(man.BuildFighter([], []));
            return place;
        }
    }
}
