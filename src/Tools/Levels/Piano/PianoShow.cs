using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Scenery on, inside and beside the piano. Most of its parts move.</summary>
internal sealed class PianoShow(Keyboard parts, PianoPaint paint, KeyboardNotes notes)
{
    // Degrees by which a large hammer is raised above its strings while it waits.
    private const float Raised = 54;

    // A fold of cloth, one unit long, with a thick and a thin end.
    private const string Crease = "Turned 0,-0.5 0.72,-0.5 0.66,-0.3 0.44,-0.05 0.52,0.15 0.36,0.35 0.3,0.5 0,0.5";

    /// <summary>Builds a giant hand that plays along the keys, below the path, from `from` to `to`. Its sleeve reaches out to the right.</summary>
    /// <param name="step">The time at which the hand reaches the lower keys after the crown, and sinks by `drop` units.</param>
    public SceneObject Hand(double from, double to, double step, float drop, bool isRight)
    {
        // The height of the hand, which lies between the black keys and the path, and the x coordinate of the longest finger's tip.
        const float height = -1.05f, tips = 9.2f;
        var (piece, seconds) = (new SceneObject("Hand"), (float)(to - from));
        var hand = piece.Part("Comes", default).Comes(from, new(44, 0, 0), 1, Ease.OutCubic)
            .Part("Goes", default).Leaves(to - 0.45, new(96, 0, 0), 0.45f, Ease.InQuad)
            .Part("Plays along", new(tips, height, 0)).Floats(from, seconds, 1, new(3, 0, CourseWay.Ahead(seconds)), Ease.Linear)
            .Part("Sinks", default).Floats(step, 0.5f, 1, new(0, -drop, 0))
            .Part("Mirror", default);
        hand.Transform.LocalScale = new(1, 1, isRight ? 1 : -1);
        var played = notes.Played(isRight ? "piano" : "left", from, to);
        // The lengths by which the fingers are shorter than the longest one. The thumb comes first.
        float[] lengths = [3.4f, 0.8f, 0, 0.6f, 2.2f];
        for (var i = 0; i < lengths.Length; i++)
        {
            var finger = hand.Part("Finger", new(lengths[i], 0, (i - 2) * parts.Key * 0.94f), new(0, (i - 2) * 5, 0));
            finger.Answers(played.Where(note => note.Pitch % lengths.Length == i),
                static finger => (finger.move, finger.release) = (new(-0.9f, -0.25f, 0), 0.4f));
            var length = 8.6f - lengths[i];
            finger.Solid("Cube", new(length / 2 + 0.8f, 0, 0), new(length, 0.4f, 1.75f), paint.Hands);
            finger.Solid("Cylinder 16", new(0.8f, 0, 0), new(1.75f, 0.4f, 1.75f), paint.Hands);
        }

        hand.Sheet("6,-4.4 7,-4.9 10,-4.2 13,-2.8 13,2.8 10,4.2 7,4.9 6,4.4", new(0, -0.12f, 0), 1, 0.4f, paint.Hands);
        hand.Solid("Cube", new(13.6f, 0.05f, 0), new(2, 0.5f, 7), paint.White);
        hand.Solid("Cylinder 16", new(13.6f, 0.2f, -2), new(1, 0.5f, 1), paint.Brass);
        // The sleeve rises towards the shoulder.
        var sleeve = hand.Part("Sleeve", new(14.4f, 0.1f, 0), new(0, 0, 3));
        sleeve.Sheet("0,-4 46,-7 46,7 0,4", default, 1, 0.6f, paint.Cloth);
        // The shaded lower side, and the buttons at the cuff.
        sleeve.Sheet("0,-4 46,-7 46,-2 14,-2.6 0,-2.2", new(0, 0.1f, 0), 1, 0.6f, paint.Black);
        for (var button = 0; button < 3; button++) sleeve.Solid("Cylinder 16", new(2.2f + 2 * button, 0.65f, 2.2f), new(1.2f, 0.4f, 1.2f), paint.Brass);
        return piece;
    }

    /// <summary>Builds the lid over half an octave of keys: two doors that begin to open at `time`.</summary>
    public SceneObject Doors(double time)
    {
        var piece = new SceneObject("Doors");
        var (width, length) = ((Keyboard.KeysTo - Keyboard.KeysFrom) / 2, parts.Octave / 2);
        foreach (var side in new[] { -1, 1 })
        {
            // The door shrinks towards its outer edge, as if it slid into the case.
            var door = piece.Part("Door", new(side < 0 ? Keyboard.KeysFrom : Keyboard.KeysTo, 0, 0)).Shrinks(time, new(0.01f, 1, 1), 0.8f);
            door.Solid("Cube", new(-side * width / 2, -1.15f, length / 2), new(width - 0.06f, 0.3f, length - 0.1f), paint.Wood);
            door.Solid("Cube", new(-side * (width - 0.35f), -0.98f, length / 2), new(0.14f, 0.06f, length - 0.1f), paint.Brass);
        }

        return piece;
    }

    /// <summary>
    /// Builds the cloth over the keys of one bar. Its folds move and light up with the notes, until the cloth is pulled away at the time `pulled`.
    /// </summary>
    public SceneObject Cloth(int bar, double pulled)
    {
        var piece = new SceneObject("Cloth");
        var (width, middle) = (Keyboard.KeysTo - Keyboard.KeysFrom + 0.8f, (Keyboard.KeysFrom + Keyboard.KeysTo) / 2);
        piece.Part("Lining", default).Leaves(pulled, new(34, -7, 0), 0.9f, Ease.InCubic)
            .Solid("Cube", new(middle, -1.7f, parts.Octave / 2), new(width, 0.6f, parts.Octave), paint.Felt);
        foreach (var (i, tone) in KeyboardNotes.WhiteTones.Index())
        {
            var (z, number) = (KeyboardNotes.Keys[tone] * parts.Key, 7 * bar + i);
            var fold = piece.Part("Fold", default).Leaves(pulled + i * 0.03, new(34, -7, 0), 0.9f, Ease.InCubic);
            // Neighbouring folds are thick at opposite ends.
            var cloth = fold.Solid(Crease, new(middle, -1.45f, z), new(1.1f, width, parts.Key), paint.Felt,
                new(0, 4 * MathF.Sin(2.1f * number), number % 2 == 0 ? 90 : -90));
            cloth.Answers(notes.Around(bar, tone), cloth =>
            {
                cloth.move = new(0, 0.5f, 0);
                cloth.glow = paint.Echo;
                cloth.release = 1;
            });
            foreach (var edge in new[] { -1, 1 }) fold.Solid("Sphere 8", new(middle + edge * width / 2, -1.3f, z), new(0.9f, 0.9f, 0.9f), paint.Brass);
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
        hammer.Answers([new(time, 60, 1)], static hammer =>
        {
            hammer.move = new(0, 0.9f, 0);
            hammer.attack = 0.02f;
            hammer.release = 0.5f;
        });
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
        var body = raised.Part("Sways", default).Answers(played, static body => (body.turn, body.attack, body.release) = (new(9, 0, 0), 0.08f, 0.6f));
        body.Add<StaticObjectsContainer>();
        body.Solid(coat, default, Vector3.One, paint.Black);
        body.Solid("Sphere 16", new(0, mouth + 0.4f, 0), new(2.1f, 2.5f, 2.1f), paint.Hands);
        body.Solid("Star 9", new(0, mouth + 1, 0.5f), new(4.6f, 0.5f, 4.6f), paint.Hair, new(-60, 0, 0));
        body.Solid("Star 9", new(0, mouth + 1, 0.7f), new(4.2f, 0.5f, 4.2f), paint.Hair, new(-60, 20, 0));
        foreach (var side in new[] { -1, 1 })
        {
            body.Solid("Sphere 8", new(side * 1.05f, mouth + 0.4f, 0), new(0.5f, 0.7f, 0.5f), paint.Hands);
            body.Solid("Cube", new(side * 1.2f, mouth - 1.4f, -1.2f), new(0.8f, 0.8f, 3), paint.Black, new(-8, side * -18, 0));
            body.Solid("Sphere 12", new(side * 0.7f, mouth - 1.1f, -2.7f), new(1, 1, 1), paint.Hair);
            body.Solid("Sphere 8", new(side * 0.42f, mouth + 0.85f, -0.88f), new(0.3f, 0.5f, 0.3f), paint.Black);
            body.Solid("Cube", new(side * 0.5f, mouth + 1.35f, -0.85f), new(0.75f, 0.25f, 0.3f), paint.Hair, new(0, 0, side * -14));
            body.Solid("Cube", new(side * 0.5f, mouth + 0.2f, -0.95f), new(0.95f, 0.35f, 0.3f), paint.Hair, new(0, 0, side * -20));
        }

        var horn = body.Part("Horn", new(0, mouth - 0.2f, -0.9f), new(-90 - down, 0, 0));
        horn.Solid(bell, new(0, 5.6f, 0), Vector3.One, paint.Brass);
        horn.Solid("Torus 32", new(0, 5.65f, 0), new(5, 1.4f, 5), paint.Brass);
        horn.Solid("Cylinder 20", new(0, 4.9f, 0), new(1.6f, 0.1f, 1.6f), paint.Felt);
        horn.Solid("Torus 20", new(0, 2, -0.7f), new(1.6f, 1.8f, 3.6f), paint.Brass, new(90, 0, 90));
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
        var note = piece.Part("Leaps", default).Answers(notes.Played("piano", time - 4, time + 2),
            static note => (note.move, note.stretch, note.attack, note.release) = (new(0, 0.9f, 0), new(1.08f, 1, 1.08f), 0.05f, 0.4f));
        note.Add<StaticObjectsContainer>();
        for (var i = isPair ? -0.5f : 0; i <= 0.5f; i++)
        {
            note.Solid("Cylinder 24", new(i * apart, 0, -3.6f), new(3.7f, 0.4f, 2.7f), ink, new(0, -22, 0));
            note.Solid("Cube", new(i * apart + 1.55f, 0, stem / 2 - 3.2f), new(0.6f, 0.4f, stem), ink);
        }

        if (isPair) note.Sheet("-0.3,-0.9 5.1,0.1 5.1,1.9 -0.3,0.9", new(1.55f - apart / 2, 0, stem - 3.4f), 1, 0.4f, ink);
        return piece;
    }

    /// <summary>Builds a row of large hammers, which fall onto their strings in time with the notes.</summary>
    public SceneObject Hammers(IEnumerable<double> notes, int count, float apart)
    {
        // Seconds from the start of a hammer's fall until it strikes.
        const float fall = 2.2f;
        var piece = new SceneObject("Hammers");
        var (times, hammers) = (notes.ToArray(), new Rotate[count]);
        for (var i = 0; i < count; i++)
        {
            // The hammers strike one after another.
            var blows = times.Where((_, n) => n % count == i).Select(static time => new PlayedNote(time, 0, 1)).ToArray();
            hammers[i] = AddHammer(piece, new(0, 0, i * apart), blows).Add<Rotate>(blow =>
            {
                blow.rotate = new(0, 0, Raised);
                blow.duration = fall;
                blow.easeType = Ease.InExpo;
                blow.onStopPlayBackwards = true;
            });
        }

        var row = piece.Add<PianoHammerAnim>(row => row.animObjects = hammers);
        foreach (var note in times)
        {
            var blow = piece.Part("Blow", default).Add<TimeAnimator>(blow => (blow.TriggerTime, blow.RetriggerOnCheckpoints) = ((float)note - fall, false));
            blow.OnTriggered.Wire(row, nameof(PianoHammerAnim.Action));
            blow.OnReseted.Wire(row, nameof(PianoHammerAnim.StopAnims));
        }

        return piece;
    }

    // Adds a raised hammer over strings that light up when the hammer strikes. Returns the part that rotates.
    private SceneObject AddHammer(SceneObject piece, Vector3 place, IReadOnlyList<PlayedNote> blows)
    {
        const float length = 7.5f;
        const string felt = "-1.1,0 -2.1,-1.2 -2.3,-2.6 -1.6,-4 0,-4.7 1.6,-4 2.3,-2.6 2.1,-1.2 1.1,0";
        place.Y -= 2.6f;
        var arm = piece.Part("Arm", place, new(0, 0, -Raised));
        arm.Solid("Cube", new(-length / 2, 0, 0), new(length, 0.5f, 0.7f), paint.Brass);
        arm.Board(felt, new(-length, 0.6f, 0), 1, 1, 2.6f, paint.White);
        arm.Board("-0.8,0.6 0.8,0.6 0.5,-2.4 0,-2.9 -0.5,-2.4", new(-length, 0.6f, 0), 1, 1, 2.8f, paint.Felt);
        for (var cord = -1; cord <= 1; cord++)
            piece.Solid("Cube", place + new Vector3(-length - 3, -1.1f, cord * 0.8f), new(19, 0.2f, 0.2f), paint.String)
                .Answers(blows, static cord => (cord.stretch, cord.release) = (new(1, 3, 3), 1.1f)).Get<NoteAnimator>()?.glow = paint.Glow;
        return arm;
    }

    /// <summary>Builds one section of the piano's curved rim, and of the bridge that carries the strings. A section is as long as a bar of the song.</summary>
    /// <param name="aside">Returns how far to the right of its start the section lies at a time, which is counted in bars.</param>
    public SceneObject Rim(int bar, Func<float, float> aside)
    {
        const int steps = 6;
        const float height = -4.2f, outside = -62;
        var piece = new SceneObject("Rim");
        var line = Enumerable.Range(0, steps + 1).Select(i => (Ahead: parts.Octave * i / steps, Bar: bar + (float)i / steps)).ToArray();
        Lay(at => Wave(at) - 0.8f, _ => outside, 1.6f, paint.Wood);
        Lay(at => Wave(at), at => Wave(at) - 0.8f, 1.9f, paint.Brass);
        Lay(at => 0.42f * Wave(at) + 0.7f, at => 0.42f * Wave(at) - 0.7f, 0.5f, paint.Brass);
        return piece;

        static float Wave(float bar) => -29 + 6 * MathF.Sin(bar * 0.9f);

        void Lay(Func<float, float> right, Func<float, float> left, float thickness, Material material)
        {
            var outline = line.Select(at => new Vector2(right(at.Bar) + aside(at.Bar), at.Ahead)).Concat(line.Reverse().Select(at => new Vector2(left(at.Bar) + aside(at.Bar), at.Ahead)));
            piece.Sheet(Ink.Shape(outline), new(0, height, 0), 1, thickness, material);
        }
    }

    /// <summary>Builds a huge piano on a stage. Its lid begins to open at `time`. From then until `end` it plays by itself.</summary>
    public SceneObject Grand(double time, double end)
    {
        const float size = 1.3f, turn = 30;
        var whole = new SceneObject("Grand");
        whole.Solid("Cylinder 48", new(0, -1.6f, 8), new(38, 3, 38), paint.White);
        whole.Solid("Cylinder 48", new(0, -1.2f, 8), new(39, 1.4f, 39), paint.Brass);
        whole.Glow(new(0, 0.2f, 6), 26, paint.Spot, tilt: 90);
        var piano = GrandPiano.Build(paint.Black, paint.Gold, paint.Brass, paint.White, paint.Black);
        whole.Part("Turned", default, new(0, turn, 0)).Take(piano);
        piano.Transform.LocalScale = new(size);
        piano.Child("Lid")!.Unfolds(time, new(0, 0, -60), 1.6f, Ease.OutBack);
        var played = notes.Played("piano", time, end);
        foreach (var (i, key) in piano.Children.Where(part => part.Get<MeshRenderer>()?.SharedMaterial == paint.White).Index())
            key.Answers(played.Where(note => note.Pitch % 14 == i), key => (key.move, key.glow, key.release) = (new(0, -0.12f, 0), paint.Glow, 1.2f));
        return whole;
    }
}
