using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The hero of the level: a hill of red paper with two eyes, which watch the line. It hops when the player taps, and each f of the tune startles it.
/// </summary>
internal sealed class RedHill(BeginningColors colors, SongMarks song)
{
    private const string ClosedEye = "-0.5,0.06 -0.3,-0.16 0,-0.26 0.3,-0.16 0.5,0.06 0.3,-0.03 0,-0.11 -0.3,-0.03";

    // The f is the mistake in the tune. In the notation of pitches, c is 0.
    private const int Mistake = 5;

    /// <summary>Builds a hill with its foot at the origin and its face towards -z.</summary>
    /// <param name="wakes">The time in seconds at which the hill opens its eyes.</param>
    public SceneObject Build(float width, double wakes = 0)
    {
        var hill = new SceneObject("Red hill");
        var body = AddHops(hill, width);
        body.Solid("Star 8", new(0, 0.4f * width, 0), new(width, 0.8f * width, width), colors.HeroPaper, new(0, 22.5f, 0));
        AddEyes(body, new Vector3(0.115f, 0.38f, -0.19f) * width, 0.21f * width, wakes);
        return hill;
    }

    /// <summary>Builds the hill in a paper boat, with two foxes. The water is at the height of the origin.</summary>
    /// <param name="time">The time in seconds at which the boat begins to fold itself, one sheet with each beat.</param>
    public SceneObject BuildShip(float width, double time, float beat, int beats)
    {
        const string side = "-0.3,0 0.3,0 0.5,0.25 0,0.17 -0.5,0.25";
        var ship = new SceneObject("Red ship");
        var body = AddHops(ship, 0.4f * width).Part("Rocks", default).Sways(time, 2 * beat, beats / 2, new(0, 0, 3));
        Fold(0, 0.09f, colors.HeroInside, new(-80, 0, 0), new(12, 0, 0));
        Fold(0, -0.09f, colors.HeroPaper, new(80, 0, 0), new(-12, 0, 0));
        body.Part("Hill", new Vector3(0, 0.05f, 0) * width).Grows(time + beat, 0.5f).Take(Build(0.5f * width));
        body.Part("Mother", new Vector3(-0.3f, 0.08f, 0) * width).Grows(time + 2 * beat, 0.4f).Take(SittingFox.Build(colors, time, beat, beats, 0.3f * width));
        body.Part("Cub", new Vector3(0.28f, 0.09f, 0) * width).Grows(time + 3 * beat, 0.4f).Take(SittingFox.Build(colors, time, beat, beats, 0.22f * width));
        return ship;

        void Fold(int number, float ahead, Material paper, Vector3 from, Vector3 lean) =>
            body.Part("Side", new Vector3(0, 0, ahead) * width, lean).Comes(time + number * beat, default, 0.1f).Part("Folds", default).Unfolds(time + number * beat, from, beat).Board(side, default, width, width, 0.01f * width, paper);
    }

    /// <summary>Returns a part that hops when the player taps.</summary>
    public static SceneObject AddHops(SceneObject piece, float size)
    {
        const float seconds = 0.42f;
        var body = piece.Part("Taps", default).Waits(seconds,
            ("Body", "LocalPosition.Y", [(0, 0), (0.05f, 0), (0.18f, 0.13f * size), (0.33f, 0), (seconds, 0)]),
            ("Body", "LocalScale.Y", [(0, 1), (0.05f, 0.86f), (0.16f, 1.1f), (0.33f, 0.92f), (seconds, 1)]));
        return body.Part("Body", default);
    }

    /// <summary>Adds a pair of eyes that look at the line. The left one is at `place`, mirrored.</summary>
    public void AddEyes(SceneObject face, Vector3 place, float size, double wakes = 0)
    {
        foreach (var side in new[] { -1, 1 }) AddEye(face, place * new Vector3(side, 1, 1), size, wakes);
    }

    private void AddEye(SceneObject face, Vector3 place, float size, double wakes)
    {
        if (wakes > 0)
            face.Part("Closed eye", place - new Vector3(0, 0, 0.5f * size)).Leaves(wakes, new(0, 0, size), 0.05f).Board(ClosedEye, default, size, size, 0.05f, colors.Pupil);
        var eye = face.Part("Eye", place).Grows(wakes, 0.25f)
            .Part("Widens", default).Answers(song.Played("piano").Where(static note => note.Pitch % 12 == Mistake), static eye => (eye.stretch, eye.release) = (new(1.35f), 1.1f))
            .Part("Blinks", default).Answers(Blinks(wakes), static eye => (eye.stretch, eye.attack, eye.release) = (new(1, 0.05f, 1), 0.07f, 0.14f));
        eye.Solid("Sphere 16", default, new(size), colors.EyeWhite);
        var sight = eye.Part("Sight", default).Add<LookAtHero>(static sight => sight.hero = true).SceneObject;
        sight.Solid("Cylinder 20", new(0, 0, 0.42f * size), new Vector3(0.6f, 0.14f, 0.6f) * size, colors.Pupil, new(90, 0, 0));
        sight.Solid("Cylinder 12", new(0.1f * size, 0.13f * size, 0.5f * size), new Vector3(0.18f, 0.02f, 0.18f) * size, colors.EyeWhite, new(90, 0, 0));
    }

    private IEnumerable<PlayedNote> Blinks(double from)
    {
        const int beats = 5;
        for (var time = Math.Max(from, 0) + 1.9; time < song.End; time += beats * 60.0 / song.Tempo) yield return new(time, 0, 1);
    }
}
