using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A curved musical stave in the air beside the line. Its notes leap in time with the song.</summary>
internal sealed class Stave(PianoPaint paint, float beat)
{
    private const int Lines = 5;
    private const float Apart = 1.5f;

    // Points of the lowest line of the stave, from behind the player to far ahead. X points away from the path.
    private static readonly Vector3[] Way = Ink.Round(new(42, 7, -30), new(24, 0.4f, -17), new(13, 1.6f, -3),
        new(10.5f, 0.6f, 11), new(13.5f, 3.6f, 25), new(19, 5, 39), new(24, 9.5f, 54));

    /// <param name="angle">The side of the line on which the stave hangs: negative for the left, positive for the right.</param>
    public SceneObject Build(double from, double to, float angle, IReadOnlyList<PlayedNote> played)
    {
        var side = MathF.Sign(angle);
        var piece = new SceneObject("Stave");
        piece.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(2, 60, 60), new(0, -0.5f, 0)));
        var stave = piece.Part("Leaves", default).Leaves(to, new(side * 46, 4, 0), 1)
            .Part("Comes", default).Comes(from, new(side * 46, 10, 30), 1.6f, Ease.OutCubic)
            .Part("Sways", default).Floats(from, 2 * beat, 2 * (int)((to - from) / beat / 4 + 1), new(0, 0.7f, 0));
        var lines = stave.Part("Lines", default);
        lines.Add<StaticObjectsContainer>();
        for (var line = 0; line < Lines; line++)
            for (var i = 1; i < Way.Length; i++)
            {
                var start = At(i - 1, line);
                var end = At(i, line);
                var way = end - start;
                var turn = new Vector3(MathF.Atan2(-way.Y, new Vector2(way.X, way.Z).Length()), MathF.Atan2(way.X, way.Z), 0) * Maths.Degrees;
                lines.Solid("Cube", (start + end) / 2, new(0.24f, 0.24f, way.Length() + 0.1f), paint.Glow, turn);
            }

        // The number of notes on the stave. Each of them leaps when the song plays certain pitches.
        const int notes = 7;
        for (var i = 0; i < notes; i++)
        {
            var note = stave.Part("Note", At(5 + 2 * i, 1 + i * 3 % 4))
                .Answers(played.Where(played => played.Pitch % notes == i), move: new(0, 1.6f, 0), stretch: new(1.3f, 1.3f, 1), attack: 0.06f, release: 0.5f);
            note = note.Part("Size", default);
            note.Transform.LocalScale = new(1.7f);
            note.Solid("Sphere 14", default, new(1.5f, 1.05f, 0.5f), paint.Glow, new(0, 0, 22));
            note.Solid("Cube", new(0.62f, 1.75f, 0), new(0.2f, 3.4f, 0.2f), paint.Glow);
            if (i % 3 > 0) note.Board("0,0 0.4,-0.5 0.9,-0.9 1.1,-1.5 1,-2.1 0.75,-1.5 0.4,-1.2 0,-1.1", new(0.62f, 3.45f, 0), 1, 1, 0.2f, paint.Glow);
        }

        return piece;

        Vector3 At(int step, int line) => new Vector3(side, 1, 1) * Way[step] + new Vector3(0, line * Apart, 0);
    }
}
