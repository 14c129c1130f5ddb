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

    /// <summary>A hammer as high as a tower. It leans away from the path, and strikes towards it with each of the notes.</summary>
    public SceneObject Tower(int side, double comes, double goes, IEnumerable<PlayedNote> notes)
    {
        const float lean = 24;
        var piece = new SceneObject("Tower");
        var hammer = piece.Part("Rise", default).Comes(comes, new(0, -17, 0), 1.1f).Part("Fall", default).Leaves(goes, new(0, -17, 0), 0.8f)
            .Part("Hammer", default, new(0, 0, side * -lean));
        hammer.Answers(notes, hammer => (hammer.turn, hammer.attack, hammer.release) = (new(0, 0, side * (lean + 12)), 0.1f, 0.7f));
        hammer.Solid("Prism 8", new(0, 4.5f, 0), new(1.1f, 9, 1.1f), paint.Brass);
        hammer.Solid("Cube", new(0, 10, 0), new(6, 2.6f, 3.4f), paint.White);
        hammer.Solid("Cylinder 20", new(side * -3.2f, 10, 0), new(3.4f, 3.4f, 3.6f), paint.Felt, new(90, 0, 0));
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
