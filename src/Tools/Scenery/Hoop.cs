using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A long round body that leaps over the path like a sea serpent. Only one arch of it is visible.</summary>
/// <param name="Half">Half the distance between the two feet of the arch, in world units.</param>
/// <param name="Legs">The height of the two upright parts below the half circle, in world units.</param>
/// <param name="Thickness">The thickness of the body in world units.</param>
internal sealed record Hoop(float Half, float Legs, float Thickness)
{
    /// <summary>Builds the arch. It comes up at `rises`, hops with the notes `hops`, and sinks at `leaves`.</summary>
    /// <param name="seconds">The time in seconds that the arch needs to sink.</param>
    /// <param name="dress">Adds the look of a link to its part, whose y axis points along the body. The number counts the links.</param>
    public SceneObject Build(double rises, double leaves, float seconds, IEnumerable<PlayedNote> hops, Action<SceneObject, int> dress)
    {
        var deep = Legs + Half + 2 * Thickness;
        var piece = new SceneObject("Hoop");
        var body = piece.Part("Rises", default).Rises(rises, new(0, -deep, 0), 0.8f, Ease.OutBack)
            .Part("Sinks", default).Leaves(leaves, new(0, -deep, 0), seconds, Ease.InQuad)
            .Part("Hops", default).Answers(hops, hop =>
            {
                hop.move = new(0, 0.17f * Thickness, 0);
                hop.release = 0.3f;
            });
        // Neighbouring links overlap by a third.
        var step = 0.66f * Thickness;
        var upright = (int)MathF.Ceiling(Legs / step);
        var bent = (int)MathF.Ceiling(MathF.PI * Half / step);
        for (var i = 0; i <= 2 * upright + bent; i++)
        {
            var turn = 180f * Math.Clamp(i - upright, 0, bent) / bent;
            var (up, aside) = MathF.SinCos(turn * Maths.Radians);
            var foot = Math.Min(i, 2 * upright + bent - i);
            var height = foot < upright ? Legs * foot / upright : Legs + Half * up;
            dress(body.Part("Link", new(-Half * aside, height, 0), new(0, 0, -turn)), i);
        }

        return piece;
    }
}
