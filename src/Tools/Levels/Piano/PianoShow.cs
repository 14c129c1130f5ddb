using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Scenery on, inside and beside the piano. Most of its parts move.</summary>
internal sealed class PianoShow(Keyboard parts, PianoPaint paint, KeyboardNotes notes)
{
    /// <summary>The time in seconds before a leap in which a hammer lifts the line.</summary>
    public const double ThrowerTime = 0.15;

    // A fold of cloth, one unit long, with a thick and a thin end.
    private const string Crease = "Turned 0,-0.5 0.72,-0.5 0.44,-0.05 0.52,0.15 0.3,0.5 0,0.5";

    /// <summary>
    /// Builds the cloth over the keys of one bar, between two white keys. Its folds move and light up with the notes, until the cloth is pulled away at the
    /// time `pulled`.
    /// </summary>
    public SceneObject Cloth(int bar, int from, int to, double pulled)
    {
        var piece = new SceneObject("Cloth");
        var width = Keyboard.KeysTo - Keyboard.KeysFrom + 0.8f;
        var middle = (Keyboard.KeysFrom + Keyboard.KeysTo) / 2;
        piece.Part("Lining", default).Leaves(pulled, new(34, -7, 0), 0.9f, Ease.InCubic)
            .Solid("Cube", new(middle, -1.7f, (from + to) * parts.Key / 2), new(width, 0.6f, (to - from) * parts.Key), paint.Felt);
        for (var i = from; i < to; i++)
        {
            var z = (i + 0.5f) * parts.Key;
            var number = Keyboard.WhiteKeys * bar + i;
            var fold = piece.Part("Fold", default).Leaves(pulled + i * 0.03, new(34, -7, 0), 0.9f, Ease.InCubic);
            // Neighbouring folds are thick at opposite ends.
            var cloth = fold.Solid(Crease, new(middle, -1.45f, z), new(1.1f, width, parts.Key), paint.Felt,
                new(0, 4 * MathF.Sin(2.1f * number), number % 2 == 0 ? 90 : -90));
            cloth.Answers(notes.Around(bar, KeyboardNotes.WhiteTones[i]), move: new(0, 0.5f, 0), glow: paint.Echo, release: 1);
            foreach (var edge in new[] { -1, 1 }) fold.Solid("Crystal 6", new(middle + edge * width / 2, -1.3f, z), new(0.9f, 0.9f, 0.9f), paint.Brass);
        }

        return piece;
    }

    /// <summary>Builds the rolled-up end of the cloth, which covers the edge of the keyboard.</summary>
    public SceneObject Roll()
    {
        const float from = Keyboard.KeysFrom - 2, to = Keyboard.KeysTo + 4.4f;
        var piece = new SceneObject("Roll");
        piece.Solid("Cylinder 20", new((from + to) / 2, -2.1f, -0.8f), new(3, to - from, 3), paint.Felt, new(0, 0, 90));
        foreach (var end in new[] { from, to })
        {
            piece.Solid("Cylinder 20", new(end, -2.1f, -0.8f), new(3.2f, 0.5f, 3.2f), paint.Brass, new(0, 0, 90));
            piece.Solid("Sphere 14", new(end, -2.1f, -0.8f), new(1.6f, 1.6f, 1.6f), paint.Brass);
        }

        return piece;
    }

    /// <summary>Builds a hammer in the path, which seems to throw the line up at `time`.</summary>
    public SceneObject Thrower(double time, float width)
    {
        const float length = 1.9f;
        var piece = new SceneObject("Thrower");
        var hammer = piece.Part("Hammer", new(0, 0, -length / 2));
        hammer.Answers([new(time, 60, 1)], move: new(0, 0.9f, 0), attack: 0.02f, release: 0.5f);
        hammer.Solid("Cube", new(0, -0.2f, 0), new(width, 0.4f, length), paint.Path);
        hammer.Solid("Cube", new(0, -1.1f, 0), new(width * 0.8f, 1.4f, length * 0.8f), paint.Felt);
        hammer.Solid("Cube", new(0, -3.2f, 0), new(0.4f, 3, 0.4f), paint.Brass);
        return piece;
    }

    /// <summary>Builds a giant with a trumpet on a round stage. He rises at `comes`, and later sways with the notes of the violins.</summary>
    public SceneObject Trumpeter(double comes, double time, bool isRight)
    {
        const string bell = "Turned 0,-5.6 0.3,-5.6 0.36,-3.2 0.56,-2 0.9,-1.1 1.5,-0.4 2.3,0 2.3,0.14 1.3,-0.3 0.7,-1 0,-1.1";
        const string coat = "Turned 0,0 1.9,0 1.5,2 1.4,3.4 1.6,4.4 1.3,5 0.5,5.3 0,5.3";
        // Height of the mouth, and the angle by which the trumpet points downwards.
        const float mouth = 6.1f, down = 14;
        var piece = new SceneObject("Trumpeter");
        var raised = piece.Part("Rise", default, new(0, isRight ? 14 : -24, 0)).Comes(comes, new(0, -16, 0), 0.9f)
            // The trumpeter sinks before the lower edge of the window cuts him off.
            .Part("Goes", default).Leaves(time - (isRight ? 0.6 : 0.3), new(0, -18, 0), 0.6f, Ease.InBack);
        // The stages on the left and on the right of the path have different shapes.
        raised.Solid(isRight ? "Turned 0,-3.4 0.4,-3.2 0.9,-2 2.2,-0.6 2.2,0 0,0" : "Turned 0,-4.8 2.2,-4.8 2.2,0 0,0", default, Vector3.One, paint.Wood);
        raised.Solid("Cylinder 24", new(0, -0.1f, 0), new(4.7f, 0.4f, 4.7f), paint.Brass);

        var played = notes.Played("violins", Math.Max(comes + 0.9, time - 5), time + 2).ToArray();
        var body = raised.Part("Sways", default).Answers(played, turn: new(9, 0, 0), attack: 0.08f, release: 0.6f);
        body.Add<StaticObjectsContainer>();
        body.Solid(coat, default, Vector3.One, paint.Black);
        body.Solid("Sphere 12", new(0, mouth + 0.4f, 0), new(2.1f, 2.5f, 2.1f), paint.Hands);
        body.Solid("Star 9", new(0, mouth + 1, 0.5f), new(4.6f, 0.5f, 4.6f), paint.Hair, new(-60, 0, 0));
        body.Solid("Star 9", new(0, mouth + 1, 0.7f), new(4.2f, 0.5f, 4.2f), paint.Hair, new(-60, 20, 0));
        foreach (var side in new[] { -1, 1 })
        {
            body.Solid("Sphere 8", new(side * 1.05f, mouth + 0.4f, 0), new(0.5f, 0.7f, 0.5f), paint.Hands);
            body.Solid("Cube", new(side * 1.2f, mouth - 1.4f, -1.2f), new(0.8f, 0.8f, 3), paint.Black, new(-8, side * -18, 0));
            body.Solid("Sphere 8", new(side * 0.7f, mouth - 1.1f, -2.7f), new(1, 1, 1), paint.Hair);
            body.Solid("Sphere 8", new(side * 0.42f, mouth + 0.85f, -0.88f), new(0.3f, 0.5f, 0.3f), paint.Black);
            body.Solid("Cube", new(side * 0.5f, mouth + 1.35f, -0.85f), new(0.75f, 0.25f, 0.3f), paint.Hair, new(0, 0, side * -14));
            body.Solid("Cube", new(side * 0.5f, mouth + 0.2f, -0.95f), new(0.95f, 0.35f, 0.3f), paint.Hair, new(0, 0, side * -20));
        }

        var horn = body.Part("Horn", new(0, mouth - 0.2f, -0.9f), new(-90 - down, 0, 0));
        horn.Solid(bell, new(0, 5.6f, 0), Vector3.One, paint.Brass);
        horn.Solid("Torus 16", new(0, 5.65f, 0), new(5, 1.4f, 5), paint.Brass);
        horn.Solid("Cylinder 20", new(0, 4.9f, 0), new(1.6f, 0.1f, 1.6f), paint.Felt);
        horn.Solid("Torus 12", new(0, 2, -0.7f), new(1.6f, 1.8f, 3.6f), paint.Brass, new(90, 0, 90));
        return piece;
    }

    /// <summary>
    /// Builds a large written note that lies on the strings as if they were a stave, and leaps with the piano. It is a quarter note, or two eighth notes
    /// if `isPair` is true. The line passes it at `time`.
    /// </summary>
    public SceneObject Written(double time, bool isPair, Material ink)
    {
        const float stem = 7.4f, apart = 4.8f;
        var piece = new SceneObject("Written note");
        var note = piece.Part("Leaps", default)
            .Answers(notes.Played("piano", time - 4, time + 2), move: new(0, 0.9f, 0), stretch: new(1.08f, 1, 1.08f), release: 0.4f);
        note.Add<StaticObjectsContainer>();
        for (var i = isPair ? -0.5f : 0; i <= 0.5f; i++)
        {
            note.Solid("Cylinder 24", new(i * apart, 0, -3.6f), new(3.7f, 0.4f, 2.7f), ink, new(0, -22, 0));
            note.Solid("Cube", new(i * apart + 1.55f, 0, stem / 2 - 3.2f), new(0.6f, 0.4f, stem), ink);
        }

        if (isPair) note.Sheet("-0.3,-0.9 5.1,0.1 5.1,1.9 -0.3,0.9", new(1.55f - apart / 2, 0, stem - 3.4f), 1, 0.4f, ink);
        return piece;
    }

    /// <summary>Builds one section of the piano's curved rim, and of the bridge that carries the strings, between two white keys of a bar.</summary>
    /// <param name="aside">Returns how far to the right of its start the bar lies at a time, which is counted in bars.</param>
    public SceneObject Rim(int bar, int from, int to, Func<float, float> aside)
    {
        const float height = -4.2f, outside = -62;
        var piece = new SceneObject("Rim");
        var line = Enumerable.Range(from, to - from + 1).Select(key => (Ahead: parts.Key * key, Bar: bar + (float)key / Keyboard.WhiteKeys)).ToArray();
        Lay(at => Wave(at) - 0.8f, _ => outside, 1.6f, paint.Wood);
        Lay(at => Wave(at), at => Wave(at) - 0.8f, 1.9f, paint.Brass);
        Lay(at => 0.42f * Wave(at) + 0.7f, at => 0.42f * Wave(at) - 0.7f, 0.5f, paint.Brass);
        return piece;

        static float Wave(float bar) => -29 + 6 * MathF.Sin(bar * 0.9f);

        void Lay(Func<float, float> right, Func<float, float> left, float thickness, Material material)
        {
            var outline = line.Select(at => new Vector2(right(at.Bar) + aside(at.Bar), at.Ahead))
                .Concat(line.Reverse().Select(at => new Vector2(left(at.Bar) + aside(at.Bar), at.Ahead)));
            piece.Sheet(Ink.Shape(outline), new(0, height, 0), 1, thickness, material);
        }
    }

    /// <summary>Builds the front of a higher part of the piano, with felt and a brass edge. The origin is at the height of the lower path.</summary>
    /// <param name="isInside">Whether strings lie on both sides of the path, instead of keys on the right.</param>
    /// <param name="isClimb">Whether the higher part lies behind the front, as the line comes, instead of before it.</param>
    public SceneObject Step(float height, bool isInside, bool isClimb)
    {
        const float outside = 62, strings = -4.3f, depth = 2.6f;
        var piece = new SceneObject("Step");
        var z = isClimb ? 0.25f : -0.25f;
        Add(-outside, isInside ? outside : Keyboard.KeysFrom - 1.75f, strings);
        if (!isInside) Add(Keyboard.KeysFrom - 1.75f, Keyboard.KeysTo + 3.8f, Keyboard.KeyHeight);
        return piece;

        void Add(float from, float to, float top)
        {
            piece.Solid("Cube", new((from + to) / 2, top + (height - depth) / 2, z), new(to - from, height + depth, 0.5f), paint.Felt);
            piece.Solid("Cube", new((from + to) / 2, top + height, 0.6f * z), new(to - from, 0.24f, 0.5f), paint.Brass);
        }
    }

    /// <summary>Builds a rib of the piano, which stands over the path like a bridge. It rises at `comes` and flies up at `goes`.</summary>
    public SceneObject Rib(double comes, double goes)
    {
        const float width = 21, height = 24, foot = -9, depth = 2;
        var piece = new SceneObject("Rib");
        var whole = piece.Part("Comes", default).Comes(comes, new(0, -36, 0), 0.7f).Part("Goes", default).Leaves(goes, new(0, 70, 0), 0.9f, Ease.InBack);
        foreach (var side in new[] { -1, 1 })
            for (var part = 0; part < 2; part++)
            {
                whole.Board(Arch(part, 0, 2.2f), default, side, 1, depth, paint.Wood);
                whole.Face(Arch(part, 0.35f, 1.5f), new(0, 0, -depth / 2 - 0.05f), side, 1, paint.Brass);
            }

        return piece;

        // Returns the lower or the upper half of one side of the arch. Both edges are given as distances from its inner side.
        static string Arch(int part, float inner, float outer)
        {
            const int steps = 6;
            var turns = Enumerable.Range(0, steps + 1).Select(step => MathF.PI / 4 * (part + (float)step / steps)).ToArray();
            var edge = turns.Select(turn => At(turn, outer)).Concat(turns.Reverse().Select(turn => At(turn, inner)));
            return Ink.Shape(part > 0 ? edge : [new(width + inner, foot), new(width + outer, foot), .. edge]);
        }

        static Vector2 At(float turn, float away) => new((width + away) * MathF.Cos(turn), (height + away) * MathF.Sin(turn));
    }

    /// <summary>Builds a hoop through which the line falls at `time`. The line comes from behind and falls by the angle `steep`, in degrees.</summary>
    public SceneObject Hoop(double time, float steep)
    {
        const int parts = 8;
        const float width = 9;
        var piece = new SceneObject("Hoop");
        var ring = piece.Part("Comes", default).Grows(time - 1.6, 0.5f).Part("Ring", default, new(90 + steep, 0, 0))
            .Answers([new(time, 60, 1)], stretch: new(1.3f, 1, 1.3f), release: 0.7f);
        for (var i = 0; i < parts; i++) ring.Solid("Arc 32", default, new(width, 2, width), paint.Brass, new(0, 360f * i / parts, 0));
        return piece;
    }

    /// <summary>Builds a pipe of an organ beside the path, which leaps with some notes of the tune. It rises at `comes` and sinks at `goes`.</summary>
    public SceneObject Pipe(double comes, double goes, float height, int number)
    {
        const int voices = 5;
        const float radius = 1.15f, mouth = 3.2f;
        const string body = "Turned 0,0 0.3,0 1,0.16 1,0.995 0.86,1 0.86,0.98 0,0.98";
        var piece = new SceneObject("Pipe");
        piece.Add<Landmark>();
        var below = new Vector3(0, -height - 4, 0);
        var played = notes.Played("piano", comes + 0.7, goes).Where(note => note.Pitch % voices == number % voices);
        var pipe = piece.Part("Comes", default).Comes(comes, below, 0.7f).Part("Goes", default).Leaves(goes, below, 0.8f, Ease.InBack)
            .Part("Leaps", default).Answers(played, move: new(0, 2.4f, 0));
        pipe.Solid(body, default, new(radius, height, radius), paint.Gilt);
        pipe.Solid("Cube", new(0, mouth, -0.9f * radius), new(1.1f * radius, 0.8f, 0.3f), paint.Conductor.Ink);
        pipe.Solid("Cube", new(0, mouth + 0.6f, -0.95f * radius), new(1.5f * radius, 0.3f, 0.4f), paint.Gilt);
        return piece;
    }
}
