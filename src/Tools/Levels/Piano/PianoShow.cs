using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>What happens in and on the piano: something new with every phrase.</summary>
internal sealed class PianoShow(Keyboard parts, PianoPaint paint, KeyboardNotes notes)
{
    /// <summary>Half a bar of the lid over the keys: two doors that part when it is time.</summary>
    public SceneObject Doors(double time)
    {
        var piece = new SceneObject("Doors");
        var (width, length) = ((Keyboard.KeysTo - Keyboard.KeysFrom) / 2, parts.Octave / 2);
        foreach (var side in new[] { -1, 1 })
        {
            var door = piece.Part("Door", default).Leaves(time, new(side * (width + 1.2f), -0.4f, 0), 0.8f, Ease.InOutCubic);
            var middle = (Keyboard.KeysFrom + Keyboard.KeysTo) / 2 + side * width / 2;
            door.Solid("Cube", new(middle, -1.15f, length / 2), new(width - 0.06f, 0.3f, length - 0.1f), paint.Wood);
            door.Solid("Cube", new(middle - side * (width / 2 - 0.35f), -0.98f, length / 2), new(0.14f, 0.06f, length - 0.1f), paint.Brass);
        }

        return piece;
    }

    /// <summary>A bar of the great lid over the strings, which swings up on its far side.</summary>
    public SceneObject Lid(double time)
    {
        const float hinge = -36, width = 22;
        var piece = new SceneObject("Lid");
        var lid = piece.Part("Hinge", new(hinge, -1.6f, 0), new(0, 0, 68)).Unfolds(time, new(0, 0, -68), 2.2f, Ease.InOutCubic);
        lid.Solid("Cube", new(width / 2, 0, parts.Octave / 2), new(width, 0.5f, parts.Octave), paint.Black);
        lid.Solid("Cube", new(width - 0.4f, 0.3f, parts.Octave / 2), new(0.7f, 0.1f, parts.Octave), paint.Brass);
        lid.Solid("Cube", new(width - 2, 0.3f, parts.Octave / 2), new(0.2f, 0.1f, parts.Octave), paint.Brass);
        // Boards with an inlay each.
        lid.Solid("Cube", new(width / 2, 0.3f, 0.2f), new(width, 0.1f, 0.25f), paint.Brass);
        lid.Solid("Prism 4", new(width * 0.58f, 0.27f, parts.Octave / 2), new(7, 0.1f, 7), paint.Brass);
        lid.Solid("Prism 4", new(width * 0.58f, 0.31f, parts.Octave / 2), new(5.8f, 0.1f, 5.8f), paint.Black);
        lid.Solid("Star 8", new(width * 0.58f, 0.35f, parts.Octave / 2), new(3.4f, 0.1f, 3.4f), paint.Brass);
        lid.Solid("Cube", new(width / 2, -0.3f, parts.Octave / 2), new(width - 2, 0.1f, parts.Octave), paint.White);
        return piece;
    }

    /// <summary>A bar of the cloth that keeps the dust off the keys. Their light shines through its folds, until somebody pulls it away.</summary>
    public SceneObject Cloth(int bar, double pulled)
    {
        var piece = new SceneObject("Cloth");
        var (width, middle) = (Keyboard.KeysTo - Keyboard.KeysFrom + 0.8f, (Keyboard.KeysFrom + Keyboard.KeysTo) / 2);
        foreach (var (i, tone) in KeyboardNotes.WhiteTones.Index())
        {
            var z = KeyboardNotes.Keys[tone] * parts.Key;
            var fold = piece.Part("Fold", default).Leaves(pulled + i * 0.03, new(34, -7, 0), 0.9f, Ease.InCubic);
            var cloth = fold.Solid("Prism 3", new(middle, -1.2f, z), new(1.1f, width, parts.Key / 0.866f), paint.Felt, new(0, 0, 90));
            cloth.Answers(notes.Around(bar, tone), cloth =>
            {
                cloth.move = new(0, 0.5f, 0);
                cloth.glow = paint.Brass;
                cloth.release = 0.5f;
            });
            foreach (var edge in new[] { -1, 1 })
                if (i % 2 == 0) fold.Solid("Cube", new(middle + edge * width / 2, -0.95f, z), new(0.5f, 0.5f, 0.9f), paint.Brass);
        }

        return piece;
    }

    /// <summary>A hammer in a gap of the path that throws the line on at that time.</summary>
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

    /// <summary>
    /// The hall, always as far away: an organ whose pipes rise one after the other, from the middle outwards, below a round window in which
    /// light goes on at its time. Whoever leads is seen before the curtain, and again before the window when all play.
    /// </summary>
    public SceneObject Hall(double pipes, double window, double peek, double climax, float beat)
    {
        const float distance = Daybreak.Distance, foot = -34, apart = 2.3f;
        const int pairs = 15;
        var piece = new SceneObject("Hall");
        DrawCurtain(piece, pipes);
        piece.Add<Backdrop>();
        piece.Surround(paint.Hall, distance + 8);

        var rose = piece.Part("Window", new(0, -8.5f, distance + 2)).Grows(window, 1.2f, Ease.OutQuint);
        rose.Solid("Cylinder 40", default, new(16, 0.1f, 16), paint.Window, new(-90, 0, 0));
        for (var i = 0; i < 8; i++) rose.Solid("Cube", new(0, 0, -0.3f), new(0.35f, 16, 0.1f), paint.Hall, new(0, 0, i * 22.5f));
        rose.Solid("Cylinder 24", new(0, 0, -0.5f), new(4.4f, 0.1f, 4.4f), paint.Hall, new(-90, 0, 0));

        const float giant = 1.3f;
        var stage = piece.Part("Stage", new(0, -25, 76)).Leaves(pipes - 1.3, new(0, -30, 0), 0.9f, Ease.InBack);
        stage.Solid("Cylinder 40", new(0, 11, 0.6f), new(27, 0.1f, 27), paint.Window, new(-90, 0, 0));
        stage.Take(paint.Conductor.Leads(0, beat, 8));
        // Only his hair at first.
        var leader = piece.Part("Leader", new(0, -25, distance + 1)).Rises(climax - 0.5, new(0, -12, 0), 0.9f)
            .Part("Peek", default).Comes(peek, new(0, -14, 0), 2.5f, Ease.OutQuad);
        leader.Take(paint.Conductor.Leads(climax, beat, 40)).Transform.LocalScale = new(giant);

        for (var i = 0; i < pairs; i++)
            foreach (var side in i == 0 ? (ReadOnlySpan<int>)[1] : [-1, 1])
            {
                // Three towers with valleys between them.
                var height = 9 + 8 * MathF.Abs(MathF.Cos(i * MathF.PI / 10)) + i * 0.35f;
                var pipe = piece.Part("Pipe", new(side * i * apart, foot, distance - 2)).Rises(pipes + i * 0.09, new(0, -16, 0), 1.1f, Ease.OutBack);
                pipe.Solid("Cylinder 10", new(0, height / 2, 0), new(1.7f, height, 1.7f), paint.Pipe);
                pipe.Solid("Cube", new(0, height * 0.42f, -0.9f), new(0.9f, 0.5f, 0.2f), paint.Hall);
            }

        return piece;
    }

    /// <summary>A bow as long as a bar, which is drawn over the strings to and fro with the notes.</summary>
    public SceneObject Bow(double time, float every, int times)
    {
        var piece = new SceneObject("Bow");
        var bow = piece.Part("Rise", default).Comes(time - 0.5, new(-30, 4, 0), 0.9f, Ease.OutCubic)
            .Part("Stroke", new(0, 0, -4)).Floats(time + 0.4, every, times, new(0, 0, 8));
        bow.Solid("Cube", new(0, 0.1f, 0), new(1.1f, 0.1f, 19), paint.White);
        foreach (var side in new[] { -1, 1 })
        {
            bow.Solid("Cube", new(0, 1.3f, side * 5.2f), new(0.6f, 0.5f, 10.6f), paint.Glow, new(side * 4, 0, 0));
            bow.Solid("Cube", new(0, 0.5f, side * 9.6f), new(1.2f, 1.3f, 1), paint.Black);
        }

        return piece;
    }

    /// <summary>Great hammers in a row, of which the next one that rests falls onto the strings with each of the given notes.</summary>
    public SceneObject Hammers(IEnumerable<double> notes)
    {
        // Nearly all of it is a wait with the hammer raised; long enough for the whole row to have its turn.
        const float fall = 2.2f;
        var piece = new SceneObject("Hammers");
        var hammers = new Rotate[5];
        for (var i = 0; i < hammers.Length; i++)
        {
            var arm = piece.Part("Arm", new(0, -2.6f, (i + 0.5f) * parts.Octave * 0.6f), new(0, 0, -62));
            arm.Solid("Cube", new(-4, 0, 0), new(8, 0.4f, 0.6f), paint.Brass);
            arm.Solid("Cube", new(-8, -0.6f, 0), new(1.8f, 2.4f, 2.6f), paint.White);
            arm.Solid("Cube", new(-8, -2, 0), new(1.8f, 0.6f, 2.6f), paint.Felt);
            hammers[i] = arm.Add<Rotate>(blow =>
            {
                blow.rotate = new(0, 0, 62);
                blow.duration = fall;
                blow.easeType = Ease.InExpo;
                blow.onStopPlayBackwards = true;
            });
        }

        var row = piece.Add<PianoHammerAnim>(row => row.animObjects = hammers);
        foreach (var note in notes)
        {
            var blow = piece.Part("Blow", default).Add<TimeAnimator>(blow => (blow.TriggerTime, blow.RetriggerOnCheckpoints) = ((float)note - fall, false));
            blow.OnTriggered.Wire(row, nameof(PianoHammerAnim.Action));
            blow.OnReseted.Wire(row, nameof(PianoHammerAnim.StopAnims));
        }

        return piece;
    }

    // In a bow before the organ, until that is to be seen.
    private void DrawCurtain(SceneObject hall, double time)
    {
        const float distance = 78, width = 3.4f;
        const int folds = 24;
        for (var i = 0; i < folds; i++)
            foreach (var side in new[] { -1, 1 })
                hall.Part("Curtain", new(side * (i + 0.5f) * width, -14, distance - MathF.Max(i - 11, 0) * 2.4f))
                    .Leaves(time - 0.9 + (folds - i) * 0.02, new(side * 74, 0, 0), 1.8f, Ease.InOutCubic)
                    .Solid("Prism 8", default, new(width * 0.9f, 44, width), paint.Curtain);
    }

    /// <summary>The whole instrument, small and on a stage, with a lid that opens.</summary>
    public SceneObject Grand(double time)
    {
        var piece = new SceneObject("Grand");
        var piano = GrandPiano.Build(paint.Black, paint.Brass, paint.Glow, paint.White, paint.Black);
        piano.SetParent(piece);
        piano.Transform.LocalScale = new(0.62f);
        piece.Solid("Cylinder 40", new(0, -0.5f, 4.5f), new(17, 1, 17), paint.Wood);
        piece.Solid("Cylinder 40", new(0, -0.2f, 4.5f), new(17.5f, 0.2f, 17.5f), paint.Brass);
        piece.Glow(new(0, 0.1f, 4.5f), 18, paint.Spot, tilt: 90);
        piano.Child("Lid")!.Unfolds(time, new(0, 0, -60), 1.6f, Ease.OutBack);
        return piece;
    }
}
