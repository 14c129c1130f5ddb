using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A long boat with a dragon's head. Its crew rows to the beat. It faces ahead and floats on the water.</summary>
internal static class DragonBoat
{
    private const string Hull = "-0.5,-0.8 -0.5,0.5 -0.2,0.92 0,1 0.2,0.92 0.5,0.5 0.5,-0.8 0.2,-1 -0.2,-1";
    private const int Rows = 4;
    private const float Half = 6.4f;

    /// <param name="strokes">The times at which the oars dip into the water, two beats apart.</param>
    public static SceneObject Build(IReadOnlyList<double> strokes, float beat, Material hull, ChinaPaints paints)
    {
        var boat = new SceneObject("Dragon boat");
        boat.Solid("Plate " + Hull, new(0, 0.3f, 0), new(2.7f, 0.9f, Half), hull);
        boat.Solid("Plate " + Hull, new(0, 0.78f, 0), new(3, 0.16f, Half + 0.2f), paints.Gold);
        boat.Solid("Plate " + Hull, new(0, 0.84f, 0), new(2.4f, 0.1f, Half - 0.3f), paints.Wood);
        boat.Solid("Prism 6", new(0, 1.4f, Half - 0.5f), new(0.8f, 2.4f, 0.9f), hull, new(28, 0, 0));
        var head = boat.Part("Head", new(0, 2.7f, Half + 0.3f));
        head.Transform.LocalScale = new(0.85f);
        DragonHead.Dress(head, paints.Golden, paints, isSmall: true);
        // The boats are inactive at first, and joining the parts later would cost time during the run.
        DragonHead.Separate(head);
        foreach (var turn in new[] { 24, 48, 72 })
            boat.Solid("Cone 4", new(0, 1.4f, 0.4f - Half), new(0.4f, 3, 0.7f), turn == 48 ? paints.Paper : paints.Mane, new(-turn, 0, 0));

        // The oars move forwards through the air and back through the water.
        var crew = boat.Part("Crew", default).Pulls(strokes, beat, new(0, 0, 0.6f));
        var oars = boat.Part("Reach", new(0, 0, -0.9f)).Pulls(strokes, beat, new(0, 0, 1.9f)).Part("Oars", default)
            .Pulls(strokes.Select(stroke => stroke - beat / 2), beat / 2, new(0, 0.7f, 0));
        for (var row = 0; row < Rows; row++)
            foreach (var side in new[] { -1, 1 })
            {
                var place = new Vector3(0.56f * side, 0.9f, 2.1f * (row - 1.5f) - 0.9f);
                crew.Solid("Cone 8", place + new Vector3(0, 0.6f, 0), new(1, 1.9f, 0.9f), paints.Shirts);
                crew.Solid("Cone 8", place + new Vector3(0, 1.5f, 0), new(1, 0.5f, 1), paints.Belly);
                oars.Solid("Cube", place + new Vector3(1.2f * side, 0.1f, 0.3f), new(2.8f, 0.16f, 0.16f), paints.Wood, new(0, 0, -28 * side));
                oars.Solid("Cube", place + new Vector3(2.4f * side, -0.55f, 0.3f), new(0.9f, 0.1f, 0.44f), paints.Ivory, new(0, 0, -28 * side));
            }

        boat.Solid("Cylinder 12", new(0, 1.4f, Half - 1.7f), new(1.1f, 0.9f, 1.1f), paints.Mane);
        boat.Solid("Cylinder 12", new(0, 1.88f, Half - 1.7f), new(1, 0.06f, 1), paints.Belly);
        foreach (var wake in new[] { "0,0 1.2,-1 1.6,-1", "0,0 -1.6,-1 -1.2,-1" })
            boat.Solid("Plate " + wake, new(0, 0.06f, Half - 1), new(2.4f, 0.02f, 11), paints.Glint);
        return boat;
    }
}
