using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A pair of eyes that look at the line. They blink, and each f of the tune, which is its mistake, makes them widen.</summary>
internal sealed record PaperEyes(BeginningColors Colors, SongMarks Song)
{
    private const string Closed = "-0.5,0.06 -0.3,-0.16 0,-0.26 0.3,-0.16 0.5,0.06 0.3,-0.03 0,-0.11 -0.3,-0.03";

    // The pitch of the note f in semitones above c.
    private const int Mistake = 5;

    /// <summary>The time in seconds at which the eyes open; 0 if they are always open.</summary>
    public double Wakes { get; init; }

    /// <summary>The time in seconds at which the eyes close and smile; null for never.</summary>
    public double? Smiles { get; init; }

    /// <summary>Whether the eyes look at the player instead of the line.</summary>
    public bool WatchesPlayer { get; init; }

    /// <summary>Adds the eyes to a face that looks towards -z. The right eye is at `place`.</summary>
    public void AddTo(SceneObject face, Vector3 place, float size)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var eye = face.Part("Eye", place * new Vector3(side, 1, 1));
            eye.Transform.LocalScale = new(size);
            AddLids(eye);
            Open(eye);
        }
    }

    private void AddLids(SceneObject eye)
    {
        var place = new Vector3(0, 0, -0.5f);
        if (Wakes > 0) eye.Part("Asleep", place).Leaves(Wakes, new(0, 0, 1), 0.05f).Board(Closed, default, 1, 1, 0.02f, Colors.Pupil);
        if (Smiles is { } time) eye.Part("Smile", place).Grows(time, 0.15f).Board(Closed, default, 1.1f, -1.3f, 0.02f, Colors.Pupil);
    }

    private void Open(SceneObject eye)
    {
        var ball = eye.Part("Open", default).Grows(Wakes, 0.25f);
        if (Smiles is { } time) ball = ball.Part("Closes", default).Shrinks(time - 0.1, new(1, 0.05f, 1), 0.12f);
        ball = ball.Part("Widens", default).Answers(Song.Played("piano").Where(static note => note.Pitch % 12 == Mistake), static eye =>
        {
            eye.stretch = new(1.35f);
            eye.release = 1.1f;
        });
        ball = ball.Part("Blinks", default).Answers(Blinks(), static eye =>
        {
            eye.stretch = new(1, 0.05f, 1);
            eye.attack = 0.07f;
            eye.release = 0.14f;
        });
        ball.Solid("Sphere 16", default, Vector3.One, Colors.EyeWhite);
        var sight = ball.Part("Sight", default);
        sight.Add<LookAtHero>(look =>
        {
            look.hero = !WatchesPlayer;
            look.camera = WatchesPlayer;
        });
        sight.Solid("Cylinder 20", new(0, 0, 0.42f), new(0.6f, 0.14f, 0.6f), Colors.Pupil, new(90, 0, 0));
        sight.Solid("Cylinder 12", new(0.1f, 0.13f, 0.5f), new(0.18f, 0.02f, 0.18f), Colors.EyeWhite, new(90, 0, 0));
    }

    private IEnumerable<PlayedNote> Blinks()
    {
        const int beats = 5;
        for (var time = Wakes + 1.9; time < Song.End; time += beats * 60.0 / Song.Tempo) yield return new(time, 0, 1);
    }
}
