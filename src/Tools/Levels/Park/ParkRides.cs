/*
 * Builds two animated fair rides from simple solids, with sizes and places given as shares of the
 * height, so that a ride scales as a whole. In each builder the fixed frame hangs on the returned
 * piece, while the moving solids hang on a child part that carries the animation and are placed
 * from its pivot, not from the ground. Both seat the same number of riders and repeat the rider
 * paints in turn, so at least one paint is needed: an empty list would divide by zero.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Large rides, with their origin on the ground.</summary>
internal static class ParkRides
{
    private const int Seats = 9;

    /// <summary>Builds a chair swing: a striped roof on a mast, with chairs that fly in a circle.</summary>
    public static SceneObject ChairSwing(float beat, float height, Material frame, Material light, Material dark, params ReadOnlySpan<Material> riders)
    {
        const float lean = 42, from = 0.3f, rope = 0.5f;
        var piece = new SceneObject("Chair swing");
        piece.Solid("Cylinder 12", new(0, 0.04f * height, 0), new Vector3(0.44f, 0.08f, 0.44f) * height, dark);
        piece.Solid("Prism 8", new(0, 0.45f * height, 0), new Vector3(0.1f, 0.9f, 0.1f) * height, light);
        var round = piece.Part("Round", new(0, 0.8f * height, 0)).Ticks(0, beat, -1, new(0, 45, 0), Ease.Linear);
        round.Canopy(0.4f * height, 0.2f * height, light, dark);
        round.Solid("Sphere 8", new(0, 0.21f * height, 0), new(0.08f * height), frame);
        var (sin, cos) = MathF.SinCos(lean * Maths.Radians);
        for (var i = 0; i < Seats; i++)
        {
            // The solids tilt by the same angle that gives sin and cos, which keeps them in line
            // with their rope.
            var turn = new Vector3(0, 360f * i / Seats, lean);
            AddAt(0.5f, "Cube", new(0.012f, rope, 0.012f), frame);
            AddAt(0.97f, "Cone 6", new(0.1f, 0.15f, 0.1f), riders[i % riders.Length]);
            AddAt(0.8f, "Crystal 6", new(0.065f), light);

            // The share runs along the rope: at 1 the place is 0.3 + 0.5 * 0.67 = 0.63 heights
            // from the mast and 0.37 below the pivot.
            void AddAt(float share, string shape, Vector3 size, Material paint)
            {
                var place = new Vector3(from + share * rope * sin, -share * rope * cos, 0) * height;
                round.Solid(shape, Vector3.Transform(place, Maths.FromEuler(new(0, turn.Y, 0))), size * height, paint, turn);
            }
        }

        round.Add<StaticObjectsContainer>();
        return piece;
    }

    /// <summary>Builds a swinging ship full of people.</summary>
    public static SceneObject Ship(float beat, float height, Material frame, Material light, Material dark, params ReadOnlySpan<Material> riders)
    {
        const float deep = 0.78f;
        var piece = new SceneObject("Ship swing");
        // Half a beam, 0.56, tilted by 27 degrees reaches 0.25 inwards and 0.5 up, so each pair
        // meets at the axle.
        foreach (var face in new[] { -1, 1 })
            foreach (var side in new[] { -1, 1 })
                piece.Solid("Cube", new Vector3(side * 0.26f, 0.5f, face * 0.2f) * height, new Vector3(0.05f, 1.12f, 0.05f) * height, frame,
                    new(0, 0, side * 27));
        piece.Solid("Prism 8", new(0, height, 0), new Vector3(0.1f, 0.5f, 0.1f) * height, dark, new(90, 0, 0));
        var ship = piece.Part("Swing", new(0, height, 0)).Sways(0, beat * 2, -1, new(0, 0, 42));
        foreach (var side in new[] { -1, 1 })
            ship.Solid("Cube", new Vector3(side * 0.17f, -0.36f, 0) * height, new Vector3(0.03f, 0.8f, 0.03f) * height, frame, new(0, 0, side * 26));
        // The lowest edge is 0.78 + 0.1 = 0.88 heights below the axle, which leaves 0.12 above the
        // ground at rest.
        ship.Board("-0.52,0.32 -0.44,0.04 -0.24,-0.1 0.24,-0.1 0.44,0.04 0.52,0.32 0.37,0.12 -0.37,0.12",
            new(0, -deep * height, 0), height, height, 0.26f * height, dark);
        ship.Board("-0.44,0.1 -0.41,0.03 -0.23,-0.05 0.23,-0.05 0.41,0.03 0.44,0.1", new(0, -deep * height, 0), height, height, 0.28f * height, light);
        for (var i = 0; i < Seats; i++)
        {
            // The whole division gives steps from -4 to 4, centred only while the number of seats
            // is odd. Neighbours alternate between two rows.
            var place = new Vector3(0.075f * (i - Seats / 2), 0.16f - deep, (i % 2 - 0.5f) * 0.1f) * height;
            ship.Solid("Cone 6", place, new Vector3(0.09f, 0.13f, 0.09f) * height, riders[i % riders.Length]);
            ship.Solid("Crystal 6", place + new Vector3(0, 0.075f * height, 0), new(0.06f * height), light);
        }

        ship.Add<StaticObjectsContainer>();
        return piece;
    }
}
