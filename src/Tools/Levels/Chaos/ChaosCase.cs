using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The goal: a huge long-case clock whose door the line enters.</summary>
internal sealed class ChaosCase(CourseBuilder course, ChaosPaints paints)
{
    // The distance from the finish to the front of the clock case, in world units.
    private const float Ahead = 9;

    private const float Foot = 7, Door = 3;

    public void Build()
    {
        var (end, beat) = (course.Song.End, course.Beat);
        var place = course.On(end).Straight.Moved(0, Ahead).Place;
        // The clock case rises while the great clock on the wall sinks.
        var piece = course.PartOfStorey(end).Part("Case", place).Part("Rises", default)
            .Comes(course.Phrase(8) - 2 * beat, new(0, -34, 0), 4 * beat, Ease.OutCubic);
        AddBase(piece);
        // The trunk of the clock case, with its window.
        piece.Solid("Cube", new(0, 7.2f, 2.4f), new(9.4f, 2.4f, 4.4f), paints.Oak);
        piece.Solid("Cube", new(0, 7.1f, 0.14f), new(5, 1.4f, 0.1f), paints.Deep);
        foreach (var side in new[] { -1, 1 }) piece.Solid("Cylinder 12", new(4.1f * side, 7.2f, 0.3f), new(0.9f, 2.4f, 0.9f), paints.Brass);
        AddHead(piece.Part("Head", new(0, 14, 0)));
        ChaosFurniture.Move(piece);

        void AddHead(SceneObject head)
        {
            head.Solid("Cube", new(0, 0, 2.4f), new(12.6f, 11.6f, 5), paints.Oak);
            head.Solid("Cube", new(0, -5.9f, 2.2f), new(14, 0.8f, 6), paints.Brass);
            head.Solid("Cube", new(0, 5.9f, 2.2f), new(14, 0.8f, 6), paints.Brass);
            head.Board("-7,0 7,0 6.2,1.4 3.4,1.9 1.6,4 0,4.6 -1.6,4 -3.4,1.9 -6.2,1.4", new(0, 6.3f, 2), 1, 1, 3.6f, paints.Oak);
            head.Solid("Sphere 14", new(0, 11.2f, 2), new(1.7f), paints.Brass);
            AddFace(head);
        }
    }

    // The clock sleeps below a nightcap and snores with each stroke. At the last chord it wakes and smiles.
    private void AddFace(SceneObject head)
    {
        const float size = 0.5f;
        var (face, end) = (new ChaosFace(paints.Clock), course.Song.End);
        var place = head.Part("Face", new(0, 0, -0.3f));
        place.Transform.LocalScale = new(size);
        place.Take(face.Piece);
        face.Sleeps(end).Sings(0.34f, 0.9f, course.Song.Notes("bell", course.Phrase(8), end - 0.1)).Frowns(end, -24, 1.1f).Laughs(end);
        CircleSparks(head.Part("Sparks", new(0, 0, -3)));
        PutOn(face.Head.Part("Nightcap", new(0, 8.4f, -1), new(0, 0, -10)).Leaves(end, new(16, 60, 0), 1.4f, Ease.OutQuad));
    }

    // While the result is shown, sparks circle around the face of the clock.
    private void CircleSparks(SceneObject ring)
    {
        const float radius = 7.6f;
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 3);
            ring.Part("Spark", new(sin * radius, cos * radius, 0)).Add<ParticleSystem>(sparks =>
            {
                sparks.PlaysOnAwake = false;
                sparks.SetFlow(rate: 16, max: 30);
                sparks.SetStart(lifetime: new(0.6f, 1), speed: new(0, 0.4f), size: new(0.3f, 0.8f));
                sparks.SetLook(Mesh.Shape("Crystal 4"), paints.Clock.Gilt);
            });
        }

        ring.Add<RotateParticles>(spin =>
        {
            spin.particlesParent = ring.Transform;
            spin.showOnStates = [GameState.GAME_OVER];
            spin.rotateSpeed = 3;
            spin.angleToRotate = 0;
        });
    }

    // Adds a striped nightcap, whose tip hangs down on one side.
    private void PutOn(SceneObject head)
    {
        (string Shape, Material Paint)[] stripes =
        [
            ("-0.2,0,4.9,3.2 0.2,2.2,4.3,3", paints.Clock.Cap), ("0.2,2.2,4.3,3 1,4.4,3.5,2.6", paints.Clock.White),
            ("1,4.4,3.5,2.6 2.6,6.2,2.7,2.2", paints.Clock.Cap),
            ("2.6,6.2,2.7,2.2 5,7,2,1.8", paints.Clock.White), ("5,7,2,1.8 7.4,6,1.4,1.4 8.6,4,1,1", paints.Clock.Cap),
        ];
        head.Solid("Torus 24", default, new(11.5f, 10, 7.5f), paints.Clock.White);
        foreach (var (shape, paint) in stripes) head.Solid("Hull " + shape, default, Vector3.One, paint, new(0, 90, 0));
        head.Solid("Sphere 16", new(8.8f, 2.6f, 0), new(3), paints.Clock.White);
    }

    // Adds the base of the clock case with its doors.
    private void AddBase(SceneObject piece)
    {
        var opens = course.Song.End - 8 * course.Beat;
        foreach (var side in new[] { -1, 1 })
        {
            piece.Solid("Cube", new(side * (Door + 2.2f), 3 - Foot / 2, 2.4f), new(4, 6 + Foot, 5), paints.Oak);
            piece.Solid("Cube", new(side * (Door + 2.2f), 3, -0.14f), new(2.6f, 4, 0.1f), paints.Deep);
            piece.Part("Hinge", new(side * Door, 0, 0)).Part("Opens", default, new(0, -side * 112, 0)).Unfolds(opens, new(0, side * 112, 0), 2 * course.Beat)
                .Solid("Cube", new(-side * Door / 2, 2.6f, 0), new(Door, 5, 0.24f), paints.Brass);
        }

        piece.Solid("Cube", new(0, 5.7f, 2.2f), new(15.4f, 0.9f, 6), paints.Brass);
        // A bright surface behind the door looks like warm light.
        piece.Solid("Cube", new(0, 2.6f, 4.4f), new(2 * Door + 0.4f, 5.4f, 0.4f), paints.Glass);
    }
}
