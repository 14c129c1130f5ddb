using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds ballet dancers like those of a music box. Each stands on tiptoe on a round stage.</summary>
internal sealed class Dancer(PianoPaint paint, float beat)
{
    // Profiles of round parts. Each point is the distance from the axis and the height.
    private const string Leg = "Turned 0,0 0.13,0 0.22,0.8 0.4,1.7 0.32,2.6 0.52,4.8 0,4.8";
    private const string Skirt = "Turned 0,4.1 1.6,3.9 2.7,3.5 2.8,3.7 1.7,4.5 0.5,5.1 0,5.1";
    private const string Bodice = "Turned 0,4.8 0.55,4.9 0.48,5.5 0.85,6.6 0.7,7 0.25,7.3 0.25,7.8 0,7.8";

    // One arm, which is raised in a curve over the head.
    private const string Arm = "0.5,6.4 1.5,6.9 2.3,8 2.4,9.3 1.7,10.5 0.5,11.2 0.35,10.9 1.3,10 1.8,9.1 1.7,8.2 1.1,7.4 0.5,7.1";

    // Angle in degrees by which the dancer leans back, so that the camera above sees the whole figure.
    private const float Lean = 22;

    /// <param name="comes">The time at which the dancer rises from the strings.</param>
    /// <param name="leaps">The notes for which the dancer leaps.</param>
    /// <param name="facing">The angle of the camera's view, in degrees to the right of straight ahead.</param>
    public SceneObject Build(double comes, double goes, IEnumerable<PlayedNote> leaps, float facing, float size)
    {
        var piece = new SceneObject("Dancer");
        var whole = piece.Part("Comes", default).Comes(comes, new(0, -20, 0), 1.1f)
            .Part("Goes", default).Leaves(goes, new(0, -24, 0), 0.8f, Ease.InBack).Part("Size", default);
        whole.Transform.LocalScale = new(size);
        whole.Solid("Cylinder 40", new(0, -0.4f, 0), new(6.2f, 0.7f, 6.2f), paint.Brass);
        whole.Solid("Cylinder 40", new(0, -0.02f, 0), new(5.4f, 0.1f, 5.4f), paint.Felt);

        // The dancer turns around once in each bar.
        var body = whole.Part("Leaps", default, new(Lean, facing, 0))
            .Answers(leaps, move: new(0, 2, 0), attack: 0.16f, release: 0.7f)
            .Part("Turns", default).Ticks(comes, 2 * beat, (int)((goes - comes) / beat / 2) + 1, new(0, 360, 0), Ease.InOutCubic);
        body.Add<StaticObjectsContainer>();
        body.Solid(Leg, default, Vector3.One, paint.Hands);
        // One leg is bent, with its toes at the knee of the other leg.
        body.Solid("Cube", new(1.05f, 3.3f, 0), new(0.5f, 2.4f, 0.5f), paint.Hands, new(0, 0, 46));
        body.Solid("Cube", new(1.05f, 2.2f, 0), new(0.4f, 2.2f, 0.4f), paint.Hands, new(0, 0, -62));
        body.Solid(Skirt, default, Vector3.One, paint.Hair);
        body.Solid(Bodice, new(0, 0.05f, 0), new(1, 0.93f, 1), paint.Felt);
        body.Solid("Cylinder 12", new(0, 4.95f, 0), new(1.25f, 0.35f, 1.25f), paint.Felt);
        foreach (var side in new[] { -1, 1 })
        {
            body.Board(Arm, default, side, 1, 0.45f, paint.Hands);
            body.Solid("Sphere 8", new(side * 0.33f, 8.6f, -0.78f), new(0.22f, 0.36f, 0.2f), paint.Black);
        }

        body.Solid("Sphere 16", new(0, 8.5f, 0), new(1.7f, 2, 1.7f), paint.Hands);
        body.Solid("Sphere 16", new(0, 8.95f, 0.25f), new(1.95f, 1.7f, 1.8f), paint.Black);
        body.Solid("Sphere 12", new(0, 10, 0.3f), new(0.95f, 0.95f, 0.95f), paint.Black);
        return piece;
    }
}
